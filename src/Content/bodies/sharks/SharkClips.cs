using static SharkTide.Content.bodies.sharks.SharkBones;

namespace SharkTide.Content.bodies.sharks;

/// <summary>How sharks move. All clips are functions of time, so that a shark of any shape can play them.</summary>
public static class SharkClips
{
    private const float Stroll = 4.8f;

    // Seconds to turn round: a small shark whips, a giant swings.
    private const float NimbleTurn = 0.4f, HeavyTurn = 0.56f;

    public static ClipSet Make(SharkBody body)
    {
        var soft = body.Danglers;
        Clip Of(string name, float length, Wrap wrap, Action<Pose, float> set) => new(name, length, wrap, (pose, time) =>
        {
            set(pose, time / length);
            Dangle(pose, soft, time, length, name);
        });
        var special = Array.ConvertAll(body.Look.Moves,
            move => Of(move.Name, move.Length, move.Wrap, (pose, t) => move.Set(pose, t, body)));
        var turn = Maths.Lerp(NimbleTurn, HeavyTurn, Maths.Between(2, 6, body.Look.Length));
        Clip[] common =
        [
            Of("swim", Stroll, Wrap.Loop, Swim),
            Of("fastSwim", Stroll, Wrap.Loop, FastSwim),
            Of("idle", Stroll, Wrap.Loop, Idle),
            Of("attack", 0.46f, Wrap.Once, Attack),
            Of("die", 1.9f, Wrap.Once, Die),
            Of("hitReact", 0.45f, Wrap.Once, HitReact),
            Of("shake", 0.32f, Wrap.Loop, Shake),
            Of("beached", 1.1f, Wrap.Loop, Beached),
            Of("beachedDeath", 1.6f, Wrap.Once, BeachedDeath),
            Of("horizontalTurn", turn, Wrap.Once, (pose, t) => TurnRound(pose, t, turn)),
            Of("verticalTurn", turn, Wrap.Once, (pose, t) => TurnOver(pose, t, turn)),
        ];
        // A special movement takes the place of the common one of its name: some walk where others flop.
        return new ClipSet(body.Rig,
            [.. special, .. Array.FindAll(common, clip => !Array.Exists(special, s => s.Name == clip.Name))]);
    }

    // t runs from 0 to 1 over each clip.

    private static void Swim(Pose pose, float t)
    {
        Wave(pose, t * MathF.Tau * 4, 11, 1);
        Breathe(pose, t * MathF.Tau * 2, 5);
        Blink(pose, Contour.Bump(t, 0.62f, 0.022f));
    }

    private static void FastSwim(Pose pose, float t)
    {
        Wave(pose, t * MathF.Tau * 10, 15, 0.7f);
        // Fins close to the body, eyes narrowed against the stream.
        TuckFins(pose, 22);
        pose.Turn(Jaw, 0, 0, -3);
        Blink(pose, 0.22f);
        Frown(pose, 8);
    }

    private static void Idle(Pose pose, float t)
    {
        Wave(pose, t * MathF.Tau * 3, 5, 1.6f);
        pose.Turn(Chest, 0, 0, 2.5f * MathF.Sin(t * MathF.Tau));
        Breathe(pose, t * MathF.Tau * 2, 7);
        Blink(pose, Contour.Bump(t, 0.3f, 0.022f) + Contour.Bump(t, 0.36f, 0.022f));
    }

    private static void Attack(Pose pose, float t)
    {
        Wave(pose, t * MathF.Tau, 14, 0.6f);
        // Wide open for as long as the prey needs to get there, then shut within two frames.
        var open = Keyed(t, (0, 0.45f), (0.13f, 1), (0.6f, 1.05f), (0.72f, -0.05f), (0.82f, 0.12f), (1, 0.08f));
        pose.Turn(Jaw, 0, 0, -52 * open);
        pose.Turn(Neck, 0, 0, 21 * open - 8 * Contour.Bump(t, 0.76f, 0.14f));
        pose.Turn(Tongue, 0, 0, 12 * open);
        pose.Turn(Chest, 0, 0, -4 * open);
        TuckFins(pose, 18 * open);
        Frown(pose, 14 * Maths.Clamp01(open + 0.4f));
        Blink(pose, 0.3f * Contour.Bump(t, 0.78f, 0.12f));
    }

