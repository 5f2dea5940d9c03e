namespace SharkTide.Content.creatures.vehicles;

/// <summary>Plays a loop from its object's source for as long as the object lives.</summary>
public sealed class EngineHum : Component
{
    [Stored] public Sfx Sound;

    protected override void FirstFrame()
    {
        if (App.soundPlayer.Alive()) App.soundPlayer.PlaySoundEffectFromSource(Sound, Get<SoundSource>());
    }
}
