using System.Linq;
using QZM;
using SharkTide.Outside.common;

namespace SharkTide.Driver;

/// <summary>Nothing opens hidden behind something else, and what the mouse cannot reach, no key reaches.</summary>
public sealed class CoverWatch : Watch
{
    private const int FramesToShow = 20;

    private static readonly string[] keys = ["Missions", "Map", "Cancel", "Back", "L1", "R1", "Power", "Pause", "Select"];

    private sealed record Scene(int Windows, MenuManager.EMenuType Menu, bool IsShopping, SharkType? Shark, string State);

    /// <summary>What has opened, and when: below another one it is still open.</summary>
    private readonly Dictionary<UIPopup, double> opened = [];

    private UIPopup? window;
    private MenuManager.EMenuType menu;
    private Thing? coverBefore, menuCover;
    private Scene last = new(0, default, false, null, "");
    private string? lastCover, suspicion;
    private double coverSince;
    private int windowFor, menuFor, steadyFor;
    private bool isListening;

    public override void Look()
    {
        if (!isListening) Interface.ButtonClicked += Hear;
        isListening = true;
        LookAtWindow();
        LookAtMenu();
        LookAtKeys();
        coverBefore = GUIRoot.Instance.topLayerChild().OrNone() ?? Sheet.Current.OrNone()?.Thing;
    }

    private void LookAtWindow()
    {
        var top = PopupManager.Instance.GetCurrentPopup<UIPopup>().OrNone();
        windowFor = top == window ? windowFor + 1 : 0;
        window = top;
        if (!top.Alive()) { opened.Clear(); return; }
        opened.TryAdd(top, Clock.RealNow);
        if (Clock.FrameCount % FramesToShow == 0)
        {
            var isHeld = windowFor >= FramesToShow && !Sheet.Current.Alive() && !GUIRoot.Instance.IsSpinnerEnabled() && !GUIRoot.Instance.topLayerChild().Alive()
                && !top.Thing.GetAllBelow<Control>().Exists(static control => control.CanUse);
            Expect($"There is something to press in {Screens.NameOf(top)}", !isHeld, 60);
        }
        if (windowFor == FramesToShow && !top.Thing.IsActive) Complain($"The topmost window is switched off: {Screens.NameOf(top)}");
        if (windowFor != FramesToShow || !top.Thing.IsActive) return;
        var buttons = top.Thing.GetAllBelow<Control>().FindAll(static control => control.CanUse);
        // The first picture fades away, and the busy sign and notices go by themselves.
        if (buttons.Count == 0 || buttons.Exists(IsUnderMouse) || SplashLoader.IsSeen || GUIRoot.Instance.IsSpinnerEnabled()) return;
        // What has come since lies rightly over it.
        var cover = buttons.Select(static control => Interface.At(Centre(control))?.Thing).FirstOrDefault(static thing => thing.Alive());
        if (cover.Alive() && (coverSince >= opened[top] || cover.GetAbove<UINotification>().Alive() || MayLieOver(top, cover))) return;
        // A duel's clock does not wait for who stays before the pause's ad.
        if (top is Popup_ResultsScreen && PVPUIManager.isPVP) return;
        Complain($"A window opens hidden: {Screens.NameOf(top)}\nbehind {PathOf(cover)}");
    }

    /// <summary>The keys on the screen, which only a field asks for, or a sheet below which news waits until it can be seen.</summary>
    private static bool MayLieOver(UIPopup window, Thing cover) =>
        cover.GetAbove<Modal>() is { } modal && (window.IsNews || modal.Thing != Sheet.Current.OrNone()?.Thing);

    private void LookAtMenu()
    {
        var cover = GUIRoot.Instance.topLayerChild().OrNone() ?? Sheet.Current.OrNone()?.Thing;
        if (cover != coverBefore && cover.Alive()) coverSince = Clock.RealNow;
        var now = MenuManager.Instance.CurrentMenuType;
        if (now != menu)
        {
            // What comes with a menu, or after it, lies rightly over it.
            (menu, menuFor) = (now, 0);
            menuCover = coverBefore.OrNone() ?? (window.Alive() && opened[window] < Clock.RealNow ? window.Thing : null);
            return;
        }
        if (!menuCover.Alive()) menuCover = null;
        // The clock of a minor's playing time waits for no menu.
        if (++menuFor == FramesToShow && menuCover.Alive() && GameCommands.State == "InFrontEnd" && menuCover.GetBelow<QZMPopupKidTime>() == null)
            Complain($"A menu opens hidden: {menu}\nbehind {PathOf(menuCover)}");
    }

    /// <summary>Keys with a meaning of their own have to ask what lies over their screen.</summary>
    private void LookAtKeys()
    {
        var now = new Scene(PopupManager.Instance.GetPopupsCount(), MenuManager.Instance.CurrentMenuType, Moment.IsShopping,
            SharksCarouselManager.Instance?.ActiveShark, GameCommands.State);
        var cover = CoverNow();
        // A key that has taken the cover away may well open something.
        if (suspicion != null && cover == lastCover) Complain(suspicion);
        suspicion = null;
        var key = Array.Find(keys, Input.IsDown)
            ?? (Input.IsDown(Key.GamepadNorth) ? "Y" : Input.IsDown(Key.PageUp) || Input.IsDown(Key.PageDown) ? "Page" : null);
        var hasMoved = now with { Windows = last.Windows } != last;
        if (key != null && steadyFor >= FramesToShow && cover == lastCover && now.State == "InFrontEnd" && last.State == now.State)
        {
            var behind = cover != null && now != last ? cover : last.Windows > 0 && now.Windows >= last.Windows && hasMoved ? "a window" : null;
            if (behind != null) suspicion = $"{key} reaches what the mouse cannot: {now.Menu}\nbehind {behind}, from {last} to {now}";
        }
        steadyFor = now == last ? steadyFor + 1 : 0;
        (last, lastCover) = (now, cover);
    }

    private static string? CoverNow() => GUIRoot.Instance.topLayerChild() is { } reward ? reward.Name : GUIRoot.Instance.IsSpinnerEnabled() ? "the busy sign"
        : GUIRoot.Instance.InteractableUI ? null : "a moment without input";

    private void Hear(Button button)
    {
        if (!Interface.IsByKeys || Input.IsUp(Key.MouseLeft) || !Input.IsDown("Submit") && !Input.IsDown(Key.Space)) return;
        Count("presses by keys");
        if (Interface.IsReachable(button)) return;
        var cover = PathOf(Interface.At(Centre(button))?.Thing);
        Complain($"Enter reaches what the mouse cannot: {Screens.NameOf(button.Thing)}\n{PathOf(button.Thing)} behind {cover}");
    }

    private static bool IsUnderMouse(Control control) =>
        control.Thing.Has<Engine.Area>() && Interface.At(Centre(control))?.Thing.GetAbove<Control>() == control;
    private static Vector2 Centre(Control control) => control.Get<Engine.Area>()!.OnCanvas.Centre;

    private static string PathOf(Thing? thing)
    {
        var path = "";
        for (var t = thing.OrNone(); t.Alive(); t = t.Parent) path = t.Name + (path == "" ? "" : "/" + path);
        return path;
    }
}
