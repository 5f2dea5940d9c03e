/*
 * Gives each role its set of named clips and holds the poses most of them are made of. Make picks
 * a list by role, and Of wraps each pose method so that it is given t from 0 to 1 whatever the
 * clip's length. The methods keep no state: a pose follows from t alone. Small ones such as Kick,
 * Arms, Step and Stroke move some limbs, and larger ones build on them or on each other, as Drink
 * does on Lounge. Looped clips have to end in the pose they began with, so their waves run through
 * whole turns.
 */
using static SharkTide.Content.bodies.people.PersonMaker;

namespace SharkTide.Content.bodies.people;

/// <summary>How people swim, walk, panic and dance. t runs from 0 to 1 over each clip.</summary>
public static partial class PersonClips
{
    /// <summary>
    /// Dividing by the length is what lets one method serve clips of different speed, as Panic does
    /// at 0.5 and at 1.2. The length must not be 0.
    /// </summary>
    private static Clip Of(string name, float length, Wrap wrap, Action<Pose, float> set, params ClipEvent[] events) =>
        new(name, length, wrap, (pose, time) => set(pose, time / length), events);

    /// <summary>
    /// Roles that share a list are told apart again inside it, as Rider and Dangler are. A clip
    /// name means different things by role: "custom0" is a dance for a sailor, but a scratch for
    /// the tube man. Roles without a list of their own, Bather and Singer among them, fall to the
    /// last one. There, going from swimming to wading is Lie run backwards.
    /// </summary>
    public static ClipSet Make(Rig rig, Role role) => new(rig, role switch
    {
        Role.Diver or Role.SpearDiver =>
        [
            Of("swim", 1.2f, Wrap.Loop, Dive), Of("idle", 2, Wrap.Loop, Tread),
            Of("attack", 0.7f, Wrap.Once, role == Role.Diver ? Strike : ShootLying),
            Of("shake", 0.4f, Wrap.Loop, Shake), Of("die", 1.2f, Wrap.Once, Die),
        ],
        Role.Caged or Role.Castaway =>
        [
            Of("idle", 2, Wrap.Loop, role == Role.Caged ? Tread : CallForHelp),
            Of("swim", 0.7f, Wrap.Loop, role == Role.Caged ? Dive : Paddle),
            Of("custom0", 0.7f, Wrap.Loop, Panic), Of("custom1", 0.8f, Wrap.Loop, Flounder), Of("die", 1.2f, Wrap.Once, Die),
        ],
        Role.CagedGunner =>
        [
            Of("idle", 2, Wrap.Loop, Guard), Of("swim", 2, Wrap.Loop, Guard), Of("attack", 0.7f, Wrap.Once, ShootUpright),
            Of("die", 1.2f, Wrap.Once, Die),
        ],
        Role.Fisherman or Role.Sailor =>
        [
            Of("idle", 4, Wrap.Loop, role == Role.Sailor ? LookOut : Fish), Of("custom0", 1.6f, Wrap.Once, Dance),
            Of("custom1", 2, Wrap.Once, Sick), Of("custom2", 1.2f, Wrap.Once, Panic), Of("swim", 0.9f, Wrap.Loop, Flounder),
            Of("fall", 1, Wrap.Once, Fall), Of("die", 1.2f, Wrap.Once, Die),
        ],
        Role.Gunner => [Of("idle", 3, Wrap.Loop, ManGun), Of("die", 1.2f, Wrap.Once, Die)],
        Role.Finner =>
        [
            Of("idle", 3, Wrap.Loop, Stand), Of("custom0", 0.5f, Wrap.Loop, Panic), Of("custom1", 0.9f, Wrap.Loop, Threaten),
            Of("custom2", 1.1f, Wrap.Loop, Chop), Of("attack", 0.5f, Wrap.Once, Chop), Of("die", 1.2f, Wrap.Once, Die),
        ],
        Role.Surfer =>
        [
            Of("swim", 2.2f, Wrap.Loop, Surf), Of("panicSwim", 0.7f, Wrap.Loop, Wobble), Of("walk", 1.1f, Wrap.Loop, CarryBoard),
            Of("die", 1.2f, Wrap.Once, Die),
        ],
        Role.Lover =>
        [
            Of("leanLeft", 3, Wrap.Loop, static (p, t) => Cuddle(p, t, 1)),
            Of("leanRight", 3, Wrap.Loop, static (p, t) => Cuddle(p, t, -1)),
            Of("panic", 0.8f, Wrap.Loop, Flounder),
        ],
        Role.Rider or Role.Dangler =>
            [Of("swim", 1.6f, Wrap.Loop, role == Role.Rider ? Straddle : Dangle), Of("die", 1.2f, Wrap.Once, Die)],
        Role.Flyer => [Of("swim", 1, Wrap.Loop, Fly), Of("die", 1.2f, Wrap.Once, Die)],
        Role.TubeMan =>
        [
            Of("swim", 4, Wrap.Loop, Lounge), Of("idle", 3, Wrap.Once, Drink), Of("custom0", 2, Wrap.Once, Scratch),
            Of("shake", 0.4f, Wrap.Loop, Shake), Of("die", 1.2f, Wrap.Once, Die),
        ],
        _ =>
        [
            Of("swim", 1.3f, Wrap.Loop, Crawl), Of("panicSwim", 0.6f, Wrap.Loop, Splash), Of("wade", 1.5f, Wrap.Loop, Wade),
            Of("walk", 1.1f, Wrap.Loop, Walk), Of("run", 0.6f, Wrap.Loop, Run),
            Of("transitionSwimToWade", 0.6f, Wrap.Once, static (p, t) => Lie(p, 1 - t)),
            Of("transitionWadeToSwim", 0.6f, Wrap.Once, Lie),
            Of("transitionWadeToWalk", 0.4f, Wrap.Once, static (p, t) => Stand(p, t * 0.2f)),
            Of("custom0", 3, Wrap.Loop, Stand), Of("custom1", 2.4f, Wrap.Loop, Wave), Of("custom2", 0.8f, Wrap.Loop, Panic),
            Of("idle", 1.6f, Wrap.Loop, role == Role.Singer ? Sing : Dance), Of("shake", 1, Wrap.Loop, Pray),
            Of("shoot", 0.9f, Wrap.Once, Throw), Of("die", 1.2f, Wrap.Once, Die),
        ],
    });

