namespace SharkTide.Outside.partner;

/// <summary>Stands where the partner would advertise. Fault at "partner/showVideoAD": "code:1", or any other code.</summary>
[Plugin(Plugins.ActivityName)]
public sealed class Adverts
{
    private const float Seconds = 5;
    private const string Watched = "2", Closed = "3";

    private static readonly Vector2 barSize = new(860, 44);

    public void showVideoAD(int kind)
    {
        if (Replies.Injected(nameof(showVideoAD), "code") is { } code) End(code);
        else Play();
    }

    /// <summary>Nobody waits for an answer.</summary>
    public void showInsertAD(int kind)
    {
        if (OutsideSettings.Flag("partner.interstitials")) Sheet.Show("模拟广告", "这里本来会有一则插屏广告。", Choice.WayOut("关闭"));
    }

    private static void End(string code) => Replies.Send(nameof(showVideoAD), "ShowVideoADCallback", code);

    private static void Play()
    {
        var sheet = Sheet.Show("模拟视频", "", 230, Choice.WayOut("提前关闭", static () => End(Closed)) with { Skin = Skin.Back });
        var bar = Ui.Bar(sheet.Stage.Thing, Skin.Gold, new Vector2(0, -60), barSize, 0);
        var fin = Ui.Image(sheet.Stage.Thing, Icons.Fin, default, new Vector2(130));
        void Tick(Sheet shown)
        {
            var share = bar.Filled = MathF.Min(1, shown.Age / Seconds);
            fin.Area.Offset = new Vector2((share - 0.5f) * (barSize.X - fin.Area.Width), 24 + 6 * MathF.Sin(shown.Age * 6));
            shown.Body.Text = $"再看 {MathF.Ceiling(Seconds - shown.Age)} 秒即可获得奖励";
            if (share < 1) return;
            shown.Close();
            End(Watched);
        }
        Tick(sheet);
        sheet.Ticked += Tick;
    }
}
