/*
 * Equips the kraken with four powers, each built by its own method around a component on the
 * shark's root. Whip, Tools and Crush hand that component the things it works with: killing zones,
 * and stages that hold the drawn weapons. Arm makes the tentacle mesh for whip, drill and grip
 * from a curve, while the saw is built tooth by tooth. Warning prepares a second skin texture and
 * adds the detection of enemies.
 */
using SharkTide.Content.bodies;
using SharkTide.Content.bodies.props;
using SharkTide.Content.effects;
using AnimEvent = AnimControl.AnimEvent;
using AnimID = AnimControl.AnimID;
using DeathCause = Edible.DeathCause;

namespace SharkTide.Content.player.powers;

/// <summary>Whip, drill and saw, the grip on boats, and the warning colours.</summary>
internal static class KrakenPowers
{
    /// <summary>
    /// WhipRadius and SawRadius size both the killing zone and its drawing, so the two change
    /// together. DrillLength sizes the drawing alone; the drill's zone has its own numbers in
    /// Tools.
    /// </summary>
    private const float WhipRadius = 8, DrillLength = 3.5f, SawRadius = 5.4f;
    private const int Lashes = 7;

    /// <summary>Shares of the whip's clip between which the arms are out, and the seconds that this takes.</summary>
    private const float StrokeBegins = 0.05f, StrokeEnds = 0.9f, SecondsOfStroke = 0.43f;

    private static readonly Colour skin = Colour.Hex("D9423A"), tip = Colour.Hex("FF9A6A"), sucker = Colour.Hex("FFE3C4");

    [PowerOf(SharkType.kraken)]
    private static void Whip(SharkBuilder shark)
    {
        var whip = shark.Root.Add<WhipOfChaos>();
        (whip.m_maxDuration, whip.m_whipParticle) = (4, shark.Effect("whipCracks"));
        whip.m_whipKillTrigger = shark.KillObject("WhipKillTrigger", default, WhipRadius, DeathCause.Whip).Thing;
        // The strokes last from 0.05 to 0.9 of the clip, and 0.43 seconds for that share means a
        // clip of about 0.51 seconds. If the clip or either share changes, SecondsOfStroke must
        // follow, or the drawn arms and these events drift apart.
        shark.Event(AnimID.custom3, StrokeBegins, AnimEvent.shoot);
        shark.Event(AnimID.custom3, StrokeEnds, AnimEvent.miscFX);
        // The wave is multiplied by t, so it is nil at the root and grows outwards; at t = 1 the
        // arm ends 8 out, at the edge of the killing zone.
        var arm = Arm(t => new Vector3(t, 0.13f * MathF.Sin(t * 7) * t - 0.1f * t * t, 0) * WhipRadius, 0.42f);
        var slash = Energy.Sickle(80, 0.17f);
        var light = Energy.Of("FF4A3A70", "FFC9A0C0", "FFFFFFF0");
        var wheel = new Thing("Wheel", whip.m_whipKillTrigger) { LocalPosition = default }.SeenFlat();
        foreach (var lash in Stagecraft.Entering(wheel, Lashes, SecondsOfStroke, Lash))
        {
            lash.Show(arm);
            lash.Show(slash, light, WhipRadius).LocalRotation = Maths.About(Vector3.UnitZ, -20);
        }
    }

    private static void Lash(Pose pose, int arm, float t)
    {
        pose.Turn(arm, arm % 2 * 180, 0, 0);
        // Arms are 360 / 7, about 51 degrees, apart. Odd ones count backwards, to go with their
        // half turn about X, which reverses the sense of Z. The last term sweeps from -40 to 40
        // degrees.
        pose.Turn(arm, 0, 0, (arm % 2 == 0 ? 1 : -1) * arm * 360f / Lashes + 80 * (t - 0.5f));
        // Size runs from 0.15 to 1 at mid-stroke and back. At t = 1 the sine can come out a hair
        // below zero, and without Max the root would be NaN.
        pose.Grow(arm, 0.15f + 0.85f * MathF.Sqrt(MathF.Max(0, MathF.Sin(t * MathF.PI))));
    }

    /// <summary>A tentacle along a way, with a row of suckers on both flanks.</summary>
    private static Mesh Arm(Func<float, Vector3> way, float thickness)
    {
        const int steps = 26, suckers = 11;
        float Radius(float t) => thickness * (1 - 0.85f * t);
        var (flesh, path) = (new Sculptor(), new Vector3[steps + 1]);
        for (var i = 0; i <= steps; i++) path[i] = way(i / (float)steps);
        flesh.Tube(path, 7, Radius, static t => Colour.Lerp(skin, tip, t * t));
        for (var i = 0; i < suckers; i++)
        {
            // The suckers sit from 0.2 to 0.9 of the way. One ball serves both flanks: across the
            // arm it is 1.2 times as thick as the flesh and sticks out on either side.
            var t = 0.2f + 0.07f * i;
            flesh.Ball(way(t), new Vector3(0.5f, 0.5f, 1.2f) * Radius(t), 4, 6, static _ => sucker);
        }
        return flesh.Build("tentacle");
    }

