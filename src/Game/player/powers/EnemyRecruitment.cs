/// <summary>While its object is on, enemies of one kind change sides and swim along like baby sharks.</summary>
public sealed class EnemyRecruitment : Component
{
    private const float Reach = 30, Rise = 2;

    [Stored] public TypeAttributes.TypeID m_enemyToRecruit;
    [Stored] public int m_maxBabyEnemiesCount = 3;
    [Stored] public Thing m_enemyPrefab = null!;

    /// <summary>Fish that meet the whole squad neither attack nor flee any more.</summary>
    [Stored] public bool m_doFishesPassives;

    private readonly List<BabyShark> m_babies = [];
    private readonly List<Collider> near = [];
    /// <summary>
    /// Enemies already turned in this frame. One with two colliders may turn up twice in the
    /// overlap and would otherwise yield two babies.
    /// </summary>
    private readonly List<Edible> taken = [];

    private bool IsComplete => m_babies.Count >= m_maxBabyEnemiesCount;

    /// <summary>
    /// Has to be called when a baby dies: it frees a place, so that Frame recruits again.
    /// </summary>
    public void BabyKilled(BabyShark baby) => m_babies.Remove(baby);

    protected override void Frame()
    {
        Physics.Overlap(Thing.Position, Reach, near, GameLogic.layerBitFish);
        foreach (var collider in near)
        {
            // An earlier turn of this loop may have killed the object that this collider belongs
            // to.
            if (!collider.Alive()) continue;
            // Asked anew for each collider: once the third of three has joined, the rest of the
            // same list is calmed, not recruited.
            if (IsComplete) Calm(collider);
            else if (collider.Get<Edible>() is { } edible && edible.TypeID == m_enemyToRecruit && !taken.Contains(edible)) Recruit(edible);
        }
        taken.Clear();
    }

    private void Calm(Collider creature)
    {
        if (m_doFishesPassives && creature.Get<AIGenericFish>() is { } fish) fish.m_playerReaction = AIGenericFish.PlayerReaction.ignore;
    }

    private void Recruit(Edible enemy)
    {
        // The place is read before the enemy is killed at the end, as the baby, the sound and the
        // words all need it.
        var at = enemy.Thing.Position;
        taken.Add(enemy);
        m_babies.Add(Templates.Make(m_enemyPrefab, at, enemy.Thing.Rotation).Get<BabyShark>()!);
        // Splits the range into thirds: 0.2 plays pet_02, 0.5 plays pet_03 and 0.9 plays pet_01.
        var greeting = Dice.Value switch
        {
            < 0.33f => Sfx.sfx_abysvaderEdulved_pet_02,
            < 0.66f => Sfx.sfx_abysvaderEdulved_pet_03,
            _ => Sfx.sfx_abysvaderEdulved_pet_01,
        };
        App.soundPlayer.PlaySoundEffectAtPos(greeting, at);
        Powers.SayAt(at, "IG_TEXTPULSE_ABYSSAURUS_SQUAD", Rise);
        SpawnerManager.KillObject(enemy.Thing, onlyCulled: false);
    }
}
