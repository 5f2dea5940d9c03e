using System.Linq;

namespace SharkTide.Driver;

/// <summary>Among buttons.</summary>
public sealed partial class Stroller
{
    private const int SecondsWithoutButton = 90, PressesUntilHomesick = 120, PressesUntilLost = 400, WaysBackFromOnePlace = 4;

    /// <summary>Past several buttons: what he presses there is no second tap.</summary>
    private const int FramesOfWalking = 20;
    private const string MainMenu = "menu Main";

    private static readonly string[] keys = ["Left", "Right", "Up", "Down", "Submit", "Back", "GamepadSouth", "GamepadNorth", "L1", "Power"];
    private static readonly string[] shortcuts = ["GamepadNorth", "Missions", "PageUp", "PageDown", "Map"];
    private static readonly string[] submits = ["Submit", "Space", "GamepadSouth"];
    private static readonly string[] words = ["小鲨", "SHARK2026", "DEEPBLUE", "EXPIRED", "张三", "110101199003070011", "[ff0000]<b>{0}", "\"\\ ../😀"];

    private string lastEntry = "";
    private int pressesAway, novelties;
    private double lastPress;
    private bool isLost;

    /// <summary>He looks for the way back, and his life is not ended before he has found it.</summary>
    private bool IsFarFromHome => pressesAway > PressesUntilHomesick || Clock.RealNow - lastPress > SecondsWithoutButton / 9;

    private bool IsHome => place is MainMenu or "menu FirstRun" && !GUIRoot.Instance.IsSpinnerEnabled() || place == Moment.InRun && IsSwimming;

    private void CheckForWayOut()
    {
        if (IsHome) pressesAway = 0;
        isLost = Clock.RealNow - lastPress > SecondsWithoutButton || pressesAway > PressesUntilLost;
        if (isLost) Note(pressesAway > PressesUntilLost ? $"There is no way out of {place}" : $"There is nothing to press in {place}");
    }

    private IEnumerable<string> Browse()
    {
        var seen = World.FindAll<Control>().FindAll(IsSeen);
        if (seen.Count > 0) CountPress();
        var (isHomesick, chance) = (pressesAway > PressesUntilHomesick, random.Next(100));
        if (chance < (isHomesick ? 50 : IsHome ? 1 : 2)) yield return Do("press Cancel");
        else if (chance < 45 && !isHomesick && KnowsNoWayBack) foreach (var line in GoBack()) yield return line;
        else if (chance < 60 && IsWorthWaiting(seen)) yield return Do("step 160");
        else if (chance < 50 && IsLateForDuel)
        {
            yield return Do("step 5600");
            // There was something to press all the while.
            lastPress = Clock.RealNow;
        }
        else if (chance < 8) yield return Do("press " + keys[random.Next(keys.Length)]);
        else if (chance < 10) yield return Do($"drag {Anywhere} {Anywhere}");
        else if (chance < 12) yield return Do($"wheel {random.Next(-5, 6)}");
        else if (chance < 14 || seen.Count == 0 && chance < 30) yield return Do("click " + Anywhere);
        else if (chance < 30 && Moment.IsAtHome) foreach (var line in TurnToShark(seen)) yield return line;
        else if (chance < 50 && Moment.IsAtHome) foreach (var line in RunErrand(Moment.Menu!)) yield return line;
        else if (seen.Count > 0) foreach (var line in random.Next(7) == 0 ? UseByKeys(Choose(seen)) : Use(Choose(seen))) yield return line;
        // Now and then faster than a window opens.
        yield return $"step {(random.Next(6) == 0 ? 1 : random.Next(10, 30))}";
    }

    /// <summary>A video is watched to its end, and a rescue let pass.</summary>
    private bool IsWorthWaiting(List<Control> seen) => place == "Rescue" || seen.Count == 1 && place.StartsWith("sheet", StringComparison.Ordinal);

    /// <summary>Its time runs on while he reads something, and is over when he looks up.</summary>
    private static bool IsLateForDuel => QZM.PVPUIManager.isPVP && GameCommands.State == "InGame" && GameCommands.HasWindow;

    /// <summary>He often goes back to where he has just found much that was new.</summary>
    private Control Choose(List<Control> seen)
    {
        // The purse is everywhere, and would lead him into the store all day.
        if (random.Next(6) > 0 && seen.FindAll(static control => !control.Thing.GetAbove<UICurrency>().Alive()) is { Count: > 0 } others) seen = others;
        // What a screen is there for leads on, or he would seldom get to the end of a long way.
        if (place != MainMenu && random.Next(4) == 0 && seen.FindAll(static control => control.IsMain) is { Count: > 0 } mains) seen = mains;
        if (place != MainMenu) return Rarest(seen, NameOf);
        // Every day something else waits behind the badges.
        if (random.Next(4) == 0 && seen.FindAll(static control => BadgeWatch.MayCall(control.Thing)) is { Count: > 0 } doors)
            return doors[random.Next(doors.Count)];
        var again = random.Next(Math.Min(novelties, 20) + 2) >= 2 ? seen.FindAll(control => NameOf(control) == lastEntry) : [];
        var chosen = Rarest(again.Count > 0 ? again : seen, control => NameOf(control) + (again.Count > 0 ? " again" : ""));
        (lastEntry, novelties) = (NameOf(chosen), 0);
        return chosen;
    }

