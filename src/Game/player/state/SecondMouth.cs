namespace ZELK;

/// <summary>It shoots out of the first one, and bites for as long as its clip plays.</summary>
internal sealed class SecondMouth(Player shark)
{
    private const string m_alienMouthAnimNameAttack = "mouth attack";

    private Thing? m_alienMouthPoint;
    private Collider? m_alienMouthCollider;
    private ClipPlayer? m_alienMouthAnim;
    private ClipState? m_alienMouthAnimState;

    /// <summary>What strikes with it; boats feel that.</summary>
    [NeverGone] public Thing? Tip => m_alienMouthPoint.OrNone();

    private bool IsBiting => m_alienMouthAnimState is { On: true };

    /// <summary>Finds the mouth in the model. Prey hangs on its upper jaw.</summary>
    public bool Find(out Thing? upperJaw)
    {
        upperJaw = null;
        var mouth = shark.Thing.FindBelow("alien-shark-mouth");
        shark.FixChild(mouth, shark.m_shakePointParentName);
        m_alienMouthPoint = shark.Thing.FindBelow("AlienMouthPoint");
        if (!mouth.Alive() || !m_alienMouthPoint.Alive()) return false;
        m_alienMouthCollider = m_alienMouthPoint.Get<Collider>();
        if (m_alienMouthCollider.Alive()) m_alienMouthCollider.On = false;
        m_alienMouthAnim = mouth.GetBelow<ClipPlayer>(withInactive: true);
        m_alienMouthAnimState = m_alienMouthAnim.Alive() ? m_alienMouthAnim[m_alienMouthAnimNameAttack] : null;
        upperJaw = mouth.FindBelow("bone-mouth-upper");
        return true;
    }

    /// <summary>Unless it is out already.</summary>
    public void Strike()
    {
        if (!m_alienMouthAnim.Alive() || IsBiting) return;
        m_alienMouthAnim.Play(m_alienMouthAnimNameAttack, fromStart: true);
        if (App.soundPlayer.Alive()) App.soundPlayer.PlaySoundEffectAtPos(Sfx.sfx_AlienEat, shark.position);
        if (m_alienMouthCollider.Alive()) m_alienMouthCollider.On = true;
    }

    /// <summary>Back inside it hurts nobody.</summary>
    public void Update() { if (m_alienMouthCollider.Alive() && m_alienMouthCollider.On && !IsBiting) m_alienMouthCollider.On = false; }
}
