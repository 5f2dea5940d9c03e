/// <summary>What is left to do when something blows up.</summary>
internal static class Debris
{
    public static Quaternion AnyRotation() => Maths.About(Dice.OnSphere(), Util.RandAngleDegrees());

    /// <summary>Throws pieces outwards from its rim.</summary>
    public static void Scatter(IBursting whole)
    {
        var (burst, middle) = (whole.Burst, whole.Thing.Position);
        var radius = whole.Thing.Get<Collider>()?.WorldBounds.Extents.X ?? 0;
        var scale = whole.Thing.Scale.X * burst.ExtraScale;
        for (var i = 0; i < burst.Number; i++)
        {
            var way = Util.RandOnUnitCircle();
            var piece = SpawnerManager.Spawn(burst.Piece, null, middle + way * radius, AnyRotation(), scale, -1);
            if (i < burst.WithBubbles) AddBubbles(piece);
            if (piece.Get<Body>() is not { } body) continue;
            body.Velocity = way * scale * Util.RandRange(burst.Speed.Min, burst.Speed.Max);
            body.AngularVelocity = Dice.OnSphere() * Util.RandRange(burst.Spin.Min, burst.Spin.Max);
        }
    }

    private static void AddBubbles(Thing piece)
    {
        var trail = piece.Add<AttachedParticleEmitter>();
        trail.ParticlesToEmit = ParticleManager.ID.batchedBubble;
        trail.UnderwaterOnly = true;
        trail.EmissionRate = 1;
    }

    /// <summary>Tells missions and the museum of an end that was no bite.</summary>
    public static void CountAsKilled(Thing thing, Edible.DeathCause cause)
    {
        var type = thing.Get<TypeAttributes>();
        ZELK.MissionSystem.MissionEventManager.Instance.FireKillEvent(type, cause);
        if (Deza._Instance.Alive()) Deza._Instance._MuseumManager.IncreaseTimesEaten(type);
    }

    /// <summary>Plays a copy of an effect at a place in the world, and lets it follow its owner from there.</summary>
    public static Thing Show(Thing effect, Vector3 at, Quaternion turned, Thing owner)
    {
        var made = Templates.Make(effect, at, turned);
        made.SetParent(owner, keepWorldPose: true);
        foreach (var view in made.GetAllBelow<ParticleView>()) if (!view.IsPlaying) view.Play();
        return made;
    }
}