    private static void HitReact(Pose pose, float t)
    {
        var hurt = MathF.Exp(-t * 3) * MathF.Sin(MathF.Min(1, t * 5) * MathF.PI / 2) * (1 - t);
        Wave(pose, t * MathF.Tau, 10, 0.8f);
        pose.Turn(Chest, 16 * hurt * MathF.Cos(t * 17), -10 * hurt, 10 * hurt);
        pose.Turn(Neck, 0, 30 * hurt * MathF.Cos(t * 14), 14 * hurt);
        pose.Turn(Jaw, 0, 0, -34 * hurt - 4);
        Blink(pose, MathF.Min(1, hurt * 2.6f));
    }

    private static void Shake(Pose pose, float t)
    {
        var p = t * MathF.Tau;
        var swing = MathF.Sin(p);
        pose.Turn(Chest, 9 * MathF.Cos(p), -13 * swing, 0);
        pose.Turn(Neck, 12 * MathF.Cos(p + 0.5f), 34 * MathF.Sin(p + 0.35f), 3);
        pose.Turn(Tail1, 0, 15 * MathF.Sin(p - 0.5f), 0);
        pose.Turn(Tail2, 0, 20 * MathF.Sin(p - 1.2f), 0);
        pose.Turn(Tail, 0, 24 * MathF.Sin(p - 1.9f), 0);
        pose.Turn(TailTip, 0, 18 * MathF.Sin(p - 2.6f), 0);
        pose.Turn(Jaw, 0, 0, -15 - 4 * MathF.Cos(p * 2));
        Fins(pose, 12 * MathF.Sin(p - 0.8f), 0);
        Frown(pose, 16);
        Blink(pose, 0.25f);
    }

    /// <summary>The whole body is swung round meanwhile. The head is there first, the tail last, and both are straight in the end.</summary>
    private static void TurnRound(Pose pose, float t, float seconds)
    {
        var (head, tail, side) = (Curl(t, 0), Curl(t, 0.12f), pose.Side);
        pose.Turn(Chest, 22 * side * tail, 0, 0);
        pose.Turn(Neck, 0, 52 * side * head, 6 * head);
        pose.Turn(Tail1, 0, -34 * side * tail, 0);
        pose.Turn(Tail2, 0, -40 * side * tail, 0);
        pose.Turn(Tail, 0, -42 * side * Curl(t, 0.2f), 0);
        pose.Turn(TailTip, 0, -30 * side * Curl(t, 0.26f), 0);
        Brake(pose, t, seconds);
    }

    /// <summary>The same between up and down: over the back or over the belly.</summary>
    private static void TurnOver(Pose pose, float t, float seconds)
    {
        var (head, tail, side) = (Curl(t, 0), Curl(t, 0.12f), pose.Side);
        pose.Turn(Neck, 0, 0, 44 * side * head);
        pose.Turn(Tail1, 0, 0, -28 * side * tail);
        pose.Turn(Tail2, 0, 0, -32 * side * tail);
        pose.Turn(Tail, 0, 0, -32 * side * Curl(t, 0.2f));
        pose.Turn(TailTip, 0, 0, -20 * side * Curl(t, 0.26f));
        Brake(pose, t, seconds);
    }

