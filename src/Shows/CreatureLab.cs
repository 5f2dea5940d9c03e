/*
 * Fills a box of sea with creatures for four scenes. Build makes the sea and populates it, and
 * BuildCrowd adds several hundred more to that. BuildStates takes the sea without its creatures
 * and leaves them to LabStates, a routine that makes its own tuna round after round. BuildRow uses
 * neither the box nor the seed and lines up the entries of fish.json. The creatures are made by
 * Make, and MakeShoal also ties them to a shared Shoal.
 */
using SharkTide.Content.creatures;

namespace SharkTide.Shows;

/// <summary>
/// All creatures alive in a box of sea, always the same sea, and a shark to frighten them. N takes the next one.
/// </summary>
public static class CreatureLab
{
    /// <summary>
    /// The box reaches Width to either side of x 0, so it is 92 across, and goes down from the
    /// surface to y -18.
    /// </summary>
    private const float Width = 46, Depth = 18;

    [Scene("CreatureLab")]
    public static void Build()
    {
        BuildSea();
        Populate();
    }

    private static void BuildSea()
    {
        // The seed has to come before the places are drawn. They follow from the order of the
        // draws, so a draw added in between moves the creatures that come after it.
        Dice.Seed(7);
        var eye = new Thing("Camera", null, new Vector3(0, -9.5f, -16)) { Tag = "MainCamera" };
        eye.Add<Camera>().FieldOfView = 40;
        eye.Add<SoundListener>();
        Content.world.RunCamera.Follow(eye);
        Stage.Globals.HillsAt = -24;
        BuildBox();
        new Thing("Lab").Add<LabRun>();
    }

    /// <summary>Each of them once, swimming on the spot.</summary>
    [Scene("CreatureRow")]
    public static void BuildRow()
    {
        var eye = new Thing("Camera", null, new Vector3(0, -6, -16)) { Tag = "MainCamera" };
        eye.Add<Camera>().FieldOfView = 34;
        eye.Add<ShowTour>().Places = [eye.Position, new(-4.5f, -4, -7), new(3, -4, -7)];
        var (x, y) = (-7.5f, -2.5f);
        foreach (var fish in DataFile.Records<FishEntry>("creatures/fish.json"))
        {
            // x is the left edge of the next fish. One of length 2 at x 6.5 would end at 8.5, past
            // the limit of 8, so it opens a new row 2.4 lower.
            if (x + fish.length > 8) (x, y) = (-7.5f, y - 2.4f);
            // A fish is placed by its middle, hence half its length: one of length 2 from x -7.5
            // stands at -6.5, and the next starts at -4.8.
            var one = Make(fish.name, new Vector3(x + fish.length / 2, y, 0));
            one.Get<AIGenericFish>()!.m_disableMovement = true;
            one.Get<Edible>()!.m_chanceOfCoinsFactor = 0;
            x += fish.length + 0.7f;
        }
    }

    /// <summary>Everything that can be done to a fish, side by side, again and again.</summary>
    [Scene("CreatureStates")]
    public static void BuildStates()
    {
        BuildSea();
        new Thing("States").Add<LabStates>();
    }

    /// <summary>Five hundred at once, to see what they cost.</summary>
    [Scene("CreatureCrowd")]
    public static void BuildCrowd()
    {
        Build();
        string[] others = ["Tropical", "ClownFish", "Cod", "MahiMahi", "Tuna", "Stingray", "Barracuda", "EnemySharkReef"];
        // 25 shoals of 12 make 300; with the 132 below and the 64 from Populate the sea holds 496.
        for (var i = 0; i < 25; i++) MakeShoal("Sardine", 12, new Vector3(Dice.Between(-40, 40), Dice.Between(-13, -5), 0));
        for (var i = 0; i < 132; i++)
        {
            Make(others[i % others.Length], new Vector3(Dice.Between(-40, 40), Dice.Between(-13, -5), 0));
        }
    }

    private static void BuildBox()
    {
        var sand = new MeshMaker();
        // The sand rises by 2 towards the back. Its texture coordinates span 180 by 64, the same
        // as the floor's width and depth, so the pattern is not stretched.
        sand.Quad(sand.Corner(new(-90, -Depth, -4), Sand, new(0, 0)), sand.Corner(new(90, -Depth, -4), Sand, new(180, 0)),
            sand.Corner(new(90, -Depth + 2, 60), Sand, new(180, 64)), sand.Corner(new(-90, -Depth + 2, 60), Sand, new(0, 64)));
        var floor = new Thing("Floor").Add<MeshView>();
        (floor.Mesh, floor.Material) = (sand.Build("lab floor"), new Material("terrain"));
        // Each wall is 4 thick and its middle lies 2 outside the box, which puts the inner faces
        // at y -18 and x -46 and 46. There is none on top.
        Wall(new Vector3(0, -Depth - 2, 0), new Vector3(4 * Width, 4, 10));
        Wall(new Vector3(-Width - 2, 0, 0), new Vector3(4, 3 * Depth, 10));
        Wall(new Vector3(Width + 2, 0, 0), new Vector3(4, 3 * Depth, 10));
    }

