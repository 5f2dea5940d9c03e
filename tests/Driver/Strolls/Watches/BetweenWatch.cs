namespace SharkTide.Driver;

/// <summary>
/// On a graphics card most pictures lie between two frames. There, too, the shark keeps its bulk and what it wears, and nothing comes from where it
/// was before it was switched on.
/// </summary>
public sealed class BetweenWatch : Watch
{
    /// <summary>Of its volume. What turns by less than a right angle keeps more, and what is half round is a plate.</summary>
    private const float LeastBulk = 0.2f;

    /// <summary>Half way from one flank to the other hardly anything is left of a body's length. Who twirls about it keeps it.</summary>
    private const float LeastLength = 0.75f;

    private const float MostApart = 0.05f;

    /// <summary>The shark is looked at as seldom as on a computer whose pictures come late.</summary>
    private const int FramesOfLatePicture = 3;

    private readonly List<View> before = [];
    private SkinnedView? body;
    private int lookedAt;

    public override void Look() => Stage.Remembered += LookBetween;

    private void LookBetween(IReadOnlyList<View> views)
    {
        Stage.Remembered -= LookBetween;
        if (lookedAt != Clock.FrameCount - 1) body = null;
        else for (var i = 0; i < views.Count; i++) if (views[i].LagAt(0) != default) LookAtMoving(views[i], i);
        lookedAt = Clock.FrameCount;
        before.Clear();
        before.AddRange(views);
        if (Clock.FrameCount % FramesOfLatePicture == 0) LookAtShark();
    }

    private void LookAtMoving(View view, int place)
    {
        // Most have kept their place in the list.
        if ((place >= before.Count || before[place] != view) && !before.Contains(view))
            Complain($"Something flies in from where it was before it was switched on\n{NameOf(view)}");
        if (BulkAt(0.5f) < LeastBulk * MathF.Min(BulkAt(0), BulkAt(1))) Complain($"Something becomes a plate between two frames\n{NameOf(view)}");

        float BulkAt(float between) => MathF.Abs(view.PoseAt(between).GetDeterminant());
    }

    private static string NameOf(View view) => $"{view.Thing.Parent?.Name}/{view.Thing.Name}";

    private void LookAtShark()
    {
        var known = body;
        // A portal whirls it about, and as small as it comes out nobody sees how it turns.
        body = Moment.IsSwimming && GameLogic.player is { SharkCanMove: true } shark ? shark.Thing.GetBelow<SkinnedView>() : null;
        if (!body.Alive()) return;
        var length = LengthAt(0.5f) / MathF.Min(LengthAt(0), LengthAt(1));
        // Its bones are followed from now on.
        if (body != known) return;
        if (length < LeastLength) Complain($"The shark becomes thin between two frames\n{App.sharkStats.currentShark}, {length:0.00} of its length");
        foreach (var worn in GameLogic.player!.Thing.GetAllBelow<Accessory>())
        {
            // What was put on in this frame lies where it is now.
            if (worn.Get<MeshView>() is not { } view || view.LagAt(0) == default || GapTo(view) is var gap && gap < MostApart) continue;
            Complain($"The shark parts from what it wears between two frames\n{App.sharkStats.currentShark}, {worn.Thing.Name}, {gap:0.00}");
        }
    }

    private float LengthAt(float between) => Vector3.TransformNormal(Vector3.UnitX, body!.BoneAt(0, between)).Length();

    /// <summary>From where the bone that carries it would take it to where it is drawn.</summary>
    private float GapTo(View worn)
    {
        var bone = -1;
        for (var thing = worn.Thing; thing.Alive() && bone < 0; thing = thing.Parent) bone = Array.IndexOf(body!.Bones, thing);
        if (bone < 0 || !Matrix4x4.Invert(body!.BoneAt(bone, 1), out var back)) return 0;
        return Vector3.Distance(worn.PoseAt(0.5f).Translation, Vector3.Transform(worn.PoseAt(1).Translation, back * body.BoneAt(bone, 0.5f)));
    }
}
