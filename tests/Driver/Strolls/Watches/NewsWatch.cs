using System.Linq;
using SharkTide.Outside.common;

namespace SharkTide.Driver;

/// <summary>Whatever tells of something final, paid or won can be read, and long enough.</summary>
public sealed class NewsWatch : Watch
{
    private const string Announcement = "An announcement in the sea is never to be read";
    private const int FramesBetweenLooks = 3, LooksToRead = 2;
    private const float Patience = 8, LongestWait = 40;

    /// <summary>A sheet of rewards may show its picture instead.</summary>
    private sealed record Piece(string Promise, string What, string[] Forms, double Until, Sprite? Picture = null)
    {
        public double Latest { get; } = Until + LongestWait - Patience;
    }

    /// <summary>Each text of the last seconds, with how often it was seen and when it was last.</summary>
    private readonly Dictionary<string, (int Looks, double Last)> read = [];
    private readonly List<Piece> due = [];
    private readonly Dictionary<string, int> owned = [];
    private ScreenMessage? heard;
    private (UINotification? It, string Text, int Since) notice;
    private (int Coins, int Gems)? purse;

    /// <summary>Neither while the run stands still nor while the game is busy does anybody miss a text.</summary>
    private double time;

    public override void Look()
    {
        // A window may lie over what he will read when he has closed it.
        if (!SplashLoader.IsSeen && !Sheet.Current.Alive() && (!App.paused || GameCommands.State == "InFrontEnd") && PopupManager.Instance.GetPopupsCount() == 0)
            time += Clock.FrameSeconds;
        Listen();
        // Of what was announced in the last seconds the results tell, also when it came as the run was over.
        if (GameCommands.State != "InGame") due.RemoveAll(static piece => piece.Promise == Announcement);
        FollowPurse();
        FollowThings();
        if (Clock.FrameCount % FramesBetweenLooks != 0) return;
        foreach (var text in Reading.Now.Select(static text => Digest(text.Label.Text)).Distinct())
        {
            var (looks, last) = read.GetValueOrDefault(text);
            read[text] = (last < time - Patience ? 1 : looks + 1, time);
        }
        if (GUIRoot.Instance.topLayerChild()?.GetAllBelow<QZM.QZMTipItemView>() is { } rewards)
            due.RemoveAll(piece => piece.Picture is { } picture && rewards.Exists(one => one.icon.Sprite == picture));
        for (var i = 0; i < due.Count; i++) if (WaitsForShark(due[i])) due[i] = due[i] with { Until = Math.Min(due[i].Latest, time + Patience) };
        foreach (var piece in due.FindAll(piece => piece.Until < time || IsRead(piece))) Settle(piece);
    }

    /// <summary>News in the sea wait for a line, and until the shark has left it, but not for ever.</summary>
    private bool WaitsForShark(Piece piece) => piece.Promise == Announcement && heard.Alive()
        && heard.Thing.GetAllBelow<TextPreset>().Exists(text => text is { Urgency: >= Urgency.News, IsWaiting: true } && text.IsActive()
            && piece.Forms.Contains(Digest(text.Label!.Text), StringComparer.OrdinalIgnoreCase));

    private bool IsRead(Piece piece) => read.Any(text => text.Value.Looks >= LooksToRead && text.Value.Last > piece.Until - 2 * Patience
        && piece.Forms.Any(form => text.Key.Contains(form, StringComparison.OrdinalIgnoreCase)));

    private void Settle(Piece piece)
    {
        due.Remove(piece);
        if (!IsRead(piece)) Complain($"{piece.Promise}\n{piece.What}");
    }

    /// <summary>What the sea says in any case, and notices in the menus.</summary>
    private void Listen()
    {
        if (UIHudManager.Instance?.ScreenMessage is { } sea && sea != heard)
        {
            heard = sea;
            sea.Announced += text => Expect(Announcement, text, Digest(text));
            sea.Overtaken += text => due.RemoveAll(piece => piece.What == text);
            sea.Crowded += text => Expect("News in the sea find no room and are never read", text, Digest(text));
        }
        // The system's own card lies where notices stand, and no game knows of it.
        if (notice.It.Alive() && Notice.Current.Alive()) due.RemoveAll(piece => piece.What == notice.Text);
        if (PopupManager.Instance.Notification is var shown && shown == notice.It) return;
        // Only the player's own next press takes one away so soon.
        if (Clock.FrameCount - notice.Since < FramesBetweenLooks * LooksToRead) due.RemoveAll(piece => piece.What == notice.Text);
        notice = (shown, shown.Alive() ? shown.Message : "", Clock.FrameCount);
        if (notice.Text != "") Expect("A notice is never to be read", notice.Text, Digest(notice.Text));
    }

    private void FollowPurse()
    {
        var (before, now) = (purse ?? PurseWatch.Purse, PurseWatch.Purse);
        purse = now;
        // The save is read behind the first picture.
        if (GameCommands.State != "InFrontEnd" || SplashLoader.IsSeen) return;
        if (now.Coins != before.Coins) ExpectSum("Coins", now.Coins - before.Coins, now.Coins);
        if (now.Gems != before.Gems) ExpectSum("Gems", now.Gems - before.Gems, now.Gems);
    }

    /// <summary>The purse tells of two sums together that come one right after the other, and of one from which the player pays at once.</summary>
    private void ExpectSum(string currency, int sum, int purse)
    {
        var promise = currency + " came without a word in ";
        for (var i = 0; i < due.Count; i++) if (due[i].Promise.StartsWith(promise)) due[i] = due[i] with { Forms = [.. due[i].Forms, $"{purse}"] };
        if (sum > 0) Expect(promise + Places.Top, $"{sum} {currency}", $"{sum}", $"{purse}");
    }

    private void FollowThings()
    {
        var isFirst = owned.Count == 0 || SplashLoader.IsSeen;
        foreach (var shark in Deza._Instance._SharkStats.AllStats)
        {
            if (!shark.progress.playLocked && IsMore(shark.name, 1) && !isFirst)
                ExpectName(Atlas.GetSharkMuseum(shark.sharkType), shark.LocalisedName, shark.LocalisedShortName);
        }
        foreach (var item in Deza._Instance._InventoryManager.TheInventory.GetAllItems())
        {
            if (item is { IsLent: false, m_shopItem: { IsMarker: false } thing } && IsMore(thing.id, item.quantity) && !isFirst)
                ExpectName(Atlas.GetShopItem(thing), thing.LocalisedName);
        }
    }

    private bool IsMore(string id, int quantity)
    {
        var before = owned.GetValueOrDefault(id);
        owned[id] = quantity;
        return quantity > before;
    }

    private void ExpectName(Sprite? picture, params string[] names) =>
        due.Add(new Piece("Something new came without its name in " + Places.Top, names[0], Array.ConvertAll(names, Digest), time + Patience, picture));

    private void Expect(string promise, string what, params string[] forms) => due.Add(new Piece(promise, what, forms, time + Patience));

    /// <summary>Without the commas of numbers, and without marks and line ends.</summary>
    private static string Digest(string text) => string.Concat(text.Where(char.IsLetterOrDigit));
}
