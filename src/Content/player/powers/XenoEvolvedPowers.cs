using SharkTide.Content.spawning;

namespace SharkTide.Content.player.powers;

/// <summary>The cloud.</summary>
internal static class XenoEvolvedPowers
{
    /// <summary>Each "shoot" event of any of its clips leaves a cloud, so there is only this one: when it is roundest.</summary>
    [PowerOf(SharkType.xenoEvolved)]
    private static void Cloud(SharkBuilder shark)
    {
        shark.Root.Add<ToxicCloud>().m_poisonCloudPrefab = Templates.Get(Blasts.ToxicCloud)!;
        shark.Event(AnimControl.AnimID.custom1, 0.75f, AnimControl.AnimEvent.shoot);
    }
}
