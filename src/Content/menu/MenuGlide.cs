/*
 * Runs once a frame on the scene that MenuSea.Build puts together, and needs the stored fields
 * that Build fills. It turns the place of the row into a camera position, then moves the ground
 * and the shoals around that position, and last blends the sky and the fog towards the look of the
 * active shark. Shoals and Speeds belong together by index.
 */
namespace SharkTide.Content.menu;

/// <summary>Moves the sea behind the menu along with the row of sharks, and lights it as suits the shark in the middle.</summary>
[FrameOrder(90)]
internal sealed class MenuGlide : Component
{
    private const float SecondsOfDusk = 0.8f, EdgeOfView = 21;

    private static readonly Dictionary<SharkType, string> lights = new()
    {
        [SharkType.tiger] = "Evening", [SharkType.megalodon] = "Abyss", [SharkType.alien] = "Ghoul",
        [SharkType.mosasaur] = "Sunrise", [SharkType.xeno] = "Hyperspace", [SharkType.moby] = "Arctic",
        [SharkType.dino] = "Volcano", [SharkType.ruroru] = "Hyperspace", [SharkType.vizizader] = "Volcano",
        [SharkType.vudivuzed] = "Moonlight", [SharkType.kraken] = "Abyss", [SharkType.zadirevo] = "Evening",
        [SharkType.horror] = "Moonlight", [SharkType.ice] = "Arctic", [SharkType.pyro] = "Volcano",
        [SharkType.narwhal] = "Arctic", [SharkType.ghost] = "Ghoul", [SharkType.wereshark] = "Moonlight",
    };

    [Stored] public SharksCarouselManager? Sharks;
    [Stored] public ClosedRow Row = null!;
    [Stored] public Thing? Eye;
    [Stored] public MainmenuFog Fog = null!;
    [Stored] public Thing[] Pieces = [];
    [Stored] public List<Thing> Shoals = [];
    [Stored] public List<float> Speeds = [];

    /// <summary>
    /// While to is null no look has been shown yet, and the first one appears without a dusk. A
    /// share of 1 means that the change is complete.
    /// </summary>
    private SkyLook? from, to;
    private float share = 1;

    protected override void SwitchedOn()
    {
        var light = Stage.Globals;
        (light.HillsAt, light.Caustics) = (-7.5f, 0.65f);
        (light.SeaSurface, light.Saturation) = (0, 1);
        light.Mood = Colour.Clear;
        to = null;
    }

    protected override void AfterFrame()
    {
        if (!Eye.Alive() || !Sharks.Alive() || !Sharks.m_sharksCam.Alive()) return;
        var x = Row.Place * MenuSea.BetweenSharks;
        var before = Eye.Position;
        Eye.Position = before with { X = x };
        // A step of more than half the distance between two sharks, 3.75, counts as a jump and not
        // as a glide.
        if (MathF.Abs(x - before.X) > MenuSea.BetweenSharks / 2) Eye.MarkTeleported();
        for (var i = 0; i < Pieces.Length; i++) Leapfrog(Pieces[i], x, i);
        for (var i = 0; i < Shoals.Count; i++) Swim(Shoals[i], Speeds[i], x);
        Light();
    }

    private void Leapfrog(Thing piece, float x, int number)
    {
        // Picks the multiple of the width nearest to the camera among those this piece may take.
        // With three pieces and x = 100, they land at 135, 45 and 90.
        var place = (number + Pieces.Length * MathF.Round((x / MenuSea.Width - number) / Pieces.Length)) * MenuSea.Width;
        if (piece.Position.X != place) piece.Teleport(new Vector3(place, 0, 0));
    }

    /// <summary>Who leaves the picture comes back on the other side.</summary>
    private static void Swim(Thing shoal, float speed, float x)
    {
        var at = shoal.Position;
        at.X += speed * Clock.Delta;
        var away = at.X - x;
        if (MathF.Abs(away) <= EdgeOfView) { shoal.Position = at; return; }
        // The factor 0.98 puts the shoal just inside the edge, at 20.58 instead of 21, so that it
        // is not sent back again at once.
        shoal.Teleport(at with { X = x - MathF.Sign(away) * EdgeOfView * 0.98f });
    }

    private void Light()
    {
        var wanted = SkyLook.Find(lights.GetValueOrDefault(Sharks!.ActiveShark, "Morning"));
        if (wanted == null) return;
        // One dusk ends before the next begins, or the light would leap.
        if (to == null || share == 1 && wanted != to) (from, to, share) = (to ?? wanted, wanted, to == null ? 1 : 0);
        share = MathF.Min(1, share + Clock.RealDelta / SecondsOfDusk);
        Stage.Globals.Show(from!, to!, Maths.SmoothStep(0, 1, share));
        Fog.m_fogColor = Stage.Globals.FogColour;
    }
}
