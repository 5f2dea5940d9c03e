using SharkTide.Content.bodies.props;

namespace SharkTide.Content.world.planting;

/// <summary>What clings to the cut rock, side by side where little light comes: each by itself they would be dots on the stone.</summary>
internal sealed class Tufts(Ground ground, Scenery scenery, CutRock cut)
{
    private readonly Land land = ground.Land;

    /// <summary>So many of a kind cling to the cut rock together, and the next ones grow as far away as if there were more.</summary>
    private const int InTuft = 4, RoomOfTuft = 7;
    private static readonly Vector2 halfOfTuft = new(1.528f, 0.805f);

    /// <summary>So far down islands are clothed, and where they are no thicker than this.</summary>
    private const float WallsEnd = 26, WidestWall = 11;

    /// <summary>Where crystals may have grown in the rock, in which room.</summary>
    private readonly List<(string Vein, Vector2 At, Vector2 Half, float Tilt)> cracks = [];

    public void Plant(Garden garden, Random chance)
    {
        foreach (var soil in cut.Along(garden, garden.clings * RoomOfTuft, 0.7f, 1.5f, chance))
            ClingTogether(garden, soil - land.AwayAt(soil) * (garden.size + chance.Between(0.6f, 3)), chance.Pick(garden.face), chance);
        if (garden.on != Garden.Soil.floor) return;
        // Islands would fill the screen with stones alone.
        for (var x = garden.from; x < garden.to; x += garden.clings * chance.Between(2.5f, 4.5f))
            for (var y = -2f; y > -WallsEnd; y -= garden.clings * chance.Between(2.5f, 5))
            {
                var middle = new Vector2(x + chance.Between(-1, 1), y);
                if (land.IsIsland(middle) && land.OpenAt(middle) >= -WidestWall) ClingTogether(garden, middle, chance.Pick(garden.face), chance);
            }
    }

    private void ClingTogether(Garden garden, Vector2 middle, string prop, Random chance)
    {
        var (size, tilt, large) = (garden.size * chance.Between(0.75f, 1), chance.Between(-0.3f, 0.3f), chance.Next(1, InTuft - 1));
        var half = halfOfTuft * size;
        if (!cut.IsInStone(middle, half, tilt) || !cut.Claim(middle, half, tilt)) return;
        var face = Matrix4x4.CreateScale(size) * Matrix4x4.CreateRotationZ(tilt) * Matrix4x4.CreateTranslation(middle.XY0());
        // The trunks of fans would end on the smooth face of the stone: something else grows there, but on ice nothing does.
        var isFan = Props.Is(prop, Kind.fan);
        if (isFan) prop = land.Map.isSnowy ? "" : Array.Find(garden.face, static other => !Props.Is(other, Kind.fan)) ?? "";
        // What is all spikes would be stuck on the stone: it has grown in a crack of that. The smooth face of ice has none.
        if (Props.Is(prop, Kind.anemone | Kind.crystal))
        {
            if (!land.Map.isSnowy) cracks.Add(("vein" + prop[prop.LastIndexOf('-')..], middle, half, tilt));
            prop = "";
        }
        if (prop != "") scenery.Add(CutRock.Dark(middle, half * 1.3f, tilt));
        for (var i = 0; i < InTuft; i++)
        {
            var own = chance.Between(0.4f, 0.7f) * garden.size * (i == large ? 1.6f : 1);
            var foot = new Vector2(0.6f * (i - (InTuft - 1) / 2f), isFan ? 0.1f * (i % 2) - 0.2f : chance.Between(-0.3f, 0.05f));
            var pose = chance.Facing(Vector3.Transform(new Vector3(foot, -0.04f), face), own);
            if (prop != "") scenery.Add(prop, garden.glow, pose, new(IsSpare: i != large && i % 2 == 1));
        }
    }

    /// <summary>After all gardens: which finds lie near, the next one would only say later.</summary>
    public void OpenCracks()
    {
        foreach (var (vein, at, half, tilt) in cracks)
        {
            if (!Props.Exists(vein) || cut.HasTwin(vein, at)) continue;
            var room = half / CutRock.HalfOf(vein);
            cut.Lay(vein, at, MathF.Min(room.X, room.Y), tilt);
        }
    }
}
