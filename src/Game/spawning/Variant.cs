/// <summary>Gives its object one of several looks.</summary>
public sealed class Variant : Component
{
    public enum PickType { random, fromSpawner }

    [Stored] public Thing?[] m_variants = [];
    [Stored] public PickType m_pickType;

    private AutoDeleter? m_autoDeleter;

    /// <summary>Which look its place has chosen; -1 for none.</summary>
    public int SpecialSpawnVariant { get; set; } = -1;

    public float OverrideScale { get; set; } = 1;

    /// <summary>Where no place chooses, chance does.</summary>
    public void InitHyperSpace() => m_pickType = PickType.random;

    /// <summary>
    /// The look is chosen only now because Spawn sets SpecialSpawnVariant and OverrideScale after
    /// the object has been made. An empty entry in the list puts nothing on, yet the AutoDeleter is
    /// still switched on.
    /// </summary>
    protected override void FirstFrame()
    {
        if (m_variants is not { Length: > 0 }) return;
        if (m_variants[Choice()].OrNone() is { } chosen) PutOn(chosen);
        m_autoDeleter = Get<AutoDeleter>();
        if (m_autoDeleter.Alive()) m_autoDeleter.On = true;
    }

    /// <summary>
    /// Clamping keeps a place's choice inside the list: of three looks, 7 gives the last (2), and
    /// -1 gives the first (0).
    /// </summary>
    private int Choice() => m_pickType == PickType.random
        ? Util.RandRange(0, m_variants.Length - 1)
        : Math.Clamp(SpecialSpawnVariant, 0, m_variants.Length - 1);

    private void PutOn(Thing template)
    {
        var model = Templates.Make(template, Thing.Position, Thing.Rotation);
        model.LocalScale = template.LocalScale * OverrideScale;
        model.SetParent(Thing, keepWorldPose: true);
        if (Thing.GetAbove<SphereCollider>() is not { } ball || model.GetBelow<MeshView>() is not { } view) return;
        // Half the width is a radius in the world, and the division turns it into the ball's own
        // scale. A model 6 wide under a ball scaled by 2 needs 3 / 2 = 1.5: a radius of 1 grows to
        // that, a radius of 2 stays.
        ball.Radius = MathF.Max(ball.Radius, view.Bounds.Size.X * 0.5f / ball.Thing.LocalScale.X);
    }
}
