using static IAPRechargeRewards_CN;
using CloseHandler = System.Action<UIPopup.ECloseAction>;

namespace QZM;

/// <summary>A message of the gate around what registering pays, with buttons of its own. All texts are given by their keys.</summary>
public sealed class QZMKidsRewardPopup : Component
{
    public enum TitleIconType { Hide, Autonym, NetNotReachable }

    [Stored] public Label tipUp = null!, tipDown = null!, coins = null!, shopItems = null!;
    [Stored] public Thing titleIconRoot = null!, timeTip = null!;

    /// <summary>One of the two is shown: not every channel pays the reward.</summary>
    [Stored] public Thing rewards = null!, emblem = null!;

    /// <summary>Names the rewards, where the title does not.</summary>
    [Stored] public Label heading = null!;

    /// <summary>Each stands directly in its button, which is hidden until it gets a text.</summary>
    [Stored] public Label acceptLabel = null!, cancelLabel = null!;

    private Popup_Message popup = null!;

    public static QZMKidsRewardPopup show(string title, string? messageUp, string? messageDown, TitleIconType titleIconType,
        CloseHandler? onCloseCallback, bool alwaysShowCloseButton, bool showTimeTip)
    {
        var popup = PopupManager.Instance.OpenShowMessage(Localization.Get(title), "", onCloseCallback);
        popup.ShowClosePopupButton = alwaysShowCloseButton;
        var body = popup.AddBody(PrefabPath.kidsRewardPopup).Get<QZMKidsRewardPopup>()!;
        body.popup = popup;
        (body.tipUp.Text, body.tipDown.Text) = (Words(messageUp), Words(messageDown));
        if (titleIconType != TitleIconType.Hide) Show(body.titleIconRoot.Child(titleIconType.ToString()), true);
        foreach (var reward in QZMKidsValidate.Instance.m_antiAddictionRewardList) body.Name(reward);
        body.rewards.On = QZMKidsValidate.RewardEnable;
        body.emblem.On = !QZMKidsValidate.RewardEnable;
        body.timeTip.On = showTimeTip;
        if (title == TextKey.autonymReward) body.LeaveOutHeading();
        return body;
    }

    public static QZMKidsRewardPopup show(string title, string? messageUp, string acceptButton, string? messageDown,
        TitleIconType titleIconType, CloseHandler? onCloseCallback, bool alwaysShowCloseButton, bool showTimeTip) =>
        show(title, messageUp, acceptButton, null, messageDown, titleIconType, onCloseCallback, alwaysShowCloseButton, showTimeTip);

    public static QZMKidsRewardPopup show(string title, string? messageUp, string acceptButton, string? cancelButton, string? messageDown,
        TitleIconType titleIconType, CloseHandler? onCloseCallback, bool alwaysShowCloseButton, bool showTimeTip)
    {
        var body = show(title, messageUp, messageDown, titleIconType, onCloseCallback, alwaysShowCloseButton, showTimeTip);
        body.setButtonAccept(acceptButton);
        if (cancelButton != null) body.setButtonCancel(cancelButton);
        return body;
    }

    public void setButtonAccept(string textKey) => Offer(acceptLabel, textKey);
    public void setButtonCancel(string textKey) => Offer(cancelLabel, textKey);

    public void onAcceptClicked() => popup.OnAcceptClicked();
    public void onCancelClicked() => popup.OnCancelClicked();

    /// <summary>After the message's own first frame, in which it chooses among buttons that it does not show.</summary>
    protected override void FirstFrame()
    {
        if (popup.Alive() && acceptLabel.Thing.Parent!.On) popup.ButtonSelectedForJoystick = acceptLabel.Thing.Parent;
    }

    /// <summary>The rewards move up, to stand in the middle between the words and the buttons.</summary>
    private void LeaveOutHeading()
    {
        heading.Thing.On = false;
        var up = 0.65f * heading.Area.Height;
        rewards.Get<Area>()!.Stretch(0, up, 0, -up);
    }

    private static string Words(string? key) => key == null ? "" : Localization.Get(key);

    private static void Offer(Label label, string textKey) => (label.Text, label.Thing.Parent!.On) = (Localization.Get(textKey), true);

    private void Name(RechargeRewardInfo reward)
    {
        if (reward.itemType == RechargeItemType.CurrencyType) coins.Text = Amounts.Before(Localization.Get(TextKey.coins)) + Amounts.Times(reward.itemCount);
        if (reward.itemType == RechargeItemType.ItemType && Deza._Instance._ShopManager.GetItemFromName(reward.itemKey) is { MaxCarryable: > 1 } item)
        {
            shopItems.Text = Amounts.Before(item.LocalisedName) + Amounts.Times(reward.itemCount);
        }
    }
}
