using SharkTide.Content.bodies.people;

namespace SharkTide.Content.creatures.people;

/// <summary>
/// Who aims turns there as a whole, and would lie on his back below a shark and stand on his head beside it. So pictures show him upright, and only
/// his arms aim.
/// </summary>
public sealed class UprightAim : PicturePose
{
    /// <summary>Degrees: how far he turns from the viewer to look aside, and the most by which he leans back or forth.</summary>
    private const float Aside = 65, Lean = 12;

    [Stored] public Thing Model = null!, ArmNear = null!, ArmFar = null!;

    private Edible? edible;

    public void Fit(Thing figure)
    {
        Model = figure;
        var bones = figure.Get<ClipPlayer>()!.Bones;
        (ArmNear, ArmFar) = (bones[PersonMaker.ArmNear], bones[PersonMaker.ArmFar]);
    }

    protected override void FirstFrame() => edible = Get<Edible>();

    protected override void Pose()
    {
        // In a mouth he lies as he is held.
        if (!Model.Alive() || edible is { isDying: true } or { CauseOfDeath: Edible.DeathCause.Skewered }) return;
        Keep(Model);
        Keep(ArmNear);
        Keep(ArmFar);
        var aim = Thing.Right;
        var rise = MathF.Asin(Math.Clamp(aim.Y, -1, 1)) * Maths.ToDegrees;
        var lean = Lean * aim.Y;
        var stance = Maths.About(Vector3.UnitY, 90 - Aside * Math.Clamp(2.5f * aim.X, -1, 1)) * Maths.About(Vector3.UnitZ, lean);
        Model.LocalRotation = Quaternion.Normalize(Quaternion.Conjugate(Thing.Rotation) * stance * Model.LocalRotation);
        var raised = Maths.About(Vector3.UnitZ, rise - lean);
        (ArmNear.LocalRotation, ArmFar.LocalRotation) = (raised * ArmNear.LocalRotation, raised * ArmFar.LocalRotation);
    }
}
