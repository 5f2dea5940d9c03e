/// <summary>What machines that are broken, not eaten, have in common.</summary>
internal static class Wrecking
{
    public static void Pay(ZELK.Player shark, Thing broken, Vector3 at, int points, int health)
    {
        if (points > 0 || health > 0) shark.AwardPointsHealthBoostCoinsGemsGrowth(points, health, 0, 0, 0, 0);
        var kills = new KillAccumulator(at, 0, false);
        kills.ProcessNonEdibleKill(broken, points);
        kills.ProcessKills(true);
    }

    /// <summary>Sends a piece on its way, tumbling by up to so many degrees a second.</summary>
    public static void Throw(Thing piece, Vector3 velocity, float leastSpin, float mostSpin)
    {
        var body = piece.GetOrAdd<Body>();
        body.Velocity = velocity;
        body.AngularVelocity = Dice.OnSphere() * (Util.RandRange(leastSpin, mostSpin) * Maths.ToRadians);
    }
}
