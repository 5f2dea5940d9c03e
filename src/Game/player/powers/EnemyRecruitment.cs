/// <summary>Turns enemies into pets while its object is on. It is not available yet.</summary>
public sealed class EnemyRecruitment : Component;
