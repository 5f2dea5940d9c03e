namespace SharkTide.Content.bodies.sharks;

/// <summary>What lies on the skin: eyes, lids, nostrils, gills, scars, stripes.</summary>
public sealed partial class SharkMaker
{
    /// <summary>How deep the eyeballs sit in the head, as part of their radius.</summary>
    private const float EyeDepth = 0.42f;

    /// <summary>Small eyes are drawn larger than they would be: from afar they make the face.</summary>
    private float EyeRadius => 0.14f * MathF.Pow(Look.EyeSize, 0.7f);

    /// <summary>How much farther from the skin than usual bands lie.</summary>
    public float Lift { get; set; }

    /// <summary>
    /// A painted band that follows the skin. The path gives the place along the body and the angle from the back in degrees;
    /// width and lift are asked with the way gone, 0 to 1.
    /// </summary>
    public void Band(int side, int steps, Func<float, (float x, float degrees)> path, Func<float, float> halfWidth, Colour colour,
        float lift = 0.008f, Colour? front = null)
    {
        Mesh.NewSurface();
        Mesh.Sheet(steps + 1, 3, (r, c) =>
        {
            var t = r / (float)steps;
            var (x, degrees) = path(t);
            var (x2, degrees2) = path(t + 0.01f);
            var at = Shape.Point(x, degrees * Maths.ToRadians, side);
            var normal = Shape.Normal(x, degrees * Maths.ToRadians, side);
            var way = (Shape.Point(x2, degrees2 * Maths.ToRadians, side) - at).Unit();
            var across = Vector3.Cross(normal, way);
            var place = at + across * halfWidth(t) * (c - 1) + normal * (c == 1 ? lift * 1.6f + Lift : lift * 0.6f + Lift);
            return (place, c == 2 && front is { } f ? f : colour, UnderOrSpine(x, degrees));
        });
    }

    /// <summary>As wet as the skin; a colour with alpha 0 keeps its own light.</summary>
    public Colour Glossy(Colour colour) => colour.A == 0 ? colour : colour.WithAlpha(Look.Gloss);

    /// <summary>A round dot on the skin.</summary>
    public void Dot(int side, float x, float degrees, float radius, Colour colour)
    {
        Mesh.NewSurface();
        var angle = degrees * Maths.ToRadians;
        var (at, normal) = (Shape.Point(x, angle, side), Shape.Normal(x, angle, side));
        var u = (Vector3.UnitX - normal * normal.X).Unit();
        var v = Vector3.Cross(normal, u);
        var pull = UnderOrSpine(x, degrees);
        var middle = Mesh.Corner(at + normal * 0.010f, Glossy(colour), pull);
        const int Around = 7;
        var first = 0;
        for (var i = 0; i < Around; i++)
        {
            var a = i * MathF.Tau / Around;
            // The rim follows the skin, so that large dots do not stand off it.
            var rim = at + (u * MathF.Cos(a) + v * MathF.Sin(a)) * radius;
            var down = MathF.Atan2(MathF.Abs(rim.Z), rim.Y - Shape.Middle(x));
            var corner = Mesh.Corner(Vector3.Lerp(rim, Shape.Point(rim.X, down, side), 0.8f) + normal * 0.006f, Glossy(colour), pull);
            if (i == 0) first = corner;
        }
        for (var i = 0; i < Around; i++) Mesh.Triangle(middle, first + (i + 1) % Around, first + i);
    }

    public void BothSides(Action<int> draw) { draw(-1); draw(1); }

    private Pull UnderOrSpine(float x, float degrees)
    {
        var lip = Shape.LipLine(x) * Maths.ToDegrees;
        return Spine(x).With(SharkBones.Jaw, degrees <= lip || x > Corner ? 0 : JawPart(x, (degrees - lip) / (180 - lip)));
    }

    private void Gills()
    {
        var count = Look.Detail switch { 2 => 5, 1 => 3, _ => 0 };
        var slit = Colour.Lerp(Look.Spine, Look.Throat, 0.3f) * 0.72f;
        for (var i = 0; i < count; i++)
        {
            var x = 0.72f - i * 0.34f / count;
            var (from, to) = (60f + i * 2, 150f - i * 5);
            BothSides(side => Band(side, Look.Detail == 2 ? 6 : 3,
                t => (x - 0.055f * MathF.Sin(t * MathF.PI) + 0.03f * t, Maths.LerpFree(from, to, t)),
                t => 0.014f * MathF.Sin(MathF.Min(1, t + 0.04f) * MathF.PI * 0.96f) + 0.001f, slit.WithAlpha(0.2f), 0.007f));
        }
    }

