/*
 * Builds leaking drums and a broken oil pipe, each in a new Sculptor that the caller receives. The
 * two drum methods choose only places and colours and leave the shape to Drum, which sets Place
 * before it adds anything, because Place lays out the shapes that follow. OilPipe works alone and
 * bends its points with Warp.
 */
using static SharkTide.Engine.Colour;

namespace SharkTide.Content.bodies.props.things;

/// <summary>Drums and pipes from which something runs.</summary>
public static class Drums
{
    public static Sculptor ToxicDrum()
    {
        var s = new Sculptor();
        Drum(s, Matrix4x4.CreateRotationZ(-0.16f), Hex("FFC81E"), Hex("8FF02A"));
        return s;
    }

    public static Sculptor OilDrums()
    {
        var s = new Sculptor();
        Drum(s, Matrix4x4.CreateRotationZ(0.2f), Hex("D6482E"), Hex("1A1424"));
        // The turn comes before the move, so the drum tips about its own middle: -1.45 radians is
        // about 83 degrees, nearly flat.
        Drum(s, Matrix4x4.CreateRotationZ(-1.45f) * Matrix4x4.CreateTranslation(1.05f, -0.1f, 0.3f), Hex("2E6AC9"), Hex("1A1424"));
        return s;
    }

    private static void Drum(Sculptor s, Matrix4x4 place, Colour paint, Colour ooze)
    {
        var black = Hex("22242E");
        s.Place = place;
        s.Lathe([(0.4f, 0.56f), (0.4f, -0.56f), (0.005f, -0.57f)], 12, _ => paint);
        foreach (var y in new[] { -0.33f, 0.33f }) s.Band(0.4f, y, 0.045f, black);
        s.Ball(new(0, 0.55f, 0), new Vector3(0.39f, 0.12f, 0.39f), 4, 10, _ => ooze);
        s.Ball(new(0.24f, 0.42f, -0.33f), new Vector3(0.08f, 0.22f, 0.06f), 4, 6, _ => ooze);
        // A skull, on the side that the player sees.
        s.Ball(new(0, 0.06f, -0.39f), new Vector3(0.18f, 0.16f, 0.05f), 5, 10, _ => black);
        s.Box(new(0, -0.12f, -0.4f), new(0.09f, 0.06f, 0.025f), _ => black);
        foreach (var x in new[] { -0.07f, 0.07f }) s.Ball(new(x, 0.05f, -0.43f), new Vector3(0.045f, 0.05f, 0.025f), 3, 6, _ => paint);
    }

    /// <summary>Its foot bends back, behind the cut through the ground, and reaches down into slopes.</summary>
    public static Sculptor OilPipe()
    {
        // Warp pushes points back along Z by nothing at height 0.2 and by the full 0.6 from -0.4
        // down, with a smooth bend between.
        var (s, rust) = (new Sculptor { Warp = static p => p + Vector3.UnitZ * 0.6f * Maths.SmoothStep(0, 1, Maths.Between(0.2f, -0.4f, p.Y)) }, Hex("B8643A"));
        s.Lathe([(0.005f, 0.45f), (0.26f, 0.5f), (0.3f, 0.6f)], 10, _ => Hex("1A1424"));
        // It starts on the last point of the dark mouth, so no gap shows. The rings at 0.2, -0.1
        // and -0.4 give Warp points to bend.
        s.Lathe([(0.3f, 0.6f), (0.34f, 0.58f), (0.34f, 0.2f), (0.34f, -0.1f), (0.34f, -0.4f), (0.34f, -2.4f)], 10, _ => rust);
        foreach (var y in new[] { 0.45f, -0.25f }) s.Band(0.38f, y, 0.08f, Hex("7C8AA0"));
        s.Tube([new(0, -0.05f, 0.1f), new(1.3f, -0.05f, 0.3f), new(1.7f, -0.3f, 0.4f), new(1.8f, -2.6f, 0.4f)], 8, _ => 0.2f, _ => rust * 0.85f);
        s.Place = Matrix4x4.CreateRotationX(MathF.PI / 2) * Matrix4x4.CreateTranslation(0, 0.1f, -0.42f);
        s.Lathe([(0.13f, 0), (0.17f, 0.04f), (0.21f, 0), (0.17f, -0.04f), (0.13f, 0)], 10, _ => Hex("FF3A2E"));
        return s;
    }
}
