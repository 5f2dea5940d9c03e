/*
 * Poses people by role or trade, from surfing and calling for help to fishing, chopping and
 * shooting. Each method sets joints for one moment t, and Make, in the other half of the class,
 * ties them to clip names and lengths. They lean on that half for shared motion such as Kick,
 * Arms, Step, Stand and Dive. Several start from a whole pose and then turn single joints further:
 * Wobble from Surf, ShootUpright from Guard, ShootLying from Dive.
 */
using static SharkTide.Content.bodies.people.PersonMaker;

namespace SharkTide.Content.bodies.people;

/// <summary>What only some people do.</summary>
public static partial class PersonClips
{
    /// <summary>
    /// Counts in whole turns, not radians: Sin(0.25f) is 1. With a whole multiple of t a motion
    /// ends where it began, so a loop closes without a jump.
    /// </summary>
    private static float Sin(float t) => MathF.Sin(t * MathF.Tau);

    // ---- in trouble

    /// <summary>Upright in the water, slapping it.</summary>
    private static void Flounder(Pose pose, float t)
    {
        pose.Move(Hips, new Vector3(0, 0.12f + 0.07f * Sin(2 * t), 0));
        pose.Turn(Head, 0, 30 * Sin(t), 14);
        // The arms have mirrored middles but the same swing, so they slap in turn: when the near
        // one is at 165, the far one is at -75.
        pose.Turn(ArmNear, 120 + 45 * Sin(2 * t), 0, 40);
        pose.Turn(ArmFar, -120 + 45 * Sin(2 * t), 0, -40);
        // Kick wants radians, unlike Sin above, hence the Tau.
        Kick(pose, 2 * t * MathF.Tau, 32);
    }

    private static void CallForHelp(Pose pose, float t)
    {
        pose.Move(Hips, new Vector3(0, 0.05f * Sin(t), 0));
        pose.Turn(Head, 0, 25 * Sin(t), 6);
        // Only this arm waves, three times a clip between 125 and 165 degrees; the other stays out
        // at the side.
        pose.Turn(ArmNear, 145 + 20 * Sin(3 * t), 0, 0);
        pose.Turn(ArmFar, -70, 0, 20);
        Kick(pose, 2 * t * MathF.Tau, 20);
    }

    /// <summary>As fast as one gets along in a life belt.</summary>
    private static void Paddle(Pose pose, float t)
    {
        pose.Turn(Hips, 0, 0, -32);
        pose.Turn(Head, 0, 20 * Sin(t), 28);
        // One full turn each, half a turn apart. At t = 1 both are 360 degrees from where they
        // started, which is the same pose, so the loop closes.
        Arms(pose, -360 * t, 180 - 360 * t);
        Kick(pose, 2 * t * MathF.Tau, 36);
    }

    // ---- at play

    private static void Surf(Pose pose, float t)
    {
        const float deck = 1.04f;
        // Board and hips both take this swell, so the surfer rises with the board and does not
        // sink into it.
        var swell = 0.05f * Sin(t);
        pose.Move(Ride, new Vector3(0, deck + swell, 0));
        // A quarter turn ahead of the swell: the tilt is greatest, 8 degrees, while the board
        // rises through the middle.
        pose.Turn(Ride, 0, 0, 5 + 3 * Sin(t + 0.25f));
        pose.Move(Hips, new Vector3(0, deck - 0.1f + swell, 0));
        pose.Turn(Hips, 0, 55, 0);
        pose.Turn(Chest, 8 * Sin(t), 0, -14);
        pose.Turn(Head, 0, -35, 10);
        // The side mirrors how far legs and arms are spread. The swing of the arms is not
        // mirrored, so one goes up as the other goes down.
        foreach (var (leg, foot, arm, side) in (ReadOnlySpan<(int, int, int, int)>)[(LegNear, FootNear, ArmNear, 1), (LegFar, FootFar, ArmFar, -1)])
        {
            pose.Turn(leg, side * 20, 0, 26);
            pose.Turn(foot, 0, 0, -46);
            pose.Turn(arm, side * 72 + 12 * Sin(t), 0, 0);
        }
    }

    private static void Wobble(Pose pose, float t)
    {
        Surf(pose, t);
        pose.Turn(Chest, 16 * Sin(t), 0, 10);
        pose.Turn(ArmNear, 50 + 35 * Sin(2 * t), 0, 0);
        pose.Turn(ArmFar, -50 + 35 * Sin(2 * t), 0, 0);
    }

    private static void CarryBoard(Pose pose, float t)
    {
        // Stride and knee are those of Walk, but the arms get no swing because they are up at the
        // board.
        Step(pose, t * MathF.Tau, 27, 38, 0);
        pose.Move(Ride, new Vector3(0, 1.88f, 0));
        pose.Turn(ArmNear, 158, 0, 0);
        pose.Turn(ArmFar, -158, 0, 0);
    }

    /// <summary>Sits, swings its legs, and leans to the one at its side.</summary>
    private static void Cuddle(Pose pose, float t, int side)
    {
        // Side is 1 or -1 and mirrors the whole lean; it also picks which arm reaches out and
        // which stays close.
        pose.Turn(Chest, side * (6 + 3 * Sin(t)), 0, 0);
        pose.Turn(Head, side * 8, -side * (18 + 10 * Sin(t)), 0);
        pose.Turn(side > 0 ? ArmFar : ArmNear, -side * 70, 0, -30);
        pose.Turn(side > 0 ? ArmNear : ArmFar, side * 15, 0, 20);
        pose.Turn(LegNear, 0, 0, 80);
        pose.Turn(LegFar, 0, 0, 80);
        pose.Turn(FootNear, 0, 0, -65 + 20 * Sin(2 * t));
        pose.Turn(FootFar, 0, 0, -65 - 20 * Sin(2 * t));
    }

