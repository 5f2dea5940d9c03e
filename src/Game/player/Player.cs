namespace ZELK;

/// <summary>The player's shark.</summary>
public sealed partial class Player : Component
{
    public bool isBeached, isBoosting, isDead, IsHealthCritic, IsCloaking, IsGoldRush, IsWolf, isRobo, isSkateBoardInUse;
    public float growthFactor;
    public int numItemsCollectedThisSession;
    public Eater? eater;
    public SoundSource? audioSourceMouth;

    public Vector3 position => Thing.Position;
    public Vector3 velocity => Get<Body>()?.Velocity ?? default;
    public Thing mouthPoint => Thing;


    protected override void Wake() => eater = Get<Eater>();

    public void AwardPointsHealthBoostCoinsGemsGrowth(int points, float health, float boost, int coins, int gems, float growth)
    {
        GameLogic.sessionStandardCurrency += coins;
        GameLogic.sessionPremiumCurrency += gems;
        GameLogic.playerScore += GameLogic.GetAccessoryScaledPoints(points * App.killManager.GetCurrentPointsMultiplier());
    }

    public void ComeBackToLife(bool fromVideoAd) => isDead = false;
    public void PlayRoar() { }
    public void IncrementRoboMinesProjectilesStored() { }
    public Edible.DeathCause GetDeathCause() => Edible.DeathCause.Eaten;
    public void OnAttackOther() { }
    public void OnLiveEventStart() { }
}
