/*
 * Brings the game to the shark camera and gives its tests a shared vocabulary. The constructor and
 * Kill both run Begin, so a restarted game takes the same steps as a new one. Give and Piles use
 * one notation, which lets a test write and compare the bag as text, and the Open methods open the
 * tab first if it is not there.
 */
using System.Linq;
using QZM;
using static QZM.QZMSharkCameraManager;

namespace SharkTide.GameTests;

/// <summary>A registered player with 7,350 coins and 86 gems, whose sharks' home is open and whose bag is empty.</summary>
public abstract class CameraGame : OnlineGame
{
    protected CameraGame() => Begin();

    protected static QZMSharkCameraManager Heads => QZMSharkCameraManager.Instance;
    protected static QZMMI_SH_SharkCamera Tab => World.Find<QZMMI_SH_SharkCamera>()!;

    private void Begin()
    {
        LogIn();
        SharkHomeModelTests.Configure();
        Frames(20);
        // Drops the requests of the login, so that a test finds only its own.
        Asked.Clear();
        FramesToAnswer = 8;
    }

    /// <summary>The game ends without a last save, and is started again.</summary>
    protected void Kill()
    {
        Quit();
        Begin();
    }

    /// <summary>Piles read like "reef@2×3": three copies at level 2.</summary>
    protected static void Give(string piles)
    {
        foreach (var pile in piles.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(pile => pile.Split('@', '×')))
        {
            // The text has the level before the count, but the call takes the count first:
            // "reef@2×3" passes 3, then 2. A negative count takes copies away.
            Heads.GiveRewardHeadByPub(pile[0], int.Parse(pile[2]), int.Parse(pile[1]));
        }
    }

    protected static string Piles(IEnumerable<UpgradeHeadNeedConfig> entries) =>
        string.Join(' ', entries.Select(entry => $"{entry.m_nameId}@{entry.m_level}×{entry.m_num}"));

    protected static void OpenTab()
    {
        QZMSharkHomeManager.Instance.m_SharkHomeType = SharkHomeType.sharkCamera;
        MenuManager.Instance.OpenMenuSharkRadio();
        Frames(20);
    }

    protected static QZMSharkCamera_UpgradeHeads OpenDarkroom() => Open<QZMSharkCamera_UpgradeHeads>("QZM_HOME_PHOTO_BTN01");
    protected static QZMSharkCamera_ShowHeads OpenAlbum() => Open<QZMSharkCamera_ShowHeads>("QZM_HOME_PHOTO_BTN02");
    protected static QZMSharkCamera_SetHead OpenCard() => Open<QZMSharkCamera_SetHead>("QZM_HOME_PHOTO_BTN03");

    private static T Open<T>(string button) where T : Component
    {
        if (!Tab.Alive()) OpenTab();
        Click(button);
        return World.Find<T>()!;
    }

    protected static void Click(Component view)
    {
        var at = view.Get<Area>()!.OnCanvas.Centre;
        // The canvas counts Y from the bottom and a click from the top, so the height is mirrored.
        Interface.ClickAt(at.X, Interface.Size.Y - at.Y);
        Frames(20);
    }
}