    // ---- in the water

    private static void Crawl(Pose pose, float t)
    {
        var p = t * MathF.Tau;
        pose.Turn(Hips, 10 * MathF.Sin(p), 0, -80);
        pose.Turn(Head, 0, 0, 55);
        Stroke(pose, ArmNear, HandNear, p);
        // Half a turn behind the near arm, so one pulls while the other comes over.
        Stroke(pose, ArmFar, HandFar, p + MathF.PI);
        // Three kicks to one round of the arms.
        Kick(pose, p * 3, 20);
    }

    /// <summary>
    /// From ahead down and back through the water, then over it. The arm rests ahead and beside the body, and goes bent past what lies between:
    /// two straight ones, one up and one down, would be a stick through the swimmer.
    /// </summary>
    private static void Stroke(Pose pose, int arm, int hand, float p)
    {
        // Only one of the two is above 0 at a time: low while the arm is under water, high while
        // it comes over. They bend the hand 35 degrees one way and 95 the other.
        var (low, high) = (MathF.Max(0, MathF.Sin(p)), MathF.Max(0, -MathF.Sin(p)));
        // One even turn backwards, from 180 through 90 and 0 to -180, which is 180 again. The
        // added wave slows it near 180 and 0, where the arm rests, and hurries it in between, to
        // nearly twice the even speed.
        pose.Turn(arm, 0, 0, 180 - p * Maths.ToDegrees + 24 * MathF.Sin(2 * p));
        pose.Turn(hand, 0, 0, 35 * low - 95 * high);
    }

