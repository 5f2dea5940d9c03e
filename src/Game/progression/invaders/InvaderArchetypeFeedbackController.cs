using Archetype = SharkInvadersManager.AI;

/// <summary>Tells by the colour of body and halo what an invader is up to.</summary>
public sealed class InvaderArchetypeFeedbackController : Component
{
    /// <summary>By then the body has chosen its own looks.</summary>
    private const float Delay = 0.1f;

    [Stored] public ParticleView m_archetypeHalo = null!;

    public IEnumerator SetArchetypeColor(Thing shark, Archetype ai)
    {
        yield return Wait.Seconds(Delay);
        if (!shark.Alive() || !m_archetypeHalo.Alive()) yield break;
        var season = SharkInvadersManager.Instance;
        (Colour Start, Colour End)? colours = ai switch
        {
            Archetype.Runaway => (season.mRunawayStartColor, season.mRunawayEndColor),
            Archetype.Assassin => (season.mAssasinStartColor, season.mAssassinEndColor),
            Archetype.Destroyer => (season.mDestroyerStartColor, season.mDestroyerEndColor),
            _ => null,
        };
        if (colours != null) m_archetypeHalo.StartColours = colours;
        foreach (var view in shark.GetAllBelow<View>())
        {
            // Halo and sparks have colours of their own.
            if (view is SketchView) continue;
            foreach (var skin in view.OwnMaterials)
            {
                skin.Keyword("TINT_ON").Set("_Tint", colours?.Start ?? Colour.White).Set("_TintIntensity", season.mTintIntensity);
            }
        }
    }
}
