/// <summary>Frames and memory, and in a run the shark's figures. D hides those, and steers as well: no scene of the game holds one.</summary>
[Unplaced("a tool for developers")]
public sealed class DebugLayer : Component
{
    private const float PagesOfAMegabyte = 256, TurnOfAFrame = -12, GrowthScale = 10000, NearlyGrown = 0.95f;

    [Stored] public Thing btnCheats = null!, m_ingameDebug = null!;
    [Stored] public Image fpsCircleImage = null!;
    [Stored] public Label fpsCountText = null!, memoryUsageText = null!;
    [Stored] public Label m_ingamePlayerPos = null!, m_ingamePlayerSpeed = null!, m_ingamePlayerXP = null!;

    private float totalDeltaTime, maxMemoryUsed;
    private int frames;
    private bool mHideInGameDebugLayer;

    protected override void FirstFrame() => fpsCircleImage.Thing.On = fpsCountText.Thing.On = memoryUsageText.Thing.On = true;

    protected override void Frame()
    {
        CountFrame();
        // 12 degrees a frame make a full turn in 30 frames, so the pace of the circle shows the
        // frame rate at a glance.
        fpsCircleImage.Thing.LocalRotation *= Maths.About(Vector3.UnitZ, TurnOfAFrame);
        var state = Deza._FlowManager?.State;
        // Without a flow manager the state is null and matches neither comparison, so both the
        // button and the figures stay off. The menu and popup managers are asked only once the
        // front end is confirmed.
        btnCheats.On = state == FlowManager.EState.InFrontEnd && MenuManager.Instance.CurrentMenuType == MenuManager.EMenuType.Main
            && !PopupManager.Instance.IsPopupShowing();
        if (Input.IsDown(Key.D)) mHideInGameDebugLayer = !mHideInGameDebugLayer;
        m_ingameDebug.On = !mHideInGameDebugLayer && state == FlowManager.EState.InGame;
        if (m_ingameDebug.On && !App.paused && GameLogic.player is { } shark) ShowShark(shark);
    }

    private void CountFrame()
    {
        // Real time, so that slow motion does not stretch the second over which frames are
        // counted.
        totalDeltaTime += Clock.RealDelta;
        if (totalDeltaTime < 1)
        {
            frames++;
            return;
        }
        fpsCountText.Text = frames.ToString();
        (totalDeltaTime, frames) = (0, 0);
        var memory = ZELKNativeBinding.GetMemoryUsage() / PagesOfAMegabyte;
        // Sampled only when the texts are renewed, about once a second, so a shorter peak can be
        // missed.
        maxMemoryUsed = MathF.Max(maxMemoryUsed, memory);
        memoryUsageText.Text = $"{memory:0.00}\n{maxMemoryUsed:0.00}";
    }

    private void ShowShark(ZELK.Player shark)
    {
        m_ingamePlayerPos.Text = $"X: {shark.position.X:F1}\nY: {shark.position.Y:F1}\n\n{GameLogic.distSwamThisTime:F1}m";
        m_ingamePlayerSpeed.Text = $"SPD: {shark.Get<Body>()!.Velocity.Length():F1} m/s";
        // Without these figures the XP text keeps what it showed last, while position and speed
        // are already up to date.
        if (UIHudManager.Instance is not { Growth: var (live, next, left, done) }) return;
        // Growth is scaled up for reading: 0.25 appears as 2,500.
        m_ingamePlayerXP.Text = $"XP:\n{live * GrowthScale:#,##0} / {next * GrowthScale:#,##0}\n( {left * GrowthScale:#,##0} left )";
        // Runs from yellow to green with the share done, and turns blue from 0.95 on.
        m_ingamePlayerXP.Colour = done >= NearlyGrown ? new Colour(0, 0, 1) : Colour.Lerp(new(1, 0.92f, 0.02f), new(0, 1, 0), done);
    }

    /// <summary>
    /// Does nothing when there is no shark.
    /// </summary>
    public void OnButton_Kill() { if (GameLogic.player is { } shark) shark.healthPower = 0; }

    // There are no cheats in this build.
    public void OnButton_Debug() { }
    public void OnButton_CHEATS() { }
    public void OnSwitchGoldRush() { }
}
