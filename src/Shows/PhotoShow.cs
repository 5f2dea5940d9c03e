namespace SharkTide.Shows;

/// <summary>The main menu with the way into photo mode that this edition hides: P takes the shark in the middle there.</summary>
public sealed class PhotoShow : Component
{
    [Scene("PhotoShow")]
    public static void Build()
    {
        MenuShow.Build();
        new Thing("Photographer").Add<PhotoShow>();
    }

    protected override void Frame()
    {
        if (Input.IsDown(Key.P) && MenuManager.Instance.GetCurrentMenu is UIMenu_Main menu) menu.OnButton_Photo();
    }
}
