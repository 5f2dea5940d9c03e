/// <summary>The shark's body beside the panel on the results; it grows with the levels.</summary>
public sealed partial class UIMenu_Main_SharkProgress
{
    private const string Container = "UIPrefabs/Nested/Nested_results_shark_container";

    /// <summary>Where each shark stands before the camera: on a screen nearly as high as wide, and on a wide one.</summary>
    [Stored] public SharkPositionLookup[] m_sharkPos = [];

    private SharkPositionLookup? m_currentSharkPos;
    private Thing? m_sharkContainer, containerRoot;
    private SharksCarouselManager? carousel;
    private Menu_Shark? m_currentMenuShark;

    public void ShowShark(bool show) => Show(m_sharkContainer, show);

    private void PlaceModel()
    {
        if (SharksCarouselManager.Instance is not { } row) return;
        carousel = row;
        row.LoadMenuShark(m_sharktype, 0);
        m_currentMenuShark = row.GetMenuShark(m_sharktype);
        if (!m_currentMenuShark.Alive() || Templates.Get(Container) is not { } template) return;
        // Whoever has just swum a run knows the shark, whatever the menu still keeps secret.
        m_currentMenuShark.ingoreSharkSiluette = true;
        containerRoot = Templates.Make(template);
        m_sharkContainer = containerRoot.FindBelow("Container");
        if (!m_sharkContainer.Alive()) return;
        var isNearlySquare = MathF.Round(Interface.Size.X / Interface.Size.Y) == 1;
        m_currentSharkPos = m_sharkPos.Length > 1 ? m_sharkPos[isNearlySquare ? 0 : 1] : null;
        var model = m_currentMenuShark.Thing;
        model.Parent = m_sharkContainer;
        (model.LocalPosition, model.LocalScale, model.LocalRotation) = (m_currentSharkPos?.GetPosition(m_sharktype) ?? default,
            Vector3.One, Quaternion.Identity);
        model.MarkTeleported();
        SizeModel(UIMenu_Main.m_previosLevel);
    }

    private void SizeModel(int level) { if (m_currentMenuShark.Alive()) m_currentMenuShark.SharkSize(level); }

    private void TakeModelAway()
    {
        if (!m_currentMenuShark.Alive()) return;
        m_currentMenuShark.Thing.Remove();
        if (carousel.Alive()) carousel.Thing.Remove();
        if (containerRoot.Alive()) containerRoot.Remove();
    }
}
