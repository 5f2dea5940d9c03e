using QZM;

/// <summary>One head on the strip of a <see cref="HeadListScreen{TRecord, TView}"/>, which changes its record as it scrolls.</summary>
public abstract class HeadItemView<TRecord> : Component where TRecord : class
{
    [Stored] public Image m_AnchorObject3D = null!, m_AnchorObject3DFrame = null!;

    public int m_shopItemIndex;
    public TRecord m_ItemConfig = null!;

    public Area itemRectTransform => field.Alive() ? field : field = Get<Area>()!;

    protected static QZMSharkCameraManager Heads => QZMSharkCameraManager.Instance;

    /// <summary>Draws the view anew.</summary>
    public abstract void Init();

    protected void ShowHead(QZMSharkCameraManager.AllHeadNameCate head, int level)
    {
        m_AnchorObject3D.Sprite = Heads.HeadPicture(head);
        QZMSharkCameraManager.Put(m_AnchorObject3DFrame, Heads.FramePicture(level));
    }

    protected static string CountText(int copies) => string.Format(Localization.Get(TextKey.sharkPhotoTip9), copies);
}
