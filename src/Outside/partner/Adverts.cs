/*
 * Answers a request for a video with a short drawn film and reports how it ended as a code through
 * ShowVideoADCallback. Play opens a sheet and lets Tick move the film by the sheet's age, until it
 * runs out or the player closes it early. An interstitial is just a notice that a setting can turn
 * on, and it sends no code.
 */
namespace SharkTide.Outside.partner;

/// <summary>Stands where the partner would advertise. Fault at "partner/showVideoAD": "code:1", or any other code.</summary>
[Plugin(Plugins.ActivityName)]
public sealed class Adverts
{
    private const float Seconds = 5;
    private const string Watched = "2", Closed = "3";

    private static readonly Vector2 barSize = new(860, 44), filmSize = new(860, 220);
    private static readonly Skin sea = new() { Top = Colour.Hex("5CD0F4"), Bottom = Colour.Hex("0C4A96"), RimWidth = 6, Radius = 28, Shadow = 0 };

    public void showVideoAD(int kind)
    {
        // An injected code is sent at once, without a film.
        if (Replies.Injected(nameof(showVideoAD), "code") is { } code) End(code);
        else Play();
    }

    /// <summary>Nobody waits for an answer.</summary>
    public void showInsertAD(int kind)
    {
        if (OutsideSettings.Flag("partner.interstitials")) Sheet.Show("模拟广告", "这里本来会有一则插屏广告。", Choice.WayOut("关闭"));
    }

    private static void End(string code) => Replies.Send(nameof(showVideoAD), "ShowVideoADCallback", code);

    /// <summary>A little film in which a fin follows a fish.</summary>
    private static void Play()
    {
        var sheet = Sheet.Show("看视频领奖励", "", 330, Choice.WayOut("提前关闭", static () => End(Closed)) with { IsCostly = true });
        sheet.Mark.Text = "模拟视频，没有真的广告";
        var film = Ui.Panel(sheet.Stage.Thing, sea, new Vector2(0, 30), filmSize, "Film").Thing;
        var fish = Ui.Image(film, Icons.Fish, default, new Vector2(80)).Area;
        var fin = Ui.Image(film, Icons.Fin, default, new Vector2(130)).Area;
        var bar = Ui.Bar(sheet.Stage.Thing, Skin.Gold, new Vector2(0, -140), barSize, 0);
        void Tick(Sheet shown)
        {
            // The limit keeps a late frame from overfilling the bar: an age of 5.2 seconds would
            // give 1.04.
            var share = bar.Filled = MathF.Min(1, shown.Age / Seconds);
            // The middle of the scene travels 860 - 340 = 520 units, from -260 to 260, which keeps
            // both swaying pictures inside the film's width.
            var at = (share - 0.5f) * (filmSize.X - 340);
            fin.Offset = new Vector2(at - 70, 14 * MathF.Sin(shown.Age * 4));
            fish.Offset = new Vector2(at + 80 + 30 * MathF.Sin(shown.Age * 3), 36 * MathF.Sin(shown.Age * 5));
            shown.Body.Text = $"再看 {MathF.Ceiling(Seconds - shown.Age)} 秒即可获得奖励";
            if (share < 1) return;
            shown.Close();
            End(Watched);
        }
        // The first call by hand puts bar, pictures and countdown in place before the sheet's
        // first tick.
        Tick(sheet);
        sheet.Ticked += Tick;
    }
}
