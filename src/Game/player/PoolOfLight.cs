/// <summary>Soft light in the water behind the player's shark, so that it is found at a glance: the darker the water, the more of it.</summary>
public sealed class PoolOfLight : Component
{
    private const float FullBelow = 7, Weakest = 0.24f, Strongest = 0.42f, DarkWater = 0.15f, BrightWater = 0.65f;

    /// <summary>In shares of the picture's width. A small body is easily lost, so it has more light around it.</summary>
    private const float Small = 0.09f, Large = 0.2f, MoreForSmall = 1.3f;

    /// <summary>Before dark rock a large body is lost as well: most of those have a dark hide.</summary>
    private const float MoreInDark = 1.6f;

    /// <summary>It falls on what stands there and shows its forms: on dark things little is seen of it.</summary>
    private const float InBright = 0.9f, InDark = 1.25f;
    private static readonly Colour blue = new(0.62f, 0.9f, 1), violet = new(0.8f, 0.52f, 1);

    /// <summary>Water with so much less green than red is violet. Blue light on the red stone there would make it look like glass.</summary>
    private const float FullViolet = 0.04f;

    /// <summary>In lengths of the shark. Any deeper, it would fall on the tail of one that turns.</summary>
    private static readonly Vector3 size = new(2.3f, 1.7f, 0.01f);

    /// <summary>In lengths as well, but no more metres than this: further back it would vanish in the walls of a cave.</summary>
    private const float Behind = 0.35f, Furthest = 1.2f;

    private View view = null!;
    private SkinnedView? body;

    protected override void Wake() => view = Get<View>()!;

    protected override void AfterFrame()
    {
        // Some sharks change their bodies.
        if (body is not { Visible: true, IsRunning: true }) body = GameLogic.player?.Thing.GetBelow<SkinnedView>();
        view.Visible = body is { Visible: true, IsRunning: true };
        if (!view.Visible) return;
        var (globals, mesh) = (Stage.Globals, body!.Mesh!);
        var length = (mesh.High.X - mesh.Low.X) * body.Thing.Scale.X;
        (Thing.Position, Thing.LocalScale) = (body.Thing.Position + Vector3.UnitZ * MathF.Min(Behind * length, Furthest), size * length);
        var water = globals.FogColour;
        var brightness = 0.3f * water.R + 0.59f * water.G + 0.11f * water.B;
        var dark = Maths.Between(BrightWater, DarkWater, brightness);
        var strength = Maths.Lerp(Weakest, Strongest, dark)
            * MathF.Max(Maths.Between(globals.SeaSurface, globals.SeaSurface - FullBelow, Thing.Position.Y), 1 - globals.Daylight);
        if (GameCamera.screenWorldBoundsFast is { w: > 0 } picture)
            strength *= Maths.Lerp(MoreForSmall, Maths.Lerp(1, MoreInDark, dark), Maths.Between(Small, Large, length / picture.w));
        var own = Colour.Lerp(blue, violet, Maths.Between(-FullViolet, FullViolet, water.R - water.G));
        view.OwnMaterial.Set("_Color", Colour.Lerp(own, globals.Mood, globals.Mood.A) * (Maths.Lerp(InBright, InDark, dark) * strength));
    }
}
