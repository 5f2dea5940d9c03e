using ID = ParticleManager.ID;

/// <summary>What the water does around the player's shark: foam behind it at the surface, and a splash whenever it comes through.</summary>
[FrameOrder(-20)]
public sealed partial class SplashManager : Component
{
    /// <summary>So far from the surface the shark still draws foam.</summary>
    private const float Reach = 1, ReachOfAlien = 1.5f;

    private const float LargeDive = 20, MediumDive = 15, MediumLeap = 12;

    /// <summary>A shark of this length makes splashes of the usual size.</summary>
    private const float UsualLength = 2.2f;

    private static readonly ID[] trails = [ID.surfaceTrailSmall, ID.surfaceTrailMedium, ID.surfaceTrailLarge, ID.surfaceFroth];

    public static SplashManager? Instance { get; private set; }

    /// <summary>The shark swims fast along the surface, and draws foam.</summary>
    public bool DrawsTrail { get; private set; }

    private readonly Emitter?[] m_frothEmitters = new Emitter?[trails.Length];
    private bool m_frothPauseDelay;
    private ZELK.Player? shark;
    private float heightBefore;
    private int teleports;

    protected override void FirstFrame() => Instance = this;

    protected override void Frame()
    {
        if (App.paused || GameLogic.player is not { } player) return;
        try { UpdatePlayer(player); }
        catch (Exception fault) { ZELK.ZELKLogger.LogError("SplashManager.UpdatePlayer: " + fault.Message); }
    }

    private void UpdatePlayer(ZELK.Player player)
    {
        if (player != shark) Meet(player);
        var place = player.position;
        // Whoever glides through an island is heard as it comes out, but no water flies there.
        var isInRock = player.Ability is ZELK.CrossWallsAbility { IsCrossing: true };
        var trail = isInRock ? -1 : ChooseTrail(place.Y, MathF.Abs(player.velocity.X), player.IsAlien);
        DrawsTrail = trail >= 0;
        ShowTrail(place, trail);
        // The way since the last frame and not the speed: that may change at the very surface, and a leap would make no splash.
        if (teleports == player.Thing.TeleportStamp) SplashBetween(heightBefore, place, MathF.Abs(player.velocity.Y), isInRock);
        (heightBefore, teleports) = (place.Y, player.Thing.TeleportStamp);
    }

    private void Meet(ZELK.Player player)
    {
        shark = player;
        (heightBefore, teleports) = (player.position.Y, player.Thing.TeleportStamp);
        m_frothPauseDelay = false;
        for (var i = 0; i < trails.Length; i++)
        {
            var emitter = m_frothEmitters[i] = ParticleManager.SpawnAttached(trails[i], player.Thing, Emitter.InfiniteLife);
            if (!emitter.Alive()) continue;
            emitter.Size = SizeOfSplash;
            emitter.Pause();
        }
    }

    /// <summary>Which trail fits the speed: 0 to 2, or -1 for none.</summary>
    private static int ChooseTrail(float height, float speed, bool isAlien)
    {
        if (MathF.Abs(height) > (isAlien ? ReachOfAlien : Reach)) return -1;
        if (App.sharkStats.OrNone()?.CurrentStats.wakeSpeeds is not { } speeds) return -1;
        return speed < speeds[0] ? -1 : speed > speeds[2] ? 2 : speed > speeds[1] ? 1 : 0;
    }

    private void ShowTrail(Vector3 place, int chosen)
    {
        if (chosen < 0) m_frothPauseDelay = false;
        for (var i = 0; i < m_frothEmitters.Length; i++)
        {
            var emitter = m_frothEmitters[i];
            if (!emitter.Alive())
            {
                ZELK.ZELKLogger.LogError($"SplashManager.UpdatePlayer: m_frothEmitters[{i}] is null");
                continue;
            }
            if (i != chosen)
            {
                if (!emitter.isPaused) emitter.Pause();
                continue;
            }
            var surface = new Vector3(place.X, 0, place.Z);
            if (!emitter.isPaused) emitter.Thing.Position = surface;
            else
            {
                // It rested with the shark in the deep: foam must not fly up from there.
                emitter.Thing.Teleport(surface);
                Resume(emitter);
            }
        }
    }

    /// <summary>Not before the second frame at the surface: whoever only shoots through draws no trail.</summary>
    private void Resume(Emitter emitter)
    {
        if (m_frothPauseDelay)
        {
            emitter.Thing.On = true;
            emitter.UnPause();
        }
        m_frothPauseDelay = !m_frothPauseDelay;
    }

    private static void SplashBetween(float before, Vector3 place, float speed, bool isInRock)
    {
        // Drops live in the air, so they begin where it does.
        var at = new Vector3(place.X, 0, place.Z - 1);
        if (place.Y < 0 && before >= 0)
        {
            Play(Sfx.sfx_water_splash_01, place);
            if (isInRock) return;
            ParticleManager.EmitBatchedParticle(speed > LargeDive ? ID.splashLarge : speed > MediumDive ? ID.splashMedium : ID.splashSmall, at, SizeOfSplash);
        }
        else if (place.Y > 0 && before <= 0)
        {
            Play(Sfx.sfx_water_splash_breach_01, place);
            if (isInRock) return;
            ParticleManager.EmitBatchedParticle(speed > MediumLeap ? ID.splashJumpMedium : ID.splashJumpSmall, at, SizeOfSplash);
        }
    }

    private static float SizeOfSplash => App.sharkStats.Alive() ? MathF.Sqrt(MathF.Max(1, App.sharkStats.sharkSize / UsualLength)) : 1;

    private static void Play(Sfx sound, Vector3 place) { if (App.soundPlayer.Alive()) App.soundPlayer.PlaySoundEffectAtPos(sound, place); }
}