    [PowerOf(SharkType.kraken)]
    private static void Tools(SharkBuilder shark)
    {
        var tools = shark.Root.Add<KrakenVFXController>();
        var nose = new Vector3(0.5f * shark.Length, 0, 0);
        // Centred 1.3 before the nose with a radius of 2.4, the zone reaches 3.7 ahead, just past
        // the drawn point at 3.5.
        tools.m_drillCollision = shark.KillObject("DrillCollision", nose + new Vector3(1.3f, 0, 0), 2.4f, DeathCause.Drilled).Thing;
        tools.m_sawCollision = shark.KillObject("SawCollision", default, SawRadius, DeathCause.Saw).Thing;
        Drill(Stagecraft.Switchable(tools.m_drillVfx = shark.Child("Drill", nose), KrakenVFXController.Burst, KrakenVFXController.Dissolve));
        Saw(Stagecraft.Switchable(tools.m_sawVfx = shark.Child("Saw")).SeenFlat());
    }

    /// <summary>Three arms, wound to a point before the nose: eye and mouth stay free.</summary>
    private static void Drill(Thing stage)
    {
        // The factor 1 - t shrinks the winding to nothing, so all three strands meet on the axis
        // at DrillLength.
        var strand = Arm(static t => new Vector3(t * DrillLength, (1 - t) * MathF.Sin(t * 11), (1 - t) * MathF.Cos(t * 11)), 0.36f);
        for (var i = 0; i < 3; i++) stage.Show(strand).Spinning(new Vector3(1000, 0, 0)).LocalRotation = Maths.About(Vector3.UnitX, 120 * i);
        var wake = Energy.Sleeve((1.2f * DrillLength, 0, 1), (0.6f * DrillLength, 0.95f, 1), (0.4f, 1.7f, 0.8f), (-0.7f, 2.4f, 0));
        stage.Show(wake, Energy.Of("FFFFFF00", "BFF4FF50", "FFFFFFB0").Banded(1, 5, 2, 7).Stirred(0.3f, 1, 1, 1));
    }

    private static void Saw(Thing stage)
    {
        const int teeth = 14;
        var blade = new MeshMaker();
        for (var i = 0; i < teeth; i++)
        {
            // Share counts in teeth, here about 25.7 degrees each. The tip at -0.15 lies some 4
            // degrees behind the tooth's own root, which hooks it towards the negative spin below.
            int At(float share, float radius, Colour colour) =>
                blade.Corner(Vector3.Transform(Vector3.UnitX * radius, Maths.About(Vector3.UnitZ, (i + share) * 360 / teeth)), colour);
            blade.Triangle(At(0, 0.8f, skin), At(-0.15f, 1.08f, Colour.White), At(1, 0.8f, Colour.Hex("7E1B3A")));
        }
        stage.Show(blade.Build("saw"), Glows.Paint, SawRadius).Spinning(new Vector3(0, 0, -500));
        var blur = Energy.Fan(360, (0.35f, 0, 0), (0.66f, 0.7f, 0.6f), (0.78f, 1, 1), (0.85f, 0, 1));
        stage.Show(blur, Energy.Of("7E1B3AE0", "E0443AFF", "FFE3C4FF").Banded(0.55f, 2, 5, -9), SawRadius, new Vector3(0, 0, -0.1f));
        stage.Shed("sawSparks");
    }

    [PowerOf(SharkType.kraken)]
    private static void Crush(SharkBuilder shark)
    {
        var grip = shark.Root.Add<CheckCrushBoat>().m_grip = shark.Child("Grip");
        grip.On = false;
        var hook = Arm(static t => new Vector3(1.7f * MathF.Sin(t * 4.2f) * (0.4f + t), 6.2f * MathF.Sin(t * 2.05f), -2 * MathF.Sin(t * 2.6f)), 0.5f);
        var arms = Stagecraft.Entering(grip, 4, 0.9f, static (pose, arm, t) =>
        {
            pose.Move(arm, new Vector3(0.8f * arm - 3, -3.4f, 0));
            // The outer arms swing from -22 to -2 degrees while the inner two tremble by 4 either
            // way.
            pose.Turn(arm, 0, arm < 2 ? 180 : 0, arm is 0 or 3 ? -22 + 20 * t : 4 * MathF.Sin(t * 40));
            // Full size is reached at t = 0.2; from 0.6 on the arms draw in to 0.75, as a squeeze.
            pose.Grow(arm, MathF.Min(0.2f + 4 * t, 1) - 0.25f * Maths.Between(0.6f, 1, t));
        });
        foreach (var arm in arms) arm.Show(hook);
    }

    /// <summary>Yellow with blue rings: keep away.</summary>
    [PowerOf(SharkType.kraken)]
    private static void Warning(SharkBuilder shark)
    {
        SkinPowers.AddPaint(shark).m_materialInterpolationDuration = 0.8f;
        // The product of sines peaks in the middle of each cell and is nil at its borders, so the
        // band from 0.45 to 0.8 closes into a ring.
        shark.Skin.Material!.Set("_NewTex",
            SkinPowers.Flank("FFC81E", "FFF4C0", "1440FF", static (x, y) => MathF.Abs(MathF.Sin(x * 40) * MathF.Sin(y * 24)) is > 0.45f and < 0.8f));
        shark.Root.Add<KrakenEnemyDetection>();
    }
}
