/// <summary>Shark and babies glide to their spots, are turned there, and glide back.</summary>
public sealed partial class UIMenu_Photo
{
    private const float SecondsOfGlide = 0.3f;

    /// <summary>The camera of the menus is narrower than a rotator would allow.</summary>
    private const float LeastFieldOfView = 20;

    /// <summary>One who poses: its glide, the box that turns it, and where it belongs.</summary>
    private sealed record Poser(Tween Glide, SharkRotator Rotator, Thing Home, Vector3 Place, Quaternion Turn)
    {
        public Thing Model => Glide.Thing;
    }

    /// <summary>Where the babies pose on the screen.</summary>
    [Stored] public Area m_primaryBabyPos = null!;
    [Stored] public Area[] m_secBabyPos = [];

    /// <summary>Where each shark poses; x counts from the camera.</summary>
    [Stored] public SharkPositionLookup m_sharkPhotoPos = new();

    /// <summary>The shark comes first.</summary>
    private readonly List<Poser> posers = [];
    private Menu_Shark? m_currentMenuShark;
    private SharkType m_currentShark;
    private Camera m_sharksCam = null!;
    private Vector3 m_sharkCamPos, m_originalPos;
    private bool isLeaving;

    private Vector3 PosingPosition => m_sharkPhotoPos.GetPosition(m_currentShark) + new Vector3(m_sharkCamPos.X, 0, 0);

    private void AwakeZELK()
    {
        if (SharksCarouselManager.Instance.OrNone() is not { } row || row.GetMenuShark(row.ActiveShark) is not { } model) return;
        (m_currentShark, m_currentMenuShark, m_originalPos) = (row.ActiveShark, model, model.Thing.Position);
        m_sharksCam = World.Find(SharkRotator.CameraName)!.Get<Camera>()!;
        m_sharkCamPos = m_sharksCam.Thing.Position;
        row.ActivateSharks(m_currentShark, false);
    }

    private void SetupPhotoPosition()
    {
        AddPoser(m_currentMenuShark!.Thing, m_originalPos, PosingPosition, CreateBabySharkPosBox("SharkBoxRotator", m_photoFrame));
        if (m_currentMenuShark.Get<AttachPointController>()?.GetAttachPoint(Accessory.AttachType.secondaryBaby) is { } point)
            SetBabiesToPhotoView(point);
    }

    private void SetBabiesToPhotoView(Thing attachment)
    {
        var babies = attachment.GetAllBelow<Accessory>();
        if (babies.Find(static baby => baby.m_attachType == Accessory.AttachType.primaryBaby) is { } primary)
            CreateBabySharkTween(primary.Thing, CreateBabySharkPosBox("PrimaryBabySharkRotBox", m_primaryBabyPos));
        foreach (var baby in babies)
        {
            if (baby.m_attachType != Accessory.AttachType.secondaryBaby) continue;
            if (GetBabySharkOrder(baby.m_shopItemId) is var slot and >= 0 && slot < m_secBabyPos.Length)
                CreateBabySharkTween(baby.Thing, CreateBabySharkPosBox("SecBabySharkRotBox_" + slot, m_secBabyPos[slot]));
        }
    }

    /// <summary>Its place in the shark's squad, or -1.</summary>
    private int GetBabySharkOrder(string? shopItemId)
    {
        if (string.IsNullOrEmpty(shopItemId))
        {
            Debug.LogError("Baby shop item id is null");
            return -1;
        }
        var shark = SharkStats.GetBasicIndex(m_currentShark);
        return InventoryManager.sharkSquadOrder is { } squads && shark >= 0 && shark < squads.Length ? squads[shark].IndexOf(shopItemId) : -1;
    }

    /// <summary>A box in the sea behind a mark on the screen, as far away as the posing shark.</summary>
    private SharkRotator CreateBabySharkPosBox(string name, Area mark)
    {
        var at = m_sharksCam.ScreenToWorld(new Vector3(mark.OnCanvas.Centre, PosingPosition.Z - m_sharkCamPos.Z));
        var rotator = new Thing(name, null, at).Add<SharkRotator>();
        (rotator.m_minZoom, rotator.On) = (LeastFieldOfView, false);
        return rotator;
    }

    private void CreateBabySharkTween(Thing baby, SharkRotator box) => AddPoser(baby, baby.Position, box.Thing.Position, box);

    private void AddPoser(Thing model, Vector3 from, Vector3 to, SharkRotator box)
    {
        var glide = model.Add<Tween>();
        (glide.m_tweentype, glide.m_from, glide.m_to, glide.m_tweenDuration) = (Tween.TweenType.Position, from, to, SecondsOfGlide);
        posers.Add(new Poser(glide, box, model.Parent!, model.LocalPosition, model.LocalRotation));
    }

    private void EnterToPhotoState()
    {
        foreach (var poser in posers) poser.Glide.Play();
        posers[0].Rotator.Reset();
        posers[0].Glide.OnFinish = () =>
        {
            foreach (var poser in posers)
            {
                poser.Rotator.On = true;
                poser.Model.SetParent(poser.Rotator.Thing, keepWorldPose: true);
            }
        };
    }

    public void ExitPhotoState()
    {
        if (isLeaving) return;
        isLeaving = true;
        foreach (var poser in posers)
        {
            LeaveBox(poser);
            poser.Glide.PlayInverse();
        }
        // This takes the place of the step into the boxes, if the glide in has not ended yet.
        if (posers.Count > 0) posers[0].Glide.OnFinish = GoBack; else GoBack();
    }

    private static void LeaveBox(Poser poser)
    {
        poser.Rotator.Thing.Rotation = Quaternion.Identity;
        poser.Rotator.Reset();
        poser.Rotator.On = false;
        poser.Model.SetParent(poser.Home, keepWorldPose: true);
    }

    private void GoBack()
    {
        if (m_lastMenuType == MenuManager.EMenuType.Main) MenuManager.Instance.OpenMainMenu(SharkType.none, false);
        SharksCarouselManager.Instance.OrNone()?.ActivateSharks(m_currentShark, true);
    }

    /// <summary>However the menu ends, nobody is removed with his box.</summary>
    protected override void Removed()
    {
        foreach (var poser in posers)
        {
            if (!World.IsUnloading && poser.Glide.Alive() && poser.Rotator.Alive() && poser.Home.Alive())
            {
                LeaveBox(poser);
                (poser.Model.LocalPosition, poser.Model.LocalRotation) = (poser.Place, poser.Turn);
                poser.Glide.RemoveNow();
            }
            if (poser.Rotator.Alive()) poser.Rotator.Thing.RemoveNow();
        }
        posers.Clear();
    }
}
