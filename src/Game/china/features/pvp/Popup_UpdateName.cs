/*
 * Lets the player choose a name and a head and sends both to the server. Open shows the window and
 * Step prepares it: init decides between creating and renaming and fills the form, and a notice
 * takes its place while profile data is still on its way. OnSureButtonClick has the input vetted,
 * Send posts it, and OnReply stores the result and swaps the form for a success text or the way to
 * the duels. The shared spinner flag serves as a lock from the press until Tell gives the answer.
 */
namespace QZM;

/// <summary>Makes the player's profile, or gives it another name and head.</summary>
public sealed class Popup_UpdateName : Component
{
    public const string m_profileHeadPath = "Atlas/profilesAtlas/", profileHeadPathBlank = m_profileHeadPath + "blank";
    public const int profileAmount = 14;

    private const string Head = "head";
    /// <summary>
    /// Used as the error code when no reply came, so that this case is not taken for code 0.
    /// </summary>
    private const int NoReply = 999;

    /// <summary>The form, and the panel that leads on to the duels.</summary>
    [Stored] public Thing m_profileContent = null!, m_pvpContent = null!;

    [Stored] public Label m_successText = null!, m_textBtnSure = null!, m_textResult = null!;
    [Stored] public Thing m_countent = null!;
    [Stored] public UpdatePlayerProfileHead m_headPrefab = null!;
    [Stored] public TextField m_inputField = null!;

    private readonly Dictionary<string, UpdatePlayerProfileHead> m_profileHeadDic = [];
    private UpdatePlayerProfileHead m_currentProfile = null!;
    /// <summary>
    /// m_isCreate is settled in init and holds until the reply: it picks the request, the way the
    /// profile is stored and the texts.
    /// </summary>
    private bool m_isCreate, needOpenPvpUI;
    private UIPopup? popup;

    public string userName => Duels.playerVo?.UserName ?? "";

    /// <summary>The profile's head by the name that it has in this window.</summary>
    public string userIcon => Duels.playerVo is { } profile ? profileName(profile.UserIconIndex) : "";

    private static QZMPVPManager Duels => QZMPVPManager.Instance;

    public static string profileName(int index) => Head + PVPUIManager.Digits(index);
    public static Sprite? ProfilePicture(string name) => Sprites.Get(m_profileHeadPath + name) ?? Sprites.Get(profileHeadPathBlank);

    public static void Open(bool needPVPUI) => BFOAPI.showOnPopup(PrefabPath.updateName, "", null, true).Get<Popup_UpdateName>()!.Step(needPVPUI);

    protected override void Wake() => m_inputField.Submitted += _ => OnSureButtonClick();

    public void Step(bool needPVPUI)
    {
        needOpenPvpUI = needPVPUI;
        init();
        // Comes after init, which switches the form on; showResult then puts the notice in its
        // place.
        if (SocialPlatform.InstanceForFeatures.isAuthenticating || Duels.hasSendGetPlayerRequest) showResult(TextKey.gettingPlayerData);
    }

    private void init()
    {
        BFOAPI.isSpinnerRunning = m_textResult.Thing.On = false;
        AddHeads();
        (m_isCreate, m_inputField.Text, popup) = (!Duels.hasQZMProfile, userName, BFOAPI.getUIPopup(Thing));
        m_inputField.Mark();
        if (popup.Alive()) popup.SetTitleId(m_isCreate ? TextKey.createName : TextKey.changeName);
        m_textBtnSure.Text = Localization.Get(m_isCreate ? "FE_POPUP_UpdatePlayerProfile_BUTTON01" : "FE_POPUP_UpdatePlayerProfile_BUTTON02");
        // The heads must be there first. A profile with no matching head falls back to head1,
        // whose picture has to exist, as the indexer throws on a missing key.
        ProfilesHeadClickCallback(m_profileHeadDic.GetValueOrDefault(userIcon) ?? m_profileHeadDic[profileName(1)]);
        (m_profileContent.On, m_pvpContent.On) = (true, false);
        QZMSharkCameraManager.Instance.InitNameRule();
    }

