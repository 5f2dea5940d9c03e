using SharkTide.Content.bodies;
using SharkTide.Content.bodies.sharks;
using SharkTide.Content.effects;
using TypeID = TypeAttributes.TypeID;

namespace SharkTide.Content.player.powers;

/// <summary>The void mouth, the hold on prey in a gold rush, the body of an eel, and the pets of the evolved form.</summary>
internal static class VudivuzedPowers
{
    private const string Mark = "Prefabs/Effects/PF_MindControlMark", Pet = "Prefabs/Babies/PF_RecruitedAngler";
    private const float VoidReach = 13, RadarRadius = 15;

    private static (string Bright, string Pale) Colours(SharkBuilder shark) =>
        shark.Type == SharkType.vudivuzed ? ("B02CFF", "FFC8FA") : ("FF2840", "FFD8A0");

    [PowerOf(SharkType.vudivuzed, SharkType.abysvaderEdulved)]
    private static void VoidMouth(SharkBuilder shark)
    {
        var vortex = shark.Root.Add<VortexVudivuzed>();
        (vortex.m_vortexParent, vortex.m_vortexSize) = (shark.Child("SuckPoint", shark.Mouth), Vector3.One);
        var effect = vortex.m_effectPrefab = new Thing("VoidMouth", vortex.m_vortexParent) { LocalPosition = default };
        Stagecraft.Points(effect, ("SizePoint", VoidReach, 0), ("SplinePoint0", 0, 0.4f), ("SplinePoint1", 5, 2), ("SplinePoint2", 10, 6));
        var maw = Stagecraft.Switchable(effect).SeenFlat();
        var (bright, pale) = Colours(shark);
        // Its edge is at the lips: a hole in the middle of the face would leave none.
        var middle = new Vector3(3, 0, -0.3f);
        // Bright arms with clear water between them. A veil of one colour over water of another would be grey.
        var pull = Energy.Of(pale + "48", bright + "F0", pale + "FF").Stirred(0.25f, 0.5f, 2, -0.6f).Banded(1, 1.3f, 5, -2.5f);
        maw.Show(Energy.Whirl(0.2f, 0.34f), pull, VoidReach - middle.X, middle.WithZ(-0.15f));
        var swirl = Energy.Of(bright + "FF", pale + "FF", "04000CFF").Banded(0.75f, 2, 3, -4);
        maw.Show(Energy.Fan(360, (0, 1, 1), (0.45f, 0.8f, 1), (1, 0, 1)), swirl, 3.2f, middle);
        var hole = Energy.Fan(360, (0, 1, 1), (0.7f, 1, 1), (1, 0, 1));
        maw.Show(hole, Energy.Of(bright + "FF", pale + "FF", "04000CFF"), 1.25f, middle.WithZ(-0.6f));
        maw.Shed("voidStars", middle);
        shark.Root.Add<VoidMouthAbility>();
    }

    [PowerOf(SharkType.vudivuzed, SharkType.abysvaderEdulved)]
    private static void Radar(SharkBuilder shark)
    {
        var control = shark.Root.Add<MindControl>();
        var radar = control.m_radarCenter = Elements.Mount(shark.Root, "Radar", default);
        control.m_radarRange = new Thing("Rim", radar) { LocalPosition = new Vector3(RadarRadius, 0, 0) };
        var waves = Stagecraft.Switchable(radar);
        (control.m_mindControlAnim, control.m_effectPrefab) = (radar.Get<StateAnimator>()!, Templates.Get(Mark)!);
        var (bright, pale) = Colours(shark);
        // The evolved form draws its prey in, and so do its waves. They stay clear of the body, which is as dark as the deep.
        var rings = Energy.Of(bright + "00", bright + "20", bright + "70").Banded(1, 3, 0, shark.Type == SharkType.vudivuzed ? 1.1f : -1.1f);
        waves.Show(Energy.Fan(360, (0.45f, 0.78f, 0), (0.75f, 0.78f, 0.8f), (0.98f, 0.78f, 0.8f)), rings, RadarRadius);
        // Sparks of light run around it, as on the screen of a radar.
        var rim = Energy.Fan(360, (0.93f, 0.1f, 0), (0.975f, 0.4f, 0.45f), (0.99f, 1, 1), (1.004f, 0, 1));
        waves.Show(rim, Energy.Of(bright + "60", bright + "D0", pale + "FF").Banded(0.45f, 0, 3, 0.8f), RadarRadius);
    }

    /// <summary>A spiral that turns before the eyes of those who are held: a small one, as a whole school bears it at a time.</summary>
    [Template(Mark)]
    private static void BuildMark(Thing root) => root.Show(Energy.Fan(360, (0, 1, 1), (0.75f, 1, 1), (1, 0, 1)),
        Energy.Of("8A1CE000", "8A1CE0E0", "FFE8FFFF").Banded(1, 1.7f, 1, -2), 0.32f, new Vector3(0, 0.4f, -0.6f));

    [PowerOf(SharkType.vudivuzed, SharkType.abysvaderEdulved)]
    private static void Eel(SharkBuilder shark)
    {
        var eel = shark.Root.Add<EelPartFollow>();
        eel.m_root = shark.Clips.Bones[SharkBones.Tail1];
        eel.springSpeed = 9;
        eel.m_upDir = new Vector3(0, -90, 0);
        eel.m_partsNames = [.. SharkBones.Names[SharkBones.Tail2..(SharkBones.Tail + 1)]];
    }

    /// <summary>The second skin has made the object for this, which is on in the deep alone.</summary>
    [PowerOf(SharkType.abysvaderEdulved)]
    private static void Recruiting(SharkBuilder shark)
    {
        var squad = shark.Root.GetBelow<EnemyRecruitment>(withInactive: true)!;
        squad.m_enemyToRecruit = TypeID.angler;
        squad.m_enemyPrefab = Templates.Get(Pet)!;
        squad.m_doFishesPassives = true;
    }

    [Template(Pet)]
    private static void BuildPet(Thing root)
    {
        Bodies.Fish(root, "angler");
        babies.Babies.Enliven(root);
    }
}
