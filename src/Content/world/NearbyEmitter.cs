namespace SharkTide.Content.world;

/// <summary>Lets the particles of its object come only while the shark is near; or takes them along through a stretch of the sea.</summary>
internal sealed class NearbyEmitter : Component
{
    /// <summary>How near, from the middle of its object.</summary>
    public float Near = 55;

    private const float SeenAside = 0.5f;

    /// <summary>It comes from something afloat, which rises for the eye the further away it is.</summary>
    [Stored] public bool IsAfloat;

    private List<ParticleView> views = [];
    private Bounds? stretch;
    private bool wasNear;
    private Vector3 home;

    public void Follow(float from, float to, float[] depth) =>
        stretch = new Bounds(new Vector3(from, -depth[1], 0), new Vector3(to, -depth[0], 0));

    protected override void FirstFrame() => (views, home) = (Thing.GetAllBelow<ParticleView>(), Thing.Position);

    protected override void Frame()
    {
        if (GameLogic.player is not { } shark) return;
        if (IsAfloat) Thing.Position = home + new Vector3(0, home.Z * CrowdView.SteepnessFrom(GameCamera.position, Stage.Globals.SeaSurface), 0);
        var at = shark.position.XY();
        if (stretch is not { } box)
        {
            // From further behind the play one sees it from further away.
            var near = Near + home.Z * SeenAside;
            var isNear = Vector2.DistanceSquared(at, home.XY()) < near * near;
            if (isNear && !wasNear) Begin();
            else if (!isNear) Emit(false);
            wasNear = isNear;
            return;
        }
        var isInside = at == Vector2.Clamp(at, box.Low.XY(), box.High.XY());
        Emit(isInside);
        if (isInside) Thing.Position = at.XY0();
    }

    /// <summary>What comes into view has smoked for long.</summary>
    private void Begin()
    {
        Emit(true);
        foreach (var view in views) if (view.Count == 0) view.RunAhead();
    }

    private void Emit(bool now) { foreach (var view in views) view.Emits = now; }
}
