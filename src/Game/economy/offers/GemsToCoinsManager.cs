/// <summary>What coins cost in gems. Players outside the experiment get -1 for an answer, and buy coins with money.</summary>
public sealed class GemsToCoinsManager : Component
{
    public const int AB_TEST_GROUP_CONTROL = -1, AB_TEST_GROUP_A = 0, AB_TEST_GROUP_B = 1, AB_TEST_GROUP_C = 2, AB_TEST_GROUP_D = 3;

    private const int NotForGems = -1;

    /// <summary>
    /// Filled in the editor or from storage, one table per group; LoadRemoteConfiguration only
    /// picks among them.
    /// </summary>
    [Stored] public GemsToCoinsData m_dataAbTestA = new(), m_dataAbTestB = new(), m_dataAbTestC = new(), m_dataAbTestD = new();

    /// <summary>
    /// Empty until the configuration is loaded. The control case, which is also the initial one,
    /// keeps the getters from indexing it before then.
    /// </summary>
    private GemsToCoinsData m_currentGemsToCoinsData = new();
    private int m_abTestCase = AB_TEST_GROUP_CONTROL;

    public void LoadRemoteConfiguration(RemoteConfigManager provider)
    {
        m_abTestCase = provider.GetVariableInt("GemsToCoins.ABTestCase", AB_TEST_GROUP_CONTROL);
        // Group A shares the default branch with the control group and with unknown numbers. For
        // control the table is not read, as both getters return first; a case of 7 would be priced
        // by table A.
        m_currentGemsToCoinsData = m_abTestCase switch
        {
            AB_TEST_GROUP_B => m_dataAbTestB,
            AB_TEST_GROUP_C => m_dataAbTestC,
            AB_TEST_GROUP_D => m_dataAbTestD,
            _ => m_dataAbTestA,
        };
    }

    public int GetABTestCase() => m_abTestCase;

    /// <summary>
    /// The index is not checked: past the end of the table it throws, but in the control group it
    /// gets -1 whatever it is.
    /// </summary>
    public int GetGemsCost(int index) =>
        m_abTestCase == AB_TEST_GROUP_CONTROL ? NotForGems : m_currentGemsToCoinsData.m_gemsValue[index];

    /// <summary>In group B the coins grow with the player's highest shark.</summary>
    public int GetCoinsValue(int index)
    {
        if (m_abTestCase == AB_TEST_GROUP_CONTROL) return NotForGems;
        // Outside group B the row of "none" is asked for directly. In B a shark without a row
        // falls back to it, so null below means that "none" itself is missing.
        var shark = m_abTestCase == AB_TEST_GROUP_B ? Deza._Instance._SharkStats.GetHighestOwnedShark() : SharkType.none;
        if (m_currentGemsToCoinsData.GetCoinsValues(shark) is { } coins) return coins[index];
        ZELK.ZELKLogger.LogError($"The gems-to-coins table of case {m_abTestCase} has no row for 'none'");
        return NotForGems;
    }
}
