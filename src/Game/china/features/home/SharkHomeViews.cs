using Home = QZM.QZMSharkHomeManager;

namespace QZM;

/// <summary>What the slots of radio and pub show in the same way.</summary>
internal static class SharkHomeViews
{
    public static string Text(string key, params object[] values) => string.Format(Localization.Get(key), values);

    /// <summary>A number that a new level raises; one that stays as it is is no progress.</summary>
    public static string Step(string key, string plainKey, int before, int after) => Text(before == after ? plainKey : key, before, after);

    public static string Countdown(TimeSpan left) => $"{(int)left.TotalHours}:{left.Minutes}:{left.Seconds}";

    public static bool IsCurrency(string sku) => sku is Home.Coins or Home.Gems;

    public static string Amount(string sku, int amount) => IsCurrency(sku) ? Amounts.Of(amount) : $"x {Amounts.Of(amount)}";

    public static Sprite? CurrencyPicture(string sku, int amount) =>
        Atlas.GetCurrencyIconByAmount(amount,
            sku == Home.Coins ? CurrencyManager.ECurrencyType.Coins : CurrencyManager.ECurrencyType.Gems);

    /// <summary>A shark's head comes at level 1; a material head has its level in its sku.</summary>
    public static void ShowHead(string sku, Image picture, Image frame)
    {
        var (camera, isMaterial) = (QZMSharkCameraManager.Instance, sku.Contains(Home.MaterialHead));
        picture.Sprite = camera.HeadPicture(HeadOf(sku)?.PictureName ?? "");
        QZMSharkCameraManager.Put(frame,
            camera.FramePicture(isMaterial && int.TryParse(sku.Replace(Home.MaterialHead, ""), out var n) ? n : 1));
        frame.Thing.Child("Use")!.On = isMaterial;
    }

    /// <summary>Money flies to the purse. A head would go into the album without a sign.</summary>
    public static void TellOfHead(string sku, int amount)
    {
        if (HeadOf(sku) is not { } head) return;
        // The name alone would promise the shark itself.
        var name = sku.Contains(Home.MaterialHead) ? head.m_name : Text("QZM_HOME_HEAD_OF", head.m_name);
        QZMTipReward.show([new() { info = Amounts.Before(name) + Amounts.Times(amount), sprite = QZMSharkCameraManager.Instance.HeadPicture(head) }]);
    }

    private static QZMSharkCameraManager.CameraHeadConfig? HeadOf(string sku) => QZMSharkCameraManager.Instance.m_sharkCameraConfig
        .GetValueOrDefault(sku.Contains(Home.MaterialHead) ? nameof(QZMSharkCameraManager.AllHeadNameCate.nHead) : sku);

    public static void ShowTier(Thing stars, int tier)
    {
        for (var i = 0; i < stars.Children.Count; i++) stars.Children[i].On = i == tier;
    }

    public static void ShowLock(Thing toggle, bool isLocked) =>
        (toggle.Child("Img_Lock")!.On, toggle.Child("Img_Unlock")!.On) = (isLocked, !isLocked);

    /// <summary>
    /// Shows one of the buttons that share a place. It takes over the selection of the one that it replaces, unless a press too many
    /// would cost something or lead away.
    /// </summary>
    public static void ShowOnly(Thing? shown, params ReadOnlySpan<Thing> buttons)
    {
        var hadSelection = false;
        foreach (var button in buttons)
        {
            hadSelection |= button == Interface.Selected;
            button.On = button == shown;
        }
        if (hadSelection) Interface.Selected = shown.OrNone()?.Get<Button>() is { IsCostly: true } or { LeadsAway: true } ? null : shown;
    }

    /// <summary>Keys begin at a reward that waits, or else at what earns one.</summary>
    public static void BeginAtRewards(Thing[] claims, params Thing[] others)
    {
        var reward = Array.Find(claims, static claim => claim.On);
        foreach (var claim in claims) claim.Get<Button>()!.IsMain = true;
        foreach (var other in others) other.Get<Button>()!.IsMain = !reward.Alive();
        // Nobody shall start a video who only wants his reward.
        if (reward.Alive() && (!UIJoystickLayer.PlaysWithButtons || Array.IndexOf(others, Interface.Selected) >= 0)) UIJoystickLayer.BeginAt(reward);
    }
}
