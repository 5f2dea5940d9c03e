/// <summary>The window in which a shark's bite, speed and boost are bought, level by level.</summary>
public sealed class Popup_BuySharkUpgrades : UIPopup
{
    /// <summary>
    /// The numbers are also the positions in Rows, and LevelOf goes by them; all three must change
    /// together.
    /// </summary>
    public const int UPGRADE_TYPE_BITE = 0, UPGRADE_TYPE_SPEED = 1, UPGRADE_TYPE_BOOST = 2;

    [Stored] public EvolveAttribute? m_biteAttrib, m_speedAttrib, m_boostAttrib;

    /// <summary>How far the confirm button makes room for a second one.</summary>
    [Stored] public Vector3 spacing = new(150, 0, 0);

    /// <summary>Shows which shark it is about.</summary>
    [Stored] public Image? m_portrait;
    [Stored] public Label? m_sharkName;

    /// <summary>
    /// Null until a setup has found the shark. Progress, IsFull and CanBuy rely on it being set.
    /// </summary>
    private SharkStats.Stats? m_currentSharkStats;
    private SharkType m_currentShark = SharkType.none;
    private QZM.OneKeyFullButton? oneKeyFullButton;
    private Thing? btnOK;

    /// <summary>The menu below that has no purse. While the player pays here, he reads what he has.</summary>
    private UIMenu? menuWithoutPurse;

    /// <summary>The row in which the player is buying.</summary>
    private int current;

    private SharkStats.SharkProgress Progress => m_currentSharkStats!.progress;

    /// <summary>
    /// Built anew on each access, in the order of the UPGRADE_TYPE numbers. A row that is not
    /// assigned stays as null, so that the positions still fit.
    /// </summary>
    private EvolveAttribute?[] Rows => [m_biteAttrib, m_speedAttrib, m_boostAttrib];

    public void Setup(SharkType sharkType)
    {
        // This fills in the stats and the rows, which the button for all levels and NextButton
        // below both need.
        SetupZELK(sharkType);
        if (m_currentSharkStats == null || !Content.Alive()) return;
        oneKeyFullButton = QZM.OneKeyFullButton.create(Content, m_currentSharkStats,
            () => { ShowLevels(); hideOneKeyFullButton(); });
        btnOK = Content.FindBelow("BtnOk");
        // NextButton falls back on btnOK, so that must have been looked up before.
        ButtonSelectedForJoystick = NextButton;
        if (!oneKeyFullButton.Alive() || !btnOK.Alive()) return;
        // The new button is placed from where OK stands before OK itself moves. With OK at x = 0
        // and a spacing of 150 they end at -150 and 150. If either is missing, nothing moves.
        oneKeyFullButton.Thing.LocalPosition = btnOK.LocalPosition - spacing;
        btnOK.LocalPosition += spacing;
    }

    public void SetupZELK(SharkType sharkType)
    {
        m_currentShark = sharkType;
        m_currentSharkStats = Deza._Instance._SharkStats.GetStats(sharkType);
        if (m_currentSharkStats == null) return;
        if (m_portrait.Alive()) m_portrait.Sprite = Atlas.GetSharkMuseum(sharkType);
        if (m_sharkName.Alive()) m_sharkName.Text = m_currentSharkStats.LocalisedShortName;
        ShowLevels();
        BringPurse();
        ZELKAnalytics.ReportTopUpFunnelStart(true);
    }

    private void BringPurse()
    {
        // If the purse is already on show, menuWithoutPurse stays null, and Removed then leaves
        // the purse alone.
        if (CurrencyManager.Instance.OrNone() is not { IsHidden: true } purse) return;
        menuWithoutPurse = MenuManager.Instance.GetCurrentMenu.OrNone();
        purse.InitializeUICurrency();
        purse.ShowWallet();
    }

    protected override void Removed()
    {
        base.Removed();
        // The purse is hidden only if the menu that lacked it is still the current one; another
        // menu may want it on show.
        if (menuWithoutPurse.Alive() && MenuManager.Instance.GetCurrentMenu == menuWithoutPurse) CurrencyManager.Instance.OrNone()?.HideUICurrency();
    }

    private void ShowLevels()
    {
        for (var type = 0; type < Rows.Length; type++)
        {
            var row = Rows[type];
            if (!row.Alive()) continue;
            // The row counts its levels from these stats, so they must be there before
            // SetProgress. Without them it would have 0 levels and look full.
            row.m_currentSharkStats = m_currentSharkStats;
            row.SetProgress(LevelOf(type));
            ShowCost(row, LevelOf(type));
        }
    }

