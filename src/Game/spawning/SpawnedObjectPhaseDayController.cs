/*
 * Ties a spawned thing to one DayState. Wake subscribes to OnPhaseDayChanged, and the handler only
 * sets a flag once a different phase begins. Frame then lowers the alpha over half a second and
 * passes the thing to SpawnerManager.KillObject. Removed unsubscribes, so that the day does not go
 * on calling a thing that is gone.
 */
using DayState = NightDatEffect.Environment.DayState;

/// <summary>Belongs to one time of day, and fades away when that is over.</summary>
public sealed class SpawnedObjectPhaseDayController : Component
{
    private const float m_maxTime = 0.5f;
    private const string m_alphaId = "_Alpha";

    [Stored] public DayState m_phaseDayNeeded = DayState.AnyTime;

    private readonly List<View> m_views = [];
    private bool m_doDesapear;
    private float m_currentTime;

    protected override void Wake()
    {
        if (NightDatEffect.Instance is { } day) day.OnPhaseDayChanged += OnPhaseDayChanged;
        SetFloat(m_alphaId, 1);
    }

    public void SetFloat(string id, float value)
    {
        m_views.Clear();
        Thing.GetAllBelow(m_views);
        foreach (var view in m_views) if (view.Material is { } material && material.Has(id)) view.OwnMaterial.Set(id, value);
    }

    public void OnPhaseDayChanged(DayState dayState)
    {
        // With AnyTime the flag is never set. The right phase coming back does not clear it, so a
        // fade that has begun runs to its end.
        if (m_phaseDayNeeded != DayState.AnyTime && dayState != m_phaseDayNeeded) m_doDesapear = true;
    }

    protected override void Frame()
    {
        if (App.paused || !m_doDesapear) return;
        m_currentTime += Clock.Delta;
        // After 0.125 s the alpha is 0.75. The clamp stops it at 0 when the last step overshoots.
        SetFloat(m_alphaId, 1 - Maths.Clamp01(m_currentTime / m_maxTime));
        if (m_currentTime < m_maxTime) return;
        m_doDesapear = false;
        SpawnerManager.KillObject(Thing, false);
    }

    protected override void Removed()
    {
        if (NightDatEffect.Instance is { } day) day.OnPhaseDayChanged -= OnPhaseDayChanged;
    }
}
