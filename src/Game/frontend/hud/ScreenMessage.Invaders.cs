/// <summary>Names that follow the invaders through the water.</summary>
public sealed partial class ScreenMessage
{
    /// <summary>A label, and whose it is at the moment.</summary>
    public sealed class InvaderNamePoolObject
    {
        public SharkInvaderSpawner? m_spawner;
        public TextPreset m_presetInvaderName = null!;
    }

    private readonly List<InvaderNamePoolObject> m_invaderNamePool = [];

    /// <summary>A spawner has one label, however often it asks.</summary>
    public void ShowInvaderName(Thing target, string invaderName, SharkInvaderSpawner sp)
    {
        var entry = m_invaderNamePool.Find(e => e.m_spawner == sp) ?? m_invaderNamePool.Find(static e => !e.m_spawner.Alive());
        if (entry == null)
        {
            if (!m_presetInvaderName.Alive()) return;
            var copy = Templates.Make(m_presetInvaderName.Thing, under: m_presetInvaderName.Thing.Parent);
            copy.On = true;
            m_invaderNamePool.Add(entry = new InvaderNamePoolObject { m_presetInvaderName = copy.Get<TextPreset>()! });
        }
        entry.m_spawner = sp;
        entry.m_presetInvaderName.m_target = target;
        entry.m_presetInvaderName.Show(invaderName, m_defaultColor, m_defaultMaterial);
    }

    public void HideInvaderName(SharkInvaderSpawner sp) { if (m_invaderNamePool.Find(e => e.m_spawner == sp) is { } entry) Free(entry); }

    private static void Free(InvaderNamePoolObject entry)
    {
        (entry.m_presetInvaderName.m_target, entry.m_spawner) = (null, null);
        entry.m_presetInvaderName.StopPreset();
    }

    /// <summary>A name that would lie on a display, on the shark, on what is said or on another name waits until its owner has swum on.</summary>
    private void ClearNames()
    {
        if (!m_invaderNamePool.Exists(static entry => entry.m_presetInvaderName.IsActive())) return;
        TakeDisplays();
        shark.Find();
        taken.AddRange(shark.Parts);
        TakeWords();
        foreach (var entry in m_invaderNamePool)
        {
            if (entry.m_presetInvaderName is not { Label: { } label } name || !name.IsActive()) continue;
            var letters = LettersOf(label);
            var isFree = !letters.TouchesAny(taken);
            Fade(name.Thing, isFree ? 1 : 0);
            if (isFree) taken.Add(letters);
        }
    }

    /// <summary>An invader may vanish without a word.</summary>
    private void FreeLostNames()
    {
        foreach (var entry in m_invaderNamePool)
        {
            if (entry.m_presetInvaderName.IsActive() && !entry.m_presetInvaderName.m_target.Alive()) Free(entry);
        }
    }
}
