/*
 * Makes trail objects from templates, hangs them on bones of the shark and steers the length of
 * the boost trail through its life. Update may run before AddBoost, as it skips a missing band.
 */
namespace ZELK;

/// <summary>The bands that the shark draws behind it: one that it wears, and one while it boosts.</summary>
internal sealed class Trails(Player shark)
{
    private const float TrailSeconds = 1;

    private Thing? accessoryTrailInstance, boostTrailInstance;
    private TrailView? accessoryTrailRenderer, boostTrailRenderer;

    public void Wear(Thing trail)
    {
        accessoryTrailInstance = Templates.Make(trail);
        accessoryTrailRenderer = Hang(accessoryTrailInstance, shark.m_tailPoint);
    }

    public void AddBoost()
    {
        boostTrailInstance = Templates.Make("GamePrefabs/Effects/BoostTrail");
        if (!boostTrailInstance.Alive()) return;
        boostTrailRenderer = Hang(boostTrailInstance, shark.m_shakePointParentName);
        // No length until Update first sees a boost.
        if (boostTrailRenderer.Alive()) boostTrailRenderer.Life = 0;
    }

    private TrailView? Hang(Thing trail, string bone)
    {
        shark.FixChild(trail, bone);
        trail.LocalPosition = Vector3.Zero;
        var band = trail.GetBelow<TrailView>(withInactive: true);
        // The width follows the shark's scale at the moment of hanging; later growth does not
        // change it.
        if (band.Alive()) band.StartWidth *= shark.Thing.LocalScale.X;
        return band;
    }

    public void Update(bool boosts)
    {
        // Boosting gives full length at once. Afterwards each step takes the share Delta of what
        // is left: with steps of 0.1, 1 becomes 0.9, then 0.81.
        if (boostTrailRenderer.Alive()) boostTrailRenderer.Life = boosts ? TrailSeconds : Maths.Lerp(boostTrailRenderer.Life, 0, Clock.Delta);
    }
}
