namespace QZM;

/// <summary>Opens the card of a shark, only to look at.</summary>
public sealed class QZMShowSharkInfo : Component
{
    [Stored] private SharkType shark;

    public SharkType sharkType { get => shark; set => shark = value; }

    public void onClick() => showSharkInfo(sharkType);

    public static void showSharkInfo(SharkType sharkType) =>
        PopupManager.Instance.OpenPopup<Popup_SharkInfo>(PopupManager.EPopupType.SharkInfo).SetShark(sharkType, null, false, false, false);
}
