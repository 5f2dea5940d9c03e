namespace QZM;

/// <summary>The shops through which the edition is handed out.</summary>
public enum ChannelType
{
    invalid, m4399, uc, vivo, yingyongbao, official, taptap, meizu, huawei, huaweiTV, kupai, huluxia, wandoujia, m360, xiaomi, oppo,
    iOS, other,
}
