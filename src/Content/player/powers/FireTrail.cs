/*
 * Builds the burning patch as a template and hands its controller to the evolved vizizader's
 * player; Path joins the two, so registration and lookup must keep the same text.
 */
namespace SharkTide.Content.player.powers;

/// <summary>The burning footprints of the evolved vizizader.</summary>
internal static class FireTrail
{
    private const string Path = "Prefabs/Effects/PF_FireTrail";

    [PowerOf(SharkType.vizizaderEvolved)]
    private static void BurningSteps(SharkBuilder shark) => shark.Player.m_fx_fireTrail = Templates.Get(Path)!.Get<FireTrailController>();

    [Template(Path)]
    private static void Patch(Thing root)
    {
        root.Layer = GameLayers.HitAllEdibles;
        // A trigger, so that the patch notices what enters it without pushing it away.
        var heat = root.Add<SphereCollider>();
        (heat.IsTrigger, heat.Radius) = (true, 1.5f);
        root.Add<FireTrailController>().m_time = 4;
        ParticleView.AddTo(root, "burningStep")!.PlaysAtOnce = true;
    }
}
