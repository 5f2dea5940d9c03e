using SharkTide.Content.spawning;

namespace SharkTide.Content.world.planting;

/// <summary>The gardens of an area: beds of plants on the ground behind the play, what lies between them, and whatever else each of them asks for.</summary>
internal sealed class Gardens
{
    /// <summary>Behind this the haze hides everything small.</summary>
    public const float Farthest = 34;

    /// <summary>Behind this the haze has them half already: a weak computer does without them, and with fewer plants.</summary>
    private const float SmallThingsEnd = 9;

    /// <summary>Caves are not as deep as the open floor.</summary>
    private const float ShareInCaves = 0.3f;

    /// <summary>The haze of a cave is bright already, and on open ground light falls on the plants before it as well.</summary>
    public const float LightInHall = 0.6f;
    private const float LightOnGround = 0.7f;

    /// <summary>
    /// What shines far behind on a dark slope seems to hang in the water, and a boulder or a splinter of ice there shows its upright side and seems
    /// cut off: both need ground as level as this.
    /// </summary>
    public const float LevelGround = 0.8f;

    private readonly Ground ground;
    private readonly Scenery scenery;
    private readonly List<Garden> gardens;
    private readonly Roots roots;
    private readonly Hills hills;
    private readonly Finds finds;
    private readonly Tufts tufts;
    private readonly Undersides undersides;
    private readonly Walls walls;

    public Gardens(Ground ground, Scenery scenery, Rooms rooms)
    {
        (this.ground, this.scenery, roots) = (ground, scenery, new Roots(ground, scenery, rooms));
        gardens = DataFile.Records<Garden>("world/gardens.json").FindAll(garden => garden.area == ground.Land.Map.name);
        var cut = new CutRock(ground, scenery);
        (hills, finds, tufts) = (new Hills(ground, roots), new Finds(ground, scenery, cut, gardens), new Tufts(ground, scenery, cut));
        (undersides, walls) = (new Undersides(ground, scenery), new Walls(ground, scenery, rooms));
    }

    public void Plant()
    {
        foreach (var garden in gardens)
        {
            var chance = new Random(Sowing.SeedOf(garden.name));
            PlantBeds(garden, chance);
            hills.Plant(garden, chance);
            hills.Crown(garden);
            finds.Bury(garden, chance);
            if (garden.face.Length == 0) continue;
            tufts.Plant(garden, chance);
            undersides.Hang(garden);
            walls.Light(garden, chance);
        }
        tufts.OpenCracks();
    }

    /// <summary>After all that is large: these keep clear of it.</summary>
    public void PlantWalls() => gardens.ForEach(walls.Clothe);

    public void PlantTips() => undersides.ThickenTips();

    private void PlantBeds(Garden garden, Random chance)
    {
        for (var x = garden.from; x < garden.to; x += garden.beds * chance.Between(0.6f, 1.4f)) PlantBed(garden, x, chance);
        for (var x = garden.from; x < garden.to; x += garden.every * chance.Between(0.3f, 1.7f))
            foreach (var soil in ground.SoilAt(garden, x))
            {
                var (prop, back) = (chance.Pick(garden.between), chance.Depth(0.2f, Farthest, 1.5f));
                Put(garden, soil, prop, back, chance.Between(0.5f, 1.1f), chance, isSpare: back > SmallThingsEnd);
            }
        // Large ones far behind fill the slopes that one sees between the others.
        for (var x = garden.from; x < garden.to; x += garden.beds * chance.Between(0.35f, 0.9f) / garden.groves)
        {
            var mixture = garden.mixtures[chance.Next(garden.mixtures.Count)];
            var (back, count) = (chance.Between(11, Farthest), chance.Next(2, 5));
            LightUp(garden, x, back, mixture[0], chance);
            for (var i = 0; i < count; i++)
                foreach (var soil in ground.SoilAt(garden, x + chance.Between(-2.5f, 2.5f)))
                    Put(garden, soil, mixture[chance.Next(Math.Min(3, mixture.Length))], back + chance.Between(-2, 2), chance.Between(1.3f, 2.6f), chance,
                        isSpare: i % 2 == 1);
        }
    }

