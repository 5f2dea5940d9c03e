using SharkTide.Content.bodies;
using SharkTide.Content.bodies.props;
using SharkTide.Content.spawning;

namespace SharkTide.Content.world;

/// <summary>Towers that rise from the floor behind the play, so that there is something to see at every depth.</summary>
internal sealed partial class Planting
{
    private const float DrumHeight = 2, LongestBridge = 40, BridgesEvery = 34;

    /// <summary>Stones are rough: so many times their radius before their middle there is only water.</summary>
    private const float BeforeStone = 1.5f;

    /// <summary>Islands reach so far back; what is nearer must stay below them.</summary>
    private const float BehindIslands = 34, BelowIslands = 27;

    private void Raise(Skyline line)
    {
        random = new Random(Sowing.SeedOf(line.name));
        Vector3? before = null;
        for (var x = line.from; x <= line.to; x += line.every * Between(0.75f, 1.25f))
        {
            var top = new Vector3(x, -Among(line.top), Among(line.z));
            if (top.Z < BehindIslands && land.IsIsland(new Vector2(x, -8))) top.Y = MathF.Min(top.Y, -BelowIslands);
            var foot = MathF.Min(FloorAt(x, top.Z).Y, land.FloorEdge(x).Y);
            if (top.Y < FloorAt(x, top.Z).Y + 4) continue;
            Pile(line, top, foot);
            if (before is { } other) Bridge(line, other, top, foot);
            before = top;
        }
    }

    private void Pile(Skyline line, Vector3 top, float foot)
    {
        var (slim, nextLedge) = (Among(line.size), top.Y - line.ledges * Between(0.3f, 1));
        if (line.crowns.Length > 0) Crown(line, top, slim);
        for (var y = top.Y; y > foot - slim;)
        {
            // They widen towards the foot, but never so far that they would close the view.
            var size = slim * (1 + line.taper * MathF.Min(1, (top.Y - y) / 60)) * (1 + line.crooked * Between(-0.7f, 0.7f));
            var aside = y == top.Y ? 0 : slim * line.crooked * Between(-1, 1);
            y -= size * DrumHeight;
            var turn = line.crooked > 0 ? Between(0, MathF.Tau) : 0.5f;
            AddToned(line, Pick(line.drums), Posed(new Vector3(top.X + aside, y, top.Z), size, turn));
            for (; line.ledge != "" && nextLedge > y; nextLedge -= line.ledges * Between(0.6f, 1.4f))
            {
                AddLedge(line, new Vector3(top.X + aside, nextLedge, top.Z), size);
            }
        }
    }

    private void Crown(Skyline line, Vector3 top, float size)
    {
        var prop = Pick(line.crowns);
        Add(prop, line.glow, Posed(top, size * Among(line.crownSize), line.crooked > 0 ? Between(-0.5f, 0.5f) : 0.5f));
        if (line.glow >= Shining) AddHalo(top + new Vector3(0, size * 0.5f, -BeforeStone * size), size * 5, prop);
    }

    /// <summary>On the side that the player sees, with a tuft of what grows there.</summary>
    private void AddLedge(Skyline line, Vector3 axis, float radius)
    {
        var (sin, cos) = MathF.SinCos(Between(-1.6f, 1.6f));
        var (at, size) = (axis + new Vector3(sin, 0, -cos) * radius * 0.95f, radius * Between(0.55f, 0.9f));
        AddToned(line, line.ledge, Posed(at, size, Between(0, MathF.Tau)));
        if (line.grows.Length == 0) return;
        var plant = Pick(line.grows);
        for (var i = random.Next(2, 5); i > 0; i--)
        {
            var place = at + new Vector3(sin * 0.3f + Between(-0.45f, 0.45f), 0, -cos * 0.3f + Between(-0.3f, 0.2f)) * size;
            Add(i == 3 ? Pick(line.grows) : plant, line.glow, Standing(place, Between(1, 1.9f)));
        }
        // Nothing of the tower may stand out of the light, or it would seem to have holes.
        var front = MathF.Min(at.Z - BeforeStone * size, axis.Z - BeforeStone * radius);
        if (line.glow >= Shining) AddHalo(at with { Y = at.Y + 1, Z = front }, Between(8, 12), plant);
    }

    private void Bridge(Skyline line, Vector3 a, Vector3 b, float foot)
    {
        var way = (b - a) with { Y = 0 };
        if (line.bridges <= 0 || way.Length() > LongestBridge) return;
        for (var y = MathF.Min(a.Y, b.Y) - Between(6, BridgesEvery); y > foot; y -= BridgesEvery)
        {
            if (random.NextSingle() > line.bridges) continue;
            AddToned(line, "span", Posed(((a + b) / 2) with { Y = y }, way.Length() / 2, MathF.Atan2(-way.Z, way.X)));
        }
    }

    private static Matrix4x4 Posed(Vector3 at, float size, float turn) =>
        Matrix4x4.CreateScale(size) * Matrix4x4.CreateRotationY(turn) * Matrix4x4.CreateTranslation(at);

    /// <summary>Stone takes the colour of its region.</summary>
    private void AddToned(Skyline line, string prop, in Matrix4x4 pose)
    {
        var look = !Props.IsStone(prop) ? Bodies.PropLook(prop)
            : Bodies.Once("stone " + line.tone, () => Bodies.Stone.OwnCopy().Set("_Color", line.tone));
        Add(Bodies.PropMesh(prop), look, pose);
    }
}
