/*
 * Makes the general parts a shark look can combine: marks painted on the skin, and spikes, horns,
 * teeth and eyes that stand out of it. Every public method returns an action that holds its
 * arguments and draws when it is run with a SharkMaker. Painted marks go through the maker's Band,
 * Dot and Scar, which take degrees; raised parts ask Shape for a foot on the body and then write
 * spikes, tubes or balls into Mesh. Most scatter is computed from the loop index and the side
 * through Contour.Noise, so changing a multiplier or an offset moves the marks of existing looks.
 */
namespace SharkTide.Content.bodies.sharks;

/// <summary>Parts that make one shark unlike the others. Each gives back what a look lists among its extras.</summary>
public static partial class SharkExtras
{
    /// <summary>
    /// Shape.Point and Shape.Normal are given radians, while Band and Dot get degrees, so angles
    /// are converted only on the way to Shape.
    /// </summary>
    private static float Rad(float degrees) => degrees * Maths.ToRadians;

    // ---- painted on the skin

    /// <summary>Dark bands down the flanks.</summary>
    public static Action<SharkMaker> Stripes(int count, Colour? colour = null, float reach = 80, float width = 0.055f,
        float from = -1.6f, float to = 0.95f) =>
        maker =>
    {
        maker.Mesh.Region = SharkMaker.FinsAndPattern;
        maker.BothSides(side =>
        {
            for (var i = 0; i < count; i++)
            {
                // The stripes are laid from the front end to the back. Side goes into the noise,
                // so the left and right flanks differ a little.
                var x = Maths.LerpFree(to, from, (i + 0.3f) / count) + 0.05f * (Contour.Noise(i * 7 + side) - 0.5f);
                var end = reach * (0.8f + 0.3f * Contour.Noise(i * 3 + side));
                // The root narrows the stripe towards its lower end. The 0.995 leaves it about
                // 0.07 of its width at t 1 and keeps the value under the root above zero. Without
                // a given colour, the pattern colour is read from the look when the action runs.
                maker.Band(side, maker.Look.Detail == 2 ? 6 : 3, t => (x + 0.05f * MathF.Sin(t * 4 + i), 3 + end * t),
                    t => width * (0.75f + 0.25f * MathF.Sin(t * 9 + i)) * MathF.Sqrt(1 - t * 0.995f),
                    maker.Glossy(colour ?? maker.Look.Pattern), 0.006f);
            }
        });
    };

    /// <summary>Round dots, larger near the back.</summary>
    public static Action<SharkMaker> Spots(int count, Colour colour, float size = 0.045f, float low = 15, float high = 85,
        float from = -1.4f, float to = 1.1f) =>
        maker =>
    {
        if (maker.Look.Detail == 0) return;
        maker.Mesh.Region = SharkMaker.FinsAndPattern;
        maker.BothSides(side =>
        {
            for (var i = 0; i < count; i++)
            {
                var x = Maths.LerpFree(from, to, (i + Contour.Noise(i * 5 + side + 9) * 0.9f) / count);
                var degrees = Maths.LerpFree(low, high, Contour.Noise(i * 11 + side + 3));
                // The size depends on i alone, so dot i is equally large on both sides although
                // its place differs.
                maker.Dot(side, x, degrees, size * (0.6f + 0.7f * Contour.Noise(i * 13)), colour);
            }
        });
    };

    /// <summary>Jagged glowing lines, as of hot rock or bare nerves.</summary>
    public static Action<SharkMaker> Cracks(int count, Colour colour, float width = 0.02f) => maker => maker.BothSides(side =>
    {
        for (var i = 0; i < count; i++)
        {
            var n = i * 17 + side;
            var x = Maths.LerpFree(-1.5f, 1.1f, (i + 0.5f) / count);
            var start = 15 + 30 * Contour.Noise(n);
            // Cutting t * 7.01 to a whole number picks a fresh noise value along the way, which
            // makes the line jump from side to side. The 7.01 makes sure that t 1 reaches 7, and
            // the step of 17 in n keeps neighbouring cracks from sharing values.
            maker.Band(side, maker.Look.Detail == 2 ? 6 : 4,
                t => (x + 0.16f * (Contour.Noise(n + (int)(t * 7.01f)) - 0.5f) - 0.12f * t, start + 65 * t),
                t => width * (1.1f - t), colour.WithAlpha(0), 0.008f);
        }
    });