    private static void Sing(Pose pose, float t)
    {
        pose.Turn(Hips, 7 * Sin(t), 10 * Sin(t), 0);
        pose.Turn(Chest, -10 * Sin(t), 0, 6);
        pose.Turn(Head, 0, 0, 8 + 6 * Sin(2 * t));
        pose.Turn(ArmNear, 0, -35, 55);
        pose.Turn(HandNear, 0, 0, 75);
        pose.Turn(ArmFar, -100 - 25 * Sin(t), 0, 10);
        // Max cuts off the lower half of the wave, so the foot taps twice a clip and rests in
        // between.
        pose.Turn(LegNear, 12, 0, 12 * MathF.Max(0, Sin(2 * t)));
    }

    private static void Fly(Pose pose, float t)
    {
        pose.Turn(Hips, 0, 15, -38 + 4 * Sin(t));
        pose.Turn(Head, 0, 20 + 15 * Sin(t), 30);
        Arms(pose, 55 + 8 * Sin(t), 140);
        Kick(pose, 2 * t * MathF.Tau, 22);
    }

    // ---- at work

    private static void Fish(Pose pose, float t)
    {
        var tug = Contour.Bump(t, 0.7f, 0.08f);
        // The same tug pulls chest and near arm, so the body gives along with the rod.
        pose.Turn(Chest, 0, 0, 2 * Sin(t) + 9 * tug);
        pose.Turn(Head, 0, 14 * Sin(t), -8);
        Arms(pose, 25 + 10 * tug, 40);
        pose.Turn(HandNear, 0, 0, 40);
        pose.Turn(HandFar, 30, 0, 40);
    }

    /// <summary>Now and then a hand goes up to shade the eyes.</summary>
    private static void LookOut(Pose pose, float t)
    {
        Stand(pose, t);
        // Doubled and capped at 1, so the hand stays fully up for as long as the bump is above one
        // half.
        var up = MathF.Min(1, 2 * Contour.Bump(t, 0.5f, 0.4f));
        pose.Turn(Chest, 0, 25 * Sin(t), 0);
        pose.Turn(ArmNear, 0, 0, 115 * up);
        pose.Turn(HandNear, 0, 0, 65 * up);
    }

    private static void ManGun(Pose pose, float t)
    {
        pose.Turn(Chest, 0, 8 * Sin(t), -16 + 2 * Sin(2 * t));
        pose.Turn(Head, 0, 14 * Sin(t), -6);
        Arms(pose, 68, 68);
        pose.Turn(LegNear, 0, 0, -16);
        pose.Turn(LegFar, 0, 0, 18);
    }

    private static void Threaten(Pose pose, float t)
    {
        pose.Move(Hips, new Vector3(0, -0.04f + 0.02f * Sin(2 * t), 0));
        pose.Turn(Chest, 0, 10 * Sin(t), -8);
        Arms(pose, 140 + 12 * Sin(2 * t), 50);
        pose.Turn(ArmNear, 20, 0, 0);
        pose.Turn(LegNear, 0, 0, -20);
        pose.Turn(LegFar, 0, 0, 22);
    }

    /// <summary>The blade comes down at half time.</summary>
    private static void Chop(Pose pose, float t)
    {
        // Falls from t = 0.35 to about 0.52, stays down until 0.65, and is up again at 1. Starting
        // and ending at 0 lets the same chop serve as a loop and as a single blow. The arm goes
        // from 160 to 50 degrees.
        var down = Maths.SmoothStep(0, 1, (t - 0.35f) * 6) * (1 - Maths.SmoothStep(0, 1, (t - 0.65f) / 0.35f));
        pose.Turn(Chest, 0, 0, 8 - 42 * down);
        Arms(pose, 160 - 110 * down, 40);
        pose.Turn(ArmNear, 15, 0, 0);
        pose.Turn(LegNear, 0, 0, -16);
        pose.Turn(LegFar, 0, 0, 18);
    }

    /// <summary>
    /// Serves the caged gunner as both idle and swim, and is the base that ShootUpright adds its
    /// recoil to.
    /// </summary>
    private static void Guard(Pose pose, float t)
    {
        Arms(pose, 90, 70);
        pose.Turn(HandFar, 40, 0, 15);
        Kick(pose, 2 * t * MathF.Tau, 18);
    }

    private static void ShootUpright(Pose pose, float t)
    {
        Guard(pose, t);
        pose.Turn(Chest, 0, 0, 14 * Recoil(t));
    }

    private static void ShootLying(Pose pose, float t)
    {
        Dive(pose, t);
        // The half sine is 0 at both ends, so the aim rises out of the diving pose and returns to
        // it; the recoil comes on top.
        pose.Turn(ArmNear, 0, 0, 13 * MathF.Sin(t * MathF.PI) + 22 * Recoil(t));
    }

    /// <summary>Spears leave at half time.</summary>
    private static float Recoil(float t) => Contour.Bump(t, 0.65f, 0.15f);
}
