using SharkTide.Content.bodies;
using SharkTide.Content.bodies.sharks;
using SharkTide.Content.player.accessories;

namespace SharkTide.Content.pictures;

/// <summary>How each shark sits for its portrait. No two may be taken for each other when they are small and black: see the scene PortraitShow.</summary>
internal static partial class SharkPictures
{
    /// <summary>
    /// In degrees: how far it turns towards us and is seen from above, how far its nose is up, its mouth open and its tail raised.
    /// Then how near the eye is (in lengths of the body), and how much of its own length tail and snout keep.
    /// </summary>
    private sealed record Sitting(float Towards, float Above, float Lean, float Jaw, float Curl, float Distance = 1.3f, float Tail = 0.62f, float Snout = 1)
    {
        /// <summary>On its legs.</summary>
        public bool IsUpright { get; init; }

        /// <summary>Machines that the game moves by itself.</summary>
        public Action<SharkMaker>[] Extras { get; init; } = [];
    }

    private static readonly Sitting baby = new(34, 8, 4, 10, 12);

    private static readonly Dictionary<SharkType, Sitting> sittings = new()
    {
        [SharkType.reef] = new(26, 6, 2, 8, 12),
        [SharkType.mako] = new(22, 6, 24, 14, 5, 1.1f, 0.5f),
        [SharkType.hammerhead] = new(36, 8, 4, 14, 14, 1.1f),
        [SharkType.tiger] = new(48, 14, -8, 14, 20),
        [SharkType.greatWhite] = new(40, -4, 18, 42, 14, 1),
        [SharkType.megalodon] = new(56, 0, 8, 46, 14, 0.9f),
        [SharkType.horror] = new(30, 4, -14, 46, 4),
        [SharkType.ice] = new(12, 8, -14, 10, 24),
        [SharkType.robo] = new(34, 8, 6, 30, 0) { Extras = [Machines] },
        [SharkType.alien] = new(58, 8, 4, 26, 24, 1.1f),
        [SharkType.mosasaur] = new(8, 4, 28, 40, 14, Tail: 0.7f),
        [SharkType.xeno] = new(6, 4, -22, 44, 16),
        [SharkType.pyro] = new(16, 4, 14, 34, 26),
        [SharkType.box] = new(26, 12, -4, 10, 4),
        [SharkType.narwhal] = new(22, 6, 24, 4, 20),
        [SharkType.moby] = new(20, 2, 4, 24, 30, Tail: 0.45f),
        [SharkType.ghost] = new(20, 4, 40, 40, 30),
        [SharkType.dino] = new(26, 4, 10, 40, 12),
        [SharkType.sharkeleon] = new(30, 8, -6, 10, 62, Tail: 1),
        [SharkType.wereshark] = new(14, 2, 46, 38, 10),
        [SharkType.ruroru] = new(40, 26, 12, 14, 10),
        [SharkType.vizizader] = new(30, 4, 0, 26, 10) { IsUpright = true },
        [SharkType.vudivuzed] = new(50, 0, 0, 50, 30, 1),
        [SharkType.kraken] = new(24, 8, -30, 24, 8, 1.5f, 1),
        [SharkType.zadirevo] = new(30, 6, 14, 30, 16, 1, 0.6f, 0.5f),
        [SharkType.hammerheadEvolved] = new(34, 30, 24, 14, 10),
        [SharkType.mosasaurEvolved] = new(14, 6, -30, 34, 14, Tail: 0.7f),
        [SharkType.vizizaderEvolved] = new(24, 4, 16, 48, 18),
        [SharkType.tigerEvolved] = new(58, 2, 0, 34, 20, 1),
        [SharkType.xenoEvolved] = new(4, 4, 14, 44, 30),
        [SharkType.abysvaderEdulved] = new(66, 8, 0, 54, 20, 1),
    };

