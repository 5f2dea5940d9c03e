using static SharkTide.Engine.Colour;

namespace SharkTide.Content.bodies.props.bones;

/// <summary>Those of which there is only one in a sea, or few.</summary>
public static partial class Fossils
{
    /// <summary>A piece of a backbone that is 1 long, for a row of them: with a rib that reaches down, or with none as in a neck or a tail.</summary>
    public static Sculptor Spool(bool hasRib)
    {
        var s = new Sculptor { IsFarBehind = true };
        if (hasRib)
        {
            s.Tube([new(0, -0.05f, -0.1f), new(0.3f, -0.5f, -0.26f), new(0.42f, -1.1f, -0.26f), new(0.3f, -1.75f, -0.14f), new(0, -2.25f, 0.04f)], 5,
                static t => 0.17f - 0.1f * t, static t => Lerp(quiet, old, 0.2f + 0.8f * t));
        }
        // It reaches into its neighbours: with stone between them they would be loose pieces.
        s.Tube([new(-0.56f, 0, 0), new(-0.36f, 0, 0), new(0, 0, 0), new(0.36f, 0, 0), new(0.56f, 0, 0)], 7,
            static t => 0.2f + 0.56f * MathF.Abs(t - 0.5f) * (1.25f - MathF.Abs(t - 0.5f)),
            static t => Lerp(old, quiet, 0.35f + 1.3f * MathF.Abs(t - 0.5f)));
        s.Tube([new(0, 0.1f, 0), new(0.16f, 0.42f, 0), new(0.42f, 0.66f, 0), new(0.5f, 0.7f, 0)], 5, static t => t < 1 ? 0.14f - 0.04f * t : 0,
            static t => Lerp(quiet, old, 0.5f * t));
        return s;
    }

    /// <summary>The skull of a sea serpent, which looks to the left: 4 long from its neck on 0 to its nose.</summary>
    public static Sculptor SerpentHead()
    {
        var s = new Sculptor { IsFarBehind = true };
        s.Loft(Sculptor.Sections(9, new(-4, -0.1f, -0.35f, 0.1f), new(-3.4f, 0.22f, -0.38f, 0.3f), new(-2.2f, 0.4f, -0.36f, 0.4f),
            new(-1.3f, 0.98f, -0.4f, 0.5f), new(-0.5f, 0.86f, -0.42f, 0.46f), new(0.1f, 0.3f, -0.3f, 0.2f)), 9,
            static (_, up) => Lerp(old, quiet, 0.75f + 0.35f * up));
        // Its jaw has sunk, as if it still roared.
        s.Tube([new(-0.35f, -0.45f, -0.1f), new(-1.2f, -1.12f, -0.16f), new(-2.4f, -1.5f, -0.14f), new(-3.5f, -1.52f, 0)], 5,
            static t => 0.26f - 0.13f * t, static t => Lerp(quiet, old, 0.4f * t));
        for (var i = 0; i < 7; i++)
        {
            var x = -1.5f - 0.34f * i;
            s.Spike(new(x, -0.3f, -0.16f), new(x + 0.1f, -0.86f + 0.05f * i, -0.2f), Vector3.UnitX, 0.12f, 0.08f, quiet, bone);
            if (i < 6) s.Spike(new(x - 0.1f, -1.26f - 0.04f * i, -0.14f), new(x, -0.88f - 0.05f * i, -0.16f), Vector3.UnitX, 0.1f, 0.08f, quiet, bone);
        }
        foreach (var (from, to) in ((Vector3, Vector3)[])[(new(-0.7f, 0.78f, -0.1f), new(1.1f, 1.35f, 0)), (new(-0.2f, 0.5f, -0.16f), new(1.05f, 0.75f, 0))])
            s.Spike(from, to, Vector3.UnitX, 0.24f, 0.16f, Lerp(quiet, old, 0.5f), quiet);
        s.Ball(new(-1.35f, 0.42f, -0.45f), new Vector3(0.34f, 0.24f, 0.07f), 4, 9, static _ => hollow);
        s.Ball(new(-3.45f, 0, -0.3f), new Vector3(0.16f, 0.09f, 0.06f), 3, 7, static _ => hollow);
        return s;
    }

