using System.Linq;
using SharkTide.Content.bodies;
using SharkTide.Content.bodies.props.things;

namespace SharkTide.Content.spawning;

/// <summary>Builds what is left of things that blow up.</summary>
public static class Wreckage
{
    public const string Folder = "Prefabs/Debris/";

    /// <summary>Pieces for whoever needs no special ones.</summary>
    public const string Metal = Folder + "Metal", Plank = Folder + "Plank";

    private const string Steel = "8CBCEC";
    private const float Life = 3;

    /// <summary>Half a boat that is seen through is a pale ghost in the water, so that must soon be over.</summary>
    public const float Fade = 0.3f;

    /// <summary>Of paint and bare metal. All of it grey, a burst would be a cloud of dirt round the shark.</summary>
    private static readonly string[] scraps = [Steel, "FFC23C", "F4F8FF", "FF7A4A", "58D0E8"];

    /// <summary>Makes an object a loose piece that sinks, fades and goes by itself, whoever throws it.</summary>
    public static void Piece(Thing root, Mesh mesh, TypeAttributes.TypeID type = TypeAttributes.TypeID.unassigned)
    {
        Loose(root, mesh);
        root.Add<TypeAttributes>().ID = type;
        var starter = root.Add<InitAutoDeleter>();
        (starter.m_lifeTime, starter.m_fadeTime) = (Life, Fade);
        starter.CollectDeleters();
    }

    /// <summary>Makes an object a wreck whose parts fly apart with a bang, amid a shower of the given piece.</summary>
    public static T Wreck<T>(Thing root, string? piece, params (Mesh mesh, Vector3 at)[] parts) where T : Exploder, new()
    {
        foreach (var (mesh, at) in parts)
        {
            var part = new Thing("Part", root) { LocalPosition = at };
            Loose(part, mesh);
            part.Add<Splasher>().m_doExitSplash = false;
        }
        // The root goes with its parts, and has no look of its own to fade.
        root.Add<AutoDeleter>();
        var exploder = root.Add<T>();
        (exploder.m_debrisLifetime, exploder.m_debrisFadetime) = (Life, Fade);
        if (piece != null) exploder.m_debrisPrefab = Templates.Get(piece);
        return exploder;
    }

    /// <summary>Lets a wreck also shed a cloud of small scrap, which drifts apart, and a large plate that goes straight down.</summary>
    public static void AddScrap(Thing wreck)
    {
        var scrap = new Thing("Scrap", wreck).Add<PartsExplosion>();
        scrap.m_parts = [Templates.Get(Metal)!];
        scrap.m_minNumParts = 10;
        scrap.m_maxNumParts = 18;
        var plate = new Thing("Plate", wreck);
        Loose(plate, Shard(Steel, 0.8f));
        plate.Add<SinkingDebris>();
    }

    /// <summary>A torn bit of a round shell.</summary>
    public static Mesh Shard(string colour, float size, int turn = 0) =>
        Bodies.Once(FormattableString.Invariant($"shard {colour} {size} {turn}"), () => Shards.Shard(size, Colour.Hex(colour), turn).Build("shard"));

    /// <summary>It tumbles, and however it lies the shark that broke it is seen before it.</summary>
    private static void Loose(Thing piece, Mesh mesh)
    {
        var view = piece.Add<MeshView>();
        (view.Mesh, view.Material) = (mesh, Bodies.SkinBehind(MathF.Ceiling((mesh.High - mesh.Low).Length() / 2)));
        var body = piece.Add<Body>();
        body.OwnGravity = true;
        body.AngularDrag = 2.5f;
        piece.Add<Falling>();
        piece.Add<AutoDeleter>();
    }

    /// <summary>A burst begins with all its pieces the same way round. If they looked alike, that would be a swarm of something.</summary>
    [Template(Metal)]
    private static void MetalPiece(Thing root)
    {
        Piece(root, Shard(Steel, 0.3f));
        root.Add<MeshChoice>().Meshes = [.. scraps.Select(static (colour, turn) => Shard(colour, 0.175f + 0.035f * turn, turn + 1))];
    }

    [Template(Plank)]
    private static void PlankPiece(Thing root)
    {
        Piece(root, Board(0));
        root.Add<MeshChoice>().Meshes = [.. Enumerable.Range(0, 5).Select(Board)];

        static Mesh Board(int turn) => Bodies.Once($"plank {turn}", () => Shards.Plank(turn * 72).Build("plank"));
    }
}