    /// <summary>
    /// Takes strokes and kick from Crawl, but turns hips and head differently, for a swimmer who
    /// struggles.
    /// </summary>
    private static void Splash(Pose pose, float t)
    {
        var p = t * MathF.Tau;
        Crawl(pose, t);
        pose.Turn(Head, 0, 25 * MathF.Sin(p), 8);
        pose.Turn(Hips, 8 * MathF.Sin(p * 2), 0, 10);
    }

    /// <summary>
    /// Also the base of Strike and ShootLying, so a change here shows in the divers' attacks.
    /// </summary>
    private static void Dive(Pose pose, float t)
    {
        var p = t * MathF.Tau;
        pose.Turn(Hips, 4 * MathF.Sin(p), 0, -78 + 3 * MathF.Sin(p));
        pose.Turn(Head, 0, 0, 52);
        Arms(pose, 130, 130);
        pose.Turn(HandNear, 0, 0, 25);
        pose.Turn(HandFar, 0, 0, 25);
        Kick(pose, p, 30);
    }

    private static void Tread(Pose pose, float t)
    {
        var p = t * MathF.Tau;
        pose.Turn(Hips, 0, 0, -12);
        pose.Move(Hips, new Vector3(0, 0.03f * MathF.Sin(p), 0));
        // The swing is mirrored along with the arms, so both spread and close together.
        pose.Turn(ArmNear, 30 + 12 * MathF.Sin(p * 2), 0, 38);
        pose.Turn(ArmFar, -30 - 12 * MathF.Sin(p * 2), 0, 38);
        Kick(pose, p * 2, 22);
    }

    private static void Lie(Pose pose, float t)
    {
        // Ends with hips at -80 and head at 55, as Crawl begins, so these do not jump when
        // swimming takes over. Only the hips are eased; head and arms move evenly.
        pose.Turn(Hips, 0, 0, -80 * Maths.SmoothStep(0, 1, t));
        pose.Turn(Head, 0, 0, 55 * t);
        Arms(pose, 60 * t, 120 * t);
    }

    private static void Straddle(Pose pose, float t)
    {
        var bounce = MathF.Sin(t * 2 * MathF.Tau);
        pose.Turn(Hips, 0, 0, -14 + 3 * bounce);
        pose.Turn(Head, 0, 18 * MathF.Sin(t * MathF.Tau), 12);
        pose.Turn(LegNear, 16, 0, 78);
        pose.Turn(LegFar, -16, 0, 78);
        pose.Turn(FootNear, 0, 0, -75);
        pose.Turn(FootFar, 0, 0, -75);
        // The arms give back what the hips tip: -14 + 3 and 78 - 3 come to 64, as they do at any
        // bounce, so the hands stay steady.
        Arms(pose, 78 - 3 * bounce, 78 - 3 * bounce);
    }

    private static void Dangle(Pose pose, float t)
    {
        var kick = MathF.Sin(t * 2 * MathF.Tau);
        pose.Turn(Hips, 0, 0, 8);
        pose.Turn(LegNear, 6, 0, 66);
        pose.Turn(LegFar, -6, 0, 66);
        // The feet swing against each other around -55, twice a clip.
        pose.Turn(FootNear, 0, 0, -55 + 28 * kick);
        pose.Turn(FootFar, 0, 0, -55 - 28 * kick);
        pose.Turn(ArmNear, 18, 0, 135 + 18 * MathF.Sin(t * MathF.Tau));
        pose.Turn(ArmFar, -18, 0, 150);
    }

