/// <summary>The pieces into which a crate, a bottle or an ornament bursts: they drift apart, spin and fade.</summary>
public static class Splinters
{
    public const int Count = 15;
    private const float LifeTime = 2, FadeTime = 1, Spread = 0.5f, Speed = 2, MostSpin = 150;

    public static void AllAtOnce(Thing[] templates, Vector3 at)
    {
        if (templates.Length == 0) return;
        var life = new AutoDeleter.SharedData(LifeTime, FadeTime);
        for (var i = 0; i < Count; i++) Throw(templates[i % templates.Length], at, life);
    }

    /// <summary>One a frame. What bursts is gone before the last one, so the particle manager sees to them.</summary>
    public static void OneByOne(Func<ParticleManager, Thing[]> pick, Vector3 at)
    {
        if (ParticleManager.Instance is { } manager && pick(manager) is { Length: > 0 } templates)
        {
            manager.StartRoutine(ThrowInTurn(templates, at));
        }
    }

    private static IEnumerator ThrowInTurn(Thing[] templates, Vector3 at)
    {
        var life = new AutoDeleter.SharedData(LifeTime, FadeTime);
        for (var i = 0; i < Count; i++)
        {
            Throw(templates[i % templates.Length], at, life);
            yield return null;
        }
    }

    private static void Throw(Thing template, Vector3 at, AutoDeleter.SharedData life)
    {
        var way = Dice.InsideSphere();
        var piece = SpawnerManager.Spawn(template, null, at + way.Unit() * Spread, Quaternion.Identity, 1, -1);
        piece.Add<AutoDeleter>().Initialize(life);
        var body = piece.Add<Body>();
        body.Velocity = way * Speed;
        body.AngularVelocity = Dice.OnSphere() * (Util.RandRange(-MostSpin, MostSpin) * Maths.ToRadians);
    }
}
