using SharkTide.Content.bodies.sharks;
using SkiaSharp;
using static SharkTide.Content.bodies.sharks.SharkBones;

namespace SharkTide.Content.pictures;

/// <summary>
/// A portrait of every shark, taken from the body that swims in the sea: for the menu, the museum and badges, and for its babies and skins.
/// </summary>
internal static partial class SharkPictures
{
    private const float Outline = 3.3f, Drop = 2.2f, Margin = 4;

    /// <summary>From here on, in pixels, a picture shows more of the body, and its outline grows more slowly.</summary>
    private const int Large = 110;

    private const float Finest = 640;

    [Registers]
    private static void Register()
    {
        foreach (var beginning in (string[])
            ["Textures/SharkIcons/IC_ingame_shark_", "Textures/SharkIcons/SharkDiscount/SD_shark_", "Textures/SharkIcons/", "Textures/Museum/"])
        {
            Sprites.RegisterFamily(beginning, static name => SharkStats.ParseSharkType(name) is var shark and >= 0 ? Portrait(shark) : null);
        }
        Sprites.RegisterFamily("Textures/SharkInvadersAvatars/GR_SI-Avatar", static number =>
            int.TryParse(number, out var i) ? Portrait(SharkStats.basicTypes[Math.Clamp(i, 0, SharkStats.basicTypes.Count - 1)]) : null);
    }

    public static Sprite Portrait(SharkType shark) => Picture("shark " + shark, shark, SharkLooks.Get(shark.ToString()));

    /// <summary>The shark in other colours, or in a skin.</summary>
    public static Sprite Picture(string name, SharkType shark, SharkLook look) => Picture(name, Overdrawn(look, sittings[shark]), sittings[shark]);

    public static Sprite Baby(string name, SharkLook parent)
    {
        var look = Young(parent);
        return Picture(name, spiked.Contains(name) ? look with { Extras = [.. look.Extras, Spikes] } : look, baby);
    }

    public static string Code(Colour c) => $"#{Part(c.R)}{Part(c.G)}{Part(c.B)}";
    private static string Part(float value) => ((int)(Maths.Clamp01(value) * 255)).ToString("X2");

    /// <summary>Sculpted only when it is painted, which takes some thousandths of a second.</summary>
    private static Sprite Picture(string name, SharkLook look, Sitting sitting) => Drawn(name, size => Take(look, sitting, size));

    /// <summary>A likeness with this house's dark line around it.</summary>
    public static Sprite Drawn(string name, Func<int, Likeness> take) => new(name, 100, 100, (canvas, _) => Paint(canvas, take))
    {
        Bleed = 5, IsScalable = true,
    };

    private static void Paint(SKCanvas canvas, Func<int, Likeness> take)
    {
        const float width = 100 - 2 * Margin;
        // Finer than it is seen, for smooth edges; a large one has enough of them.
        var seen = width * canvas.TotalMatrix.ScaleX;
        var large = MathF.Min(seen * 2, MathF.Max(Finest, seen * 1.3f));
        var size = Math.Max(64, (int)MathF.Max(large, MathF.Min(seen * 4, Finest)));
        var likeness = take(size);
        var radius = Outline * MathF.Min(1, MathF.Sqrt(Large * 2 / large)) * size / width;
        using var picture = likeness.ToImage();
        using var ink = new SKPaint { IsAntialias = true, Color = new SKColor(12, 38, 78) };
        // The line is so wide that some dots of it make the whole. They are one shape: each for itself would fill the soft edge of the others.
        using var dots = new SKPathBuilder();
        foreach (var dot in likeness.Rim(Math.Max(1, (int)(radius / 3.5f)))) dots.AddCircle(dot.X, dot.Y, radius);
        using var line = dots.Detach();
        canvas.Save();
        canvas.Translate(Margin, Margin - Drop / 2);
        canvas.Scale(width / size);
        // The dark line runs around the whole picture, thicker at its foot.
        foreach (var drop in (float[])[Drop * size / width, 0])
        {
            canvas.Save();
            canvas.Translate(0, drop);
            canvas.DrawPath(line, ink);
            canvas.Restore();
        }
        canvas.DrawImage(picture, 0, 0, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        canvas.Restore();
    }

    private static Likeness Take(SharkLook look, Sitting sitting, int size)
    {
        var body = SharkMaker.Make(size > Large * 4 ? look with { Detail = 2 } : look);
        var (mesh, bones) = (body.Mesh, Pose(body, sitting));
        var (points, normals) = (new Vector3[mesh.Points.Length], new Vector3[mesh.Points.Length]);
        for (var i = 0; i < points.Length; i++)
        {
            var ((a, b, c, d), pull) = (mesh.Bones[i], mesh.Weights[i]);
            var place = bones[a] * pull.X + bones[b] * pull.Y + bones[c] * pull.Z + bones[d] * pull.W;
            points[i] = Vector3.Transform(mesh.Points[i], place);
            normals[i] = Vector3.TransformNormal(mesh.Normals[i].Direction, place);
        }
        return new Likeness(mesh, points, normals, sitting.Distance, size, look.Paint?.Invoke(look));
    }

    /// <summary>What each bone does to the corners that follow it, up to the place before the eye.</summary>
    private static Matrix4x4[] Pose(SharkBody body, Sitting sitting)
    {
        static Matrix4x4 Turn(float x, float y, float z) => Matrix4x4.CreateFromQuaternion(Maths.FromAngles(new Vector3(x, y, z)));
        var turns = new Dictionary<int, Matrix4x4>();
        if (sitting.IsUpright)
        {
            (turns[Chest], turns[Neck]) = (Turn(0, 0, 55), Turn(0, 6, -45));
            (turns[Tail1], turns[Tail2], turns[Tail]) = (Turn(0, 0, -20), Turn(0, 0, -30), Turn(0, 0, -20));
            foreach (var (hip, _) in body.Legs) turns[hip] = Turn(0, 0, -38);
        }
        else
        {
            turns[Neck] = Turn(0, 6, sitting.Jaw * 0.3f);
            foreach (var joint in (int[])[Tail1, Tail2, Tail]) turns[joint] = Turn(0, -10, -sitting.Curl);
        }
        turns[Jaw] = Turn(0, 0, -sitting.Jaw);
        var view = Turn(0, 0, sitting.Lean) * Turn(0, sitting.Towards, 0) * Turn(-sitting.Above, 0, 0);
        var bones = new Matrix4x4[body.Rig.Count];
        for (var i = 0; i < bones.Length; i++)
        {
            var bone = body.Rig[i];
            bones[i] = turns.GetValueOrDefault(i, Matrix4x4.Identity) * Matrix4x4.CreateTranslation(bone.At) * (bone.Parent < 0 ? view : bones[bone.Parent]);
        }
        for (var i = 0; i < bones.Length; i++) bones[i] = body.Rig.ToBone[i] * bones[i];
        return bones;
    }
}
