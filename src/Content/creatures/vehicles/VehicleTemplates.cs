/*
 * Registers a template for each entry of the vehicle table and holds the helpers that the builders
 * share. Register hands Build to CreatureBuilder, then goes through the entries to add their
 * places, wrecks and helicopters under paths made from the entry's name. Build picks the builder
 * by entry.mind and afterwards settles what a tusk does to the result. The builders fetch wrecks
 * and parts by those same paths, so a mind that calls WreckOf needs its wreck registered here.
 */
using SharkTide.Content.bodies;
using SharkTide.Content.bodies.craft;
using SharkTide.Content.spawning;
using Mind = SharkTide.Content.creatures.vehicles.VehicleEntry.Mind;

namespace SharkTide.Content.creatures.vehicles;

/// <summary>
/// Makes a template of everything in the table that floats, flies or has an engine, with its wreck and its places.
/// </summary>
public static partial class VehicleTemplates
{
    public const string File = "vehicles.json";

    private const string Parts = CreatureBuilder.Folder + "parts/";
    private const Axes AllAxes = Axes.XY | Axes.Z;

    /// <summary>For minds that take the z axis for the nose.</summary>
    private static readonly Quaternion noseToZ = Maths.About(Vector3.UnitY, -90);

    [Registers]
    private static void Register()
    {
        foreach (var entry in CreatureBuilder.Register<VehicleEntry>(File, Build))
        {
            // Only entries with a crew or a rig get a place of their own to furnish.
            if (entry.crew.Length > 0 || entry.HasRig)
            {
                Templates.Register(SpawnPlaces.Folder + entry.name, root => FurnishPlace(root, entry));
            }
            // A cage breaks in its own way. The four minds excluded next have no wreck at all, so
            // their builders must not ask for one.
            if (entry.mind == Mind.cage) Templates.Register(Wreckage.Folder + entry.name, root => BrokenCage(root, entry));
            else if (entry.mind is not (Mind.bird or Mind.alienBird or Mind.paraglider or Mind.adrift))
            {
                Templates.Register(Wreckage.Folder + entry.name, root => Wreck(root, entry));
            }
            if (entry.mind == Mind.helicopter) Templates.Register(Parts + entry.name, root => Helicopter(root, entry));
        }
    }

    private static void Build(CreatureBuilder make, VehicleEntry entry)
    {
        // Machine takes what is not named: dogfighter, patrol, cruiser, hovering and building. A
        // new mind lands there too unless it gets a case, and there it becomes a plain
        // AICollisionBasedEntity.
        Action<CreatureBuilder, VehicleEntry> build = entry.mind switch
        {
            Mind.boat or Mind.rowed or Mind.finning => FishingBoat,
            Mind.harpoon => HarpoonBoat,
            Mind.cageBoat => CageBoat,
            Mind.cage => Cage,
            Mind.jetSki => JetSki,
            Mind.paraglider => Paraglider,
            Mind.helicopter => Pilot,
            Mind.sub or Mind.alienSub => Submarine,
            Mind.bird or Mind.alienBird => Bird,
            Mind.adrift => Adrift,
            _ => Machine,
        };
        build(make, entry);
        // Only a bird fits on a tusk; and what outlives collisions is not killed by a prick.
        if (entry.mind is Mind.bird or Mind.alienBird || make.Root.Get<Edible>() is not { } edible) return;
        // Machine's minds are all AICollisionBasedEntity, so those stick. This runs after the
        // builder because it looks for the edible and the mind that the builder has added.
        edible.m_theImpaleBehaviour = make.Root.Has<AICollisionBasedEntity>() ? Edible.ImpaleBehaviour.stick : Edible.ImpaleBehaviour.kill;
    }

    private static Thing Point(Thing under, string name, float x = 0, float y = 0, float z = 0) =>
        new(name, under) { LocalPosition = new Vector3(x, y, z) };

    private static Thing Model(Thing root, VehicleEntry entry, string name = "Model")
    {
        var model = Bodies.Craft(new Thing(name, root), entry.BodyName);
        // A glow of zero keeps the craft's own material. The child's name is the caller's choice,
        // but the mesh comes from BodyName.
        if (entry.glow > 0) model.Get<MeshView>()!.Material = Bodies.PropLook("mine", entry.glow);
        return model;
    }

