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

    /// <summary>The triggers by which the animator of an effect shows it and takes it away.</summary>
    public const string Restart = "Restart", Finished = "Finished";

    /// <summary>A cone is looked for in a ball about its middle, of this share of its length.</summary>
    private const float BallOfCone = 0.7f;

    public static bool IsReady => UIHudManager.Instance?.IsAbilityAvailable() == true;

    public static void Charge(float amount) { if (UIHudManager.Instance is { } hud) hud.AbilityAmount += amount; }
    public static void EmptyCharge() { if (UIHudManager.Instance is { } hud) hud.AbilityAmount = 0; }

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

    /// <summary>The colliders of those whose middle lies in a cone; the cosine says how wide it is.</summary>
    public static void OverlapCone(Vector3 apex, Vector3 end, float leastCosine, List<Collider> into, int layers)
    {
        var axis = (end - apex).Unit().XY0();
        Physics.Overlap((apex + end) / 2, BallOfCone * Vector3.Distance(apex, end), into, layers);
        for (var i = into.Count - 1; i >= 0; i--)
        {
            if (Vector3.Dot(axis, (Util.GetRootPrefab(into[i].Thing).Position - apex).Unit()) <= leastCosine) into.RemoveAt(i);
        }
    }

    /// <summary>A copy of an effect that hangs on its owner, or on the holder when there is one.</summary>
    public static Thing SpawnEffect(Thing template, Thing owner, Thing? holder) =>
        Hang(SpawnerManager.Spawn(template, null, owner.Position, owner.Rotation, 1, -1), owner, holder);

    public static Thing Hang(Thing effect, Thing owner, Thing? holder)
    {
        effect.Parent = holder.OrNone() ?? owner;
        if (holder.Alive()) effect.LocalPosition = default;
        effect.LocalScale = Vector3.One;
        return effect;
    }

    public static void FaceCamera(Thing flat) => flat.Rotation = Camera.Main.OrNone()?.Thing.Rotation ?? Quaternion.Identity;

    /// <summary>Holds the shooting pose of land or water. Tells whether it was that of the land.</summary>
    public static bool PlayShootPose(Player shark, AnimID inWater)
    {
        if (shark.animControl is not { } clips) return shark.isBeached;
        clips.PlaySimpleLoop(AnimControl.State.shoot, shark.isBeached ? AnimID.custom1 : inWater);
        if (shark.isBeached) clips.SetLocalRateScale(clips.m_beachedAnimationSpeed * shark.MovementControl!.m_walkSpeedMultiplier);
        return shark.isBeached;
    }

    /// <summary>Back to walking or swimming. A dead shark keeps its clip, for which the run waits.</summary>
    public static void EndPose(Player shark, float? walkSpeed = null)
    {
        if (shark.isDead || shark.animControl is not { } clips) return;
        if (shark.isBeached) clips.PlayBeached(walkSpeed ?? shark.MovementControl!.m_walkSpeedMultiplier);
        else clips.PlaySwim(0);
    }

    /// <summary>A line on the screen, in the ordinary colour or in that of danger.</summary>
    public static void Say(Style style, string key, bool isDanger = false)
    {
        if (GameLogic.Messages.OrNone() is not { } screen) return;
        var (colour, look) = screen.LookOf(isDanger);
        screen.Say(style, key, colour, look);
    }

    /// <summary>Words that rise from a place in the sea.</summary>
    public static void SayAt(Vector3 place, string key, float rise = SlowRise, bool isDanger = false)
    {
        if (GameLogic.Messages.OrNone() is { } screen) screen.SayAt(place, Localization.Get(key), rise, isDanger);
    }
}
