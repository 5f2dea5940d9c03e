using SharkTide.Content.bodies.props;

namespace SharkTide.Content.world.planting;

/// <summary>Clothes and lights the walls behind the play, on which no bed has room: they would fill the picture with bare stone.</summary>
internal sealed class Walls(Ground ground, Scenery scenery, Rooms rooms)
{
    private readonly Land land = ground.Land;

    /// <summary>How many metres apart lights grow in a cave, and how far before its wall their glow is.</summary>
    private const float WallLightsEvery = 7, RarerByDay = 1.5f, BeforeWall = 1.5f;

    /// <summary>For a size of 1 what grows there begins so far in the wall.</summary>
    private const float FootInWall = 0.15f;

    public void Light(Garden garden, Random chance)
    {
        if (garden.on == Garden.Soil.cave) LightCaves(garden, chance);
        if (land.Map.isClosed) ClotheBackWall(garden, chance);
    }

    /// <summary>Bunches that shine on the walls behind a cave, however steep it is: where nothing else grows there would be only dark stone.</summary>
    private void LightCaves(Garden garden, Random chance)
    {
        var isDay = garden.glow < Lights.Shining;
        var every = WallLightsEvery * (isDay ? RarerByDay : 1);
        foreach (var (from, way, radius) in ground.CavesOf(garden))
        {
            var aside = new Vector2(-way.Y, way.X) / way.Length();
            for (var along = chance.Between(2, every); along < way.Length(); along += every * chance.Between(0.7f, 1.3f))
            {
                aside = -aside;
                var at = from + way * (along / way.Length()) + aside * radius;
                for (var step = 0; step < 30 && land.OpenAt(at) > 0; step++) at += aside * 0.25f;
                if (land.OpenAt(at) > 0) continue;
                var (prop, back) = (chance.Pick(garden.face), chance.Between(3.5f, 6.5f));
                for (var i = chance.Next(2, 4) - (isDay ? 1 : 0); i > 0; i--)
                {
                    var place = ground.Behind(at + chance.Between(-1.8f, 1.8f) * way.Unit(), back + chance.Between(-1.2f, 1.2f));
                    var size = chance.Between(1.4f, 2.6f);
                    scenery.Add(prop, garden.glow, chance.Facing(place + new Vector3(0, 0, FootInWall * size), size));
                }
                // Where daylight comes they wake by night.
                var (light, wide) = (ground.Behind(at, back), chance.Between(9, 12));
                if (isDay) scenery.Lights.AddNightly(light, wide, prop);
                else scenery.Lights.Add(light, wide, prop, Gardens.LightInHall);
            }
        }
    }

    /// <summary>Bunches on the wall that closes a whole area, in two rows by turns.</summary>
    private void ClotheBackWall(Garden garden, Random chance)
    {
        var isHigh = false;
        for (var x = garden.from; x < garden.to; x += WallLightsEvery * chance.Between(0.8f, 1.2f))
        {
            var y = land.FloorEdge(x).Y + (isHigh ? chance.Between(26, 34) : chance.Between(13, 21));
            var prop = chance.Pick(garden.mixtures[chance.Next(garden.mixtures.Count)]);
            isHigh = !isHigh;
            for (var k = 0; k < 3; k++)
            {
                var (at, size) = (LandScenes.OnBackWall(land.Map, x + chance.Between(-3, 3), y + chance.Between(-2.5f, 2.5f)), chance.Between(2.4f, 4));
                var pose = Props.Is(prop, Kind.fan) ? chance.Spread(at, size) : chance.Facing(at, size);
                if (LandScenes.LostOnBackWall(at) < 0.5f) scenery.Add(prop, garden.glow, pose);
            }
            // What stands after it keeps its place in chance.
            chance.NextSingle();
        }
    }

    /// <summary>Ground between these is a wall, by how much it faces upwards. So far behind the play it bears plants, so many together.</summary>
    private const float SteepForBed = 0.6f, Underside = -0.3f, NearestWall = 2.5f, LightOnWall = 11;
    private const int PlantsOnWall = 3;

    /// <summary>Whatever wall is seen behind the water, of a gorge, a cave or its mouth: what grows there looks for it from the plane of play.</summary>
    public void Clothe(Garden garden)
    {
        var chance = new Random((int)garden.from);
        for (var x = garden.from; x < garden.to; x += garden.walls)
            for (var y = 0f; y > land.Bottom; y -= garden.walls)
            {
                var place = new Vector2(x + chance.Between(0, garden.walls), y - chance.Between(0, garden.walls));
                if (land.CaveWidth(place) > 0 == (garden.on == Garden.Soil.cave)) Clothe(garden, place, chance);
            }
    }

    private void Clothe(Garden garden, Vector2 place, Random chance)
    {
        var mixture = garden.mixtures[chance.Next(garden.mixtures.Count)];
        // Pipes and caps would be stuck in the wall; of lanterns one would only see the bells.
        var plant = Props.FanLike(mixture[chance.Next(mixture.Length)]);
        for (var i = 0; i < PlantsOnWall; i++, place += new Vector2(chance.Between(-2, 2), chance.Between(-1.5f, 1.5f)) * garden.size)
        {
            if (WallBehind(place) is not { } wall) continue;
            var size = (i == 0 ? chance.Between(1.7f, 2.4f) : chance.Between(0.9f, 1.5f)) * garden.size;
            scenery.Add(plant, garden.glow, chance.Spread(wall, size), new(IsSpare: true));
            if (i == 0 && garden.glow >= Lights.Shining) scenery.Lights.Add(wall - Vector3.UnitZ * BeforeWall, LightOnWall, plant, setting: new(IsSpare: true));
        }
    }

    /// <summary>
    /// A place on the wall behind one in the plane of play. Below a wall that leans over, plants would seem to float, and before a sight they would cover it.
    /// </summary>
    private Vector3? WallBehind(Vector2 place)
    {
        if (ground.SeenBehind(place) is not { IsLost: false } wall || wall.At.Z is < NearestWall or > Gardens.Farthest) return null;
        if (wall.Facing.Y is < Underside or > SteepForBed || IsBare(wall.At)) return null;
        return rooms.Large.Exists(sight => sight.Low.X < place.X && place.X < sight.High.X && sight.Low.Y < place.Y && place.Y < sight.High.Y) ? null : wall.At;
    }

    /// <summary>Plants leave bare rock between their groups, which are so wide.</summary>
    private const float GroupOnWall = 5, ShareOfWall = 0.5f;

    /// <summary>Whether no group grows at a place on a wall.</summary>
    public static bool IsBare(Vector3 at) => Roughness.At((at.X + at.Z) / GroupOnWall, (at.Y + 0.5f * at.Z) / GroupOnWall) > ShareOfWall;
}
