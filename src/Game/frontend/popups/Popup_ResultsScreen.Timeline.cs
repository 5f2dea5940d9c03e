/// <summary>One line after the other comes up, counts and sounds.</summary>
public partial class Popup_ResultsScreen
{
    /// <summary>
    /// The score takes one second whatever its size. Coins run at 10000 a second but for no more
    /// than one second: 2500 take a quarter of a second, 40000 take the full one.
    /// </summary>
    private const float SecondsOfScore = 1, CoinsASecond = 10000, MostSecondsOfCoins = 1, SecondsBetweenTicks = 0.07f, HighestPitch = 1.6f;

    /// <summary>
    /// Seconds until the next tick may sound. The score and the coins share it.
    /// </summary>
    private float tickTimer;

    /// <summary>
    /// A starting score of 0 is no record to beat, so it brings no celebration, and a score that
    /// only equals the old one is not new either.
    /// </summary>
    private bool IsNewBest => GameLogic.m_sessionStartScore > 0 && m_totalScore > GameLogic.m_sessionStartScore;

    /// <summary>
    /// StartLabelsAnimations hides all of these and ShowEnd shows them again. A graphic that the
    /// timeline brings up belongs in here, or it stands there from the start and a skip does not
    /// bring it up.
    /// </summary>
    private IEnumerable<Graphic?> Lines =>
    [
        m_survivalCoins, m_currentCoins, m_collectablesCoins, m_collectablesGot, m_equipmentCoins, m_equipmentPercent, m_totalCoins, m_bestScore,
        m_coinCurrentCoins, m_coinSurvival, m_coinCollectables, m_coinEquipment, m_coinTotalCoins,
    ];

    /// <summary>
    /// Runs as m_scoreAnimCoroutine. It can be stopped at any yield, so whatever it leaves on the
    /// screen or in the fields must also be reached by ShowEnd.
    /// </summary>
    public IEnumerator StartLabelsAnimations()
    {
        foreach (var graphic in Lines) Enable(graphic, false);
        yield return Wait.Seconds(m_tweenTimeBest);
        if (m_sharkProgress.Alive()) m_sharkProgress.PlayLevelUp();
        for (m_timer = 0; m_timer < SecondsOfScore; m_timer += Clock.Delta)
        {
            // In 64 bits: a high score must not lose its last digits on the way.
            CountTo(m_currentScore, (int)((double)m_totalScore * m_timer / SecondsOfScore), m_timer / SecondsOfScore);
            yield return null;
        }
        // The loop ends before it reaches the full value, so the exact score is written once more.
        Write(m_currentScore, Amounts.Of(m_totalScore));
        Play(Sfx.sfx_CountBell);
        yield return Wait.Seconds(m_tweenTime);
        if (IsNewBest)
        {
            yield return Wait.Seconds(m_tweenTimeBest);
            CelebrateBest();
        }
        // This label holds the length of the run, which SetupZELK wrote into it.
        ActivateTweens(m_bestScore, m_tweenTime);
        yield return Wait.Seconds(m_tweenTime);
        foreach (var (label, coin, sparks, extra) in CoinLines)
        {
            ActivateTweens(label, m_tweenTime);
            ActivateTweens(coin, m_tweenTime);
            Enable(extra, true);
            if (sparks.Alive()) sparks.Play();
            Play(Sfx.sfx_CollectCoins);
            yield return Wait.Seconds(m_tweenTime);
        }
        Enable(m_coinTotalCoins, true);
        Enable(m_totalCoins, true);
        yield return CountCoins(0, m_totalCoinsCollected);
        yield return Wait.Seconds(m_tweenTimeBest);
        // The multiplied total is part of the timeline: the buttons wait for it unless the player
        // skips or the time limit passes.
        yield return OfferMore();
        // With the handle cleared, the next skip goes on to whatever else still moves.
        m_scoreAnimCoroutine = null;
        m_finishedAnimation++;
    }

    /// <summary>
    /// The order here is the order on the screen. Extra is a label that appears together with its
    /// line, without a tween of its own.
    /// </summary>
    private (Label? Label, Image? Coin, Sparks? Sparks, Label? Extra)[] CoinLines =>
    [
        (m_currentCoins, m_coinCurrentCoins, m_fxCurrentCoins, null), (m_survivalCoins, m_coinSurvival, m_fxSurvival, null),
        (m_collectablesCoins, m_coinCollectables, m_fxCollectables, m_collectablesGot),
        (m_equipmentCoins, m_coinEquipment, m_fxEquipment, m_equipmentPercent),
    ];

    private void CelebrateBest()
    {
        // Being switched on is the mark that the celebration has begun, so ShowEnd may call this
        // after the timeline did without a second fanfare.
        if (!m_newBestCore.Alive() || m_newBestCore.On) return;
        m_newBestCore.On = true;
        if (m_newBestCore.GetBelow<Sparks>(withInactive: true) is { } sparks) sparks.Play();
        Play(Sfx.sfx_HighScore);
    }

    /// <summary>Ticks while it counts, ever higher.</summary>
    private void CountTo(Label? label, int value, float part)
    {
        // The figure changes with each call, the sound only when tickTimer has run out. The pitch
        // climbs from 1 to HighestPitch, so half way through it is about 1.3.
        Write(label, Amounts.Of(value));
        tickTimer -= Clock.Delta;
        if (tickTimer > 0) return;
        tickTimer = SecondsBetweenTicks;
        Play(Sfx.sfx_TickCounter, Maths.Lerp(1, HighestPitch, part));
    }

