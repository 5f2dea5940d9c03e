/*
 * Gives the wereshark a second body and the controller that holds both. Forms first moves the
 * shared points off the day model, then makes the controller on a child of the root and the wolf
 * below it. Both models carry a WeresharkData that ByDay fills from the catalogue, and the wolf's
 * is then partly overwritten. What is not overwritten, such as boost times and health drain, is
 * the same for both forms.
 */
using SharkTide.Content.bodies;
using SharkTide.Content.bodies.sharks;
using SharkTide.Content.economy;
using SharkTide.Content.effects;

namespace SharkTide.Content.player.powers;

/// <summary>The wolf that the were-shark is by night.</summary>
internal static class WeresharkPowers
{
    [PowerOf(SharkType.wereshark)]
    private static void Forms(SharkBuilder shark)
    {
        KeepInSight(shark);
        // The controller and the wolf hang on the root and not on the day model, so they stay when
        // that model is switched off.
        var forms = Outside(shark, "Forms").Add<WeresharkController>();
        (forms.m_wereshark_shark, forms.m_wereshark_wolf) = (shark.Clips.Thing, Wolf(shark, forms.Thing));
        forms.m_morfParticle = shark.Effect("morphFur");
        ByDay(forms.m_wereshark_shark);
        // The wolf starts from the day's figures too, so a field left out below keeps its
        // catalogue value, as the upper bite power does.
        var wolf = ByDay(forms.m_wereshark_wolf);
        wolf.m_gameplaySharktype = SharkType.megalodon;
        wolf.m_healthMin = 170;
        wolf.m_healthMax = 400;
        wolf.m_sizeMetersMin = 3.8f;
        wolf.m_sizeMetersMax = 10;
        wolf.m_speedMin = 13;
        wolf.m_speedMax = 20;
        (wolf.m_bitePowerMin, wolf.m_gravityScale) = (0.6f, 0.7f);
    }

    /// <summary>Prey, shields and trails hang on these points, which must not vanish with the model of the day.</summary>
    private static void KeepInSight(SharkBuilder shark)
    {
        foreach (var point in (string[])["MouthPoint", "SwallowPoint"]) shark.Root.FindBelow(point)!.Parent = shark.Root;
        foreach (var bone in (int[])[SharkBones.Neck, SharkBones.Tail])
        {
            // The real bones must stay in their skeleton, so points with the same names are set on
            // the root where the bones are now. Being first among the children, they come before
            // the model in a search that goes in order.
            Outside(shark, SharkBones.Names[bone], shark.Clips.Bones[bone].Position - shark.Root.Position).SiblingIndex = 0;
        }
    }

    private static Thing Outside(SharkBuilder shark, string name, Vector3 at = default) => new(name, shark.Root, at) { Layer = GameLayers.Player };

    private static Thing Wolf(SharkBuilder shark, Thing under)
    {
        var wolf = new Thing("Wolf", under);
        var clips = Bodies.Shark(wolf, SharkLooks.Wolf).Get<ClipPlayer>()!;
        Bodies.MakeHero(clips.Thing.GetBelow<SkinnedView>()!);
        // The wolf takes its list of clips from the root's control, so both forms are asked for
        // clips by the same ids.
        var control = wolf.Add<AnimControl>();
        (control.m_availableAnims, control.m_hasFastSwim) = (shark.Root.Get<AnimControl>()!.m_availableAnims, true);
        control.m_initRandomizeStartFrame = false;
        control.m_rootBone = clips.Thing;
        PlayerSharks.MakeSupple(wolf, clips);
        wolf.Shed("wolfMist");
        // Set after the body and the mist are made, so that both are on the player's layer.
        wolf.SetLayerBelow(GameLayers.Player);
        return wolf;
    }

    private static WeresharkData ByDay(Thing model)
    {
        var (data, stats) = (model.Add<WeresharkData>(), SharkCatalogue.Of(SharkType.wereshark));
        data.m_gameplaySharktype = stats.gameplayType;
        data.m_healthMin = stats.healthMin;
        data.m_healthMax = stats.healthMax;
        (data.m_sizeMetersMin, data.m_sizeMetersMax) = (stats.sizeMetresMin, stats.sizeMetresMax);
        (data.m_speedMin, data.m_speedMax) = (stats.speedMin, stats.speedMax);
        (data.m_bitePowerMin, data.m_bitePowerMax) = (stats.bitePowerMin, stats.bitePowerMax);
        (data.m_boostTimeMin, data.m_boostTimeMax) = (stats.boostTimeMin, stats.boostTimeMax);
        (data.m_healthDrainPerSecond, data.m_healtDrainAmp) = (stats.healthDrainRate, stats.healthDrainAmpPerSecond);
        return data;
    }
}
