/*
 * Turns a dressed item into one that works. Equip sets the item's flags and calls the one method
 * that adds the components for its gear; these methods build their child Things, effects and
 * colliders with Part, Sparks and AddVoices and hand them to the component that uses them. The
 * lure stands apart: it is a template of its own, registered under its path.
 */
using SharkTide.Content.bodies;
using SharkTide.Content.bodies.sharks;
using SharkTide.Content.effects;

namespace SharkTide.Content.player.accessories;

/// <summary>What worn things do: their components, moving parts, effects and voices.</summary>
public static partial class Wardrobe
{
    /// <summary>For small sharks the metres count, for large ones the lengths.</summary>
    private const float ReachOfMagnet = 4.3f, LengthsOfMagnet = 1.4f;

    private const float ReachOfLure = 12;

    /// <summary>Makes a dressed item work as the data says.</summary>
    public static void Equip(Accessory item, Gear gear)
    {
        var root = item.Thing;
        // Each flag is assigned whatever the gear is, so equipping an item again also clears what
        // no longer holds.
        item.m_isLaserHat = gear == Gear.laser;
        item.m_isJetPack = gear == Gear.jetPack;
        item.m_isSkateboard = gear == Gear.skateboard;
        item.m_isFirework = gear == Gear.firework;
        item.m_isVortex = gear is Gear.vortex or Gear.vacuum;
        // Gear without a case, such as none, cape or what baby sharks have, adds nothing here.
        switch (gear)
        {
            case Gear.laser: AddLaser(root); break;
            case Gear.missiles: AddLauncher(root); break;
            case Gear.jetPack: AddJets(root); break;
            case Gear.skateboard: AddBoard(root); break;
            case Gear.spikeMail: AddMail(root); break;
            case Gear.cloak: AddCloak(root); break;
            case Gear.magnet: AddMagnet(root); break;
            case Gear.firework: AddFirework(root); break;
            case Gear.goldFirework: AddGoldFirework(root); break;
            case Gear.vortex: AddVortex(root); break;
            case Gear.vacuum: AddVacuum(root); break;
            case Gear.santa: AddSanta(root); break;
        }
    }

    /// <summary>They are at the player's own shark, wherever the camera is.</summary>
    private static void AddVoices(Thing root, int count)
    {
        for (var i = 0; i < count; i++) root.Add<SoundSource>().IsFlat = true;
    }

    private static Thing Part(Thing under, string name, Vector3 at = default) => new(name, under) { LocalPosition = at };

    /// <summary>
    /// Unlike the overload above, this one also shows a mesh on the new Thing.
    /// </summary>
    private static Thing Part(Thing under, string name, Vector3 at, string mesh, Action<Sculptor> make)
    {
        var part = Part(under, name, at);
        Show(part, mesh, make);
        return part;
    }

    private static ParticleView Sparks(Thing under, string preset, Vector3 at, float size = 1)
    {
        // The preset's name also names the Thing, and size scales the Thing, not the preset.
        var thing = new Thing(preset, under) { LocalPosition = at, LocalScale = new Vector3(size) };
        return ParticleView.AddTo(thing, preset)!;
    }

    private static void AddJets(Thing root)
    {
        AddVoices(root, 2);
        root.Add<global::JetPack>();
        // A flame leaves its point along the point's forward axis.
        for (var i = 0; i < 2; i++)
        {
            // The jet pack's tubes lie at 0.42 on either side, so only Z differs. Their bells end
            // at 0.05 - 0.48 = -0.43, and the nozzle's -0.45 is just behind that. The turn by -90
            // points the flame backwards.
            var point = Part(root, $"FirePoint{i + 1}", nozzle.WithZ(i == 0 ? -0.42f : 0.42f));
            (point.LocalAngles, point.LocalScale) = (new Vector3(0, -90, 0), new Vector3(2));
        }
    }

    private static void AddMail(Thing root)
    {
        var colours = new List<SpikeMail.SpikeColorByShark>();
        foreach (var name in SharkLooks.Names)
        {
            // Takes the spikes' colour from the shark's eye, a fifth of the way to white.
            // Enum.Parse throws for an unknown name, so each name in SharkLooks must also be a
            // SharkType.
            colours.Add(new(Enum.Parse<SharkType>(name), Colour.Lerp(SharkLooks.Get(name).Eye.WithAlpha(1), Colour.White, 0.2f)));
        }
        root.Add<SpikeMail>().m_spikeColors = [.. colours];
    }