    /// <summary>Fins spread against the water, and the stroke goes on so that it meets the swim that follows.</summary>
    private static void Brake(Pose pose, float t, float seconds)
    {
        var spread = Curl(t, 0.1f);
        pose.Turn(FinNear, 10 * spread, -26 * spread, 0);
        pose.Turn(FinFar, -10 * spread, 26 * spread, 0);
        pose.Turn(Dorsal, -14 * pose.Side * spread, 0, 0);
        Swim(pose, (t - 1) * seconds / Stroll);
        pose.Turn(Jaw, 0, 0, -8 * spread);
    }

    /// <summary>Bends soon and straightens gently; what lags does both later.</summary>
    private static float Curl(float t, float lag)
    {
        var at = Maths.Clamp01((t - lag) / (1 - lag));
        return Maths.SmoothStep(0, 1, at / 0.35f) * (1 - Maths.SmoothStep(0, 1, (at - 0.4f) / 0.6f));
    }

    private static void Die(Pose pose, float t)
    {
        var limp = Maths.SmoothStep(0, 1, t * 1.6f);
        Wave(pose, t * MathF.Tau * 2, 16 * (1 - limp), 0.8f);
        // One last shudder, then it turns belly up and the nose sinks.
        pose.Turn(Chest, 172 * Maths.SmoothStep(0, 1, (t - 0.12f) / 0.7f), 0, -14 * limp);
        pose.Turn(Neck, 0, 24 * MathF.Exp(-t * 5) * MathF.Sin(t * 30), 9 * limp);
        pose.Turn(Jaw, 0, 0, -30 * Keyed(t, (0, 0.2f), (0.15f, 1), (0.45f, 0.35f), (1, 0.75f)));
        pose.Turn(Tongue, 0, -14 * limp, -6 * limp);
        pose.Turn(Tail1, 0, 7 * limp, 8 * limp);
        pose.Turn(Tail2, 0, 9 * limp, 10 * limp);
        pose.Turn(Tail, 0, 9 * limp, 12 * limp);
        Fins(pose, -26 * limp, 0);
        Blink(pose, 0.8f * limp);
    }

    private static void Beached(Pose pose, float t)
    {
        var p = t * MathF.Tau;
        var flop = MathF.Sin(p);
        pose.Turn(Chest, 12 * MathF.Sin(p + 1), 5 * MathF.Cos(p), 7 * flop);
        pose.Turn(Neck, 0, 9 * MathF.Sin(p + 0.4f), 13 * MathF.Sin(p + 0.5f));
        pose.Turn(Tail1, 0, 6 * flop, -9 * MathF.Sin(p - 0.5f));
        pose.Turn(Tail2, 0, 9 * flop, -14 * MathF.Sin(p - 1));
        pose.Turn(Tail, 0, 12 * flop, -20 * MathF.Sin(p - 1.5f));
        pose.Turn(TailTip, 0, 8 * flop, -10 * MathF.Sin(p - 2));
        pose.Turn(Jaw, 0, 0, -17 - 11 * MathF.Cos(p * 2));
        Fins(pose, 20 * MathF.Sin(p * 2), 0);
        Frown(pose, -8);
    }

    private static void BeachedDeath(Pose pose, float t)
    {
        var life = (1 - Maths.Clamp01(t * 1.4f));
        var p = t * MathF.Tau * 2.5f;
        var limp = 1 - life;
        pose.Turn(Chest, 68 * Maths.SmoothStep(0, 1, t * 1.3f) + 10 * life * MathF.Sin(p), 0, 8 * life * MathF.Sin(p));
        pose.Turn(Neck, 0, 8 * limp, 14 * life * MathF.Sin(p + 0.5f));
        pose.Turn(Tail1, 0, 6 * limp, -10 * life * MathF.Sin(p - 0.5f));
        pose.Turn(Tail2, 0, 8 * limp, -15 * life * MathF.Sin(p - 1));
        pose.Turn(Tail, 0, 10 * limp, -22 * life * MathF.Sin(p - 1.5f));
        pose.Turn(Jaw, 0, 0, -26 + 12 * life * MathF.Cos(p * 2));
        Fins(pose, -24 * limp, 0);
        Blink(pose, 0.85f * limp);
    }

