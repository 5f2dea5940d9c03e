/// <summary>The snowman has three ways to rest, and three to throw with each arm.</summary>
public class SnowManAnimControl : AnimControl
{
    private static readonly AnimID[] rests = [AnimID.idle, AnimID.custom0, AnimID.custom1];
    private static readonly AnimID[] throwsLeft = [AnimID.custom3, AnimID.custom4, AnimID.custom5];
    private static readonly AnimID[] throwsRight = [AnimID.custom6, AnimID.custom7, AnimID.custom8];

    public override void PlayIdle() => PlaySimpleLoop(State.idle, Dice.Pick(rests));
    public void PlaySpotPlayer() => PlaySimpleOneShot(State.attack, AnimID.custom2);
    public void PlaySearchForPlayer() => PlaySimpleLoop(State.turn, AnimID.custom9);
    public void PlayThrowSnowBallLeft() => PlayThrow(throwsLeft);
    public void PlayThrowSnowBallRight() => PlayThrow(throwsRight);

    private void PlayThrow(AnimID[] throws)
    {
        // The same throw twice in a row must begin anew.
        m_startedAnim0 = AnimID.none;
        PlaySimpleOneShot(State.attack, Dice.Pick(throws));
    }
}