    private static Colour Sand => Colour.Hex("E8CF9A");

    private static void Wall(Vector3 at, Vector3 size) => new Thing("Wall", null, at).Add<BoxCollider>().Size = size;

    private static void Populate()
    {
        MakeShoal("Sardine", 14, new Vector3(-4, -6, 0));
        MakeShoal("Sardine", 12, new Vector3(26, -9, 0));
        MakeShoal("Tropical", 8, new Vector3(-28, -11, 0));
        foreach (var (name, count) in new[]
        {
            ("Tropical", 5), ("ClownFish", 5), ("Cod", 4), ("MahiMahi", 4), ("Tuna", 3), ("Stingray", 2), ("Barracuda", 2),
            ("Turtle", 2),
            ("EnemySharkReef", 1), ("EnemySharkHammerhead", 1), ("EnemySharkGreatWhite", 1),
        })
        {
            for (var i = 0; i < count; i++) Make(name, new Vector3(Dice.Between(-32, 32), Dice.Between(-14, -5), 0));
        }
    }

    /// <summary>
    /// The name must be that of a template in the folder; the mark at the end only quiets the
    /// compiler and checks nothing.
    /// </summary>
    public static Thing Make(string name, Vector3 at) => Templates.Make(FishTemplates.Folder + name, at)!;

    public static Shoal MakeShoal(string name, int count, Vector3 at)
    {
        var shoal = new Thing(name + "Shoal", null, at).Add<Shoal>();
        (shoal.m_centreMoveRangeX, shoal.m_centreMoveRangeY, shoal.m_centreMoveSpeedX, shoal.m_centreMoveSpeedY) = (14, 3, 3, 2);
        (shoal.m_shoalRadiusX, shoal.m_shoalRadiusY) = (4, 2);
        (shoal.m_evadeRadiusX, shoal.m_evadeRadiusY) = (7, 4);
        // The shoal has its ranges by now, so Init hands each fish one that is ready. The members
        // start scattered around the shoal's own middle.
        for (var i = 0; i < count; i++) Make(name, at + Dice.InsideCircle().XY0() * 3).Add<ShoalObject>().Init(shoal);
        return shoal;
    }
}

/// <summary>Stuns, freezes, burns, petrifies and poisons a row of tuna, then begins again with new ones.</summary>
internal sealed class LabStates : Component
{
    protected override void FirstFrame() => StartRoutine(Show());

    private IEnumerator Show()
    {
        yield return Wait.Seconds(1.5f);
        while (true)
        {
            var tuna = new Edible[6];
            // The row is laid out from the player's place at the start of each round, or from the
            // origin when there is no player. It runs from 7.5 left of that to 5 right of it.
            var from = (GameLogic.player?.position ?? Vector3.Zero) + new Vector3(-7.5f, -3, 0);
            for (var i = 0; i < tuna.Length; i++)
            {
                tuna[i] = CreatureLab.Make("Tuna", from + new Vector3(i * 2.5f, 0, 0)).Get<Edible>()!;
                // Without a range to wander in, and deaf to the player, the tuna keep their places
                // in the row and can be compared.
                tuna[i].Get<AIGenericFish>()!.m_wanderRangeX = tuna[i].Get<AIGenericFish>()!.m_wanderRangeY = 0;
                tuna[i].Get<AIGenericFish>()!.m_playerReaction = AIGenericFish.PlayerReaction.ignore;
            }
            yield return Wait.Seconds(0.3f);
            tuna[1].OnLaserStun(4, true);
            tuna[2].OnFreeze(4);
            tuna[3].OnIgnite(4, null);
            tuna[4].OnMedusaStun(4, false);
            tuna[5].OnPoisonEnemy();
            tuna[0].OnStunHitStars(4);
            Templates.Make<StunStars>("GamePrefabs/Effects/StunStars", tuna[0].position)!.Init(4, tuna[0].Thing);
            yield return Wait.Seconds(6);
            // Some may not have lived through the six seconds, so only the living are killed. This
            // clears the row before the next six are made.
            foreach (var one in tuna) if (one.Alive()) SpawnerManager.KillObject(one.Thing, true);
        }
    }
}
