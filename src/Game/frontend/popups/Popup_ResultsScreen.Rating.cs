/// <summary>Asking for a rating after a good run. This edition never starts it.</summary>
public partial class Popup_ResultsScreen
{
    public IEnumerator checkRateMe()
    {
        do yield return Wait.EndOfFrame;
        while (!IsReadyToLeave);
        if (QZM.QZMLogic.RateMe(() => Show(m_sharkProgress, true))) Show(m_sharkProgress, false);
    }
}
