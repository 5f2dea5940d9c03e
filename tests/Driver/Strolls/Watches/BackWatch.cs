using System.Linq;
using SharkTide.Outside.common;
using Menu = MenuManager.EMenuType;

namespace SharkTide.Driver;

/// <summary>Esc and B lead from every screen and window to where the player came from.</summary>
public sealed class BackWatch : Watch
{
    private const int FramesOfRest = 25, FramesToLead = 75, FramesToArrive = 30, FramesOfPress = 3, MostFramesOfWaiting = 750;

    /// <summary>What lies before the player: the menu with its parts, and the windows over it.</summary>
    private sealed record Place(string State, Menu Menu, bool IsShopping, bool IsMap, bool IsPaused, UIPopup? Top, int Windows, int Parts, int Shark);

    /// <summary>The menus that have led to the open one, which is the last.</summary>
    private readonly List<Menu> way = [];
    private Place? last, pressedIn;
    private string name = "", button = "";
    private Menu[] expected = [];
    private Menu opener;
    private bool hasSwum;

    /// <summary>Right after a click the menus hear nothing.</summary>
    private bool wasBusy;
    private int restedFor, waitedFor, arrivedFor;

    public override void Look()
    {
        var now = Now();
        if (pressedIn != null) Follow(now);
        else if (restedFor >= FramesOfRest && !wasBusy && (Input.IsDown("Cancel") || Input.IsDown("Back")) && IsToLead(last!)) Begin(last!);
        Walk(now);
        restedFor = now == last && !IsCovered ? restedFor + 1 : 0;
        last = now;
        wasBusy = Deza.IsButtonClickInProcess();
    }

    private static bool IsCovered => Sheet.Current.Alive() || GUIRoot.Instance.IsSpinnerEnabled() || GUIRoot.Instance.topLayerChild().Alive()
        || !GUIRoot.Instance.InteractableUI;

    private void Walk(Place now)
    {
        hasSwum |= now.State == "InGame";
        if (now.Menu is Menu.None or Menu.LoadingSpinner || way.Count > 0 && way[^1] == now.Menu) return;
        hasSwum = last is { State: not "InFrontEnd" } || last is { Menu: Menu.None or Menu.LoadingSpinner } && hasSwum;
        if (way.Count > 0) opener = way[^1];
        var step = way.IndexOf(now.Menu);
        if (step >= 0) way.RemoveRange(step, way.Count - step);
        way.Add(now.Menu);
    }

    /// <summary>In the sea B has nothing to lead back to, but Esc pauses. Where a notice is shown, it goes first.</summary>
    private static bool IsToLead(Place here) => !PopupManager.Instance.Notification.Alive()
        && (here.Top.Alive() ? here.Top is { HasWayBack: true, IsNews: false, State: UIPopup.EState.Running }
        : here.State == "InFrontEnd" ? here.Menu is not (Menu.None or Menu.LoadingSpinner) && !IsWithoutWayBack
        : here.State == "InGame" && (here.IsMap || Input.IsDown("Cancel") && (Moment.IsSwimming || App.paused)));

    /// <summary>An opponent is sought, which passes by itself, or is found, and the button that leads back is hidden.</summary>
    private static bool IsWithoutWayBack => MenuManager.Instance.GetCurrentMenu.OrNone() is { } menu
        && (menu is QZM.Menu_PVPProcess || menu.Thing.GetBelow<QZM.MenuBase>().OrNone()?.Thing.Child("ButtonBack") is { On: false });

    private void Begin(Place here)
    {
        (pressedIn, waitedFor, arrivedFor) = (here, 0, 0);
        button = Input.IsDown("Back") ? "B" : "Esc";
        name = here.Top.Alive() ? Screens.NameOf(here.Top) : here.IsMap ? "the map" : here.State == "InGame" ? "a run"
            : here.IsShopping ? "the shop" : here.Menu.ToString();
        // What led to a run is over with it, and its results lead to any screen before it.
        // The duels' lobby belongs to the main menu, also when their shop has led to it: back to the shop, he would go round in circles.
        expected = here.Menu == Menu.Menu_PVP ? [Menu.Main] : [opener, .. way.SkipLast(1).Skip(hasSwum ? 0 : way.Count - 2)];
        Count("ways back");
    }

    private void Follow(Place now)
    {
        // The busy sign of what he presses next is not that of the way back.
        var hasGoneOn = arrivedFor > 0 && Input.IsAnyUsed;
        if (GUIRoot.Instance.IsSpinnerEnabled() && !hasGoneOn && waitedFor++ < MostFramesOfWaiting) return;
        if (arrivedFor == 0 && now == pressedIn && !Sheet.Current.Alive())
        {
            if (++waitedFor < FramesToLead) return;
            Complain($"{button} does nothing in {name}");
        }
        else
        {
            // Who presses something the moment he arrives is gone before anybody can look.
            if (arrivedFor <= FramesOfPress && (Input.IsDown("Submit") || Input.IsUp(Key.MouseLeft))) { pressedIn = null; return; }
            // Whatever he does next leads elsewhere.
            var isNext = arrivedFor > FramesOfPress && Input.IsAnyUsed;
            if (!isNext && ++arrivedFor < FramesToArrive) return;
            if (Wrong(isNext ? last! : now) is { } where)
                Complain($"{button} does not lead back from {name}, but to {where}\n{pressedIn}\n{now}\nby way of {string.Join(", ", way)}");
        }
        pressedIn = null;
    }

    private string? Wrong(Place now)
    {
        var here = pressedIn!;
        if (Sheet.Current.Alive()) return null;
        // Only menus have to lead to another one.
        if (here.State != "InFrontEnd") return null;
        if (here.Top.Alive() || here.Windows > 0)
            return now.Top == here.Top && now.Top.Alive() ? "itself" : now.Menu != here.Menu ? now.Menu.ToString()
                : now.Shark != here.Shark && now is { Menu: Menu.Main, Windows: 0 } ? "another shark" : null;
        if (here.IsShopping) return now.Menu != here.Menu ? now.Menu.ToString() : now.IsShopping && now.Parts == here.Parts ? "itself" : null;
        return here.Menu is Menu.Main or Menu.FirstRun || now.Menu == here.Menu || Array.IndexOf(expected, now.Menu) >= 0
            || now.Menu == Menu.Main && TellsOfNetwork(now.Top) ? null : now.Menu.ToString();
    }

    /// <summary>Without one there is no lobby of the duels to go back to.</summary>
    private static bool TellsOfNetwork(UIPopup? window) => window.Alive()
        && window.Thing.GetAllBelow<Label>().Exists(static label => label.Text == Localization.Get(QZM.TextKey.pvpNeedNet));

    private static Place Now() => new(GameCommands.State, MenuManager.Instance.CurrentMenuType, Moment.IsShopping,
        UIHudManager.Instance is { IsMapOpened: true }, App.paused, PopupManager.Instance.GetCurrentPopup<UIPopup>(),
        PopupManager.Instance.GetPopupsCount(), GameCommands.State == "InFrontEnd" ? Screens.Parts : 0,
        SharksCarouselManager.Instance?.ActiveSharkIndex ?? 0);
}
