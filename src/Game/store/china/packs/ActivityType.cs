/// <summary>Whether an offer is on.</summary>
public enum ActivityType { NOData, Over, Running, ComingSoon }
