/// <summary>A picture from the news in place of a window; a click on it says yes.</summary>
public sealed class Popup_NewsInterstitial : UIPopup
{
    /// <summary>Its size in the template is the most that a picture may take.</summary>
    [Stored] public RawPicture m_bgImage = null!;

    public void Setup(Picture? texture)
    {
        SetBasePopupInvisible();
        m_bgImage.Picture = texture;
        if (texture == null) return;
        var (room, size) = (m_bgImage.Area.Size, new Vector2(texture.Width, texture.Height));
        m_bgImage.Area.Size = size * MathF.Min(room.X / size.X, room.Y / size.Y);
    }

    public void OnImageClicked() => Close(ECloseAction.AcceptButton, false);
    public void OnImageCloseClicked() => Close(ECloseAction.PopupXButton, false);
}
