using System.Linq;
using SharkTide.Content.bodies;
using AnimID = AnimControl.AnimID;

namespace SharkTide.Content.creatures;

/// <summary>
/// Puts the template of a creature together from its record. Call its steps in the order in which they stand here, with the mover,
/// the <see cref="Eater"/> and the mind between <see cref="Clips{T}"/> and <see cref="Edible{T}"/>: first frames run in that order,
/// and clips must be bound before a mind plays them.
/// </summary>
public sealed class CreatureBuilder(Thing root, CreatureEntry entry)
{
    public const string Folder = "creatures/";

    /// <summary>From this length on a fish could hide much of a small shark.</summary>
    public const float Large = 1.5f;

    /// <summary>Without a growth of its own a creature gives a whole one for so many points.</summary>
    private const float PointsOfGrowth = 30000;

    public Thing Root => root;

    /// <summary>Makes "creatures/NAME" of every record of a file in "data/creatures".</summary>
    public static List<T> Register<T>(string file, Action<CreatureBuilder, T> build) where T : CreatureEntry, new()
    {
        var entries = DataFile.Records<T>(Folder + file);
        foreach (var entry in entries)
        {
            Templates.Register(Folder + entry.name, root =>
            {
                build(new CreatureBuilder(root, entry), entry);
                // So could a diver, whose arms and tank are wide.
                if (entry is FishEntry fish && (fish.length >= Large || fish.species.Contains(TypeAttributes.Species.human)))
                    Bodies.StandBehind(root, fish.length);
                var isShark = entry.species.Contains(TypeAttributes.Species.shark);
                if (isShark) EdgeOfRival.Add(root);
                if (isShark || entry is FishEntry { bite: > 0, meets: AIGenericFish.PlayerReaction.attack }) BitesFromOutside.Add(root);
            });
        }
        return entries;
    }

    /// <summary>A body that keeps to the plane of play.</summary>
    public Body Body(int layer, float mass)
    {
        root.Layer = layer;
        var body = root.Add<Body>();
        (body.FreezePosition, body.Mass) = (Axes.Z, mass);
        return body;
    }

    /// <summary>
    /// For what only hangs in the water. With a body it goes into the mouth and bursts there. Without one it is gone at once,
    /// as befits what flies to the display when it is found.
    /// </summary>
    public void Hanging(float radius, bool isFind = false)
    {
        root.Layer = GameLayers.Fish;
        if (!isFind) Body(GameLayers.Fish, 1).Kinematic = true;
        Ball(radius).IsTrigger = true;
        Identity();
    }

    public SphereCollider Ball(float radius)
    {
        var ball = root.Add<SphereCollider>();
        ball.Radius = radius;
        return ball;
    }

    public CapsuleCollider Capsule(Axis axis, float radius, float length)
    {
        var capsule = root.Add<CapsuleCollider>();
        capsule.Axis = axis;
        capsule.Radius = radius;
        capsule.Height = length;
        return capsule;
    }

    public BoxCollider Box(Vector3 size, Vector3 centre = default)
    {
        var box = root.Add<BoxCollider>();
        (box.Size, box.Centre) = (size, centre);
        return box;
    }

    /// <summary>
    /// Round what a rider's ice encloses. The block hangs half a unit below its middle and lies almost across it; this frame makes up for both,
    /// so that the ice is as long as the model and has its middle at this height.
    /// </summary>
    public Thing FrameOfIce(Thing model, float height)
    {
        var frame = new Thing("Frozen", root) { LocalPosition = new Vector3(0, height + 0.5f, 0), LocalAngles = new Vector3(0, 80, 0) };
        model.SetParent(frame, keepWorldPose: true);
        return frame;
    }

    /// <summary>Lets all that is seen of it pass beside others, once its models are there.</summary>
    public Lane KeepLane()
    {
        var lane = root.Add<Lane>();
        lane.Models = [.. root.Children.Where(static child => !child.Has<Collider>()
            && (child.GetBelow<SkinnedView>(withInactive: true) != null || child.GetBelow<MeshView>(withInactive: true) != null))];
        return lane;
    }

