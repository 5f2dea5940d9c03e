/*
 * Lets one invader of the season in and out of the sea. Wake registers the place with the season,
 * which later assigns an invader to it. CanSpawn then fetches that invader when its wait is over
 * and picks the template for its body, and InitSpawnedObject gives the new object its behaviour,
 * looks and size. OnSpawnedObjectKilled either keeps the invader for its return or lets go of it,
 * so that CanSpawn has to ask the season again.
 */
using Archetype = SharkInvadersManager.AI;
using Reaction = AIGenericFish.PlayerReaction;

/// <summary>Where an invader comes into the sea. The season says who and when; none of the usual rules of a place hold.</summary>
public sealed class SharkInvaderSpawner : Spawner
{
    public const string SHARK_INVADERS_PATH = "GamePrefabs/SharkInvaders/PF_SharkInvader";

    /// <summary>Of the places with one number, one is used in a run.</summary>
    [Stored] public int m_superSharkIndex;

    [Stored] public Archetype m_archetypeToPrioritize = Archetype.None;

    /// <summary>Who is out, or about to come.</summary>
    private SharkInvadersManager.Invader? m_sharkInvader;

    private InvaderSpawnersManager? m_invaderSpawnersManager;
    private float m_playerLevel;
    private SharkType bodyOfTemplate;

    /// <summary>Its last invader was killed, and did not merely leave the view.</summary>
    public bool HasBeenKilled { get; private set; }

    private static SharkInvadersManager Season => SharkInvadersManager.Instance;

    protected override void Wake()
    {
        On = false;
        m_transform = Thing;
        m_baseRespawnTime = 1;
        m_state = State.waiting;
        m_playerLevel = Deza._Instance._SharkStats.CurrentStats.progress.growth;
        SetBounds();
        App.spawnerManager.AddSpawner(this);
        m_invaderSpawnersManager = Thing.GetAbove<InvaderSpawnersManager>();
        // The season ignores this unless it has already marked the run as active, so its
        // OnGamePlay_GameRunInit must come before the places wake.
        Season.OnGamePlay_GameRunInit_AddSpawner(m_superSharkIndex, this);
    }

    public override bool CanSpawn()
    {
        if (m_sharkInvader == null)
        {
            // The wait is checked only while no invader is held. One that merely left the view is
            // still held and may return without waiting.
            if (Season.GetSuperShark(this) is not { } invader || invader.mSpawnableAt >= Clock.LocalNow) return false;
            (m_sharkInvader, HasBeenKilled) = (invader, false);
        }
        // It may have turned into another kind while it waited out of sight.
        if (!m_spawnObject.Alive() || bodyOfTemplate != m_sharkInvader.mSharkType)
        {
            // Remembered so that the template is fetched again only when the body changes.
            bodyOfTemplate = m_sharkInvader.mSharkType;
            m_spawnObject = Templates.Get(SHARK_INVADERS_PATH + bodyOfTemplate);
        }
        return true;
    }

    protected override void InitSpawnedObject(Thing obj)
    {
        // Without an invader or a mind the object stays as the template made it.
        if (m_sharkInvader is not { } invader || obj.Get<AIEnemyPlayers>() is not { } mind) return;
        mind.m_playerReaction = invader.mAI switch
        {
            Archetype.Runaway => Reaction.avoid,
            Archetype.Assassin => Reaction.attackFromBehind,
            Archetype.Destroyer => Reaction.attack,
            _ => mind.m_playerReaction,
        };
        (mind.m_superSharkSpawner, mind.m_sharkType) = (this, invader.mSharkType);
        m_invaderSpawnersManager.OrNone()?.GetAIOverrider(invader.mAI)?.ApplyTo(mind);
        AddArchetypeEffect(obj, invader.mAI);
        // Comes after the overrides, so that the sight distances are scaled from their final
        // values.
        GrowWithPlayer(mind);
        Season.OnGamePlay_SuperSharkFound(invader);
        if (obj.Child("InvaderName") is { } above && invader.mDef is { } who) GameLogic.Messages.OrNone()?.ShowInvaderName(above, who.GetName(), this);
    }

    private void GrowWithPlayer(AIEnemyPlayers mind)
    {
        var body = Deza._Instance._SharkStats.GetStats(mind.m_sharkType)!;
        // The length for the player's growth, divided by the model's own. From 2 to 6 metres at
        // growth 0.5 is 4, and for a model of 5 metres the factor is 0.8. Growth outside 0 to 1 is
        // clamped.
        var factor = Maths.Lerp(body.sizeMetresMin, body.sizeMetresMax, Maths.Clamp01(m_playerLevel)) / body.actualModelSizeMetres;
        mind.Thing.LocalScale = new Vector3(factor);
        mind.m_seeAttackerDistance *= factor;
        mind.m_seeVictimDistance *= factor;
    }

    public void AddArchetypeEffect(Thing obj, Archetype ai)
    {
        if (obj.Get<InvaderArchetypeFeedbackController>() is { } looks) StartRoutine(looks.SetArchetypeColor(obj, ai));
    }

    public override void OnSpawnedObjectKilled(SpawnedObject sp, bool onlyCulled)
    {
        m_numActive--;
        // Culled, it counts as sleeping and m_sharkInvader stays. Killed, it is forgotten, and the
        // next CanSpawn must respect the new wait.
        if (onlyCulled) m_numSleeping++;
        else (m_sharkInvader, m_spawnObject, m_state, HasBeenKilled) = (null, null, State.waiting, true);
        GameLogic.Messages.OrNone()?.HideInvaderName(this);
    }
}
