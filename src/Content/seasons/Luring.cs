using SharkTide.Content.bodies;

namespace SharkTide.Content.seasons;

/// <summary>How a treat moves, in a light that turns behind it: nothing that only decorates the sea does either.</summary>
public sealed class Luring : Component
{
    /// <summary>Round about its middle, like a bell from its top, up and down, or like a heart.</summary>
    public enum Dance { spin, swing, hop, beat }

    private const float DegreesOfBeams = 35, WidthOfBeams = 3.1f, WidthOfBubble = 1.85f;

    [Stored] private Dance dance;
    [Stored] private Thing model = null!, beams = null!, bubble = null!;
    [Stored] private float size;
    private float ahead;
    private Edible? food;

    public static void Add(Thing treat, Thing model, Dance dance, float size, Colour light)
    {
        Thing Disc(string name, Material look)
        {
            var disc = new Thing(name, treat).Add<MeshView>();
            (disc.Mesh, disc.Material) = (Bodies.Halo, look);
            return disc.Thing;
        }

        foreach (var part in model.GetAllBelow<MeshView>(withInactive: true)) StandBehind(part, size);
        var luring = treat.Add<Luring>();
        luring.model = model;
        luring.beams = Disc("Halo", Bodies.BeamsLook(light));
        luring.bubble = Disc("Bubble", Bodies.BubbleLook);
        luring.dance = dance;
        luring.size = size;
    }

    /// <summary>Many a treat is larger than the head of a small shark, which must not vanish behind its food.</summary>
    private static void StandBehind(MeshView part, float size)
    {
        if (part.Material is not { } look) return;
        var far = Behind(size);
        part.Material = Bodies.Once(FormattableString.Invariant($"{look.Name} {look.GetNumber("_EmissionIntensity")} behind {far}"),
            () => look.OwnCopy().Keyword("BEHIND").Set("_Behind", far));
    }

    private static float Behind(float size) => 0.5f + 0.5f * size;

    /// <summary>Each dances in its own time.</summary>
    protected override void FirstFrame()
    {
        ahead = Thing.Position.X % 10;
        food = Get<Edible>();
    }

    protected override void Frame()
    {
        // Its light would hide the head that eats it.
        if (food is { isDying: true }) beams.On = bubble.On = false;
        var time = (float)Clock.Now + ahead;
        beams.LocalAngles = new Vector3(0, 0, time * DegreesOfBeams % 360);
        beams.LocalScale = new Vector3(size * (WidthOfBeams + 0.35f * MathF.Sin(time * 3)));
        // What carries it is soft.
        bubble.LocalScale = new Vector3(1 + 0.04f * MathF.Sin(time * 2.3f), 1 - 0.04f * MathF.Sin(time * 2.3f), 1) * (size * WidthOfBubble);
        StandInLine(beams, 0.8f + Behind(size));
        StandInLine(bubble, 0.6f + Behind(size));
        var (up, angles, scale) = (0.1f * MathF.Sin(time * 1.7f), new Vector3(0, 20, 0), Vector3.One);
        switch (dance)
        {
            case Dance.spin: angles.Y = time * 110 % 360; break;
            case Dance.swing: angles.Z = 24 * MathF.Sin(time * 3.2f); break;
            case Dance.beat: scale *= 1 + 0.16f * MathF.Pow(MathF.Abs(MathF.Sin(time * 2.4f)), 3); break;
            default:
                var height = MathF.Abs(MathF.Sin(time * 2.6f));
                // It lands softly and stretches as it leaves.
                (up, scale) = (0.4f * height - 0.2f, new Vector3(1.08f - 0.12f * height, 0.88f + 0.18f * height, 1.08f - 0.12f * height));
                break;
        }
        model.LocalPosition = new Vector3(0, up * size, 0);
        model.LocalAngles = angles;
        model.LocalScale = scale * size;
    }

    /// <summary>Behind the treat, seen from the player, wherever in the picture it is.</summary>
    private void StandInLine(Thing disc, float depth)
    {
        var at = Thing.Position;
        var ray = Camera.Main.Alive() ? at - Camera.Main.Thing.Position : Vector3.UnitZ;
        disc.Position = at + (ray.Z > depth ? ray / ray.Z : Vector3.UnitZ) * depth;
    }
}
