namespace QZM;

/// <summary>The sign-in of another platform. Here it never answers.</summary>
[Unplaced("the sign-in of another platform")]
public sealed class QZMQuickGameIOSCtr : Component
{
    public void login(Action? callback, bool silent) { }
}
