/// <summary>The mega breach and the slow motion of the werewolf.</summary>
public sealed partial class GameLogic
{
    private const float BlurOfSlowMotion = 0.8f;

    /// <summary>The pace of all things in a moon rush.</summary>
    public const float PaceOfSlowMotion = 0.5f;

    private float m_megaBreachTime;
    private bool m_megaBreachForced;

    /// <summary>A pause ends in it as well.</summary>
    public bool m_isInSlowMotion { get; private set; }

    /// <summary>
    /// False as well when no living App.gameLogic exists, so callers need no check of their own.
    /// </summary>
    public static bool megaBreachActive => App.gameLogic.Alive() && App.gameLogic.m_megaBreachTime > 0;
    public static bool megaBreachForced => App.gameLogic.Alive() && App.gameLogic.m_megaBreachForced;

    /// <summary>The shark roars, if it is not too high up already.</summary>
    public static void StartMegaBreach(float time, bool forced, bool playRoar)
    {
        if (playRoar && ms_player.Alive() && ms_player.position.Y < MaxMegaBreachHeight) ms_player.PlayRoar();
    }

    public static void StopMegaBreach()
    {
        if (!App.gameLogic.Alive()) return;
        App.gameLogic.m_megaBreachTime = 0;
        App.gameLogic.m_megaBreachForced = false;
        Clock.Scale = 1;
        if (ms_gameCamera.Alive()) ms_gameCamera.m_state = 0;
        if (!App.LowOrMediumDevice && FindBlur() is { } blur) blur.On = false;
    }

    /// <summary>
    /// Takes Clock.RealDelta off the time left, whereas the run itself counts in Clock.Delta. The
    /// frame that reaches zero or less calls StopMegaBreach, and later frames return at once.
    /// </summary>
    public void UpdateMegaBreach()
    {
        if (m_megaBreachTime <= 0) return;
        m_megaBreachTime -= Clock.RealDelta;
        if (m_megaBreachTime <= 0) StopMegaBreach();
    }

    public void StartWolfSlowMotion()
    {
        if (!App.LowOrMediumDevice)
        {
            // Read before FindBlur, which fills the same field. The amount is set only when this
            // call discovers the blur; one that FindActors has cached keeps its own.
            var wasKnown = ms_cameraMotionBlur.Alive();
            if (FindBlur() is { } blur)
            {
                if (!wasKnown) blur.blurAmount = BlurOfSlowMotion;
                blur.On = true;
            }
        }
        m_isInSlowMotion = true;
        // In a pause only the flag is set, because writing the scale would overwrite what the
        // pause needs.
        if (!App.paused) Clock.Scale = PaceOfSlowMotion;
    }

    public void StopSlowMotion()
    {
        Clock.Scale = 1;
        // The cached field is enough: StartWolfSlowMotion switches on only a blur that FindBlur
        // has cached.
        if (ms_cameraMotionBlur.Alive()) ms_cameraMotionBlur.On = false;
        m_isInSlowMotion = false;
    }

    /// <summary>
    /// Searches the camera again only when the cached blur is no longer alive.
    /// </summary>
    private static MotionBlur? FindBlur()
    {
        if (!ms_cameraMotionBlur.Alive() && ms_gameCamera.Alive()) ms_cameraMotionBlur = ms_gameCamera.Get<MotionBlur>();
        return ms_cameraMotionBlur.OrNone();
    }
}
