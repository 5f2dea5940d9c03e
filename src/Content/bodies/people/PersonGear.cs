/*
 * Hangs loose objects on a person's bones: air tanks on the chest, and a knife, rod, spear gun or
 * snowball in the right fist. Give reads the look and picks the pieces; InFist sets one in the
 * hand and turns it, and Show gives it a mesh made by the sculpting method passed in. Those
 * methods work in the piece's own space, with long shapes running along +x, so the turn handed to
 * InFist decides where they point.
 */
using static SharkTide.Content.bodies.people.PersonMaker;
using static SharkTide.Engine.Colour;

namespace SharkTide.Content.bodies.people;

/// <summary>What people carry and can lose. Each piece is an object of its own on a bone, found by its name.</summary>
internal static class PersonGear
{
    private static readonly Colour steel = Hex("DCE6EE"), rubber = Hex("232A36");

    public static void Give(Thing model, PersonLook look)
    {
        if (look.HasTank) Show(Fasten(model, Chest, "Tanks", new Vector3(-0.21f, 0.12f, 0)), Tanks);
        // Weapons lie along the forearm; the rod stands right when the arm is raised to fish.
        if (look.Holds == Holds.Knife) InFist(model, "knife", -90, Knife);
        if (look.Holds == Holds.Rod) InFist(model, "rod", -65, Rod);
        if (look.Holds != Holds.SpearGun) return;
        // A child of the gun, so it turns with it; x 0.9 lies 0.04 short of the spear's tip at
        // 0.94.
        new Thing("MuzzlePoint", InFist(model, "speargun", -90, SpearGun)).LocalPosition = new Vector3(0.9f, 0.06f, 0);
    }

    public static Thing Snowball(Thing model) => InFist(model, "snowball", 0, static s => s.Ball(default, 0.14f, 5, White));

    private static Thing InFist(Thing model, string name, float turn, Action<Sculptor> make)
    {
        var held = Fasten(model, HandNear, name, Fist);
        // With the arm hanging, a turn of -90 brings the shape's +x straight down along the
        // forearm.
        held.LocalRotation = Maths.About(Vector3.UnitZ, turn);
        return Show(held, make);
    }

    /// <summary>Pieces of one name share their mesh.</summary>
    public static Thing Show(Thing piece, Action<Sculptor> make)
    {
        var view = piece.Add<MeshView>();
        view.Material = Bodies.Skin;
        // The name alone is the key, so a new shape needs a new name or it gets the mesh built
        // first.
        view.Mesh = Bodies.Once("gear " + piece.Name, () =>
        {
            var s = new Sculptor();
            make(s);
            return s.Build(piece.Name);
        });
        return piece;
    }

    private static void Tanks(Sculptor s)
    {
        foreach (var z in (float[])[-0.07f, 0.07f])
        {
            s.Place = Matrix4x4.CreateTranslation(0, 0, z);
            s.Lathe([(0.005f, 0.24f), (0.035f, 0.23f), (0.07f, 0.17f), (0.07f, -0.2f), (0.01f, -0.23f)], 7,
                static p => p.Y > 0.18f ? Hex("5A6472") : Hex("FFC21E"));
        }
    }

    private static void Knife(Sculptor s)
    {
        s.Tube([new(-0.05f, 0, 0), new(0.08f, 0, 0)], 5, _ => 0.025f, _ => Hex("E8402E"));
        s.Spike(new(0.07f, 0, 0), new(0.42f, 0, 0), Vector3.UnitY, 0.05f, 0.012f, steel, White);
    }

    private static void SpearGun(Sculptor s)
    {
        s.Tube([new(-0.25f, 0.02f, 0), new(0.55f, 0.02f, 0)], 5, _ => 0.04f, t => t < 0.4f ? rubber : Hex("E8502E"));
        s.Tube([new(0.1f, 0.06f, 0), new(0.8f, 0.06f, 0)], 4, _ => 0.014f, _ => steel);
        s.Spike(new(0.78f, 0.06f, 0), new(0.94f, 0.06f, 0), Vector3.UnitY, 0.05f, 0.015f, steel, White);
    }

    private static void Rod(Sculptor s)
    {
        s.Tube([new(-0.1f, -0.08f, 0), new(0.7f, 0.6f, 0), new(1.5f, 0.9f, 0)], 4, t => 0.03f * (1.2f - t),
            t => t < 0.2f ? Hex("2A2028") : Hex("D9A441"));
        // The line is rigid with the rod and modelled hanging down, so it is plumb once the arm
        // has swung 65 degrees forward and undone the turn of -65.
        s.Tube([new(1.5f, 0.9f, 0), new(1.52f, -0.5f, 0)], 3, _ => 0.007f, _ => White);
        s.Ball(new Vector3(1.52f, -0.55f, 0), new Vector3(0.06f), 4, 5, static p => p.Y > 0 ? Hex("FF4A3C") : White);
    }
}
