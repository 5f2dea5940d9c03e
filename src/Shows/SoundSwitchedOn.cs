namespace SharkTide.Shows;

/// <summary>In the game the save decides about sound. A show has none, and wants to be heard.</summary>
public sealed class SoundSwitchedOn : Component
{
    protected override void FirstFrame() => Deza._Instance._SoundPlayer.IsSoundMuted = false;
}
