/// <summary>Ticks once a physics step.</summary>
public class FixedUpdateTweenClock : TweenClock
{
    protected override void PhysicsStep() => OnTick(Clock.StepSeconds);
}
