using QZM;
using SharkTide.Content.frontend;

namespace SharkTide.Content.china;

/// <summary>The line that rises over a menu, and the sheet of rewards.</summary>
internal static class Tips
{
    private const float RowSeconds = 0.35f;

    private static readonly Vector2 rowSize = new(640, 124);

    [Template("QZMTipText")]
    private static void Line(Thing root)
    {
        var size = root.Add<Area>().Size = new Vector2(820, 64);
        root.Add<QZMTipText>();
        Ui.Panel(root, Skin.Pill, default, size).IsTouchable = false;
        Frames.Text(root, "", 36, default, size - new Vector2(60, 8), name: "Text");
    }

    [Template(PrefabPath.tipReward)]
    private static void Rewards(Thing root)
    {
        root.Add<Area>().Stretch();
        var sheet = root.Add<QZMTipReward>();
        var veil = Ui.Veil(root, 0.86f).Thing;
        // Larger than the screen, so that no frame is seen around it when keys select it.
        veil.Get<Area>()!.Stretch(-60, -60, -60, -60);
        var tap = veil.Add<Button>();
        tap.Moves = false;
        tap.Neighbours(tap, tap, tap, tap);
        tap.Clicked += sheet.onClicked;

        duels.Halo.Add(root, new Vector2(0, 60), 1100, Colour.Hex("FFC94A").WithAlpha(0.8f));
        var column = Ui.Full(root, "Column").Stretch(bottom: 190).Thing;
        Ui.Arrange<Column>(column, 14).Align = Side.Centre;
        Frames.Text(column, "QZM_GAIN_REWARD", 84, default, new Vector2(900, 130), Texts.Golden);
        sheet.prefab = Row(column);
        Frames.Text(root, "QZM_TIP_GO_ON", 34, Side.Bottom.At(0, 116), new Vector2(900, 50), Texts.Small);
    }

    private static QZMTipItemView Row(Thing rows)
    {
        var row = Ui.Area(rows, "Row", default, rowSize).Add<QZMTipItemView>();
        var panel = Ui.Panel(row.Thing, Skin.Panel, default, rowSize);
        panel.IsTouchable = row.Thing.On = false;
        // A reward's picture comes in its own size, which is made for lists.
        var holder = Ui.Area(panel.Thing, "Enlarged", new Vector2(-226, 2)).Thing;
        holder.LocalScale = new Vector3(1.25f);
        row.icon = Ui.Image(holder, Icons.Gift, default, name: "Picture");
        row.icon.IsTouchable = false;
        row.description = Ui.Label(panel.Thing, "", 62, new Vector2(62, 2), new Vector2(430, 90), Texts.Plain, "Description");
        (row.description.Fits, row.description.LeastSize) = (true, 24);
        // Only the panel grows: the column would place a row by the size that it has at first.
        var tween = panel.Add<Tween>();
        tween.m_tweentype = Tween.TweenType.Scale;
        tween.m_tweenEffect = Tween.TweenEffect.Decelerate;
        tween.m_playOnAwake = true;
        tween.m_from = new Vector3(0.6f);
        tween.m_to = Vector3.One;
        tween.m_tweenDuration = RowSeconds;
        return row;
    }

    [Template(PrefabPath.btnWechatShare)]
    private static void ShareIcon(Thing root)
    {
        var size = root.Add<Area>().Size = new Vector2(72);
        Ui.Image(root, EditionPictures.Share, default, size).IsTouchable = false;
    }
}
