namespace SharkTide.Content;

/// <summary>
/// The picture of the game: a hungry shark over the reef. It is photographed once from our own bodies, for the first screen
/// and for the loading screen; without a window there is nothing to photograph, and nobody to look at it.
/// </summary>
internal static class KeyArt
{
    private const int Width = 1920, Height = 1080, StudioLayer = 31;

    private static Picture? picture;

    /// <summary>Fills the parent with the picture.</summary>
    public static RawPicture Show(Thing parent)
    {
        var view = Ui.Full(parent, "KeyArt").Thing.Add<RawPicture>();
        view.Colour = Colour.White;
        view.Thing.Add<Hanging>();
        return view;
    }

    private sealed class Hanging : Component
    {
        protected override void Wake() => Get<RawPicture>()!.Picture = picture ??= Window.IsOpen ? Photograph() : null;
    }

    private static Picture Photograph()
    {
        FreshStart.Once(static () => picture = null);
        var before = new HashSet<Thing>(World.Roots);
        var paper = Picture.Surface(Width, Height);
        World.Build(Pose);
        var stage = new List<Thing>();
        foreach (var root in World.Roots) if (!before.Contains(root)) stage.Add(root);
        foreach (var thing in stage) thing.SetLayerBelow(StudioLayer);
        var eye = stage.Find(static thing => thing.Name == "Eye")!.Get<Camera>()!;
        (eye.Target, eye.LayerMask) = (paper, Layers.Mask(StudioLayer));
        eye.DrawNow();
        foreach (var thing in stage) thing.RemoveNow();
        return paper;
    }

    private static void Pose()
    {
        var eye = new Thing("Eye", null, new Vector3(0, -6.2f, -14)) { LocalAngles = new Vector3(-4, 0, 0) };
        eye.Add<Camera>().FieldOfView = 40;
        ShowLand.Build();
        var shark = new Thing("shark", null, new Vector3(1.5f, -4.6f, -2)) { LocalScale = new Vector3(3), LocalAngles = new Vector3(0, 28, 8) };
        Bodies.Shark(shark, SharkLooks.Get("greatWhite"), "attack");
        var clips = shark.GetBelow<ClipPlayer>(withInactive: true)!;
        clips["attack"]!.NormalisedTime = 0.35f;
        clips.Sample();
    }
}
