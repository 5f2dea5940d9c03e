using ZELK.Plugins.Native.Sharing;

/// <summary>The shark poses behind a frame with its babies, and what the frame shows becomes a file.</summary>
public sealed partial class UIMenu_Photo : UIMenu
{
    private const float SecondsOfSharing = 3;

    [Stored] public Thing m_shareButton = null!, m_removeButton = null!, m_photoButton = null!, m_shareBackground = null!;

    /// <summary>The marks of the viewfinder go with the first picture, and the logo comes.</summary>
    [Stored] public Thing m_range = null!, m_logo = null!;
    [Stored] public Area m_photoFrame = null!;
    [Stored] public RawPicture m_raw = null!;

    /// <summary>The screen it was opened from, and goes back to.</summary>
    public MenuManager.EMenuType m_lastMenuType;

    private Picture? m_photo;

    /// <summary>The part of the canvas that becomes the picture, from its lower left corner.</summary>
    private int m_photoSizeX, m_photoSizeY, m_photoX, m_photoY;

    protected override void Wake() => AwakeZELK();

    protected override void FirstFrame()
    {
        CurrencyManager.Instance.OrNone()?.HideUICurrency();
        ButtonSelectedForJoystick = m_photoButton;
        if (!m_currentMenuShark.Alive()) return;
        SetupPhotoPosition();
        EnterToPhotoState();
    }

    protected override void Frame()
    {
        if (!PopupManager.Instance.IsPopupShowing() && IsBackPressed()) ExitPhotoState();
    }

    public void OnButton_Back() => ExitPhotoState();
    public void OnButton_Options() { if (!isLeaving) PopupManager.Instance.OpenPopup(PopupManager.EPopupType.Options); }
    public void OnButton_Photo() { if (!isLeaving) TakePicture(); }
    public void OnButton_Remove() => OnButton_RemoveZELK();

    public void OnButton_RemoveZELK()
    {
        m_raw.Picture = m_photo = null;
        ShowPicture(false);
        ButtonSelectedForJoystick = m_photoButton;
    }

    /// <summary>This edition hides the button after every shot.</summary>
    public void OnButton_Share()
    {
        if (m_photo == null) return;
        GUIRoot.Instance.SetSpinner(true);
        NativeSharing.Instance.ShareImage("", m_photo, null);
        Deza.Wait(SecondsOfSharing, () =>
        {
            GUIRoot.Instance.SetSpinner(false);
            if (this.Alive()) OnButton_Remove();
        });
    }

    // ---- the picture

    private void CalculateAspectRatio()
    {
        var part = m_photoFrame.OnCanvas.And(Rect.Between(Vector2.Zero, Interface.Size));
        m_photoX = (int)part.X;
        m_photoY = (int)part.Y;
        m_photoSizeX = (int)part.Width;
        m_photoSizeY = (int)part.Height;
    }

    public void TakePicture()
    {
        (m_range.On, m_logo.On) = (false, true);
        Deza._Instance._SoundPlayer.PlaySoundEffectAtPos(Sfx.sfx_CameraClick, Thing.Position);
        StartRoutine(Shot());
    }

    private IEnumerator Shot()
    {
        yield return ShotZELK(SavePicture);
        m_shareButton.On = false;
        ButtonSelectedForJoystick = m_removeButton;
    }

    private IEnumerator ShotZELK(Action<Picture> save)
    {
        yield return Wait.EndOfFrame;
        CalculateAspectRatio();
        m_photo = Window.Copy(m_photoX, m_photoY, m_photoSizeX, m_photoSizeY);
        save(m_photo);
        m_raw.Picture = m_photo;
        ShowPicture(true);
    }

    private void ShowPicture(bool isShown)
    {
        m_raw.Thing.On = m_shareButton.On = m_removeButton.On = m_shareBackground.On = isShown;
        m_photoButton.On = !isShown;
    }

    /// <summary>The player hears of the file only when it is there.</summary>
    private static void SavePicture(Picture photo)
    {
        var file = IAPCNManager.Instance.GetPicFileName();
        FileWriter.Do(() => FileWriter.WriteNow(file, photo.ToPng()), fault =>
        {
            if (fault != null) Debug.LogError("Write Photo Error: " + fault.Message);
            ZELKNativeBinding.ShowMessageBox(Localization.Get(fault == null ? "CN_POP_SAVE_IMAGE" : "CN_POP_SAVE_IMAGE_FAILED"), file, -1);
            IAPCNManager.Instance.UUMEvent("Photo");
        });
    }
}
