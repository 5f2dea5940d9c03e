/// <summary>A magnet: what enters its trigger and is of the right kind flies into the shark's mouth.</summary>
public sealed class AttractObjects : Component
{
    [Stored, Optional("then it is the shark's mouth")] public Thing? m_targetPoint;
    [Stored] public float m_speedToMoveObject = 30;
    [Stored] public List<TypeAttributes.TypeID> m_objectsToAttract = [];

    /// <summary>It draws whatever is golden, instead of what is listed.</summary>
    [Stored] public bool m_attractGoldenEdibles;
    [Stored] public Sfx m_sfxWhenArrive = Sfx.sfx_Illegal;

    protected override void FirstFrame()
    {
        if (!m_targetPoint.Alive() && GameLogic.player is { } shark) m_targetPoint = shark.mouthPoint;
        if (!Surroundings.IsInGame && Get<Collider>() is { } field) field.On = false;
    }

    protected override void TriggerEntered(Collider other)
    {
        // The dead earn nothing from it.
        if (GameLogic.player is { isDead: true }) return;
        if (m_attractGoldenEdibles)
        {
            if (other.Thing.GetAbove<Edible>() is { IsGolden: true } edible && edible.CanBeBitten()) SetMoveToTargetComponent(edible.Thing);
        }
        else if (other.Get<TypeAttributes>() is { } kind && m_objectsToAttract.Contains(kind.ID)) SetMoveToTargetComponent(other.Thing);
    }

    public void SetMoveToTargetComponent(Thing thing)
    {
        var flight = thing.GetOrAdd<MoveToTarget>();
        flight.m_target = m_targetPoint;
        flight.m_speed = m_speedToMoveObject;
        flight.m_sfx = m_sfxWhenArrive;
        if (thing.GetBelow<Collider>() is { } collider) collider.On = false;
    }
}