    /// <summary>
    /// Draws pairs of scars on alternating sides, at full detail only. Each pair lies 0.75 further
    /// back than the last, whatever the count is, so three pairs end around x -0.35 and more would
    /// run on towards the tail. The body length is part of the noise number, so sharks of different
    /// length are marked differently.
    /// </summary>
    public static Action<SharkMaker> Scars(int count = 3) => maker =>
    {
        if (maker.Look.Detail < 2) return;
        for (var i = 0; i < count; i++)
        {
            var n = i * 5 + (int)(maker.Look.Length * 10);
            maker.Scar(i % 2 == 0 ? -1 : 1, 1.15f - 0.75f * i + 0.2f * Contour.Noise(n), 45 + 25 * Contour.Noise(n + 1),
                0.26f + 0.14f * Contour.Noise(n + 2), 0.7f - Contour.Noise(n + 3));
            // The second scar repeats the noise numbers of the first, so it runs beside it at the
            // same slant, 0.07 further back and 2 degrees lower.
            maker.Scar(i % 2 == 0 ? -1 : 1, 1.08f - 0.75f * i + 0.2f * Contour.Noise(n), 47 + 25 * Contour.Noise(n + 1), 0.2f,
                0.7f - Contour.Noise(n + 3));
        }
    };

    /// <summary>A seam with cross-stitches round a patch of other skin.</summary>
    public static Action<SharkMaker> Stitches(float x, float from, float to) => maker => maker.BothSides(side =>
    {
        var thread = Colour.Hex("1A1410");
        maker.Band(side, 8, t => (x + 0.03f * MathF.Sin(t * 9), Maths.LerpFree(from, to, t)), _ => 0.008f, thread, 0.008f);
        // Lower detail levels stop here and keep the bare seam.
        if (maker.Look.Detail < 2) return;
        for (var i = 0; i < 7; i++)
        {
            var degrees = Maths.LerpFree(from, to, (i + 0.5f) / 7);
            // Each stitch reaches 0.06 to either side of x, while the seam strays from it by at
            // most 0.03, so every stitch crosses the thread.
            maker.Band(side, 1, t => (x - 0.06f + 0.12f * t, degrees + 2 * t), _ => 0.009f, thread, 0.014f);
        }
    });

    // ---- standing out of the skin

    /// <summary>A row of spikes or plates along the back, highest in the middle.</summary>
    public static Action<SharkMaker> BackRow(int count, float height, Colour colour, Colour tip, float width = 0.1f,
        float from = -1.7f, float to = 0.95f, float lean = 0.35f, float thick = 0.35f) =>
        maker =>
    {
        for (var i = 0; i < count; i++)
        {
            // Taking the middle of each share keeps the row clear of both ends of the range and
            // also works for a single spike, which gets t 0.5 and the full height.
            var t = (i + 0.5f) / count;
            var x = Maths.LerpFree(from, to, t);
            var tall = height * (0.35f + 0.65f * MathF.Sin(t * MathF.PI));
            var foot = maker.Shape.Point(x, 0, 1) - new Vector3(0, 0.04f, 0);
            // A tip with alpha 0 is passed on untouched, because that value is also what the
            // glowing lines of Cracks use; other tips get 0.6 like the base.
            maker.Mesh.Spike(foot, foot + new Vector3(-tall * lean, tall, 0), Vector3.UnitX,
                width * (0.5f + 0.5f * MathF.Sin(t * MathF.PI)), width * thick,
                colour.WithAlpha(0.6f), tip.A == 0 ? tip : tip.WithAlpha(0.6f), SharkMaker.Spine(x));
        }
    };

    /// <summary>Pointed crystals, thorns or tufts scattered over the back.</summary>
    public static Action<SharkMaker> Thorns(int count, float length, Colour colour, Colour tip, float width = 0.04f,
        float backwards = 0.6f, float reach = 60, float from = -1.5f, float to = 1.15f) =>
        maker =>
    {
        maker.BothSides(side =>
        {
            for (var i = 0; i < count; i++)
            {
                var n = i * 19 + side + 50;
                var x = Maths.LerpFree(from, to, (i + Contour.Noise(n)) / count);
                var angle = Rad(6 + reach * Contour.Noise(n + 1));
                var foot = maker.Shape.Point(x, angle, side);
                var normal = maker.Shape.Normal(x, angle, side);
                var tall = length * (0.5f + 0.8f * Contour.Noise(n + 2));
                // The foot is sunk 0.02 along the normal so that no gap shows. The leaning
                // direction is made a unit vector first, so backwards changes the slant and not
                // the length.
                maker.Mesh.Spike(foot - normal * 0.02f, foot + (normal - Vector3.UnitX * backwards).Unit() * tall, Vector3.UnitX,
                    width, width * 0.8f,
                    colour.WithAlpha(0.8f), tip.WithAlpha(0.9f), SharkMaker.Spine(x));
            }
        });
    };

