/// <summary>Coins and gems that burst out of things in the sea. They only show what the run has already counted.</summary>
public sealed class CoinsDealer : Component
{
    public const int COINS_POOL_SIZE = 25, MAX_COINS_PER_SHOOT = 20;

    private const float MostTilt = 15, WeakestPush = 600, StrongestPush = 750;

    private static CoinsDealer? instance;

    /// <summary>
    /// Used as a ring. A slot is null if the template was missing, and is filled again when its
    /// turn comes.
    /// </summary>
    private readonly Thing?[] mCoinsPool = new Thing?[COINS_POOL_SIZE];
    private Thing? CoinPrefab, DiamondPrefab;
    /// <summary>
    /// Starts at the last slot so that the first step wraps round to slot 0.
    /// </summary>
    private int mLastIndex = COINS_POOL_SIZE - 1;

    /// <summary>
    /// Made on first use, and anew when the old one is no longer alive.
    /// </summary>
    public static CoinsDealer Instance => instance.Alive() ? instance : instance = new Thing("CoinDealer").Add<CoinsDealer>();

    protected override void Wake()
    {
        CoinPrefab = Templates.Get("GoldCoin");
        DiamondPrefab = Templates.Get("PF_Gem");
        for (var i = 0; i < COINS_POOL_SIZE; i++) mCoinsPool[i] = MakeCoin(Vector3.Zero);
    }

    private Thing? MakeCoin(Vector3 at)
    {
        if (!CoinPrefab.Alive()) return null;
        static float Tilt() => Dice.Between(-MostTilt, MostTilt);
        var coin = Templates.Make(CoinPrefab, at, Maths.FromAngles(Tilt(), Tilt(), Tilt()));
        coin.On = false;
        return coin;
    }

    /// <summary>At most twenty, whatever the amount; a coin still in the air is taken again.</summary>
    public void InstantiateCoins(Vector3 pos, int amount)
    {
        if (amount > 0) ParticleManager.EmitBatchedParticle(ParticleManager.ID.goldShine, pos);
        for (var i = 0; i < Math.Min(amount, MAX_COINS_PER_SHOOT); i++)
        {
            // Goes on from the last shot. After 20 coins from slot 0, a shot of 10 takes slots 20
            // to 24 and then 0 to 4, cutting short five of the earlier coins if they still fly.
            mLastIndex = (mLastIndex + 1) % COINS_POOL_SIZE;
            var coin = mCoinsPool[mLastIndex] = mCoinsPool[mLastIndex].OrNone() ?? MakeCoin(pos);
            if (coin.Alive()) Shoot(coin, pos);
        }
    }

    private static void Shoot(Thing coin, Vector3 pos)
    {
        // Off and on again: only that starts a coin anew which still flies.
        coin.On = false;
        coin.Teleport(pos);
        ZELK.ZELKUtilities.PurposefullySetActiveRecursively(coin, true);
        var way = Dice.InsideCircle();
        // Sideways is halved and upward is at least 0.5, so no coin is pushed down. A way of (0.6,
        // -0.2) at strength 600 gives (180, 300).
        var push = new Vector3(way.X / 2, MathF.Max(0.5f, MathF.Abs(way.Y)), 0) * Dice.Between(WeakestPush, StrongestPush);
        coin.Get<Body>()?.AddForce(push.WithZ(Dice.Between(-1, 1)));
    }

    /// <summary>
    /// Gems have neither pool nor cap: each call makes as many new ones as the amount says.
    /// </summary>
    public void InstantiateDiamonds(Vector3 pos, int amount)
    {
        if (!DiamondPrefab.Alive()) return;
        var sounds = Deza._Instance.OrNone() is { } deza ? deza._SoundPlayer.OrNone() : null;
        for (var i = 0; i < amount; i++)
        {
            Templates.Make(DiamondPrefab, pos);
            if (sounds.Alive())
            {
                // Played at the camera, so distance from the gem doesn't dim it; without a camera
                // it sounds at the gem.
                var ear = GameLogic.gameCamera?.Thing.Position ?? pos;
                sounds.PlaySoundEffectAtPos(Sfx.sfx_GemFound, ear);
            }
        }
    }
}
