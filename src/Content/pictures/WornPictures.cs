/*
 * Makes the picture of a worn item from its own prefab. Of hands over a function that calls Take
 * once the size is known; Take turns all visible meshes below the prefab into one view and joins
 * them into a single mesh for a Likeness. An item without a view of its own gets the usual one.
 */
using System.Linq;

namespace SharkTide.Content.pictures;

/// <summary>
/// Pictures of what a shark wears, taken from the very body that sits on it: whoever buys one finds it again in the sea.
/// </summary>
internal static class WornPictures
{
    /// <summary>In degrees: how far it turns towards us, is seen from above, and how far its front is up.</summary>
    private readonly record struct View(float Towards, float Above, float Lean = 0);

    private static readonly View usual = new(32, 12);

    /// <summary>
    /// Found by the item's name with its spaces, in any case. A negative Above looks from below, as
    /// the belly pieces need.
    /// </summary>
    private static readonly Dictionary<string, View> views = new(StringComparer.OrdinalIgnoreCase)
    {
        ["Laurel Wreath"] = new(-60, 50), ["Jawsome Hat"] = new(24, 12), ["Punk Wig"] = new(12, 4),
        ["Cupid Arrow"] = new(10, 6, 26), ["Gold Fireworks"] = new(12, 4), ["Fireworks Accessory"] = new(36, 24, 8),
        ["Spike Mail"] = new(24, 6), ["Cloak"] = new(0, 4), ["Crab Fork"] = new(10, 6, 24), ["Vortex250"] = new(50, 8),
        ["Belly Armour"] = new(24, -28), ["Diving Armour"] = new(24, -28),
    };

    public static Sprite Of(string item) => SharkPictures.Drawn("worn " + item, size => Take(item, size));

    private static Likeness Take(string item, int size)
    {
        // The prefab's name has no spaces: "Crab Fork" is PF_CrabFork. The template has to exist.
        var root = Templates.Get("Prefabs/Accessories/PF_" + item.Replace(" ", ""))!;
        var view = views.GetValueOrDefault(item, usual);
        var (mesh, points, normals, colours, triangles) = (new Mesh(), new List<Vector3>(), new List<Vector3>(), new List<CornerColour>(), new List<int>());
        // The left factor acts first: lean, then the turn towards us, then the view from above.
        // Each part's own place comes before all three.
        var eye = Turn(0, 0, view.Lean) * Turn(0, view.Towards, 0) * Turn(-view.Above, 0, 0);
        foreach (var part in root.GetAllBelow<MeshView>(withInactive: true))
        {
            if (part.Mesh is not { } body || IsPutAway(part.Thing, root)) continue;
            var place = part.Thing.ToWorld * eye;
            // Read before the points are added: if 100 are there already, the corner 2 of this
            // part becomes 102.
            var first = points.Count;
            points.AddRange(body.Points.Select(p => Vector3.Transform(p, place)));
            // Normals take no shift, and scaling changes their length, hence Unit.
            normals.AddRange(body.Normals.Select(n => Vector3.TransformNormal(n.Direction, place).Unit()));
            colours.AddRange(body.Colours);
            triangles.AddRange(body.Triangles.Select(i => first + i));
        }
        (mesh.Colours, mesh.Triangles) = ([.. colours], [.. triangles]);
        return new Likeness(mesh, [.. points], [.. normals], 8, size);
    }

    private static bool IsPutAway(Thing part, Thing root)
    {
        // Goes up from the part and stops at the root, whose own switch doesn't count. The part
        // has to be the root or hang below it.
        for (var thing = part; thing != root; thing = thing.Parent!) if (!thing.On) return true;
        return false;
    }

    private static Matrix4x4 Turn(float x, float y, float z) => Matrix4x4.CreateFromQuaternion(Maths.FromAngles(new Vector3(x, y, z)));
}