    /// <summary>A rounded hull, off which a shark slides.</summary>
    private static CapsuleCollider Hull(Thing on, Vector2 size, Vector2 middle = default)
    {
        // The longer side becomes the axis and half the shorter the radius: 6 by 2 lies along x
        // with radius 1 and height 6, and 2 by 6 stands along y. Equal sides count as lying.
        // Callers use the returned collider to make it a trigger or to turn it.
        var hull = on.Add<CapsuleCollider>();
        (hull.Axis, hull.Centre) = (size.X >= size.Y ? Axis.X : Axis.Y, middle.XY0());
        (hull.Radius, hull.Height) = (MathF.Min(size.X, size.Y) / 2, MathF.Max(size.X, size.Y));
        return hull;
    }

    /// <summary>The camera steps back to show it when the shark comes so near.</summary>
    private static void DrawCamera(Thing root, float from)
    {
        var frame = root.Add<TriggerBossCam>();
        frame.m_startDistance = from;
        frame.m_endDistance = from / 2;
        // Found on the root at this moment, so the mind must be added before this is called. A
        // start of 24 ends at 12.
        frame.m_targetAI = root.Get<AI>();
    }

    /// <summary>It is larger than its first model.</summary>
    private static void KeepLonger(Thing root, int by)
    {
        var more = root.Add<BoundsIncreaserComponent>();
        more.IncreaseBoundsXSize = more.IncreaseBoundsYSize = by;
    }

    /// <summary>It neither bleeds nor turns to gold, and only force does anything to it.</summary>
    private static T Unfeeling<T>(CreatureBuilder make) where T : Edible, new()
    {
        // The caller must still pass on what this returns: Machine gives it to its mind, and
        // Adrift to the trigger that takes the bite.
        var edible = make.Mouthful<T>();
        (edible.m_noBloodOrGibs, edible.m_canSwitchToShinyMaterial) = (true, false);
        edible.m_allowFreeze = edible.m_allowLaserStun = edible.m_allowMedusaStunned = false;
        edible.m_allowVortexStun = edible.m_allowIgnite = false;
        return edible;
    }

    // ---- wrecks

    private static Thing WreckOf(VehicleEntry entry) => Templates.Get(Wreckage.Folder + entry.name)!;

    /// <summary>
    /// Forces the corpse to show, with the wreck in its place. The wreck must be registered under
    /// the entry's name.
    /// </summary>
    private static void LeavesWreck(Edible edible, VehicleEntry entry) =>
        (edible.m_corpsePrefab, edible.m_forceShowCorpse) = (WreckOf(entry), true);

    private static void Wreck(Thing root, VehicleEntry entry)
    {
        // Helicopters and dogfighters are shown with the nose along z, so their fragments are
        // turned alike; otherwise the pieces would appear across the craft they replace.
        var turn = entry.mind is Mind.helicopter or Mind.dogfighter ? noseToZ : Quaternion.Identity;
        // A hull longer than 6 passes 3 and one of exactly 6 still passes 2.
        var parts = Fragments.Of(Bodies.CraftMesh(entry.BodyName), entry.hull.X > 6 ? 3 : 2, turn);
        // Matches the scale that Pilot gives his root. Larger craft are left at full size here.
        if (entry.IsToy) root.LocalScale = new Vector3(entry.size);
        // These boats scatter their planks themselves.
        var shower = entry.mind is Mind.boat or Mind.rowed or Mind.finning or Mind.jetSki ? null : Wreckage.Metal;
        // Submarines and cruisers get no shower, whatever was chosen above, but several explosions
        // and scrap instead. An alien sub is not among them and breaks with the plain exploder and
        // metal.
        if (entry.mind is Mind.sub or Mind.cruiser) Wreckage.Wreck<MultipleExploder>(root, null, parts);
        else Wreckage.Wreck<Exploder>(root, shower, parts);
        if (entry.mind is Mind.sub or Mind.cruiser) Wreckage.AddScrap(root);
    }
}
