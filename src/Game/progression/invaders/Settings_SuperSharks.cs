using static SharkInvadersManager;

/// <summary>The invading sharks, their challenges and their rewards. The file says what each field means.</summary>
[Record]
public sealed class Settings_SuperSharks
{
    public List<SuperSharkDef> m_SuperSharksDef = [];
    public List<SeasonRewardDef> m_SeasonRewardsDef = [];
    public List<MissionDef> m_SharkeaterMissionsDef = [], m_NemesisMissionsDef = [], m_MassacreMissionsDef = [], m_FriendMissionsDef = [];
    public int[] m_firstSpawnTime = [0, 0, 0];

    public static Settings_SuperSharks Load()
    {
        var settings = new Settings_SuperSharks();
        DataFile.Fill("events/invader-seasons.json", settings);
        return settings;
    }
}
