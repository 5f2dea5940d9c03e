namespace QZM;

/// <summary>The sign-in of another platform. Here it never answers.</summary>
public sealed class QZMQuickGameIOSCtr : Component
{
    public void login(Action? callback, bool silent) { }
}
