/// <summary>Moves the camera itself for a while.</summary>
public interface ICameraCustomControl
{
    void OnUpdate();
}
