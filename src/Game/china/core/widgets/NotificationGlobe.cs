namespace QZM;

/// <summary>Puts a red bubble with a short text on its object.</summary>
public sealed class NotificationGlobe : Component
{
    private Label info = null!;

    public string text { get => info.Text; set => info.Text = value; }

    protected override void Wake()
    {
        var globe = Templates.Make("UIPrefabs/Notifications/NotificationGlobe", under: Thing)!;
        globe.LocalPosition = Vector3.Zero;
        info = globe.GetBelow<Label>(withInactive: true)!;
    }
}
