/// <summary>The man on the swim ring. He dies as he lived: without moving.</summary>
public class TubeManAnimControl : AnimControl
{
    public void PlayIdleDrinkBeer() => PlaySimpleOneShot(State.idle, AnimID.idle);
    public void PlayIdleScratchBelly() => PlaySimpleOneShot(State.idle, AnimID.custom0);
    public override void PlayDie(bool beached) { }
}
