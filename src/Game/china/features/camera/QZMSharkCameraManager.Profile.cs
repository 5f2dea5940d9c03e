/*
 * Answers which name, picture and bonus the player wears, and sends changes to the server. What is
 * being tried on comes before the stored profile, and that before a default. ResigerUser gives a
 * nameless player a random name locally and starts Register, which posts it; a new name or icon
 * goes through Change, which touches the local profile only after acceptance. IsAccepted judges
 * the replies on both paths and reports refusals.
 */
using System.Globalization;

namespace QZM;

/// <summary>The player's name and head, which the edition's server keeps.</summary>
public sealed partial class QZMSharkCameraManager
{
    private const int NoReply = 999, NameNumbers = 99999;

    private static QZMPVPManager Duels => QZMPVPManager.Instance;

    /// <summary>
    /// With head 5 tried on this is 5, with nothing tried on it is the profile's number, and
    /// without a profile it is 1, the reef head that FirstPicture shows.
    /// </summary>
    public int userIconIndex => m_tempChooseIconIndex > 0 ? m_tempChooseIconIndex : Duels.playerVo?.UserIconIndex ?? 1;

    public string userIcon =>
        m_tempChooseIconIndex > 0 ? PictureName((AllHeadNameCate)m_tempChooseIconIndex) : Duels.playerVo?.UserIcon ?? FirstPicture;

    public int userPropertyIndex => m_tempChoosePropertyIndex > 0 ? m_tempChoosePropertyIndex : Duels.playerVo?.UserPropertyIndex ?? 0;
    public string userName => Duels.playerVo?.UserName ?? RandomUserName();

    public string RandomUserName()
    {
        // A quick login registers the player before the sharks' home is configured.
        if (m_secondNameList.Count == 0) InitNameRule();
        string name;
        // Next excludes its upper bound, so the number runs from 0 to 99998. The draw is repeated
        // while it equals the name that the player already has.
        do name = AnyOf(m_firstNameList) + AnyOf(m_secondNameList) + Digits(nameChance.Next(NameNumbers));
        while (name == Duels.playerVo?.UserName);
        return name;
    }

    private string AnyOf(List<string> parts) => parts.Count > 0 ? parts[nameChance.Next(parts.Count)] : "";
    private static string Digits(int number) => number.ToString(CultureInfo.InvariantCulture);

    public void SavePlayerChooseHeadTrue()
    {
        CAMERA_PLAYER_CHOOSEHEAD = true;
        SaveChooseHead();
    }

    /// <summary>Its key comes with the configuration, which then makes up for it.</summary>
    private void SaveChooseHead()
    {
        if (m_eventId != "") QZMPlayerPrefHelper.setUserDataByKey(m_eventId + ID_SHARKCAMERA_CHOOSEHEAD, CAMERA_PLAYER_CHOOSEHEAD ? 1 : 0);
    }

    /// <summary>
    /// Opens one of the two gates in RefreshMenuPropertyUI; GetMenuPropertyUI opens the other, and
    /// whichever comes last draws the head.
    /// </summary>
    public void NotNeedResigerUser()
    {
        m_getUserInited = true;
        RefreshMenuPropertyUI();
    }

    /// <summary>Registers a player who has no name under a random one, which he has at once.</summary>
    public void ResigerUser(string? userName, int iconIndex)
    {
        if (!string.IsNullOrEmpty(userName)) return;
        // Drawn once and passed on, since a second call would give the request and the local
        // profile different names.
        var name = RandomUserName();
        StartRoutine(Register(name, iconIndex));
        Duels.SetPlayerInfo(new ValueMap { ["name"] = name, ["icon"] = iconIndex, ["platform"] = 0 });
    }

    private IEnumerator Register(string name, int iconIndex)
    {
        // The fetch that found no profile still waits on the same path, and would keep this reply from us.
        yield return null;
        SavePlayerChooseHeadTrue();
        Post(QZMProtocol.REGISTER, ["name", "icon", "platform"], [name, Digits(iconIndex), "0"], (request, response) =>
        {
            // After a refusal the local name stays and NotNeedResigerUser still runs, or the
            // menu's head would not be drawn.
            if (IsAccepted(request, response, newCreate: true)) Duels.SetPlayerInfo(request);
            NotNeedResigerUser();
        });
    }

    public void SendRenameRequest(string userName, int iconIndex) =>
        Change(QZMProtocol.RENAME, ["name", "icon"], [userName, Digits(iconIndex)], () => Duels.UpdatePlayerOnlyName(userName));

    public void SendSetIconRequest(int iconIndex) =>
        Change(QZMProtocol.SETICON, ["icon"], [Digits(iconIndex)], () => Duels.UpdatePlayerIcon(iconIndex));

    private void Change(string path, string[] keys, object[] values, Action accepted) => Post(path, keys, values, (request, response) =>
    {
        // Only acceptance changes the local profile, but listeners are told of either outcome.
        if (IsAccepted(request, response, newCreate: false)) accepted();
        sharkCameraInitThreeItemShowUI?.Invoke(false);
    });

    private static void Post(string path, string[] keys, object[] values, QZMConnectionManager.ResponseCallBack reply) =>
        QZMConnectionManager.Instance.SendParamsHttpRequest(path, [Duels.UserID], keys, values, reply, QZMHttpMethod.POST);

    /// <summary>Tells the player when it is not.</summary>
    private bool IsAccepted([NotNullWhen(true)] ValueMap? request, ValueMap? response, bool newCreate)
    {
        if (request != null && response != null && Envelope.Err(response) == null) return true;
        // No reply counts as 999 and an error without a code as 0, for which CreateProfileFailed
        // picks a general text by newCreate.
        CreateProfileFailed(response == null ? NoReply : (int)(Envelope.ErrCode(response) ?? 0), newCreate);
        return false;
    }

    public void CreateProfileFailed(int errorCode, bool newCreate) =>
        BFOAPI.showNotification(Localization.Get(errorCode != 0 ? TextKey.profileError(errorCode) : TextKey.profileFail(newCreate ? "01" : "02")));
}
