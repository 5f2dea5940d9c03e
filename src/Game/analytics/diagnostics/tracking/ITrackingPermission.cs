namespace Kelvane.Vantor.AppTrackingTransparency;

/// <summary>The system's own question whether the player may be tracked. It remembers the answer.</summary>
public interface ITrackingPermission
{
    AppTrackingTransparencyStatus Status { get; }

    void Request(Action<AppTrackingTransparencyStatus> answer);
}