    // ---- parts that the clips share

    /// <summary>The wave that runs from the head to the tail; the head hardly swings, the fins lag behind.</summary>
    private static void Wave(Pose pose, float p, float degrees, float roll)
    {
        pose.Turn(Chest, 3.2f * roll * MathF.Sin(p + 0.4f), degrees * 0.35f * MathF.Sin(p + 0.2f), 0);
        pose.Turn(Neck, 0, -degrees * 0.62f * MathF.Sin(p + 0.45f), 0);
        pose.Turn(Tail1, 0, degrees * 0.85f * MathF.Sin(p - 0.65f), 0);
        pose.Turn(Tail2, 0, degrees * 1.25f * MathF.Sin(p - 1.35f), 0);
        pose.Turn(Tail, 0, degrees * 1.7f * MathF.Sin(p - 2.1f), 0);
        pose.Turn(TailTip, 0, degrees * 1.3f * MathF.Sin(p - 2.9f), 0);
        pose.Turn(Dorsal, -degrees * 0.35f * MathF.Sin(p - 1), 0, 0);
        Fins(pose, degrees * 0.5f * MathF.Sin(p - 1.3f), degrees * 0.25f * MathF.Sin(p - 0.4f));
    }

    /// <summary>Side fins up (degrees) together, and one against the other.</summary>
    private static void Fins(Pose pose, float up, float against)
    {
        pose.Turn(FinNear, up + against, 0, 0);
        pose.Turn(FinFar, -up + against, 0, 0);
    }

    private static void TuckFins(Pose pose, float degrees)
    {
        pose.Turn(FinNear, 0, degrees, 0);
        pose.Turn(FinFar, 0, -degrees, 0);
    }

    private static void Breathe(Pose pose, float p, float degrees)
    {
        pose.Turn(Jaw, 0, 0, -degrees * (0.75f + 0.45f * MathF.Sin(p)));
        pose.Turn(Tongue, 0, 0, 2 * MathF.Sin(p + 1));
    }

    /// <summary>0 = as made, 1 = shut.</summary>
    private static void Blink(Pose pose, float shut)
    {
        pose.Turn(LidNear, -72 * shut, 0, 0);
        pose.Turn(LidFar, 72 * shut, 0, 0);
    }

    private static void Frown(Pose pose, float degrees)
    {
        pose.Turn(LidNear, 0, 0, -degrees);
        pose.Turn(LidFar, 0, 0, -degrees);
    }

    private static void Dangle(Pose pose, Dangler[] soft, float time, float length, string name)
    {
        if (soft.Length == 0) return;
        // Whole swings in each pass, so that loops close; livelier in short clips.
        var swings = MathF.Max(1, MathF.Round(length / 1.2f));
        var strength = name is "attack" or "shake" or "fastSwim" ? 1.4f : 1;
        foreach (var limb in soft)
        {
            var p = time / length * MathF.Tau * swings * MathF.Max(1, MathF.Round(limb.Rate)) + limb.Phase;
            for (var i = 0; i < limb.Bones.Length; i++)
            {
                var swing = limb.Degrees * strength * (0.6f + 0.3f * i);
                pose.Turn(limb.Bones[i], swing * 0.5f * MathF.Cos(p - i * 0.8f), swing * 0.7f * MathF.Sin(p - i * 0.8f),
                    swing * MathF.Sin(p - i * 0.9f + 1));
            }
        }
    }

    /// <summary>A value that eases from key to key.</summary>
    private static float Keyed(float t, params ReadOnlySpan<(float at, float value)> keys)
    {
        for (var i = 1; i < keys.Length; i++)
        {
            if (t <= keys[i].at) return Maths.SmoothStep(keys[i - 1].value, keys[i].value, (t - keys[i - 1].at) / (keys[i].at - keys[i - 1].at));
        }
        return keys[^1].value;
    }
}
