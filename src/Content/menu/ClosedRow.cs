namespace SharkTide.Content.menu;

/// <summary>The sharks of the menu stand far apart. While the camera passes them, pictures show them closer: one comes as the other leaves.</summary>
internal sealed class ClosedRow : PicturePose
{
    [Stored] public SharksCarouselManager? Sharks;

    private readonly List<float> row = [];

    protected override void Pose()
    {
        if (Sharks.OrNone() is not { IsScrolling: true } sharks || !sharks.m_sharksCam.Alive()) return;
        row.Clear();
        for (var i = 0; i < sharks.GetSharksCount(); i++) row.Add(i == 0 ? 0 : row[^1] + (Away(i - 1) + Away(i)) / 2);
        var place = Math.Clamp(MenuGlide.PlaceIn(sharks), 0, row.Count - 1);
        var last = (int)place;
        var middle = Maths.Lerp(row[last], row[Math.Min(last + 1, row.Count - 1)], place - last);
        for (var i = 0; i < row.Count; i++)
        {
            if (sharks.GetMenuShark(sharks.GetSharkType(i))?.m_model is not { } model) continue;
            Keep(model);
            model.Position = model.Position with { X = sharks.m_sharksCam.Position.X + row[i] - middle };
        }

        // As far as its camera stands away, so wide is its picture.
        float Away(int index) => -sharks.m_mainMenuCameraPos.GetPosition(sharks.GetSharkType(index)).Z;
    }
}
