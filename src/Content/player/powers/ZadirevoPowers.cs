/*
 * Gives the zadirevo its heart beat and its rays. The rays are beams from VizizaderPowers.Beam
 * that start at one point on the horn and are handed, with a shine and a range of angles, to
 * RaysOfExtintion.
 */
using SharkTide.Content.effects;
using SharkTide.Content.spawning;

namespace SharkTide.Content.player.powers;

/// <summary>The heart beat, and the rays of its gold rush.</summary>
internal static class ZadirevoPowers
{
    /// <summary>A ray counts its seconds over the whole run.</summary>
    private const float Endless = 100000;

    [PowerOf(SharkType.zadirevo)]
    private static void Rays(SharkBuilder shark)
    {
        var horn = new Vector3(0.5f, 0.07f, 0) * shark.Length;
        var rays = shark.Root.Add<RaysOfExtintion>();
        rays.m_hornShine = shark.Effect("rayShine", horn);
        rays.m_maxRayDistance = 15;
        rays.m_minAngle = 17;
        rays.m_maxAngle = -17;
        rays.m_raysVfx = Array.ConvertAll(["FF1E78", "8A2CFF", "00C878"], colour =>
        {
            // The two digits added to each colour are its alpha.
            var light = Energy.Of(colour + "B0", colour + "FF", "FFFFFFFF").Banded(0.22f, 9, 0, 14);
            var ray = VizizaderPowers.Beam(shark, horn, light, 0.5f, "beamPlasma", "rays");
            // 100000 seconds are nearly 28 hours, so a ray does not run out in the middle of play.
            ray.m_FlameDuration = Endless;
            ray.m_clipInWater = AnimControl.AnimID.custom6;
            // Three rays at 0.3 add up to 0.9, no more than one voice at full volume.
            ray.m_flamingSfx.Volume = 0.3f;
            return ray;
        });
    }

    [PowerOf(SharkType.zadirevo)]
    private static void HeartBeat(SharkBuilder shark)
    {
        var beat = shark.Root.Add<HeartBeatAbility>();
        (beat.m_explosionPrefab, beat.m_chargeParticle) = (Blasts.Get("HeartBeat"), shark.Effect("heartCharge"));
        beat.m_explosionParticle = shark.Effect("heartBurst");
    }
}
