/// <summary>How the game writes how much of something there is, beside its picture or before its name.</summary>
public static class Amounts
{
    /// <summary>As in "1,500".</summary>
    public static string Of(double amount) => amount.ToString("N0", Localization.CurrentCultureInfo);

    /// <summary>As many of a thing. Labels show its sign as texts have it: "×1,500".</summary>
    public static string Times(int amount) => "X" + Of(amount);

    /// <summary>The name to which a count is added. Directly after Latin letters its sign would be one more of them.</summary>
    public static string Before(string name) => name != "" && char.IsAscii(name[^1]) ? name + " " : name;
}