    /// <summary>
    /// The resting pose that Drink and Scratch start from.
    /// </summary>
    private static void Lounge(Pose pose, float t)
    {
        var p = t * MathF.Tau;
        pose.Turn(Hips, 0, 0, 42 + 2 * MathF.Sin(p));
        pose.Turn(Head, 0, 0, -26);
        pose.Turn(LegNear, -8, 0, 45 + 5 * MathF.Sin(p));
        pose.Turn(LegFar, 8, 0, 45 - 5 * MathF.Sin(p));
        pose.Turn(FootNear, 0, 0, -35);
        pose.Turn(FootFar, 0, 0, -35);
        pose.Turn(ArmNear, 62, 0, 10);
        pose.Turn(ArmFar, -62, 0, 10);
    }

    private static void Drink(Pose pose, float t)
    {
        Lounge(pose, t);
        // 0 at both ends and 1 at half time. What follows is scaled by it, so the sip starts from
        // the lounging pose and comes back to it.
        var up = MathF.Sin(t * MathF.PI);
        pose.Turn(ArmNear, -40 * up, 0, 110 * up);
        pose.Turn(HandNear, 0, 0, 70 * up);
        pose.Turn(Head, 0, 0, 18 * up);
    }

    private static void Scratch(Pose pose, float t)
    {
        Lounge(pose, t);
        var on = MathF.Sin(t * MathF.PI);
        pose.Turn(ArmNear, -50 * on, 0, 20 * on);
        // About six scratches, not a whole number; that does no harm, since the factor is 0 when
        // the clip ends.
        pose.Turn(HandNear, 0, 0, (70 + 12 * MathF.Sin(t * 40)) * on);
    }

    // ---- on the ground

    private static void Stand(Pose pose, float t)
    {
        var p = t * MathF.Tau;
        pose.Turn(Chest, 0, 4 * MathF.Sin(p), 1.5f * MathF.Sin(p * 2));
        // The head runs a little ahead of the chest, so he looks before he turns.
        pose.Turn(Head, 0, 16 * MathF.Sin(p + 0.5f), 0);
        pose.Turn(ArmNear, 6, 0, 4 * MathF.Sin(p));
        pose.Turn(ArmFar, -6, 0, -4 * MathF.Sin(p));
    }

    private static void Wave(Pose pose, float t)
    {
        Stand(pose, t);
        pose.Turn(ArmNear, 150, 0, 0);
        // Four waves of the hand while the body sways once.
        pose.Turn(HandNear, 26 * MathF.Sin(t * MathF.Tau * 4), 0, 0);
    }

    /// <summary>
    /// The stride all walking is built on. p is the phase in radians, one round for two steps;
    /// stride, knee and arms are degrees, and arms is 0 when the caller places them himself.
    /// </summary>
    private static void Step(Pose pose, float p, float stride, float knee, float arms)
    {
        pose.Turn(LegNear, 0, 0, stride * MathF.Sin(p));
        pose.Turn(LegFar, 0, 0, -stride * MathF.Sin(p));
        // The knee bends only while its leg swings forward, when the cosine is positive, and the
        // other half a round later. The 4 degrees keep it from going quite straight.
        pose.Turn(FootNear, 0, 0, -knee * MathF.Max(0, MathF.Cos(p)) - 4);
        pose.Turn(FootFar, 0, 0, -knee * MathF.Max(0, -MathF.Cos(p)) - 4);
        pose.Turn(ArmNear, 6, 0, -arms * MathF.Sin(p));
        pose.Turn(ArmFar, -6, 0, arms * MathF.Sin(p));
        // Highest when the legs pass each other, at p = 0, and lowest when they are furthest
        // apart, so twice a round.
        pose.Move(Hips, new Vector3(0, 0.018f * MathF.Cos(p * 2), 0));
    }

    private static void Walk(Pose pose, float t)
    {
        Step(pose, t * MathF.Tau, 27, 38, 24);
        pose.Turn(Chest, 0, 6 * MathF.Sin(t * MathF.Tau), 0);
    }