    private void Nostrils()
    {
        if (Look.Detail < 2) return;
        BothSides(side =>
            Band(side, 4, t => (1.80f + 0.07f * t, 84 + 8 * t), t => 0.017f * MathF.Sin(t * MathF.PI) + 0.001f,
                (Look.Spine * 0.45f).WithAlpha(0.1f), 0.004f));
    }

    /// <summary>An old wound: a pale line with a darker edge.</summary>
    public void Scar(int side, float x, float degrees, float length, float lean)
    {
        var pale = Colour.Lerp(Look.Back, Colour.White, 0.55f).WithAlpha(0.4f);
        Band(side, 5, t => (x + (t - 0.5f) * length * MathF.Cos(lean), degrees + (t - 0.5f) * length * MathF.Sin(lean) * 110 + 1.5f * MathF.Sin(t * 4)),
            t => 0.013f * MathF.Sin(t * MathF.PI) + 0.001f, pale, 0.008f);
    }

    private void Eyes()
    {
        Mesh.Warp = null;
        Mesh.Region = Own;
        foreach (var side in new[] { -1, 1 })
        {
            var mirror = new Vector3(1, 1, -side);
            Eye(Stretch(EyeAt) * mirror, (EyeLooks * mirror).Unit(), side < 0 ? SharkBones.LidNear : SharkBones.LidFar);
        }
        Mesh.Warp = Stretch;
    }

    /// <summary>An eyeball with iris, pupil and glint below a heavy lid.</summary>
    public void Eye(Vector3 at, Vector3 looks, int lid, float size = 1)
    {
        var r = EyeRadius * size;
        var middle = at - looks * r * EyeDepth;
        var neck = Pull.One(SharkBones.Neck);
        // Large enemies look one in the face: theirs are as round as those of the player.
        var fine = Look.Detail > 0;
        Mesh.Cap(middle, r, looks, 100, fine ? 12 : 7, Shine(Look.EyeWhite), Shine(Look.EyeWhite), neck, fine ? 5 : 3);
        var gaze = (looks + new Vector3(0.22f, -0.06f, 0)).Unit();
        var around = fine ? 11 : 6;
        Mesh.Cap(middle, r * (fine ? 1.02f : 1.07f), gaze, 43, around, Shine(Look.Eye), Shine(Look.Eye * 0.5f), neck, fine ? 4 : 2);
        Mesh.Cap(middle, r * (fine ? 1.045f : 1.13f), gaze, 25, around, Colour.Hex("0B1118").WithAlpha(1),
            Colour.Hex("0B1118").WithAlpha(1),
            neck);
        if (fine) Mesh.Cap(middle, r * 1.06f, (gaze + new Vector3(0.12f, 0.30f, 0)).Unit(), 9, 6, Colour.White, Colour.White, neck);
        Mesh.Region = Back;
        // A coarse one is flat between its corners, where the pupil would poke through.
        Lid(middle, r * (fine ? 1.13f : 1.27f), looks, lid);
        Mesh.Region = Own;
    }

    /// <summary>Wet as eyes are, or with a light of its own.</summary>
    private Colour Shine(Colour colour) => colour.WithAlpha(Look.EyesGlow ? 0 : 1);

    private void Lid(Vector3 middle, float r, Vector3 looks, int bone)
    {
        // The lid's axis runs through the corners of the eye; frowning lowers its end at the nose.
        var forward = (Vector3.UnitX - looks * looks.X).Unit();
        var up = Vector3.Cross(forward, looks) * -MathF.Sign(looks.Z);
        if (up.Y < 0) up = -up;
        var lean = -Look.Frown * 42 * Maths.ToRadians;
        var axis = forward * MathF.Cos(lean) + up * MathF.Sin(lean);
        var over = up * MathF.Cos(lean) - forward * MathF.Sin(lean);
        var rows = Look.Detail > 0 ? 4 : 3;
        var columns = Look.Detail > 0 ? 8 : 6;
        Mesh.NewSurface();
        var flips = Vector3.Dot(Vector3.Cross(axis, over), looks) < 0;
        Mesh.Sheet(rows + 1, columns + 1, (row, c) =>
        {
            // Rows from behind over the top to the lid's edge, columns from corner to corner.
            var down = Maths.LerpFree(-25, 70, row / (float)rows) * Maths.ToRadians;
            var along = Maths.LerpFree(-86, 86, (flips ? columns - c : c) / (float)columns) * Maths.ToRadians;
            var direction = over * MathF.Cos(down) + looks * MathF.Sin(down);
            var at = middle + (axis * MathF.Sin(along) + direction * MathF.Cos(along)) * r;
            var colour = row == rows ? Look.Spine * 0.8f : Colour.Lerp(Look.Spine, Look.Back, 0.5f);
            return (at, colour.WithAlpha(Look.Gloss), Pull.One(SharkBones.Neck).With(bone, 1));
        });
    }
}
