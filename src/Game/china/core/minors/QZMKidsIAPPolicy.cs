namespace QZM;

/// <summary>What minors may spend. The limits themselves are not available yet.</summary>
public partial class QZMKidsIAPPolicy : Component
{
    public enum IAPPolicyResult { OK, UNDER_8_NO_IAP, UNDER_16_ONCE_OVER, UNDER_16_MONTH_OVER, UNDER_18_ONCE_OVER, UNDER_18_MONTH_OVER }
}
