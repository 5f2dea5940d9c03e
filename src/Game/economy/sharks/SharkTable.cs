/// <summary>The sharks as "data/economy/sharks.json" lists them, with everything that follows from the rest filled in.</summary>
public static class SharkTable
{
    public const string File = "economy/sharks.json";

    /// <summary>
    /// The result holds a record for each number from reef up to numPlayerSharkTypes: a duplicate
    /// is dropped, a gap is filled, and both are only logged. Complete runs last, so that the
    /// records filled in here get their names and pivots too.
    /// </summary>
    public static List<SharkStats.Stats> Load()
    {
        var sharks = new Dictionary<SharkType, SharkStats.Stats>();
        foreach (var stats in DataFile.Records<SharkStats.Stats>(File))
        {
            if (!sharks.TryAdd(stats.sharkType, stats))
            {
                ZELK.ZELKLogger.LogError($"data/{File}: {stats.sharkType} stands there twice; the first one counts");
            }
        }
        for (var shark = SharkType.reef; (int)shark < SharkStats.numPlayerSharkTypes; shark++)
        {
            if (sharks.ContainsKey(shark)) continue;
            ZELK.ZELKLogger.LogError($"data/{File}: {shark} is missing; it gets plain values");
            sharks[shark] = new SharkStats.Stats { sharkType = shark };
        }
        foreach (var stats in sharks.Values) Complete(stats);
        return [.. sharks.Values];
    }

    public static void Complete(SharkStats.Stats stats)
    {
        var type = stats.sharkType.ToString();
        if (stats.growthPerLevel.Length == 0)
        {
            ZELK.ZELKLogger.LogError($"data/{File}: {type} has no growthPerLevel; it gets ten equal levels");
            stats.growthPerLevel = new SharkStats.Stats().growthPerLevel;
        }
        // The invariant upper case keeps the keys the same under every system language: greatWhite
        // gives SHARK_GREATWHITE and SHARK_GREATWHITE_SHORT. The sprite names below take the
        // enum's own spelling instead.
        var key = "SHARK_" + type.ToUpperInvariant();
        stats.name = OrElse(stats.name, key);
        stats.shortName = OrElse(stats.shortName, key + "_SHORT");
        stats.description = OrElse(stats.description, key + "_DESC");
        stats.panelDescription = OrElse(stats.panelDescription, key + "_PANEL");
        stats.spriteName = OrElse(stats.spriteName, type);
        stats.iconName = OrElse(stats.iconName, type);

        // The model is made for the smallest size, and baby sharks keep their distance in lengths of it.
        var length = stats.actualModelSizeMetres > 0 ? stats.actualModelSizeMetres : stats.sizeMetresMin;
        // With actualModelSizeMetres 0 and sizeMetresMin 2 the length is 2, and an unset baby
        // pivot becomes (0.9, -0.2, 1.04).
        stats.actualModelSizeMetres = length;
        if (stats.m_babySharkPivot == Vector3.Zero) stats.m_babySharkPivot = new Vector3(0.45f, -0.1f, 0.52f) * length;
        // TrueForAll also holds for an empty array, so that one gets the four places too. A single
        // pivot other than zero keeps the whole list as it is.
        if (Array.TrueForAll(stats.m_sharkSquadPivots, static pivot => pivot == Vector3.Zero))
        {
            stats.m_sharkSquadPivots =
            [
                new Vector3(-0.8f, -0.1f, -0.15f) * length, new Vector3(0.33f, 0.16f, 0.72f) * length,
                new Vector3(-0.85f, 0.24f, -0.1f) * length, new Vector3(-1.45f, 0.08f, 0) * length,
            ];
        }
        // The maximum alone decides: without it both bounds follow from the health, and a minimum
        // given by itself is overwritten. Health from 500 to 800 gives damage from 50 to 100.
        if (stats.invaderDamageMax > 0) return;
        stats.invaderDamageMin = stats.healthMin / 10;
        stats.invaderDamageMax = stats.healthMax / 8;
    }

    private static string OrElse(string text, string otherwise) => text == "" ? otherwise : text;
}
