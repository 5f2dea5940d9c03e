/// <summary>Coins and gems that burst out of a reward and fly into the bar.</summary>
public partial class CurrencyManager
{
    public void PlayCurrencies(Vector3 origin, int amount, ECurrencyType currency, Action? callback) =>
        PlayCurrenciesZELK(origin, amount, currency, callback);

    /// <summary>The same after seconds of game time.</summary>
    public void PlayDelayedCurrencies(Vector3 origin, int amount, ECurrencyType type, float time, Action? callback)
    {
        if (IsSlowDevice) callback?.Invoke();
        else StartRoutine(PlayLater(origin, amount, type, time, callback));
    }

    private IEnumerator PlayLater(Vector3 origin, int amount, ECurrencyType type, float time, Action? callback)
    {
        yield return Wait.Seconds(time);
        PlayCurrencies(origin, amount, type, callback);
    }

    /// <summary>Points of the matches between players fly to the counter of their own menu, which counts by itself.</summary>
    public void playPoints(Vector3 origin, int amount, Action? callback)
    {
        var target = MenuManager.Instance.GetCurrentMenu.OrNone() is QZM.MenuPoint menu ? menu.poinTargetPosition : (Vector3?)null;
        PlayCurrenciesZELK(origin, amount, ECurrencyType.Gems, callback, static (_, _) => { }, target,
            QZM.QZMSprite.Instance.point);
    }

    /// <summary>Calls back when the last icon has landed, or at once when nothing can fly.</summary>
    public void PlayCurrenciesZELK(Vector3 origin, int amount, ECurrencyType currency, Action? callback,
        Action<int, ECurrencyType>? handler = null, Vector3? target = null, Sprite? icon = null)
    {
        if (IsSlowDevice) { callback?.Invoke(); return; }
        var free = Array.Find(m_currencyAnimations, static flight => !flight.IsPlaying);
        if (free == null)
        {
            // The purse changed without a word, counting on the flight: the bar has to hear of it all the same.
            if (handler == null) AddCurrency(amount, currency);
            callback?.Invoke();
            return;
        }
        handler ??= (n, type) => OnCurrencyArrived?.Invoke(n, type);
        free.Play(origin, target ?? Landing(currency), amount, currency, callback, handler, icon);
        m_playingAnims.Add(free);
    }

    private Vector3 Landing(ECurrencyType currency)
    {
        var place = currency == ECurrencyType.Gems ? m_uICurrencyScript.OrNone()?.m_gemsPosition : m_uICurrencyScript.OrNone()?.m_coinsPosition;
        return place.Alive() ? place.Position : Thing.Position;
    }

    /// <summary>One flight: the icons burst apart, and when all rest they go to the bar.</summary>
    public sealed class CurrenciesAnimation(CurrencyManager manager)
    {
        public const int MAX_PARTICLES = 20, MIN_PARTICLES = 5;

        private const float MostSecondsOfDelay = 0.5f, LeastSecondsOfDelay = 0.1f, Margin = 70;

        public enum EState { None, Exploding, GoingToHUD }

        private readonly List<CurrencyParticle> m_runningParticles = new(MAX_PARTICLES);
        private EState m_state;
        private Vector3 m_targetPos;
        private Action<int, ECurrencyType>? m_onArrived;
        private Action? m_callback;

        public bool IsPlaying { get; private set; }

        /// <summary>The bar has been told in another way what this brings.</summary>
        public bool IsCounted { get; set; }

        /// <summary>Few icons below a good sum, many from there on.</summary>
        public static int CountFor(int amount, ECurrencyType currency) => currency == ECurrencyType.Coins
            ? amount / 10000 >= 1 ? MAX_PARTICLES : MIN_PARTICLES
            : amount / 100 >= 1 ? MAX_PARTICLES : 1;

        public void Play(Vector3 origin, Vector3 target, int amount, ECurrencyType currency, Action? callback,
            Action<int, ECurrencyType> onArrived, Sprite? icon)
        {
            m_callback = callback;
            m_targetPos = target;
            m_onArrived = onArrived;
            m_state = EState.Exploding;
            IsCounted = false;
            var count = CountFor(amount, currency);
            var share = (int)MathF.Round((float)amount / count);
            for (var i = 0; i < count; i++)
            {
                var particle = Array.Find(manager.m_currencies, static p => !p.IsBeingUsed);
                if (!particle.Alive())
                {
                    ZELK.ZELKLogger.LogError($"Currency particle gameobject is null for index: {i}");
                    continue;
                }
                particle.Take(i < count - 1 ? share : amount - share * (count - 1), currency, icon);
                m_runningParticles.Add(particle);
                Burst(particle, origin, count);
            }
            IsPlaying = true;
        }

        /// <summary>A single one rests where it comes from, many spread; but none beyond the edge of the screen.</summary>
        private void Burst(CurrencyParticle particle, Vector3 origin, int count)
        {
            var range = manager.m_explosionRange * MathF.Min(1, (float)count / MIN_PARTICLES);
            var to = origin + new Vector3(Dice.Between(-range, range), Dice.Between(-range, range), 0);
            to = Vector3.Clamp(to, new Vector3(Margin, Margin, to.Z), new Vector3(Interface.Size.X - Margin, Interface.Size.Y - Margin, to.Z));
            particle.Fly(origin, to, 0, Dice.Between(0.5f, 1.3f), manager.m_explosionDuration.GetRandom(),
                manager.m_explosionTweenEffect, Delay(), null);
        }

        private static float Delay() => Dice.Between(LeastSecondsOfDelay, MostSecondsOfDelay);

        public void Update()
        {
            foreach (var particle in m_runningParticles) if (particle.IsPlaying) return;
            if (m_state == EState.Exploding) GoToBar();
            else Finish();
        }

        private void GoToBar()
        {
            m_state = EState.GoingToHUD;
            foreach (var particle in m_runningParticles)
            {
                var seconds = manager.m_goToHudDuration.GetRandom();
                particle.Fly(particle.Thing.Position, m_targetPos, particle.Thing.LocalScale.X, 1, seconds,
                    manager.m_goToTweenEffect, Delay(), Land);
            }
        }

        private void Land(int amount, ECurrencyType currency) { if (!IsCounted) m_onArrived?.Invoke(amount, currency); }

        private void Finish()
        {
            m_state = EState.None;
            foreach (var particle in m_runningParticles) particle.Release();
            m_runningParticles.Clear();
            IsPlaying = false;
            var tell = m_callback;
            m_callback = null;
            tell?.Invoke();
        }
    }
}
