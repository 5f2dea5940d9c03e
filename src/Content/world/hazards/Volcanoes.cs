using SharkTide.Content.bodies;
using SharkTide.Content.bodies.props.stone;
using SharkTide.Content.creatures;
using SharkTide.Content.spawning;

namespace SharkTide.Content.world.hazards;

/// <summary>Small volcanoes on the sea floor, and the meteors of the large one.</summary>
internal static class Volcanoes
{
    private const float Height = 2.6f, Back = 1.6f;

    /// <summary>It wakes as soon as any of this room is seen, whatever its foot looks like.</summary>
    private static readonly Vector3 wakesFrom = new(-4.8857064f, 0, -1.4993834f), wakesTo = new(4.7117596f, Height, 9.488659f);

    private static readonly Colour basalt = Colour.Hex("443440").WithAlpha(0.2f),
        charred = Colour.Hex("7C5A60").WithAlpha(0.2f);

    [Registers]
    private static void Register()
    {
        foreach (var name in (string[])["Volcano", "VolcanoWatchful", "VolcanoHanging"])
        {
            Templates.Register(FishTemplates.Folder + name, root => Build(root, name == "VolcanoHanging"));
            Templates.Register(SpawnPlaces.Folder + name, place => Tune(place.Add<VolcanoData>(), name));
        }
    }

    private static void Tune(VolcanoData data, string name)
    {
        (data.m_isTimed, data.m_isUpsideDown) = (name == "Volcano", name == "VolcanoHanging");
        data.m_eruptionDurationLower = 4;
        data.m_eruptionDurationUpper = 6;
        data.m_eruptionIntervalLower = 8;
        data.m_eruptionIntervalUpper = 12;
        // A whole eruption and its afterglow take a little more than half of the smallest shark.
        (data.m_eruptionDamageValue, data.m_eruptionTriggerDistance) = (7, 20);
    }

    private static void Build(Thing root, bool isHanging)
    {
        root.Add<TypeAttributes>().ID = TypeAttributes.TypeID.volcano;
        var cone = new Thing("Cone", root, new Vector3(0, 0, isHanging ? Back + 0.5f : Back)).Add<MeshView>();
        (cone.Mesh, cone.Material) = (Bodies.Once(isHanging ? "hanging volcano" : "volcano", () => Cone(isHanging)), Bodies.Hide);
        if (isHanging)
        {
            // It covers the end of the cone.
            var rock = new Thing("Rock", root, new Vector3(0, 0, Back - 0.05f)).Add<MeshView>();
            (rock.Mesh, rock.Material) = (Bodies.Once("rock of a hanging volcano", HangingRock),
                Bodies.Once("look of that rock", static () => new Material("rock", "rock of a hanging volcano")));
        }
        Glow(root, new Vector3(0, Height, Back + 1.1f), 7);
        for (var i = 0; i < 2; i++) root.Add<SoundSource>();
        var volcano = root.Add<Volcano>();
        (volcano.m_particleSystemEruption, volcano.m_particleSystemIdle) = (Vent(root, "volcanoEruption"), Vent(root, "volcanoSmoke"));
    }

    private static ParticleView Vent(Thing root, string preset)
    {
        var vent = new Thing(preset, root, new Vector3(0, Height - 0.2f, 1.2f));
        var first = ParticleView.AddTo(vent, preset)!;
        foreach (var view in vent.GetAll<ParticleView>()) view.PlaysAtOnce = true;
        return first;
    }

    private static void Glow(Thing root, Vector3 at, float size)
    {
        // Flat, or it would be seen before the brim.
        var halo = new Thing("Glow", root, at) { LocalScale = new Vector3(size, size, 0.1f) }.Add<MeshView>();
        (halo.Mesh, halo.Material) = (Bodies.Halo, Bodies.HaloLook(Colour.Hex("C04810")));
    }

    /// <summary>The foot is wider than its place is far behind the play, and would come out of the cut ground.</summary>
    private static Vector3 BehindCut(Vector3 p) => p + Vector3.UnitZ * MathF.Max(0, p.WithY(0).Length() - Back + 0.1f);

    /// <summary>
    /// A furrowed cone with lava in its crater, which runs down in streams. One that hangs begins in a rock. The root of one that stands is steeper
    /// than any slope, or it would lie over the edge of that as a tongue.
    /// </summary>
    private static Mesh Cone(bool isHanging)
    {
        (float, float)[] root = isHanging ? [(1.5f, 0.3f), (0.7f, 0), (0.2f, -0.2f)] : [(2.1f, 0.2f), (2.5f, -0.9f), (2.9f, -4)];
        (float Radius, float Y)[] outline = [(0.85f, Height), (1.1f, Height - 0.3f), (1.5f, 1.2f), .. root];
        var s = new Sculptor { Warp = static p => BehindCut(p + p.WithY(0) * (0.3f * Roughness.At(p.X * 1.3f + 5, p.Z * 1.3f) - 0.15f)) };
        // Three streams run where they are seen, and one at the back.
        FireMountains.Slope(s, [0, 0.2f, 0.4f, 0.6f, 0.8f, 1], [0.08f, 0.24f, 0.42f, 0.75f], wide: 0.17f, floor: Height - 0.25f, (turn, down) =>
        {
            var (radius, y) = outline[(int)MathF.Round(down * 5)];
            var (sin, cos) = MathF.SinCos(turn * MathF.Tau);
            return new Vector3(cos * radius, y, -sin * radius);
        }, static (_, chance) => (basalt * (0.8f + 0.8f * chance)).WithAlpha(basalt.A));
        var mesh = s.Build("volcano");
        (mesh.Low, mesh.High) = (wakesFrom with { Y = isHanging ? -14 : -4 }, wakesTo);
        return mesh;
    }

