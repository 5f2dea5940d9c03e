/*
 * Keeps the shark type from setup for others to read.
 */
namespace QZM;

/// <summary>Evolves a shark.</summary>
public partial class MenuVaderEdu : UIMenu
{
    public SharkType Shark { get; private set; }

    public void setup(SharkType sharkType) => Shark = sharkType;
}
