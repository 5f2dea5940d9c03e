/// <summary>Which sharks stand in the row, and in what order.</summary>
public partial class SharksCarouselManager
{
    private const string MenuSharks = "Prefabs/MenuSharks/PF_MenuShark";

    public void LoadSharks()
    {
        if (!SharksAreLoaded) LoadSharksZELK();
        reloadSharks(null);
    }

    public void LoadSharksZELK()
    {
        foreach (var shark in ShownBasicSharks())
        {
            LoadMenuShark(shark, m_basicSharks.Count);
            m_basicSharks.Add(shark);
        }
        foreach (var shark in SharkStats.GetSpecialSharksOrder())
        {
            if (shark == SharkType.box) continue;
            LoadMenuShark(shark, m_listedSharks.Count);
            m_labSharks.Add(shark);
        }
        ActiveSharkIndex = GetSharkIndex(ActiveShark);
        if (m_sharksCam.Alive()) m_sharksCam.Teleport(m_sharksCam.Position with { X = ActiveSharkIndex * SHARKS_OFFSET });
        SharksAreLoaded = true;
    }

    /// <summary>An evolved form takes the place of its base once the player has evolved it.</summary>
    private static List<SharkType> ShownBasicSharks()
    {
        var (evolved, shown) = (new List<SharkType>(), new List<SharkType>());
        foreach (var shark in Sharks.m_basicSharksOrder)
        {
            var stats = Sharks.GetStats(shark)!;
            if (stats.IsEvolved) evolved.Add(stats.evolvedSharkType);
            else if (!stats.isEvolution || evolved.Contains(shark)) shown.Add(shark);
        }
        return shown;
    }

    /// <summary>Puts the model of a shark at the end of the row's list, and into this place.</summary>
    public void LoadMenuShark(SharkType shark, int index)
    {
        var model = MakeModel(shark);
        m_sharkInstances.Add(model);
        m_listedSharks.Add(shark);
        Place(model, index);
    }

    private Menu_Shark MakeModel(SharkType shark) => Templates.Make(MenuSharks + shark, under: Thing)?.Get<Menu_Shark>()
        ?? throw new InvalidOperationException($"There is no model of {shark} for the menu");

    private void Place(Menu_Shark model, int index)
    {
        if (!model.Alive()) return;
        model.Thing.Teleport(new Vector3(index * SHARKS_OFFSET, 0, 0) + m_mainMenuSharkPos.GetPosition(model.m_sharkType));
    }

    private void PlaceAll() { for (var i = 0; i < m_sharkInstances.Count; i++) Place(m_sharkInstances[i], i); }

    // ---- sharks that may not be chosen now

    /// <summary>Takes out of the row whoever may not be chosen, and back into it whoever may again. Tells whether anything changed.</summary>
    public bool reloadSharks(QZM.BoolSharkType? canSelect)
    {
        if (m_sharkInstances.Count == 0 && disableSharks.Count == 0) LoadSharksZELK();
        bool IsWanted(SharkType shark) => SharkStats.isSelectable(shark) && (canSelect == null || canSelect(shark));
        var hasChanged = false;
        for (var i = 0; i < disableSharks.Count; i++)
        {
            if (!IsWanted(disableSharks[i].m_sharkType)) continue;
            var back = disableSharks[i];
            disableSharks.RemoveAt(i--);
            insertMenuShark(back);
            hasChanged = true;
        }
        for (var i = 0; i < m_listedSharks.Count; i++)
        {
            if (IsWanted(m_listedSharks[i])) continue;
            SetAside(i--);
            hasChanged = true;
        }
        if (hasChanged) PlaceAll();
        return hasChanged;
    }

    private void SetAside(int index)
    {
        var (model, shark) = (m_sharkInstances[index], m_listedSharks[index]);
        model.Thing.On = false;
        disableSharks.Add(model);
        m_sharkInstances.RemoveAt(index);
        m_listedSharks.RemoveAt(index);
        (SharkStats.IsBasicShark(shark) ? m_basicSharks : m_labSharks).Remove(shark);
    }

    /// <summary>Where it stands by its order; the caller puts all of them in their places.</summary>
    public void insertMenuShark(Menu_Shark model)
    {
        var shark = model.m_sharkType;
        var index = SharkStats.IsBasicShark(shark) ? insertBasicSharks(shark) : InsertLabShark(shark);
        model.Thing.On = true;
        m_sharkInstances.Insert(index, model);
        m_listedSharks.Insert(index, shark);
    }

    public int insertBasicSharks(SharkType shark) => Insert(m_basicSharks, shark, SharkStats.indexOfBasicSharksOrder);

    private int InsertLabShark(SharkType shark) =>
        Insert(m_labSharks, shark, SharkStats.indexOfSpecialSharksOrder) + m_basicSharks.Count;

    private static int Insert(List<SharkType> list, SharkType shark, Func<SharkType, int> order)
    {
        var index = list.FindIndex(other => order(other) > order(shark));
        if (index < 0) index = list.Count;
        list.Insert(index, shark);
        return index;
    }

    public void ResetSharks()
    {
        foreach (var model in m_sharkInstances) if (model.Alive()) model.Thing.RemoveNow();
        // Those set aside would come back beside the ones loaded next.
        foreach (var model in disableSharks) if (model.Alive()) model.Thing.RemoveNow();
        m_sharkInstances.Clear();
        disableSharks.Clear();
        m_listedSharks.Clear();
        m_basicSharks.Clear();
        m_labSharks.Clear();
        SharksAreLoaded = false;
    }

    // ---- evolving

    /// <summary>The place that an evolved form takes, by what is evolved now; -1 when it would not be shown.</summary>
    public int GetEvolvedSharkIndex(SharkType shark) => ShownBasicSharks().IndexOf(shark);

    /// <summary>The evolved form takes the place of its base, which is marked as evolved already.</summary>
    public void LoadEvolvedShark(SharkStats.Stats baseStats, bool setActive)
    {
        LoadEvolvedSharkZELK(baseStats, setActive);
        m_basicSharks.Remove(baseStats.sharkType);
    }

    public void LoadEvolvedSharkZELK(SharkStats.Stats baseStats, bool setActive) =>
        Replace(baseStats.sharkType, baseStats.evolvedSharkType, GetEvolvedSharkIndex(baseStats.evolvedSharkType), setActive);

    /// <summary>The base comes back in the place of its evolved form.</summary>
    public void LoadUnevolveShark(SharkStats.Stats evolvedStats, bool setActive) =>
        Replace(evolvedStats.sharkType, evolvedStats.baseSharkType, SharkStats.GetBasicIndex(evolvedStats.baseSharkType),
            setActive);

    private void Replace(SharkType old, SharkType shark, int index, bool setActive)
    {
        var place = GetSharkIndex(old);
        if (place < 0) return;
        m_sharkInstances[place].Thing.RemoveNow();
        m_sharkInstances.RemoveAt(place);
        m_listedSharks.RemoveAt(place);
        m_basicSharks.Remove(old);
        // With sharks set aside the row is shorter than the full order.
        index = Math.Clamp(index, 0, m_basicSharks.Count);
        m_sharkInstances.Insert(index, MakeModel(shark));
        m_listedSharks.Insert(index, shark);
        m_basicSharks.Insert(index, shark);
        PlaceAll();
        if (setActive) ActiveShark = shark;
    }
}
