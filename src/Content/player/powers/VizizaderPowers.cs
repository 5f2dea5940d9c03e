/*
 * Builds the breath of both vizizader forms and the inferno of the evolved one. Breath chooses
 * colours, width and impact by form, lets Beam build the ability, then tilts its mount and hangs
 * it on the neck. Beam also serves ZadirevoPowers, and its callers set on the returned ability
 * whatever differs between them. Fire joins a kill object, which begins off, to a burst of the
 * same centre.
 */
using SharkTide.Content.bodies.sharks;
using SharkTide.Content.effects;
using SharkTide.Content.sound;
using ZELK;

namespace SharkTide.Content.player.powers;

/// <summary>The beam, and the inferno of the evolved form.</summary>
internal static class VizizaderPowers
{
    private const float Reach = 12, InfernoRadius = 5.6f;

    /// <summary>Degrees by which the head is raised while it breathes.</summary>
    private const float RaisedHead = 9;

    [PowerOf(SharkType.vizizader, SharkType.vizizaderEvolved)]
    private static void Breath(SharkBuilder shark)
    {
        var isEvolved = shark.Type == SharkType.vizizaderEvolved;
        var light = isEvolved ? Energy.Of("E0200CE0", "FF9A1AFF", "FFFBD8FF") : Energy.Of("2A2CF0D8", "28C8FFFF", "FFFFFFFF");
        var beam = Beam(shark, shark.Mouth, light.Licking(isEvolved ? 0.5f : 0.4f, 0.4f, 0.6f, 7, 0.9f), isEvolved ? 2.3f : 1.7f,
            isEvolved ? "beamFire" : "beamPlasma", "atomic_breath");
        (beam.m_MaxFlameDistance, beam.m_isEvolved) = (Reach, isEvolved);
        var mount = beam.Thing.Parent!;
        // Beam has already given the mount its half turn, so the tilt is multiplied onto that turn
        // and does not replace it.
        mount.LocalRotation = Maths.About(Vector3.UnitZ, -RaisedHead) * mount.LocalRotation;
        mount.Parent = shark.Clips.Bones[SharkBones.Neck];
    }

    /// <summary>A muzzle is always turned half round about y; its mount turns it forwards again, so that its tilt on land goes down.</summary>
    public static AtomicBreathAbility Beam(SharkBuilder shark, Vector3 at, Material light, float width, string impact, string sound)
    {
        var mount = shark.Child("BeamMount", at);
        var muzzle = new Thing("Muzzle", mount) { LocalPosition = default };
        var beam = muzzle.Add<AtomicBreathAbility>();
        // A quarter turn about y lays this object's z along the muzzle's x, which is why SeenFlat
        // is given z as its way below.
        beam.m_vfx = new Thing("Beam", muzzle) { LocalPosition = default, LocalRotation = Maths.About(Vector3.UnitY, 90) };
        // At a width of 1.7 the ribbon starts at 0.34, is full at 0.85 of the way, and narrows to
        // 0.51 just past the end, where its last value is 0.
        var band = Energy.Ribbon((0, 0.2f * width, 1), (0.05f, 0.6f * width, 1), (0.25f, 0.85f * width, 1), (0.85f, width, 1),
            (0.96f, 0.75f * width, 0.8f), (1.03f, 0.3f * width, 0));
        var flat = beam.m_vfx.Show(band, light).Add<SeenFlat>();
        (flat.m_way, flat.m_back) = (Vector3.UnitZ, Vector3.UnitX);
        beam.m_impact = ParticleView.AddTo(new Thing("Impact", muzzle), impact);
        beam.m_flamingSfx = muzzle.Add<SoundSource>();
        (beam.m_flamingSfx.IsFlat, beam.m_flamingSfx.Clip) = (true, SoundTable.Clip(sound));
        (mount.LocalRotation, muzzle.LocalRotation) = (Maths.About(Vector3.UnitZ, 180), Maths.FromAngles(0, 180, 0));
        return beam;
    }

    [PowerOf(SharkType.vizizaderEvolved)]
    private static void Fire(SharkBuilder shark)
    {
        var inferno = shark.Root.Add<Inferno>();
        inferno.m_infernoCollider = shark.KillObject("InfernoCollider", default, InfernoRadius, Edible.DeathCause.AtomicBreath, ParticleManager.ID.none).Thing;
        var fire = Stagecraft.Popping(inferno.m_infernoVFX = shark.Child("Inferno"));
        var crown = Energy.Fan(360, (0.36f, 1, 0), (0.5f, 1, 0.12f), (0.6f, 1, 0.5f), (0.68f, 1, 1), (1, 0, 1));
        // The picture reaches 1.35 * 5.6 = 7.56. Its strongest ring, at 0.68 of that, lies at
        // about 5.1, just inside the killing radius, and the middle stays empty out to 2.7.
        fire.Show(crown, Energy.Of("C8140CE8", "FF7A14FF", "FFF0A0FF").Licking(0.5f, 0, 14, 0.5f, 0.8f), 1.35f * InfernoRadius);
        fire.Shed("infernoEmbers");
    }
}
