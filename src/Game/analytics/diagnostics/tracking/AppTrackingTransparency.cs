namespace Kelvane.Vantor.AppTrackingTransparency;

/// <summary>The publisher's way to the permission to track.</summary>
public sealed class AppTrackingTransparency
{
    /// <summary>A computer has no such question.</summary>
    private sealed class AlwaysGranted : ITrackingPermission
    {
        public AppTrackingTransparencyStatus Status => AppTrackingTransparencyStatus.Authorized;

        public void Request(Action<AppTrackingTransparencyStatus> answer) => answer(Status);
    }

    private static event Action<AppTrackingTransparencyStatus>? Finished;

    /// <summary>One event for all instances; any thread may subscribe.</summary>
    public event Action<AppTrackingTransparencyStatus> RequestFinished
    {
        add => Finished += value;
        remove => Finished -= value;
    }

    public static ITrackingPermission Platform { get; set; } = new AlwaysGranted();

    public bool PermissionNeverRequested => GetStatus() == AppTrackingTransparencyStatus.NotDetermined;

    public AppTrackingTransparencyStatus GetStatus() => Platform.Status;
    public void RequestAuthorization() => Platform.Request(static status => Finished?.Invoke(status));
}
