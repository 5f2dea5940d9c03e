/*
 * Draws one album photo in one of two ways, chosen by m_showHeadStat, which has to be set before
 * Init. In the Zuzevaz state the entry's level also tells whether the head was collected;
 * otherwise level and number of copies are shown as they stand.
 */
using QZM;
using static QZM.QZMSharkCameraManager;

/// <summary>A photo in the album: with name and bonus in the catalogue, with its number of copies among the player's own.</summary>
public sealed class QZMMI_CameraHead_HeadItem : HeadItemView<CameraHeadNumAdLevel>
{
    private const string OwnOnly = "in the catalogue", CatalogueOnly = "among the player's own";

    [Stored, Optional(OwnOnly)] public Label? m_labName;
    [Stored, Optional(CatalogueOnly)] public UIColorFX? m_fxObject3D, m_fxchorObject3DFrame;
    [Stored, Optional(CatalogueOnly)] public Thing? m_objNotGeted;
    [Stored, Optional(CatalogueOnly)] public Label? m_headName, m_headProperty;

    public QZMSharkCamera_ShowHeads.ShowHeadStat m_showHeadStat;

    public override void Init()
    {
        if (m_showHeadStat == QZMSharkCamera_ShowHeads.ShowHeadStat.Zuzevaz)
        {
            ShowInCatalogue(Heads.ConfigOf(m_ItemConfig.m_nameId)!);
            return;
        }
        ShowHead(m_ItemConfig.m_nameId, m_ItemConfig.m_level);
        Write(m_labName, CountText(m_ItemConfig.m_num));
    }

    private void ShowInCatalogue(CameraHeadConfig head)
    {
        var isCollected = m_ItemConfig.m_level != 0;
        // A level above the head's highest is cut to it, so 5 with a maximum of 3 shows 3. An
        // uncollected head, level 0, is drawn at level 1 but without colour.
        var level = isCollected ? Math.Min(m_ItemConfig.m_level, head.m_maxLevel) : 1;
        ShowHead(head.m_nameId, level);
        m_fxObject3D!.saturation = m_fxchorObject3DFrame!.saturation = isCollected ? 0 : -1;
        Show(m_objNotGeted, !isCollected);
        Write(m_headName, head.m_name);
        Write(m_headProperty, isCollected ? Heads.BonusText(head.m_nameId, level) : Localization.Get(TextKey.sharkPhotoTip7));
    }
}
