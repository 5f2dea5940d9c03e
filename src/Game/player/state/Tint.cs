/*
 * Keeps one colour and its strength, and writes them into the materials of the shark. Set starts a
 * tint, Fade wears it down, and Show carries the present state to the body first and then to what
 * is worn. Show has to run once more after the blend reaches 0, since only it switches the keyword
 * off.
 */
namespace ZELK;

/// <summary>The colour that lies over the shark for a while, and over what it wears.</summary>
internal sealed class Tint
{
    private const float FadesPerSecond = 2;

    private Colour m_damageTint;
    private float m_damageTintBlend;

    public bool IsOff => m_damageTintBlend == 0;

    public void Set(float blend, Colour tint) => (m_damageTintBlend, m_damageTint) = (blend, tint);

    /// <summary>
    /// Runs on real time: a blend of 1 is gone after half a second. The clamp ends at exactly 0,
    /// which IsOff tests for.
    /// </summary>
    public void Fade() => m_damageTintBlend = MathF.Max(m_damageTintBlend - FadesPerSecond * Clock.RealDelta, 0);

    public void Show(List<View> body, List<Accessory> worn)
    {
        // What is black cannot be blended in: it darkens instead.
        var darkens = m_damageTint is { R: 0, G: 0, B: 0 };
        foreach (var view in body)
        {
            if (!view.Alive()) continue;
            var skin = view.OwnMaterial;
            if (skin.HasKeyword("TINT_ON") == IsOff) skin.Keyword("TINT_ON", !IsOff);
            if (IsOff) continue;
            skin.Set("_Tint", darkens ? Colour.White : m_damageTint);
            skin.Set("_TintIntensity", darkens ? -m_damageTintBlend : m_damageTintBlend);
        }
        if (worn.Count > 0) Dye(worn, body);
    }

    /// <summary>What the shark wears shows what it shows.</summary>
    private static void Dye(List<Accessory> worn, List<View> body)
    {
        for (var i = body.Count - 1; i >= 0; i--)
        {
            if (!body[i].Alive()) continue;
            var skin = body[i].OwnMaterial;
            if (!skin.Has("_Tint") || !skin.Has("_TintIntensity")) continue;
            var colour = skin.GetColour("_Tint");
            // Show leaves the old intensity in the material when the tint ends, so the keyword
            // decides whether it still counts.
            var blend = skin.HasKeyword("TINT_ON") ? skin.GetNumber("_TintIntensity") : 0;
            foreach (var item in worn) if (item.Alive() && item.m_canTint) item.SetTint(colour, blend);
            // One skin is enough: the last living view that has both properties.
            return;
        }
    }
}
