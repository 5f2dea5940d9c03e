/// <summary>The camera of a run.</summary>
public sealed partial class GameCamera : Component
{
    public enum State { ahead, playerFixed, distributed, megaBreach, intro, cinematic, cinematicPaused }

    /// <summary>What of the plane of play is in view.</summary>
    public FastBounds2D ScreenWorldBounds;

    public State m_state;

    public Camera? NorvCamera => Get<Camera>();

    /// <summary>Short pieces of music that celebrate something play here.</summary>
    public SoundSource? jingleSource => Get<SoundSource>();

    public void ApplyCameraShake(float amount) { }
    public bool IsOnScreen2D(Vector3 position) => ScreenWorldBounds.Contains(position);
    public bool IsOnScreen3D(Vector3 position) => IsOnScreen2D(position);
}
