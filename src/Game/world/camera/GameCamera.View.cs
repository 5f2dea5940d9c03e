/// <summary>What the camera shows, and questions about it.</summary>
public sealed partial class GameCamera
{
    /// <summary>Shakes by so many units and calms down by one a second. A weaker shake changes nothing.</summary>
    public void ApplyCameraShake(float amount)
    {
        if (!IsInHyperspace) m_cameraShake = MathF.Max(m_cameraShake, amount);
    }

    /// <summary>Puts the camera on its rig and publishes what it sees from there.</summary>
    private void Apply()
    {
        m_cameraShake = MathF.Max(m_cameraShake - Clock.Delta, 0);
        // Without a shark to follow it stays where the scene has put it.
        if (m_state == State.intro || !m_firstTime && m_state is not (State.cinematic or State.cinematicPaused))
        {
            m_transform.LocalPosition = m_cameraShake > 0 ? Dice.InsideSphere() * m_cameraShake : Vector3.Zero;
            m_transform.Rotation = m_updatedRot;
        }
        m_norvCamera.Planes().CopyTo(m_frustumPlanes);
        position = m_transform.Position;
        positionX = position.X;
        positionY = position.Y;
        positionZ = position.Z;
        MeasureAt(-positionZ, m_screenWorldBounds, m_keepAliveWorldBounds, m_keepAliveBoundsScale);
        MeasureAt(BackgroundDepth - positionZ, m_screenBackgroundBounds, m_keepAliveBackgroundBounds, m_keepAliveBoundsScale * BackgroundKeepAliveShare);
    }

    private void MeasureAt(float distance, FastBounds2D screen, FastBounds2D keepAlive, float scale)
    {
        screen.SetMinMax(m_norvCamera.ViewToWorld(new Vector3(0, 0, distance)), m_norvCamera.ViewToWorld(new Vector3(1, 1, distance)));
        keepAlive.Set(screen);
        keepAlive.ApplyScale(scale);
    }

    // ---- questions

    public bool IsOnScreen2D(Vector3 point) => m_screenWorldBounds.Contains(point);
    public bool IsOnScreen2D(FastBounds2D box) => m_screenWorldBounds.Intersects(box);
    public bool IsInCullingBounds2D(Vector3 point) => m_keepAliveWorldBounds.Contains(point);
    public bool IsInCullingBounds2D(FastBounds2D box) => m_keepAliveWorldBounds.Intersects(box);
    public bool IsOnScreen3D(Vector3 point) => IsVisible(new Bounds(point, point));
    public bool IsOnScreen3D(Bounds box) => IsVisible(box);

    /// <summary>A part of the box may be in the picture.</summary>
    public bool IsVisible(Bounds box)
    {
        foreach (var plane in m_frustumPlanes)
        {
            var inmost = new Vector3(plane.X > 0 ? box.High.X : box.Low.X, plane.Y > 0 ? box.High.Y : box.Low.Y, plane.Z > 0 ? box.High.Z : box.Low.Z);
            if (Side(plane, inmost) < 0) return false;
        }
        return true;
    }

    /// <summary>All of the box is in the picture, as it would stand in the plane of play.</summary>
    public bool IsContained(Bounds box) => IsInside(box.Low.X, box.High.Y) && IsInside(box.Low.X, box.Low.Y)
        && IsInside(box.High.X, box.High.Y) && IsInside(box.High.X, box.Low.Y);

    private bool IsInside(float x, float y)
    {
        foreach (var plane in m_frustumPlanes) if (Side(plane, new Vector3(x, y, 0)) <= 0) return false;
        return true;
    }

    private static float Side(Vector4 plane, Vector3 point) => plane.X * point.X + plane.Y * point.Y + plane.Z * point.Z + plane.W;
}
