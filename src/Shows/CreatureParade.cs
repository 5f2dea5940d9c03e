/*
 * Sets out the game's bodies in groups far apart, with a ShowTour on the camera to go from one to
 * the next. Grid does most of the work: it takes a list of names and a delegate that puts a body
 * on each new thing. Reef, Shore and Skins reckon their own places, and those of Skins must agree
 * with the grid of sharks. Bodies of unlike size are built first, then measured by SizeOf and
 * scaled to fit their cells.
 */
using SharkTide.Content.bodies;
using SharkTide.Content.bodies.fish;
using SharkTide.Content.bodies.people;
using SharkTide.Content.bodies.props;
using SharkTide.Content.bodies.sharks;
using SharkTide.Content.world;

namespace SharkTide.Shows;

/// <summary>
/// Every body side by side, moving. Digits jump: 1 reef, 2 the player's sharks, 3 what swims, 4 shore and boats, 5 what grows
/// and lies on the ground, 6 the shark's movements, 7 its head. Arrow keys or A, D, W, S, Q and E glide.
/// </summary>
public static class CreatureParade
{
    /// <summary>
    /// The middles of the groups lie 100 apart. The camera's places are reckoned from them, so a
    /// group can be moved here alone.
    /// </summary>
    private static readonly Vector3 sharks = new(200, -9, 0), swimmers = new(300, -9, 0), shore = new(400, 0, 0),
        ground = new(500, -9, 0), moves = new(600, -9, 0);

    [Scene("CreatureParade")]
    public static void Build()
    {
        var eye = new Thing("Camera", null, new Vector3(0, -6, -12)) { Tag = "MainCamera" };
        eye.Add<Camera>().FieldOfView = 36;
        // The order is that of the digits in the summary, so a new place in between shifts the
        // ones after it. The last is a close look at the head of the hero that Reef makes.
        eye.Add<ShowTour>().Places =
        [
            eye.Position, sharks + new Vector3(0, 0, -21), swimmers + new Vector3(0, 0, -17), shore + new Vector3(0, 1.5f, -17),
            ground + new Vector3(0, 0, -15),
            moves + new Vector3(0, 0, -9), new Vector3(0.3f, -5.9f, -3.6f),
        ];
        new Thing("Report").Add<DrawingReport>();
        Stage.Globals.HillsAt = -14;
        SmallReef.Build();
        Reef();
        Grid(sharks, SharkLooks.Names, 6, new Vector2(4.2f, 2.1f),
            (thing, name) => Bodies.Shark(thing, SharkLooks.Get(name) with { Length = 3.3f }));
        Skins();
        string[] swims = [.. FishLooks.Names, .. Creatures.Names, .. SharkLooks.EnemyNames];
        Grid(swimmers, swims, 6, new Vector2(3.4f, 1.5f), (thing, name) =>
        {
            Bodies.Fish(thing, name);
            // SizeOf needs the mesh, so the body comes first. One that measures 4.4 gets the scale
            // 0.5, and the larger side of each ends up 2.2.
            thing.LocalScale = new Vector3(2.2f / SizeOf(thing));
        });
        Shore();
        Grid(ground, Props.Names, 11, new Vector2(1.6f, 1.15f), (thing, name) =>
        {
            Bodies.Prop(thing, name);
            thing.LocalScale = new Vector3(1 / SizeOf(thing));
        });
        Moves();
    }

    /// <summary>The free places in the last row show one shark in skins of three colours.</summary>
    private static void Skins()
    {
        (string back, string belly, string fins)[] skins = [("FFB01E", "FFF3D2", "D9321E"), ("2A2E3C", "9AA6B8", "39F0C8"),
            ("FF6BB0", "FFFFFF", "7A2BC9")];
        for (var i = 0; i < skins.Length; i++)
        {
            // These places fit a grid of sharks with six rows: the last row lies at (2.5 - 5) *
            // 2.1 = -5.25, and the x values are those of columns 2, 3 and 4. If the number of
            // names changes the rows, this line has to follow.
            var thing = new Thing("skin", null, sharks + new Vector3((i - 0.5f) * 4.2f, -5.25f, 0));
            var view = Bodies.Shark(thing, SharkLooks.Get("tiger") with { Length = 3.3f }).Get<SkinnedView>()!;
            // The colours go on a copy, as Bodies.Skin is shared and the other sharks would change
            // with it.
            view.Material = Bodies.Skin.OwnCopy().Keyword("COLOUR_MASK").Set("_ColorR", Colour.Hex(skins[i].back))
                .Set("_ColorG", Colour.Hex(skins[i].belly)).Set("_ColorB", Colour.Hex(skins[i].fins));
        }
    }

