/// <summary>The banner that celebrates the kill of an invader. None is on the display yet.</summary>
public sealed partial class UIHudSharkInvaders : Component
{
    public IEnumerator SetupInvader(SharkInvadersManager.Invader invader) { yield break; }
    public void HideFeedback() { }
}
