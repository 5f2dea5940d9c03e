/*
 * Fills a new player's table, then orders those same clips made.
 */
namespace SharkTide.Content.sound;

internal static class SoundPlayerTemplate
{
    [Template("Prefabs/Managers/SoundPlayer")]
    private static void Build(Thing root) => SoundTable.Prepare(root.Add<SoundPlayer>().soundInfos = SoundTable.Load());
}
