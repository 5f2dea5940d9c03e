/*
 * Spends antidotes from the inventory and shows the syringe for each. PutOn hands over the syringe
 * and Take the stock, hiding the syringe. Use only lowers the stock and sets a timer; Update,
 * which has to be called regularly, turns that timer into what is seen. The poison is not touched
 * here, so the caller has to act on the answer of Use.
 */
namespace ZELK;

/// <summary>One ends a poisoning, and its syringe shows for a moment.</summary>
internal sealed class Antidote(Player shark)
{
    private const float m_syringeVisibleTime = 2, m_syringeScaleRate = 6;

    private Inventory.Item? m_itemAntidote;
    private Thing? m_objSyringe;
    private float m_syringeVisibleTimer, m_syringeScale;

    public void PutOn(Thing syringe) => m_objSyringe = syringe;

    public void Take(Inventory.Item? owned)
    {
        m_itemAntidote = owned;
        if (m_objSyringe.Alive()) m_objSyringe.On = false;
    }

    /// <summary>False when there is none.</summary>
    public bool Use()
    {
        if (m_itemAntidote is not { quantity: > 0 } antidote) return false;
        antidote.quantity--;
        Player.SayWhatIsLeft("INGAME_USED_ANTIDOTE", antidote);
        ZELKAnalytics.ReportConsumableUsed("Antidote");
        m_syringeVisibleTimer = m_syringeVisibleTime;
        shark.PlayHere(Sfx.sfx_AntidotePowerUp);
        return true;
    }

    public void Update()
    {
        if (!m_objSyringe.Alive()) return;
        // After Use the timer alone makes this true, and Show sets the scale to 1. When the 2
        // seconds are over the scale keeps it true while it shrinks, for about a sixth of a
        // second; the Update after that hides the syringe.
        var isVisible = m_syringeVisibleTimer > 0 || m_syringeScale > 0;
        if (isVisible != m_objSyringe.On) Show(m_objSyringe, isVisible);
        if (!isVisible) return;
        if (m_syringeVisibleTimer > 0)
        {
            Util.SubClamp(ref m_syringeVisibleTimer, Clock.Delta, 0);
            return;
        }
        Util.SubClamp(ref m_syringeScale, Clock.Delta * m_syringeScaleRate, 0);
        m_objSyringe.LocalScale = new Vector3(m_syringeScale);
    }

    private void Show(Thing syringe, bool on)
    {
        ZELKUtilities.PurposefullySetActiveRecursively(syringe, on);
        if (!on) return;
        m_syringeScale = 1;
        syringe.LocalScale = Vector3.One;
        if (syringe.GetBelow<ClipPlayer>() is { } clips) clips.Play("use", fromStart: true);
    }
}
