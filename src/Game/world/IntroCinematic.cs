/// <summary>The opening shot of a run: says where the camera stands.</summary>
public sealed partial class IntroCinematic : Component
{
    public Vector3 OutputPosition { get; private set; }
    public Quaternion OutputRotation { get; private set; } = Quaternion.Identity;
}
