/*
 * Builds three windows: the slider for the age, the two consents with their tick boxes, and the
 * sheet for a legal text. The first two stack their parts in a column and share the row of legal
 * buttons; their handlers all belong to the popup, which also gets the parts it must fill or
 * switch. Texts that are empty here are left for the popup to write.
 */
namespace SharkTide.Content.frontend;

/// <summary>The question for the age, the consents, and the legal documents.</summary>
internal static class ConsentPopups
{
    private const int OldestAge = 100;

    /// <summary>It has no close button: closing would answer 0.</summary>
    [Template("UIPrefabs/Popups/Popup_AgeGate")]
    private static void Age(Thing root)
    {
        var (popup, content) = Frames.Popup<Popup_AgeGate>(root, "FE_SCREEN_AgeGate", new Vector2(1200, 820), hasClose: false);
        // The column places its children in the order they are added, so the positions below stay
        // at default and moving a line moves its part on screen.
        Ui.Arrange<Column>(content, 22);
        popup.m_age = Ui.Label(content, "", 150, default, new Vector2(500, 170), Texts.Golden, "Age");
        popup.m_setYourAgeLabel = Ui.Label(content, "", 42, default, new Vector2(1000, 56), Texts.Small, "Hint");
        // The handler drops the new value, as OnSlideChanged takes none; the popup has the slider
        // itself to read.
        popup.m_slider = Ui.Slider(content, 0, OldestAge, 0, default, 960, _ => popup.OnSlideChanged());
        // 100 steps over a range of 0 to 100, so one step by key is one year.
        popup.m_slider.KeySteps = OldestAge;
        var buttons = Line(content, "Buttons", 150);
        popup.m_GDPR_MoreInfoButton = Frames.Button(buttons, "FE_AGE_GATE_MORE_INFO", Skin.Back, default, new Vector2(380, 124),
            popup.OnMoreInfoClicked, "BtnMoreInfo").Thing;
        popup.m_acceptButton = Frames.Button(buttons, "FE_AGE_GATE_ACCEPT", Skin.Go, default, new Vector2(380, 124),
            popup.OnAcceptButtonClicked, "AcceptButton");
        popup.m_legalButtons = LegalButtons(content, popup.OnEulaButtonClicked, popup.OnTermsButtonClicked, popup.OnPolicyButtonClicked);
    }

    [Template("UIPrefabs/Popups/Popup_AgeGate_GDPR")]
    private static void Consent(Thing root)
    {
        var (popup, content) = Frames.Popup<Popup_AgeGate_GDPR>(root, "FE_SCREEN_AgeGate_GDPR", new Vector2(1200, 820));
        Ui.Arrange<Column>(content, 20);
        var description = Frames.Text(content, "FE_AGE_GATE_DESCRIPTION", 38, default, new Vector2(1020, 170), Texts.Small);
        (description.Wraps, popup.m_description) = (true, description.Thing);
        (popup.m_tick1, popup.m_tick1SubText) = Tick(content, "FE_AGE_GATE_ANALYTICS", popup.OnToggle1ChangeValue);
        (popup.m_tick2, popup.m_tick2SubText) = Tick(content, "FE_AGE_GATE_MARKETING", popup.OnToggle2ChangeValue);
        popup.m_legalButtons = LegalButtons(content, popup.OnEulaButtonClicked, popup.OnTermsButtonClicked, popup.OnPolicyButtonClicked);
        popup.m_acceptButton = Frames.Button(content, "FE_AGE_GATE_ACCEPT", Skin.Go, default, new Vector2(380, 124),
            popup.OnAcceptButton, "AcceptButton").Thing;
    }

    /// <summary>
    /// Makes one consent row and returns its box and the small text, which the popup fills. The box
    /// reaches from 36 to 120, so texts start at 150. The title ends 76 below the top, just where
    /// the small text begins, and that ends at 152 of the row's 170.
    /// </summary>
    private static (Toggle, Label) Tick(Thing content, string key, Action<bool> changed)
    {
        var row = Ui.Panel(content, Skin.Paper, default, new Vector2(1020, 170), key).Thing;
        var title = Frames.Text(row, key, 42, Side.TopLeft.At(150, -20), new Vector2(840, 56), Texts.Dark);
        (title.Align, title.IsBold) = (Side.Left, true);
        var text = Ui.Label(row, "", 32, Side.TopLeft.At(150, -76), new Vector2(840, 76), Texts.Dark, "SubText");
        text.Align = Side.Left;
        text.Wraps = text.Fits = true;
        // The box starts without a tick.
        return (Ui.TickBox(row, false, Side.Left.At(36, 0), 84, changed), text);
    }

    /// <summary>
    /// Three buttons of 320 with two gaps of 30 take exactly the row's 1020, so a wider or a fourth
    /// button would not fit. The row is returned whole, so that the popup can handle all three as
    /// one.
    /// </summary>
    private static Thing LegalButtons(Thing content, Action eula, Action terms, Action policy)
    {
        var row = Line(content, "LegalButtons", 84);
        var size = new Vector2(320, 80);
        Frames.Button(row, "FE_AGE_GATE_BUTTON_EULA", Skin.Back, default, size, eula, "BtnEula");
        Frames.Button(row, "FE_AGE_GATE_BUTTON_TERMS", Skin.Back, default, size, terms, "BtnTerms");
        Frames.Button(row, "FE_AGE_GATE_BUTTON_PRIVACY", Skin.Back, default, size, policy, "BtnPolicy");
        return row;
    }

    private static Thing Line(Thing content, string name, float height)
    {
        var row = Ui.Area(content, name, default, new Vector2(1020, height)).Thing;
        Ui.Arrange<Row>(row, 30);
        return row;
    }

    [Template("UIPrefabs/Popups/Popup_LegalText")]
    private static void Document(Thing root)
    {
        var (popup, content) = Frames.Popup<Popup_LegalText>(root, "FE_SCREEN_LegalText", new Vector2(1300, 860));
        var sheet = Ui.Panel(content, Skin.Paper, default, new Vector2(1180, 690), "Sheet").Thing;
        // Moved 24 to the left to leave room for the bar: the text ends at 506 from the centre and
        // the bar begins at 540.
        var scroll = Ui.Scroll(sheet, new Vector2(-24, 0), new Vector2(1060, 630), 0);
        popup.m_scrollLabel = Ui.Label(scroll.Content!.Thing, "", 36, default, new Vector2(1060, 50), Texts.Dark, "Text");
        (popup.m_scrollLabel.Wraps, popup.m_scrollLabel.Align) = (true, Side.TopLeft);
        // The length of the text is not known here, so the label's height of 50 is only a start
        // and Fit is left to settle it.
        popup.m_scrollLabel.Thing.Add<Fit>();
        popup.m_scrollBar = Ui.ScrollBar(sheet, scroll, Side.Right.At(-24, 0), new Vector2(26, 630));
        // This method adds no button, so the scroll bar takes the place of the default one.
        popup.m_showDefaultButtonForConsole = popup.m_scrollBar.Thing;
    }
}
