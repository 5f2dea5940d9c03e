/// <summary>Counts what the player has eaten, kind by kind.</summary>
public sealed class MuseumManager
{
    /// <summary>One kind of creature, or a few that count as one.</summary>
    [Record]
    public sealed class MuseumFish
    {
        public TypeAttributes.TypeID[] typeIDs = [];

        /// <summary>Keys of texts.</summary>
        public string Name = "", DangerLevel = "", RewardsLevel = "";

        /// <summary>The save knows it by this name: no full stop in it.</summary>
        public string EnglishName = "";

        /// <summary>The name of its picture; empty when it has none.</summary>
        public string Image = "";
        public bool m_HideOnCrapDevice;

        public int TimesEaten;

        /// <summary>First eaten in the latest run.</summary>
        public bool IsNew;

        public string name => Localization.Get(Name);
        public string dangerLevel => Localization.Get(DangerLevel);
        public string rewardsLevel => Localization.Get(RewardsLevel);
    }

    public MuseumFish[] items = Deza._Instance.OrNone()?.m_settingsMuseum.mItems ?? [];

    /// <summary>Every kill passes here, so this is also where the running event hears of it.</summary>
    public void IncreaseTimesEaten(TypeAttributes? attrib)
    {
        if (!attrib.Alive()) return;
        GameLogic.LiveEventSession?.EatEnemy(attrib);
        if (Find(attrib.ID) is not { } fish) return;
        if (fish.TimesEaten++ == 0) fish.IsNew = true;
    }

    private MuseumFish? Find(TypeAttributes.TypeID id)
    {
        foreach (var fish in items) if (Array.IndexOf(fish.typeIDs, id) >= 0) return fish;
        return null;
    }

    public void ResetIsNewForAllFish() { foreach (var fish in items) fish.IsNew = false; }

    public int GetTimesEatenByTypeID(TypeAttributes.TypeID id) => Find(id)?.TimesEaten ?? 0;
    public List<TypeAttributes.Species> GetBonusObjects() => [];

    public int GetNumItems() => items.Length;
    public int GetTimesEaten(int index) => items[index].TimesEaten;
    public void SetValue(int index, int value) => items[index].TimesEaten = value;
    public string GetName(int index) => items[index].name;
    public string GetDangerLevel(int index) => items[index].dangerLevel;
    public string GetRewardsLevel(int index) => items[index].rewardsLevel;
    public string GetEnglishName(int index) => items[index].EnglishName;
    public string GetTexture(int index) => items[index].Image;
    public bool GetHideOnCrapDevice(int index) => items[index].m_HideOnCrapDevice;
    public bool IsNew(int index) => items[index].IsNew;
    public void SetIsNew(bool isNew, int index) => items[index].IsNew = isNew;
}
