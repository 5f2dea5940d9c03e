/*
 * Fills a stretch of water with 500 simple fish, to measure a full sea without the real creatures.
 * Build makes one dormant template for each kind and copies them in turn. Wanderer moves a fish,
 * Watcher looks for neighbours, and six Thinkers add the cost of many small components.
 */
using SharkTide.Content.bodies;

namespace SharkTide.Driver;

/// <summary>A sea with stand-ins that cost what a creature may cost.</summary>
public static class BenchSea
{
    /// <summary>
    /// Also the size of a full sea for Bench.FillSea and Crowds, so changing it moves their figures
    /// too.
    /// </summary>
    public const int Creatures = 500;
    private static readonly string[] kinds = ["barracuda", "sardine", "clownFish", "tuna"];

    [Scene("BenchSea")]
    public static void Build()
    {
        var eye = new Thing("Camera", null, new Vector3(0, -14, -30)) { Tag = "MainCamera" };
        eye.Add<Camera>().FieldOfView = 36;
        // The fish are all on layer 9 and pass through each other, so no contacts between them are
        // paid for; Watcher still looks for them there.
        Physics.SetCollides(9, 9, false);
        var templates = Array.ConvertAll(kinds, Template);
        for (var i = 0; i < Creatures; i++)
        {
            // The four kinds take turns, which makes 125 of each.
            Templates.Make(templates[i % templates.Length], new Vector3(Dice.Between(-90, 90), Dice.Between(-28, -1), 0));
        }
    }

    private static Thing Template(string kind)
    {
        var fish = Templates.Dormant(kind);
        fish.Layer = 9;
        // Freezing z and the turns about x and y keeps a fish in the plane of the game.
        var body = fish.Add<Body>();
        (body.FreezePosition, body.FreezeRotation) = (Axes.Z, Axes.XY);
        var capsule = fish.Add<CapsuleCollider>();
        (capsule.Radius, capsule.Height) = (0.3f, 1.2f);
        Bodies.Fish(fish, kind);
        fish.Add<Wanderer>();
        fish.Add<Watcher>();
        for (var i = 0; i < 6; i++) fish.Add<Thinker>();
        return fish;
    }
}

/// <summary>Swims about and turns now and then.</summary>
[FrameOrder(-40)]
internal sealed class Wanderer : Component
{
    private Body body = null!;
    /// <summary>
    /// The velocity aimed for: Frame picks it at random every 1 to 4 seconds, and PhysicsStep
    /// overrides it at the edges.
    /// </summary>
    private Vector3 way;
    private float left;

    protected override void Wake() => body = Get<Body>()!;

    protected override void Frame()
    {
        left -= Clock.Delta;
        if (left > 0) return;
        left = Dice.Between(1, 4);
        way = new Vector3(Dice.Between(-3, 3), Dice.Between(-0.5f, 0.5f), 0);
    }

    protected override void PhysicsStep()
    {
        var at = Thing.Position;
        // Beyond 90 to either side the fish heads back at speed 2. Above -1 it sinks and below -28
        // it rises; comparing with -14 only tells these two edges apart.
        if (MathF.Abs(at.X) > 90) way.X = -MathF.Sign(at.X) * 2;
        if (at.Y is > -1 or < -28) way.Y = at.Y > -14 ? -0.5f : 0.5f;
        body.Velocity = Maths.MoveTowards(body.Velocity, way, 0.1f);
    }
}

/// <summary>Looks every third frame for others around.</summary>
internal sealed class Watcher : Component
{
    private readonly Collider[] seen = new Collider[16];
    public int Count;

    protected override void Frame()
    {
        // Adding the Id spreads the searches: fish with the Ids 0, 1 and 2 look in different
        // frames, so about a third of them pay in any one frame. Count keeps its value in between.
        if ((Clock.FrameCount + Id) % 3 == 0) Count = Physics.Overlap(Thing.Position, 4, seen, Layers.Mask(9));
    }
}

internal sealed class Thinker : Component
{
    /// <summary>
    /// Fed back through both frame callbacks, so that each Thinker costs two small calls a frame.
    /// </summary>
    public float Mood;
    protected override void Frame() => Mood = MathF.Sin(Mood + Clock.Delta);
    protected override void AfterFrame() => Mood *= 0.99f;
}
