
namespace SharkTide.Content.world.planting.rules;

/// <summary>A perch has stone all round its hook, and below it no rock stands out: things would hang half inside that.</summary>
internal sealed class Hooks(Ground ground, Scenery scenery)
{
    /// <summary>The middle of what hangs from a perch, half its size, and the water behind it, without which it would be stuck on a rock.</summary>
    private static readonly Vector3 belowPerch = new(0, -3, 0), hanging = new(1.2f, 2.2f, 1);
    private const float BeforeRock = 13, BeforeLand = 2.5f;

    public void Hold()
    {
        var held = new List<Vector3>();
        foreach (var perch in scenery.Perches)
        {
            if (!IsBeforeRock(perch) && Held(perch) is { } at) held.Add(at);
        }
        scenery.Perches.Clear();
        scenery.Perches.AddRange(held);
    }

    /// <summary>
    /// The stone must hold on to a hook all round, so far from its middle and so far below its place: at the edge of a lip it would hang in the water beside
    /// that. It goes up into the stone in such steps, and no further than this.
    /// </summary>
    private const float RoundHook = 0.3f, BelowHook = 0.2f, HookUp = 0.1f, HighestHook = 0.8f;

    private Vector3? Held(Vector3 perch)
    {
        for (var up = 0f; up < HighestHook; up += HookUp)
        {
            var at = perch + new Vector3(0, up, 0);
            if (Array.TrueForAll(Poses.Around(8), way => ground.IsRock(at + new Vector3(way.X * RoundHook, -BelowHook, way.Y * RoundHook)))) return at;
        }
        return null;
    }

    /// <summary>Whether rock comes so near to what would hang from a perch that it would cut that.</summary>
    private bool IsBeforeRock(Vector3 perch)
    {
        for (var i = 0; i < 25; i++)
        {
            var place = (perch + belowPerch + new Vector3(i % 5 - 2, i / 5 - 2, 0) * 0.5f * hanging).XY();
            if (ground.SeenBehind(place) is { } land && land.At.Z < perch.Z + BeforeLand
                || ground.RockBehind(place) is { } rock && rock.Z < perch.Z + BeforeRock) return true;
        }
        return false;
    }
}
