/// <summary>A short text over everything, which goes after a while or with the next press. That press counts, but for "back".</summary>
[FrameOrder(-1000)]
public sealed class UINotification : Component
{
    [Stored] public float m_timeAlive = 2;
    [Stored] public Label? m_message;

    /// <summary>With a meaning of their own on the screens below; buttons tell of themselves.</summary>
    private static readonly string[] keys = ["Missions", "Map", "L1", "R1"];

    private float m_currentTime;
    private Action? OnCloseCallback;

    /// <summary>It goes at the end of this frame.</summary>
    public bool IsLeaving { get; private set; }

    public string Message => m_message.Alive() ? m_message.Text : "";

    /// <summary>A new text does not make it stay longer.</summary>
    public void SetMessage(string message, Action? callback)
    {
        Write(m_message, message);
        OnCloseCallback = callback;
    }

    protected override void Wake() => Interface.ButtonClicked += HearButton;
    protected override void Removed() => Interface.ButtonClicked -= HearButton;

    private void HearButton(Button button) => OnNotification_Clicked();

    protected override void Frame()
    {
        m_currentTime += Clock.Delta;
        if (m_currentTime >= m_timeAlive || Array.Exists(keys, Input.IsDown) || Input.IsDown(Key.PageUp) || Input.IsDown(Key.PageDown)
            || Input.IsDown(Key.MouseLeft)) OnNotification_Clicked();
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
