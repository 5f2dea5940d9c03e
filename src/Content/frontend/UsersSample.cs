/*
 * Lays out a screen to try out the operations of an Example component: a column of buttons on the
 * left, the output on the right and an account question over both. The component is added before
 * the buttons, which take its methods as their handlers. None of its fields is set here, so the
 * names given to the widgets are the only handle on them and should not be changed lightly.
 */
namespace SharkTide.Content.frontend;

/// <summary>The users library's sample screen. It is for developers, and speaks their language.</summary>
internal static class UsersSample
{
    /// <summary>
    /// A constant, since an attribute accepts nothing else as its argument.
    /// </summary>
    public const string Path = "UIPrefabs/Debug/UsersSample";

    [Template(Path)]
    private static void Build(Thing root)
    {
        root.Add<Area>().Stretch();
        var sample = root.Add<Example>();
        Ui.Veil(root, 0.8f);
        var panel = Ui.Panel(root, Skin.Panel, default, new Vector2(1760, 900)).Thing;
        Action[] operations =
        [
            sample.Init, sample.AutoAuthNew, sample.AutoAuthExisting, sample.SocialAuth, sample.SocialAuthNew,
            sample.UpgradeAutoToNewSocialAccount, sample.UpgradeAutoToExistingSocialAccount, sample.UpdatePlayerProfile,
        ];
        // Buttons are named after the methods they call, so renaming a method renames its button.
        // Eight of them, 102 apart, run from 357 down to -357, centred on the panel.
        for (var i = 0; i < operations.Length; i++) Button(panel, operations[i].Method.Name, new Vector2(-510, 357 - i * 102), operations[i]);
        panel.Child(nameof(sample.Init))!.Get<Button>()!.IsMain = true;

        Ui.Label(panel, "", 32, new Vector2(340, 370), new Vector2(980, 56), Texts.Plain, "TextZELKID").Fits = true;
        var well = Ui.Panel(panel, Skin.Well, new Vector2(340, -35), new Vector2(980, 720), "Output").Thing;
        var message = Ui.Label(well, "", 30, default, new Vector2(920, 660), Texts.Small, "TextMessage");
        message.Wraps = message.Fits = true;
        // Output is shown letter for letter, so angle brackets in it are not taken for markup.
        message.IsRich = false;
        message.Align = Side.TopLeft;
        CloudPopups.Turning(Ui.Image(well, Icons.Wait, default, new Vector2(150), "LoadingIndicator").Thing);

        var question = Ui.Full(root, "PickAccountPopup").Thing;
        Ui.Veil(question);
        var inside = Ui.Frame(question, "Pick an account", default, new Vector2(900, 460)).Thing;
        // No handler is given here: the button is only found by its name, which is why that
        // differs from the text on it.
        Button(inside, "ButtonPickAuto", new Vector2(0, 60), null, "Keep the automatic one");
        Button(inside, "ButtonPickSocial", new Vector2(0, -60), null, "Take the social one");
    }

    private static void Button(Thing parent, string name, Vector2 at, Action? press, string? text = null) =>
        Ui.Button(parent, text ?? name, Skin.Back, at, new Vector2(620, 90), press, name).Thing.GetBelow<Label>(withInactive: true)!.TextSize = 30;
}
