/// <summary>The root of the gameplay scenes.</summary>
public sealed partial class App : Component
{
    private static bool m_bPaused;

    public static bool paused
    {
        get => m_bPaused;
        set
        {
            m_bPaused = value;
            Clock.Scale = value ? 0 : 1;
        }
    }
}
