namespace SharkTide.Shows;

/// <summary>
/// Moves a show's camera: digits 1 to 5 jump to a place, 6 to 9 change the time of day, arrow keys or A, D, W and S glide, Q
/// and E change the distance, F brings a hundred fish.
/// </summary>
public sealed class ShowTour : Component
{
    public Vector3[] Places = [];

    private static readonly string[] skies = ["Morning", "Evening", "Night", "Sunrise"];

    protected override void Frame()
    {
        if (Input.IsDown(Key.F)) DrawingShow.Crowd(100);
        for (var i = 0; i < 4; i++)
        {
            if (Input.IsDown(Key.Digit6 + i) && SkyLook.Find(skies[i]) is { } sky) Stage.Globals.Show(sky, sky);
        }
        for (var i = 0; i < Places.Length; i++) if (Input.IsDown(Key.Digit1 + i)) Thing.Teleport(Places[i]);
        float Pull(Key less, Key more, Key less2, Key more2) =>
            (Input.IsHeld(more) || Input.IsHeld(more2) ? 1 : 0) - (Input.IsHeld(less) || Input.IsHeld(less2) ? 1 : 0);
        var way = new Vector3(Pull(Key.A, Key.D, Key.Left, Key.Right), Pull(Key.S, Key.W, Key.Down, Key.Up),
            Pull(Key.Q, Key.E, Key.PageDown, Key.PageUp));
        Thing.Position += way * (Clock.RealDelta * MathF.Abs(Thing.Position.Z) * 0.6f);
        Dive();
    }

    /// <summary>Below the light the water turns from blue to nearly black.</summary>
    private void Dive()
    {
        // Haze belongs to places in the world, however far off the camera stands.
        Stage.Globals.FogStart = -35 - Thing.Position.Z;
        Stage.Globals.FogEnd = 160 - Thing.Position.Z;
        var depth = -Thing.Position.Y;
        if (depth < 40 && !isDeep) return;
        isDeep = depth >= 40;
        var colour = Colour.Lerp(Colour.Hex("58C8E6"), Colour.Hex("2C8FC0"), depth / 50);
        colour = Colour.Lerp(colour, Colour.Hex("175A8C"), (depth - 50) / 50);
        Stage.Globals.FogColour = Colour.Lerp(colour, Colour.Hex("071C3C"), (depth - 100) / 140);
    }

    private bool isDeep;
}
