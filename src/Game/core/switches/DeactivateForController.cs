/// <summary>Hides its object for good once its rule holds.</summary>
[Unplaced("what a gamepad changes is hidden by the screens themselves")]
public sealed class DeactivateForController : Component
{
    public enum DeactivateType
    {
        HideWhenJoypadIsAttached = 0, HideWhenNoJoypadAttached = 1, HideAlways = 2, HideForConsoles = 3,
        HideForNonConsoles = 4, HideNever = 5, HideForChildren = 6, HideForNonChildren = 7,
    }

    [Stored] public DeactivateType m_deactivateType;

    /// <summary>
    /// Without a living mapper this counts as no joypad, so HideWhenNoJoypadAttached then hides its
    /// object.
    /// </summary>
    private static bool HasJoypad
    {
        get { var mapper = ZELKControllerMapper.Instance; return mapper.Alive() && mapper.HasJoypadConnected(); }
    }

    /// <summary>
    /// Only the arm of the stored rule is evaluated, so the age gate or platform is asked only by
    /// objects whose rule needs it. HideNever ends in the last arm.
    /// </summary>
    private bool MustHide => m_deactivateType switch
    {
        DeactivateType.HideWhenJoypadIsAttached => HasJoypad,
        DeactivateType.HideWhenNoJoypadAttached => !HasJoypad,
        DeactivateType.HideAlways => true,
        DeactivateType.HideForConsoles => PlatformUtils.Instance.IsConsole,
        DeactivateType.HideForNonConsoles => !PlatformUtils.Instance.IsConsole,
        DeactivateType.HideForChildren => AgeGateManager.Instance.IsUserAChild(),
        DeactivateType.HideForNonChildren => !AgeGateManager.Instance.IsUserAChild(),
        _ => false,
    };

    protected override void Wake() => Check();

    /// <summary>
    /// Asked again each frame because a joypad may be connected or taken away after Wake.
    /// </summary>
    protected override void Frame() => Check();

    /// <summary>
    /// Nothing here sets On back to true when the rule stops holding.
    /// </summary>
    private void Check() { if (MustHide) Thing.On = false; }
}
