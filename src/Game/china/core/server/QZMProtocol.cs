/// <summary>The paths of the edition's servers.</summary>
public static class QZMProtocol
{
    /// <summary>
    /// ServerTimeManager asks it with GET and reads "time" under "data" as seconds since 1970.
    /// </summary>
    public const string SERVER_TIME = "servertime";
    public const string REGISTER = "register";
    public const string RENAME = "rename";
    public const string QUEUE = "queue";
    public const string QUEUEINFO = "queueinfo";
    public const string MATCHINFO = "matchinfo";
    /// <summary>
    /// QZMProtocolResult posts scores here; the path carries a "v2" that the constant's name lacks.
    /// </summary>
    public const string SCORE = "scorev2";
    public const string MATCHLIST = "matchlist";
    /// <summary>
    /// Claims a match's reward through QZMProtocolClaim; a card's reward has its own path,
    /// WITHDRAWCARDREWARD.
    /// </summary>
    public const string WITHDRAW = "withdraw";
    public const string PVP_POINT = "pvppoint";
    public const string POINT_SHOP_INFO = "shop";
    /// <summary>
    /// For the point shop, whereas PURCHASECARD reports a card that was paid for.
    /// </summary>
    public const string POINT_SHOP_BUY = "purchase";
    public const string PURCHASECARD = "purchasecard";
    public const string QUERYCARDINFO = "querycardinfo";
    public const string WITHDRAWCARDREWARD = "withdrawcardreward";
    public const string GETACCRECHARGEINFO = "getaccrechargeinfo";
    public const string DAILY_EVENT = "dailyevent";
    /// <summary>
    /// Holds a slash, which Request would escape to "%2F" if the whole text came as one segment.
    /// </summary>
    public const string PVP_CONFIG = "static/bfo_pvp_730.txt";
    public const string CROSS_PROMOTION = "crosspromotion/bfo";
    public const string GETREALNAMEINFO_GOV = "getrealnameinfo_gov";
    public const string REALNAMEVERIFY_GOV = "realnameverify_gov";
    public const string BEHAVIORCOLLECTION = "behaviorcollection";
    public const string RESTRICTCHECK = "restrictcheck";
    public const string CREATEORDER = "createorder";
    public const string QUERYORDER = "queryorder";
    public const string CLOSEORDER = "closeorder";
    public const string SETICON = "seticon";
}
