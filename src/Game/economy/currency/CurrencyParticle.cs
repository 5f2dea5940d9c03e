/// <summary>One flying coin or gem.</summary>
public sealed class CurrencyParticle : Component
{
    [Stored] public Image? m_currencyIcon;

    private Tween m_scaleTween = null!, m_positionTween = null!;
    private int m_amount;
    private CurrencyManager.ECurrencyType m_currencyType;
    /// <summary>
    /// Held only from Fly until Arrive hands it over, so a particle waiting in the pool keeps no
    /// listener.
    /// </summary>
    private Action<int, CurrencyManager.ECurrencyType>? OnCurrencyArrived;

    public bool IsPlaying { get; private set; }
    public bool IsBeingUsed { get; private set; }

    protected override void Wake()
    {
        m_scaleTween = Add<Tween>();
        m_positionTween = Add<Tween>();
    }

    /// <summary>Takes it out of the pool, with what it is worth.</summary>
    public void Take(int amount, CurrencyManager.ECurrencyType type, Sprite? icon)
    {
        // IsBeingUsed lasts from Take to Release, IsPlaying only from Fly to Arrive, so a particle
        // that has landed still counts as used until Release is called.
        IsBeingUsed = true;
        m_amount = amount;
        m_currencyType = type;
        Thing.On = true;
        var isGem = type == CurrencyManager.ECurrencyType.Gems;
        // The given icon counts for gems alone; coins, and gems that come without an icon, take
        // the sprite from the atlas.
        if (m_currencyIcon.Alive()) m_currencyIcon.Sprite = (isGem ? icon : null) ?? Atlas.GetCurrencySprite(isGem);
    }

    /// <summary>Flies after a delay; whoever is given hears its worth when it arrives.</summary>
    public void Fly(Vector3 from, Vector3 to, float scaleFrom, float scaleTo, float seconds, Tween.TweenEffect effect, float delay,
        Action<int, CurrencyManager.ECurrencyType>? arrived)
    {
        OnCurrencyArrived = arrived;
        IsPlaying = true;
        m_scaleTween.Begin(new Vector3(scaleFrom), new Vector3(scaleTo), seconds, Tween.TweenType.Scale, effect);
        m_scaleTween.PlayDelayed(delay);
        m_positionTween.Begin(from, to, seconds, Tween.TweenType.Position, effect);
        // Both tweens share the same length and delay, so one of them is enough to report the
        // arrival.
        m_positionTween.PlayDelayed(delay, Arrive);
    }

    private void Arrive()
    {
        IsPlaying = false;
        // The field is emptied before the call, so a listener that starts a new Fly on this
        // particle doesn't lose the callback it has just passed in.
        var tell = OnCurrencyArrived;
        OnCurrencyArrived = null;
        tell?.Invoke(m_amount, m_currencyType);
    }

    public void Release()
    {
        IsBeingUsed = false;
        Thing.On = false;
    }
}