    private static void AddCloak(Thing root)
    {
        AddVoices(root, 1);
        var device = root.Add<CloakingDevice>();
        // Needs AddVoices to have run first, as Get looks for the source it added.
        device.m_cloakAudioSource = root.Get<SoundSource>()!;
        device.m_targetMaterial = new Material("creature_Alpha", "cloaked").Set("_Color", Colour.White.WithAlpha(0.42f));
    }

    private static void AddMagnet(Thing root)
    {
        var field = Elements.Mount(root, "Field", default);
        field.Layer = GameLayers.HitAllEdibles;
        var reach = field.Add<SphereCollider>();
        (reach.IsTrigger, reach.Radius) = (true, 1);
        // Receives both measures of the magnet's reach; the sphere itself starts with a radius of
        // 1.
        var ahead = field.Add<ReachBeyondBite>();
        (ahead.m_reach, ahead.m_lengths) = (ReachOfMagnet, LengthsOfMagnet);
        // Two attractors share the field because they choose differently: this one by the golden
        // state, the next by type.
        field.Add<AttractObjects>().m_attractGoldenEdibles = true;
        // A fish with a purse is golden by nature, without having turned to gold. Most of what a large shark earns swims in them.
        field.Add<AttractObjects>().m_objectsToAttract = [TypeAttributes.TypeID.rewardFish];
    }

    private static void AddFirework(Thing root)
    {
        var trail = Part(root, "Trail");
        Sparks(trail, "fireworkTrail", new Vector3(-0.25f, 0.55f, 0), 2);
        // Must come after Sparks, which makes the views. They play from the start but emit nothing
        // until Emits is set.
        foreach (var sparks in trail.GetAllBelow<ParticleView>()) (sparks.PlaysAtOnce, sparks.Emits) = (true, false);
        root.Add<Firework>().m_trail = trail;
    }

    private static void AddGoldFirework(Thing root)
    {
        var show = Sparks(root, "goldFirework", new Vector3(-0.1f, 0.5f, 0), 2).Thing;
        // Switched off before the looper gets it, so the show doesn't begin by itself.
        show.On = false;
        root.Add<FireworkLooper>().m_fireworkGO = show;
    }

    /// <summary>A light on a stalk: what is hungry follows it.</summary>
    [Template("Prefabs/Accessories/PF_Lure")]
    private static void LureOnStalk(Thing root)
    {
        // The end of the stalk, the glowing ball and the Bulb all use this point, so they move
        // together.
        var tip = new Vector3(1.3f, 0.32f, 0);
        Show(root, "lure", s =>
        {
            s.Tube([new(0.36f, -0.12f, 0), new(0.46f, 0.4f, 0), new(0.8f, 0.72f, 0), new(1.16f, 0.68f, 0), tip], 7,
                static t => 0.06f * (1 - 0.6f * t), static _ => Glossy("3A5A8C"));
            s.Ball(tip, 0.14f, 7, Lamp("FFF08A"));
        });
        var place = root.Add<AttachedChildDecoration>();
        (place.m_anchorPointName, place.m_localScale) = ("HatPoint", Vector3.One);
        var bulb = Part(root, "Bulb", tip);
        bulb.Add<SteadySize>();
        // The radar's range is given as a Thing, not a number: it lies ReachOfLure ahead of the
        // bulb, which is the centre, and is its child, so the two move as one.
        var lure = bulb.Add<Lure>();
        (lure.m_radarCenter, lure.m_radarRange) = (bulb, Part(bulb, "Range", new Vector3(ReachOfLure, 0, 0)));
        lure.m_lureActivateTime = 8;
        lure.m_speciToLure = [TypeAttributes.Species.fish];
        lure.m_checkEnemyAttacker = true;
        lure.m_lureParticle = Sparks(bulb, "lureRings", default);
        lure.m_lureParticle.PlaysAtOnce = true;
        lure.m_effectPrefab = Elements.Stars;
    }
}
