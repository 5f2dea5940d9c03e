/// <summary>Ticks once a frame with game time.</summary>
public class UpdateTweenClock : TweenClock
{
    protected override void Frame() => OnTick(Clock.Delta);
}
