using System.Linq;

namespace SharkTide.Driver;

/// <summary>The texts that the player can read in this moment, and where they stand.</summary>
public static class Reading
{
    public readonly record struct Words(Label Label, Rect Place, Rect Window)
    {
        /// <summary>Nothing is cut off by the edge of a list or of the picture.</summary>
        public bool IsWhole => Place.And(Window) is var seen && seen.Width > Place.Width - 2 && seen.Height > Place.Height - 2;

        /// <summary>Where the text belongs, without the numbers that copies and tiles have.</summary>
        public string Name =>
            string.Join('/', Ancestors(Label.Thing).Take(3).Reverse().Select(static thing => thing.Name.Replace("(Clone)", "", StringComparison.Ordinal)));

        private static IEnumerable<Thing> Ancestors(Thing? thing) { for (; thing.Alive(); thing = thing.Parent) yield return thing; }
    }

    private const float Readable = 0.4f, Covers = 0.5f, LineAroundLetters = 0.17f;

    private static readonly List<Words> words = [];

    /// <summary>In the order in which they are painted.</summary>
    public static IReadOnlyList<Words> Now
    {
        get
        {
            words.Clear();
            foreach (var canvas in World.FindAll<Canvas>().Where(static canvas => canvas.Thing.Parent?.GetAbove<Canvas>() == null)
                .OrderBy(static canvas => canvas.Order))
            {
                if (canvas.Camera.OrNone() is not { On: false }) Read(canvas.Thing, 1, new Rect(0, 0, Interface.Size.X, Interface.Size.Y));
            }
            return words;
        }
    }

    private static void Read(Thing thing, float opacity, Rect window)
    {
        if (!thing.IsActive) return;
        if (thing.Get<Group>() is { On: true } group) opacity = group.IgnoresParents ? group.Opacity : opacity * group.Opacity;
        if (opacity < Readable) return;
        foreach (var component in thing.Components)
        {
            if (component is not Graphic { On: true } graphic || graphic.Colour.A * opacity < Readable) continue;
            if (graphic is Label label) Add(label, window);
            else if (!graphic.IsAdditive && graphic.Colour.A * opacity > Covers) Cover(graphic.Area.OnCanvas.And(window));
        }
        if (thing.Has<Mask>()) window = window.And(thing.Get<Area>()!.OnCanvas);
        foreach (var child in thing.Children) Read(child, opacity, window);
    }

    private static void Add(Label label, Rect window)
    {
        if (string.IsNullOrWhiteSpace(label.Text)) return;
        var written = label.Written;
        var (low, high) = (label.Area.ToCanvas(written.Low), label.Area.ToCanvas(written.High));
        // Lines have room above and below their letters.
        var edge = new Vector2(0, (high.Y - low.Y) / written.Height * label.ShownSize * LineAroundLetters);
        var place = Rect.Between(Vector2.Min(low, high) + edge, Vector2.Max(low, high) - edge);
        if (place.Touches(window)) words.Add(new Words(label, place, window));
    }

    /// <summary>A picture or a veil over them: those are not read.</summary>
    private static void Cover(Rect picture) =>
        words.RemoveAll(below => below.Place.And(picture) is var hidden && hidden.Width * hidden.Height > 0.6f * below.Place.Width * below.Place.Height);
}
