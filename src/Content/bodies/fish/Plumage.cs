/*
 * Adds ornaments to a bird that Shorelings.Pelican is building. Both methods fit its adorn
 * parameter: they get the puppet and the numbers of its trunk and neck bones, and add shapes but
 * no bones. They work in places of length 1, before Finish scales them.
 */
using static SharkTide.Engine.Colour;

namespace SharkTide.Content.bodies.fish;

/// <summary>What tells the pelican's relatives from it at a glance.</summary>
internal static class Plumage
{
    /// <summary>A crest, and a train as long as the bird.</summary>
    public static void Plumes(Puppet p, int trunk, int neck)
    {
        Colour[] tones = [Hex("FFD22E"), Hex("2EE0B0"), Hex("FF8A1F")];
        for (var i = 0; i < tones.Length; i++)
        {
            // Spreads the three feathers of the train by -0.14, 0 and 0.14.
            var (tone, fan) = (tones[i], (i - 1) * 0.14f);
            // The feather widens towards its end, and radius 0 at t = 1 closes it. Its own tone is
            // reached halfway along.
            p.On(trunk).Tube([new(-0.28f, 0.03f, 0), new(-0.5f, 0.02f + fan * 0.3f, 0), new(-0.74f, 0.05f + fan, 0), new(-0.92f, 0.12f + fan * 1.3f, 0)], 5,
                static t => t >= 1 ? 0 : 0.012f + 0.06f * t, t => Lerp(Hex("FF3C5A"), tone, 2 * t));
            p.On(neck).Tube([new(0.27f, 0.24f, 0), new(0.24f - 0.03f * i, 0.33f - 0.02f * i, 0), new(0.2f - 0.05f * i, 0.39f - 0.05f * i, 0)], 4,
                static t => t >= 1 ? 0 : 0.008f + 0.03f * t, _ => tone);
        }
    }

    /// <summary>Eyes on stalks, and a spiny whip for a tail.</summary>
    public static void Feelers(Puppet p, int trunk, int neck)
    {
        var green = Hex("7AF05A");
        foreach (var lean in (float[])[-0.06f, 0.05f])
        {
            p.On(neck).Rod(new(0.27f, 0.23f, 0), new(0.27f + lean, 0.36f, 0), 0.008f, green, 4);
            // Shape still follows the neck from the On just before, so the ball stays on its
            // stalk.
            p.Shape.Ball(new(0.27f + lean, 0.38f, 0), 0.03f, 4, green);
        }
        p.On(trunk).Tube([new(-0.3f, 0.03f, 0), new(-0.5f, -0.02f, 0), new(-0.68f, 0.06f, 0)], 4, static t =>
            0.025f - 0.015f * t, _ => green);
        // Starts at -0.66, inside the tube that ends at -0.68, to hide the joint.
        p.Shape.Spike(new(-0.66f, 0.05f, 0), new(-0.82f, 0.14f, 0), Vector3.UnitY, 0.06f, 0.02f, green, White);
        // Gives four spikes, at -0.2, -0.11, -0.02 and 0.07.
        for (var x = -0.2f; x < 0.1f; x += 0.09f)
        {
            p.Shape.Spike(new(x, 0.07f, 0), new(x - 0.04f, 0.19f, 0), Vector3.UnitX, 0.04f, 0.015f, green, White);
        }
    }
}
