/*
 * Lays out posed creatures in one grid per data table, with the grids side by side along the x
 * axis. Build reads the names of a table, picks a grid by their number and has Pose make, scale
 * and still each creature. The camera's place before each grid is collected on the way and handed
 * to ShowTour, which does the moving afterwards.
 */
using SharkTide.Content.creatures;

namespace SharkTide.Shows;

/// <summary>Special fish, great sharks, invaders, crabs and oddities, a table at a time and all equally large. Digits 1 to 5 choose.</summary>
public static class RosterShow
{
    /// <summary>
    /// Distance between the middles of two grids. The widest full row is 6 * 4 = 24 units, so
    /// neighbours stay well apart.
    /// </summary>
    private const float Apart = 60, Cell = 3.4f;
    private const int Columns = 7;

    /// <summary>
    /// Each name is both the data file's name and the key by which NamesIn picks the record type;
    /// the order here is the order of the digits.
    /// </summary>
    private static readonly string[] tables = ["sea-life", "enemy-sharks", "invaders", "oddities", "crabs"];

    [Scene("Roster")]
    public static void Build()
    {
        var eye = new Thing("Camera", null, new Vector3(0, -11, -22)) { Tag = "MainCamera" };
        eye.Add<Camera>().FieldOfView = 36;
        var places = new List<Vector3>();
        foreach (var table in tables)
        {
            // Read before this table's place is added, so the first grid stands at 0, the second
            // at 60.
            var left = places.Count * Apart;
            places.Add(eye.Position.WithX(left));
            var names = NamesIn(table);
            // Fewer names get larger cells: 30 names take 9 columns of 2.6, 20 take 7 of 3.4, 10
            // take 6 of 4, and up to 6 take 3 of 7.
            var (columns, cell) = names.Count > 28 ? (9, 2.6f) : names.Count > 16 ? (Columns, Cell) : names.Count > 6 ? (6, 4f) : (3, 7f);
            for (var i = 0; i < names.Count; i++)
            {
                // Columns are centred on the grid's middle: with 7 of 3.4, the first stands at
                // -10.2 and the last at 10.2. Rows come from the whole-number division and go
                // downwards.
                Pose(names[i], new Vector3(left + (i % columns - (columns - 1) / 2f) * cell, -5.5f - (i / columns + 0.2f) * cell * 0.85f, 0), cell);
            }
        }
        eye.Add<ShowTour>().Places = [.. places];
    }

    private static List<string> NamesIn(string table)
    {
        var file = $"{CreatureBuilder.Folder}{table}.json";
        return table switch
        {
            "oddities" => DataFile.Records<OddTemplates.Entry>(file).ConvertAll(static e => e.name),
            "crabs" => DataFile.Records<CrabTemplates.Entry>(file).ConvertAll(static e => e.name),
            _ => DataFile.Records<SeaLifeEntry>(file).ConvertAll(static e => e.name),
        };
    }

    /// <summary>It plays its clip on the spot.</summary>
    private static void Pose(string name, Vector3 at, float cell)
    {
        var one = CreatureLab.Make(name, at);
        var size = one.GetBelow<View>(withInactive: true)!.Bounds.Size;
        // The longer of width and height is brought to the cell's size, or to 0.65 of it without a
        // skinned view. Bounds of 2 by 1 in a cell of 3.4 give a factor of 1.7.
        one.LocalScale *= cell * (one.GetBelow<SkinnedView>(withInactive: true) != null ? 1 : 0.65f) / MathF.Max(size.X, size.Y);
        // From here on whatever would move the creature from its cell is switched off; parts it
        // doesn't have are skipped.
        if (one.Get<AI>() is { } mind) mind.On = false;
        if (one.Get<MovementControl>() is { } mover) mover.On = false;
        if (one.Get<Body>() is { } body) body.Kinematic = true;
        if (one.Get<Edible>() is { } edible) edible.On = false;
    }
}
