/// <summary>The root of the gameplay scenes.</summary>
public sealed partial class App : Component
{
    private static bool m_bPaused;
    private static SoundPlayer? ms_soundPlayer;

    public static SoundPlayer soundPlayer => ms_soundPlayer.OrNone() ?? (ms_soundPlayer = World.Find<SoundPlayer>()!);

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
