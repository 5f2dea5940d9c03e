/// <summary>The shark raises its scales and twirls: it bites without a pause, and no hit throws it off.</summary>
public sealed class SteelScalesAbility : ZELK.AbilityControl
{
    [Stored] public ParticleView m_twirlVFX = null!;
    private bool m_isSteelScalesActive;
    private AnimControl m_animControl = null!;

    public bool IsSteelScalesActive => m_isSteelScalesActive;

    protected override void FirstFrame()
    {
        m_twirlVFX.StopAll();
        m_animControl = Get<AnimControl>()!;
    }

    public override bool SetAbility(bool turnOn)
    {
        // The answer is true even if nothing changes or there is no player, so it doesn't tell
        // whether the scales are up.
        if (turnOn == m_isSteelScalesActive || GameLogic.player is not { } shark) return true;
        m_isSteelScalesActive = turnOn;
        if (turnOn) Raise(shark);
        else
        {
            // A dead shark keeps its pose; only a living one goes back to swimming.
            if (!shark.isDead) m_animControl.PlaySwim(0);
            m_twirlVFX.StopAll();
        }
        return true;
    }

    private void Raise(ZELK.Player shark)
    {
        if (Dice.Chance(0.5f)) Powers.SayAt(shark.position, "IG_TEXTPULSE_SHARKNAME_STEELSCALES", isDanger: true);
        m_twirlVFX.PlayAll();
        App.soundPlayer.PlaySoundEffectAtPos(Sfx.sfx_steel_scale, Thing.Position);
        // The twirl loop is only for a shark whose stats have ShowEvolved set. Others, or one
        // without stats, get the effect and the sound but keep their animation.
        if (App.sharkStats.GetStats(shark.SharkType) is { ShowEvolved: true })
        {
            m_animControl.PlaySimpleLoop(AnimControl.State.swim, AnimControl.AnimID.custom0);
        }
    }
}
