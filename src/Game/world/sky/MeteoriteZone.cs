/*
 * Switches ThrowMeteorites on the FireRushAbility that must sit on the same object. The player's
 * collider turns it on by entering the volume and off by leaving. A change to an area other than
 * the volcano island turns it off as well, so it does not depend on the leaving being noticed.
 */
using Area = AreaTransitionManager.Area;
using AreaSubject = TransitionFramework.Subject<AreaTransitionManager.Area>;

/// <summary>While the shark is in this volume, the volcano's meteors fall.</summary>
public sealed class MeteoriteZone : Component
{
    private FireRushAbility m_fireRushAbility = null!;
    private AreaSubject? m_areas;

    protected override void FirstFrame()
    {
        m_fireRushAbility = Get<FireRushAbility>()!;
        m_areas = AreaTransitionManager.Instance?.CurrentAreaSubject;
        if (m_areas != null) m_areas.Changed += OnAreaChanged;
    }

    /// <summary>
    /// The subject may outlive this zone and would otherwise go on calling it.
    /// </summary>
    protected override void Removed() { if (m_areas != null) m_areas.Changed -= OnAreaChanged; }

    protected override void TriggerEntered(Collider other) { if (other.Thing.Tag == "Player") m_fireRushAbility.ThrowMeteorites = true; }
    protected override void TriggerLeft(Collider other) { if (other.Thing.Tag == "Player") m_fireRushAbility.ThrowMeteorites = false; }

    private void OnAreaChanged(object? sender, AreaSubject.SubjectChangedEventArgs change)
    {
        if (change.NewValue != Area.VolcanoIsland) m_fireRushAbility.ThrowMeteorites = false;
    }
}
