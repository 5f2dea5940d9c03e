using SharkTide.Content.bodies;
using SharkTide.Content.creatures;
using SharkTide.Content.spawning;
using Area = AreaTransitionManager.Area;

namespace SharkTide.Content.world.ways;

/// <summary>Walls of piled blocks. They are pale and full of cracks for a shark that can break them, and dark for all others.</summary>
internal static class Walls
{
    private const float Thickness = WallRecord.Thickness, BlockHeight = 2.6f, LootBefore = 4.5f;

    private static readonly string[] loot = ["Crate", "ToxicBarrel", "Crate"], plants = ["anemone-teal", "tubes-purple", "anemone-pink", "fan-purple"];

    [Scene("Master_low"), Scene("Master_medium"), Scene("Master_high")]
    private static void Main() { foreach (var wall in WallRecord.All) if (wall.area != Area.Titanic) Build(wall); }

    [Scene("World_Titanic")]
    private static void Wreck() { foreach (var wall in WallRecord.All) if (wall.area == Area.Titanic) Build(wall); }

    [Scene("Master_spawn_low"), Scene("Master_spawn_medium"), Scene("Master_spawn_high")]
    private static void Loot()
    {
        foreach (var wall in WallRecord.All.FindAll(static wall => !wall.ice))
        {
            var way = wall.Through();
            for (var i = 0; i < loot.Length; i++)
            {
                if (Templates.Get(FishTemplates.Folder + loot[i]) == null) continue;
                var at = wall.at - way * LootBefore + new Vector2(-way.Y, way.X) * ((i - 1) * 2.6f);
                var place = SpawnPlaces.Place($"SP_{wall.name}_{i}", at, new SpawnRegion.Inhabitant { creature = loot[i], radius = 0 }, wall.area);
                place.Add<SpawnerOnBreakableWall>().m_breakableWallName = wall.name;
            }
        }
    }

    private static void Build(WallRecord record)
    {
        var way = record.Through();
        var root = new Thing(record.name, null, record.at.XY0()) { LocalAngles = new Vector3(0, 0, MathF.Atan2(way.Y, way.X) * Maths.ToDegrees) };
        new Thing("Solid", root) { Tag = "BreakableWall" }.Add<BoxCollider>().Size = new Vector3(Thickness, record.width, 10);
        Pile(root, record);
        var wall = root.Add<BreakWallController>();
        wall.m_minSharkTypeToBreak = record.shark;
        if (record.ice)
        {
            wall.m_corpse = Templates.Get(CorpseOf(record));
            return;
        }
        var rocks = root.Add<RocksExplosion>();
        rocks.m_rockPrefab = Templates.Get("Prefabs/World/WallRock")!;
        rocks.m_minRocks = 22;
        rocks.m_maxRocks = 28;
        (rocks.m_minScale, rocks.m_maxScale) = (0.2f, 0.7f);
    }

    private static string CorpseOf(WallRecord record) => "Prefabs/World/" + record.name + "_Corpse";

    [Registers]
    private static void Register()
    {
        foreach (var wall in WallRecord.All) if (wall.ice) Templates.Register(CorpseOf(wall), root => Pile(root, wall));
    }

    [Template("Prefabs/World/WallRock")]
    private static void Rock(Thing root)
    {
        root.Add<FallingRock>();
        var block = Block(root, Vector3.Zero, 1, false);
        block.Material = FadingStone;
        block.Thing.Add<SetRandomRotation>();
    }

    /// <summary>Two rows like bricks, and more behind them until the cave closes.</summary>
    private static void Pile(Thing root, WallRecord record)
    {
        var seed = 0;
        for (var layer = 0; layer < (record.ice ? 2 : 4); layer++)
        {
            for (var side = -1; side <= 1; side += 2)
            {
                for (var y = -record.width / 2 + (side + layer % 2 + 1) * BlockHeight / 4; y < record.width / 2; y += BlockHeight)
                {
                    var at = new Vector3(side * Thickness / 4, y, 0.9f + layer * 2.7f);
                    var block = Block(root, at, ++seed, record.ice);
                    if (layer == 0 && !record.ice) Cling(root, block, seed);
                }
            }
        }
    }

