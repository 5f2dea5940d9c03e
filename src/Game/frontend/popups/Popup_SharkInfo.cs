/// <summary>The card of a shark: what it is, what it eats, what it can do; and the way to buy it.</summary>
public sealed partial class Popup_SharkInfo : UIPopup
{
    /// <summary>One card. Those of the laboratory tell of a power too.</summary>
    [Record]
    public sealed class InfoPanel
    {
        public Label? m_sharkName, m_description, m_depthValue, m_sizeValue, m_healthValue;
        public Image? m_sharkImage;
        [Optional("only the laboratory's card tells of a power")] public Label? m_specialSharkPowerLabel;
        [Optional("the laboratory's card has its power in their place")] public Image? m_eat0, m_eat1;
        [Optional("the laboratory's card has its power in its place")] public Thing? m_noEatsText;
    }

    private const float ShortHeight = 791;

    /// <summary>Where card and buttons go within their holders when the window is short.</summary>
    public static readonly Vector2 ShortCardAt = new(-30, -39), ShortButtonsAt = new(-30, 400);

    private static readonly Dictionary<SharkType, string> powers = new()
    {
        [SharkType.horror] = "FE_POPUP_SHARKINFOLAB_SHARKPOWER",
        [SharkType.ice] = "FE_POPUP_SHARKINFOLAB_ICESHARKPOWER",
        [SharkType.robo] = "FE_POPUP_SHARKINFOLAB_ROBOSHARKPOWER",
        [SharkType.pyro] = "FE_POPUP_SHARKINFOLAB_PYROSHARKPOWER",
        [SharkType.narwhal] = "FE_POPUP_SHARKINFOLAB_NARWHALSHARKPOWER",
        [SharkType.ghost] = "FE_POPUP_SHARKINFOLAB_GHOSTSHARKPOWER",
        [SharkType.sharkeleon] = "FE_POPUP_SHARKINFOLAB_SHARKELEONPOWER",
        [SharkType.wereshark] = "FE_POPUP_SHARKINFOLAB_WERESHARKPOWER",
    };

    [Stored] public InfoPanel m_infoPanel = new(), m_infoPanelSpecial = new();
    [Stored] public Thing? m_panelBasicSharks, m_panelSpecialSharks, m_evolvedIcon, m_normalIcon, m_evolveGlow, m_textAndMore;
    [Stored] public Image? m_cornerIcon;
    [Stored] public Thing? m_okButton, m_buyArea, m_dontAskAgainBox, m_checkBoxTick;
    [Stored] public ButtonAddOns? m_coinsButton, m_gemsButton;
    [Stored] public Label? m_coinsLabel, m_gemsLabel;
    [Stored] public SharkDiscountView? m_discountViewCoins, m_discountViewGems;

    private SharkType m_sharkType;
    private SharkStats.Stats m_sharkTypeStats = null!;
    private SharkDiscountsManager.SharkDiscount? m_sharkDiscount;
    private bool m_isBuying, m_useGems, m_isEvolution;

    private static SharkStats Sharks => Deza._Instance._SharkStats;

    /// <summary>Fills the card. Opened from an offer, it leaves the rest to the offer.</summary>
    public void SetShark(SharkType sharkType, SharkDiscountsManager.SharkDiscount? sharkDiscount, bool isBuying, bool useGems, bool fromOffers)
    {
        m_sharkType = sharkType;
        m_sharkTypeStats = Sharks.GetStats(sharkType)!;
        m_sharkDiscount = sharkDiscount;
        m_isBuying = isBuying;
        m_useGems = useGems;
        m_isEvolution = m_sharkTypeStats.isEvolution;
        if (m_isEvolution) m_sharkTypeStats.progress.buyLocked = false;
        Show(m_evolvedIcon, m_isEvolution);
        Show(m_normalIcon, !m_isEvolution);
        Show(m_evolveGlow, m_isEvolution);
        Show(m_textAndMore, m_isEvolution);
        if (m_cornerIcon.Alive()) m_cornerIcon.Sprite = UIMenu_Main_SharkNavigator.IconOf(sharkType);
        var isBasic = SharkStats.IsBasicShark(sharkType);
        Show(m_panelBasicSharks, isBasic);
        Show(m_panelSpecialSharks, !isBasic);
        SetupPanel(isBasic ? m_infoPanel : m_infoPanelSpecial);
        Show(m_okButton, !isBuying && !fromOffers);
        Show(m_buyArea, isBuying);
        Show(m_dontAskAgainBox, isBuying && !m_isEvolution);
        if (isBuying) ShowPrices();
        else ButtonSelectedForJoystick = m_okButton;
        if (!isBuying || m_isEvolution) Shorten(isBasic ? m_panelBasicSharks! : m_panelSpecialSharks!, isBuying ? m_buyArea! : m_okButton!);
    }

