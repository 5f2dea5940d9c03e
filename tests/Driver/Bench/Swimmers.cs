/*
 * Fills an otherwise empty scene with a floor and 600 capsule bodies, then times the physics, once
 * with ordinary and once with fast collisions. The scene is loaded anew for each mode, so both
 * begin without the other's bodies. Each mode runs eight rounds of 100 steps and prints the mean
 * step of the quickest round.
 */
using System.Diagnostics;

namespace SharkTide.Driver;

/// <summary>What a step of physics costs with six hundred swimmers over four thousand triangles.</summary>
internal static class Swimmers
{
    public const string Name = "swimmers";
    private const int Count = 600, Pieces = 2000, Rounds = 8, Steps = 100;

    public static void Run(Action<int> play)
    {
        // One step a frame.
        Clock.Scale = Clock.StepSeconds / Clock.FrameSeconds;
        foreach (var isFast in (bool[])[false, true])
        {
            Scenes.LoadNow("Empty");
            var bodies = Fill(isFast);
            var best = double.MaxValue;
            for (var round = 0; round < Rounds; round++)
            {
                var from = Stopwatch.GetTimestamp();
                for (var i = 0; i < Steps; i++)
                {
                    // Only X is set again before each step, so falling and bouncing stay with the
                    // physics. The sine gives a body one speed between -4 and 4 for a whole round.
                    foreach (var body in bodies) body.Velocity = body.Velocity.WithX(MathF.Sin(body.Id + round) * 4);
                    play(1);
                }
                best = Math.Min(best, Stopwatch.GetElapsedTime(from).TotalMilliseconds / Steps);
            }
            Console.WriteLine($"{Count} swimmers{(isFast ? " with fast collisions" : "")}: {best:0.00} ms a step");
        }
    }

    private static List<Body> Fill(bool isFast)
    {
        var line = new Vector2[Pieces + 1];
        for (var i = 0; i <= Pieces; i++)
        {
            var x = i - Pieces * 0.5f;
            // The floor ripples between -2 and 2 out to 110 on either side, then stands at 40.
            // Fish start within 100 and between 3 and 25, thus above the floor and between the
            // walls.
            line[i] = new Vector2(x, MathF.Abs(x) > 110 ? 40 : MathF.Sin(x * 0.3f) * 2);
        }
        new Thing("ground").Add<LandCollider>().SetOutline(line, depth: 5);
        var bodies = new List<Body>();
        for (var i = 0; i < Count; i++)
        {
            var fish = new Thing("fish", null, new Vector3(Dice.Between(-100, 100), Dice.Between(3, 25), 0)) { Layer = 18 };
            var body = fish.Add<Body>();
            (body.OwnGravity, body.FastCollisions, body.FreezePosition, body.FreezeRotation) = (true, isFast, Axes.Z, Axes.XY);
            var capsule = fish.Add<CapsuleCollider>();
            (capsule.Axis, capsule.Radius, capsule.Height) = (Axis.X, 0.3f, 1.4f);
            bodies.Add(body);
        }
        return bodies;
    }
}
