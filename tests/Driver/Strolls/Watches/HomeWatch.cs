/*
 * Compares the shark in the middle at each ComeHome with that of the ComeHome before, and
 * complains if it differs though Look has seen nothing that could choose one. Look gathers
 * hasChosen between two returns, and ComeHome clears it. Once the menu has rested long enough,
 * Look also tests that time runs, a shark is in view and the buttons respond.
 */
namespace SharkTide.Driver;

/// <summary>What passes leaves no trace in the main menu either: after a window, a sheet or a video it stands as it stood.</summary>
public sealed class HomeWatch : Watch
{
    private const int FramesToFollow = 45;

    private SharkType? before;
    /// <summary>
    /// One frame of scrolling is enough to set it, and it stays set until the next return.
    /// </summary>
    private bool hasChosen;
    private int restedFor;

    private static SharksCarouselManager? Row => SharksCarouselManager.Instance;

    public override void ComeHome()
    {
        var now = Deza._Instance._SharkStats.currentShark;
        // On the first return there is nothing to compare with.
        if (before is { } shark && !hasChosen && now != shark) Complain($"Another shark is in the middle after a window\nit was {shark} and is {now}");
        (before, hasChosen) = (now, false);
        Count("returns home");
    }

    public override void Look()
    {
        // Who turns the row, shops, swims or sees his shark grow up chooses one.
        hasChosen |= Moment.Menu.OrNone() is not { mIsVaderEdulving: false } || Moment.IsShopping || Row is not { IsScrolling: false } sharks
            || sharks.CamIsZooming();
        // A single frame away from home starts the count again from 0.
        restedFor = Moment.IsAtHome ? restedFor + 1 : 0;
        if (restedFor < FramesToFollow) return;
        var (row, menu) = (Row!, Moment.Menu!);
        var shark = row.GetMenuShark(row.ActiveShark);
        Expect("Time does not run in the menu", Clock.Scale == 1, 1, static () => $"its pace is {Clock.Scale}");
        Expect("The game is paused in the menu", !App.paused);
        Expect("No shark stands in the middle of the menu", shark.Alive() && shark.Thing.IsActive, FramesToFollow, () => $"{row.ActiveShark}");
        // Only X counts: with the shark at 20, a camera at 27 passes and one at 28 does not. A
        // missing shark passes here, since the check above covers it.
        Expect("The menu's camera looks past the shark",
            !shark.Alive() || !row.m_sharksCam.Alive() || MathF.Abs(row.m_sharksCam.Position.X - shark.Thing.Position.X) < 8,
            FramesToFollow, () => $"{row.ActiveShark} at {shark!.Thing.Position}, the camera at {row.m_sharksCam!.Position}");
        Expect("The menu's buttons are dead", GUIRoot.Instance.InteractableUI && GUIRoot.Instance.m_menuCanvasGroup.IsInteractable, 2 * FramesToFollow,
            () => $"{menu.GetSubPanel()}");
        Expect("The sharks cannot be turned", row.SharkDragEnabled, 2 * FramesToFollow);
        Expect("A selected button is not in the menu",
            !Interface.IsByKeys || Interface.Selected.OrNone() is not { } selected || selected.IsActive, FramesToFollow,
            static () => $"{Interface.Selected!.Parent?.Name}/{Interface.Selected!.Name}");
    }
}
