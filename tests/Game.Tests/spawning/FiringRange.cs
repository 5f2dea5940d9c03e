using SharkTide.Content.spawning;

namespace SharkTide.GameTests;

/// <summary>A shark at rest that is neither hungry nor spared as a beginner, and things to shoot and blow up around it.</summary>
public abstract class FiringRange : SharkGame
{
    protected static readonly Vector3 Home = new(0, -10, 0), Afar = new(-32, -8, 0);

    protected ZELK.Player shark = null!;

    protected float Lost => shark.healthPowerMax - shark.healthPower;

    protected void Begin(SharkType type = SharkType.reef, Action? before = null)
    {
        shark = Swim(type, Home.X, Home.Y, before);
        (shark.m_easyStartDamageMultiplier, shark.m_easyStartHealthDrainMultiplier, shark.m_incomingDamageScale) = (1, 0, 1);
        shark.healthPower = shark.healthPowerMax;
    }

    protected static Thing Put(string name, Vector3 at) =>
        SpawnerManager.Spawn(Templates.Get("creatures/" + name)!, null, at, Quaternion.Identity, 1, -1);

    /// <summary>A creature that stays where it is.</summary>
    protected static Edible Sitting(string name, Vector3 at)
    {
        var made = Put(name, at);
        Frames(1);
        made.Get<AI>()!.On = made.Get<MovementControl>()!.On = false;
        made.Get<Body>()!.Velocity = Vector3.Zero;
        return made.Get<Edible>()!;
    }

    protected static T Made<T>(string shot, Vector3 at) where T : Projectile =>
        SpawnerManager.Spawn(Shots.Get(shot), null, at, Quaternion.Identity, 1, -1).Get<T>()!;

    protected static Projectile Fire(string name, Vector3 from, Vector3 to, bool byPlayer = false)
    {
        var shot = Made<Projectile>(name, from);
        shot.Thing.Rotation = Shooting.Along(to - from);
        shot.Init((to - from).Unit() * 15, 12, byPlayer);
        return shot;
    }

    /// <summary>All of a kind that exist in any of the next frames, in the order in which they come.</summary>
    protected static List<T> Watch<T>(float seconds) where T : Component
    {
        var seen = new List<T>();
        for (var i = 0; i < seconds * 30; i++)
        {
            Frames(1);
            foreach (var one in World.FindAll<T>()) if (!seen.Contains(one)) seen.Add(one);
        }
        return seen;
    }
}
