/*
 * Walks through the cloud save's windows, its icons and a few related screens, one for each press
 * of N. Build raises the main menu and then a Guide, whose Frame closes the current popup, removes
 * what an earlier stop left in shown, and passes the next entry of Stops to Answers.Later. The
 * stops that build a thing of their own keep it in shown, so that Frame can clear it apart from
 * the popups.
 */
using SharkTide.Content.frontend;
using Cloud = PersistenceManager.ECloudState;
using Result = PersistenceManager.ESyncResult;

namespace SharkTide.Shows;

/// <summary>The cloud save and the other online windows that this edition never opens. N shows the next, over the main menu.</summary>
internal static class CloudShow
{
    [Scene("CloudShow")]
    private static void Build()
    {
        MenuShow.Build();
        new Thing("Guide").Add<Guide>();
    }

    private sealed class Guide : Component
    {
        private int next;
        private Thing? shown;

        private static PersistenceManager Saves => Deza._PersistenceManager;

        /// <summary>
        /// ShowIcons and the last entry need this Guide, which a field initialiser could not reach,
        /// so the list is a property and is built anew at each read.
        /// </summary>
        private Action[] Stops =>
        [
            ShowIcons,
            static () => Progress().ShowProgress(Popup_CloudSaveLogin.ECloudIconState.downloading, "LOADING_LOADING"),
            static () => Saves.ProccessCloudSaveButtonClicked_UploadFailed_ShowRetry(Progress()),
            static () => Ask(Result.UserChoose_Local_vs_Cloud),
            static () => Ask(Result.UserChoose_SavesAccountsMismatch),
            static () => PopupManager.Instance.OpenPopup(PopupManager.EPopupType.CloudSavePlatformSelection),
            static () => new SocialPlatform_Debug(SocialPlatform.ESocialPlatform.Debug).Login(null, silent: false),
            ForceAppUpdate.ShowAppUpdateMessage,
            () => shown = Templates.Make(UsersSample.Path, under: Interface.Top),
        ];

        private static Popup_CloudSaveLogin Progress() => PopupManager.Instance.OpenPopup<Popup_CloudSaveLogin>(PopupManager.EPopupType.CloudSaveLogin);

        private static void Ask(Result result)
        {
            static PersistenceData Made(uint progress)
            {
                var save = new PersistenceData(PersistenceManager.LOCAL_USER_ID) { Progress = progress };
                save.ExportToBinay(updateMetaData: true);
                return save;
            }
            Saves.EvaluateSyncResultWithPopups(result, Made(50), Made(80), static (_, _) => { });
        }

        private void ShowIcons()
        {
            Cloud[] states = [Cloud.AwaittingToEnable, Cloud.Uploading, Cloud.SyncOk, Cloud.UploadFailed, Cloud.LoginOrDownloadFailed];
            shown = Ui.Full(Interface.Top, "Icons").Thing;
            shown.On = false;
            // Five states give offsets of -2 to 2, so the icons stand from x -300 to 300 with the
            // middle one at 0. IndexOf gives each its own place only while no state is listed
            // twice.
            var icons = Array.ConvertAll(states, state =>
                CloudIcon.Build(shown, new Vector2((Array.IndexOf(states, state) - 2) * 150, 330), CloudSaveIconView.EPlace.None, static () => { }));
            shown.On = true;
            for (var i = 0; i < states.Length; i++)
            {
                // Left on, it would follow the game's state and hide again.
                (icons[i].On, icons[i].Thing.On) = (false, true);
                icons[i].UpdateState(states[i]);
            }
        }

        protected override void Frame()
        {
            if (!Input.IsDown(Key.N)) return;
            PopupManager.Instance.GetCurrentPopup<UIPopup>().OrNone()?.CloseNow(UIPopup.ECloseAction.PopupXButton);
            shown.OrNone()?.Remove();
            // The counter only grows and the remainder picks the stop: the first press shows entry
            // 0, the tenth begins again with the icons.
            Answers.Later(Stops[next++ % Stops.Length]);
        }
    }
}
