/*
 * Gives the evolved mosasaur its scream in two halves joined by one template path: Scream puts the
 * ability, its anchor and its voices on the shark, and BuildWaves makes the prefab that
 * Templates.Get hands to that ability.
 */
using SharkTide.Content.effects;

namespace SharkTide.Content.player.powers;

/// <summary>The scream.</summary>
internal static class MosasaurEvolvedPowers
{
    private const string Waves = "Prefabs/Effects/PF_SonicScream";

    /// <summary>From the middle of the shark.</summary>
    private const float Reach = 14, MouthAt = 2.2f;

    /// <summary>It has voices of its own: the shark silences its voice of danger in every healthy frame.</summary>
    [PowerOf(SharkType.mosasaurEvolved)]
    private static void Scream(SharkBuilder shark)
    {
        var scream = shark.Root.Add<ZELK.SonicScreamAbility>();
        // One child serves twice: the effect hangs on it and both voices sit on it.
        var throat = scream.m_effectParent = shark.Child("Scream");
        (scream.m_effectPrefab, scream.m_audioSources) = (Templates.Get(Waves)!, [throat.Add<SoundSource>(), throat.Add<SoundSource>()]);
        foreach (var voice in scream.m_audioSources) voice.IsFlat = true;
    }

    [Template(Waves)]
    private static void BuildWaves(Thing root)
    {
        Stagecraft.Points(root, ("SizePoint", Reach, 0));
        var cone = Energy.Fan(96, (0, 0.95f, 1), (0.55f, 0.95f, 1), (0.88f, 0.9f, 0.85f), (1, 0.8f, 0));
        var sound = Energy.Of("50C8FF00", "6CDCFF90", "E8FCFFC0").Banded(1, 7, 0, 7).Stirred(0.05f, 0.3f, 3, 1);
        var waves = new Thing("Waves", root) { LocalPosition = default };
        waves.Add<SeenAtHead>();
        // Reach is counted from the middle of the shark, so the mouth's share is taken off: 14 -
        // 2.2 leaves 11.8.
        Stagecraft.Popping(waves).Show(cone, sound, Reach - MouthAt);
    }
}
