/*
 * Builds the window where a player picks a head and a name, and separately the small button whose
 * click goes to BtnProfileSettings. The window has two faces on one root: the form, shown at
 * first, and the success text with its way to the duels, built hidden. Popup_UpdateName holds the
 * parts of both and supplies the click handlers.
 */
using QZM;
using SharkTide.Content.frontend;
using SharkTide.Content.pictures;

namespace SharkTide.Content.china.duels;

/// <summary>The window for the player's name and head, and a button that opens it.</summary>
internal static class NameForm
{
    private const float HeadEdge = 116;

    [Template(PrefabPath.updateName)]
    private static void Build(Thing root)
    {
        root.Add<Area>().Size = new Vector2(1100, 560);
        var popup = root.Add<Popup_UpdateName>();
        AddForm(popup.m_profileContent = Ui.Area(root, "Form").Thing, popup);
        // It hangs on the root and not on the form, so hiding the form leaves the result readable.
        popup.m_textResult = Ui.Label(root, "", 34, new Vector2(0, -126), new Vector2(1040, 50), Texts.Golden, "Result");
        popup.m_textResult.Fits = true;
        popup.m_successText = Frames.Text(root, "QZM_PVP_PROFILE_READY", 48, new Vector2(0, 70), new Vector2(960, 200));
        popup.m_pvpContent = Ui.Area(root, "ToDuels").Thing;
        Ui.Image(popup.m_pvpContent, MenuIcons.Duel, new Vector2(0, 100), new Vector2(280));
        Frames.Button(popup.m_pvpContent, "QZM_PVP_START", Skin.Go, new Vector2(0, -218), new Vector2(400, 112), popup.OnOpenPVPClick, "BtnDuels")
            .Add<FirstChoice>();
        popup.m_successText.Thing.On = popup.m_pvpContent.On = false;
    }

    private static void AddForm(Thing form, Popup_UpdateName popup)
    {
        popup.m_countent = Ui.Area(form, "Heads", new Vector2(0, 150), new Vector2(1040, 250)).Thing;
        var grid = Ui.Arrange<Grid>(popup.m_countent, 18);
        grid.CellSize = new Vector2(HeadEdge);
        // Halving the amount gives two rows, which fill the height of 250 exactly: 116 + 18 + 116.
        // An odd amount would need a third row, as 11 heads in 5 columns do, and there is no room
        // for it.
        grid.Columns = Popup_UpdateName.profileAmount / 2;
        grid.Align = Side.Centre;
        popup.m_headPrefab = Head(form);
        popup.m_inputField = Ui.Field(form, "", 0, new Vector2(-140, -44), new Vector2(720, 96));
        Frames.Button(form, "QZM_PVP_RANDOM_NAME", Skin.Back, new Vector2(374, -44), new Vector2(260, 96), popup.OnRandomButtonClick, "BtnRandom");
        var sure = Ui.Button(form, " ", Skin.Buy, new Vector2(0, -218), new Vector2(400, 112), popup.OnSureButtonClick, "BtnSure");
        sure.Add<FirstChoice>();
        // The button's own label is looked up below it. The exclamation mark merely quiets the
        // compiler, so a missing label would leave this field null without an error here.
        popup.m_textBtnSure = sure.Thing.GetBelow<Label>(withInactive: true)!;
    }

    /// <summary>
    /// Makes the pattern for one head, kept switched off and outside the grid so that it takes up
    /// no cell there.
    /// </summary>
    private static UpdatePlayerProfileHead Head(Thing form)
    {
        var picture = Ui.Image(form, null, default, new Vector2(HeadEdge), "Head");
        var head = picture.Thing.Add<UpdatePlayerProfileHead>();
        picture.Thing.Add<Button>().Clicked += head.OnClick;
        (head.m_profilesHead, head.m_profilesSelect) = (picture, Ui.Panel(picture.Thing, Skin.Buy.Round, new Vector2(46), new Vector2(54), "Chosen").Thing);
        Ui.Image(head.m_profilesSelect, Icons.Tick, new Vector2(0, 3), new Vector2(34));
        picture.Thing.On = false;
        return head;
    }

    [Template(PrefabPath.BtnProfileSettings)]
    private static void Opener(Thing root)
    {
        root.Add<Area>().Size = new Vector2(92);
        Ui.IconButton(root, EditionPictures.Account, Skin.Back, default, 92, root.Add<BtnProfileSettings>().onClick, "BtnProfile");
    }
}