    private static void Run(Pose pose, float t)
    {
        Step(pose, t * MathF.Tau, 48, 80, 40);
        pose.Turn(Chest, 0, 9 * MathF.Sin(t * MathF.Tau), -14);
        // Arms up in the air: it is that kind of running.
        pose.Turn(ArmNear, 150 + 14 * MathF.Sin(t * MathF.Tau * 2), 0, 45 * MathF.Sin(t * MathF.Tau));
        pose.Turn(ArmFar, -150 + 14 * MathF.Sin(t * MathF.Tau * 2), 0, -45 * MathF.Sin(t * MathF.Tau));
        pose.Turn(Head, 0, 14 * MathF.Sin(t * MathF.Tau), 8);
    }

    /// <summary>
    /// Short steps, with the arms held out to the sides and swept together.
    /// </summary>
    private static void Wade(Pose pose, float t)
    {
        Step(pose, t * MathF.Tau, 20, 24, 0);
        pose.Turn(ArmNear, 62, 20 * MathF.Sin(t * MathF.Tau), 0);
        pose.Turn(ArmFar, -62, 20 * MathF.Sin(t * MathF.Tau), 0);
    }

    /// <summary>
    /// Also the base of Shake, Fall and Die. The odd offsets of 1 put head and far arm out of step
    /// with the rest.
    /// </summary>
    private static void Panic(Pose pose, float t)
    {
        var p = t * MathF.Tau;
        pose.Turn(Chest, 0, 14 * MathF.Sin(p), 5 * MathF.Sin(p * 2));
        pose.Turn(Head, 0, 30 * MathF.Sin(p + 1), 6);
        pose.Turn(ArmNear, 150 + 24 * MathF.Sin(p * 2), 0, 42 + 20 * MathF.Sin(p));
        pose.Turn(ArmFar, -150 + 24 * MathF.Sin(p * 2 + 1), 0, -42 + 20 * MathF.Sin(p));
        Kick(pose, p, 12);
    }

    private static void Dance(Pose pose, float t)
    {
        var p = t * MathF.Tau * 2;
        pose.Turn(Hips, 6 * MathF.Sin(p), 18 * MathF.Sin(p), 0);
        pose.Turn(Chest, -9 * MathF.Sin(p), -22 * MathF.Sin(p), 0);
        // Moves between 0 and -0.07, so the dancer dips but does not rise off the ground.
        pose.Move(Hips, new Vector3(0, -0.035f + 0.035f * MathF.Cos(p * 2), 0));
        pose.Turn(ArmNear, 70 - 40 * MathF.Sin(p), 0, 20);
        pose.Turn(ArmFar, -70 - 40 * MathF.Sin(p), 0, 20);
        pose.Turn(HandNear, 0, 0, 60);
        pose.Turn(HandFar, 0, 0, 60);
        // Each leg takes its own half of the beat, so one lifts while the other stands.
        pose.Turn(LegNear, 0, 0, 12 * MathF.Max(0, MathF.Sin(p)));
        pose.Turn(LegFar, 0, 0, 12 * MathF.Max(0, -MathF.Sin(p)));
        pose.Turn(Head, 0, 0, 6 * MathF.Cos(p * 2));
    }

    private static void Pray(Pose pose, float t)
    {
        var p = t * MathF.Tau;
        pose.Turn(Chest, 0, 0, -12 + 5 * MathF.Sin(p * 2));
        pose.Turn(ArmNear, -18, 0, 58);
        pose.Turn(ArmFar, 18, 0, 58);
        pose.Turn(HandNear, 16, 0, 62);
        pose.Turn(HandFar, -16, 0, 62);
        pose.Turn(FootNear, 0, 0, -70);
        pose.Turn(FootFar, 0, 0, -70);
        // Belongs to the folded feet above: with the legs bent at the knee, the body has to come
        // down by as much for the knees to reach the ground.
        pose.Move(Hips, new Vector3(0, -0.25f, 0));
    }

