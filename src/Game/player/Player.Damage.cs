using ID = ParticleManager.ID;
using State = AnimControl.State;
using Style = ScreenMessage.EPresetStyle;
using TypeID = TypeAttributes.TypeID;

namespace ZELK;

/// <summary>Hits, and the one way by which all of them reach the shark.</summary>
public partial class Player
{
    private const float KickOfHit = 0.12f, SizeOfSmallPuff = 0.5f;
    private const int FramesForSmallPuff = 6;

    /// <summary>
    /// The one entry of everything that hurts the shark. Bites count for missions; every hit that comes through shows the same blood.
    /// </summary>
    public void OnAttackDamage(float damage, Thing? go, DamageBlood damageBlood, bool countBitten)
    {
        var attacker = go.Alive() ? go.Get<TypeAttributes>() : null;
        // Without a kind nobody can be blamed, so it counts as a blow from nowhere.
        if (!attacker.Alive()) go = null;
        var isLarge = attacker.Alive() && IsLargeEnemy(attacker);
        if (isLarge)
        {
            if (m_spikeMail.Alive() && !IsGoldRush && m_spikeMail.UseMail(go!)) return;
            if (countBitten) Missions.FirePlayerBittenEvent();
        }
        if (IsGodMode || isDead || isInvincible || MoonShieldActive || IsSparedByRush(isLarge && countBitten)) return;
        if (go.Alive() && attacker.Alive() && AnswersAttack(go, attacker, isLarge)) return;
        OnDamageDone();
        if (App.killManager.Alive()) App.killManager.TheBonusMultiplierManager.Reset();
        var health = m_healthPower - damage * m_incomingDamageScale * (IsEasyStart ? m_easyStartDamageMultiplier : 1);
        if (go.Alive() && attacker.Alive()) RememberAttacker(go, attacker, isDeadly: health <= 0 && AreaTransitionManager.Instance is not { SparesShark: true });
        else if (damage > 0) RememberHazard();
        healthPower = MathF.Max(health, 0);
        // What hurts in every frame is no blow: the shark must be able to bite, and to be seen behind the stars.
        if (damage is 0 or >= 1) ReactToHit();
        TintByHit();
        ParticleManager.EmitBatchedParticle(ID.bloodCloud, position);
        if (damage >= 1) ParticleManager.EmitBatchedParticle(ID.whipImpact, position.WithZ(-1));
        else if (damage > 0 && Clock.FrameCount % FramesForSmallPuff == 0) ParticleManager.EmitBatchedParticle(ID.batchedBubble, position, SizeOfSmallPuff);
        if (go.Alive() && GameLogic.gameCamera is { } camera) camera.ApplyCameraShake(KickOfHit);
    }

    private static MissionSystem.MissionEventManager Missions => MissionSystem.MissionEventManager.Instance;

    private bool IsLargeEnemy(TypeAttributes attacker)
    {
        foreach (var species in largeEnemiesList) if (attacker.OwnsToSpecie(species)) return true;
        return false;
    }

    /// <summary>Nothing hurts a shark in its gold rush; a ghoul is hurt in it alone.</summary>
    private bool IsSparedByRush(bool isBite)
    {
        if (!IsGoldRushAndInvencible) return false;
        if (!IsGoldRush && isBite && Util.Rand01() < m_noDamageTextProbability)
        {
            var key = Util.RandBool() ? "IG_TEXTPULSE_BITE_PLAYER_INFINCIBLE" : "IG_TEXTPULSE_BITE_PLAYER_NOHARM";
            SayPlainly(Style.BigInfo, key);
        }
        return true;
    }

    /// <summary>The swim ring takes the blow; or poisonous skin pays it back.</summary>
    private bool AnswersAttack(Thing go, TypeAttributes attacker, bool isLarge)
    {
        if (m_donutFloat.Alive() && m_donutFloat.IsInmune())
        {
            if (!(isLarge && attacker.ID != TypeID.lionfish) && attacker.ID != TypeID.spear) return false;
            m_donutFloat.OnBitten((position - go.Position).Unit());
            return true;
        }
        if (isLarge && IsXenoEvolved && go.Get<Edible>() is { } edible) edible.OnPoisonEnemy();
        return false;
    }

    // ---- who it was

    private void RememberAttacker(Thing go, TypeAttributes attacker, bool isDeadly)
    {
        suspects.Remember(attacker);
        if (go.Get<ObjectStrings>() is not { } words) return;
        var attackText = words.StrAttackedPlayer();
        var text = !isDeadly ? attackText
            : IsWolf && Util.Rand01() < 0.6f ? Localization.Get("IG_TEXTPULSE_KP_SILVERBULLET") : words.StrKilledPlayer();
        if (text == null || GameLogic.Messages.OrNone() is not { } messages) return;
        if (isDeadly) messages.ShowAtOnce(Style.Info, text, messages.m_dangerColor, messages.m_dangerMaterial);
        else messages.ShowMessage(Style.Info, text, messages.m_dangerColor, messages.m_dangerMaterial);
    }

    internal void RememberHazard() => suspects.RememberHazard();

    // ---- what it shows

    private void ReactToHit()
    {
        if (!m_animControl.Alive()) return;
        if (m_animControl.state == State.shake) AbortShake();
        if (IsInterruptedByHit(m_animControl.state)) m_animControl.PlayHitReact(IsKraken ? 1.5f : 1);
    }

    private bool IsInterruptedByHit(State state)
    {
        if (state == State.hitReact || IsDrilling || IsHornBladeActive || IsSteelScaleActive) return false;
        if (IsXenoEvolved && state is (State.shoot or State.roar)) return false;
        if ((IsVudivuzed || IsAbysvaderEdulved) && state == State.shoot) return false;
        return state != State.die && !m_unstoppable
            || (IsVizizader || IsVizizaderEvolved) && state == State.lay
            || IsKraken && state is not (State.saw or State.whip);
    }

    private void TintByHit()
    {
        if (poison.IsOn) return;
        if (suspects.LastAttacker is TypeID.oilJet or TypeID.oilCloud) tint.Set(2, Colour.Black);
        else if (tint.IsOff) tint.Set(1, m_defaultDamageTint);
    }

    // ---- what hangs on it

    private readonly Struggle struggle;

    /// <summary>Quick turns shake off what holds the shark.</summary>
    public void CheckStruggleEscape(float linearSpeed, float desiredPitch) => struggle.Update(linearSpeed, desiredPitch);
}
