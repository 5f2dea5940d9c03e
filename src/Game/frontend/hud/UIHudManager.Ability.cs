/// <summary>The button of the shark's power.</summary>
public sealed partial class UIHudManager
{
    /// <summary>How far the power is charged. Nothing shows it yet.</summary>
    public float AbilityAmount { get; set; }

    public void HideAbilityButton(bool hide) { }
    public bool IsAbilityAvailable() => false;
    public void SetAbilityEnabled(bool enabled) { }
}
