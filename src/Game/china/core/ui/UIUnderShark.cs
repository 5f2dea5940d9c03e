namespace QZM;

/// <summary>A canvas between the menu's sea and its sharks. It is there only while something stands on it.</summary>
public sealed class UIUnderShark : QZMMonoSingleton<UIUnderShark>
{
    [Stored] public Thing canvas = null!;
    [Stored] public Camera cameraUI = null!;

    public void init(Thing parent)
    {
        Thing.Parent = parent;
        Thing.On = false;
    }

    /// <summary>The widget stays where it is seen.</summary>
    public void add(Thing child)
    {
        child.SetParent(canvas, keepWorldPose: true);
        if (!Thing.On) Thing.On = cameraUI.On = true;
    }

    public void delete(Thing? child)
    {
        if (child.Alive())
        {
            child.Parent = null;
            child.Remove();
        }
        if (Thing.On && canvas.Children.Count == 0) Thing.On = cameraUI.On = false;
    }
}