    /// <summary>A straight tusk with a spiral groove.</summary>
    public static Action<SharkMaker> Horn(float length, float radius, Colour light, Colour dark, float x = 1.86f,
        float rise = 0.10f, bool twisted = true) =>
        maker =>
    {
        // Setting Z to 0 brings the point from the flank to the middle plane, and the offset then
        // pushes the foot back and down into the snout.
        var foot = maker.Shape.Point(x, Rad(40), 1) with { Z = 0 } - new Vector3(0.08f, 0.05f, 0);
        var steps = maker.Look.Detail == 2 ? 16 : 6;
        var path = new Vector3[steps + 1];
        for (var i = 0; i <= steps; i++) path[i] = foot + new Vector3(length, length * rise * (1 + 0.5f * i / steps), 0) * (i / (float)steps);
        // The tube has steps + 1 path points, so the cosine is 1 on even rings and -1 on odd ones,
        // which swells and pinches them by a tenth. The colour darkens the same odd rings, so the
        // dark lies in the grooves; both must keep using steps.
        maker.Mesh.Tube(path, 8, t => radius * (1 - t * 0.97f) * (twisted ? 1 + 0.10f * MathF.Cos(t * steps * MathF.PI) : 1),
            t => Colour.Lerp(light, dark, twisted && (int)(t * steps + 0.5f) % 2 == 1 ? 0.6f : 0.1f).WithAlpha(0.8f),
            _ => Pull.One(SharkBones.Neck));
    };

    /// <summary>Long curved teeth outside the mouth.</summary>
    public static Action<SharkMaker> Sabres(float length, Colour colour) => maker => maker.BothSides(side =>
    {
        // LipLine already gives the angle in the unit Point wants, so it is not passed through
        // Rad.
        var lip = maker.Shape.Point(1.42f, maker.Shape.LipLine(1.42f), side);
        Vector3[] path = [lip + new Vector3(0, 0.06f, 0), lip + new Vector3(0.05f, -length * 0.35f, side * 0.05f),
            lip + new Vector3(0.03f, -length * 0.7f, side * 0.06f), lip + new Vector3(-0.06f, -length, side * 0.04f)];
        maker.Mesh.Tube(path, 6, t => 0.055f * (1 - t * 0.96f), _ => colour.WithAlpha(0.9f), _ => Pull.One(SharkBones.Neck));
    });

    /// <summary>Curved horns or ears beside the top of the head.</summary>
    public static Action<SharkMaker> HeadHorns(float length, Colour colour, Colour tip, float radius = 0.07f,
        float outward = 0.5f, float back = 0.6f) =>
        maker => maker.BothSides(side =>
    {
        var foot = maker.Shape.Point(1.05f, Rad(32), side);
        var way = new Vector3(-back, 1, side * outward).Unit();
        var path = new Vector3[5];
        for (var i = 0; i < 5; i++)
        {
            var t = i / 4f;
            // The horn starts 0.04 inside the head. The terms with t * t hardly act near the foot
            // and bend the tip forwards and inwards.
            path[i] = foot - way * 0.04f + way * (length * t)
                + new Vector3(length * 0.35f * t * t, 0, -side * 0.2f * length * t * t);
        }
        maker.Mesh.Tube(path, 7, t => radius * (1 - t * 0.95f), t => Colour.Lerp(colour.WithAlpha(0.6f), tip, t),
            _ => Pull.One(SharkBones.Neck));
    });

    /// <summary>More eyes beside or above the common ones; place and angle on the skin.</summary>
    public static Action<SharkMaker> MoreEyes(params (float x, float degrees, float size)[] places) =>
        maker => maker.BothSides(side =>
    {
        foreach (var (x, degrees, size) in places)
        {
            var at = maker.Shape.Point(x, Rad(degrees), side);
            var looks = maker.Shape.Normal(x, Rad(degrees), side);
            var r = 0.1f * size;
            maker.Mesh.Ball(at - looks * r * 0.35f, r, maker.Look.Detail == 2 ? 5 : 3, maker.Look.Eye.WithAlpha(0.9f),
                Pull.One(SharkBones.Neck));
            // The pupil shares the centre of the eyeball but has 1.05 times its radius, so it lies
            // just above the surface. If one centre is moved, the other must follow. The added X
            // turns the gaze slightly forwards.
            maker.Mesh.Cap(at - looks * r * 0.35f, r * 1.05f, looks + new Vector3(0.2f, 0, 0), 24, 7,
                Colour.Hex("080A10").WithAlpha(1), Colour.Hex("080A10").WithAlpha(1), Pull.One(SharkBones.Neck));
        }
    });
}
