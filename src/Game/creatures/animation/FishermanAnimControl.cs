/// <summary>Fishermen dance, get sick, and panic. Each lasts until they are told to do something else.</summary>
public class FishermanAnimControl : AnimControl
{
    public bool playingDance { get; private set; }
    public bool playingThrowUp { get; private set; }
    public bool playingPanic { get; private set; }

    public override void PlayIdle()
    {
        base.PlayIdle();
        playingDance = playingThrowUp = playingPanic = false;
    }

    public void PlayDance() => Play(AnimID.custom0);
    public void PlayThrowUp() => Play(AnimID.custom1);
    public void PlayPanic() => Play(AnimID.custom2);

    private void Play(AnimID clip)
    {
        PlaySimpleOneShot(State.idle, clip);
        playingDance = clip == AnimID.custom0;
        playingThrowUp = clip == AnimID.custom1;
        playingPanic = clip == AnimID.custom2;
    }
}