    /// <summary>
    /// A spur of the roof, of the same stone, broken off in blocks, with an upright front. The cone comes out of the middle of its lower end: before
    /// the wall of a cave it would seem to hang in the water.
    /// </summary>
    private static Mesh HangingRock()
    {
        (float, float)[] outline = [(0, 1), (1.2f, 1), (1.85f, 0.55f), (2, -0.4f), (2.6f, -1), (2.7f, -2.1f), (3.5f, -2.9f), (3.7f, -4.2f), (4.7f, -5.1f),
            (5, -6.6f), (6, -7.6f), (6.4f, -9)];
        // It stands behind the play, and is darker than the rock that stops a shark.
        var tone = AreaMap.Of("MainMap").ToneAt(-490).Rock * 0.6f;
        // So far inside the rock nothing grows on it.
        var s = new Sculptor { Region = 9, Warp = static p => p with { Z = 0.6f * (p.Z + p.WithY(0).Length()) - Back + 0.1f } };
        s.Cut(outline, 15, 5, 0.4f, (r, c) => tone * (0.9f + 0.4f * Contour.Noise(r * 15 + c)));
        return s.Build("hanging rock");
    }

    // ---- meteors

    [Template("Prefabs/Projectiles/Meteor")]
    private static void Friendly(Thing root) => Meteor(root, GameLayers.PlayerShot);

    [Template("Prefabs/Projectiles/VolcanoMeteor")]
    private static void Hostile(Thing root) => Meteor(root, GameLayers.PlayerAndBackground).DamegeToPlayer = true;

    /// <summary>Showers make it two or three times as large.</summary>
    private static ZELK.Meteor Meteor(Thing root, int layer)
    {
        const float radius = 0.24f;
        (root.Layer, root.Tag) = (layer, "Meteor");
        root.Add<SphereCollider>().Radius = radius;
        root.Add<TypeAttributes>().ID = TypeAttributes.TypeID.meteor;
        var view = root.Add<MeshView>();
        view.Material = Bodies.Hide;
        view.Mesh = Bodies.Once("meteor", static () => BurningRock(radius));
        ParticleView.AddTo(root, "meteorTail");
        foreach (var fire in root.GetAll<ParticleView>()) fire.PlaysAtOnce = true;
        var meteor = root.Add<ZELK.Meteor>();
        (meteor.m_rigid, meteor.m_fireEmitter) = (root.Add<Body>(), root.Add<AttachedParticleEmitter>());
        meteor.m_rigid.FastCollisions = true;
        meteor.m_rigid.FreezePosition = Axes.Z;
        meteor.m_rigid.Mass = 4;
        // The twist of a shower would make it spin faster than the eye can follow.
        meteor.m_rigid.AngularDrag = 8;
        return meteor;
    }

    /// <summary>Charred stone that has broken along planes. Melt shines through where some of them meet.</summary>
    private static Mesh BurningRock(float radius)
    {
        // Close enough for cracks that nowhere break off.
        const int rows = 38, around = 54;
        var s = new Sculptor();
        s.NewSurface();
        s.Sheet(rows + 1, around + 1, (r, c) =>
        {
            var (sin, cos) = MathF.SinCos(r * MathF.PI / rows);
            var way = Contour.Round(c % around / (float)around, sin, cos);
            var (nearest, next, plane) = (float.MaxValue, float.MaxValue, 0);
            for (var i = 0; i < 22; i++)
            {
                var up = 1 - (i + 0.5f) / 11;
                var faces = Contour.Round(i * 0.618f + 0.08f * Contour.Noise(i), MathF.Sqrt(1 - up * up), up);
                var away = (0.78f + 0.22f * Contour.Noise(i + 40)) / MathF.Max(0.01f, Vector3.Dot(way, faces));
                if (away < nearest) (next, nearest, plane) = (nearest, away, i);
                else next = MathF.Min(next, away);
            }
            var heat = 0.8f * Maths.Between(0.13f, 0, next - nearest) * Maths.Between(0.42f, 0.56f, Roughness.At(way.X * 1.7f + 9, way.Y * 1.7f + way.Z));
            var stone = (charred * (0.75f + 0.6f * Contour.Noise(plane + 80))).WithAlpha(charred.A);
            return (way * (radius * nearest), Colour.Lerp(stone, FireMountains.Melt(heat), MathF.Min(1, 2.5f * heat)));
        });
        return s.Build("meteor");
    }

    [Scene("World_VolcanoIsland")]
    private static void Shower()
    {
        var zone = new Thing("MeteoriteZone", null, new Vector3(2110, 10, 0)) { Layer = GameLayers.Volume };
        var volume = zone.Add<BoxCollider>();
        (volume.IsTrigger, volume.Size) = (true, new Vector3(220, 120, 10));
        var shower = zone.Add<FireRushAbility>();
        shower.m_damageToPlayer = shower.m_isMeteoriteZone = true;
        zone.Add<MeteoriteZone>();
    }
}
