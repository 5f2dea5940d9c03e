namespace QZM;

/// <summary>How a match ended.</summary>
public partial class Menu_PVPResult : UIMenu
{
    public QZMMatchVO? Match { get; private set; }

    public void Setup(QZMMatchVO match) => Match = match;
}
