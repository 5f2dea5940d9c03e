namespace SharkTide.Content.creatures;

/// <summary>
/// Many meet at the surface, and all of them are in the plane of play. Each newcomer is seen a little farther behind it than the last one, so that
/// they pass beside each other and not through each other. Only the model moves.
/// </summary>
public sealed class Lane : Component
{
    private const int Count = 4;

    /// <summary>Units a second: who comes ashore does so little by little, but what is in a mouth is there at once.</summary>
    private const float Gliding = 1, Caught = 12;

    private static int arrivals;

    /// <summary>How far back the first lane is, and from there to the next.</summary>
    [Stored] public float Nearest, Apart = 0.3f;

    /// <summary>How far back it stays in a mouth, whose owner must be seen.</summary>
    [Stored] public float InMouth;

    /// <summary>It lies on the water: for an eye below it, that is higher up the farther away it is.</summary>
    [Stored] public bool Floats = true;

    /// <summary>On land there is no such room: there one is seen this far to his left.</summary>
    [Stored] public float Aside;

    [Stored] public Thing[] Models = [];

    private Vector3[] places = [];
    private Edible? edible;
    private AISwimmer? walker;
    private float own, back, lift;

    protected override void FirstFrame()
    {
        own = Nearest + Apart * (arrivals++ % Count);
        (edible, walker) = (Get<Edible>(), Get<AISwimmer>());
        places = Array.ConvertAll(Models, static model => model.LocalPosition);
        (back, lift) = (Wanted, Lift);
        Place();
    }

    protected override void Frame()
    {
        // Ice has closed round it where it was.
        if (edible is { IsFrozen: true }) return;
        var step = Clock.Delta * (IsCaught ? Caught : Gliding);
        (back, lift) = (Maths.MoveTowards(back, Wanted, step), Maths.MoveTowards(lift, Lift, 4 * step));
        Place();
    }

    private bool IsCaught => edible is { isDying: true } or { CauseOfDeath: Edible.DeathCause.Skewered };

    private float Wanted => IsCaught ? InMouth : walker is { mode: > AISwimmer.Mode.swim } ? Thing.Forward.Z * Aside : own;

    /// <summary>Who wades or walks is kept on the ground by his lowest point, which must not be lifted.</summary>
    private float Lift => Floats && !IsCaught && walker is null or { mode: AISwimmer.Mode.swim } ? 1 : 0;

    private void Place()
    {
        // Farther along the look of the eye it stays where it was in the picture, and there it is bitten.
        var (eye, at) = (GameCamera.position, Thing.Position);
        var rise = Floats ? lift * CrowdView.SteepnessFrom(eye, Stage.Globals.SeaSurface) : Slope(at.Y - eye.Y, eye);
        var aside = Vector3.Transform(back * new Vector3(Slope(at.X - eye.X, eye), rise, 1), Quaternion.Conjugate(Thing.Rotation));
        for (var i = 0; i < Models.Length; i++) if (Models[i].Alive()) Models[i].LocalPosition = places[i] + aside;
    }

    private static float Slope(float way, Vector3 eye) => eye.Z < 0 ? Math.Clamp(way / -eye.Z, -1, 1) : 0;
}
