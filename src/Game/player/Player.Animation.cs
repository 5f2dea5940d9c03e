/*
 * Moves the shark from one clip to the next, and lets the present clip decide whether it may bite,
 * turn or swim on. UpdateAnimation first closes a finished death or a change of pose that was cut
 * short, then branches on the state: Hunt opens the mouth or starts a turn, BiteKill eats, and the
 * End methods choose what follows. It shares changesPose with the beaching code, which sets it
 * when the shark starts to stand up or lie down.
 */
using State = AnimControl.State;

namespace ZELK;

/// <summary>The movement the shark is in the middle of decides what it does next.</summary>
public partial class Player
{
    private const float RoomForTurning = 3;
    /// <summary>Standing up or lying down, which takes the shark out of the player's hand until the clip is over.</summary>
    private bool changesPose;

    public void UpdateAnimation()
    {
        if (deathState == DeathState.animating && dying.IsClipOver()) EndDeath();
        if (!m_animControl.Alive()) return;
        // Read before the switch, because a bite may start another clip. The attack case therefore
        // asks for the state again: once BiteKill has gone over to shaking, the finished attack
        // must not end the shake.
        var isFinished = m_animControl.isFinished;
        // Whatever cut the clip short: nobody must stay stiff, and beyond all harm, for ever.
        if (changesPose && m_animControl.state is not (State.wade or State.lay)) EndChangeOfPose();
        switch (m_animControl.state)
        {
            case State.swim: Hunt(); break;
            case State.attack:
                BiteKill();
                if (isFinished && m_animControl.state == State.attack) EndAttack();
                break;
            case State.saw or State.roar: BiteKill(); break;
            case State.shoot when m_roarAbility is { IsHeard: true }:
                CheckStartBiteAttempt();
                if (isFinished && m_animControl.state == State.shoot) PlaySwimIfAlive();
                break;
            case State.hitReact or State.shoot:
                // A power does not keep the shark from eating, but few eat while they are hurt.
                if (m_animControl.state == State.shoot || BitesWhileHurt) BiteKill();
                if (isFinished) PlaySwimIfAlive();
                break;
            case State.transform: if (isFinished) PlaySwimIfAlive(); break;
            case State.shake: if (!m_eater.Alive() || !m_eater.isShaking) EndShake(); break;
            case State.turn:
                if (isFinished) EndTurn();
                else if (m_movementControl is { turnsBack: true }) m_animControl.BreakOffTurn();
                break;
            case State.beached: if (!m_useStomp) CheckStartBiteAttempt(); break;
            case State.wade or State.lay: if (isFinished) EndStanding(); break;
        }
        if (m_specialAbility == SpecialAbility.alienMouth) secondMouth.Update();
    }

    /// <summary>
    /// ShakePrey asks this too: only these sharks may leave the shoot clip to shake their prey.
    /// </summary>
    private bool BitesWhileHurt => IsVudivuzed || IsAbysvaderEdulved || canFlamethrow;

    private void Hunt()
    {
        // While one of these powers is on, BiteKill needs no attack clip before it, and the return
        // keeps turns from starting.
        if (IsDrilling || IsHornBladeActive || IsSteelScaleActive)
        {
            BiteKill();
            return;
        }
        CheckStartBiteAttempt();
        if (m_sharkVortex.Alive() && m_sharkVortex.suctionEnabled && m_sharkVortex.On) BiteKill();
        CheckStartTurnAnim();
    }

    /// <summary>
    /// A shark that still sprints with boost left goes back to its fast swim. Attack may have
    /// switched on the shark's vortex, so it is released here whichever clip follows.
    /// </summary>
    private void EndAttack()
    {
        if (m_hasFastSwim && m_isBoosting && boostPower > 0) m_animControl!.PlayFastSwim();
        else PlaySwimIfAlive();
        if (m_sharkVortex.Alive()) m_sharkVortex.RequestDisable();
    }

    private void EndShake()
    {
        PlaySwimIfAlive();
        if (App.soundPlayer.Alive()) App.soundPlayer.StopSoundEffect(m_audioSourceMouth);
    }

    private void EndStanding()
    {
        // This changes only flags, so the state below still names the finished clip: after wade
        // the shark goes on land, after lay it swims.
        EndChangeOfPose();
        if (m_animControl!.state == State.wade) m_animControl.PlayBeached(m_movementControl!.m_walkSpeedMultiplier);
        else PlaySwimIfAlive();
    }

    private void EndChangeOfPose()
    {
        changesPose = false;
        SharkCanMove = true;
    }

    // ---- death

    private void EndDeath()
    {
        dying.Wait();
        if (SteersByTouch && m_touchControls.Alive()) m_touchControls.ReleaseTouch(false);
        if (App.gameLogic.Alive()) App.gameLogic.OnSharkDeath(GameProgress.BizLogic.mSaveMe_SecondsToWait);
    }

    // ---- turning round

    public void CheckDisableTurnAnims()
    {
        // The radius kept free of edible things is the shark's size plus RoomForTurning: size 2
        // gives 2 + 3 = 5, and an unknown size counts as 1, which gives 4.
        var size = m_sharkType != SharkType.none && App.sharkStats.Alive() ? App.sharkStats.sharkSize : 1;
        m_movementControl!.turnAnimEnabled = m_jetPackBoostMomentum <= 0 && !(m_isBeached && CanWalk) && m_animControl is { hasTurn: true }
            && !Physics.Touches(position, size + RoomForTurning, GameLogic.layerBitsEdible);
    }

    public void CheckStartTurnAnim()
    {
        // Hunt may just have begun an attack, so the state is checked again; the request is then
        // left untouched.
        if (m_movementControl is not { requestStartTurn: true } || m_animControl!.state != State.swim) return;
        m_animControl.PlayTurn(m_movementControl.requestTurnType);
        m_movementControl.LeaveTurnToClip();
    }

    private void EndTurn()
    {
        var turn = m_animControl!.EndTurn();
        m_movementControl!.FixRotAtEndOfTurnAnim(ref turn);
        PlaySwimIfAlive();
    }

    // ---- the great leap

    private readonly GreatLeap greatLeap;

    public void UpdateMegaBreach() => greatLeap.Update(hasPrey: m_mouthPoint.Alive() && m_mouthPoint.Children.Count > 0);

    // ---- footsteps

    /// <summary>Told by the clips: which foot comes down.</summary>
    public void OnAnimEvent(AnimControl.AnimEventData data)
    {
        if (!IsVizizader && !IsVizizaderEvolved) return;
        var burns = IsVizizaderEvolved && App.sharkStats.Alive() && App.sharkStats.CurrentStats.ShowEvolved;
        if (data.animEvent == AnimControl.AnimEvent.sound)
        {
            var step = burns ? Sfx.sfx_vizizader_evolved_step : Sfx.sfx_vizizader_step;
            App.soundPlayer.PlaySoundEffectAtPos(step, position);
        }
        // The step sounds at any depth, but dust and fire need a foot above the surface, where Y
        // is greater than 0.
        if (data.animEvent != AnimControl.AnimEvent.miscFX || position.Y <= 0) return;
        var foot = (int)data.userData;
        if (!burns)
        {
            if (foot < m_fx_stepdust.Length && m_fx_stepdust[foot].Alive()) m_fx_stepdust[foot].Play();
        }
        else if (foot < m_stepPos.Length && m_fx_fireTrail.Alive()) Templates.Make(m_fx_fireTrail.Thing, m_stepPos[foot].Position, Quaternion.Identity);
    }
}
