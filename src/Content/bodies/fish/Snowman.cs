/*
 * Builds one critter from balls, tubes and lathed rings hung on a small skeleton, and gives it a
 * table of named clips. Make adds the bones first, lets Roll and Dress shape the body in the same
 * coordinates, and hands the clips to Puppet.Finish last. A clip is a function of a pose and a
 * time t that runs from 0 to 1 over the clip, whatever its length. Face and buttons lie at
 * negative z, and left is negative x.
 */
using static SharkTide.Engine.Colour;

namespace SharkTide.Content.bodies.fish;

/// <summary>
/// A snowman who throws, with his face to the viewer and his foot 1.1 below his middle. He rests in "idle", "custom0" and
/// "custom1", starts in "custom2", searches in "custom9", and throws to the left in 3 to 5 and to the right in 6 to 8: the ball
/// leaves "HandLeft" or "HandRight" at half time.
/// </summary>
internal static class Snowman
{
    /// <summary>
    /// The numbers are the order in which Make adds the bones, so both must change together.
    /// </summary>
    private const int Base = 0, Trunk = 1, Head = 2, Left = 3, Right = 4;
    private const float Height = 2.2f, Throwing = 0.8f;

    private static readonly Colour snow = Hex("FAFDFF"), coal = Hex("232A36"), red = Hex("E8402E"), twig = Hex("6B4226");

    public static Critter Make()
    {
        var p = new Puppet();
        p.Bone("Base", -1, 0, -0.5f);
        p.Bone("Trunk", Base, 0, -0.12f);
        p.Bone("Head", Trunk, 0, 0.16f);
        p.Bone("ArmLeft", Trunk, -0.14f, 0.07f);
        p.Bone("ArmRight", Trunk, 0.14f, 0.07f);
        // The hand points match the middles of the mittens in Roll, 0.42 out and 0.13 up.
        p.Bone("HandLeft", Left, -0.42f, 0.13f);
        p.Bone("HandRight", Right, 0.42f, 0.13f);
        Roll(p);
        Dress(p.On(Head));
        return p.Finish("Snowman", Height,
        [
            ("idle", 2.4f, Wrap.Loop, static (pose, t) => Sway(pose, t, 3, 8)),
            ("custom0", 1.4f, Wrap.Loop, static (pose, t) => Sway(pose, t, 9, 30)),
            ("custom1", 1, Wrap.Loop, Hop), ("custom2", 0.6f, Wrap.Once, Hop), ("custom9", 2, Wrap.Loop, Search),
            Throw(3, -1, 1), Throw(4, -1, 0.7f), Throw(5, -1, 1.3f), Throw(6, 1, 1), Throw(7, 1, 0.7f), Throw(8, 1, 1.3f),
        ]);
    }

    private static void Roll(Puppet p)
    {
        p.On(Base).Ball(new Vector3(0, -0.29f, 0), new Vector3(0.24f, 0.22f, 0.24f), 6, 10, _ => snow);
        var s = p.On(Trunk);
        s.Ball(new Vector3(0, 0.01f, 0), new Vector3(0.18f, 0.17f, 0.18f), 6, 10, _ => snow);
        foreach (var y in (float[])[0.06f, -0.03f]) s.Ball(new Vector3(0, y, -0.172f), 0.022f, 3, coal);
        s.Lathe([(0.1f, 0.2f), (0.15f, 0.16f), (0.12f, 0.12f)], 9, _ => red);
        s.Box(new Vector3(0.09f, 0.06f, -0.15f), new Vector3(0.03f, 0.09f, 0.012f), _ => red);
        foreach (var (arm, side) in ((int, int)[])[(Left, -1), (Right, 1)])
        {
            p.On(arm).Tube([new(side * 0.14f, 0.07f, 0), new(side * 0.4f, 0.125f, 0)], 4, _ => 0.016f, _ => twig);
            s.Ball(new Vector3(side * 0.42f, 0.13f, 0), 0.045f, 3, red);
        }
    }

    private static void Dress(Sculptor s)
    {
        s.Ball(new Vector3(0, 0.28f, 0), new Vector3(0.135f), 6, 10, _ => snow);
        foreach (var side in (int[])[-1, 1])
        {
            s.Ball(new Vector3(side * 0.05f, 0.31f, -0.12f), 0.02f, 3, coal);
            s.Tube([new(side * 0.02f, 0.335f, -0.125f), new(side * 0.085f, 0.362f, -0.085f)], 3, _ => 0.009f, _ => coal);
        }
        for (var i = -2; i <= 2; i++)
        {
            // The square of i bends the row into a smile: the ends lie at 0.239 and the middle at
            // 0.215, while z gives way by 0.008 to follow the round head.
            s.Box(new Vector3(i * 0.03f, 0.215f + i * i * 0.006f, -0.118f + i * i * 0.002f), new Vector3(0.009f), _ => coal);
        }
        s.Tube([new(0, 0.275f, -0.12f), new(0.05f, 0.26f, -0.28f)], 5, t => 0.028f * (1.05f - t), _ => Hex("FF8A1F"));
        s.Lathe([(0.005f, 0.55f), (0.1f, 0.55f), (0.09f, 0.39f), (0.16f, 0.38f), (0.09f, 0.37f)], 9, _ => coal);
    }

    private static float Sin(float t) => MathF.Sin(t * MathF.Tau);

    private static void Sway(Pose pose, float t, float trunk, float arms)
    {
        pose.Turn(Trunk, 0, 0, trunk * Sin(t));
        // The head hangs on the trunk, so the opposite roll keeps it about upright.
        pose.Turn(Head, 0, 12 * Sin(t), -trunk * Sin(t));
        // Equal turns on arms that point opposite ways lift one while the other sinks; Hop uses
        // opposite signs to move both together.
        pose.Turn(Left, 0, 0, arms * Sin(t));
        pose.Turn(Right, 0, 0, arms * Sin(t));
    }

    private static void Hop(Pose pose, float t)
    {
        // Half a sine wave, 0 at both ends and 1 at t = 0.5, so the looped hop closes without a
        // jump.
        var up = MathF.Sin(t * MathF.PI);
        pose.Move(Base, new Vector3(0, 0.25f * up, 0));
        pose.Move(Head, new Vector3(0, 0.12f * up, 0));
        pose.Turn(Left, 0, 0, -50 * up);
        pose.Turn(Right, 0, 0, 50 * up);
    }

    private static void Search(Pose pose, float t)
    {
        pose.Turn(Trunk, 0, 25 * Sin(t), 6 * Sin(t));
        pose.Turn(Head, 0, 40 * Sin(t), 0);
    }

    private static (string, float, Wrap, Action<Pose, float>) Throw(int number, int side, float force) =>
        ("custom" + number, Throwing, Wrap.Once, (pose, t) =>
        {
            // The wind-up lies round 0.28 and the swing round 0.62, so the arm changes direction
            // near half time, when the ball leaves.
            var (back, away) = (Contour.Bump(t, 0.28f, 0.28f), Contour.Bump(t, 0.62f, 0.3f));
            pose.Turn(Trunk, 0, 0, side * force * (12 * back - 16 * away));
            // The look to the throwing side is greatest at t = 0.5 and does not depend on force.
            pose.Turn(Head, 0, -side * 45 * MathF.Sin(t * MathF.PI), 0);
            pose.Turn(side < 0 ? Left : Right, 0, 0, side * force * (80 * back - 15 * away));
        }
    );
}
