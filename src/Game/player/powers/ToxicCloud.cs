using AnimID = AnimControl.AnimID;
using State = AnimControl.State;

/// <summary>The shark stops, swells, and breathes out a cloud of poison. The power is in use until that cloud is gone.</summary>
public sealed class ToxicCloud : Component
{
    public enum EState { None = 0, SharkInflate = 1 }

    private const float ChanceOfWords = 0.3f;

    [Stored] public Thing m_poisonCloudPrefab = null!;

    private ZELK.Player m_player = null!;
    private AnimControl m_animControl = null!;
    private EState m_state;
    private Thing? cloud;
    private bool m_isPlaying;

    public bool IsEnabled => m_isPlaying;

    protected override void Wake() => (m_player, m_animControl) = (Get<ZELK.Player>()!, Get<AnimControl>()!);

    public void StartSharkInflate()
    {
        m_animControl.PlaySimpleOneShot(State.roar, AnimID.custom1);
        m_state = EState.SharkInflate;
        m_isPlaying = true;
        m_player.StandStill();
    }

    public void CloudFinished() => m_isPlaying = false;

    public void OnAnimEvent(AnimControl.AnimEventData data)
    {
        if (data.animEvent != AnimControl.AnimEvent.shoot) return;
        cloud = Templates.Make(m_poisonCloudPrefab, m_player.mouthPoint.Position, Quaternion.Identity);
        if (Dice.Chance(ChanceOfWords)) Powers.Say(ScreenMessage.EPresetStyle.BigInfo, "IG_TEXTPULSE_TOXAR_TOXICITY");
    }

    protected override void Frame()
    {
        if (m_state != EState.SharkInflate || !m_animControl.IsOverOrReplaced(State.roar, AnimID.custom1)) return;
        m_state = EState.None;
        m_player.SharkCanMove = true;
        if (m_animControl.state == State.roar) m_animControl.PlaySwim(0);
        // Cut short before it breathed out: no cloud will say that it is over.
        if (!cloud.Alive()) CloudFinished();
    }
}
