/*
 * Fits a carrier with its abilities and with the sight and sound that belong to them. Shock,
 * Flame, Freeze and Blow each begin with an object from Mount, add the ability, and hand it its
 * lines or particles and a sound source. Freeze and Blow share Jet, which also gives them a
 * trigger box. Length is the common measure: it sets reach, box and size of particles together, so
 * that what is seen fits what is hit.
 */
using SharkTide.Content.sound;
using ZELK;

namespace SharkTide.Content.effects;

/// <summary>
/// Shock, flame and jets for whoever carries them: sharks, babies, enemies. Each is a child of its carrier, points along its x axis,
/// and keeps its size in the sea however the carrier grows.
/// </summary>
internal static class Elements
{
    /// <summary>The presets of flames and jets are drawn for this length.</summary>
    public const float UsualLength = 6;

    private const int Bolts = 5;
    private const float HeardWithin = 55;

    public static Thing Stars => Templates.Get("GamePrefabs/Effects/StunStars")!;

    public static ShockAbility Shock(Thing carrier, float radius, Colour colour, float boldness = 1)
    {
        // Shock goes out in all directions, so it sits at the carrier's own origin and needs no
        // mouth.
        var thing = Mount(carrier, "Shock", default);
        var shock = thing.Add<ShockAbility>();
        (shock.m_shockRadius, shock.m_sfx) = (radius, Voice(thing));
        var arcs = new Thing("Arcs", thing).Add<ShockArcs>();
        var lines = new List<LineView>();
        // Six passes with two lines each: pass 0 makes the ring, the other five the bolts. Each
        // pass adds a wide faint glow and then a thin, nearly white core, so glow and core of pass
        // i are at 2 * i and 2 * i + 1.
        for (var i = 0; i <= Bolts; i++)
        {
            lines.Add(Line(arcs.Thing, colour.WithAlpha(i == 0 ? 0.22f : 0.4f), boldness * (i == 0 ? 0.12f : 0.2f), isRing: i == 0));
            lines.Add(
                Line(arcs.Thing, Colour.Lerp(colour, Colour.White, 0.8f).WithAlpha(i == 0 ? 0.4f : 1), boldness * (i == 0 ? 0.03f : 0.06f), isRing: i == 0));
        }
        (arcs.m_shock, arcs.m_lines) = (shock, [.. lines]);
        return shock;
    }

    private static LineView Line(Thing under, Colour colour, float width, bool isRing)
    {
        var line = under.Add<LineView>();
        line.StartColour = colour;
        // A bolt thins to 0.3 of its width and fades out at its tip. A ring keeps both, or a seam
        // would show where its end meets its start.
        line.EndColour = isRing ? colour : colour.WithAlpha(0);
        line.StartWidth = width;
        line.EndWidth = isRing ? width : 0.3f * width;
        line.InWorld = false;
        line.IsClosed = isRing;
        line.Visible = false;
        return line;
    }

    public static FlamethrowerAbility Flame(Thing carrier, Vector3 mouth, float length = UsualLength, bool isPoison = false)
    {
        var thing = Mount(carrier, "Flame", mouth);
        var flame = thing.Add<FlamethrowerAbility>();
        flame.m_MaxFlameDistance = length;
        // The radius grows with the length: a flame of length 9 has 1.5.
        flame.m_MaxRadius = length / UsualLength;
        flame.m_isPoisonFlame = isPoison;
        // The ability takes a single view, the first, so the preset must yield at least one.
        flame.m_vfx = Effect(thing, isPoison ? "poisonBreath" : "fireBreath", length)[0];
        flame.m_flamingSfx = Voice(thing);
        flame.m_flamingSfx.Clip = SoundTable.Clip(isPoison ? "poison_breath" : "fire_breath");
        return flame;
    }

    public static FreezeAbility Freeze(Thing carrier, Vector3 mouth, float length = UsualLength)
    {
        var jet = Jet<FreezeAbility>(carrier, "Freeze", mouth, length);
        (jet.m_freezeFXHighQuality, jet.m_freezeFXLowQuality) = (Effect(jet.Thing, "iceBreath", length), Effect(jet.Thing, "iceMist", length));
        return jet;
    }

    public static BlowholeAbility Blow(Thing carrier, Vector3 at, float length)
    {
        var jet = Jet<BlowholeAbility>(carrier, "Blow", at, length);
        (jet.m_blowFXInWater, jet.m_blowFXOutWater) = (Effect(jet.Thing, "blowBubbles", length), Effect(jet.Thing, "blowWater", length));
        jet.m_effectPrefab = Stars;
        // Marks the far end of the jet, at the same distance as the end of its box.
        new Thing("EndBlow", jet.Thing).LocalPosition = new Vector3(length, 0, 0);
        return jet;
    }

    private static T Jet<T>(Thing carrier, string name, Vector3 at, float length) where T : DinamicColliderAbility, new()
    {
        var thing = Mount(carrier, name, at);
        var box = thing.Add<BoxCollider>();
        box.Size = new Vector3(length, length / 3, length / 3);
        // Half a length ahead, so that the box begins at the mouth and does not reach back into
        // the carrier. At length 6 it covers x from 0 to 6 and 1 to either side.
        box.Centre = new Vector3(length / 2, 0, 0);
        box.IsTrigger = true;
        var jet = thing.Add<T>();
        jet.m_collider = box;
        jet.m_collidableObjects = [GameLayers.LandName];
        jet.m_hissAudioSource = Voice(thing);
        return jet;
    }

    /// <summary>An object at a place of the carrier that is of size 1 in the sea.</summary>
    public static Thing Mount(Thing carrier, string name, Vector3 at)
    {
        // Two objects: the outer one holds the place and the steady size, and the inner one, which
        // callers get, starts with a clean transform of its own.
        var mount = new Thing(name + "Mount", carrier) { LocalPosition = at, Layer = carrier.Layer };
        mount.Add<SteadySize>();
        return new Thing(name, mount) { LocalPosition = default, Layer = carrier.Layer };
    }

    /// <summary>These particles move with their object, whose scale therefore counts twice for their way.</summary>
    private static ParticleView[] Effect(Thing under, string preset, float length)
    {
        // Hence the root: for a length of 24, four times the usual, the scale is 2, and counted
        // twice it gives four times the way.
        var thing = new Thing(preset, under) { LocalPosition = default, LocalScale = new Vector3(MathF.Sqrt(length / UsualLength)) };
        ParticleView.AddTo(thing, preset);
        // Looked up once, here, so a player's carrier must already hang below its Player when the
        // ability is fitted.
        if (under.GetAbove<Player>() != null) thing.Add<SeenAtHead>();
        return [.. thing.GetAll<ParticleView>()];
    }

    private static SoundSource Voice(Thing thing)
    {
        var source = thing.Add<SoundSource>();
        (source.MinDistance, source.MaxDistance) = (HeardWithin / 2, HeardWithin);
        return source;
    }
}