    private void PlantBed(Garden garden, float x, Random chance)
    {
        var mixture = garden.mixtures[chance.Next(garden.mixtures.Count)];
        var count = chance.Next(garden.plants[0], garden.plants[1] + 1);
        var middle = chance.Depth(0.3f, 18, 1.8f);
        for (var i = 0; i < count; i++)
        {
            // Dense in the middle, loose towards the edge; the largest ones stand behind.
            var aside = (chance.Between(-1, 1) + chance.Between(-1, 1)) * 1.7f;
            var back = Math.Clamp(middle + chance.Between(-1.4f, 2.6f), 0.12f, Farthest);
            var kind = mixture[Math.Min((int)(chance.NextSingle() * chance.NextSingle() * 1.6f * mixture.Length), mixture.Length - 1)];
            foreach (var soil in ground.SoilAt(garden, x + aside))
                Put(garden, soil, kind, back, chance.Between(0.55f, 1.25f) * (1 + back * 0.035f), chance, isSpare: i % (back > SmallThingsEnd ? 2 : 3) == 1);
        }
        LightUp(garden, x, middle, mixture[0], chance);
        if (garden.tall.Length == 0 || chance.NextSingle() < 0.55f) return;
        var weed = chance.Pick(garden.tall);
        for (var i = chance.Next(2, 5); i > 0; i--)
            foreach (var soil in ground.SoilAt(garden, x + chance.Between(-2.2f, 2.2f)))
                Put(garden, soil, weed, middle + chance.Between(0.8f, 3.5f), chance.Between(0.8f, 1.5f), chance);
    }

    private bool Grows(Garden garden, Vector2 soil) =>
        -soil.Y >= garden.depth[0] && -soil.Y <= garden.depth[1] && ground.Land.AwayAt(soil).Y >= 0.45f;

    private bool MayShine(Garden garden, Vector2 soil, float z) =>
        garden.glow < Lights.Shining || z <= SmallThingsEnd || ground.Land.AwayAt(soil).Y >= LevelGround;

    private void Put(Garden garden, Vector2 soil, string prop, float back, float size, Random chance, bool isSpare = false)
    {
        if (!Grows(garden, soil)) return;
        if (garden.on == Garden.Soil.cave) back *= ShareInCaves;
        size *= garden.size;
        var at = ground.Behind(soil, MathF.Max(back, Roots.NearestFor(prop, size)));
        var pose = chance.Standing(at, size);
        if (!MayShine(garden, soil, at.Z)) return;
        // Only what is highest of it would come out of the wall that closes the area.
        if (ground.Land.Map.isClosed && at.Z > LandScenes.OnBackWall(ground.Land.Map, at.X, at.Y + size).Z - size) return;
        roots.Root(prop, garden.glow, pose, size, soil, new(isSpare));
    }

    /// <summary>The light in which a group of shining plants stands.</summary>
    private void LightUp(Garden garden, float x, float back, string plant, Random chance)
    {
        if (garden.glow < Lights.Shining) return;
        if (garden.on == Garden.Soil.cave) back *= ShareInCaves;
        foreach (var soil in ground.SoilAt(garden, x))
        {
            var at = ground.Behind(soil, back) + new Vector3(0, 0.8f, 0.4f);
            var size = chance.Between(6, 10) * garden.size;
            // What grows on the sea floor also falls into the shafts below it, whose walls would cut the light.
            if (garden.on != Garden.Soil.cave && ground.Land.Buried(soil) > Roots.MouthOfCave) continue;
            // Without the plants that were left out there it would be a stain on bare rock.
            if (!Grows(garden, soil) || !MayShine(garden, soil, at.Z)) continue;
            scenery.Lights.Add(at, size, plant, garden.on == Garden.Soil.cave ? LightInHall : LightOnGround);
        }
    }
}
