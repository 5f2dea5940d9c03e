/// <summary>A penguin at sea, which calls now and then.</summary>
public class AIPenguinSwimmer : AILeaper
{
    private const float ShareOfSilence = 0.99f;

    private static readonly Sfx[] calls =
        [Sfx.sfx_penguinIdle1, Sfx.sfx_penguinIdle2, Sfx.sfx_penguinIdle3, Sfx.sfx_penguinIdle4, Sfx.sfx_penguinIdle5];

    private static readonly Sfx[] cries = [Sfx.sfx_penguinDie1, Sfx.sfx_penguinDie2, Sfx.sfx_penguinDie3];

    /// <summary>
    /// The base is not called here, so an idle penguin does nothing but call.
    /// </summary>
    protected override void UpdateIdle() => CallNowAndThen();

    protected override void UpdateWander()
    {
        base.UpdateWander();
        CallNowAndThen();
    }

    /// <summary>
    /// Each run has a chance of 1 in 100. At sixty runs a second that makes a call about every 1.7
    /// seconds on average, so the rate follows the frame rate.
    /// </summary>
    private void CallNowAndThen() { if (Util.Rand01() > ShareOfSilence) Surroundings.Play(Dice.Pick(calls), Get<SoundSource>()); }

    public override void OnBitten(Eater? eater, KillAccumulator? killAccumulator)
    {
        base.OnBitten(eater, killAccumulator);
        // Swallowed, it would take its own voice along.
        Surroundings.Play(Dice.Pick(cries), Thing.Position);
    }
}
