using SharkTide.Content.bodies;
using SharkTide.Content.creatures;
using SharkTide.Content.spawning;
using Area = AreaTransitionManager.Area;

namespace SharkTide.Content.world.ways;

/// <summary>Walls of piled blocks. They are pale and full of cracks for a shark that can break them, and dark for all others.</summary>
internal static class Walls
{
    private const float Thickness = WallRecord.Thickness, BlockHeight = 2.6f, Farther = 2.7f;
    private const int Layers = 4, IceLayers = 3, Kinds = 6;

    /// <summary>The foremost stones begin behind the cut face of the rock, however they are tilted: it hides those that are built into floor and roof.</summary>
    private const float Front = 1.75f;

    /// <summary>What lies before a wall, how far before it, and how far above the middle of its cave. The cloud of the barrel leaves the crates free.</summary>
    private static readonly (string What, float Before, float Above)[] loot = [("Crate", 5.6f, 0.4f), ("ToxicBarrel", 8.8f, -2), ("Crate", 4.2f, 4)];

    private static readonly Colour[] tones = [.. Array.ConvertAll(["FFF0D8", "FFCCA8", "F0DCD4", "FFE0B0", "F0B8A0", "E8D4EC"], Colour.Hex)];

    /// <summary>What light does to stone that no sun reaches, and what grows on a wall.</summary>
    private static readonly Colour shade = Colour.Hex("B4A8FF"), moss = Colour.Hex("5CA83D"), bed = Colour.Hex("6468AC");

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
            var up = way.X < 0 ? new Vector2(way.Y, -way.X) : new Vector2(-way.Y, way.X);
            for (var i = 0; i < loot.Length; i++)
            {
                var (what, before, above) = loot[i];
                if (Templates.Get(FishTemplates.Folder + what) == null) continue;
                var at = wall.at - way * before + up * above;
                var place = SpawnPlaces.Place($"SP_{wall.name}_{i}", at, new SpawnRegion.Inhabitant { creature = what, radius = 0 }, wall.area);
                place.Add<SpawnerOnBreakableWall>().m_breakableWallName = wall.name;
            }
        }
    }

    private static void Build(WallRecord record)
    {
        var way = record.Through();
        var root = new Thing(record.name, null, record.at.XY0()) { LocalAngles = new Vector3(0, 0, MathF.Atan2(way.Y, way.X) * Maths.ToDegrees) };
        new Thing("Solid", root) { Tag = "BreakableWall" }.Add<BoxCollider>().Size = new Vector3(Thickness, record.width, 10);
        if (record.ice) PileIce(root, record);
        else PileStones(root, record);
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
        foreach (var wall in WallRecord.All) if (wall.ice) Templates.Register(CorpseOf(wall), root => PileIce(root, wall));
    }

    [Template("Prefabs/World/WallRock")]
    private static void Rock(Thing root)
    {
        root.Add<FallingRock>();
        var block = Stone(root, "block", Vector3.Zero, new Vector3(1.2f, 1.4f, 1.4f), 0);
        block.Material = FadingStone;
        block.Thing.Add<SetRandomRotation>();
    }

    /// <summary>
    /// Field stones of all sizes, laid in bond, and more behind them until the cave closes. Something glows in their joints, for a shark
    /// that can get there.
    /// </summary>
    private static void PileStones(Thing root, WallRecord record)
    {
        var (seed, end) = ((int)MathF.Abs(record.at.X), record.width / 2);
        // Moss grows on top, whichever way the cave leads.
        var turns = -(int)MathF.Round(MathF.Atan2(root.Right.Y, root.Right.X) * Maths.ToDegrees / 90);
        var over = turns % 2 == 0 ? Vector3.UnitY : Vector3.UnitX;
        for (var layer = 0; layer < Layers; layer++)
        {
            var row = layer;
            for (var y = -end; y < end - 0.5f; row++)
            {
                var high = 1.9f + 1.5f * Contour.Noise(++seed * 3);
                if (end - y - high < 1.2f) high = end - y;
                // Now and then one stone reaches through and binds the others.
                var joint = row % 4 == 2 ? Thickness / 2 : (row % 2 - 0.5f) * (0.5f + 0.9f * Contour.Noise(seed * 5));
                Lay(-Thickness / 2, joint);
                if (joint < Thickness / 2) Lay(joint, Thickness / 2);
                y += high;

                void Lay(float from, float to)
                {
                    var at = new Vector3((from + to) / 2, y + high / 2, Front + layer * Farther + 0.5f * Contour.Noise(++seed * 7));
                    var half = new Vector2((to - from) / 2 + 0.09f, high / 2 + 0.11f);
                    var stone = Stone(root, "block" + seed, at, new Vector3(turns % 2 == 0 ? half : new(half.Y, half.X), 1.5f), seed % Kinds);
                    stone.Material = StoneOf(seed % Kinds, record);
                    var tilt = new Vector3(Contour.Noise(seed), Contour.Noise(seed + 50), Contour.Noise(seed + 90)) * 14 - new Vector3(7);
                    stone.Thing.LocalAngles = tilt + seed / Kinds % 2 * 180 * over + turns * 90 * Vector3.UnitZ;
                }
            }
        }
        var glow = new Thing("block glow", root, new Vector3(0, 0, Front)).Add<MeshView>();
        (glow.Mesh, glow.Material) = (GlowMesh(record.width), Glow);
        for (var side = -1; side <= 1; side++)
        {
            Bed(root, record, -1, side);
            Bed(root, record, 1, side);
        }
    }

    /// <summary>Where it meets the rock, stones of that lie before it: cut off by the edge of the land, it would seem to be sawn.</summary>
    private static void Bed(Thing root, WallRecord record, int end, int side)
    {
        var (chance, at) = (40 * end + 9 * side + (int)record.width, Vector3.Zero);
        at.X = side * (Thickness / 2 + 0.1f);
        while (MathF.Abs(at.Y) < record.width && SeaMap.Land.OpenAt(Vector3.Transform(at, root.ToWorld).XY()) > 0.2f) at.Y += 0.25f * end;
        var half = new Vector3(1.5f + 0.5f * Contour.Noise(chance), 1 + 0.5f * Contour.Noise(chance + 7), 1.6f);
        var stone = Stone(root, $"bed {end} {side}", at with { Z = Front }, half, (chance & 0xFF) % Kinds);
        stone.Material = BedOf(record);
        stone.Thing.LocalAngles = new Vector3(0, 0, 40 * Contour.Noise(chance + 20) - 20);
    }

    private static MeshView Stone(Thing root, string name, Vector3 at, Vector3 half, int kind)
    {
        var view = new Thing(name, root, at) { Tag = "BreakableWall", LocalScale = half }.Add<MeshView>();
        view.Mesh = StoneMesh(kind);
        return view;
    }

    /// <summary>
    /// A rampart that comes out of the deep. What fell from it lies at its foot, and a last block on its top: cut off level, it would be a pier.
    /// </summary>
    private static void PileIce(Thing root, WallRecord record)
    {
        var (seed, end) = (0, record.width / 2);
        for (var layer = 0; layer < IceLayers; layer++)
        {
            for (var side = -1; side <= 1; side += 2)
            {
                for (var y = -end + (side + layer % 2 + 1) * BlockHeight / 4; y < end; y += BlockHeight) Lay(side, y, 1);
                // The ground falls away beside it.
                var foot = -end - BlockHeight;
                for (var y = foot; y < foot + BlockHeight * (1 + 3 * Contour.Noise(side + 9 * layer + (int)end)); y += BlockHeight) Lay(3 * side, y, 0.9f);
            }
            Lay(0.8f * Contour.Noise(layer + 70) - 0.4f, end + 0.35f * BlockHeight, 0.8f);

            void Lay(float side, float y, float size)
            {
                var at = new Vector3(side * Thickness / 4, y, Front + layer * Farther);
                var block = Stone(root, "block" + ++seed, at, new Vector3(1.1f, BlockHeight / 2 + 0.1f, 1.5f) * size, seed % Kinds);
                block.Material = IceOf(seed);
                var tilt = new Vector3(Contour.Noise(seed), Contour.Noise(seed + 50), Contour.Noise(seed + 90)) * 14 - new Vector3(7);
                block.Thing.LocalAngles = tilt / (size * size);
            }
        }
    }

    /// <summary>A ball that is pressed into the corners of a box, from which chance has struck some flat pieces.</summary>
    private static Mesh StoneMesh(int kind) => Bodies.Once("wall stone " + kind, () =>
    {
        static float Square(float v) => MathF.CopySign(MathF.Pow(MathF.Abs(v), 0.3f), v);
        var s = new Sculptor
        {
            Warp = p =>
            {
                var at = new Vector3(Square(p.X), Square(p.Y), Square(p.Z));
                for (var i = 0; i < 9; i++)
                {
                    var chance = kind * 37 + i * 5;
                    var way = Vector3.Normalize(new Vector3(Contour.Noise(chance), Contour.Noise(chance + 211), Contour.Noise(chance + 433) * 0.9f)
                        - new Vector3(0.5f, 0.5f, 0.7f));
                    at -= way * MathF.Max(0, Vector3.Dot(at, way) - 1.1f - 0.25f * Contour.Noise(chance + 97));
                }
                return at;
            },
        };
        s.Ball(Vector3.Zero, Vector3.One, 10, 14, _ => Colour.White);
        s.Shade((p, _) =>
        {
            // Little light comes between two stones, or each would look as if it were stuck on.
            var joint = MathF.Pow(MathF.Min(MathF.Max(MathF.Abs(p.X), MathF.Abs(p.Y)), 1), 9);
            return (Colour.White * (0.86f + 0.14f * p.Y) * (1 - 0.6f * joint)).WithAlpha(1);
        });
        return s.Build("wall stone");
    });

    private static Mesh GlowMesh(float width) => Bodies.Once("wall glow " + width, () =>
    {
        var s = new Sculptor();
        s.Box(Vector3.Zero, new Vector3(Thickness / 2 - 0.45f, width / 2 - 0.6f, 0.5f), _ => Colour.White.WithAlpha(0));
        return s.Build("wall glow");
    });

    /// <summary>It lies in the light of its cave, and what grows on it is of that hue.</summary>
    private static Material StoneOf(int kind, WallRecord wall) => Bodies.Once($"{wall.name} stone {kind}", () =>
    {
        var hue = SeaMap.Land.WaterAt(wall.at).WithAlpha(1);
        return PaintStone("masonry", kind).Set("_Color", (tones[kind] * LightOn(wall)).WithAlpha(1)).Set("_Moss", Colour.Lerp(moss, hue, 0.5f) * 0.7f);
    });

    private static Material BedOf(WallRecord wall) => Bodies.Once(wall.name + " bed", () =>
    {
        var tone = Colour.Lerp(bed, SeaMap.Land.WaterAt(wall.at), 0.15f).WithAlpha(1);
        return new Material("masonry", "bed of a wall").Set("_Face", tone).Set("_Moss", tone).Set("_MainTex", Picture.White);
    });

    /// <summary>Stone is warm enough: warm light would make it glow.</summary>
    private static Colour LightOn(WallRecord wall)
    {
        var hue = SeaMap.Land.WaterAt(wall.at);
        hue *= 1 / MathF.Max(hue.R, MathF.Max(hue.G, hue.B));
        return Colour.Lerp(shade, hue, 0.5f - 0.4f * hue.R).WithAlpha(1);
    }

    /// <summary>
    /// Blocks of one kind are cracked alike. A white star on each of them would be a stamp: few have one, each turned over another way, and in the others
    /// it has frozen over.
    /// </summary>
    private static Material IceOf(int block)
    {
        block %= 4 * Kinds;
        var (turned, crack) = (new Vector2(block / Kinds % 2 * 2 - 1, block / Kinds / 2 * 2 - 1), Colour.Hex(block % 5 < 2 ? "D8F8FF" : "88C8FF"));
        return Bodies.Once("wall ice of " + block, () => Crack(new Material("masonry", "ice wall").Keyword("ICE"), block % Kinds, turned)
            .Set("_Face", Colour.Hex("78C0FF")).Set("_Crack", crack).Set("_Moss", Colour.Hex("A0D8FF")));
    }

    private static Material FadingStone => Bodies.Once("fading wall stone", static () => PaintStone("masonry_Alpha", 0));

    /// <summary>In every other kind the cracks are so deep that something shines through.</summary>
    private static Material PaintStone(string shader, int kind) => Crack(new Material(shader, "wall"), kind, Vector2.One)
        .Set("_Color", tones[kind]).Set("_Vein", kind % 2 == 0 ? Colour.Hex("FFD850") : Colour.Black);

    /// <summary>Each kind has its own part of the picture, and so its own cracks.</summary>
    private static Material Crack(Material look, int kind, Vector2 turned) => look.Set("_EmissionIntensity", 0.22f)
        .Set("_MainTex", Bodies.Once("wall cracks", Cracks))
        .Place("_MainTex", new Vector2(0.4f / 3, 0.4f / 2) * turned, new Vector2((kind % 3 + 0.5f) / 3, (kind / 3 + 0.5f) / 2));

    private static Material Glow => Bodies.Once("wall glow", static () => new Material("creature", "wall glow").Keyword("BLEND_TEXTURES")
        .Set("_MainTex", Picture.Paint(64, 64, static (x, y) =>
            Colour.Lerp(Colour.Hex("140A16"), Colour.Hex("F07818"), Maths.Between(0.42f, 0.85f, Roughness.At(x * 9, y * 9)))))
        .Set("_NewTex", Picture.Paint(4, 4, static (_, _) => Colour.Hex("060714"))));

    /// <summary>Cracks run from where each stone was hit. The picture says how far each place is from them.</summary>
    private static Picture Cracks() => Picture.Paint(384, 256, static (x, y) =>
    {
        var (column, row) = (Math.Min((int)(x * 3), 2), Math.Min((int)(y * 2), 1));
        var off = OffCrack((new Vector2(x * 3 - column, y * 2 - row) - new Vector2(0.5f)) / 0.4f, row * 3 + column);
        return (Colour.White * Maths.Clamp01(0.5f + 2 * off)).WithAlpha(1);
    });

    /// <summary>How far a place on a stone is from the edge of its cracks; below 0 inside them.</summary>
    private static float OffCrack(Vector2 at, int kind)
    {
        var (off, seed) = (9f, kind * 71);
        var middle = new Vector2(Contour.Noise(seed + 3), Contour.Noise(seed + 8)) * 0.7f - new Vector2(0.35f);
        for (var arm = 0; arm < 3 + kind % 2; arm++)
        {
            var (from, angle) = (middle, (arm + 0.6f * Contour.Noise(++seed)) * MathF.Tau / (3 + kind % 2));
            for (var step = 0; step < 4; step++)
            {
                angle += (step % 2 - 0.5f) * (0.7f + Contour.Noise(++seed));
                var way = new Vector2(MathF.Cos(angle), MathF.Sin(angle)) * (0.2f + 0.16f * Contour.Noise(seed + 500));
                var along = Maths.Clamp01(Vector2.Dot(at - from, way) / way.LengthSquared());
                var wide = (kind % 2 == 0 ? 0.075f : 0.03f) * (1 - (step + along) / 4);
                off = MathF.Min(off, Vector2.Distance(at, from + way * along) - wide);
                from += way;
            }
        }
        return off;
    }
}
