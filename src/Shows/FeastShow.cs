namespace SharkTide.Shows;

/// <summary>
/// A shark that eats by itself: it follows the nearest fish, as a player would who has just sat down. Keys do it good and harm:
/// H a hit, I ice, P poison, B fire, L lightning, M the moon shield, G a gold rush, U a level, K death, R back to life.
/// </summary>
public static class FeastShow
{
    [Scene("FeastShow")]
    public static void Build()
    {
        CreatureLab.Build();
        new Thing("Hunter").Add<Hunter>();
        new Thing("Fate").Add<Fate>();
    }

    /// <summary>Only what the keys do, with a shark that waits for it.</summary>
    [Scene("HarmShow")]
    public static void BuildHarm()
    {
        SwimLab.Build();
        new Thing("Fate").Add<Fate>();
    }
}

/// <summary>Steers the playing shark to the nearest thing that it may eat, and sprints for the last bit.</summary>
public sealed class Hunter : Component
{
    private const float NearEnoughToSprint = 9, BoostToBegin = 50, BoostToEnd = 5;

    /// <summary>"place shows/Hunter 0 0" lets the shark of any run eat by itself.</summary>
    [Template("shows/Hunter")]
    private static void Build(Thing root) => root.Add<Hunter>();

    protected override void Frame()
    {
        if (GameLogic.player is not { } shark) return;
        var (way, distance) = FindPrey(shark);
        Input.IsScripted = true;
        Input.Set(Stick.LeftX, way.X);
        Input.Set(Stick.LeftY, way.Y);
        Input.Set(Key.Space, distance < NearEnoughToSprint && shark.boostPower > (shark.isBoosting ? BoostToEnd : BoostToBegin));
    }

    private static (Vector2 way, float distance) FindPrey(ZELK.Player shark)
    {
        var (best, distance) = (Vector2.Zero, float.MaxValue);
        foreach (var edible in World.FindAll<Edible>())
        {
            var gap = (edible.Thing.Position - shark.mouthPoint.Position).XY();
            if (edible.isDying || edible.Thing.Position.Z > 1 || edible.m_minSharkType > shark.SharkType || gap.Length() >= distance) continue;
            (best, distance) = (gap, gap.Length());
        }
        return (distance > 0.01f ? best / distance : best, distance);
    }
}

/// <summary>One key for everything that can happen to a shark.</summary>
internal sealed class Fate : Component
{
    protected override void Frame()
    {
        if (GameLogic.player is not { } shark) return;
        if (Input.IsDown(Key.H)) shark.OnAttackDamage(10, null, ZELK.Player.DamageBlood.medium, true);
        if (Input.IsDown(Key.I)) shark.OnIceTouch(2, 4, new Colour(0, 0, 1), null, true, "");
        if (Input.IsDown(Key.P)) shark.OnPoisonTouch(3, 4, new Colour(0.4f, 1, 0.2f), null);
        if (Input.IsDown(Key.B)) shark.TryIgniteForSeconds("lab", 3, 4);
        if (Input.IsDown(Key.L)) shark.TryShockForSeconds("lab", 3, 4);
        if (Input.IsDown(Key.M)) shark.ActivateMoonShield();
        if (Input.IsDown(Key.G)) GameLogic.playerScore += App.sharkStats.CurrentStats.goldRushPointsBarrier;
        if (Input.IsDown(Key.U)) shark.OnLevelUp(2);
        if (Input.IsDown(Key.K)) shark.healthPower = 0;
        if (Input.IsDown(Key.R) && shark.isDead) shark.ComeBackToLife(false);
    }
}
