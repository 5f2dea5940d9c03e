/*
 * Gives vehicles, their parts and a few moving things their bodies by name. Craft without bones
 * take the path from ShapeOfCraft through CraftMesh to Show, which hangs the mesh on the object
 * itself. Those with clips go through Moving instead, which puts bones and a clip player on a
 * child "Model".
 */
using SharkTide.Content.bodies.craft;
using SharkTide.Content.bodies.props;
using SharkTide.Content.bodies.props.boats;
using static SharkTide.Engine.Colour;

namespace SharkTide.Content.bodies;

public static partial class Bodies
{
    /// <summary>A vehicle or a part of one, shown on an object.</summary>
    public static Thing Craft(Thing on, string name) => Show(on, CraftMesh(name));

    /// <summary>
    /// Returns the object it was given, not a new one, so whatever else is done to the result
    /// happens to the caller's object.
    /// </summary>
    public static Thing Show(Thing on, Mesh mesh)
    {
        var view = on.Add<MeshView>();
        (view.Mesh, view.Material) = (mesh, Skin);
        return on;
    }

    /// <summary>Two doors on a child "Model", with the clip "doors open".</summary>
    public static Thing BombBay(Thing under) => Moving(under, Once("bomb bay", Aircraft.BombBay), "doors shut");

    /// <summary>The coins of a pot of gold, with the clips "Idle" and "Burst".</summary>
    public static Thing CoinFountain(Thing under) => Moving(under, Once("coin fountain", props.things.Trinkets.CoinFountain), "Idle");

    /// <summary>One of <see cref="fish.Creatures"/> on a child "Model", which begins with the given clip.</summary>
    public static Thing Creature(Thing under, string name, string clip) =>
        Moving(under, Once("critter " + name.ToLowerInvariant(), fish.Creatures.Get(name)!), clip);

    /// <summary>
    /// The key begins with "craft ", apart from the "prop " keys of PropMesh. A prop that is
    /// reached through here therefore also goes without the settings PropMesh makes for thin
    /// plants, KeepsShape and SimplerBelow.
    /// </summary>
    public static Mesh CraftMesh(string name) => Once("craft " + name, () => ShapeOfCraft(name).Build(name));

    /// <summary>
    /// Names must match exactly: 'Trawler' with a capital is not found here and goes on to
    /// Props.Make, like the name of a prop. If that gives null too, the exception names what was
    /// asked for, and it comes when the mesh is built. Some names share a builder and differ only
    /// in its arguments, as the two trawlers do in colour.
    /// </summary>
    private static Sculptor ShapeOfCraft(string name) => name switch
    {
        "trawler" => Boats.Trawler(Hex("2E7AC9")),
        "red-trawler" => Boats.Trawler(Hex("E8503C")),
        "yacht" => Boats.Yacht(),
        "harpooner" => Boats.Harpooner(),
        "harpoon-gun" => Boats.HarpoonGun(),
        "finner" => Boats.Finner(),
        "catch" => Boats.Catch(),
        "dive-boat" => Boats.DiveBoat(),
        "lifeboat" => Boats.Lifeboat(),
        "parasail" => Aircraft.Parasail(),
        "helicopter" => Aircraft.Helicopter(),
        "rotor" => Aircraft.Rotor(3.3f, 4),
        "propeller" => Aircraft.Rotor(0.85f, 3),
        "biplane" => Aircraft.Biplane(),
        "banner-plane" => Aircraft.BannerPlane(),
        "balloon" => Aircraft.WeatherBalloon(),
        "moon" => Aircraft.Moon(),
        "alien-fighter" => AlienCraft.Fighter(),
        "alien-drone" => AlienCraft.Drone(),
        "alien-cargo" => AlienCraft.Cargo(),
        "alien-cruiser" => AlienCraft.Cruiser(),
        "alien-satellite" => AlienCraft.Satellite(),
        "alien-asteroid" => AlienCraft.Asteroid(),
        "alien-platform" => AlienCraft.Platform(),
        "alien-house" => AlienCraft.House(),
        "alien-citadel" => AlienCraft.Citadel(),
        "alien-sub" => AlienCraft.Sub(),
        "alien-mini-sub" => AlienCraft.MiniSub(),
        _ => Props.Make(name) ?? throw new ArgumentException($"Nobody made a '{name}'"),
    };
}
