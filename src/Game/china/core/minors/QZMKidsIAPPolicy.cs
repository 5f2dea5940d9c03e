namespace QZM;

/// <summary>What minors may spend. The store asks before every purchase.</summary>
public sealed class QZMKidsIAPPolicy : Component
{
    public enum IAPPolicyResult { OK, UNDER_8_NO_IAP, UNDER_16_ONCE_OVER, UNDER_16_MONTH_OVER, UNDER_18_ONCE_OVER, UNDER_18_MONTH_OVER }

    private QZMKidsValidate profileInst = null!;
    private IIAPPolicyAgeStrategy? policyStrategy;

    protected override void Wake() => profileInst = Get<QZMKidsValidate>()!;

    /// <summary>The price is in whole yuan. The age counts as it was at the first question.</summary>
    public IAPPolicyResult doCheck(uint productPrice)
    {
        if (!profileInst.isValidated) return IAPPolicyResult.OK;
        policyStrategy ??= profileInst switch
        {
            { isAdult: true } => new KidsAdultStrategy(),
            { age: < 8 } => new KidsUnder8Strategy(),
            { age: < 16 } => new KidsUnder16Strategy(),
            _ => new KidsUnder18Strategy(),
        };
        var result = policyStrategy.doCheck(productPrice);
        Debug.Log($"A purchase of {productPrice} yuan: {result}");
        return result;
    }
}
