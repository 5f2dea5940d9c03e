/// <summary>It spreads its wings while it is in the air.</summary>
public class AIFlyingFish : AILeaper
{
    public enum Mode { none, swim, fly }

    [Stored] public string m_modelNameSwim = "", m_modelNameFly = "";

    private Thing m_objSwim = null!, m_objFly = null!;
    private Mode m_mode;

    protected override void FirstFrame()
    {
        (m_objSwim, m_objFly) = (Thing.Child(m_modelNameSwim)!, Thing.Child(m_modelNameFly)!);
        base.FirstFrame();
        SetMode(Mode.swim);
    }

    protected override void Frame()
    {
        base.Frame();
        // Height 0 is the surface: at 0.5 the flying model shows, at exactly 0 still the swimming
        // one. It is read after the base frame has run.
        SetMode(Thing.Position.Y > 0 ? Mode.fly : Mode.swim);
    }

    private void SetMode(Mode mode)
    {
        // The mode starts as none, so the call from FirstFrame gets through and leaves one model
        // on. Later calls stop here until the fish crosses the surface.
        if (mode == m_mode) return;
        m_mode = mode;
        ZELK.ZELKUtilities.PurposefullySetActiveRecursively(m_objSwim, mode == Mode.swim);
        ZELK.ZELKUtilities.PurposefullySetActiveRecursively(m_objFly, mode == Mode.fly);
    }
}