    /// <summary>Its type and species.</summary>
    public TypeAttributes Identity()
    {
        var attributes = root.Add<TypeAttributes>();
        attributes.m_species = entry.species;
        if (Enum.TryParse<TypeAttributes.TypeID>(entry.TypeName, ignoreCase: true, out var type)) attributes.ID = type;
        else Log.Error($"data/creatures, {entry.name}: there is no type '{entry.TypeName}'");
        return attributes;
    }

    /// <summary>A clip control for the model below the root, whose clips are named after what they are for.</summary>
    public T Clips<T>(params (AnimID clip, AnimControl.AnimEventData what)[] events) where T : AnimControl, new()
    {
        var control = root.Add<T>();
        if (root.GetBelow<ClipPlayer>(withInactive: true) is not { } player) return control;
        var available = new List<AnimControl.AvailableAnim>();
        foreach (var clip in player.States)
        {
            if (!Enum.TryParse<AnimID>(clip.Name, out var id)) continue;
            available.Add(new(clip.Name, id, Array.ConvertAll(Array.FindAll(events, e => e.clip == id), static e => e.what)));
        }
        control.m_availableAnims = [.. available];
        control.m_rootBone = available.Exists(static a => a.id == AnimID.horizontalTurn) ? player.Thing : null;
        control.m_hasFastSwim = available.Exists(static a => a.id == AnimID.fastSwim);
        return control;
    }

    /// <summary>For sounds of its own, which fade with the distance from the camera.</summary>
    public SoundSource Voice(float heardWithin = 45)
    {
        var source = root.Add<SoundSource>();
        (source.MinDistance, source.MaxDistance) = (heardWithin / 3, heardWithin);
        return source;
    }

    /// <summary>What is said about it, and what it pays. It comes last.</summary>
    public T Edible<T>() where T : Edible, new()
    {
        AddQuips();
        var edible = root.Add<T>();
        edible.m_pointsForKilling = entry.points;
        edible.m_healthForKilling = entry.health;
        edible.m_boostForKilling = entry.boost;
        (edible.m_coinsForKilling, edible.m_chanceOfCoinsFactor) = (entry.coins, entry.coinChance);
        (edible.m_gemsForKilling, edible.m_chanceOfGemsFactor) = (entry.gems, entry.gems > 0 ? entry.gemChance : 0);
        edible.m_growthForKilling = entry.growth > 0 ? entry.growth : entry.points / PointsOfGrowth;
        (edible.m_playerShakesMinPower, edible.m_playerShakesMaxPower) = (entry.shakes[0], entry.shakes[1]);
        edible.m_minSharkType = entry.minShark;
        if (entry.species.Exists(IsFoodOfBabies) && !entry.species.Contains(TypeAttributes.Species.boss)) OfferToBabies(edible);
        return edible;
    }

    /// <summary>The same for prey that is shaken: it is drawn out into the mouth, and grows pale.</summary>
    public T Mouthful<T>() where T : Edible, new()
    {
        var edible = Edible<T>();
        edible.m_fadeOut = edible.m_useSwallowShader = true;
        return edible;
    }

    private static bool IsFoodOfBabies(TypeAttributes.Species species) =>
        species is TypeAttributes.Species.fish or TypeAttributes.Species.shark or TypeAttributes.Species.bird or TypeAttributes.Species.human;

    /// <summary>Babies eat what takes their shark one shake. Larger prey they only hold, until their shark is two sizes beyond it.</summary>
    private void OfferToBabies(Edible edible)
    {
        edible.m_minBabySharkStun = entry.minShark;
        var eater = entry.shakes[0] <= 1 ? entry.minShark : entry.minShark + 2;
        if (eater <= SharkType.megalodon) edible.m_minBabySharkKill = eater;
    }

    private void AddQuips()
    {
        var strings = root.Add<ObjectStrings>();
        strings.m_singleKills = entry.eaten;
        strings.m_multiKills = entry.many;
        strings.m_shoals = entry.shoal;
        (strings.m_attackedPlayer, strings.m_killedPlayer) = (entry.bites, entry.kills);
        strings.m_singleKillSwimmerAbove = entry.fromAbove;
        strings.m_singleKillAirPelican = entry.inAir;
        strings.m_singleKillsSkateBoard = entry.skated;
    }
}