    /// <summary>As a long swipe would, and then he may well play.</summary>
    private IEnumerable<string> TurnToShark(List<Control> seen)
    {
        if (MenuManager.Instance.GetCurrentMenu.OrNone() is not UIMenu_Main menu || seen.Count == 0) yield break;
        var row = SharksCarouselManager.Instance!;
        var sharks = Enumerable.Range(0, row.GetSharksCount()).Select(row.GetSharkType);
        var mayPlay = random.Next(2) == 0;
        if (mayPlay) sharks = sharks.Where(static shark => !QZM.QZMTool.sharkStats(shark).progress.playLocked);
        menu.OnTryScrollToShark(Rarest(sharks, shark => $"shark {shark} {mayPlay}"));
        yield return "step 40";
        if (mayPlay && World.FindAll<Control>().Find(static control => control.Thing.Name == "BtnPlay" && IsSeen(control)) is { } play)
        {
            foreach (var line in Use(play)) yield return line;
        }
    }

    private IEnumerable<string> Use(Control control)
    {
        var at = CentreOf(control);
        var click = $"click {(int)at.X} {(int)(Interface.Size.Y - at.Y)}";
        yield return click;
        if (control is TextField) yield return "type " + words[random.Next(words.Length)];
        else if (random.Next(4) == 0) foreach (var line in OnceMore(click)) yield return line;
    }

    /// <summary>He has walked there by directions, and presses the key that lies under his finger.</summary>
    private IEnumerable<string> UseByKeys(Control control)
    {
        if (control is TextField || control.Navigation == Navigation.None || !Interface.IsReachable(control))
        {
            foreach (var line in Use(control)) yield return line;
            yield break;
        }
        (Interface.IsByKeys, Interface.Selected) = (true, control.Thing);
        yield return $"step {FramesOfWalking}";
        var press = Do("press " + submits[random.Next(submits.Length)]);
        yield return press;
        if (random.Next(3) == 0) foreach (var line in OnceMore(press)) yield return line;
    }

    /// <summary>Before he can have seen what the first press has done.</summary>
    private IEnumerable<string> OnceMore(string press)
    {
        yield return $"step {random.Next(2, 13)}";
        Remember("once more");
        yield return press;
    }

    /// <summary>What lies over the place he is in, and goes by a click or by itself.</summary>
    private static string? Cover => GUIRoot.Instance.topLayerChild() is { } reward ? reward.Name : GUIRoot.Instance.IsSpinnerEnabled() ? "busy sign" : null;

    private string WayBack => "back from " + (Cover ?? place);
    private bool KnowsNoWayBack => (!IsHome || Cover != null) && life.Habits.GetValueOrDefault(WayBack) < WaysBackFromOnePlace;

    /// <summary>As soon as he has seen the place.</summary>
    private IEnumerable<string> GoBack()
    {
        life.Habits[WayBack] = life.Habits.GetValueOrDefault(WayBack) + 1;
        Tell(Life.Pressed, WayBack);
        if (Cover == null) yield return "step 30";
        yield return Do("press " + (Cover != null && random.Next(3) > 0 ? shortcuts[random.Next(shortcuts.Length)] : random.Next(2) == 0 ? "Cancel" : "Back"));
        yield return "step 40";
    }

    private void CountPress()
    {
        (presses, pressesAway, lastPress) = (presses + 1, pressesAway + 1, Clock.RealNow);
        Count("presses");
    }

    private string Do(string line)
    {
        Remember(line);
        return line;
    }

    private string Anywhere => $"{random.Next(1920)} {random.Next(1080)}";

    /// <summary>Tiles differ by their wares, words or places; numbers count down and tell nothing. A grey button is another one.</summary>
    private string NameOf(Control control)
    {
        var thing = control.Thing;
        var owner = thing.GetAbove<MenuEdit_ItemView>()?.m_shopItem?.id ?? thing.Parent?.Name;
        var words = Letters(thing.GetBelow<Label>()?.Text ?? "");
        var number = words == "" && thing.Name.EndsWith("(Clone)", StringComparison.Ordinal) ? thing.SiblingIndex : 0;
        return $"{place}/{owner}/{Letters(thing.Name)}/{words}/{number}{(IsGrey(control) ? " grey" : "")}";
    }

    public static bool IsGrey(Control control) => control.Thing.GetBelow<UIColorFX>() is { saturation: < 0 } || control.LooksDisabled == true;

    private static string Letters(string text) => string.Concat(text.Where(char.IsLetter).Take(20));

    private static Vector2 CentreOf(Control control) => control.Get<Engine.Area>()!.OnCanvas.Centre;

    private static bool IsSeen(Control control) => control.CanUse && control.Thing.Has<Engine.Area>()
        && CentreOf(control) is { X: > 0 and < 1920, Y: > 0 and < 1080 } at && Interface.At(at)?.Thing.GetAbove<Control>() == control;
}
