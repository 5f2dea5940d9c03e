/*
 * Builds four prefabs around a person's identity and age, each in a method that receives the root,
 * sizes it and adds the component with the behaviour. The component comes before the controls that
 * name its methods as handlers, and most controls are then stored in its fields so that it can
 * read or fill them. Field does the repeated work for the registration form, as the local
 * functions Switch and Line do for the two panels.
 */
using QZM;
using SharkTide.Content.frontend;

namespace SharkTide.Content.china;

/// <summary>Forms that no player meets: the edition's own registration, the consent, and two panels for developers.</summary>
internal static class IdentityForms
{
    public const string PrivacyTip = "prefabs/PopupPrivacyTip", Records = "prefabs/Debug_KidsPolicy_Records";

    private const float Width = 900;

    [Template(PrefabPath.realName)]
    private static void RealName(Thing root)
    {
        root.Add<Area>().Size = new Vector2(Width, 540);
        var form = root.Add<CNRealNamePopup>();
        GateTemplates.Words(root, "QZM_REALNAME_POPUP_HINT", Side.Top.At(0, 0), new Vector2(Width, 90)).TextSize = 34;
        form.m_nameInputField = Field(root, "QZM_REALNAME_POPUP_NAME", 12, 110, "NameField");
        form.m_cardIDInputField = Field(root, "QZM_REALNAME_POPUP_CARD", 18, -6, "CardField");
        // Both fields are assigned before either handler is attached, so a handler that looks at
        // both finds neither missing. The new value is dropped, as the handlers take no argument.
        form.m_nameInputField.Changed += _ => form.NameInputField_OnChanged();
        form.m_cardIDInputField.Changed += _ => form.CardIDInputField_OnChanged();
        form.m_errorText = Ui.Label(root, "", 34, new Vector2(0, -100), new Vector2(Width, 56), Texts.Alarm, "Error");
        form.m_errorText.Fits = true;
        Frames.Button(root, TextKey.confirm, Skin.Go, Side.Bottom.At(0, 0), new Vector2(380, 120), form.BtnSure_OnClick, "BtnSure");
    }

    /// <summary>
    /// In a form 900 wide the caption covers 10 to 210 and the input begins at 900 - 10 - 660 =
    /// 230, which leaves 20 between them. A wider caption has to take its room from the input.
    /// </summary>
    private static TextField Field(Thing root, string key, int limit, float y, string name)
    {
        Frames.Text(root, key, 40, Side.Left.At(10, y), new Vector2(200, 70)).Align = Side.Left;
        return Ui.Field(root, "", limit, Side.Right.At(-10, y), new Vector2(660, 92), name);
    }

    /// <summary>For a message with two buttons.</summary>
    [Template(PrivacyTip)]
    private static void Consent(Thing root)
    {
        root.Add<Area>().Size = new Vector2(Width, 240);
        var tip = root.Add<PopupPrivacyTip>();
        var box = Ui.TickBox(root, false, new Vector2(-330, 60));
        // Hands over the box itself instead of the new value, so the component must ask the box
        // for its state.
        box.Changed += _ => tip.onClickToggle(box);
        Frames.Text(root, "QZM_PRIVACY_AGREE", 40, new Vector2(60, 60), new Vector2(660, 70), Texts.Small).Align = Side.Left;
        Frames.Button(root, TextKey.privacyPolicy, Skin.Back, new Vector2(0, -56), new Vector2(340, 90), tip.onClickPrivacy, "BtnPolicy");
    }

    [Template("prefabs/Debug_KidsPolicy_InputAge")]
    private static void InputAge(Thing root)
    {
        root.Add<Area>().Stretch();
        Ui.Veil(root);
        var content = Ui.Frame(root, "IDENTITY", default, new Vector2(Width, 700)).Thing;
        var panel = root.Add<DebugKidsPolicy>();
        Toggle Switch(string text, float y)
        {
            Ui.Label(content, text, 44, new Vector2(-120, y), new Vector2(400, 70)).Align = Side.Left;
            return Ui.Toggle(content, true, new Vector2(220, y));
        }
        (panel.validate, panel.adult) = (Switch("REGISTERED", 210), Switch("ADULT", 110));
        panel.ageInputed = Ui.Label(content, "", 44, new Vector2(0, 10), new Vector2(400, 70));
        panel.slider = Ui.Slider(content, 0, 40, 18, new Vector2(0, -70), 640);
        // Only whole numbers from 0 to 40 can be chosen, starting at 18. The label above the
        // slider starts empty and is not filled here.
        panel.slider.IsWhole = true;
        Ui.Button(content, "OK", Skin.Buy, Side.Bottom.At(0, 10), new Vector2(340, 110), panel.onClickOK);
    }

    [Template(Records)]
    private static void RecordsPanel(Thing root)
    {
        root.Add<Area>().Size = new Vector2(Width, 300);
        Label Line(string name, int row)
        {
            // Rows 0 to 3 lie at 112, 37, -38 and -113. The last reaches down to -143, just inside
            // the half height of 150, so a fifth row needs a higher root.
            var y = 112 - row * 75;
            Ui.Label(root, name, 38, Side.Left.At(20, y), new Vector2(380, 60), Texts.Golden).Align = Side.Left;
            return Ui.Label(root, "", 38, Side.Right.At(-20, y), new Vector2(460, 60), Texts.Small, name);
        }
        var panel = root.Add<DebugKidsPolicyRecords>();
        (panel.m_ServerTime, panel.m_DayPlayTime) = (Line("SERVER TIME", 0), Line("MINUTES TODAY", 1));
        (panel.m_MonthIAPRecord, panel.m_Age) = (Line("YUAN THIS MONTH", 2), Line("AGE", 3));
    }
}
