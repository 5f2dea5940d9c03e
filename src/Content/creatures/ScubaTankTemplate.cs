namespace SharkTide.Content.creatures;

/// <summary>What carries a diver's tank away; the model comes from the diver.</summary>
internal static class ScubaTankTemplate
{
    public const string Path = CreatureBuilder.Folder + "parts/ScubaTank";

    [Template(Path)]
    private static void Build(Thing root)
    {
        root.Add<Body>();
        var hiss = root.Add<SoundSource>();
        (hiss.MinDistance, hiss.MaxDistance) = (15, 45);
        root.Add<ScubaTank>();
        root.Add<AutoDeleter>();
        var life = root.Add<InitAutoDeleter>();
        (life.m_lifeTime, life.m_fadeTime) = (5, 0);
        life.CollectDeleters();
    }
}
