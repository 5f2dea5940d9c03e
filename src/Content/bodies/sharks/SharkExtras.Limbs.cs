/*
 * Makes add-ons for a shark: legs, tentacles, feelers, bolts, plates, flames and tape. The methods
 * only capture their measures and return an action; the work is done when that action is given a
 * SharkMaker, whose look, shape and mesh it uses. Bones must be added before the mesh that hangs
 * on them, and parents before children. Tentacles and feelers are also entered as danglers, which
 * SharkClips swings in its clips, while legs are listed apart for moves that know them. Pieces
 * without bones of their own follow the spine at their x.
 */
namespace SharkTide.Content.bodies.sharks;

/// <summary>Limbs and machines.</summary>
public static partial class SharkExtras
{
    /// <summary>
    /// Strong legs to walk on land, with claws. They come first among the extras, so that clips know their bones.
    /// </summary>
    public static Action<SharkMaker> Legs(float length, float radius, Colour claw, float x = -0.55f) =>
        maker => maker.BothSides(side =>
    {
        var look = maker.Look;
        // The angle counts from the back down, so 125 degrees is low on the flank. The factor 0.8
        // draws the hip inwards.
        var hip = maker.Shape.Point(x, Rad(125), side) * new Vector3(1, 1, 0.8f);
        var knee = hip + new Vector3(0.10f, -length * 0.5f, side * 0.08f);
        var foot = hip + new Vector3(-0.10f, -length, side * 0.08f);
        var hipBone = maker.AddBone(side < 0 ? "LegNear" : "LegFar", SharkBones.Tail1, hip);
        var kneeBone = maker.AddBone(side < 0 ? "FootNear" : "FootFar", hipBone, knee);
        // SharkClips does not swing these by itself; a special move finds them through the body's
        // Legs.
        maker.Legs.Add((hipBone, kneeBone));
        maker.Mesh.Region = SharkMaker.Back;
        // Eight points to match the eight widths below, where t * 7 picks the width; change all
        // three together. The first point lies inside the body and hides the open end.
        Vector3[] path = [hip + new Vector3(0, 0.12f, -side * 0.08f), hip, Vector3.Lerp(hip, knee, 0.6f), knee,
            Vector3.Lerp(knee, foot, 0.5f), foot, foot + new Vector3(0.12f, -0.03f, 0), foot + new Vector3(0.24f, -0.02f, 0)];
        float[] thick = [0.9f, 1.3f, 1.2f, 0.8f, 0.6f, 0.7f, 0.65f, 0.02f];
        // The pull passes from hip to knee between t = 0.33 and 0.53. The knee's own ring, at 3/7,
        // gets 0.49, so it bends about evenly between both bones.
        maker.Mesh.Tube(path, look.Detail == 2 ? 9 : 6, t => radius * thick[(int)MathF.Round(t * 7)],
            t => Colour.Lerp(look.Back, look.Spine, t).WithAlpha(look.Gloss),
            t => Pull.Between(hipBone, kneeBone, (t - 0.33f) * 5));
        maker.Mesh.Region = SharkMaker.Own;
        for (var i = -1; i <= 1; i++)
        {
            var toe = foot + new Vector3(0.2f, -0.03f, i * radius * 0.6f);
            maker.Mesh.Spike(toe, toe + new Vector3(0.13f, -0.05f, i * 0.03f), Vector3.UnitZ, 0.035f, 0.035f, claw, claw * 0.8f, Pull.One(kneeBone));
        }
    });

