using SharkTide.Content.world;

namespace SharkTide.Shows;

/// <summary>The opening shot, which runs leave out so that they begin at once. N shows it with the next shark.</summary>
public static class IntroShow
{
    [Scene("IntroShow")]
    public static void Build() => SwimLab.BuildAroundCamera().Add<IntroCinematic>().m_sharkFallSkyPrefab = Templates.Get(IntroSky.Path)!;
}
