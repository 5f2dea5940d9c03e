/// <summary>A boat of men who cut off fins. Of it only their alarm is available yet.</summary>
public partial class AISharkFinningBoat : AIFishingBoat
{
    private float m_sharkAlarmTimer;

    public bool sharkAlarm => m_sharkAlarmTimer > 0;

    public void SetSharkAlarm(float alarmTime) => m_sharkAlarmTimer = MathF.Max(m_sharkAlarmTimer, alarmTime);
}
