/*
 * Names every place as a kind and a name in one string, such as "menu Shop", so that what there is
 * to reach can be matched with what has been reached. All and On give the strings to look for, and
 * Now gives those that hold at this moment, so both sides have to spell them alike. Screens maps
 * the names of copies to template paths, and KindOf turns a path into its kind. Now needs that
 * dictionary handed in and reads the running game while it is enumerated.
 */
using System.Linq;
using QZM;
using SharkTide.Outside.common;
using SharkTide.Outside.events;
using Area = AreaTransitionManager.Area;

namespace SharkTide.Driver;

/// <summary>All that there is to get to, each as its kind and its name, and where the player is now.</summary>
public static partial class Places
{
    /// <summary>
    /// The engine adds this to the name of a copied template. Shown strips it, or no name would
    /// match a key of Screens.
    /// </summary>
    private const string Copy = "(Clone)";

    /// <summary>
    /// The member names become text in All and InTheSea, so renaming one changes the strings that
    /// are counted.
    /// </summary>
    private enum Mode { Normal, Trial, Duel, CleanUp, Invaders, Campaign }

    private enum Panel { Shop, Map, Rescue }

    /// <summary>
    /// In expressions this property hides the class of the same name, which is why On writes that
    /// class out in full to call WeekOf.
    /// </summary>
    private static CalendarRules Calendar => Parties.Get<Calendar>().Rules;

    /// <summary>Builds the templates to know what they are: not for a game that is being played.</summary>
    public static IEnumerable<string> All() =>
    [
        .. Screens().Where(static screen => Templates.Get(screen.Value)!.Has<Engine.Area>()).Select(static screen => KindOf(screen.Value) + screen.Key),
        .. Enum.GetNames<Panel>().Select(static panel => "menu " + panel),
        .. Enum.GetNames<Mode>().Select(static mode => "mode " + mode),
        .. Calendar.contests.Select(static contest => "contest " + contest.name),
        .. Calendar.seasons.Select(static season => "season " + season.id),
        .. Enum.GetValues<Area>().Where(static area => area != Area.None).Select(static area => "area " + area),
    ];

    /// <summary>What only some days have.</summary>
    public static IEnumerable<string> On(DateTime day)
    {
        // The subtraction ignores the kind of the DateTime, so the day counts as UTC: 8 January
        // 1970 gives 604800.
        var (calendar, now) = (Parties.Get<Calendar>(), (long)(day - DateTime.UnixEpoch).TotalSeconds);
        var contest = calendar.ContestOf(Outside.events.Calendar.WeekOf(now));
        yield return contest == null ? "popup Popup_TrophyRoad" : "contest " + contest.name;
        if (contest is { pack: not "" }) yield return "piece IAPPackShopItem";
        // Only the first day of a season matches, in whatever year: a season from [12, 20] is
        // given on 20 December and not on the 21st.
        foreach (var season in Calendar.seasons.Where(season => day.Month == season.from[0] && day.Day == season.from[1])) yield return "season " + season.id;
    }

    /// <summary>The paths of the interface's templates, by the names of their copies.</summary>
    public static Dictionary<string, string> Screens() => Templates.Paths
        .Where(static path => path.StartsWith("prefabs/", StringComparison.Ordinal) || KindOf(path) != "piece ")
        .ToDictionary(static path => path[(path.LastIndexOf('/') + 1)..]);

    /// <summary>
    /// The folder is tested first, so a path under Menus stays a menu even with "Popup" in it. The
    /// space at the end belongs to the kind, and Screens compares with it.
    /// </summary>
    private static string KindOf(string path) => path.StartsWith("UIPrefabs/Menus/", StringComparison.Ordinal) ? "menu "
        : path.Contains("Popup", StringComparison.Ordinal) ? "popup " : "piece ";

    public static IEnumerable<string> Now(Dictionary<string, string> screens)
    {
        foreach (var name in World.Roots.Where(static root => root.Has<Canvas>() || root.Has<GUIRoot>()).SelectMany(Shown))
        {
            // Most objects on the screen are mere parts of a template; whatever has no key in the
            // dictionary is dropped.
            if (screens.TryGetValue(name, out var path)) yield return KindOf(path) + name;
        }
        if (Sheet.Current.OrNone() is { } sheet) yield return "sheet " + sheet.Title;
        if (OpenPanel is { } panel) yield return "menu " + panel;
        // The map counts as open only while the game is paused, so it is not reported along with
        // places in the sea.
        if (GameCommands.State == "InGame" && !App.paused) foreach (var place in InTheSea()) yield return place;
    }

    /// <summary>
    /// An inactive thing hides its whole branch, even children that are active themselves. Children
    /// come before their parent.
    /// </summary>
    private static IEnumerable<string> Shown(Thing thing) => thing.IsActive
        ? thing.Children.SelectMany(Shown).Append(thing.Name.Replace(Copy, "", StringComparison.Ordinal)) : [];

    /// <summary>
    /// The first match wins, and the menu is asked before the HUD, which may be missing. The map's
    /// field is read by its name in a string, so the compiler will not notice if it is renamed.
    /// </summary>
    private static Panel? OpenPanel =>
        MenuManager.Instance.GetCurrentMenu.OrNone() is UIMenu_Main menu && menu.GetSubPanel() == UIMenu_Main.ESubPanel.SharkEquip ? Panel.Shop
        : UIHudManager.Instance is not { } hud ? null
        : App.paused && Members.Read("UIHudManager.m_mapManager") is MapManager { IsMapOpened: true } ? Panel.Map
        : hud.m_saveMe.OrNone() is { IsActive: true } ? Panel.Rescue : null;

    /// <summary>What is on top, with the edition's bodies in the common frame told apart.</summary>
    public static string Top => Sheet.Current.OrNone() is { } sheet ? "sheet " + sheet.Title
        : PopupManager.Instance.GetCurrentPopup<Popup_Message>() is { } message ? "message " + message.Thing.FindBelow("Title")?.Get<Label>()?.Text
        : !GameCommands.HasWindow && OpenPanel is { } panel ? panel.ToString() : Soak.Place;

    private static IEnumerable<string> InTheSea()
    {
        if (AreaTransitionManager.Instance is { } areas) yield return "area " + areas.currentArea;
        yield return "shark " + App.sharkStats.currentShark;
        // The first flag that is set decides, so a trial that also counts as a duel is a trial.
        // Invaders and Campaign are added to this, not put in its place: one run may give both
        // "mode Normal" and "mode Invaders".
        yield return "mode " + (DataVaderEdu.isTrial ? Mode.Trial
            : PVPUIManager.isPVP ? Mode.Duel
            : REZManager.Instance.mIsREZRun ? Mode.CleanUp : Mode.Normal);
        if (SharkInvadersManager.Instance.IsSeasonActiveInCurrentRun) yield return "mode " + Mode.Invaders;
        if (LiveEventCollectablesManager.Instance.IsActive()) yield return "mode " + Mode.Campaign;
        if (GameLogic.LiveEventSession is { } session && session.Active && ZELK.LiveEvents.LiveEventsManager.Instance.CurrentLiveEvent is { } contest
            && Parties.Get<Calendar>().WeekOf(contest.EventId) is { } week) yield return "contest " + Parties.Get<Calendar>().ScoredAs(week).name;
        foreach (var season in Calendar.seasons)
        {
            // The first switch stands for the whole season, and one that is not set counts as off.
            if (RemoteConfigManager.Instance.GetVariableBoolean("RemoteConfigSwitch." + season.switches[0], false)) yield return "season " + season.id;
        }
    }
}
