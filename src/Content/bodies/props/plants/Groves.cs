using SharkTide.Content.bodies.props.stone;
using static SharkTide.Engine.Colour;

namespace SharkTide.Content.bodies.props.plants;

/// <summary>Gardens of the deep, each 16 wide and as high as a house, of one kind and colour: one knows them again from afar. They stand on 0.</summary>
public static class Groves
{
    /// <summary>On a slope one would see the end of their feet otherwise.</summary>
    private const float Sunk = 0.18f;

    private static Matrix4x4 Put(float x, float z, float size, float lean = 0, float turn = 0) =>
        Matrix4x4.CreateScale(size) * Matrix4x4.CreateRotationY(turn) * Matrix4x4.CreateRotationZ(lean) * Matrix4x4.CreateTranslation(x, -Sunk * size, z);

    private static void Add(Sculptor s, Sculptor part, Matrix4x4 place)
    {
        s.Place = place;
        s.Add(part);
        s.Place = Matrix4x4.Identity;
    }

    /// <summary>Mushrooms as high as trees, under which small ones grow.</summary>
    public static Sculptor Caps(Colour deep, Colour light)
    {
        var s = new Sculptor();
        Add(s, Mushrooms.Small(deep, light, 2.2f), Put(-1, 1.5f, 3.4f, 0.06f));
        Add(s, Mushrooms.Small(Lerp(deep, light, 0.25f), light, 1.7f, spots: 5), Put(4.2f, 0.6f, 2.4f, -0.16f, 1));
        Add(s, Mushrooms.Small(Lerp(deep, light, 0.15f), light, 1.5f, spots: 5), Put(-5.4f, 0.2f, 2.1f, 0.2f, 2));
        for (var i = 0; i < 3; i++)
            Add(s, Mushrooms.Small(Lerp(deep, light, 0.4f), light, 0.9f, spots: 0),
                Put(-3.4f + i * 3.1f, -1.8f - 0.6f * (i % 2), 0.8f + 0.35f * Contour.Noise(i), 0, i));
        return s;
    }

    /// <summary>Lanterns that bow over the edge, the highest in the middle.</summary>
    public static Sculptor Lanterns(Colour deep, Colour light)
    {
        var s = new Sculptor();
        for (var i = -2; i <= 2; i++)
            Add(s, Stalks.Lanterns(deep * 0.7f, light), Put(i * 2.9f, 0.8f - 0.5f * MathF.Abs(i), 3.6f - 0.55f * MathF.Abs(i), -0.1f * i, i * 1.3f));
        for (var i = 0; i < 2; i++) Add(s, Plants.Tubes(i, 4, deep, light), Put(-3 + i * 6.4f, -2, 2.3f + 0.8f * i, 0, i));
        return s;
    }

    /// <summary>Crystals that lean away from the highest ones. Closer together they would come out of each other's sides.</summary>
    public static Sculptor Crystals(Colour deep, Colour light)
    {
        var s = new Sculptor();
        foreach (var (x, z, size, leans) in ((float, float, float, float)[])[(0, 0.4f, 4.6f, 0), (-5.4f, -0.4f, 2.6f, 0.2f), (5.8f, 0.2f, 3.1f, -0.24f)])
            Add(s, Minerals.Crystals(deep, x == 0 ? light : Lerp(deep, light, 0.7f)),
                Put(x, z, size, leans, x) * Matrix4x4.CreateTranslation(0, 0.6f * Sunk * size, 0));
        return s;
    }

    /// <summary>Fans, tubes and branches like those of a reef.</summary>
    public static Sculptor Corals(Colour deep, Colour light)
    {
        var s = new Sculptor();
        var tip = Lerp(light, White, 0.4f);
        Add(s, Plants.Fan(deep, light, 1.3f), Put(-0.6f, 1.4f, 5.2f));
        Add(s, Plants.Fan(deep, tip, 1.3f), Put(-5.2f, 0.8f, 3.4f, 0.2f));
        Add(s, Plants.Fan(deep, tip, 1.3f), Put(4.8f, 1, 3.8f, -0.18f));
        Add(s, Plants.Fingers(2, 7, deep, tip), Put(2.6f, -0.8f, 3.4f));
        Add(s, Plants.Tubes(4, 4, deep, tip), Put(-3.1f, -0.9f, 2.8f));
        Add(s, Plants.Anemone(deep, Lerp(deep, light, 0.6f), tip), Put(-0.3f, -2.2f, 2.8f));
        return s;
    }
}
