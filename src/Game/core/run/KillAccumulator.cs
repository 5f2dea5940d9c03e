using ZELK.MissionSystem;
using TypeID = TypeAttributes.TypeID;

/// <summary>
/// Gathers what one bite, blast or hit kills, and shows and sounds it once: points, what the screen says, the bonus of a shoal.
/// </summary>
public sealed partial class KillAccumulator(Vector3 damageSourcePosition, float processTime, bool isBite)
{
    public const int MinShoalKillsForPointsBonus = 5;

    private const int NothingKilled = -1, DifferentKinds = -2;

    private int m_biteKills, m_killedType = NothingKilled;
    private TypeAttributes? m_attrib;
    private ObjectStrings? m_killedObjectStrings;
    private bool m_shoalBonus;
    private int m_shoalBonusPoints, m_bitePoints;
    private Vector3 m_damageSourcePosition = damageSourcePosition;

    public Vector3 DamageSourcePosition => m_damageSourcePosition;
    public float TimeUntilProcessed => processTime - (float)Clock.Now;

    public void ResetKills()
    {
        m_biteKills = m_shoalBonusPoints = m_bitePoints = 0;
        m_killedType = NothingKilled;
        m_killedObjectStrings = null;
        m_shoalBonus = false;
    }

    /// <summary>Adds one that was eaten, after it has paid. What a baby shark eats does not lengthen the streak.</summary>
    public void UpdateBiteKills(Edible edible, bool incrementEat)
    {
        var kills = App.killManager;
        var type = edible.TypeID;
        m_attrib = edible.TypeAttributes;
        kills.UpdateSunkenItemState((int)type);
        if (incrementEat) kills.TheBonusMultiplierManager.AddEat();
        Deza._Instance._MuseumManager.IncreaseTimesEaten(m_attrib);
        if (m_attrib.Alive() && m_attrib.OwnsToSpecie(TypeAttributes.Species.bonus))
        {
            BonusMultiplier.Instance.IncreaseTimesEaten(type, NameOf(edible));
        }
        if (edible.ObjectStrings.OrNone() is { } strings) m_killedObjectStrings = strings;
        if (isBite && type is TypeID.mine or TypeID.space_mine) GameLogic.player?.IncrementRoboMinesProjectilesStored();
        m_biteKills++;
        MissionEventManager.Instance.FireKillEvent(edible);
        if (GameLogic.player is { } shark) m_bitePoints += shark.GetPointsEarned(edible.GetPointsForKillingInCurrentState());
        m_killedType = m_killedType == NothingKilled || m_killedType == (int)type ? (int)type : DifferentKinds;
        CountForShoal(edible);
    }

    /// <summary>Its own name: what is drawn of it is called "Model" or "Shine" with all of them.</summary>
    private static string? NameOf(Edible edible) => edible.Thing.GetBelow<View>().Alive() ? edible.Thing.Name.Replace("(Clone)", "") : null;

    private void CountForShoal(Edible edible)
    {
        if (edible.Get<ShoalObject>() is not { shoal: { } shoal } || !shoal.Alive()) return;
        shoal.numKilled++;
        shoal.cashEarned += edible.cash;
        // The dying fish itself still counts as active.
        if (edible.Get<SpawnedObject>() is not { spawner: { numActive: 1, numSleeping: 0, numSpawned: > 1 } }) return;
        m_shoalBonus = true;
        if (shoal.numKilled < MinShoalKillsForPointsBonus || GameLogic.player is not { } shark) return;
        var points = App.killManager.GetCurrentPointsMultiplier() * shoal.numKilled * edible.pointsForKilling;
        // Paying multiplies them once more.
        m_shoalBonusPoints = shark.GetPointsEarned(points);
        shark.AwardPointsHealthBoostCoinsGemsGrowth(points, 0, 0, shoal.cashEarned, 0, 0);
        CoinsDealer.Instance.InstantiateCoins(edible.Thing.Position, shoal.cashEarned);
    }
}
