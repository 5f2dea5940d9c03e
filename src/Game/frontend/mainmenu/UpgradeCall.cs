/// <summary>On the button for upgrades: draws the eye while the player can pay for one.</summary>
public sealed class UpgradeCall : Component
{
    [Stored] public UIMenu_Main_SharkProgress Panel = null!;

    /// <summary>The arrow, which beckons, and the words below it.</summary>
    [Stored] public Thing Arrow = null!, Words = null!;

    protected override void AfterFrame()
    {
        Words.On = BuyingProgress.Instance.CanAffordUpgrade(Panel.Shark);
        Arrow.LocalScale = new Vector3(Words.On ? 1 + 0.14f * MathF.Sin((float)Clock.RealNow * 5) : 1);
    }
}
