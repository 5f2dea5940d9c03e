/// <summary>The rig carries the camera. It moves with the bodies, so that shark and camera never tremble against each other.</summary>
public sealed partial class GameCamera
{
    /// <summary>The picture shows nothing above it.</summary>
    public const float Ceiling = 100;

    private const float MostSpeedFactor = 15;
    private const float MegaBreachFactor = 2, BossFactor = 0.25f, RecoveryPerSecond = 0.1f;
    private const float WidthPulls = 0.4f, MostWidth = 0.65f, HeightPulls = 0.3f, MostHeight = 0.55f, PullBack = 40;

    /// <summary>At the top lie the displays, and nobody may stick the nose beneath them.</summary>
    private const float HeightPullsUp = 0.1f, MostHeightUp = 0.38f;

    /// <summary>It follows no higher: a shark that flies up there is among the displays for a moment.</summary>
    public bool IsAtCeiling => m_transform.Position.Y + m_screenWorldBounds.h * 0.5f > Ceiling - 1;

    private void MakeRig()
    {
        var rig = new Thing("Game_Camera_Parent");
        m_rigidBody = rig.Add<Body>();
        (m_rigidBody.FreezeRotation, m_rigidBody.FastCollisions) = (Axes.All, true);
        m_transform.Parent = rig;
    }

    protected override void PhysicsStep()
    {
        if (!m_rigidBody.Alive() || m_rigidBody.Kinematic) return;
        var from = m_rigidBody.Thing.Position;
        var way = KeepInWorld(m_overrideDesiredPosition ?? Goal(from), from) - from;
        var length = way.Length();
        if (IsInHyperspace) way.Y = 0;
        m_persistentVelocityScale = m_state switch
        {
            State.megaBreach => MegaBreachFactor,
            State.distributed => BossFactor,
            _ => Maths.Lerp(m_persistentVelocityScale, 1, Clock.Delta * RecoveryPerSecond),
        };
        m_rigidBody.Velocity = TakeAlong(way * (m_persistentVelocityScale * MathF.Min(length, MostSpeedFactor)), from);
    }

    /// <summary>
    /// A boss makes it glide slowly. A shark that sprints away from him would leave the picture, so from its middle on it pulls the rig along.
    /// By its nose: a grown one is so long that its head would be gone while its middle is still well in view.
    /// </summary>
    private Vector3 TakeAlong(Vector3 velocity, Vector3 from)
    {
        if (m_state is not (State.ahead or State.distributed or State.playerFixed) || m_overrideDesiredPosition != null) return velocity;
        if (IsInHyperspace || !m_target.Alive() || !m_targetRigidbody.Alive()) return velocity;
        var nose = GameLogic.player?.mouthPoint ?? m_target;
        var (way, shark) = (KeepInWorld(nose.Position, from) - from, TargetVelocity);
        velocity.X = Pulled(velocity.X, shark.X, way.X / (m_screenWorldBounds.w * 0.5f), WidthPulls, MostWidth);
        var (pulls, most) = way.Y > 0 ? (HeightPullsUp, MostHeightUp) : (HeightPulls, MostHeight);
        velocity.Y = Pulled(velocity.Y, shark.Y, way.Y / (m_screenWorldBounds.h * 0.5f), pulls, most);
        return velocity;
    }

    /// <summary>How far off the shark is counts from the middle of the picture, 0, to its edge, 1.</summary>
    private static float Pulled(float speed, float shark, float off, float from, float most)
    {
        var far = MathF.Abs(off);
        var needed = shark + MathF.Sign(off) * MathF.Max(far - most, 0) * PullBack;
        var pulled = Maths.Lerp(speed, needed, Maths.Between(from, most, far));
        return off > 0 ? MathF.Max(speed, pulled) : MathF.Min(speed, pulled);
    }

    /// <summary>
    /// There are more steps than frames, and not equally many in each. So the goal goes on with the shark from step to step, or the
    /// picture would tremble.
    /// </summary>
    private Vector3 Goal(Vector3 from)
    {
        if (m_state == State.intro || !m_target.Alive()) return m_updatedPos;
        var goal = m_updatedPos + m_target.Position - m_targetPosition;
        return goal.WithZ(Maths.Lerp(from.Z, m_updatedPos.Z, m_zoomShare));
    }

    /// <summary>The view never rises above the sky, nor leaves the box of its area.</summary>
    private Vector3 KeepInWorld(Vector3 goal, Vector3 from)
    {
        var (halfWidth, halfHeight) = (m_screenWorldBounds.w * 0.5f, m_screenWorldBounds.h * 0.5f);
        goal.Y = MathF.Min(goal.Y, Ceiling - halfHeight);
        if (!App.gameLogic.Alive() || App.gameLogic.CurrentClampBounds is not { } box || !box.Contains(from)) return goal;
        goal.X = MathF.Min(MathF.Max(goal.X, box.Low.X + halfWidth), box.High.X - halfWidth);
        if (App.gameLogic.CurrentClampBoundsClampsFloor) goal.Y = MathF.Max(goal.Y, box.Low.Y + halfHeight);
        return goal;
    }
}
