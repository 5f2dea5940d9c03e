namespace QZM;

/// <summary>One expedition.</summary>
public partial class MissionData;
