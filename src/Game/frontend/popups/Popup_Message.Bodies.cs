/// <summary>A message may show whole templates in place of its text, and becomes as large as they need.</summary>
public partial class Popup_Message
{
    private const float BodyMargin = 16, LeastWidthAroundBody = 860;

    private Vector2 bodySize;

    /// <summary>Hangs a copy of the template below the title. Several lie over each other.</summary>
    public Thing AddBody(string path)
    {
        var template = Templates.Get(path) ?? throw new InvalidOperationException($"There is no body '{path}'");
        // Said in the template: while the copy wakes, the message's column must not take it for one of its rows.
        template.GetOrAdd<Cell>().IsFree = true;
        var body = Templates.Make(template, under: mPopupContent);
        bodySize = Vector2.Max(bodySize, body.GetOrAdd<Area>().Pin(Side.Top, 0, -BodyMargin).Size);
        FitAroundBodies();
        return body;
    }

    private void FitAroundBodies()
    {
        if (bodySize == Vector2.Zero || !mPopupContent.Alive() || !mPopupRoot.Alive()) return;
        var buttons = mLayoutType != ELayoutType.Message_Only && m_oneButtonGO.Alive() ? m_oneButtonGO.Get<Area>()!.Height + BodyMargin : 0;
        var wanted = new Vector2(MathF.Max(bodySize.X, LeastWidthAroundBody), bodySize.Y + buttons) + new Vector2(2 * BodyMargin);
        var content = mPopupContent.Get<Area>()!;
        mPopupRoot.Get<Area>()!.Size += wanted - content.Size;
        content.Size = wanted;
    }
}
