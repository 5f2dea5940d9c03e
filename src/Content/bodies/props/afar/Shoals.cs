namespace SharkTide.Content.bodies.props.afar;

/// <summary>Fish and jellyfish behind the play, many in one mesh.</summary>
public static class Shoals
{
    /// <summary>Fish of a shoal, each round its own middle: "shoal.glsl" leads them.</summary>
    public static Mesh Shoal() => Bodies.Once("shoal", static () => Fish("shoal", 56, 1, 0.46f, ShoalRoom));

    /// <summary>Half of the room that a shoal takes.</summary>
    public static readonly Vector3 ShoalRoom = new(9.5f, 4, 5.5f);

    /// <summary>A few that mill in a ball.</summary>
    public static Mesh Ball() => Bodies.Once("ball of fish", static () => Fish("ball of fish", 40, 1, 0.33f, BallRoom));

    /// <summary>Half of the room that a ball takes.</summary>
    public static readonly Vector3 BallRoom = new(4, 3.4f, 4);

    /// <summary>A great ring of them, which catches the light where there would be nothing else to look at.</summary>
    public static Mesh Ring() => Bodies.Once("ring of fish", static () => Fish("ring of fish", 120, 1, 0.5f, RingRoom));

    /// <summary>Half of the room that a ring takes.</summary>
    public static readonly Vector3 RingRoom = new(11, 7, 11);

    /// <summary>A stream of larger ones, which winds through the water and back.</summary>
    public static Mesh Stream() => Bodies.Once("stream", static () => Fish("stream", 84, 3, 0.6f, StreamRoom + Vector3.One));

    /// <summary>Half of the room that a stream takes.</summary>
    public static readonly Vector3 StreamRoom = new(23, 8, 6);

    /// <summary>Jellyfish that drift one after the other, like a string of lanterns.</summary>
    public static Mesh Lanterns() => Bodies.Once("string of jellyfish", static () => Jellyfish("string of jellyfish", 24, StreamRoom + Vector3.One));

    /// <summary>A few in the narrow room of a cave.</summary>
    public static Mesh Swarm() => Bodies.Once("swarm of jellyfish", static () => Jellyfish("swarm of jellyfish", 14, SwarmRoom + Vector3.One));

    /// <summary>Half of the room that a swarm takes.</summary>
    public static readonly Vector3 SwarmRoom = new(4.5f, 3.6f, 2.5f);

    private static Mesh Jellyfish(string name, int count, Vector3 room)
    {
        var maker = new MeshMaker();
        for (var i = 0; i < count; i++)
        {
            var own = new Colour((i % 3 + (Contour.Noise(i * 5 + 3) + Contour.Noise(i * 11 + 4)) / 2) / 3, Contour.Noise(i * 3 + 1), Contour.Noise(i * 7 + 2));
            var size = 0.5f + 0.9f * MathF.Pow(Contour.Noise(i * 13 + 2), 2);
            int At(float x, float y, float dark) => maker.Corner(new Vector3(x, y, 0) * size, own.WithAlpha(dark));
            // Light gathers in the rim of its bell; the middle is deep in colour.
            var heart = At(0, 0.1f, 0.55f);
            var rim = new int[9];
            for (var k = 0; k < rim.Length; k++)
            {
                var (sin, cos) = MathF.SinCos((k - 1) * MathF.PI / 6);
                rim[k] = k == 0 ? At(0.2f, -0.12f, 0.1f) : k == 8 ? At(-0.2f, -0.12f, 0.1f) : At(0.55f * cos, 0.5f * sin - 0.04f, 0);
            }
            for (var k = 0; k < rim.Length; k++) maker.Triangle(heart, rim[(k + 1) % rim.Length], rim[k]);
            for (var arm = -1; arm <= 1; arm++)
            {
                var (x, tip) = (arm * 0.28f, -1.3f - 0.5f * Contour.Noise(i + arm));
                var (left, right) = (At(x - 0.07f, -0.08f, 0.2f), At(x + 0.07f, -0.08f, 0.2f));
                for (var r = 1; r < 4; r++)
                {
                    var t = r / 3f;
                    var (middle, half) = (x * (1 - 0.3f * t) + 0.16f * t * MathF.Sin(1.4f * r + i), 0.06f * (1 - t));
                    var (nextLeft, nextRight) = (At(middle - half, t * tip, t), At(middle + half, t * tip, t));
                    maker.Quad(left, nextLeft, nextRight, right);
                    (left, right) = (nextLeft, nextRight);
                }
            }
        }
        var mesh = maker.Build(name);
        (mesh.Low, mesh.High, mesh.KeepsShape) = (-room, room, true);
        return mesh;
    }

    private static Mesh Fish(string name, int count, int schools, float least, Vector3 room)
    {
        var maker = new MeshMaker();
        for (var i = 0; i < count; i++)
        {
            // A school is dense in its middle, and slender at both ends.
            var along = (Contour.Noise(i * 5 + 3) + Contour.Noise(i * 11 + 4)) / 2;
            var high = 0.5f + (Contour.Noise(i * 3 + 1) - 0.5f) * (0.3f + 1.4f * along * (1 - along) * 2);
            var own = new Colour((i % schools + along) / schools, high, Contour.Noise(i * 7 + 2));
            var size = least * (1 + 0.5f * Contour.Noise(i));
            int At(float x, float y, float dark) => maker.Corner(new Vector3(x, y, 0) * size, own.WithAlpha(dark));
            var (nose, root) = (At(1, -0.02f, 0.3f), At(-0.8f, 0, 0.4f));
            var (brow, back, vent, chin) = (At(0.5f, 0.24f, 1), At(-0.1f, 0.25f, 1), At(-0.1f, -0.24f, 0), At(0.5f, -0.24f, 0));
            maker.Triangle(nose, brow, chin);
            maker.Triangle(brow, back, chin);
            maker.Triangle(back, vent, chin);
            maker.Triangle(back, root, vent);
            maker.Triangle(At(-0.65f, 0, 0.2f), At(-1.3f, 0.32f, 0.6f), At(-1.05f, 0, 0.6f));
            maker.Triangle(At(-0.65f, 0, 0.2f), At(-1.05f, 0, 0.6f), At(-1.3f, -0.32f, 0.6f));
        }
        var mesh = maker.Build(name);
        (mesh.Low, mesh.High, mesh.KeepsShape) = (-room, room, true);
        return mesh;
    }
}
