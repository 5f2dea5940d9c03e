namespace QZM;

/// <summary>What the edition lays over the shop.</summary>
public sealed class PopupIAP : Component
{
    /// <summary>Says that no money is charged.</summary>
    [Stored] public Thing tip = null!;

    public Thing Tip => tip;

    public static PopupIAP createOn(Thing parent) => Templates.Make<PopupIAP>("prefabs/PopupIAP", under: parent)!;
}
