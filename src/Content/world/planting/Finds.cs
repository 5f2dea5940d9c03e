using System.Linq;
using SharkTide.Content.bodies;

namespace SharkTide.Content.world.planting;

/// <summary>What is buried in the cut rock of a garden: bones and lost things, burrows with who lives in them, and a serpent.</summary>
internal sealed class Finds(Ground ground, Scenery scenery, CutRock cut, List<Garden> gardens)
{
    private readonly Land land = ground.Land;

    /// <summary>How much stone lies above a row of finds, and how high they are at most.</summary>
    private readonly record struct Layer(float From, float To, float Highest);

    /// <summary>
    /// The eye of a small shark sees three metres of the ground, and is to know what lies there. Only a large one sees what is below that.
    /// Of an island one sees the lower half.
    /// </summary>
    private static readonly Layer[] underFloor = [new(0.5f, 0.9f, 2), new(3.2f, 4.5f, 5)], inIsland = [new(10, 14, 4)];
    private static readonly Layer besideCave = new(0.6f, 2, 2.6f);

    /// <summary>They lie so far apart, and where there is less stone around them, up to so much deeper.</summary>
    private const float FindsEvery = 16, MostDeeper = 1.5f;

    /// <summary>It follows the edge above it, unless less than this of its direction is upwards.</summary>
    private const float SteepBed = 0.6f;

    /// <summary>Where all finds of a garden lie already, one of its neighbours' does.</summary>
    private readonly string[] all = [.. gardens.SelectMany(static garden => garden.buried).Distinct()];

    public void Bury(Garden garden, Random chance)
    {
        if (garden.serpent is [var head, var tail]) LaySerpent(head, tail);
        if (garden.dens > 0) Dig(garden, chance);
        if (garden.buried.Length > 0) Embed(garden, chance);
    }

    /// <summary>The finds of a garden, in turn.</summary>
    private void Embed(Garden garden, Random chance)
    {
        var next = 0;
        if (garden.on != Garden.Soil.cave)
        {
            foreach (var layer in garden.on == Garden.Soil.island ? inIsland : underFloor)
                foreach (var soil in cut.Along(garden, FindsEvery, 0.7f, 1.3f, chance)) Embed(garden, soil, layer, ref next, chance);
            return;
        }
        foreach (var (from, way, radius) in ground.CavesOf(garden))
            // By turns above the cave and below it.
            for (var along = chance.Between(2, FindsEvery); along < way.Length(); along += FindsEvery * chance.Between(0.5f, 0.9f))
            {
                var aside = new Vector2(-way.Y, way.X) / way.Length() * (next % 2 == 0 ? 1 : -1);
                Embed(garden, cut.OnEdge(from + way * (along / way.Length()) + aside * radius), besideCave, ref next, chance);
            }
    }

    private void Embed(Garden garden, Vector2 soil, Layer layer, ref int next, Random chance)
    {
        var (away, leans, large) = (land.AwayAt(soil), chance.Between(-0.2f, 0.2f), chance.Between(0.9f, 1.3f));
        string? prop = null;
        for (var i = 0; i < garden.buried.Length && prop == null; i++)
            if (garden.buried[next++ % garden.buried.Length] is var own && !cut.HasTwin(own, soil)) prop = own;
        prop ??= Array.Find(all, other => !cut.HasTwin(other, soil));
        if (prop == null) return;
        // It lies as the ground on which it once sank.
        var tilt = leans + (MathF.Abs(away.Y) < SteepBed ? 0 : 0.8f * MathF.Atan(-away.X / away.Y));
        var size = MathF.Min(large, layer.Highest / (2 * CutRock.HalfOf(prop).Y));
        var half = CutRock.HalfOf(prop) * size;
        var below = chance.Between(layer.From, layer.To) + (half * Vector2.Transform(away, Matrix3x2.CreateRotation(-tilt))).Length();
        for (var deeper = 0f; deeper < MostDeeper; deeper += 0.5f)
        {
            var at = soil - away * (below + deeper);
            if (!cut.IsInStone(at, half, tilt)) continue;
            cut.Bury(prop, at, size, tilt);
            return;
        }
    }

    /// <summary>A den begins right below what grows on the edge, and only in level ground.</summary>
    private const float BelowTurf = 0.1f, LevelForDen = 0.85f;

    private void Dig(Garden garden, Random chance)
    {
        for (var x = garden.from + garden.dens * chance.Between(0.2f, 0.8f); x < garden.to; x += garden.dens * chance.Between(0.7f, 1.3f))
            foreach (var soil in ground.SoilAt(garden, x))
            {
                var (size, away) = (chance.Between(0.8f, 1), land.AwayAt(soil));
                var below = BelowTurf + CutRock.HalfOf("den").Y * size;
                if (away.Y > LevelForDen) cut.Bury("den", soil - away * below, size, MathF.Atan2(-away.X, away.Y));
            }
    }

    /// <summary>So deep below the edge a serpent lies on average, and at least; so far around it the edge is evened for it.</summary>
    private const float SerpentBelow = 1.9f, SerpentDeeper = 1.35f, SerpentEvens = 7;

    /// <summary>How large its bones are from the head to the tail, and which of them bear ribs.</summary>
    private static readonly Curve girthOfSerpent = Contour.Through((0, 0.85f), (0.12f, 0.9f), (0.4f, 1.35f), (0.7f, 0.95f), (1, 0.25f));
    private const float FirstRib = 0.14f, LastRib = 0.72f, LengthOfHead = 4;

    /// <summary>The bones of something huge that run on through the cut rock, wherever one looks: whoever follows them finds its head.</summary>
    private void LaySerpent(float head, float tail)
    {
        Vector2 Spine(float x)
        {
            var (sum, least) = (0f, float.MaxValue);
            for (var i = -SerpentEvens; i <= SerpentEvens; i++)
            {
                var y = land.FloorEdge(x + i).Y;
                (sum, least) = (sum + y, MathF.Min(least, y + 0.16f * i * i));
            }
            return new Vector2(x, MathF.Min(sum / (2 * SerpentEvens + 1) - SerpentBelow, least - SerpentDeeper));
        }
        for (var x = head; x < tail;)
        {
            var share = (x - head) / (tail - head);
            var (at, size) = (Spine(x), girthOfSerpent.At(share));
            var way = Spine(x + 0.5f) - Spine(x - 0.5f);
            var prop = x == head ? "serpent-head" : share is > FirstRib and < LastRib ? "serpent-rib" : "serpent-spool";
            x += size * way.X / way.Length();
            cut.Take(at - new Vector2(0, 0.8f * size), new Vector2(0.5f, 1.6f) * size);
            if (share == 0) cut.Take(at - new Vector2(LengthOfHead / 2, 0), new Vector2(LengthOfHead / 2, 1.5f));
            scenery.Add(prop, 0, Matrix4x4.CreateScale(size) * Matrix4x4.CreateRotationZ(MathF.Atan2(way.Y, way.X)) * Matrix4x4.CreateTranslation(at.XY0()));
        }
    }
}
