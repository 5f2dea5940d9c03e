/// <summary>A large ship that cruises straight ahead.</summary>
public class AIStarDestroyer : AICollisionBasedEntity
{
    [Stored] public float m_speed = 10;
    [Stored] public MovementControl m_movementControl = null!;

    protected override void Frame()
    {
        if (App.paused) return;
        // The course is read from Thing.Right on every unpaused frame, so turning the object turns
        // its path; Z is then forced back to 0.
        m_movementControl.MoveTowardsVelocity(Thing.Right * m_speed, true, false);
        if (Thing.Position.Z != 0) Util.SetPosZ(Thing, 0);
    }
}
