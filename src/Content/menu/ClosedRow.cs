namespace SharkTide.Content.menu;

/// <summary>
/// The sharks of the menu stand far apart, and their camera starts and stops at once, anew with each press. Pictures show the row closed up while it
/// passes: one comes as the other leaves. It takes up speed and loses it over the whole way, and a new way goes on as fast as the last one was.
/// </summary>
internal sealed class ClosedRow : PicturePose
{
    private const int Moments = 100;

    [Stored] public SharksCarouselManager? Sharks;

    private readonly List<float> row = [];
    private (float From, float To) way;
    private Curve glide = Curve.Constant(0);

    /// <summary>At which shark the picture is, or between which two.</summary>
    public float Place { get; private set; }

    protected override void AfterFrame()
    {
        if (!Sharks.Alive() || !Sharks.m_sharksCam.Alive()) return;
        var next = Sharks.IsScrolling ? (Sharks.m_sharksCamTween!.m_from.X, Sharks.m_sharksCamTween.m_to.X) : default;
        if (next != way) Begin(next);
        Place = At(Sharks.m_sharksCam.Position.X);
    }

    private void Begin((float From, float To) next)
    {
        var start = At(next.From);
        var speed = (start - At(next.From - (way.To - way.From) / Moments)) * Moments;
        glide = new Curve(new CurveKey(0, start, 0, speed), new CurveKey(1, next.To / SharksCarouselManager.SHARKS_OFFSET));
        way = next;
    }

    private float At(float camera) => way.From == way.To ? camera / SharksCarouselManager.SHARKS_OFFSET
        : glide.At((camera - way.From) / (way.To - way.From));

    protected override void Pose()
    {
        if (way.From == way.To || !Sharks.Alive() || !Sharks.m_sharksCam.Alive()) return;
        row.Clear();
        for (var i = 0; i < Sharks.GetSharksCount(); i++) row.Add(i == 0 ? 0 : row[^1] + (Away(i - 1) + Away(i)) / 2);
        var place = Math.Clamp(Place, 0, row.Count - 1);
        var last = (int)place;
        var middle = Maths.Lerp(row[last], row[Math.Min(last + 1, row.Count - 1)], place - last);
        for (var i = 0; i < row.Count; i++)
        {
            if (Sharks.GetMenuShark(Sharks.GetSharkType(i))?.m_model is not { } model) continue;
            Keep(model);
            model.Position = model.Position with { X = Sharks.m_sharksCam.Position.X + row[i] - middle };
        }

        // As far as its camera stands away, so wide is its picture.
        float Away(int index) => -Sharks.m_mainMenuCameraPos.GetPosition(Sharks.GetSharkType(index)).Z;
    }
}
