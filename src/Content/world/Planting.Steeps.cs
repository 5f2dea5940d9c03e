using SharkTide.Content.bodies;

namespace SharkTide.Content.world;

/// <summary>Clothes the walls of gorges, on which no bed has room: behind the play they would fill the picture with bare stone.</summary>
internal sealed partial class Planting
{
    /// <summary>Ground that rises more than this in a metre is a wall, and so far behind the play are the rows of plants on it.</summary>
    private const float WallRises = 1.1f;
    private static readonly float[] rowsOnWall = [8, 15, 24];

    /// <summary>Seen from its end, this would be a pipe that comes out of the stone.</summary>
    private const string Pipe = "tubes";
    private static readonly string[] domes = ["mushroom", "cap-"];

    /// <summary>The beds below the first one of a shelf with a radius of 1 stand out here, and plants on them are so many metres apart.</summary>
    private static readonly float[] bedsOfShelf = [-0.24f, -0.47f, -0.76f];
    private const float PlantsOnShelf = 9, WidestTurn = 0.95f;

    /// <summary>So deep in the lip of a bed the foot of a plant of size 1 is.</summary>
    private const float FootInLip = 0.3f;

    /// <summary>From this radius on the rims of its first two beds bear tufts of their own, so far from its middle, and so wide.</summary>
    private const float WideShelf = 14;
    private static readonly float[] onRims = [0.84f, 1.07f];
    private const int PlantsInTuft = 3;
    private static readonly Vector2 tuftOnRim = new(2, 0.8f);

    /// <summary>Lanterns hang below a shelf, and a pool of lava on a wall would pour out.</summary>
    private static readonly string[] notOnShelf = [Lanterns, "lava", Pipe];

    /// <summary>Who swims before a shelf sees the edge of it, large and bare. It takes no part in chance, so the towers stand where they always did.</summary>
    private void ClotheShelf(Skyline line, in Matrix4x4 shelf, float rock)
    {
        if (line.grows.Length == 0) return;
        var (others, apart) = (random, PlantsOnShelf / rock);
        random = new Random((int)(shelf.M41 * 13 + shelf.M42));
        foreach (var bed in bedsOfShelf)
            for (var turn = -WidestTurn + Between(0, apart); turn < WidestTurn; turn += apart * Between(0.6f, 1.4f))
            {
                var plant = Pick(line.grows);
                if (Array.Exists(notOnShelf, plant.StartsWith)) continue;
                // Crystals that point at the player would be lumps on the stone.
                if (IsCrystal(plant)) plant = FanLike(plant);
                var (sin, cos) = MathF.SinCos(turn);
                var (axis, way) = (shelf.Translation + new Vector3(0, bed * rock, 0), new Vector3(sin, 0, -cos * ShelfDepth).Unit());
                var (reach, size) = (Reach(Bodies.PropMesh("terrace"), shelf, axis, way), Between(1.8f, 2.8f));
                if (reach == 0) continue;
                isSpare = true;
                var (grown, isTall) = (OnLedge(plant), RisesOnWall(plant));
                // The bed above it may jut out further, and would cut it to shreds.
                bool IsCut(Matrix4x4 terrace, float share) => Reach(Bodies.PropMesh("terrace"), terrace,
                    axis + new Vector3(0, share * size * Bodies.PropMesh(grown).High.Y, 0), way) > reach - FootInLip * size;
                if (isTall && (IsCut(shelf, 0.5f) || IsCut(shelf, 0.9f))) continue;
                var pose = OnWall(plant, Vector3.Zero, size);
                // It looks away from the stone, and its foot is in that: beside a round lip one would see it.
                if (!isTall) pose *= Matrix4x4.CreateRotationY(MathF.Atan2(-sin * ShelfDepth, cos));
                Add(grown, line.glow, pose * Matrix4x4.CreateTranslation(axis + way * (reach - FootInLip * size)));
            }
        if (rock >= WideShelf) CrownRim(line, shelf, apart);
        (random, isSpare) = (others, false);
    }

    /// <summary>Tufts along the edge of a wide one: its sand alone would be a bare slab.</summary>
    private void CrownRim(Skyline line, in Matrix4x4 shelf, float apart)
    {
        var terrace = Bodies.PropMesh("terrace");
        for (var turn = -WidestTurn + Between(0, apart); turn < WidestTurn; turn += apart * Between(0.7f, 1.3f))
        {
            var (sin, cos) = MathF.SinCos(turn);
            foreach (var away in onRims)
            {
                var at = Vector3.Transform(new Vector3(sin, 0, -cos) * away, shelf);
                at.Y = TopOf(terrace, shelf, at);
                Overgrow(line, (terrace, shelf), at, tuftOnRim, PlantsInTuft);
            }
        }
    }

    /// <summary>What has branches grows up along a wall, too: seen from its end it would be a stump.</summary>
    private Matrix4x4 OnWall(string plant, Vector3 at, float size) => RisesOnWall(plant) ? Spread(at, size) : Facing(at, size);

    private static bool RisesOnWall(string plant) => plant.StartsWith("fan-") || plant.StartsWith("branches");

    private void PlantSteeps(Garden garden)
    {
        var (along, every) = (0f, garden.walls / rowsOnWall.Length);
        for (var x = garden.from; x < garden.to; x++)
        {
            var (edge, next) = (land.FloorEdge(x), land.FloorEdge(x + 1));
            // Behind the mouth of a cave there is a bank.
            var isMouth = FarGround.IsMouth(land, x);
            if (!isMouth && MathF.Abs(next.Y - edge.Y) < WallRises) continue;
            for (along += isMouth ? 1 : Vector2.Distance(edge, next); along > every; along -= every)
            {
                var (soil, back) = (Vector2.Lerp(edge, next, random.NextSingle()), rowsOnWall[random.Next(rowsOnWall.Length)] + Between(-2, 3));
                var at = isMouth ? Bank.Point(land, x, Between(0.1f, 0.7f)) : shore.Behind(soil, back);
                var mixture = garden.mixtures[random.Next(garden.mixtures.Count)];
                var (plant, size) = (Array.Find(mixture, static plant => !plant.StartsWith(Pipe)) ?? mixture[0], Between(1.5f, 2.2f) * garden.size);
                // A weak computer does without them.
                isSpare = true;
                // Of lanterns that grow towards the player one would only see the bells, and caps would be stuck in the wall.
                if (plant.StartsWith(Lanterns) || Array.Exists(domes, plant.StartsWith)) plant = InsteadOfCap(plant);
                Add(plant, garden.glow, OnWall(plant, at, size));
                if (garden.glow >= Shining) AddHalo(at - new Vector3(0, 0, BeforeWall), Between(9, 13), plant);
                isSpare = false;
            }
        }
    }
}
