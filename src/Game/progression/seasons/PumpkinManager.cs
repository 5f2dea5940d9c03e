/// <summary>The hunt for the pumpkins whose places lie below it. After the last one the camera shows what has been won.</summary>
public sealed class PumpkinManager : Component, ICameraCustomControl
{
    public const string ObjectName = "PF_PumpkinManager";

    private const float SecondsOfCheer = 1.5f, SecondsOfPan = 3.5f, BackingSpeed = 3;

    public enum RewardState { Idle, CatchThemAll, PanCamera, Complete, Inactive }

    public delegate void PumpkminCollected(int pumpkinNumber);

    public static PumpkminCollected? HandlePumpkinCollected;

    /// <summary>It stands at z = 0: its z is added to the camera's in every frame of the pan.</summary>
    [Stored] public Thing m_cameraTarget = null!;

    private RewardState m_rewardsState;
    private int m_pumkinsCollected;
    private float m_stateChangeTimer;
    private Vector3 m_cameraPos;

    public RewardState State => m_rewardsState;

    private static bool[] Found => App.sharkStats.PumpkinsCollected;

    /// <summary>
    /// True when no false is left, which also holds for an empty array.
    /// </summary>
    public static bool HasAllPumpkins() => Array.IndexOf(Found, false) < 0;
    /// <summary>
    /// The cast turns a negative number into a huge one, so one comparison rejects both ends: -1
    /// becomes 4294967295.
    /// </summary>
    public static bool IsFound(int number) => (uint)number < Found.Length && Found[number];

    protected override void FirstFrame()
    {
        DeathballLockableSpawner.UnlockCheck = HasAllPumpkins;
        foreach (var place in Thing.GetAllBelow<Spawner>(withInactive: true))
        {
            // Places already found are set to dead and counted, so the count on screen goes on
            // from earlier runs.
            if (place.Get<PumpkinSpawnerData>() is not { } data || !IsFound(data.m_pumkinNumber)) continue;
            place.state = Spawner.State.dead;
            m_pumkinsCollected++;
        }
        // When everything was found before this scene, the trip is not shown again.
        m_rewardsState = HasAllPumpkins() ? RewardState.Inactive : RewardState.Idle;
    }

    protected override void Removed() => DeathballLockableSpawner.UnlockCheck = null;

    public void OnPumpkinCollected(int pumpkinNumber)
    {
        if ((uint)pumpkinNumber >= Found.Length) return;
        // Written straight into the array of the shark's stats, which HasAllPumpkins and IsFound
        // read.
        Found[pumpkinNumber] = true;
        static string Count(int found) => string.Format(Localization.Get("IG_TEXTPULSE_PUMPKIN_COLLECT"), found);
        // Takes back the message with the old count before the new one is announced: after the
        // third pumpkin, "2" is withdrawn and "3" shown. The text must be built the same way both
        // times to match.
        GameLogic.Messages.OrNone()?.TakeBack(Count(m_pumkinsCollected));
        Surroundings.Announce(ScreenMessage.EPresetStyle.InfoMiddle, Count(++m_pumkinsCollected));
        if (HasAllPumpkins()) MakeCameraTrip();
        else Surroundings.Play(Sfx.sfx_PumpkinLaugh1, Thing.Position);
        // Called last, so a listener that asks IsFound already gets the new answer.
        HandlePumpkinCollected?.Invoke(pumpkinNumber);
    }

    /// <summary>
    /// Frame does the rest, from the cheer through the pan to giving back control.
    /// </summary>
    public void MakeCameraTrip() => m_rewardsState = RewardState.CatchThemAll;

    protected override void Frame()
    {
        if (m_rewardsState is RewardState.Idle or RewardState.Inactive) return;
        if (GameLogic.player is not { } shark || GameLogic.gameCamera is not { } camera) return;
        if (shark.isDead)
        {
            // The camera stays with it. Should it come back to life, the prize is shown from the beginning.
            if (m_rewardsState != RewardState.CatchThemAll) GiveBack(shark, camera);
            (m_rewardsState, m_stateChangeTimer) = (RewardState.CatchThemAll, 0);
            return;
        }
        switch (m_rewardsState)
        {
            case RewardState.CatchThemAll: Cheer(); break;
            case RewardState.PanCamera: Pan(shark, camera); break;
            default: GiveBack(shark, camera); break;
        }
    }

    private void Cheer()
    {
        // The timer is 0 only in the first frame of the cheer, so the message is announced once.
        if (m_stateChangeTimer == 0) Surroundings.Announce(ScreenMessage.EPresetStyle.Info, Localization.Get("IG_TEXTPULSE_PUMPKIN_ALL"));
        if (!HasLasted(SecondsOfCheer)) return;
        Surroundings.Play(Sfx.sfx_PumpkinLaugh3, Thing.Position);
        m_rewardsState = RewardState.PanCamera;
    }

    private void Pan(ZELK.Player shark, GameCamera camera)
    {
        camera.StartCustomControl(this);
        var target = m_cameraTarget.Position;
        // The camera's z already holds the last frame's step, so the steps add up: from -20, a
        // frame of 0.02 gives -20.06, and the whole pan backs off by about 10.5.
        m_cameraPos = target.WithZ(camera.Thing.Position.Z + target.Z - BackingSpeed * Clock.Delta);
        (shark.SharkCanMove, shark.MovementControl!.On) = (false, true);
        if (HasLasted(SecondsOfPan)) m_rewardsState = RewardState.Complete;
    }

    private void GiveBack(ZELK.Player shark, GameCamera camera)
    {
        // Undoes what Pan took: the shark's movement and the camera. The state ends as Inactive,
        // which the caller overwrites when the shark has died.
        shark.SharkCanMove = true;
        camera.EndCustomControl();
        camera.Snap();
        m_rewardsState = RewardState.Inactive;
    }

    private bool HasLasted(float seconds)
    {
        if ((m_stateChangeTimer += Clock.Delta) < seconds) return false;
        // Reset as the time is reached, because the next state counts with the same timer.
        m_stateChangeTimer = 0;
        return true;
    }

    /// <summary>
    /// Pan only works out the position; the camera is moved here, while it is under custom control.
    /// </summary>
    public void OnUpdate() { if (GameLogic.gameCamera is { } camera) camera.Thing.Position = m_cameraPos; }
}