    /// <summary>Without the tick box the window needs less room.</summary>
    private void Shorten(Thing card, Thing buttons)
    {
        if (mPopupRoot.OrNone()?.Get<Area>() is { } frame) (frame.Offset, frame.Height) = (Vector2.Zero, ShortHeight);
        (card.Get<Area>()!.Offset, buttons.Get<Area>()!.Offset) = (ShortCardAt, ShortButtonsAt);
    }

    private void ShowPrices()
    {
        if (m_discountViewCoins.Alive()) m_discountViewCoins.Setup(m_sharkDiscount, false);
        if (m_discountViewGems.Alive()) m_discountViewGems.Setup(m_sharkDiscount, true);
        var gems = m_sharkDiscount is { gemsDiscount: > 0 } cheaper ? cheaper.gemsWithDiscount : m_sharkTypeStats.PremiumCost;
        var coins = m_sharkDiscount is { coinsDiscount: > 0 } less ? less.coinsWithDiscount : m_sharkTypeStats.Cost;
        Write(m_gemsLabel, Amounts.Of(gems));
        Write(m_coinsLabel, Amounts.Of(coins));
        var isLocked = m_sharkTypeStats.IsBuyLocked();
        if (isLocked && m_coinsButton.Alive())
        {
            m_coinsButton.RenderAs_Disabled();
            if (m_coinsButton.Get<Button>() is { } button) button.LooksDisabled = true;
        }
        Show(m_checkBoxTick, BuyingProgress.m_dontAskConfirmBuy);
        // The same price stands where a second click falls: that one shall open the question, and not answer it.
        Interface.Calm();
        // Whoever has pressed the price in coins never finds himself on the one in gems, not even while coins do not count yet.
        var takesGems = m_isEvolution ? gems >= 1 : m_useGems;
        ButtonSelectedForJoystick = (takesGems ? m_gemsButton : m_coinsButton).OrNone()?.Thing;
        if (!m_isEvolution) return;
        Show(m_gemsButton, gems > 0);
        Show(m_coinsButton, coins > 0);
    }

    // ---- the card

    /// <summary>Opened from the menu, it shows no more of the shark than the menu does. Offers show what they sell.</summary>
    public void KeepSecret()
    {
        foreach (var image in (Image?[])[m_infoPanel.m_sharkImage, m_infoPanelSpecial.m_sharkImage, m_cornerIcon])
        {
            if (image.Alive()) image.Colour = UIMenu_Main_SharkNavigator.ColourOf(m_sharkTypeStats);
        }
    }

    public void SetupPanel(InfoPanel panel) => SetupPanelZELK(panel, Localization.Get("GAME_UNIT_DISTANCE"));

    public void SetupPanelZELK(InfoPanel panel, string unit)
    {
        var stats = m_sharkTypeStats;
        Write(panel.m_sharkName, stats.LocalisedName);
        Write(panel.m_description, stats.LocalisedDescription);
        Write(panel.m_depthValue, stats.healthDrainDepthMax + unit);
        Write(panel.m_sizeValue, stats.sizeMetresMax + unit);
        Write(panel.m_healthValue, stats.healthMax.ToString());
        if (panel.m_sharkImage.Alive()) panel.m_sharkImage.Sprite = Atlas.GetSharkMuseum(m_sharkType);
        Show(panel.m_noEatsText, stats.eatIconsName.Length == 0);
        ShowPrey(panel.m_eat0, 0);
        ShowPrey(panel.m_eat1, 1);
        Write(panel.m_specialSharkPowerLabel, powers.TryGetValue(m_sharkType, out var key) ? Localization.Get(key) : "");
    }

    private void ShowPrey(Image? image, int number)
    {
        if (!image.Alive()) return;
        var names = m_sharkTypeStats.eatIconsName;
        image.Thing.On = number < names.Length;
        if (number < names.Length) image.Sprite = Atlas.GetSharkMuseum(names[number]);
    }
}
