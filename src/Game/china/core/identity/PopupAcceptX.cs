namespace QZM;

/// <summary>A window with one offer, which can always be closed.</summary>
[Unplaced("the edition's windows are those of the game")]
public sealed class PopupAcceptX : QZMUIPopup
{
    protected override void Wake()
    {
        base.Wake();
        ShowClosePopupButton = true;
    }

    public void onClickUpgrade() => Close(ECloseAction.AcceptButton, false);
}
