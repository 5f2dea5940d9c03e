/*
 * Spends one jacket of an inventory item for each use and lets the worn model blink afterwards.
 * Take supplies the item and PutOn the model; Use starts a timer, and Update runs it down frame by
 * frame. When it ends, the model stays on only if jackets remain.
 */
namespace ZELK;

/// <summary>Each one takes the blast of a mine. The worn one blinks when it has, and is seen while there are more.</summary>
internal sealed class FlakJacket
{
    private const float m_flakFlashingTime = 1, m_flakFlashRate = 10;

    private Inventory.Item? m_itemFlakJacket;
    [Varies("it goes with the last blast that it takes")] private Thing? m_objFlakJacket;
    private float m_flakFlashingTimer, m_flakFlashPhase;

    public bool IsOwned => m_itemFlakJacket is { quantity: not 0 };

    public void PutOn(Thing jacket) => m_objFlakJacket = jacket;
    public void PutAway() { if (m_objFlakJacket.Alive()) m_objFlakJacket.On = false; }
    public void Take(Inventory.Item? owned) => m_itemFlakJacket = owned;

    public void Use()
    {
        if (m_itemFlakJacket is not { quantity: > 0 } jacket) return;
        jacket.quantity--;
        Player.SayWhatIsLeft("INGAME_USED_FLAK_PROTECTION", jacket);
        ZELKAnalytics.ReportConsumableUsed("FlakJacket");
        m_flakFlashingTimer = m_flakFlashingTime;
    }

    public void Update()
    {
        if (m_flakFlashingTimer <= 0 || !m_objFlakJacket.Alive()) return;
        Show(m_objFlakJacket, m_flakFlashPhase > 0.5f);
        m_flakFlashPhase += Clock.Delta * m_flakFlashRate;
        // The phase climbs by 10 a second, so it starts again roughly every 0.1 s, hidden up to
        // 0.5 and shown above: about ten blinks in the one second.
        if (m_flakFlashPhase > 1) m_flakFlashPhase = 0;
        m_flakFlashingTimer -= Clock.Delta;
        if (m_flakFlashingTimer > 0) return;
        m_flakFlashingTimer = 0;
        Show(m_objFlakJacket, m_itemFlakJacket is { quantity: > 0 });
    }

    private static void Show(Thing jacket, bool on)
    {
        if (jacket.On != on) ZELKUtilities.PurposefullySetActiveRecursively(jacket, on);
    }
}
