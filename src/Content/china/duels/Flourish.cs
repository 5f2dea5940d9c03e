namespace SharkTide.Content.china.duels;

/// <summary>Greets its object's appearance with a sound, and with sparks if it has any.</summary>
internal sealed class Flourish : Component
{
    [Stored] public Sfx Sound;
    [Stored] public float Delay;

    protected override void FirstFrame() => CallLater(nameof(Play), Delay);

    private void Play()
    {
        Deza._Instance._SoundPlayer.OrNone()?.PlaySoundEffectAtPos(Sound, Vector3.Zero, true);
        Get<Sparks>()?.Play();
    }
}
