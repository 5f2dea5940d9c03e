using SharkTide.Outside.common;

namespace SharkTide.Driver;

/// <summary>What the player has before him in this frame.</summary>
public static class Moment
{
    /// <summary>The <see cref="Place"/> of a shark that swims.</summary>
    public const string InRun = "run";

    /// <summary>Where the player is: in a run, in a window, in a menu, or on the way between them.</summary>
    public static string Place => PopupManager.Instance.GetCurrentPopup<UIPopup>() is { } window ? window.GetType().Name
        : GameCommands.State switch
        {
            "InGame" => App.paused ? "pause" : InRun,
            "InFrontEnd" => "menu " + MenuManager.Instance.CurrentMenuType,
            var state => state == "" ? "start" : state,
        };

    /// <summary>No window, message, reward, busy sign or foreign sheet lies over the menu or the sea.</summary>
    public static bool IsUncovered => PopupManager.Instance is var windows && windows.GetPopupsCount() == 0 && !windows.Notification.Alive()
        && !Sheet.Current.Alive() && !GUIRoot.Instance.IsSpinnerEnabled() && !GUIRoot.Instance.topLayerChild().Alive();

    public static UIMenu_Main? Menu => GameCommands.State == "InFrontEnd" ? MenuManager.Instance.GetCurrentMenu.OrNone() as UIMenu_Main : null;

    public static bool IsShopping => Menu.OrNone()?.GetSubPanel() == UIMenu_Main.ESubPanel.SharkEquip;

    /// <summary>In the main menu, with nothing over it and nothing on its way.</summary>
    public static bool IsAtHome => IsUncovered && !IsShopping && Menu.OrNone() is { mIsVaderEdulving: false }
        && SharksCarouselManager.Instance is { } row && !row.IsScrolling && !row.CamIsZooming();

    /// <summary>The shark swims, and the player steers it.</summary>
    public static bool IsSwimming => GameCommands.State == "InGame" && IsUncovered && !App.paused && !GameLogic.IsGameOver
        && GameLogic.player is { isDead: false } && UIHudManager.Instance is { IsMapOpened: false };
}
