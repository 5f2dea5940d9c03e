/// <summary>Whatever sits in the crate wants out.</summary>
public sealed class SharkBoxBrain : Component
{
    private const string Idle = "crate idle", Shake = "crate shake";

    /// <summary>Chance in every frame.</summary>
    [Stored] public float m_rattleChance = 0.0025f;

    /// <summary>
    /// Stays null when there is no crate or no player on it; Frame then does nothing.
    /// </summary>
    private ClipPlayer? m_anim;

    protected override void FirstFrame()
    {
        m_anim = Thing.FindBelow("crate")?.Get<ClipPlayer>();
        // Shake lies on the layer above idle and runs once, so idle is started a single time, in
        // FirstFrame.
        if (!m_anim.Alive() || m_anim[Idle] is not { } idle || m_anim[Shake] is not { } shake) return;
        (idle.Layer, idle.Wrap) = (1, Wrap.Loop);
        (shake.Layer, shake.Wrap) = (2, Wrap.Once);
        m_anim.Play(Idle);
    }

    protected override void Frame()
    {
        if (!m_anim.Alive() || Thing.Parent is not { } parent || parent.LocalPosition.X != 0) return;
        // At 0.0025 a shake comes after about 400 frames on average; one still running is not
        // restarted.
        if (Dice.Value >= m_rattleChance || m_anim.Plays(Shake)) return;
        m_anim.Play(Shake);
        Deza._Instance._SoundPlayer.PlaySoundEffectAtPos(Sfx.sfx_CrateRattle, m_anim.Thing.Position);
    }
}
