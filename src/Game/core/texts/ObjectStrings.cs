using System.Globalization;

/// <summary>
/// What the screen says when this thing is eaten, bites back or is eaten by the shoal: keys of texts, one of them at random.
/// An entry "KEY,30" is said in 30 of 100 cases.
/// </summary>
public sealed class ObjectStrings : Component
{
    private static TypeAttributes.TypeID m_antiSpamType;
    private static string m_antiSpamString = "";

    [Stored] public string[] m_shoals = [], m_singleKills = [], m_multiKills = [], m_attackedPlayer = [], m_killedPlayer = [];
    [Stored] public string[] m_singleKillAirPelican = [], m_singleKillSwimmerAbove = [], m_singleKillsSkateBoard = [];

    private TypeAttributes.TypeID m_myType;

    protected override void FirstFrame() =>
        m_myType = Get<TypeAttributes>() is { } type ? type.ID : TypeAttributes.TypeID.unassigned;

    public string? RandString(string[] table) => table.Length == 0 ? null : table[Util.RandRange(0, table.Length - 1)];

    private static string? Localised(string? key) => key == null ? null : Localization.Get(key);

    public string? StrKilledPlayer() => Localised(RandString(m_killedPlayer));
    public string? StrMultiKill() => Localised(RandString(m_multiKills));
    public string? StrShoalBonus(bool superSardine) => Localised(RandString(m_shoals));

    /// <summary>Attacks of the same kind in a row say the same.</summary>
    public string? StrAttackedPlayer()
    {
        var key = m_myType == m_antiSpamType ? m_antiSpamString : RandString(m_attackedPlayer);
        if (key == null) return null;
        (m_antiSpamType, m_antiSpamString) = (m_myType, key);
        return Localization.Get(key);
    }

    public string? StrSingleKill(bool swimmerAbove, bool airPelican, bool onSkateboard, int index) =>
        onSkateboard && RandString(m_singleKillsSkateBoard) is { } key
            ? Localization.Get(key) : StrSingleKill(swimmerAbove, airPelican, index);

    /// <summary>An index picks one certain entry, -1 a random one; an index beyond the list says nothing.</summary>
    public string? StrSingleKill(bool swimmerAbove, bool airPelican, int index)
    {
        var key = swimmerAbove ? RandString(m_singleKillSwimmerAbove)
            : airPelican ? RandString(m_singleKillAirPelican)
            : index == -1 ? RandString(m_singleKills)
            : index >= 0 && index < m_singleKills.Length ? m_singleKills[index] : null;
        return key == null ? null : Localised(GetStringChange(key));
    }

    /// <summary>The key without its chance, or nothing when the chance decides against it.</summary>
    public string? GetStringChange(string s)
    {
        var parts = s.Split(',');
        if (parts.Length == 1 || !float.TryParse(parts[1], NumberStyles.Any, CultureInfo.InvariantCulture, out var percent))
        {
            return s;
        }
        return Util.Rand01() < percent / 100 ? parts[0] : null;
    }
}
