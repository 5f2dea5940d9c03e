/*
 * Starts a swimming shark and puts the in-game display over it, so that derived tests begin in a
 * running game; Show can be called again to replace the display in the middle of a run.
 */
namespace SharkTide.GameTests;

/// <summary>A run with its display, and shorter names for both.</summary>
public abstract class HudGame : SharkGame
{
    protected HudGame()
    {
        // The pause flag is static, so it is cleared before the run starts.
        Shark = Swim(before: static () => App.paused = false);
        Show();
    }

    protected ZELK.Player Shark { get; }
    protected UIHudManager Hud { get; private set; } = null!;
    protected ScreenMessage Messages => Hud.ScreenMessage!;
    protected static SharkStats Sharks => Deza._Instance._SharkStats;
    protected static PopupManager Popups => PopupManager.Instance;

    /// <summary>As the flow does when the sea stands.</summary>
    protected void Show()
    {
        Hud = GUIRoot.Instance.SetMenuLayer(Templates.Get("UIPrefabs/HUD/HUD_ingame")!, true).Get<UIHudManager>()!;
        Deza._FlowManager.State = FlowManager.EState.InGame;
        Frames(2);
        Hud.ShowHUD(true);
    }

    /// <summary>
    /// The label may sit on the found thing itself or somewhere below it.
    /// </summary>
    protected static Label Find(Thing root, string path) => root.FindBelow(path)!.Get<Label>() ?? root.FindBelow(path)!.GetBelow<Label>()!;
}
