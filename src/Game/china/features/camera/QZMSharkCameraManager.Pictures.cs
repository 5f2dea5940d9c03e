namespace QZM;

/// <summary>Pictures of heads, and the head on the main menu. Before the pictures have arrived there are none.</summary>
public sealed partial class QZMSharkCameraManager
{
    private const string FirstPicture = "head0_reef";
    private const float RoomAroundProperty = 36;

    public void InitHeadSpritesDicEvent(Sprite[] allHeadSprites, Sprite[] allHeadFrameSprites, Sprite[] allStarSprites,
        Sprite[] allHeadLevelSprites)
    {
        m_allHeadSpriteDic.Clear();
        foreach (var sprite in allHeadSprites) m_allHeadSpriteDic[sprite.Name] = sprite;
        m_allHeadFremeSprites = allHeadFrameSprites;
        m_allStarSprites = allStarSprites;
        m_allHeadLevelSprites = allHeadLevelSprites;
    }

    /// <summary>An unknown old icon is the first head.</summary>
    public string GetHeadIconFromOldIcon(string oldIcon) => m_headSpriteOldToNew.GetValueOrDefault(oldIcon, FirstPicture);

    public string PictureName(AllHeadNameCate head) => ConfigOf(head)?.PictureName ?? FirstPicture;

    /// <summary>An unknown name gives the empty silhouette.</summary>
    public Sprite? HeadPicture(string name) => m_allHeadSpriteDic.GetValueOrDefault(name) ?? Sprites.Get("Atlas/profilesAtlas/blank");

    public Sprite? HeadPicture(CameraHeadConfig head) => HeadPicture(head.PictureName);
    public Sprite? HeadPicture(AllHeadNameCate head) => HeadPicture(PictureName(head));

    // All count from 1; beyond the last picture the last one serves.
    public Sprite? FramePicture(int level) => Numbered(m_allHeadFremeSprites, level);
    public Sprite? StarPicture(int stars) => Numbered(m_allStarSprites, stars);
    public Sprite? LevelPicture(int level) => Numbered(m_allHeadLevelSprites, level);

    private static Sprite? Numbered(Sprite[] pictures, int number) =>
        number < 1 || pictures.Length == 0 ? null : pictures[Math.Min(number, pictures.Length) - 1];

    /// <summary>Shows a picture, or hides the image when there is none.</summary>
    public static void Put(Image image, Sprite? picture)
    {
        image.Thing.On = picture != null;
        if (picture != null) image.Sprite = picture;
    }

    /// <summary>The profile's head, in the frame of the highest level that it ever had.</summary>
    public void ShowProfileHead(Image picture, Image frame)
    {
        picture.Sprite = HeadPicture(userIcon);
        Put(frame, FramePicture(HighestLevel((AllHeadNameCate)userIconIndex)));
    }

    public void GetMenuPropertyUI(Image? imgSprite3D, Image? imgSprite3DFrame, Thing? objMainProperty, Label? labProperty, Area? tranPropertyBG)
    {
        m_imgSprite3D = imgSprite3D;
        m_imgSprite3DFrame = imgSprite3DFrame;
        m_objMainProperty = objMainProperty;
        m_labProperty = labProperty;
        m_tranPropertyBG = tranPropertyBG;
        m_propertyuiInited = true;
        RefreshMenuPropertyUI();
    }

    public void RefreshMenuPropertyUI()
    {
        if (!m_propertyuiInited || !m_getUserInited || !m_imgSprite3D.Alive() || !m_imgSprite3DFrame.Alive()) return;
        if (!m_objMainProperty.Alive() || !m_labProperty.Alive() || !m_tranPropertyBG.Alive()) return;
        ShowProfileHead(m_imgSprite3D, m_imgSprite3DFrame);
        var bonus = ChosenBonus;
        m_objMainProperty.On = bonus != null;
        if (bonus == null) return;
        m_labProperty.Text = GetHeadPropertyDesc(bonus, false, false);
        m_tranPropertyBG.Width = m_labProperty.WishWidth + RoomAroundProperty;
    }
}
