using SharkTide.Content.bodies;

namespace SharkTide.Content.world.ways;

/// <summary>The pictures of which portals are made: discs of light that turn behind each other.</summary>
internal static class Whirls
{
    /// <summary>A card that faces the player and shows a picture, either over what is behind it or added to it.</summary>
    public static MeshView Card(Thing under, string name, Vector3 at, float width, Picture picture, string shader = "picture")
    {
        var view = new Thing(name, under, at) { LocalScale = new Vector3(width) }.Add<MeshView>();
        view.Mesh = Bodies.Card;
        view.Material = new Material(shader, name).Set("_MainTex", picture);
        return view;
    }

    /// <summary>Arms of light that wind into the middle.</summary>
    public static MeshView Spinning(Thing under, float z, float width, Colour light, float degreesPerSecond)
    {
        var view = Card(under, "Whirl", new Vector3(0, 0, z), width, Arms(light), "glow");
        view.Add<SpinTransform>().spinAmount = new Vector3(0, 0, degreesPerSecond);
        return view;
    }

    public static Picture Arms(Colour light) => Round("arms " + light, 256, (r, angle) =>
    {
        var wound = angle - 2.6f * MathF.Log(r + 0.12f);
        var arm = MathF.Pow(0.5f + 0.5f * MathF.Sin(3 * wound), 5) * (0.75f + 0.25f * MathF.Sin(21 * wound + 4 * r));
        var thread = 0.35f * MathF.Pow(0.5f + 0.5f * MathF.Sin(8 * wound + 1), 14);
        var strength = Maths.Clamp01(arm + thread) * Maths.Between(1, 0.8f, r) * Maths.Between(0.03f, 0.3f, r);
        return Colour.Lerp(light, Colour.White, arm * arm * 0.55f).WithAlpha(strength * 0.85f);
    });

    /// <summary>Dark between a shining rim and a white heart, so that it looks deep.</summary>
    public static Picture Throat(Colour light, Colour deep) => Round("throat " + light + deep, 128, (r, _) =>
    {
        var colour = Colour.Lerp(deep, deep * 0.45f, Maths.Between(0.35f, 0.8f, r));
        colour = Colour.Lerp(colour, light, MathF.Max(Maths.Between(0.4f, 0.1f, r), Maths.Between(0.84f, 0.98f, r)));
        return Colour.Lerp(colour, Colour.White, Maths.Between(0.2f, 0.05f, r)).WithAlpha(Maths.Between(1, 0.97f, r));
    });

    /// <summary>
    /// A portal that is closed: the same whirl, asleep. Its arms lie still and dim like those of a far galaxy, with stars among them, and its heart is dark.
    /// </summary>
    public static Picture Rest(Colour light, Colour deep) => Round("rest " + light + deep, 384, (r, angle) =>
    {
        var wound = angle - 2.6f * MathF.Log(r + 0.12f);
        var arm = 0.5f + 0.5f * MathF.Sin(3 * wound);
        var cloud = arm * arm * (0.8f + 0.2f * MathF.Sin(7 * wound + 9 * r)) * Maths.Between(0.08f, 0.4f, r);
        // Between the arms it is the violet of the deep, whatever colour they have.
        var colour = Colour.Lerp(Colour.Hex("2A1464") * (0.35f + 0.9f * r), deep * 0.9f, Maths.Between(0.05f, 0.75f, cloud));
        colour = Colour.Lerp(colour, light, 0.34f * cloud * cloud + 0.5f * MathF.Pow(Maths.Between(0.76f, 1, r), 2));
        return Colour.Lerp(colour, Colour.White, Star(r, angle) * Maths.Between(0.12f, 0.3f, r)).WithAlpha(0.96f * Maths.Between(1, 0.96f, r));
    });

    /// <summary>How bright a star is at this place: each field of a grid has one, somewhere in it, and few are large.</summary>
    private static float Star(float r, float angle)
    {
        const int fields = 13;
        var at = (Vector2.One + r * new Vector2(MathF.Cos(angle), MathF.Sin(angle))) * (fields / 2f);
        var number = 7 * ((int)at.X + fields * (int)at.Y);
        var size = 0.05f + 0.09f * MathF.Pow(Contour.Noise(number + 2), 4);
        var star = new Vector2(0.2f + 0.6f * Contour.Noise(number), 0.2f + 0.6f * Contour.Noise(number + 1));
        return 0.85f * Maths.Between(size, 0.3f * size, Vector2.Distance(at - new Vector2((int)at.X, (int)at.Y), star));
    }

    /// <summary>Beams that reach far into the water around a ring of a third of its size.</summary>
    public static Picture Rays(Colour light) => Round("rays " + light, 192, (r, angle) =>
    {
        var beam = MathF.Pow(0.5f + 0.25f * MathF.Sin(11 * angle) + 0.25f * MathF.Sin(17 * angle + 2), 2);
        return light.WithAlpha(MathF.Pow(Maths.Between(1, 0.3f, r), 2) * Maths.Between(0.3f, 0.36f, r) * (0.2f + 0.4f * beam));
    });

    /// <summary>A thin circle with a soft inside.</summary>
    public static Picture Hoop(Colour light) => Round("hoop " + light, 128, (r, _) =>
        light.WithAlpha(Maths.Between(1, 0.96f, r) * (0.3f * r * r * r + 0.7f * Maths.Between(0.86f, 0.93f, r))));

    /// <summary>Painted by the distance from the middle, 0 to 1, and the angle.</summary>
    public static Picture Round(string key, int size, Func<float, float, Colour> colourAt) => Bodies.Once(key, () =>
        Picture.PaintLater(size, size, (x, y) => colourAt(2 * new Vector2(x - 0.5f, y - 0.5f).Length(), MathF.Atan2(0.5f - y, x - 0.5f))));
}