    /// <summary>A lizard that hunted on the land before it sank, 7 long, with its head thrown back.</summary>
    public static Sculptor Tyrant()
    {
        var s = new Sculptor { IsFarBehind = true };
        var back = Contour.Through((0, 1.5f), (0.2f, 0.35f), (0.45f, 0.2f), (0.7f, 0.75f), (0.88f, 1.35f), (1, 1.95f));
        Vector3 Back(float t) => new(-3.7f + 5.6f * t, back.At(t) - 0.3f, 0);
        // Legs that still run.
        foreach (var (knee, heel, toe) in ((Vector3, Vector3, Vector3)[])
            [(new(0.55f, -1.05f, -0.1f), new(-0.35f, -1.6f, -0.1f), new(0.1f, -2.15f, 0)),
                (new(-0.75f, -1.15f, 0), new(-1.75f, -1.3f, 0), new(-2.05f, -1.95f, 0))])
        {
            s.Tube([Back(0.47f), knee, heel, toe], 5, static t => 0.2f - 0.1f * t, static t => Lerp(quiet, old, 0.15f + 0.4f * t));
            for (var i = -1; i <= 1; i++) s.Spike(toe, toe + new Vector3(0.42f, -0.12f + 0.2f * i, -0.05f), Vector3.UnitY, 0.08f, 0.07f, quiet, old);
        }
        Chain(s, 17, Back, static t => 0.07f + 0.17f * MathF.Sin(MathF.Min(1, t * 1.5f) * 0.5f * MathF.PI));
        for (var i = 0; i < 7; i++)
        {
            var (from, reach) = (Back(0.54f + i * 0.05f), 1.35f * MathF.Sin((i + 2.5f) / 10 * MathF.PI));
            s.Tube([from, from + new Vector3(0.06f, -0.5f * reach, -0.2f), from + new Vector3(-0.2f, -reach, 0)], 4,
                static t => 0.1f - 0.05f * t, static t => Lerp(quiet, old, 0.6f * t));
        }
        s.Tube([Back(0.85f) - new Vector3(0, 0.3f, 0.1f), new(1.65f, -0.15f, -0.1f), new(1.95f, 0.05f, 0)], 4,
            static t => 0.09f - 0.05f * t, static _ => quiet);
        var head = Back(1);
        s.Loft(Sculptor.Sections(8, new(head.X - 0.3f, head.Y + 0.35f, head.Y - 0.3f, 0.2f), new(head.X + 0.3f, head.Y + 0.62f, head.Y - 0.25f, 0.36f),
            new(head.X + 1.1f, head.Y + 0.5f, head.Y - 0.1f, 0.3f), new(head.X + 1.75f, head.Y + 0.2f, head.Y, 0.14f)), 8,
            static (_, up) => Lerp(old, quiet, 0.8f + 0.3f * up));
        s.Tube([head + new Vector3(-0.1f, -0.3f, -0.05f), head + new Vector3(0.7f, -0.72f, -0.08f), head + new Vector3(1.5f, -0.66f, 0)], 5,
            static t => 0.2f - 0.1f * t, static _ => Lerp(quiet, old, 0.25f));
        for (var i = 0; i < 5; i++)
        {
            var at = head + new Vector3(0.55f + 0.24f * i, -0.1f + 0.02f * i, -0.14f);
            s.Spike(at, at + new Vector3(0.02f, -0.32f, 0), Vector3.UnitX, 0.1f, 0.08f, bone, bone);
        }
        s.Ball(head + new Vector3(0.3f, 0.24f, -0.34f), new Vector3(0.19f, 0.15f, 0.06f), 4, 8, static _ => hollow);
        s.Ball(head + new Vector3(0.85f, 0.22f, -0.3f), new Vector3(0.2f, 0.1f, 0.06f), 4, 8, static _ => hollow);
        return s;
    }

}