    /// <summary>From level to level and then down to the next row, until all is bought or the purse is empty.</summary>
    protected override Thing? NextButton
    {
        get
        {
            // Begins with the row last bought from and wraps round: with current = 2 it asks 2, 0,
            // 1. When nothing can be bought the answer is the OK button, or null if the window has
            // none.
            for (var i = 0; i < Rows.Length; i++)
            {
                var type = (current + i) % Rows.Length;
                if (CanBuy(type)) return Rows[type]!.m_button!.Thing;
            }
            return btnOK;
        }
    }

    /// <summary>
    /// IsFull must be asked first, because a full row has no next price and the index would run
    /// past the end. A purse that holds exactly the price is enough.
    /// </summary>
    private bool CanBuy(int type) => !IsFull(type) && Rows[type].OrNone()?.m_button.OrNone() is { CanUse: true }
        && m_currentSharkStats!.costPerLevel[LevelOf(type)] <= Deza._Instance._SharkStats.Currency;

    /// <summary>
    /// The level counts what is bought and is also the index of the next price: with 10 prices,
    /// level 9 still has one and level 10 is full.
    /// </summary>
    private bool IsFull(int type) => LevelOf(type) >= m_currentSharkStats!.costPerLevel.Length;

    /// <summary>
    /// Any number other than those for bite and speed is taken for boost.
    /// </summary>
    private int LevelOf(int type) =>
        type == UPGRADE_TYPE_BITE ? Progress.biteLevel : type == UPGRADE_TYPE_SPEED ? Progress.speedLevel : Progress.boostLevel;

    private void ShowCost(EvolveAttribute row, int level)
    {
        // A full row keeps its old text, which SetProgress hides.
        if (level < m_currentSharkStats!.costPerLevel.Length) row.SetCost(m_currentSharkStats.costPerLevel[level]);
    }

    protected override void Frame()
    {
        base.Frame();
        if (m_currentSharkStats == null) return;
        for (var type = 0; type < Rows.Length; type++)
        {
            // Asked on every frame, so the colours follow the purse however it changes. A full row
            // passes as payable, which also keeps the index within the prices.
            if (Rows[type].OrNone() is { } row)
                row.SetPayable(IsFull(type) || m_currentSharkStats.costPerLevel[LevelOf(type)] <= Deza._Instance._SharkStats.Currency);
        }
    }

    // The three buttons.
    public void OnBuyBite() => OnBuyUpgrade(UPGRADE_TYPE_BITE);
    public void OnBuySpeed() => OnBuyUpgrade(UPGRADE_TYPE_SPEED);
    public void OnBuyBoost() => OnBuyUpgrade(UPGRADE_TYPE_BOOST);

    /// <summary>
    /// Every single purchase takes the button for all levels away.
    /// </summary>
    public void OnBuyUpgrade(int type) => OnBuyUpgradeZELK(type, hideOneKeyFullButton);

    public void OnBuyUpgradeZELK(int type, Action afterPurchase)
    {
        if (Deza.ShouldIgnoreButtonClick()) return;
        // Nothing is shown until the answer comes; a purchase that fails leaves the rows as they
        // were.
        BuyingProgress.Instance.BuySharkUpgrade(m_currentShark, type, isBought =>
        {
            if (!isBought) return;
            var row = Rows[type];
            if (row.Alive())
            {
                // The level read here is meant to include the one just bought. At level 4 of 10
                // the row fills its fourth segment and shows +40%, and ShowCost then takes
                // costPerLevel[4], the price of the fifth.
                row.SetNextUpgrade(LevelOf(type));
                ShowCost(row, LevelOf(type));
            }
            // Must be set before NextButton is read below, since the search starts from this row.
            current = type;
            if (IsFull(type))
            {
                // At once: the player sees where he is before his next press. One that comes too soon was meant for this row.
                ButtonSelectedForJoystick = NextButton;
                Interface.Calm();
            }
            else Interface.CalmDoubleClicks();
            afterPurchase();
        });
    }

    public void hideOneKeyFullButton()
    {
        // Undoes the shift from Setup. It runs after every purchase, so OK moves back only when
        // hide() answers true; otherwise it would wander further left each time.
        if (oneKeyFullButton.Alive() && oneKeyFullButton.hide() && btnOK.Alive()) btnOK.LocalPosition -= spacing;
    }
}
