/// <summary>A short text over everything, which goes after a while or with the next press. That press counts, but for "back".</summary>
[FrameOrder(-1000)]
public sealed class UINotification : Component
{
    [Stored] public float m_timeAlive = 2;
    [Stored] public Label? m_message;

    /// <summary>With a meaning of their own on the screens below; buttons tell of themselves.</summary>
    private static readonly string[] keys = ["Missions", "Map", "L1", "R1"];

    /// <summary>Also whoever presses on at once has to be able to read it.</summary>
    private const float SecondsToRead = 0.8f;

    private float m_currentTime;
    private bool isPassedOver;
    private Action? OnCloseCallback;

    /// <summary>It goes at the end of this frame.</summary>
    public bool IsLeaving { get; private set; }

    /// <summary>Until the next press the screens below wait for it.</summary>
    public bool IsInTheWay => !IsLeaving && !isPassedOver;

    public string Message => m_message.Alive() ? m_message.Text : "";

    /// <summary>A new text does not make it stay longer.</summary>
    public void SetMessage(string message, Action? callback)
    {
        Write(m_message, message);
        OnCloseCallback = callback;
        isPassedOver = false;
    }

    protected override void Wake() => Interface.ButtonClicked += HearButton;
    protected override void Removed() => Interface.ButtonClicked -= HearButton;

    private void HearButton(Button button) => isPassedOver = true;

    protected override void Frame()
    {
        // Behind the game's first picture, or a sheet that takes all input, nobody can read it.
        if (SplashLoader.IsSeen || World.Find<Modal>().Alive()) return;
        m_currentTime += Clock.Delta;
        isPassedOver |= Array.Exists(keys, Input.IsDown) || Input.IsDown(Key.PageUp) || Input.IsDown(Key.PageDown) || Input.IsDown(Key.MouseLeft);
        if (m_currentTime >= (isPassedOver ? SecondsToRead : m_timeAlive)) OnNotification_Clicked();
        // A menu must not hear this one, so the notice stays until it has asked. A window takes it away by itself.
        else if (PopupManager.Instance.GetPopupsCount() == 0 && (Input.IsDown("Cancel") || Input.IsDown("Back"))) m_currentTime = m_timeAlive;
    }

    public void OnNotification_Clicked()
    {
        if (IsLeaving) return;
        IsLeaving = true;
        Thing.Remove();
        OnCloseCallback?.Invoke();
    }
}
