/*
 * Checks what a player typed before it is used as a real name or a card number, and works out
 * ages. CheckNameIsAvailed and CheckCardIDIsAvailed return a verdict and hand out the cleaned or
 * decoded values with an error text. The card passes through form, province, check character and
 * birthday in that order, since the later steps rely on the earlier ones.
 */
using System.Linq;
using static System.Globalization.CultureInfo;

namespace QZM;

/// <summary>What a name and the number of an identity card must look like. The error texts are for developers.</summary>
public static class AutonymTool
{
    private const int ShortestName = 2, LongestName = 8, CardLength = 18, OldestYears = 100;
    private const string CheckCharacters = "10X98765432";

    private static readonly int[] weights = [7, 9, 10, 5, 8, 4, 2, 1, 6, 3, 7, 9, 10, 5, 8, 4, 2];

    /// <summary>
    /// The first two characters of each entry are the key and the rest is the name. The space at
    /// the end of the first piece keeps entries 42 and 43 apart.
    /// </summary>
    private static readonly Dictionary<string, string> areas =
        ("11北京 12天津 13河北 14山西 15内蒙古 21辽宁 22吉林 23黑龙江 31上海 32江苏 33浙江 34安徽 35福建 36江西 37山东 41河南 42湖北 "
        + "43湖南 44广东 45广西 46海南 50重庆 51四川 52贵州 53云南 54西藏 61陕西 62甘肃 63青海 64宁夏 65新疆 81香港 82澳门 83台湾")
        .Split(' ').ToDictionary(static entry => entry[..2], static entry => entry[2..]);

    /// <summary>
    /// This and the next method ask whether all characters are of the kind, not whether one is:
    /// "12a" fails both.
    /// </summary>
    public static bool IsContainsLetter(string text) => text.All(char.IsAsciiLetter);
    public static bool IsContainsInteger(string text) => text.All(char.IsAsciiDigit);
    public static bool IsAllInteger(string text) => text != "" && IsContainsInteger(text);

    public static bool CheckNameIsAvailed(string name, out string realName, out string errMsg)
    {
        name = name.Trim();
        // The tests run on the trimmed name and the first that fails gives the message. Lengths
        // from 2 to 8 pass.
        errMsg = name.Contains(' ') ? "it has a space"
            : name.Length is < ShortestName or > LongestName ? "it is too short or too long"
            : IsContainsLetter(name) ? "it has only Latin letters"
            : IsContainsInteger(name) ? "it has only digits" : "";
        realName = errMsg == "" ? name : "";
        return errMsg == "";
    }

    /// <summary>The gender is 1 for a man and 0 for a woman.</summary>
    public static bool CheckCardIDIsAvailed(string cardID, out int gender, out DateTime? userBrithday, out string area, out string errorMsg)
    {
        gender = -1;
        userBrithday = null;
        area = "";
        // Upper case lets a typed x match the X among the check characters.
        var card = cardID.Trim().ToUpperInvariant();
        // The slices and the digit arithmetic below need exactly 18 characters with digits in the
        // first 17.
        if (card.Length != CardLength || !IsAllInteger(card[..^1])) return Refuse("it is not 17 digits and a check", out errorMsg);
        if (!areas.TryGetValue(card[..2], out var known)) return Refuse("there is no such province", out errorMsg);
        area = known;
        var sum = weights.Select((weight, place) => weight * (card[place] - '0')).Sum();
        // The weighted sum is divided by 11 and the remainder picks the character: 167 leaves 2,
        // which calls for X.
        if (card[^1] != CheckCharacters[sum % CheckCharacters.Length]) return Refuse("its check is wrong", out errorMsg);
        // The last digit before the check decides: odd gives 1, even gives 0.
        gender = (card[^2] - '0') % 2;
        userBrithday = BirthdayOf(card[6..14]);
        errorMsg = userBrithday == null ? "nobody alive was born on that day" : "";
        return userBrithday != null;
    }

    /// <summary>
    /// The day is compared last, because DaysInMonth throws for a year or month out of range.
    /// </summary>
    public static bool AvailedDate(int year, int month, int day) =>
        year is >= 1 and <= 9999 && month is >= 1 and <= 12 && day >= 1 && day <= DateTime.DaysInMonth(year, month);

    /// <summary>
    /// The year in progress counts only once month and day are reached: for a birth in 2000 the
    /// result during 2018 is 17 before the birthday and 18 from that day on.
    /// </summary>
    public static int CalculateAgeCorrect(DateTime birthDate, DateTime now) =>
        now.Year - birthDate.Year - ((now.Month, now.Day).CompareTo((birthDate.Month, birthDate.Day)) < 0 ? 1 : 0);

    private static DateTime? BirthdayOf(string digits)
    {
        var date = int.Parse(digits, InvariantCulture);
        // Cuts eight digits into their parts: 19900228 gives 1990, 2 and 28.
        var (year, month, day) = (date / 10000, date / 100 % 100, date % 100);
        if (!AvailedDate(year, month, day)) return null;
        var (born, today) = (new DateTime(year, month, day), Clock.LocalNow.Date);
        // Both ends are included, so a birth today or exactly 100 years ago passes.
        return born >= today.AddYears(-OldestYears) && born <= today ? born : null;
    }

    /// <summary>
    /// The result is always false, so a check can set its message and return in one statement.
    /// </summary>
    private static bool Refuse(string reason, out string errorMsg)
    {
        errorMsg = reason;
        return false;
    }
}
