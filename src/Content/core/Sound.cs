/*
 * Supplies the sound player as a root with one component.
 */
namespace SharkTide.Content;

internal static class Sound
{
    [Template("Prefabs/Managers/SoundPlayer")]
    private static void SoundPlayer(Thing root) => root.Add<SoundPlayer>();
}
