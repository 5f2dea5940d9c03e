/*
 * Stands in for the partner's answer: the form's values go to SandrelLogin as if they had been
 * fetched, then IAPCNManager is asked to inquire and the form removes itself.
 */
namespace QZM;

/// <summary>Lets a developer say who the player is.</summary>
public sealed class DebugKidsPolicy : Component
{
    [Stored] public Toggle validate = null!, adult = null!;
    [Stored] public Label ageInputed = null!;
    [Stored] public Slider slider = null!;

    public static Thing InitGameObjects() => GUIRoot.Instance.AddToTopLayer(Templates.Get("prefabs/Debug_KidsPolicy_InputAge")!);

    protected override void Frame() => ageInputed.Text = "AGE: " + slider.Value;

    public void onClickOK()
    {
        // Same layout as the partner's message: registered, not adult, 12 gives "1;0;12".
        World.Find<SandrelLogin>()?.onFetchInfoCallback($"{(validate.IsOn ? 1 : 0)};{(adult.IsOn ? 1 : 0)};{Convert.ToInt32(slider.Value)}");
        IAPCNManager.Instance.SpreadsInquire();
        Thing.Remove();
    }
}