    /// <summary>A bundle of arms in place of a tail fin, pale below, with suckers.</summary>
    public static Action<SharkMaker> Tentacles(int count, float length, Colour sucker, int joints = 2, float x = -1.5f) =>
        maker =>
    {
        var look = maker.Look;
        for (var i = 0; i < count; i++)
        {
            // The half step keeps the first arm off the vertical: four arms stand at 45, 135, 225
            // and 315 degrees.
            var angle = (i + 0.5f) * MathF.Tau / count;
            var away = new Vector3(0, MathF.Cos(angle), MathF.Sin(angle));
            var root = new Vector3(x, 0.04f, 0) + away * 0.09f;
            var path = new Vector3[11];
            for (var k = 0; k <= 10; k++)
            {
                var t = k / 10f;
                path[k] = root + new Vector3(-length * t, 0, 0) + away
                    * (0.34f * MathF.Sin(t * 2.2f) + 0.12f * MathF.Sin(t * 6 + i));
            }
            // They grow out of the body from within, or one would see where they are cut off.
            path[0] = new Vector3(x + 0.35f, 0.04f, 0) + away * 0.03f;
            // There must be at least one joint, or the clamps below get an upper bound of -1 and
            // throw. With two, the bones sit at points 1 and 6 of the path, the first on Tail2 and
            // the second on the first.
            var bones = new int[joints];
            for (var j = 0; j < joints; j++)
                bones[j] = maker.AddBone($"Arm{i + 1}{(char)('a' + j)}", j == 0 ? SharkBones.Tail2 : bones[j - 1], path[j * 10 / joints + 1]);
            // Phases 1.3 apart keep the arms from swinging in step.
            maker.Danglers.Add(new Dangler(bones, 14, i * 1.3f));
            maker.Mesh.Region = SharkMaker.Back;
            // The ring at t = 0 is thin and follows the spine, so the root stays in the body while
            // the arm swings. Further out, neighbouring bones blend: with two joints, t = 0.5
            // gives bones 0 and 1 half each, and t = 1 only the last.
            maker.Mesh.Tube(path, look.Detail == 2 ? 7 : 5, static t => t == 0 ? 0.03f : 0.105f * MathF.Pow(1 - t * 0.98f, 0.8f),
                t => Colour.Lerp(look.Back, look.FinTips, t).WithAlpha(look.Gloss),
                t => t == 0 ? SharkMaker.Spine(path[0].X) : Pull.Between(bones[Math.Clamp((int)(t * joints - 0.5f), 0, joints - 1)],
                    bones[Math.Clamp((int)(t * joints + 0.5f), 0, joints - 1)], Maths.Repeat(t * joints + 0.5f, 1)));
            maker.Mesh.Region = SharkMaker.Own;
            if (look.Detail < 2) continue;
            // Suckers sit at points 1, 3, 5 and 7, only at full detail.
            for (var k = 1; k < 9; k += 2)
            {
                var down = (Vector3.Zero - away * 0.5f - Vector3.UnitY).Unit();
                // Repeats the arm's width formula at t = k / 10, widened by 1.06 so that the
                // sucker stands out of the skin. Change both together.
                maker.Mesh.Cap(path[k], 0.105f * MathF.Pow(1 - k / 10f * 0.98f, 0.8f) * 1.06f, down, 34, 6, sucker, sucker * 0.8f,
                    Pull.One(bones[Math.Min(joints - 1, k * joints / 10)]));
            }
        }
    };

    /// <summary>Thin feelers at the mouth or the brow that trail in the water; a light may hang at their end.</summary>
    public static Action<SharkMaker> Feelers(float x, float degrees, float length, float radius, Colour colour,
        Colour? light = null, Vector3? way = null, bool onlyOne = false) =>
        maker =>
    {
        void One(int side)
        {
            // A single feeler starts on the middle of the back, a little sunk in, and ignores
            // degrees.
            var foot = onlyOne ? maker.Shape.Point(x, 0, 1) - new Vector3(0, 0.03f, 0) : maker.Shape.Point(x, Rad(degrees), side);
            // Multiplying z by side mirrors the pair; 0 keeps a single one in the middle plane.
            var towards = (way ?? new Vector3(-0.7f, -0.5f, 0.6f)).Unit() * new Vector3(1, 1, onlyOne ? 0 : side);
            var path = new Vector3[7];
            for (var k = 0; k <= 6; k++)
            {
                var t = k / 6f;
                // The droop grows with the square of t: a quarter of the length at the tip, or 0.4
                // for a single one.
                path[k] = foot + towards * length * t + new Vector3(0, -0.25f * length * t * t * (onlyOne ? 1.6f : 1), 0);
            }
            // x is part of the name, so pairs at different places get different bone names.
            var bone = maker.AddBone(onlyOne ? "Lure" : side < 0 ? $"FeelerNear{x}" : $"FeelerFar{x}", SharkBones.Neck, path[1]);
            maker.Danglers.Add(new Dangler([bone], onlyOne ? 9 : 13, side));
            // The foot stays with the neck, and the feeler's own bone has full share from t = 1/3.
            // With a light the tip keeps 40% of its width instead of 5%, as a stem for the ball.
            maker.Mesh.Tube(path, 5, t => radius * (1 - t * (light == null ? 0.95f : 0.6f)), _ => colour.WithAlpha(0.4f),
                t => Pull.One(SharkBones.Neck).With(bone, t * 3));
            if (light is { } shine) maker.Mesh.Ball(path[^1], 0.085f, maker.Look.Detail == 2 ? 7 : 4, shine.WithAlpha(0), Pull.One(bone));
        }
        if (onlyOne) One(1); else maker.BothSides(One);
    };

