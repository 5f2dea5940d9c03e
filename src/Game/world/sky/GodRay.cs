/// <summary>
/// One shaft of sunlight under the surface. When the camera has left it behind it comes again ahead, so that a few of them fill
/// the sea.
/// </summary>
public sealed class GodRay : Component
{
    /// <summary>
    /// Stays null when the object has no MeshView; FirstFrame then leaves early and Frame does
    /// nothing.
    /// </summary>
    private MeshView? m_renderer;
    private Vector3 _Position;
    private float _YMin;
    /// <summary>
    /// waitUntilOnScreen is set when the shaft has been placed and cleared once it touches the
    /// screen, so one that has not been seen yet is not moved again. forceReposition starts true,
    /// which gives the first placement in a run the whole width of the screen.
    /// </summary>
    private bool _Culled, waitUntilOnScreen, forceReposition = true;
    private readonly FastBounds2D godrayBounds = new();

    protected override void FirstFrame()
    {
        m_renderer = Get<MeshView>();
        if (!m_renderer.Alive()) return;
        // The scene stands before the run begins.
        m_renderer.Mesh = Build(IsInGame || Deza._Instance.Alive() && Deza._FlowManager.State == FlowManager.EState.LoadingGame);
        _Position = Thing.Position;
        var box = m_renderer.Bounds;
        // Measured once and kept: Reposition changes only X, so the lower edge stays at this
        // height.
        _YMin = box.Low.Y;
        godrayBounds.SetMinMax(box.Low, box.High);
    }

    private static bool IsInGame => Deza._Instance.Alive() && Deza._FlowManager.State == FlowManager.EState.InGame;

    private static Mesh Build(bool isInGame)
    {
        var length = Dice.Between(0, 5) + 10;
        var (z, width) = isInGame ? (Dice.Between(1, 15), 1f) : (0f, 1.75f);
        // In the run half lies between 0.5 and 1, so the shaft is 1 to 2 wide; otherwise it is
        // 1.75 to 3.5 wide.
        var half = Dice.Between(width, 2 * width) * 0.5f;
        var tone = new Colour(Dice.Value, 0, 0);
        var maker = new MeshMaker();
        // Both lower corners lie 1 further to the right than the upper ones, so the shaft leans
        // but keeps its width. With half at 0.5 the top runs from -0.5 to 0.5 and the foot from
        // 0.5 to 1.5.
        maker.Quad(maker.Corner(new Vector3(-half, 0, z), tone, Vector2.Zero),
            maker.Corner(new Vector3(half, 0, z), tone, Vector2.UnitX),
            maker.Corner(new Vector3(half + 1, -length, z), tone, Vector2.One),
                maker.Corner(new Vector3(1 - half, -length, z), tone, Vector2.UnitY));
        return maker.Build("shaft of light");
    }

    protected override void Frame()
    {
        if (App.paused || GameCamera.screenWorldBoundsFast is not { } screen || !m_renderer.Alive()) return;
        // Out of sight by height: the shaft's foot is above the screen, or the whole screen is
        // higher than 1.
        if (_YMin > screen.y1 || screen.y0 > 1)
        {
            if (!_Culled) (m_renderer.Visible, waitUntilOnScreen, forceReposition, _Culled) = (false, false, true, true);
            return;
        }
        if (_Culled) (m_renderer.Visible, _Culled) = (true, false);
        // Outside the run the shaft is shown and hidden by height but stays where the scene put
        // it.
        if (!IsInGame || GameLogic.gameCamera is not { } camera) return;
        if (!forceReposition)
        {
            if (godrayBounds.Intersects(camera.KeepAliveWorldBounds))
            {
                if (godrayBounds.Intersects(camera.ScreenWorldBounds)) waitUntilOnScreen = false;
                return;
            }
            if (waitUntilOnScreen) return;
        }
        Reposition(camera);
    }

    private void Reposition(GameCamera camera)
    {
        var (screen, alive) = (camera.ScreenWorldBounds, camera.KeepAliveWorldBounds);
        var speed = camera.RigidBody is { } rig ? rig.Velocity.X : 0;
        // A forced placement may land in plain view. Otherwise X falls in the margin between the
        // screen's edge and the keep-alive edge, on the side the camera moves towards; a camera at
        // rest or without a body counts as moving left.
        _Position.X = forceReposition ? Dice.Between(screen.x0, screen.x1)
            : speed > 0 ? Dice.Between(screen.x1, alive.x1) : Dice.Between(alive.x0, screen.x0);
        Thing.Teleport(_Position);
        godrayBounds.UpdateCentre(_Position);
        (waitUntilOnScreen, forceReposition) = (true, false);
    }
}
