/*
 * Sculpts a mask and a moustache around the eyes and the nose. Both are modelled for the side at
 * negative Z and repeated by BothSides, except for the mask's bridge, which crosses the middle and
 * is therefore made once.
 */
using SharkTide.Content.bodies;

namespace SharkTide.Content.player.accessories;

/// <summary>Worn around the eyes and below the nose. Eyes lie 0.36 beside the middle.</summary>
public static partial class Wardrobe
{
    private const float EyeSide = 0.37f;

    /// <summary>Gold rims, a velvet mask, and feathers that stream behind.</summary>
    private static void VenetianMask(Sculptor s)
    {
        var (gold, velvet) = (Glossy("FFC62E", 1), Glossy("7A2FD0"));
        string[] feathers = ["FF4F9A", "FFC23D", "2FCB9A", "3FA9F5"];
        BothSides(s, () =>
        {
            // The plate rises over the eye and runs out in a point behind it.
            const int around = 18;
            s.NewSurface();
            // One column more than there are steps: c % around brings the last back to the angle
            // of the first, so the ring closes exactly.
            s.Sheet(3, around + 1, (r, c) =>
            {
                var angle = -(c % around) * MathF.Tau / around;
                var (up, ahead) = (MathF.Sin(angle), MathF.Cos(angle));
                // The outer edge is 0.20 straight ahead and 0.27 straight behind, and widest
                // between behind and above, at about 0.28.
                var reach = r switch { 0 => 0.115f, 1 => 0.13f, _ => 0.20f + 0.07f * MathF.Max(0, -ahead + up * 0.6f) };
                // The middle row stands out as the gold rim. The two subtractions draw the plate
                // inwards above and ahead of the eye, where the head narrows.
                var z = EyeSide + (r == 1 ? 0.055f : r == 0 ? 0.02f : 0.01f)
                    - 0.22f * MathF.Max(0, up) * reach - 0.15f * MathF.Max(0, ahead) * reach;
                return (new Vector3(ahead * reach * 1.2f, up * reach, -z), r == 1 ? gold : velvet);
            });
            for (var i = 0; i < feathers.Length; i++)
            {
                var tone = Glossy(feathers[i]);
                // Gives 128, 145, 162 and 179 degrees. The feather is modelled upright, at 90,
                // hence the subtraction below; the last one streams almost straight back.
                var turn = 128 + i * 17;
                At(s, new Vector3(-0.17f, 0.10f, -EyeSide + 0.02f), new Vector3(0, 0, turn - 90),
                    () => s.Ball(new Vector3(0, 0.22f, 0), new Vector3(0.055f, 0.2f, 0.022f), 6, 7, _ => tone));
            }
            s.Ball(new Vector3(-0.16f, 0.10f, -EyeSide - 0.02f), 0.05f, 5, Glossy("E8344E", 1));
        });
        Vector3[] bridge = [new(0.12f, 0.10f, -0.33f), new(0.14f, 0.2f, -0.2f), new(0.15f, 0.25f, 0), new(0.14f, 0.2f, 0.2f),
            new(0.12f, 0.10f, 0.33f)];
        s.Tube(bridge, 7, static _ => 0.035f, _ => gold);
    }

    /// <summary>The pride of an old sea captain, waxed at the tips.</summary>
    private static void Moustache(Sculptor s)
    {
        BothSides(s, () =>
        {
            // Starts at 0.02, just across the middle, so that the two halves overlap under the
            // nose.
            Vector3[] path =
            [
                new(0.17f, 0.02f, 0.02f), new(0.14f, 0.01f, -0.12f), new(0.01f, -0.04f, -0.24f), new(-0.15f, -0.07f, -0.31f),
                    new(-0.31f, -0.04f, -0.36f),
                new(-0.42f, 0.03f, -0.38f), new(-0.43f, 0.12f, -0.38f), new(-0.36f, 0.15f, -0.38f),
            ];
            // Thin at both ends, 0.012, and thickest at about t = 0.37, with 0.064: the power
            // moves the bulge towards the nose.
            s.Tube(path, 9, static t => 0.012f + 0.06f * MathF.Sin(MathF.Pow(t, 0.7f) * MathF.PI) * (1 - 0.35f * t),
                static t => Colour.Lerp(Glossy("5A2E14", 0.8f), Glossy("8A4A22", 0.8f), t));
        });
    }
}
