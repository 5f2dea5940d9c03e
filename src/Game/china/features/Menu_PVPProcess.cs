/*
 * Keeps the gems flag and shark configuration from one Setup call; the configuration is null
 * before it.
 */
namespace QZM;

/// <summary>Looks for an opponent.</summary>
public partial class Menu_PVPProcess : UIMenu
{
    public bool IsGems { get; private set; }
    public QZMPvpSharkConfig? SharkConfig { get; private set; }

    public void Setup(bool isGems, QZMPvpSharkConfig pvpSharkConfig) => (IsGems, SharkConfig) = (isGems, pvpSharkConfig);
}
