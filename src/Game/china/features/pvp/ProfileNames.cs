namespace QZM;

/// <summary>What a player may call himself.</summary>
public static class ProfileNames
{
    public const int Shortest = 3, Longest = 12;

    /// <summary>The key of the complaint; none for a name that may be sent.</summary>
    /// <param name="isUnchanged">Name and head are those that he has.</param>
    public static string? Check(string name, bool isUnchanged = false) =>
        name == "" ? "FE_POPUP_UpdatePlayerProfile_EMPTYINPUTWARNNING"
        : name.Contains(' ') ? "FE_POPUP_UpdatePlayerProfile_CONTAINSPACE"
        : isUnchanged ? "FE_POPUP_UpdatePlayerProfile_INPUTWARNNING04"
        : name.Length is < Shortest or > Longest ? "FE_POPUP_UpdatePlayerProfile_INPUTWARNNING01" : null;

    /// <summary>Checks the name, then shows it to the word list and the studio's server. Answers with the complaint in words, or with none.</summary>
    public static void Vet(string name, string picture, Action<string?> done, bool isUnchanged = false)
    {
        var key = ZELK.ZELKUtilities.InternetReachable(false) ? Check(name, isUnchanged) : TextKey.noNetRecharge;
        if (key != null) done(Localization.Get(key));
        else SocialPlatform.InstanceForFeatures.UpdatePlayerProfile(name, picture, (error, _) => done(error?.Message));
    }
}
