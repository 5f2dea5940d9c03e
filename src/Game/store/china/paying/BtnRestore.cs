/*
 * Passes a click on to the store's restore, unless BFOAPI says to ignore it as a double click.
 */
namespace QZM;

/// <summary>Asks the store for earlier purchases.</summary>
public sealed class BtnRestore : Component
{
    public static BtnRestore? createOn(Thing parent) => Templates.Make<BtnRestore>("prefabs/BtnRestore", under: parent);

    public void onClick() { if (!BFOAPI.ignoreButtonDoubleClick) ZELK.IAP.InAppPurchase.Instance.restore(); }
}
