using State = AnimControl.State;

namespace ZELK;

/// <summary>Now and then a leap with prey in the mouth slows the time down, until the shark falls back into the water.</summary>
internal sealed class GreatLeap(Player shark)
{
    private const float m_megaBreachLimitTime = 90;

    private float m_megaBreachNextAllowedTime;

    public void Prepare() => m_megaBreachNextAllowedTime = GameLogic.GameTime + Util.RandRange(0f, m_megaBreachLimitTime);

    public void Update(bool hasPrey)
    {
        var rise = shark.velocity.Y;
        var y = shark.position.Y;
        if (GameLogic.megaBreachActive && !GameLogic.megaBreachForced)
        {
            if (rise < 0 && (y < 1 || shark.animControl is not { state: State.attack or State.shake })) GameLogic.StopMegaBreach();
            return;
        }
        if (GameLogic.GameTime < m_megaBreachNextAllowedTime || rise <= 5 || y <= 1 || !hasPrey) return;
        GameLogic.StartMegaBreach(2, false, true);
        m_megaBreachNextAllowedTime = GameLogic.GameTime + m_megaBreachLimitTime;
    }
}
