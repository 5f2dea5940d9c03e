/*
 * Shared base for tests that need the whole game with its main menu and the partner outside.
 * Settings must be in place before the scene loads, because identity, channel and clock already
 * matter during the start. The helpers then act as a player would, clicking things by name or
 * choosing on a sheet, and run some frames so that the effects can be checked at once.
 */
using QZM;
using SharkTide.Outside.common;

namespace SharkTide.GameTests;

/// <summary>A game in its main menu, started after the outside has been set.</summary>
public abstract class PartnerGame : FreshGame
{
    protected static QZMKidsValidate Gate => QZMKidsValidate.Instance;
    protected static SharkStats Purse => Deza._Instance._SharkStats;
    protected static Popup_Message? Message => PopupManager.Instance.GetCurrentPopup<Popup_Message>();

    /// <summary>Settings read like "partner.age=7".</summary>
    protected static void Start(params string[] settings)
    {
        // Each setting needs one '='; anything after a second one would be dropped.
        foreach (var setting in settings) OutsideSettings.Set(setting.Split('=')[0], setting.Split('=')[1]);
        Scenes.LoadNow("MenuShow");
        Deza._PersistenceManager.InitAndLoadPersistence(() => { });
        Frames(25);
    }

    protected static void Restart(params string[] settings)
    {
        EndGame();
        Start(settings);
    }

    protected static void Click(string name)
    {
        var at = (Seen(name) ?? throw new InvalidOperationException($"'{name}' is not seen")).Get<Area>()!.OnCanvas.Centre;
        // Clamping changes a point only if it lies outside the screen, so equality means it can be
        // clicked.
        Assert.True(at == Vector2.Clamp(at, default, Interface.Size), $"'{name}' lies off the screen");
        // The canvas counts its height from the other edge than the click does, hence the flip.
        Interface.ClickAt(at.X, Interface.Size.Y - at.Y);
        Frames(20);
    }

    protected static void Choose(string choice)
    {
        Sheet.Current!.Choose(choice);
        Frames(10);
    }

    /// <summary>
    /// Compares whole label texts in the current language; with no message open the result is
    /// false, not null.
    /// </summary>
    protected static bool Shows(string key) => Message.OrNone()?.Thing.GetAllBelow<Label>().Exists(label => label.Text == Localization.Get(key)) == true;
}
