/// <summary>A boat of men who cut off fins. Their catch swings in the rigging, and the death of one alarms the others.</summary>
public class AISharkFinningBoat : AIFishingBoat
{
    private const float SwingRange = 5, SwingRate = 100;

    [Stored] public string[] m_hangingSharkNames = [];

    private float m_sharkAlarmTimer;

    public bool sharkAlarm => m_sharkAlarmTimer > 0;

    public void SetSharkAlarm(float alarmTime) => m_sharkAlarmTimer = MathF.Max(m_sharkAlarmTimer, alarmTime);

    protected override void FirstFrame()
    {
        foreach (var name in m_hangingSharkNames)
        {
            if (name == "" || Thing.FindBelow(name) is not { } hanging) continue;
            var swinger = hanging.Add<SharkSwinger>();
            (swinger.m_rotRange, swinger.m_baseRotRate) = (SwingRange, SwingRate);
        }
        m_sharkAlarmTimer = 0;
    }

    protected override void Frame() => m_sharkAlarmTimer = MathF.Max(m_sharkAlarmTimer - Clock.Delta, 0);
}
