/*
 * Carries an edible from its first frame to its removal and settles what it is worth on the way.
 * FirstFrame gathers the components, takes the spawner's rewards, draws for prizes, and then
 * either begins or switches off prey that the shark is too small for. FollowShark runs after each
 * transformation and can begin such prey later. Frame follows the gold rush and drives the timers
 * of stuns and poison, while UpdateDying and OnReachedMouth handle the swallowing. SwitchedOff may
 * still pay for a burning creature that leaves, and Removed undoes the subscription and stops the
 * routines.
 */
using TypeID = TypeAttributes.TypeID;

public partial class Edible
{
    /// <summary>A robot shark eats metal however small it is.</summary>
    private static bool IsFoodOfRobots(TypeID type) =>
        type is TypeID.fishingBoat or TypeID.sharkFinningBoat or TypeID.jellyfish2 or TypeID.jellyfish3 or TypeID.mine
            or TypeID.space_mine;

    /// <summary>
    /// Relies on the order of SharkType: a shark equal to the required one is large enough.
    /// </summary>
    private static bool IsTooSmall(SharkType required) => Surroundings.PlayingShark < required;

    protected override void Wake()
    {
        base.Wake();
        if (Thing.Has<AIFishingBoat>()) SetModelRenderersEarly();
    }

    protected override void FirstFrame()
    {
        var attributes = TypeAttributes;
        var isForRobot = attributes.Alive() && IsFoodOfRobots(attributes.ID) && Surroundings.ChosenShark == SharkType.robo;
        if (isForRobot) m_useMinSharkType = false;
        if (m_typeID == 0 && attributes.Alive()) m_typeID = attributes.ID;
        m_objectStrings = Get<ObjectStrings>();
        m_ai = Get<AI>();
        AIGenericFish = m_ai as AIGenericFish;
        m_spawnedObject = Get<SpawnedObject>();
        m_swallowDownThroat = m_canBeSwallowed;
        m_canFade = m_fadeOut;
        // The original materials must be kept before DrawPrizes, which may already turn the
        // creature to gold; otherwise gold would be taken for its own look.
        if (m_originalMaterials == null) SetModelRenderersEarly();
        // Overrides come before the draw, because CarryPrizes copies the amounts into m_cash and
        // m_gems.
        TakeOverSpawnersRewards();
        DrawPrizes();
        // Subscribed before the early return below, since the transformation is what can switch
        // ignored prey on again.
        if (GameLogic.player?.WeresharkController is { } forms) (m_wereshark = forms).OnFinishTransformation += FollowShark;
        if (m_playerIgnoresIfCantEat && IsTooSmall(m_minSharkType) && !isForRobot)
        {
            // With the list emptied, FollowShark collects the renderers afresh when it begins this
            // creature later.
            m_modelRenderers = null;
            On = false;
            return;
        }
        Begin();
    }

    private void Begin()
    {
        // Reached once per creature: from FirstFrame, or from FollowShark as long as m_initialized
        // is false.
        GameLogic.LiveEventSession?.ResetEnemeyMinTimeEnvet(m_typeID);
        base.FirstFrame();
        m_initialized = true;
    }

    /// <summary>What it is worth, and whether it is there at all, goes by what the shark is now: a wolf is larger.</summary>
    private void FollowShark()
    {
        if (m_isDying) return;
        if (m_playerIgnoresIfCantEat) On = !IsTooSmall(m_minSharkType);
        // Prey that was ignored so far gets the rest of its first frame now that the shark has
        // grown enough.
        if (On && !m_initialized)
        {
            SetModelRenderersEarly();
            Begin();
        }
        CarryPrizes();
    }

    private void TakeOverSpawnersRewards()
    {
        if (!m_spawnedObject.Alive() || !m_spawnedObject.spawner.Alive()) return;
        var spawner = m_spawnedObject.spawner;
        // A negative override keeps the creature's own value, while zero is a real override and
        // makes the kill pay nothing.
        if (spawner.m_overridePointsForKilling >= 0) m_pointsForKilling = spawner.m_overridePointsForKilling;
        if (spawner.m_overrideCoinsForKilling >= 0) m_coinsForKilling = spawner.m_overrideCoinsForKilling;
        if (spawner.m_overrideGemsForKilling >= 0) m_gemsForKilling = spawner.m_overrideGemsForKilling;
    }

    private void DrawPrizes()
    {
        // The draws are made once and kept, so working out the prizes again after a transformation
        // or a gold rush does not roll the dice anew.
        m_coinChanceOriginal = Util.Rand01();
        m_gemsChanceOriginal = Util.Rand01();
        m_isGoldRushSet = m_isGold = false;
        CarryPrizes();
    }

