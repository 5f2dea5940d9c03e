/*
 * Watches the player's gold rush and answers its start with a growl and its end with a release;
 * m_isGoldRush is the last change dealt with. The Growl state lasts until the roar clip is over or
 * replaced, and after it Taunt runs in each frame of the rush. m_enemies holds the fish whose data
 * was saved, so that Release can restore those and send them fleeing. Sound and particles come
 * apart from this, by the clip's event.
 */
using Reaction = AIGenericFish.PlayerReaction;

/// <summary>A gold rush begins with a growl. While it lasts all hostile fish around come for the shark; afterwards they flee.</summary>
public sealed class TauntGrowl : Component
{
    public enum EState { Growl = 0, Swim = 1 }

    private const float TauntedSight = 100;

    /// <summary>Grows with the shark.</summary>
    [Stored] public float m_tauntRadius = 30;
    [Stored] public ParticleView m_tauntVfx = null!;

    private readonly List<AIGenericFish> m_enemies = [];
    private readonly List<Collider> near = [];
    private EState m_state = EState.Swim;
    private ZELK.Player m_player = null!;
    private AnimControl m_animControl = null!;
    private bool m_isGoldRush;

    protected override void Wake() => (m_player, m_animControl) = (Get<ZELK.Player>()!, Get<AnimControl>()!);

    protected override void Frame()
    {
        if (App.paused || m_player.isDead) return;
        // A change is taken up only in Swim. If the rush ends during the roar, the flag stays true
        // until the roar is over: that frame still taunts once, and the next one releases.
        if (m_state == EState.Swim && m_isGoldRush != m_player.IsGoldRush)
        {
            m_isGoldRush = !m_isGoldRush;
            if (m_isGoldRush) Growl(); else Release();
        }
        if (m_state == EState.Growl) EndGrowl();
        if (m_state == EState.Swim && m_isGoldRush) Taunt();
    }

    private void Growl()
    {
        m_animControl.PlaySimpleOneShot(AnimControl.State.roar, AnimControl.AnimID.custom1);
        m_state = EState.Growl;
        Powers.Say(ScreenMessage.EPresetStyle.BigInfo, "IG_TEXTPULSE_SHARKHAN_TAUNTGROWL");
    }

    private void EndGrowl()
    {
        if (!m_animControl.IsOverOrReplaced(AnimControl.State.roar, AnimControl.AnimID.custom1)) return;
        m_state = EState.Swim;
        // A roar that took its place has cost the whole charge, and must get as far as its event.
        if (m_animControl.state == AnimControl.State.roar) m_animControl.PlaySwim(0);
    }

    public void OnAnimEvent(AnimControl.AnimEventData data)
    {
        if (data.animEvent != AnimControl.AnimEvent.miscFX) return;
        m_tauntVfx.PlayAll();
        App.soundPlayer.PlaySoundEffectAtPos(Sfx.sfx_sharkhan_taunt, Thing.Position);
    }

    /// <summary>
    /// A fish that is still there but dying counts as gone, so it is neither taunted nor restored.
    /// </summary>
    private static bool IsGone(AIGenericFish fish) => !fish.Alive() || fish.Get<Edible>() is { isDying: true };

    private void Taunt()
    {
        // The radius follows the shark's scale: 30 at a scale of 1.5 reaches 45.
        Physics.Overlap(Thing.Position, m_tauntRadius * Thing.LocalScale.X, near, GameLogic.layerBitFish);
        m_enemies.RemoveAll(IsGone);
        foreach (var collider in near)
        {
            if (collider.Get<AIGenericFish>() is not { m_playerReaction: Reaction.attack or Reaction.attackFromBehind } fish) continue;
            if (IsGone(fish)) continue;
            // A fish in range is met again each frame. It is saved only the first time, before its
            // reaction and sight are overwritten; a later save would take the taunted values for
            // its own.
            if (!m_enemies.Contains(fish))
            {
                fish.SaveEnemyData();
                m_enemies.Add(fish);
            }
            (fish.m_playerReaction, fish.m_seeVictimDistance) = (Reaction.attack, TauntedSight);
            fish.SetStateChase(Thing, isPlayer: true);
        }
    }

    private void Release()
    {
        // Fish may have died since the last taunt, so the list is cleaned before any of them is
        // touched.
        m_enemies.RemoveAll(IsGone);
        foreach (var fish in m_enemies)
        {
            fish.ResetEnemyData();
            fish.SetStateEvade(Thing, isTargetChasingUs: true);
        }
        m_enemies.Clear();
    }
}
