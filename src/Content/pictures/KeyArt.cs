/*
 * Stages a reef scene in the world, photographs it into a texture, removes it again, and shows the
 * result on a full-size view that slowly grows. Show adds the view and then Hanging, whose Wake
 * takes the photograph or reuses the earlier one. Photograph lets Pose build the scene, keeps it
 * apart on a layer of its own, and freezes the shark in mid-attack before the camera draws. Pose
 * must create roots named "shark" and "Eye", because Photograph finds them by name.
 */
using SharkTide.Content.bodies;
using SharkTide.Content.bodies.sharks;
using SharkTide.Content.world;

namespace SharkTide.Content.pictures;

/// <summary>
/// The picture of the game: a hungry shark over the reef. It is photographed once from our own bodies, for the first screen
/// and for the loading screen; without a window there is nothing to photograph, and nobody to look at it.
/// </summary>
internal static class KeyArt
{
    private const int Width = 1920, Height = 1080, StudioLayer = 31;
    private const float MomentOfBite = 0.3f;

    private static Picture? picture;

    /// <summary>Fills the parent with the picture.</summary>
    public static RawPicture Show(Thing parent)
    {
        var view = Ui.Full(parent, "KeyArt").Thing.Add<RawPicture>();
        view.Colour = Colour.White;
        // Added after the view, because Wake looks the view up on the same Thing.
        view.Thing.Add<Hanging>();
        return view;
    }

    /// <summary>Comes nearer slowly, so that nobody takes the game for frozen.</summary>
    private sealed class Hanging : Component
    {
        private const float Growth = 0.08f, Seconds = 8;

        private float time;

        protected override void Frame()
        {
            time += Clock.RealDelta;
            // Nears 1.08 ever more slowly without passing it: after 8 seconds the scale is 1 +
            // 0.08 * 0.63, about 1.05.
            Thing.LocalScale = new Vector3(1 + Growth * (1 - MathF.Exp(-time / Seconds)));
        }

        /// <summary>
        /// The picture is static and so shared by later views. Without a window it stays null, and
        /// the next Wake tries again.
        /// </summary>
        protected override void Wake() => Get<RawPicture>()!.Picture = picture ??= Window.IsOpen ? Photograph() : null;
    }

    private static Picture Photograph()
    {
        // Remembers what stood in the world before, so that the roots which are new after the
        // build can be told apart and removed without touching the rest.
        var before = new HashSet<Thing>(World.Roots);
        var paper = Picture.Surface(Width, Height);
        World.Build(Pose);
        var stage = new List<Thing>();
        foreach (var root in World.Roots) if (!before.Contains(root)) stage.Add(root);
        // Has to come before the drawing: the camera sees only this layer, so anything left on
        // another would be missing from the picture.
        foreach (var thing in stage) thing.SetLayerBelow(StudioLayer);
        var shark = stage.Find(static thing => thing.Name == "shark")!.GetBelow<ClipPlayer>()!;
        shark.Play("attack")!.NormalisedTime = MomentOfBite;
        // Puts the body into the pose of the moment just set; no frame passes before the camera
        // draws.
        shark.Sample();
        var eye = stage.Find(static thing => thing.Name == "Eye")!.Get<Camera>()!;
        (eye.Target, eye.LayerMask) = (paper, Layers.Mask(StudioLayer));
        eye.DrawNow();
        paper.EndDrawing();
        // Removed from the copied list, after the drawing is done, so the roots are not changed
        // while they are being gone through.
        foreach (var thing in stage) thing.RemoveNow();
        return paper;
    }

    private static void Pose()
    {
        var eye = new Thing("Eye", null, new Vector3(0, -5.9f, -15)) { LocalAngles = new Vector3(-3, 0, 0) };
        eye.Add<Camera>().FieldOfView = 38;
        SmallReef.Build();
        var shark = new Thing("shark", null, new Vector3(3.2f, -5, -3.9f));
        (shark.LocalScale, shark.LocalAngles) = (new Vector3(2.25f), new Vector3(0, 138, 12));
        Bodies.Shark(shark, SharkLooks.Get("greatWhite"));
        // A fixed seed, so the shoal comes out the same each time. A sardine uses eight numbers,
        // two for each call of Around, and one more call would shift the fish after it.
        var random = new Random(5);
        // The sum of two random numbers less 1 lies between -1 and 1 and is mostly near 0, so the
        // shoal is dense in the middle and thin at its edges.
        float Around(float spread) => (random.NextSingle() + random.NextSingle() - 1) * spread;
        for (var i = 0; i < 26; i++)
        {
            Fish("sardine", new Vector3(-2.1f + Around(2.6f), -7.3f + Around(1), -4 + Around(1.6f)), 168 + Around(22), 1.2f);
        }
        Fish("clownFish", new Vector3(-5.4f, -8, -4), 160, 1.6f);
        Fish("clownFish", new Vector3(-6.2f, -8.5f, -3.4f), 172, 1.4f);
        Fish("turtle", new Vector3(-7.6f, -6.2f, 1), 12, 1.3f);
    }

    private static void Fish(string kind, Vector3 at, float turned, float size) =>
        Bodies.Fish(new Thing(kind, null, at) { LocalScale = new Vector3(size), LocalAngles = new Vector3(0, turned, 0) }, kind);
}