    private static void Sick(Pose pose, float t)
    {
        // Bends over and comes up again. The near arm gains the same 46 degrees the chest leans,
        // so the two cancel out, and its 25 and the hand's 40 are those of Fish. The trembling is
        // scaled by this too and dies away at the end.
        var over = MathF.Sin(t * MathF.PI);
        pose.Turn(Chest, 0, 0, -46 * over + 4 * over * MathF.Sin(t * 50));
        pose.Turn(Head, 0, 0, -8 * over);
        // He keeps hold of his rod: it stands as it does when he fishes, or it would go through the deck.
        Arms(pose, 25 + 46 * over, 80 * over);
        pose.Turn(HandNear, 0, 0, 40);
    }

    private static void Fall(Pose pose, float t)
    {
        Panic(pose, t * 2);
        // One whole somersault, eased, that ends upright; meanwhile the panic runs through twice.
        pose.Turn(Hips, 0, 0, -360 * Maths.SmoothStep(0, 1, t));
    }

    // ---- arms of all kinds

    private static void Strike(Pose pose, float t)
    {
        Dive(pose, t);
        var stab = Contour.Bump(t, 0.5f, 0.22f);
        // Drawn back 50 degrees early on, then thrust 60 the other way around half time.
        pose.Turn(ArmNear, 0, 0, 60 * stab - 50 * Contour.Bump(t, 0.2f, 0.2f));
        pose.Turn(HandNear, 0, 0, 30 - 55 * stab);
        pose.Turn(Chest, 0, -16 * stab, 0);
    }

    private static void Throw(Pose pose, float t)
    {
        // Two bumps, one after the other: chest and arm wind up with the first and go the opposite
        // way with the second, when a leg swings along.
        var back = Contour.Bump(t, 0.3f, 0.3f);
        var away = Contour.Bump(t, 0.62f, 0.2f);
        pose.Turn(Chest, 0, 24 * back - 28 * away, 8 * back - 12 * away);
        pose.Turn(ArmNear, 20, 0, -120 * back + 110 * away);
        pose.Turn(LegNear, 0, 0, 16 * away);
    }

    private static void Shake(Pose pose, float t)
    {
        Panic(pose, t);
        pose.Turn(Hips, 0, 20 * MathF.Sin(t * MathF.Tau), 0);
    }

    private static void Die(Pose pose, float t)
    {
        var limp = Maths.SmoothStep(0, 1, t);
        // The panic's time runs forward, slows and goes back to 0: at half time it is 0.25, at the
        // end 0 again. So the struggling stops while the hips tip over by 85 degrees.
        Panic(pose, t * (1 - limp));
        pose.Turn(Hips, 0, 0, -85 * limp);
    }

    /// <summary>
    /// Sets only the swing forward and back. To spread an arm sideways as well, callers turn it
    /// once more, as Threaten does.
    /// </summary>
    private static void Arms(Pose pose, float near, float far)
    {
        pose.Turn(ArmNear, 0, 0, near);
        pose.Turn(ArmFar, 0, 0, far);
    }

    /// <summary>
    /// p is in radians and needs a whole number of rounds over a looped clip. The legs go against
    /// each other.
    /// </summary>
    private static void Kick(Pose pose, float p, float degrees)
    {
        pose.Turn(LegNear, 0, 0, degrees * MathF.Sin(p));
        pose.Turn(LegFar, 0, 0, -degrees * MathF.Sin(p));
        // Lies between 0 and -degrees, so a knee bends one way only; for 20 it goes from 0 to -20.
        // It trails the leg by one radian, which makes the kick run down like a whip.
        pose.Turn(FootNear, 0, 0, -degrees * 0.5f * (1 + MathF.Sin(p - 1)));
        pose.Turn(FootFar, 0, 0, -degrees * 0.5f * (1 - MathF.Sin(p - 1)));
    }
}
