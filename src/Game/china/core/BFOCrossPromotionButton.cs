namespace QZM;

/// <summary>Leads to the sister games. Not available yet.</summary>
public partial class BFOCrossPromotionButton : Component
{
    public static BFOCrossPromotionButton? createOn(Thing parent, UIMenu menu) => null;
}
