namespace QZM;

/// <summary>Leads to the privilege cards, and reminds of a reward that waits there.</summary>
public sealed class CardButton : Component
{
    /// <summary>The cards have not been looked at since the game was opened.</summary>
    public static bool hasExclamation = true;

    [Stored] public Thing exclamation = null!;

    private DateTime askedOn;

    /// <summary>Each day brings a reward, also while the menu stands open.</summary>
    protected override void Frame()
    {
        if (askedOn == Clock.LocalNow.Date) return;
        askedOn = Clock.LocalNow.Date;
        // What it called for on another day says nothing about this one.
        exclamation.On = false;
        StartRoutine(CardExclamationShow());
    }

    public IEnumerator CardExclamationShow()
    {
        if (hasExclamation) exclamation.On = true;
        if (exclamation.On) yield break;
        // Until the server has answered, what it said last.
        exclamation.On = CardManager.Instance.hasReward;
        yield return null;
        yield return CardManager.Instance.Refresh();
        exclamation.On = CardManager.Instance.hasReward;
    }
}