    private static float SizeOf(Thing thing)
    {
        // A plain mesh is taken first and a skinned one otherwise; the thing must have one of
        // them. The size is the mesh's own, before the thing's scale, and leaves out the depth.
        var mesh = thing.GetBelow<MeshView>(withInactive: true) is { } view ? view.Mesh
            : thing.GetBelow<SkinnedView>(withInactive: true)!.Mesh;
        var size = mesh!.High - mesh.Low;
        return MathF.Max(size.X, size.Y);
    }

    private static void Grid(Vector3 middle, IEnumerable<string> names, int columns, Vector2 apart, Action<Thing, string> make)
    {
        var all = new List<string>(names);
        // Rounds up, so that a last row that is not full still counts: 13 names in 6 columns give
        // 18 / 6 = 3 rows.
        var rows = (all.Count + columns - 1) / columns;
        for (var i = 0; i < all.Count; i++)
        {
            // Centres the grid on middle, with the first name at the top left. In 6 columns the
            // first stands 2.5 steps to the left; in 3 rows the top one is 1 step up.
            var place = new Vector3((i % columns - (columns - 1) / 2f) * apart.X, ((rows - 1) / 2f - i / columns) * apart.Y, 0);
            make(new Thing(all[i], null, middle + place), all[i]);
        }
    }

    private static void Reef()
    {
        var hero = new Thing("hero", null, new Vector3(-0.6f, -5.9f, 0)) { LocalAngles = new Vector3(0, 18, 4) };
        Bodies.Shark(hero, SharkLooks.Get("reef") with { Length = 3 });
        string[] kinds = ["clownFish", "tropical", "mahimahi", "cod", "tropical", "clownFish"];
        for (var i = 0; i < 44; i++)
        {
            var isShoal = i < 22;
            // The first 22 form the shoal, with places taken from sines of i and therefore the
            // same each time. The other 22 are scattered by Dice, and where i divides by 3 they
            // face the other way.
            var at = isShoal
                ? new Vector3(3.6f + MathF.Sin(i * 2.4f) * 1.7f, -4.1f + MathF.Cos(i * 4.1f) * 0.8f, 1 + MathF.Sin(i * 3) * 1.2f)
                : new Vector3(Dice.Between(-7, 7), Dice.Between(-8.2f, -3), Dice.Between(-0.3f, 5));
            var fish = new Thing("fish", null, at)
            {
                LocalAngles = new Vector3(0,
                    isShoal ? MathF.Sin(i) * 14 : i % 3 == 0 ? 180 + Dice.Between(-25, 25) : Dice.Between(-25, 25), 0)
            };
            Bodies.Fish(fish, isShoal ? "sardine" : kinds[i % kinds.Length]);
        }
    }

    private static void Shore()
    {
        string[] boats = ["fishing-boat", "sailboat", "speedboat", "dinghy", "jet-ski"];
        for (var i = 0; i < boats.Length; i++) Bodies.Prop(new Thing(boats[i], null, shore + new Vector3(-11 + i * 5.6f, 0, 5)), boats[i]);
        var at = -9.5f;
        foreach (var type in People.Names)
        {
            // The place moves on with each look and is not set back between types. Even looks
            // stand in the upper row and odd ones in the lower, so neighbours within a type do not
            // overlap at 0.78 apart.
            for (var look = 0; look < People.LooksOf(type); look++, at += 0.78f)
                Bodies.Person(new Thing(type, null, shore + new Vector3(at, look % 2 == 0 ? 0.2f : -2.1f, 0)), type, look);
        }
    }

    private static void Moves()
    {
        string[] clips = ["swim", "fastSwim", "idle", "attack", "shake", "hitReact", "beached", "beachedDeath", "die"];
        Grid(moves, clips, 3, new Vector2(2.7f, 1.5f), static (thing, clip) =>
        {
            var player = Bodies.Shark(thing, SharkLooks.Get("reef") with { Length = 2.2f }, clip).Get<ClipPlayer>()!;
            // Looping makes clips that would end, such as die, play again and again.
            player[clip]!.Wrap = Wrap.Loop;
        });
    }
}
