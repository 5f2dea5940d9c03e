/// <summary>It poisons a shark that touches it and is too small to eat it.</summary>
public class AIJellyfish : AIGenericFish
{
    [Stored] public float m_poisonRate = 8, m_poisonTime = 2.5f;
    [Stored] public Colour m_poisonTint = new(0.1f, 1, 0.1f);

    private SoundSource m_audioSource = null!;

    protected override void Wake() => m_audioSource = Surroundings.AddVoice(Thing);

    public override bool CanBeLured() => false;

    protected override void TriggerStays(Collider other)
    {
        if (GameLogic.player is not { isDead: false } shark || other.Thing != shark.Thing) return;
        // An Edible that is on ends it before OnPoisonTouch is called, so such a shark takes no
        // poison. If the shark refuses the poison, there is no sound either.
        if (Get<Edible>() is { On: true } || !shark.OnPoisonTouch(m_poisonRate, m_poisonTime, m_poisonTint, Thing)) return;
        // The touch is reported again and again while it lasts, so the sound starts anew only once
        // it has run out.
        if (!m_audioSource.IsPlaying) Surroundings.Play(Sfx.sfx_jelly_poison, m_audioSource);
    }
}
