using SharkTide.Content.bodies.props;
using SharkTide.Content.spawning;

namespace SharkTide.Content.world.planting;

/// <summary>Groves and boulders on the hills in the haze. They are as large as one sees from there.</summary>
internal sealed class Hills(Ground ground, Roots roots)
{
    private readonly Land land = ground.Land;

    /// <summary>What is no plant, or shines, needs a hill that falls by no more than this in a metre.</summary>
    private const float SteepHill = 0.3f;

    /// <summary>Where a hill falls more steeply than this, one would look at the foot of a whole reef.</summary>
    private const float SteepForHead = 0.6f;

    /// <summary>So near to its ends the hills of an area are cliffs that face the player: whatever stands there in the haze seems to hang.</summary>
    private const float EndCliff = 55;

    public void Plant(Garden garden, Random chance)
    {
        if (!HasHills(garden)) return;
        for (var x = garden.from; x < garden.to; x += garden.beds * chance.Between(0.8f, 2.4f) / garden.groves)
        {
            var back = chance.Between(43, 84);
            var mixture = garden.mixtures[chance.Next(garden.mixtures.Count)];
            var isWeed = garden.tall.Length > 0 && chance.NextSingle() < 0.18f;
            var count = chance.Next(3, 7);
            for (var i = 0; i < count; i++)
            {
                // Between things that shine a boulder would be a dark hole.
                var boulder = land.Map.isSnowy ? "crystals-ice" : garden.glow < Lights.Shining ? garden.boulder : mixture[0];
                var prop = isWeed ? chance.Pick(garden.hills.Length > 0 ? garden.hills : garden.tall) : chance.NextSingle() < 0.12f ? boulder
                    : mixture[chance.Next(Math.Min(3, mixture.Length))];
                var at = ground.HillAt(x + chance.Between(-7, 7), back + chance.Between(-4, 4));
                if (Props.Is(prop, Kind.head) && ground.FallOfHill(at, 1) > SteepForHead) prop = mixture[0];
                var size = chance.Between(2.2f, 4.5f) * (1 + (back - 43) * 0.012f);
                if (Props.Is(prop, Kind.head)) size *= 0.55f;
                var pose = chance.Standing(at, size);
                if (IsCliff(at.X)) continue;
                if (garden.glow < Lights.Shining && !Props.IsStone(prop) || ground.FallOfHill(at, 1) < SteepHill)
                    roots.Root(prop, garden.glow, pose, size, at.XY(), new(IsSpare: i % 3 != 0));
            }
        }
    }

    private bool HasHills(Garden garden) => garden.on == Garden.Soil.floor && land.Map.ceiling.Length == 0;

    private bool IsCliff(float x) => Array.Exists(land.Map.edges, edge => MathF.Abs(edge - x) < EndCliff);

    /// <summary>The nearest of the farthest hills, and where the ground ends behind them.</summary>
    private const float FirstCrest = 84, LastCrest = 126, GrovesEvery = 13;

    /// <summary>
    /// Groves up to the crests of the farthest hills, which would be one bare slope behind half of the home waters. Their place in chance is their own.
    /// </summary>
    public void Crown(Garden garden)
    {
        if (!HasHills(garden)) return;
        var chance = new Random(Sowing.SeedOf(garden.name) + 1);
        for (var x = garden.from; x < garden.to; x += GrovesEvery * chance.Between(0.6f, 1.4f))
        {
            var (crest, mixture) = (CrestAt(x), garden.mixtures[chance.Next(garden.mixtures.Count)]);
            var (back, isWeed) = (crest - chance.Between(0, 0.9f) * (crest - FirstCrest), garden.tall.Length > 0 && chance.NextSingle() < 0.6f);
            for (var i = isWeed ? 2 : chance.Next(2, 4); i > 0; i--)
            {
                var prop = isWeed ? garden.crest : mixture[chance.Next(Math.Min(3, mixture.Length))];
                if (prop == garden.afar[0]) prop = garden.afar[1];
                var (at, size) = (ground.HillAt(x + chance.Between(-6, 6), back + chance.Between(-3, 1)), chance.Between(4.5f, 7.5f));
                var pose = chance.Standing(at, size);
                if (crest > FirstCrest && !IsCliff(at.X)) roots.Root(prop, garden.glow, pose, size, at.XY(), new(IsSpare: i == 1));
            }
        }
    }

    /// <summary>The eye is mostly so far below the surface and before the play.</summary>
    private const float EyeBelow = 12, EyeBefore = 28;

    /// <summary>How far behind the play the hills end for the eye, there where it mostly is.</summary>
    private float CrestAt(float x)
    {
        var (crest, steepest) = (0f, float.MinValue);
        for (var z = FirstCrest - 6; z <= LastCrest; z += 6)
        {
            var steepness = (ground.HillAt(x, z).Y + EyeBelow) / (z + EyeBefore);
            if (steepness > steepest) (crest, steepest) = (z, steepness);
        }
        return crest;
    }
}