    /// <summary>As a cartoonist draws it: what is larger than in other sharks is larger still, and so are eyes and teeth.</summary>
    private static SharkLook Overdrawn(SharkLook look, Sitting sitting)
    {
        static float More(float factor) => MathF.Pow(factor, 1.6f);
        return look with
        {
            Length = 1,
            Detail = 1,
            Height = More(look.Height) * 1.1f,
            Width = More(look.Width) * 1.08f,
            HeadHeight = More(look.HeadHeight) * 1.12f,
            HeadWidth = More(look.HeadWidth) * 1.1f,
            Snout = More(look.Snout) * sitting.Snout,
            SnoutWidth = MathF.Min(More(look.SnoutWidth), 1.9f),
            Jaw = More(look.Jaw),
            TailLength = More(look.TailLength) * sitting.Tail,
            Hammer = look.Hammer * 1.2f,
            Dorsal = More(look.Dorsal) * 1.15f,
            Pectoral = look.Pectoral * 1.1f,
            TailUp = look.TailUp * 1.2f,
            TailDown = look.TailDown * 1.1f,
            EyeSize = MathF.Sqrt(look.EyeSize) * 1.75f,
            Teeth = look.Teeth * 1.5f,
            IsDrawn = true,
            Extras = [.. look.Extras, .. sitting.Extras],
        };
    }

    /// <summary>A baby is mostly head, and wears what it was born with.</summary>
    private static SharkLook Young(SharkLook parent)
    {
        var look = parent.AsBaby(1);
        return look with
        {
            Detail = 1,
            SnoutWidth = MathF.Min(look.SnoutWidth, 1.9f),
            TailLength = look.TailLength * 0.75f,
            HeadHeight = look.HeadHeight * 1.15f,
            HeadWidth = look.HeadWidth * 1.1f,
            EyeSize = look.EyeSize * 1.2f,
            Extras = (parent.Name == "Baby Astronaut" ? Glass : Wardrobe.BabyHat(parent.Name)) is { } hat
                ? [.. look.Extras, maker => PutOn(maker, hat)] : look.Extras,
        };
    }

    /// <summary>They carry what they throw on their backs.</summary>
    private static readonly string[] spiked = ["Baby Dino", "Baby Gloomhop"];

    private static void Spikes(SharkMaker maker)
    {
        foreach (var (x, degrees) in ((float, float)[])[(0.9f, 75), (0, 100), (-0.9f, 125)])
        {
            var (sin, cos) = MathF.SinCos(degrees * Maths.ToRadians);
            var (foot, way) = (maker.Shape.Point(x, 0, 1), new Vector3(cos, sin, 0));
            maker.Mesh.Spike(foot - way * 0.1f, foot + way * 0.95f, Vector3.UnitX, 0.26f, 0.26f, Colour.Hex("FF9AC8"), Colour.Hex("FFF6FA"));
        }
    }

    /// <summary>Of a helmet of glass only its edge is seen.</summary>
    private static void Glass(Sculptor s)
    {
        var ring = new Vector3[25];
        for (var i = 0; i < ring.Length; i++)
            ring[i] = new Vector3(0.2f + 0.76f * MathF.Cos(i * MathF.Tau / 24), -0.38f + 0.76f * MathF.Sin(i * MathF.Tau / 24), 0);
        s.Tube(ring, 6, static _ => 0.06f, static _ => Colour.Hex("DDF6FF").WithAlpha(0));
    }

    private static void PutOn(SharkMaker maker, Action<Sculptor> hat)
    {
        const float x = 1.06f;
        static float Wide(SharkShape shape) => shape.Point(x, MathF.PI / 2, 1).Z;
        maker.Mesh.Place = Matrix4x4.CreateScale(Wide(maker.Shape) / Wide(new SharkShape(new SharkLook()))) * Matrix4x4.CreateRotationZ(-9 * Maths.ToRadians)
            * Matrix4x4.CreateTranslation(maker.Shape.Point(x, 0, 1));
        hat(maker.Mesh);
        maker.Mesh.Place = Matrix4x4.Identity;
    }

    private static void Machines(SharkMaker maker)
    {
        (Vector3, Action<Sculptor>)[] machines = [(new(-2.12f, 0.03f, 0), Bodies.Propeller), (new(-0.1f, -0.02f, -0.49f), static s => Bodies.Jet(s, 1))];
        foreach (var (at, make) in machines)
        {
            maker.Mesh.Place = Matrix4x4.CreateTranslation(at);
            make(maker.Mesh);
        }
        maker.Mesh.Place = Matrix4x4.Identity;
    }
}
