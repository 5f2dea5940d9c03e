/// <summary>A whirl that lifts the shark along its own up axis, once it has stayed in it for a moment.</summary>
public sealed class ExternalBoostTrigger : Component
{
    [Stored] public float m_entranceDelay = 1, m_boostMagnitude = 100;

    protected override void TriggerEntered(Collider other)
    {
        if (other.Thing.Tag == "Player") CallLater(nameof(EnterElevatorVortex), m_entranceDelay);
    }

    protected override void TriggerLeft(Collider other)
    {
        if (other.Thing.Tag != "Player") return;
        CancelCall(nameof(EnterElevatorVortex));
        if (GameLogic.player is { } shark) shark.ConstantForce.On = false;
    }

    public void EnterElevatorVortex()
    {
        if (PortalController.IsTravelling || GameLogic.player is not { } shark) return;
        if (shark.MovementControl is { } movement) movement.m_breachLock = false;
        (shark.ConstantForce.Force, shark.ConstantForce.On) = (Thing.Up.Unit() * m_boostMagnitude, true);
    }
}
