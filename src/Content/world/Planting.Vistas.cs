using SharkTide.Content.bodies;
using SharkTide.Content.bodies.props;
using SharkTide.Content.spawning;

namespace SharkTide.Content.world;

/// <summary>What gives open water its depth, far behind the play.</summary>
internal sealed partial class Planting
{
    /// <summary>So far behind the play the hills are highest, which would be seen through the foot of a bank.</summary>
    private const float HillsBehind = 100;

    private const float RoomBelowShoal = 8;

    private const float NearestStream = 17;

    private const float BehindTower = 11, BeforeWhales = 62;

    private void Overlook(Vista vista)
    {
        random = new Random(Sowing.SeedOf(vista.things[0]) + (int)vista.from);
        var next = 0;
        OverlookAt(vista, 0, ref next);
        if (vista.storeys.Length > 0) for (var down = vista.storeys[0]; down <= vista.storeys[1]; down += vista.storeys[0]) OverlookAt(vista, down, ref next);
    }

    private void OverlookAt(Vista vista, float down, ref int next)
    {
        for (var x = vista.from; x <= vista.to; x += vista.every * Between(0.8f, 1.2f))
        {
            var (at, thing, side) = (new Vector3(x, -down - Among(vista.top), Among(vista.z)), vista.things[next++ % vista.things.Length], 2 * random.Next(2) - 1);
            var isShoal = thing is "shoal" or "stream";
            if (thing == "stream") at.Z = BetweenTowers(at);
            if (!isShoal) at.Z = MathF.Max(at.Z, BehindTowers(at));
            if (!IsOpen(at, isShoal ? RoomBelowShoal : Vistas.Foot, isShoal ? at.Z : HillsBehind)) continue;
            isSpare = isShoal;
            if (thing == "stream") Add(Vistas.Stream(), Bodies.StreamLook, Posed(at, 1, 0));
            else if (isShoal) Add(Vistas.Shoal(), Bodies.ShoalLook, Posed(at, 1, 0));
            else Add(Bodies.PropMesh(thing), Bodies.VistaLook, Matrix4x4.CreateScale(side, 1, 1) * Matrix4x4.CreateTranslation(at));
        }
        isSpare = false;
    }

    /// <summary>The tip of a tower would stick out of a bank. Further back there are whales.</summary>
    private float BehindTowers(Vector3 at)
    {
        var behind = 0f;
        foreach (var tower in large)
        {
            if (MathF.Abs(tower.Centre.X - at.X) >= Vistas.Half || tower.High.Y < at.Y - Vistas.Foot / 2) continue;
            behind = MathF.Max(behind, tower.Centre.Z + BehindTower);
        }
        return MathF.Min(behind, BeforeWhales);
    }

    /// <summary>Fish that came out of the rock would be odd: a stream keeps before or behind what is large, as near to its place as it can.</summary>
    private float BetweenTowers(Vector3 at)
    {
        var room = Vistas.StreamRoom;
        for (var aside = 0f; aside < 24; aside += 3)
            foreach (var z in (ReadOnlySpan<float>)[at.Z + aside, at.Z - aside])
                if (z >= NearestStream && !large.Exists(it => it.Overlaps(new Bounds(at.WithZ(z) - room, at.WithZ(z) + room)))) return z;
        return at.Z;
    }

    /// <summary>Whether there is only water so far down, also beside it and behind it.</summary>
    private bool IsOpen(Vector3 at, float below, float back)
    {
        for (var aside = -1; aside <= 1; aside++)
            foreach (var z in (ReadOnlySpan<float>)[at.Z, back])
                if (FloorAt(at.X + aside * Vistas.Half, z).Y > at.Y - below) return false;
        return true;
    }
}