    private void AddHeads()
    {
        m_profileHeadDic.Clear();
        for (var i = 1; i <= profileAmount; i++)
        {
            if (Sprites.Get(m_profileHeadPath + profileName(i)) is not { } picture) continue;
            // Filed under the sprite's own name, which must match profileName, since userIcon is
            // looked up in that form.
            var item = m_profileHeadDic[picture.Name] = Templates.Make(m_headPrefab.Thing, under: m_countent).Get<UpdatePlayerProfileHead>()!;
            item.Configure(picture, ProfilesHeadClickCallback);
            item.Thing.On = true;
        }
    }

    public void ProfilesHeadClickCallback(UpdatePlayerProfileHead item)
    {
        m_currentProfile = item;
        foreach (var head in m_profileHeadDic.Values) head.SetProfileSelect(head.profileName == item.profileName);
    }

    public void OnRandomButtonClick() => m_inputField.Text = QZMSharkCameraManager.Instance.RandomUserName();

    public void OnSureButtonClick()
    {
        if (BFOAPI.isSpinnerRunning) return;
        (BFOAPI.isSpinnerRunning, m_textResult.Thing.On) = (true, false);
        // Name and picture are fixed here, so edits made while the vetting runs do not reach the
        // request.
        var (name, picture) = (m_inputField.Text, m_currentProfile.profileName);
        ProfileNames.Vet(name, picture, complaint =>
        {
            // The server gets the bare number: "head7" is sent as "7".
            if (complaint != null) Tell(complaint);
            else Send(name, picture[Head.Length..]);
        }, isUnchanged: name == userName && picture == userIcon);
    }

    private void Send(string name, string icon)
    {
        string[] keys = m_isCreate ? ["name", "icon", "platform"] : ["name", "icon"];
        QZMConnectionManager.Instance.SendParamsHttpRequest(m_isCreate ? QZMProtocol.REGISTER : QZMProtocol.RENAME, [Duels.UserID],
            keys, [name, icon, "0"], OnReply, QZMHttpMethod.POST);
    }

    private void OnReply(ValueMap? request, ValueMap? reply)
    {
        if (reply == null || Envelope.Err(reply) != null)
        {
            CreateProfileFailed(reply == null ? NoReply : Envelope.Whole(reply, "errcode"));
            return;
        }
        // Name and icon are taken from the request that was sent, not from the reply.
        if (m_isCreate) Duels.SetPlayerInfo(request);
        else Duels.UpdatePlayerName(Envelope.Text(request, "name")!, Envelope.Whole(request, "icon"));
        CreateProfileSuccess();
    }

    /// <summary>
    /// Code 0 gets the general text, 01 for creating and 02 for renaming; another code gets the
    /// text for that code, as 999 does when no reply came.
    /// </summary>
    private void CreateProfileFailed(int code) =>
        Tell(Localization.Get(code != 0 ? TextKey.profileError(code) : TextKey.profileFail(m_isCreate ? "01" : "02")));

    private void CreateProfileSuccess()
    {
        Tell(Localization.Get(m_isCreate ? "FE_POPUP_UpdatePlayerProfile_Success01" : "FE_POPUP_UpdatePlayerProfile_Success02"));
        Show(m_profileContent, false);
        Show(m_pvpContent, needOpenPvpUI);
        Show(m_successText, !needOpenPvpUI);
    }

    /// <summary>The window may have been closed while the server thought.</summary>
    private void Tell(string message)
    {
        // Released whatever became of the window: left on, the flag would make OnSureButtonClick
        // ignore the next press.
        BFOAPI.isSpinnerRunning = false;
        Write(m_textResult, message);
        Show(m_textResult, true);
    }

    public void OnOpenPVPClick()
    {
        if (popup.Alive()) popup.CloseNow(UIPopup.ECloseAction.AcceptButton);
        Duels.TryOpenPVPMenu();
    }

    private void showResult(string key)
    {
        BFOAPI.isSpinnerRunning = m_profileContent.On = m_pvpContent.On = false;
        m_successText.Thing.On = true;
        m_successText.Get<UILocalizePro>()!.SetKey(key);
    }
}
