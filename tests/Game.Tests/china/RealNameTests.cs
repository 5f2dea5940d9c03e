/*
 * Checks the registration by name and card number, from the bare rules in AutonymTool up to the
 * form that sends them. The form tests share OpenForm, which logs in and fills both fields; they
 * then inject a server fault, press the button and look at AutonymOfficial and at what was stored.
 * A refusal leaves the player unregistered, while an unconfirmed answer registers him only until
 * he closes the form. A last test covers the consent popup.
 */
using System.Linq;
using QZM;

namespace SharkTide.GameTests;

/// <summary>The edition's own registration. All numbers are invented: no district has the code 0000.</summary>
public sealed class RealNameTests : PartnerGame
{
    /// <summary>
    /// Six digits of district, the birth date 2000-01-01, the serial 001, whose odd last digit
    /// means male, and the check digit 9.
    /// </summary>
    private const string Card = "110000200001010019";

    /// <summary>
    /// Appends the check digit to 17 digits. Each is weighted by 2^(17-i) mod 11, and the sum mod
    /// 11 picks the character. For Card the sum is 36, the remainder 3 and the character 9.
    /// </summary>
    private static string Checked(string digits) =>
        digits + "10X98765432"[Enumerable.Range(0, 17).Sum(i => (digits[i] - '0') * ((1 << (17 - i)) % 11)) % 11];

    [Fact]
    public void Names_and_numbers_follow_their_rules()
    {
        // Two to eight characters count after trimming. A digit may stand beside a Chinese
        // character, but digits or Latin letters alone will not do.
        foreach (var name in (string[])[" 鲨鱼 ", "一二三四五六七八", "鲨1"]) Assert.True(AutonymTool.CheckNameIsAvailed(name, out _, out _), name);
        foreach (var name in (string[])["鲨", "一二三四五六七八九", "鲨 鱼", "Shark", "123"]) Assert.False(AutonymTool.CheckNameIsAvailed(name, out _, out _), name);

        Assert.True(AutonymTool.CheckCardIDIsAvailed(Card, out var gender, out var born, out var area, out _));
        // The age steps up on the birthday itself: 26 on 1 January 2026, 25 the day before.
        Assert.Equal((1, "北京", 26, 25), (gender, area, AutonymTool.CalculateAgeCorrect(born!.Value, new DateTime(2026, 1, 1)),
            AutonymTool.CalculateAgeCorrect(born.Value, new DateTime(2025, 12, 31))));
        // A small x is accepted as check digit. Birth dates reach from 1926-06-01 to 2026-06-01,
        // both included.
        string[] good = ["11000020000101006x", Checked("11000020000229001"), Checked("11000019260601001"), Checked("11000020260601001")];
        foreach (var card in good) Assert.True(AutonymTool.CheckCardIDIsAvailed(card, out _, out _, out _, out _), card);
        // In turn: a wrong check digit, 17 digits, an unknown region, a 29 February in a common
        // year, and a day beyond either end of the birth dates. Checked gives the last four a
        // right check digit, so only the intended rule can refuse them.
        string[] bad = [Card[..^1] + "8", Card[1..], Checked("71000020000101001"), Checked("11000020010229001"), Checked("11000019260531001"),
            Checked("11000020260602001")];
        foreach (var card in bad) Assert.False(AutonymTool.CheckCardIDIsAvailed(card, out _, out _, out _, out _), card);
    }

    private static AutonymOfficial OpenForm()
    {
        Start();
        Preferences.Set("ZELKID", "u1");
        var official = new Thing("Official").Add<AutonymOfficial>();
        official.login(() => BFOAPI.isSpinnerRunning = false, silent: false);
        Frames(20);
        (Seen("NameField")!.Get<TextField>()!.Text, Seen("CardField")!.Get<TextField>()!.Text) = ("鲨小白", Card);
        return official;
    }

    [Theory]
    [InlineData("edition/realnameverify_gov", "code:2001", TextKey.autonymErrorInput)]
    [InlineData("edition/realnameverify_gov", "code:5", TextKey.autonymErrorUnkown)]
    [InlineData("edition/realnameverify_gov", "status:500", TextKey.autonymErrorUnkown)]
    [InlineData("network", "offline", TextKey.autonymErrorNet)]
    public void A_refusal_is_told_and_the_next_try_registers_for_good(string where, string fault, string error)
    {
        var official = OpenForm();
        // Injected after the form is open, so the fault meets the submission and not the login.
        Faults.Inject(where, fault);
        Click("BtnSure");
        Assert.True(Shows(error) && !official.IsAutonym);
        Faults.Clear();
        Click("BtnSure");
        // A silent login afterwards must neither ask again nor lose the registration.
        official.login(null, silent: true);
        Frames(5);
        Assert.Equal((true, true, 26, null), (official.IsAutonym, official.IsAdult, official.Age, Message));
    }

    [Fact]
    public void What_is_not_confirmed_stays_secret_until_the_form_is_closed()
    {
        var official = OpenForm();
        Faults.Inject("edition/realnameverify_gov", "code:92");
        Click("BtnSure");
        // With this code the player counts as registered for now, but the number lies only in
        // Secrets and not in the plain Preferences.
        Assert.Equal((true, Card, false), (official.IsAutonym, Secrets.Text("IDcard"), Preferences.Has("IDcard")));
        official.login(null, silent: true);
        Frames(20);
        // The next login opens the form again, even a silent one, with the stored number filled
        // in.
        Assert.Equal(Card, Seen("CardField")!.Get<TextField>()!.Text);
        Click("CloseButton");
        Assert.False(official.IsAutonym || Secrets.Has("IDcard") || Secrets.Has("IDname"));
    }

    [Fact]
    public void Consent_is_given_only_with_the_box_ticked()
    {
        Start();
        UIPopup.ECloseAction? answer = null;
        BFOAPI.showOnPopup("prefabs/PopupPrivacyTip", TextKey.privacyPolicy, TextKey.confirm, TextKey.quitGame, action => answer = action, true);
        Frames(20);
        Click("AcceptButton");
        // Without the tick the button does nothing and the popup stays open for the clicks below.
        Assert.Null(answer);
        Click("Tick");
        Click("AcceptButton");
        Assert.Equal(UIPopup.ECloseAction.AcceptButton, answer);
    }
}
