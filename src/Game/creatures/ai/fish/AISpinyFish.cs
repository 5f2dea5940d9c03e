/// <summary>A fish that hurts whoever bites it without being large enough.</summary>
public abstract class AISpinyFish : AIGenericFish
{
    protected SoundSource? m_audioSource;

    protected void Prick(Eater? eater, Sfx sound)
    {
        if (!Surroundings.IsPlayersEater(eater)) return;
        GameLogic.player!.OnAttackDamage(m_playerAttackDamage, Thing, m_damageBlood, true);
        Surroundings.Play(sound, m_audioSource);
        JoltPlayer();
    }
}
