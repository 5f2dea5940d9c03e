/// <summary>The body of the shark that stands beside the panel on the results.</summary>
public sealed partial class UIMenu_Main_SharkProgress
{
    /// <summary>Holds the body.</summary>
    [Stored] public Thing? m_sharkContainer;

    public void ShowShark(bool show) => Show(m_sharkContainer, show);

    private void TakeModelAway() { if (m_sharkContainer.Alive()) m_sharkContainer.Remove(); }
}