    /// <summary>What grows on the rock of caves grows here too, until the wall falls.</summary>
    private static void Cling(Thing root, MeshView block, int seed)
    {
        for (var i = 0; i < 1 + seed % 3; i++)
        {
            var at = new Vector2(Contour.Noise(seed * 7 + i * 31) - 0.5f, Contour.Noise(seed * 11 + i * 17) - 0.5f) * new Vector2(1.7f, 1.9f);
            var prop = plants[(seed + i / 2) % plants.Length];
            var plant = new Thing("plant", root, block.Thing.LocalPosition + new Vector3(at, FrontOf(block, at)))
            {
                LocalAngles = new Vector3(-66, seed * 47 + i * 80, 0)
            };
            plant.LocalScale = new Vector3(0.4f + 0.35f * Contour.Noise(seed + i * 5));
            var view = plant.Add<MeshView>();
            (view.Mesh, view.Material) = (Bodies.PropMesh(prop), Bodies.PropLook(prop, 0.1f));
        }
    }

    /// <summary>How far behind its middle a block's surface lies there: below 0, because the player sees its front.</summary>
    private static float FrontOf(MeshView block, Vector2 at)
    {
        var (mesh, turn, front) = (block.Mesh!, block.Thing.LocalRotation, 0f);
        for (var k = 0; k < mesh.Triangles.Length; k += 3)
        {
            var a = Vector3.Transform(mesh.Points[mesh.Triangles[k]], turn);
            var b = Vector3.Transform(mesh.Points[mesh.Triangles[k + 1]], turn) - a;
            var c = Vector3.Transform(mesh.Points[mesh.Triangles[k + 2]], turn) - a;
            var (way, area) = (at - a.XY(), b.X * c.Y - b.Y * c.X);
            var (v, w) = ((way.X * c.Y - way.Y * c.X) / area, (b.X * way.Y - b.Y * way.X) / area);
            if (v >= 0 && w >= 0 && v + w <= 1) front = MathF.Min(front, a.Z + v * b.Z + w * c.Z);
        }
        return front;
    }

    private static MeshView Block(Thing root, Vector3 at, int seed, bool isIce)
    {
        var tilt = new Vector3(Contour.Noise(seed), Contour.Noise(seed + 50), Contour.Noise(seed + 90)) * 16 - new Vector3(8);
        var view = new Thing("block" + seed, root, at) { Tag = "BreakableWall", LocalAngles = tilt }.Add<MeshView>();
        (view.Mesh, view.Material) = (BlockMesh(seed % 4), isIce ? Ice : Stone);
        return view;
    }

    private static Mesh BlockMesh(int seed) => Bodies.Once("wall block " + seed, () =>
    {
        // A ball that is pressed into the corners of a box.
        static float Square(float v) => MathF.CopySign(MathF.Pow(MathF.Abs(v), 0.45f), v);
        var s = new Sculptor
        {
            Warp = p => new Vector3(Square(p.X) * 1.2f, Square(p.Y) * 1.45f, Square(p.Z) * 1.5f)
                * (0.9f + 0.2f * Roughness.At(p.X * 1.7f + seed * 9, p.Y * 1.7f + p.Z)),
        };
        s.Ball(Vector3.Zero, Vector3.One, 6, 8, p => (Colour.White * (0.86f + 0.04f * seed + 0.06f * p.Y)).WithAlpha(0.3f));
        return s.Build("wall block");
    });

    private static Material Stone => Bodies.Once("wall stone", static () => PaintStone("creature"));
    private static Material FadingStone => Bodies.Once("fading wall stone", static () => PaintStone("creature_Alpha"));

    private static Material PaintStone(string shader) => new Material(shader, "wall").Keyword("BLEND_TEXTURES")
        .Set("_MainTex", Cracked(Colour.Hex("F0C890"), Colour.Hex("6A3018"))).Set("_NewTex", Cracked(Colour.Hex("6C7CC0"), Colour.Hex("34407C")))
        .Place("_MainTex", new Vector2(0.3f), new Vector2(0.5f));

    private static Material Ice => Bodies.Once("wall ice", static () => new Material("creature", "ice wall").Set("_EmissionIntensity", 0.25f)
        .Set("_MainTex", Cracked(Colour.Hex("A8E0FF"), Colour.White)).Place("_MainTex", new Vector2(0.3f), new Vector2(0.5f)));

    /// <summary>Cracks run where a noise crosses its middle.</summary>
    private static Picture Cracked(Colour face, Colour crack) => Picture.Paint(128, 128, (x, y) =>
    {
        var off = MathF.Abs(Roughness.At(x * 3.4f + 7, y * 3.4f) + 0.2f * Roughness.At(x * 15, y * 15) - 0.6f);
        return (Colour.Lerp(crack, face, Maths.Between(0.008f, 0.035f, off)) * (0.88f + 0.16f * Roughness.At(x * 22, y * 22))).WithAlpha(1);
    });
}