    private IEnumerator CountCoins(int from, int to)
    {
        // Nothing to count: the figure is written at once, without tween or bell.
        if (to < 1) { Write(m_totalCoins, Amounts.Of(to)); yield break; }
        Loop(m_totalCoinsTween, true);
        // The time follows the end value and not the difference: from 3000 to 6000 takes 0.6
        // seconds.
        var seconds = MathF.Min(MostSecondsOfCoins, to / CoinsASecond);
        for (m_timer = 0; m_timer < seconds; m_timer += Clock.Delta)
        {
            CountTo(m_totalCoins, from + (int)((double)(to - from) * m_timer / seconds), m_timer / seconds);
            yield return null;
        }
        Write(m_totalCoins, Amounts.Of(to));
        Play(Sfx.sfx_CountBell);
        Loop(m_totalCoinsTween, false);
    }

    /// <summary>
    /// Turning the loop off only clears the flag; the tween is not stopped here.
    /// </summary>
    private static void Loop(Tween? tween, bool loops)
    {
        if (!tween.Alive()) return;
        tween.m_loop = loops;
        if (loops) tween.Play();
    }

    private IEnumerator OfferMore()
    {
        if (m_videoAdAvailable)
        {
            ShowVideoOffer(true);
            yield return Wait.Seconds(m_tweenTimeBest);
        }
        else if (GameProgress.BizLogic.IsAdsFree && !isMultiplied)
        {
            Show(m_textX2, true);
            yield return Wait.Seconds(m_tweenTimeBest);
            // The total changes only after the count. If a skip stops it half way, isMultiplied is
            // still false and ShowEnd can apply the multiplier itself.
            yield return CountCoins(m_totalCoinsCollected, FinalTotal);
            Multiply();
            yield return Wait.Seconds(m_tweenTimeBest);
        }
    }

    private void Multiply()
    {
        // FinalTotal is worked out from the very total that is set here, so a second pass would
        // multiply again: 1000 coins, 200 of them for equipment, become 1800 at a multiplier of 2,
        // and then 3400.
        if (isMultiplied) return;
        m_totalCoinsCollected = FinalTotal;
        isMultiplied = true;
    }

    private void ShowVideoOffer(bool on)
    {
        Show(m_adButton, on);
        Show(m_textX2, on);
        Show(m_textAdDescription, on);
    }

    /// <summary>Springs up from nothing.</summary>
    public void ActivateTweens(Graphic? graphic, float duration)
    {
        if (!graphic.Alive()) return;
        graphic.On = true;
        // Two tweens run side by side: the size shrinks from one and a half to normal while the
        // colour fades in.
        var scale = graphic.Thing.Add<Tween>();
        scale.m_target = graphic.Thing;
        scale.Begin(new Vector3(1.5f), Vector3.One, duration, Tween.TweenType.Scale, Tween.TweenEffect.Decelerate);
        var colour = graphic.Thing.Add<Tween>();
        colour.m_target = graphic.Thing;
        colour.m_tweentype = Tween.TweenType.Color;
        colour.m_tweenDuration = duration;
        (colour.m_colorFrom, colour.m_colorTo) = (graphic.Colour.WithAlpha(0), graphic.Colour.WithAlpha(1));
        colour.Play();
    }

    // ---- skipping

    /// <summary>Shows the end of the first thing that still moves.</summary>
    private void Skip()
    {
        // One press skips one thing, in this order: the timeline, the coins after a video, the
        // shark's growth.
        m_exit = false;
        if (m_scoreAnimCoroutine != null)
        {
            m_scoreAnimCoroutine.Stop();
            m_scoreAnimCoroutine = null;
            ShowEnd();
            // The stopped coroutine no longer adds to m_finishedAnimation, so the buttons have to
            // be opened here.
            ActivateButtons();
        }
        else if (m_multiplyCoroutine != null)
        {
            m_multiplyCoroutine.Stop();
            m_multiplyCoroutine = null;
            // AfterVideo has already raised the total; only the label was still behind.
            Write(m_totalCoins, Amounts.Of(m_totalCoinsCollected));
            Loop(m_totalCoinsTween, false);
        }
        else if (m_sharkProgress.Alive() && !m_sharkProgress.AnimFinished) m_sharkProgress.StopLevelUp();
    }

    private void ShowEnd()
    {
        // Leaves the screen as the timeline would have, without its pauses. Multiply has to come
        // before the total is written, and does nothing if the timeline already got that far.
        if (IsNewBest) CelebrateBest();
        Write(m_currentScore, Amounts.Of(m_totalScore));
        foreach (var graphic in Lines) Enable(graphic, true);
        if (m_sharkProgress.Alive()) m_sharkProgress.StopLevelUp();
        if (m_videoAdAvailable) ShowVideoOffer(true);
        else if (GameProgress.BizLogic.IsAdsFree)
        {
            Show(m_textX2, true);
            Multiply();
        }
        Write(m_totalCoins, Amounts.Of(m_totalCoinsCollected));
        Loop(m_totalCoinsTween, false);
        Play(Sfx.sfx_CountBell);
    }
}