    /// <summary>In a gold rush, whatever can carry coins does.</summary>
    private void CarryPrizes()
    {
        // A gold rush skips both the draw and the size check for coins; gems still need both. With
        // a factor of 0.3, a draw of 0.2 wins and 0.3 does not.
        m_cash = m_isGoldRushSet || HasWon(m_coinChanceOriginal, m_chanceOfCoinsFactor) ? m_coinsForKilling : 0;
        m_gems = HasWon(m_gemsChanceOriginal, m_chanceOfGemsFactor) ? m_gemsForKilling : 0;
        // Gold marks coins without gems, so prey that also carries gems loses the golden look.
        if (m_cash > 0 && m_gems == 0) SetShinyMaterial(false);
        else if (m_isGold) RestoreFromGoldStatus();
    }

    private bool HasWon(float draw, float chance) => draw < chance && !IsTooSmall(m_minSharkType);

    protected override void Frame()
    {
        if (App.paused) return;
        // Acts only when the shark's gold rush differs from the remembered state, that is once at
        // its start and once at its end.
        if (!m_isDying && GameLogic.player is { } shark && shark.IsGoldRush != m_isGoldRushSet) FollowGoldRush(shark);
        if (m_hitStunTime > 0) UpdateHitStun();
        if (!m_isDying) GameLogic.LiveEventSession?.AddEnemyTimeMin(Clock.Delta, m_typeID);
        if (m_isPoisoned) UpdatePoisoned();
        // Comes after the hit stun and the poison, as a fallback for stuns whose time has run out.
        EndForgottenStuns();
        base.Frame();
    }

    private void FollowGoldRush(ZELK.Player shark)
    {
        m_isGoldRushSet = shark.IsGoldRush;
        CarryPrizes();
        if (!m_isGoldRushSet || Surroundings.Area != AreaTransitionManager.Area.Arctic) return;
        // Frozen for what is left of the rush plus up to two seconds, so that they do not all thaw
        // at once: 10 seconds with 4 gone gives 6 to 8.
        OnFreeze(shark.GoldRushDuration - shark.GoldRushTimer + Util.RandRange(0f, 2f), noSound: true);
    }

    protected override bool StaysInPlace => m_dontAttachToEater;

    protected override void UpdateDying()
    {
        if (m_isBeingSwallowed && m_useSwallowShader && m_attacker.Alive()) UpdateSwallowShader(m_attacker);
        base.UpdateDying();
        // Comes last because SwitchToCorpse kills this object.
        if (m_isBeingSwallowed && m_corpsePrefab.Alive()) SwitchToCorpse();
    }

    protected override void OnReachedMouth()
    {
        if (!m_dontAttachToEater && m_attacker.Alive() && m_attacker.shakePoint is { } held) m_transform.Parent = held;
        if (m_useSwallowShader && m_attacker.Alive())
        {
            // The gold goes first, so that the swallow shader works on the creature's own
            // material.
            if (m_isGold) RestoreFromGoldStatus();
            UpdateSwallowShader(m_attacker);
        }
        SpawnGibs();
    }

    /// <summary>Here its other components still tell what it was; in <see cref="Removed"/> some have gone.</summary>
    protected override void SwitchedOff()
    {
        // Only a burning creature that leaves during the game and has not been paid for yet goes
        // on to BurnOut.
        if (m_spawnedObject is not { IsLeaving: true } || !Surroundings.IsInGame || m_ai is not { state: AI.State.ignited } || m_wasPaid) return;
        m_isGone = true;
        BurnOut();
    }

    protected override void Removed()
    {
        m_isGone = true;
        // The controller belongs to the player and can outlive this creature, so its event must
        // not keep calling a removed one.
        if (m_wereshark.Alive()) m_wereshark.OnFinishTransformation -= FollowShark;
        StopRoutines();
        var isInGame = Surroundings.IsInGame;
        m_modelRenderers = null;
        GameLogic.LiveEventSession?.ResetEnemeyMinTimeEnvet(m_typeID);
        if (isInGame && WasKilledByAbility) ZELK.MissionSystem.MissionEventManager.Instance.FireKillByStoleSkillEvent();
    }

    /// <summary>Gone before its fire had burnt down: the shark still gets its due.</summary>
    private void BurnOut()
    {
        // The sound is heard about one time in five, but the points are awarded each time.
        if (Util.Rand01() < 0.2f)
        {
            Surroundings.Play(Sfx.sfx_explosion_short, position, Util.RandRange(0.3f, 0.5f),
                Util.RandRange(0.7f, 1.3f));
        }
        m_despawnedWhileIgnited = true;
        var kills = NewKills(position);
        AwardPointsForKill(Surroundings.PlayersEater, kills);
        kills.ProcessKills(true);
    }

    /// <summary>Who merely swam out of sight was not killed.</summary>
    private bool WasKilledByAbility => m_spawnedObject is not { beingCulled: true }
        && (m_diedWhileFrozenStunned || m_diedWhileIgnited
            || m_ai is { state: AI.State.ignited or AI.State.frozen or AI.State.stunned });
}
