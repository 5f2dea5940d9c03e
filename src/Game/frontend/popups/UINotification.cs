/// <summary>A short text over everything, which goes after a while or with a click.</summary>
public sealed class UINotification : Component
{
    [Stored] public float m_timeAlive = 2;
    [Stored] public Label? m_message;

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

    protected override void Frame()
    {
        m_currentTime += Clock.Delta;
        if (m_currentTime >= m_timeAlive) OnNotification_Clicked();
    }

    public void OnNotification_Clicked()
    {
        if (IsLeaving) return;
        IsLeaving = true;
        Thing.Remove();
        OnCloseCallback?.Invoke();
    }
}
