namespace QZM;

/// <summary>Small services for the edition's screens.</summary>
public static partial class QZMTool
{
    private const float LargestPhoneInches = 6.5f;

    /// <summary>What this build adds to its version number.</summary>
    public static string VersionSuffix => TextAsset.Load("versionSuffix")?.Text.Trim() ?? "";

    public static SharkStats.Stats sharkStats(SharkType shark) => Deza._Instance._SharkStats.GetStats(shark)!;

    /// <summary>Gives the player a shark; false when he owns it already. The caller saves.</summary>
    public static bool UnlockShark(SharkType sharkType, string source)
    {
        var before = ZELKAnalytics.GetMaxSharkProgression();
        var progress = sharkStats(sharkType).progress;
        if (!progress.playLocked) return false;
        if (progress.buyLocked) ZELKAnalytics.ReportSharkUnlocked(sharkType);
        progress.buyLocked = progress.playLocked = false;
        var after = ZELKAnalytics.GetMaxSharkProgression();
        if (after > before) ZELKAnalytics.ReportSharkProgressionJump(before, after, (int)sharkType);
        QZMTracking.Instance.sharkObtained(sharkType, source);
        return true;
    }

    public static bool archiveShopItem(string itemID)
    {
        Deza._Instance._InventoryManager.AddItemToInventory(itemID, 1, false, SharkType.none);
        return true;
    }

    public static void setParentAndReset(Thing t, Thing parent)
    {
        t.Parent = parent;
        (t.LocalPosition, t.LocalRotation, t.LocalScale) = (Vector3.Zero, Quaternion.Identity, Vector3.One);
    }

    /// <summary>The two largest units, such as "2天1小时"; the second is left out when it is 0.</summary>
    public static string formatTimeSpan(TimeSpan t)
    {
        static string Unit(int count, string key) => count + Localization.Get(key);
        static string Rest(int count, string key) => count == 0 ? "" : Unit(count, key);
        if (t.TotalMinutes < 1) return Unit(t.Seconds, TextKey.seconds);
        if (t.TotalHours < 1) return Unit(t.Minutes, TextKey.minutes) + Rest(t.Seconds, TextKey.seconds);
        if (t.TotalDays < 1) return Unit(t.Hours, TextKey.hours) + Rest(t.Minutes, TextKey.minutes);
        return Unit(t.Days, TextKey.days) + Rest(t.Hours, TextKey.hours);
    }

    public static bool IsDeviceTablet() => new Vector2(Display.Size.Width, Display.Size.Height).Length() / Display.Density > LargestPhoneInches;

    /// <summary>The page on which the game is rated, as this system's version opens it; empty when none is set.</summary>
    public static string getAppRateURL(string appID) => EditionLinks.Rating("id=" + Uri.EscapeDataString(appID)
        + KelSHANativeRegister.getSysVersionFloat() switch { >= 8 => "&view=write-review", >= 7 => "&view=reviews", _ => "" });
}
