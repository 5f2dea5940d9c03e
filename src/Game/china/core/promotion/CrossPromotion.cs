using QZM.CrossPromotionImp;

namespace QZM;

/// <summary>The sister games that are promoted, and whether their campaign is on.</summary>
public class CrossPromotion
{
    protected bool enable;
    protected readonly List<CrossPromotionApp> apps = [];

    public bool isEnable => enable && apps.Count > 0;
    public IReadOnlyList<CrossPromotionApp> crossPromotionApps => apps;

    public void addCrossPromotionApp(CrossPromotionApp app) => apps.Add(app);
}