    /// <summary>Metal knobs: bolts at the neck, rivets along a seam.</summary>
    public static Action<SharkMaker> Bolts(float x, float degrees, float radius, Colour colour, int count = 1,
        float apart = 0.2f) =>
        maker => maker.BothSides(side =>
    {
        for (var i = 0; i < count; i++)
        {
            var at = maker.Shape.Point(x - i * apart, Rad(degrees), side);
            var way = maker.Shape.Normal(x - i * apart, Rad(degrees), side);
            // One alone is a bolt that starts inside the skin; several are flat rivets, set one
            // after another towards the tail.
            var isRivet = count > 1;
            Vector3[] path = isRivet ? [at, at + way * radius, at + way * radius * 1.2f]
                : [at - way * radius, at + way * radius * 1.6f, at + way * radius * 1.6f, at + way * radius * 2.5f,
                    at + way * radius * 2.5f];
            // Two widths at the same point make a sharp step: the bolt jumps from 0.6 to 1.05
            // where its head begins, and closes flat with 0.
            float[] thick = isRivet ? [1, 0.8f, 0] : [0.6f, 0.6f, 1.05f, 1.05f, 0];
            maker.Mesh.Tube(path, isRivet || maker.Look.Detail < 2 ? 5 : 7,
                t => radius * thick[(int)MathF.Round(t * (thick.Length - 1))],
                t => (t < 0.6f ? colour * 0.8f : colour).WithAlpha(1), _ => SharkMaker.Spine(x - i * apart));
        }
    });

    /// <summary>A plate bent over the back, as armour or a panel of a machine.</summary>
    public static Action<SharkMaker> Plates(Colour colour, Colour edge, float degrees, params (float from, float to)[] spans) =>
        maker =>
    {
        foreach (var (from, to) in spans)
        {
            maker.Mesh.NewSurface();
            var columns = maker.Look.Detail == 2 ? 12 : 6;
            maker.Mesh.Sheet(4, columns + 1, (r, c) =>
            {
                // The inner rows lie 0.02 from the ends, so a span must be longer than 0.04 or
                // they would cross.
                var x = r switch { 0 => from, 1 => from + 0.02f, 2 => to - 0.02f, _ => to };
                // Runs from -degrees to +degrees across the back. The number of columns is even,
                // so one line of points lies exactly on the ridge.
                var angle = (c / (float)columns * 2 - 1) * Rad(degrees);
                var side = angle > 0 ? -1 : 1;
                // The rim dips 0.01 under the skin and the rest stands 0.035 above it, so no gap
                // shows beneath the plate.
                var lift = r is 0 or 3 || c == 0 || c == columns ? -0.01f : 0.035f;
                var at = maker.Shape.Point(x, MathF.Abs(angle), side) + maker.Shape.Normal(x, MathF.Abs(angle), side) * lift;
                return (at, (r is 0 or 3 || c == 0 || c == columns ? edge : colour).WithAlpha(1), SharkMaker.Spine(x));
            });
        }
    };

    /// <summary>Soft flames or wisps that stand back from the fins and the tail.</summary>
    public static Action<SharkMaker> Flames(Colour inside, Colour outside, float size = 0.3f) => maker =>
    {
        var count = maker.Look.Detail == 2 ? 11 : 7;
        for (var i = 0; i < count; i++)
        {
            var x = Maths.LerpFree(-1.75f, 1.0f, i / (count - 1f));
            var foot = maker.Shape.Point(x, 0, 1) - new Vector3(0, 0.05f, 0);
            // Half height at both ends and full in the middle, varied by noise. With size 0.3 the
            // middle flame is 0.18 to 0.39 tall.
            var tall = size * (0.6f + 0.7f * Contour.Noise(i * 3 + 1)) * (0.5f + 0.5f * MathF.Sin(i / (count - 1f) * MathF.PI));
            Vector3[] path = [foot, foot + new Vector3(-tall * 0.25f, tall * 0.45f, 0),
                foot + new Vector3(-tall * 0.7f, tall * 0.75f, 0.02f), foot + new Vector3(-tall * 1.3f, tall * 1.05f, 0)];
            // The width starts at sin 0.6 = 0.56, swells to 1 near t = 0.39 and ends at 0.04,
            // almost a point.
            maker.Mesh.Tube(path, count == 11 ? 5 : 4, t => tall * 0.30f * MathF.Sin(0.6f + t * 2.5f),
                t => Colour.Lerp(inside, outside, t * 1.3f).WithAlpha(0), _ => SharkMaker.Spine(x));
        }
    };

    /// <summary>Packing tape along the back and round the belly.</summary>
    public static Action<SharkMaker> Tape(Colour colour) => maker =>
    {
        maker.Band(-1, 12, static t => (Maths.LerpFree(-1.3f, 1.2f, t), 0), static _ => 0.1f, colour.WithAlpha(0.8f), 0.005f);
        // Runs down each flank from 2 to 167 degrees, starting next to the strip along the back.
        maker.BothSides(side => maker.Band(side, 10, static t => (-0.15f, 2 + 165 * t), static _ => 0.07f, colour.WithAlpha(0.8f), 0.012f));
    };
}
