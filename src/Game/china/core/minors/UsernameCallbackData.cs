/// <summary>The partner's verdict on a player's name.</summary>
public sealed class UsernameCallbackData(string status, string reset, string nickname, string phone, string desc)
{
    private readonly string m_status = status, m_reset = reset, m_nickName = nickname, m_phone = phone, m_desc = desc;

    /// <summary>"0" accepts the name, "1" is an unknown failure, all else a forbidden word.</summary>
    public string status => m_status;
    public string reset => m_reset;
    public string nickName => m_nickName;
    public string phone => m_phone;
    public string desc => m_desc;

    public override string ToString() => $"status:{status}, reset:{reset}, nick:{nickName}, phone:{phone}, desc:{desc}";
}
