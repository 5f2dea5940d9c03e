/*
 * Gives a dead fish its skeleton, drawn from one mesh that is built once and shared. Leave puts a
 * Corpse on the root, tells it the name of the body's object, and sets the bones beside that body,
 * scaled to the fish.
 */
using SharkTide.Content.bodies;
using SharkTide.Content.creatures;

namespace SharkTide.Content.effects;

/// <summary>What a large fish leaves behind: while the body goes down, its clean bones drift off.</summary>
internal static class Fishbones
{
    public const string Folder = "creatures/remains/";

    private static readonly Colour bone = Colour.Hex("FFF8E2"), shade = Colour.Hex("DCCFAE");
    /// <summary>
    /// Must stay below the two colours: static fields are set in the order of the text, and Build
    /// reads both.
    /// </summary>
    private static readonly Mesh mesh = Build();

    public static void Leave(Thing root, FishEntry fish)
    {
        var remains = root.Add<Corpse>();
        remains.m_corpseRootName = Bodies.Fish(root, fish.BodyName).Name;
        var view = new Thing("Bones", root) { LocalScale = new Vector3(fish.length * 0.85f) }.Add<MeshView>();
        (view.Mesh, view.Material) = (mesh, Bodies.Skin);
    }

    /// <summary>One unit long, the head in front.</summary>
    private static Mesh Build()
    {
        var maker = new MeshMaker();
        void Rod(Vector2 from, Vector2 to, float radius) => maker.Rod(from.XY0(), to.XY0(), radius, radius * 0.6f, bone, shade, 5);
        Rod(new(0.28f, 0), new(-0.36f, 0), 0.022f);
        for (var i = 0; i < 5; i++)
        {
            // Ribs run from x = 0.16 back to -0.22 and shorten from 0.17 to 0.082, so the outline
            // narrows towards the tail.
            var (x, reach) = (0.16f - i * 0.095f, 0.17f - i * 0.022f);
            foreach (var side in (float[])[-1, 1]) Rod(new(x, 0), new(x - 0.06f, side * reach), 0.016f);
        }
        foreach (var side in (float[])[-1, 1]) Rod(new(-0.34f, 0), new(-0.5f, side * 0.15f), 0.024f);
        maker.Ball(new Vector3(0.35f, 0.01f, 0), 0.12f, bone, 9, new Vector3(1.15f, 1, 0.6f));
        // The skull is only 0.072 deep to either side and the eyes reach 0.087, so they stand out
        // of it.
        foreach (var side in (float[])[-1, 1]) maker.Ball(new Vector3(0.37f, 0.035f, side * 0.055f), 0.032f, Colour.Hex("2A3440"), 6);
        return maker.Build("fishbones");
    }
}
