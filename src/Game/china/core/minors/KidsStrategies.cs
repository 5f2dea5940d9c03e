/*
 * Decides whether a purchase fits the limits of an age band. Adults pass and the youngest are
 * refused without a look at the price; the two bands between test the single price first, then the
 * month's total. The monthly test may restart the stored month in QZMKidsRecordManager.
 */
using static QZM.QZMKidsIAPPolicy;
using static QZM.QZMKidsIAPPolicy.IAPPolicyResult;
using static QZM.QZMKidsRecordManager;

namespace QZM;

/// <summary>What players of one band of ages may spend, in whole yuan.</summary>
public interface IIAPPolicyAgeStrategy
{
    IAPPolicyResult doCheck(uint productPrice);
}

public sealed class KidsAdultStrategy : IIAPPolicyAgeStrategy
{
    public IAPPolicyResult doCheck(uint productPrice) => OK;
}

public sealed class KidsUnder8Strategy : IIAPPolicyAgeStrategy
{
    public IAPPolicyResult doCheck(uint productPrice) => UNDER_8_NO_IAP;
}

public sealed class KidsUnder16Strategy : IIAPPolicyAgeStrategy
{
    private const uint onceMax = 50, monthMax = 200;

    /// <summary>
    /// With 180 yuan spent, a price of 30 passes the first test, but 210 exceeds 200:
    /// UNDER_16_MONTH_OVER. A sum of exactly 200 is OK.
    /// </summary>
    public IAPPolicyResult doCheck(uint productPrice) =>
        checkIAPOnceOver(productPrice, onceMax) ? UNDER_16_ONCE_OVER : checkIAPMonthOver(productPrice, monthMax) ? UNDER_16_MONTH_OVER : OK;
}

public sealed class KidsUnder18Strategy : IIAPPolicyAgeStrategy
{
    private const uint onceMax = 100, monthMax = 400;

    public IAPPolicyResult doCheck(uint productPrice) =>
        checkIAPOnceOver(productPrice, onceMax) ? UNDER_18_ONCE_OVER : checkIAPMonthOver(productPrice, monthMax) ? UNDER_18_MONTH_OVER : OK;
}
