/*
 * Steps through windows of the partner's layer, one for each press of N. Build puts a Guide over
 * the menu show; its Frame clears away the last stop, picks the next and hands it to Answers.
 */
using QZM;
using SharkTide.Content.china;

namespace SharkTide.Shows;

/// <summary>What the partner and the gate can show, also what no player meets. N shows the next, over the main menu.</summary>
internal static class PartnerShow
{
    [Scene("PartnerShow")]
    private static void Build()
    {
        MenuShow.Build();
        new Thing("Guide").Add<Guide>();
    }

    private sealed class Guide : Component
    {
        private int next;

        /// <summary>
        /// Built anew at each read, as a field's initializer could not name the instance method
        /// Register.
        /// </summary>
        private Action[] Stops =>
        [
            static () => IAPCNManager.Instance.DoPurchase(new PurchaseData("gems1", 6, "一小把宝石", "60 颗宝石", "107")),
            static () => IAPCNManager.Instance.ShowVideoAD(),
            Register,
            static () => BFOAPI.showOnPopup(IdentityForms.PrivacyTip, TextKey.privacyPolicy, TextKey.confirm, TextKey.quitGame, null, true),
            static () => BFOAPI.showOnPopup(IdentityForms.Records, TextKey.TimeLimit, null, true),
            static () => QZMPopupKidTime.show(TextKey.antiAddictionBonusTip, TextKey.confirm, null),
            static () => DebugKidsPolicy.InitGameObjects(),
        ];

        private void Register()
        {
            var form = BFOAPI.showOnPopup(PrefabPath.realName, TextKey.autonym, null, true);
            // Both callbacks of Step end here, so the form closes whatever the answer.
            void Close() => BFOAPI.getUIPopup(form)?.CloseNow(UIPopup.ECloseAction.AcceptButton);
            form.Get<CNRealNamePopup>()!.Step("show", "鲨小白", "110000200001010019", _ => Close(), (_, _, _) => Close());
        }

        protected override void Frame()
        {
            if (!Input.IsDown(Key.N)) return;
            PopupManager.Instance.GetCurrentPopup<UIPopup>().OrNone()?.CloseNow(UIPopup.ECloseAction.PopupXButton);
            // The last stop makes objects of its own, which closing a popup would not remove.
            World.Find<DebugKidsPolicy>()?.Thing.Remove();
            // The counter only grows and the remainder wraps it: the eighth press shows the first
            // of seven again.
            var stop = Stops[next++ % Stops.Length];
            Answers.Later(stop);
        }
    }
}
