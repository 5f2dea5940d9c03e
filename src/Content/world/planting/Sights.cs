using System.Linq;

namespace SharkTide.Content.world.planting;

/// <summary>The landmarks of an area that stand on towers, each on a shelf, and the rows of towers from which these are made.</summary>
internal sealed class Sights(Land land)
{
    /// <summary>No bridge comes so near to one, for which it has so much height; and no tower of a row stands before its shelf or so near to that.</summary>
    private const float Height = 14, RoomBeside = 3;

    /// <summary>A shelf with a radius of 1 has beds down to here. What grew on the tower there would grow into them.</summary>
    private const float LowestBed = 1.35f, PlantBelowShelf = 2;

    /// <summary>How deep a shelf is, and how far the ribs of a tower reach forward, for a radius of 1.</summary>
    public const float ShelfDepth = 0.55f, BeforeRibs = 2.1f;

    private readonly List<Landmark> all =
        DataFile.Records<Landmark>("world/landmarks.json").FindAll(mark => mark.stands != "" && mark.area == land.Map.name);

    public List<Skyline> Lines { get; } = DataFile.Records<Skyline>("world/skylines.json").FindAll(line => line.area == land.Map.name);

    public Skyline LineOf(Landmark mark) =>
        Lines.Find(line => line.name == mark.stands) ?? throw new ArgumentException($"No row of towers is called {mark.stands}");

    /// <summary>The highest sight on a tower, how slim that is, and how far behind the play.</summary>
    public (Landmark Highest, float Slim, float Z) TowerAt(float x)
    {
        var shelves = all.FindAll(sight => sight.x[0] == x);
        var highest = shelves.MaxBy(static sight => sight.y[0]) ?? throw new ArgumentException($"No sight has a tower at {x}");
        var slim = 1.6f + highest.rock * 0.14f;
        return (highest, slim, shelves.Count == 1 ? highest.z[0] : shelves.Max(static sight => sight.z[0] + ShelfDepth * sight.rock) + BeforeRibs * slim);
    }

    public bool AreAt(float x) => all.Exists(sight => MathF.Abs(sight.x[0] - x) < sight.rock + RoomBeside);

    public bool AreNear(Vector2 at, Vector2 apart) =>
        all.Exists(sight => MathF.Abs(sight.x[0] - at.X) < apart.X && MathF.Abs(sight.y[0] - at.Y) < apart.Y);

    /// <summary>Whether a bridge would cross one.</summary>
    public bool Cross(float middle, float half, float y) => all.Exists(sight =>
        MathF.Abs(sight.x[0] - middle) < sight.rock + half && y > sight.y[0] - Height / 2 && y < sight.y[0] + Height);

    /// <summary>Whether a plant there would pierce a shelf.</summary>
    public bool HaveShelfAbove(Vector3 at) => all.Exists(sight => MathF.Abs(sight.x[0] - at.X) < sight.rock
        && at.Y < sight.y[0] - 0.5f && at.Y > sight.y[0] - LowestBed * sight.rock - PlantBelowShelf);

    /// <summary>The room of their shelves.</summary>
    public IEnumerable<Bounds> Shelves => all.Select(static sight => new Vector3(sight.x[0], sight.y[0], sight.z[0]) is var top
        ? new Bounds(top - new Vector3(1, LowestBed, ShelfDepth) * sight.rock, top + new Vector3(1, 0, ShelfDepth) * sight.rock) : default);
}
