using AnimID = AnimControl.AnimID;
using Player = ZELK.Player;
using Style = ScreenMessage.EPresetStyle;

/// <summary>What the powers of all sharks do alike: their charge, their pose, and what the screen says of them.</summary>
public static class Powers
{
    /// <summary>The sound sources on a shark's root, in their order.</summary>
    public const int MouthVoice = 0, DangerVoice = 1, RoarVoice = 2, LoopVoice = 3, ToolVoice = 4, Voices = 5;

    /// <summary>Units a second at which most words rise.</summary>
    public const float SlowRise = 0.5f;

    public static void Charge(float amount) { if (UIHudManager.Instance.OrNone() is { } hud) hud.AbilityAmount += amount; }
    public static void EmptyCharge() { if (UIHudManager.Instance.OrNone() is { } hud) hud.AbilityAmount = 0; }

    /// <summary>Bursts a creature in the eater's name, and shows what it has paid.</summary>
    public static void Burst(Edible victim, Eater? eater, Vector3 at, float processTime = 0)
    {
        var kills = new KillAccumulator(at, processTime, false);
        victim.OnBitten(eater, Edible.KillStyle.instagibs, kills);
        kills.ProcessKills(true);
    }

    /// <summary>Lets a copy of the stars circle somebody who was knocked out.</summary>
    public static Thing? ShowStars(Thing? template, Edible stunned, float seconds)
    {
        if (!template.Alive()) return null;
        var stars = Templates.Make(template, stunned.Thing.Position);
        stars.Get<StunStars>()?.Init(seconds, stunned.Thing);
        return stars;
    }

    /// <summary>Holds the shooting pose of land or water. Tells whether it was that of the land.</summary>
    public static bool PlayShootPose(Player shark, AnimID inWater)
    {
        if (shark.animControl.OrNone() is not { } clips) return shark.isBeached;
        clips.PlaySimpleLoop(AnimControl.State.shoot, shark.isBeached ? AnimID.custom1 : inWater);
        if (shark.isBeached) clips.SetLocalRateScale(clips.m_beachedAnimationSpeed * shark.MovementControl!.m_walkSpeedMultiplier);
        return shark.isBeached;
    }

    /// <summary>Back to walking or swimming. A dead shark keeps its clip, for which the run waits.</summary>
    public static void EndPose(Player shark, float? walkSpeed = null)
    {
        if (shark.isDead || shark.animControl.OrNone() is not { } clips) return;
        if (shark.isBeached) clips.PlayBeached(walkSpeed ?? shark.MovementControl!.m_walkSpeedMultiplier);
        else clips.PlaySwim(0);
    }

    /// <summary>A line on the screen, in the ordinary colour or in that of danger.</summary>
    public static void Say(Style style, string key, bool isDanger = false) => Show(style, key, isDanger, default, default);

    /// <summary>Words that rise from a place in the sea.</summary>
    public static void SayAt(Vector3 place, string key, float rise = SlowRise, bool isDanger = false) =>
        Show(Style.Floating, key, isDanger, new Vector3(0, rise, 0), place);

    private static void Show(Style style, string key, bool isDanger, Vector3 velocity, Vector3 place)
    {
        if (GameLogic.Messages.OrNone() is not { } screen) return;
        var (colour, look) = isDanger ? (screen.m_dangerColor, screen.m_dangerMaterial) : (screen.m_defaultColor, screen.m_defaultMaterial);
        screen.ShowMessage(style, Localization.Get(key), colour, look, velocity, place);
    }
}
