using SharkTide.Content.bodies;
using SharkTide.Content.bodies.props.ice;

namespace SharkTide.Content.effects;

/// <summary>What appears around the player's shark: shields, ice, and bands of light behind it.</summary>
internal static class PlayerEffects
{
    private const string Frost = "Prefabs/Effects/IceFrost", Shattering = "Prefabs/Effects/IceShattering";
    public const string IceCube = "Prefabs/Effects/PF_IceCube";

    /// <summary>A soap bubble of one unit, shown by its colour.</summary>
    [Template("GamePrefabs/Effects/Shield")]
    private static void Shield(Thing root)
    {
        var bubble = new Sculptor();
        // Round although it is stretched along the body: it turns with the neck, and fins and tail stay inside.
        bubble.Ball(Vector3.Zero, new Vector3(1.08f, 0.44f, 1.08f), 18, 32, static _ => Colour.White);
        var view = root.Add<MeshView>();
        view.Mesh = bubble.Build("shield");
        view.Material = new Material("creature_Alpha", "shield").Keyword("BUBBLE").Set("_Color", Colour.Clear).Set("_Gloss", 1);
        var fade = root.Add<TintScreenTransitioner>();
        fade.showDuration = 0.15f;
        fade.hideDuration = 0.5f;
        fade.HideOnStart = true;
    }

    [Template("GamePrefabs/Effects/BoostTrail")]
    private static void BoostTrail(Thing root) => Band(root, Colour.Hex("BFF4FF"), 0.24f);

    /// <summary>Trails of worn things: a band, and what falls from it. The data of an item names the one it leaves.</summary>
    public static Thing? Trail(string name) => name == "" ? null : Templates.Get("Prefabs/Effects/PF_Trail" + name);

    [Template("Prefabs/Effects/PF_TrailLove")]
    private static void Love(Thing root) => Band(root, Colour.Hex("FF6FA0"), 0.2f, "trailHearts");

    [Template("Prefabs/Effects/PF_TrailSparks")]
    private static void Sparks(Thing root) => Band(root, Colour.Hex("FFC23D"), 0.16f, "trailSparks");

    [Template("Prefabs/Effects/PF_TrailClover")]
    private static void Clover(Thing root) => Band(root, Colour.Hex("5CF08A"), 0.16f, "trailLeaves");

    /// <summary>Brightest in its middle: an even band behind a small shark looks like a pipe.</summary>
    public static Material SoftLight => Bodies.Once("soft light", static () => new Material("line", "soft light").Keyword("SOFT"));

    private static void Band(Thing root, Colour colour, float width, string? particles = null)
    {
        if (particles != null) root.Add<ParticleView>().Preset = ParticlePreset.Find(particles);
        var band = root.Add<TrailView>();
        band.Material = SoftLight;
        (band.StartWidth, band.EndWidth) = (width, 0.02f);
        (band.StartColour, band.EndColour) = (colour.WithAlpha(0.55f), colour.WithAlpha(0));
    }

    [Template(Frost)]
    private static void PuffOfFrost(Thing root) => PlayOnce(root, "frost");

    [Template(Shattering)]
    private static void BurstOfIce(Thing root) => PlayOnce(root, "icicles");

    private static void PlayOnce(Thing root, string preset)
    {
        spawning.Blasts.Playing(root, preset);
        root.Add<ParticleSystemDestroyer>().ParticleSystems = [root.Get<ParticleView>()!];
    }

    /// <summary>A rough block with clear edges; it is scaled to whatever it holds.</summary>
    [Template(IceCube)]
    private static void Ice(Thing root)
    {
        var view = root.Add<MeshView>();
        view.Mesh = Icebergs.Cube().Build("ice cube");
        // The block stands behind what it holds, and only its rims are seen before that: nobody loses sight of a frozen shark.
        view.Material = new Material("creature_Alpha", "ice").Set("_Gloss", 0.8f).Set("_Color", Colour.White.WithAlpha(0.72f))
            .Keyword("BEHIND").Set("_Behind", 2);
        var rims = new Thing("Rims", root).Add<MeshView>();
        (rims.Mesh, rims.Material) = (view.Mesh, new Material("creature_Alpha", "rims of ice").Keyword("BUBBLE").Set("_Color", Colour.Hex("58C4FF")));
        var ice = root.Add<IceCube>();
        (ice.m_freezeEffect, ice.m_iceCubeExplosion) = (Templates.Get(Frost), Templates.Get(Shattering));
        var scaler = root.Add<IceCubeScaler>();
        scaler.m_maxScale = new Vector3(20);
        (scaler.rims, scaler.besideShark) = (rims, rims.Material.OwnCopy().Keyword("BEHIND").Set("_Behind", 1.2f));
    }
}
