/*
 * Sculpts two ornaments for the back fin. The arrow goes through the fin and so is modelled once,
 * while the shamrock lies flat on one side and BothSides repeats it on the other.
 */
using SharkTide.Content.bodies;

namespace SharkTide.Content.player.accessories;

/// <summary>Worn in the middle of the back fin, and seen from both sides.</summary>
public static partial class Wardrobe
{
    /// <summary>Straight through: somebody is in love with this shark.</summary>
    private static void CupidArrow(Sculptor s)
    {
        var (wood, red, white) = (Glossy("C98A4A"), Glossy("FF3D5E", 1), Glossy("FFFFFF"));
        At(s, new Vector3(0.02f, -0.04f, 0), new Vector3(0, 14, 16), () =>
        {
            s.Tube([new(-0.5f, 0, 0), new(0.46f, 0, 0)], 7, static _ => 0.026f, _ => wood);
            // Two balls, one above and one below the shaft, make the lobes of a heart, and the
            // spike after the loop is its point. The feathers' angle changes sign with up, so both
            // rows lean back.
            foreach (var up in (float[])[1, -1])
            {
                s.Ball(new Vector3(0.47f, 0.052f * up, 0), new Vector3(0.08f, 0.072f, 0.04f), 6, 8, _ => red);
                for (var i = 0; i < 3; i++)
                    At(s, new Vector3(-0.36f - i * 0.06f, 0.05f * up, 0), new Vector3(0, 0, 35 * up),
                        () => s.Ball(Vector3.Zero, new Vector3(0.03f, 0.08f, 0.014f), 4, 6, _ => white));
            }
            s.Spike(new Vector3(0.5f, 0, 0), new Vector3(0.68f, 0, 0), Vector3.UnitY, 0.085f, 0.035f, red, red);
        });
    }

    private static void Shamrock(Sculptor s) => BothSides(s, () =>
    {
        var (leaf, vein) = (Glossy("2FB84A", 0.9f), Glossy("8CEB6B", 0.9f));
        for (var i = 0; i < 4; i++)
        {
            // Leaves stand at 45, 135, 225 and 315 degrees. Each is a pair of lobes leaning 14
            // degrees apart from its middle, which leaves the notch at the top.
            At(s, new Vector3(0.02f, 0, -0.06f), new Vector3(0, 0, 45 + i * 90), () =>
            {
                foreach (var side in (float[])[1, -1])
                    At(s, Vector3.Zero, new Vector3(0, 0, 14 * side),
                        () => s.Ball(new Vector3(0, 0.105f, 0), new Vector3(0.047f, 0.095f, 0.03f), 6, 8, _ => leaf));
                // Moved 0.022 further from the fin, so that the vein shows on the leaf.
                s.Ball(new Vector3(0, 0.07f, -0.022f), new Vector3(0.014f, 0.07f, 0.014f), 4, 5, _ => vein);
            });
        }
        s.Tube([new(0.02f, -0.01f, -0.055f), new(0.04f, -0.12f, -0.06f), new(0.09f, -0.21f, -0.06f)], 6, static _ => 0.019f, _ => leaf);
    });
}
