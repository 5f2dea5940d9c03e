/// <summary>The two panels of an invaders' season.</summary>
public enum SharkInvaderStat { OverlordTask, OverlordRoad }
