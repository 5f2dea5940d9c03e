/// <summary>One sound each time the object is switched on.</summary>
public sealed class PlaySoundAtStart : Component
{
    [Stored] public Sfx audioClip = Sfx.sfx_Illegal;

    protected override void SwitchedOn() => App.soundPlayer.OrNone()?.PlaySoundEffectFromSource(audioClip, Get<SoundSource>());
}
