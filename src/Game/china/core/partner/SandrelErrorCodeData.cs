/// <summary>What the player reads when the partner refuses a gift code.</summary>
public static class SandrelErrorCodeData
{
    /// <summary>
    /// Keyed by text because the refusal arrives as a string: "21188" finds the message for an
    /// expired code. Codes outside "21185" to "21200" have no entry, so look them up with
    /// TryGetValue; the indexer would throw.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, string> SandrelErrorCodeKeyValue = new Dictionary<string, string>
    {
        ["21185"] = "礼包码不得为空",
        ["21186"] = "发货失败",
        ["21187"] = "礼包码不存在或不可用",
        ["21188"] = "礼包码已过期",
        ["21189"] = "礼包码未领取",
        ["21190"] = "礼包码已使用",
        ["21191"] = "该用户已兑换过礼包码",
        ["21192"] = "该设备已兑换过礼包码",
        ["21193"] = "礼包活动暂停中",
        ["21194"] = "礼包码已经用完",
        ["21195"] = "网络异常",
        ["21196"] = "服务内部错误",
        ["21197"] = "传入的礼包码有错误",
        ["21198"] = "传入的礼包ID有错误",
        ["21199"] = "用户未登录",
        ["21200"] = "兑换超过用户最大限制",
    };
}
