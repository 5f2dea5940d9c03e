/*
 * Settles the player's age by a lookup, a form, or both. login asks the service first, unless
 * details from an unconfirmed try are stored, which lead straight to the form. The form ends in
 * Confirmed, Unconfirmed or Closed, and each of them calls done so that the caller of login can go
 * on. BFOAPI.isSpinnerRunning is off while the form is open and is switched on again when it goes.
 */
namespace QZM;

/// <summary>Registers the player with the edition's own service, by a form. The game asks the partner instead.</summary>
[Unplaced("the partner registers players")]
public sealed class AutonymOfficial : AutonymInfo
{
    private const string NameKey = "IDname", CardKey = "IDcard";
    private const int OldestMinor = 17;

    public void reset()
    {
        IsAutonym = IsAdult = false;
        Age = 0;
    }
    public void setAge(int age)
    {
        IsAutonym = true;
        // An age of 17 still makes a minor, 18 an adult.
        IsAdult = age > OldestMinor;
        Age = age;
    }

    /// <summary>Kept only while the service has not confirmed them.</summary>
    public void saveCachedInfo(string realName, string cardID)
    {
        Secrets.Set(NameKey, realName);
        Secrets.Set(CardKey, cardID);
    }

    public void deleteCachedInfo()
    {
        Secrets.Remove(NameKey);
        Secrets.Remove(CardKey);
    }

    public override void login(Action? callback, bool silent)
    {
        reset();
        var done = callback ?? (static () => { });
        if (!QZMPVPManager.Instance.HasUserID) done();
        else if (Secrets.Text(NameKey) != "" && Secrets.Text(CardKey) != "") Ask(Secrets.Text(NameKey), Secrets.Text(CardKey), done);
        else AutonymManager.Instance.getAutonym(QZMPVPManager.Instance.UserID, age => Confirmed(age, done), done, silent ? done : () => Ask("", "", done));
    }

    private void Confirmed(int age, Action done)
    {
        deleteCachedInfo();
        setAge(age);
        done();
    }

    private void Unconfirmed(string name, string card, int age, Action done)
    {
        saveCachedInfo(name, card);
        // The age counts at once, though the service has not confirmed it. The stored details make
        // the next login open the form again.
        setAge(age);
        done();
    }

    private void Ask(string name, string card, Action done)
    {
        BFOAPI.isSpinnerRunning = false;
        var form = BFOAPI.showOnPopup(PrefabPath.realName, TextKey.autonym, action => Closed(action, done), alwaysShowCloseButton: true);
        void Leave(Action next)
        {
            BFOAPI.isSpinnerRunning = true;
            // Closing with AcceptButton makes Closed return at once, so done is called through
            // next alone and not twice.
            BFOAPI.getUIPopup(form)?.Close(UIPopup.ECloseAction.AcceptButton, false);
            next();
        }
        form.Get<CNRealNamePopup>()!.Step(QZMPVPManager.Instance.UserID, name, card, age => Leave(() => Confirmed(age, done)),
            (sentName, sentCard, age) => Leave(() => Unconfirmed(sentName, sentCard, age, done)));
    }

    private void Closed(UIPopup.ECloseAction action, Action done)
    {
        if (action != UIPopup.ECloseAction.PopupXButton) return;
        BFOAPI.isSpinnerRunning = true;
        // Leaving by the X drops the stored details, so the next login asks the service instead of
        // going straight to the form.
        deleteCachedInfo();
        done();
    }
}
