/// <summary>Keeps objects hidden as long as the menu is open, whatever else shows them.</summary>
[Unplaced("the menu loads nothing that it would have to hide")]
public sealed class DisableObjectsInMenu : Component
{
    [Stored] public Thing[] m_objectsToHide = [];

    protected override void FirstFrame() => CheckIfObjectsMustBeDisabled();

    protected override void Frame() => CheckIfObjectsMustBeDisabled();

    public void CheckIfObjectsMustBeDisabled()
    {
        if (Deza._FlowManager.State != FlowManager.EState.InFrontEnd) return;
        foreach (var hidden in m_objectsToHide) if (hidden.Alive() && hidden.IsActive) hidden.On = false;
    }
}
