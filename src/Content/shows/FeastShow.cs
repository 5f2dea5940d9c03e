namespace SharkTide.Content;

/// <summary>A shark that eats by itself: it follows the nearest fish, as a player would who has just sat down.</summary>
public static class FeastShow
{
    [Scene("FeastShow")]
    public static void Build()
    {
        CreatureLab.Build();
        new Thing("Hunter").Add<Hunter>();
    }
}

/// <summary>Steers the playing shark to the nearest thing that it may eat, and sprints for the last bit.</summary>
public sealed class Hunter : Component
{
    private const float NearEnoughToSprint = 9, BoostToBegin = 50, BoostToEnd = 5;

    protected override void Frame()
    {
        if (GameLogic.player.OrNone() is not { } shark) return;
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
