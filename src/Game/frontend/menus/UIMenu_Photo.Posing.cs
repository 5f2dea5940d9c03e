/// <summary>Shark and babies glide to their spots, are turned there, and glide back.</summary>
public sealed partial class UIMenu_Photo
{
    private const float SecondsOfGlide = 0.3f;

    /// <summary>The camera of the menus is narrower than a rotator would allow.</summary>
    private const float LeastFieldOfView = 20;

    /// <summary>
    /// The length of the arrays by slot. m_secBabyPos is filled from outside and needs at least
    /// this many marks, since SetupPhotoPosition reads 0 to 3.
    /// </summary>
    private const int SquadSlots = 4;

    /// <summary>Where the babies pose on the screen.</summary>
    [Stored] public Area m_primaryBabyPos = null!;
    [Stored] public Area[] m_secBabyPos = [];

    /// <summary>Where each shark poses; x counts from the camera.</summary>
    [Stored] public SharkPositionLookup m_sharkPhotoPos = new();

    // Each who poses has a glide, a box and a rotator that turns the box; the babies of the squad by their slots.
    private readonly Thing?[] m_secBaby = new Thing?[SquadSlots], m_secBabyRotatorBox = new Thing?[SquadSlots];
    private readonly SharkRotator[] m_secBabyRotator = new SharkRotator[SquadSlots];
    private readonly Tween?[] m_secBabyTween = new Tween?[SquadSlots];
    private Thing? m_primaryBaby, m_babiesAttachment, m_sharkBoxRotator, m_primaryBabySharkRotatorBox;
    private SharkRotator m_sharkRotator = null!, m_primaryBabySharkRotator = null!;
    private Tween? m_menuSharkTween, m_primarBabyTween;

    /// <summary>Where each glide's model belongs.</summary>
    private readonly Dictionary<Tween, (Thing Parent, Vector3 Place, Quaternion Turn)> homes = [];
    private Menu_Shark? m_currentMenuShark;
    private SharkType m_currentShark;
    private Camera m_sharksCam = null!;
    private Vector3 m_sharkCamPos, m_originalPos;
    private bool isLeaving;

    /// <summary>
    /// Only x is moved along with the camera: a stored x of 2 and a camera at x 10 give 12, while y
    /// and z are taken as stored.
    /// </summary>
    private Vector3 PosingPosition => m_sharkPhotoPos.GetPosition(m_currentShark) + new Vector3(m_sharkCamPos.X, 0, 0);

    /// <summary>
    /// Pairs each living glide with its rotator, shark first. A slot without a baby has no glide
    /// and is passed over, so callers need no tests of their own. The list is walked afresh at each
    /// call.
    /// </summary>
    private IEnumerable<(Tween Glide, SharkRotator Rotator)> Posers()
    {
        if (m_menuSharkTween.Alive()) yield return (m_menuSharkTween, m_sharkRotator);
        if (m_primarBabyTween.Alive()) yield return (m_primarBabyTween, m_primaryBabySharkRotator);
        for (var slot = 0; slot < SquadSlots; slot++) if (m_secBabyTween[slot].OrNone() is { } glide) yield return (glide, m_secBabyRotator[slot]);
    }

    /// <summary>
    /// Called from Wake. Without a carousel or a model it leaves m_currentMenuShark null, and
    /// FirstFrame then sets up no pose. The shark's position is read here, before any glide moves
    /// it.
    /// </summary>
    private void AwakeZELK()
    {
        if (SharksCarouselManager.Instance is not { } row || row.GetMenuShark(row.ActiveShark) is not { } model) return;
        m_currentShark = row.ActiveShark;
        m_currentMenuShark = model;
        m_originalPos = model.Thing.Position;
        m_sharksCam = World.Find(SharkRotator.CameraName)!.Get<Camera>()!;
        m_sharkCamPos = m_sharksCam.Thing.Position;
        row.ActivateSharks(m_currentShark, false);
    }

    /// <summary>
    /// The order matters: the boxes must stand before SetBabiesToPhotoView, which takes each baby's
    /// goal from its box. The camera and the shark must have been found by AwakeZELK.
    /// </summary>
    private void SetupPhotoPosition()
    {
        m_menuSharkTween = AddGlide(m_currentMenuShark!.Thing, m_originalPos, PosingPosition);
        (m_sharkBoxRotator, m_sharkRotator) = CreateBabySharkPosBox("SharkBoxRotator", m_photoFrame);
        (m_primaryBabySharkRotatorBox, m_primaryBabySharkRotator) = CreateBabySharkPosBox("PrimaryBabySharkRotBox", m_primaryBabyPos);
        for (var slot = 0; slot < SquadSlots; slot++)
            (m_secBabyRotatorBox[slot], m_secBabyRotator[slot]) = CreateBabySharkPosBox("SecBabySharkRotBox_" + slot, m_secBabyPos[slot]);
        m_babiesAttachment = m_currentMenuShark.Get<AttachPointController>()?.GetAttachPoint(Accessory.AttachType.secondaryBaby);
        if (m_babiesAttachment.Alive()) SetBabiesToPhotoView();
    }

    /// <summary>
    /// The first living baby found for a place keeps it. A baby of the squad whose order is -1, or
    /// 4 and above, gets no glide and stays on the shark.
    /// </summary>
    private void SetBabiesToPhotoView()
    {
        foreach (var baby in m_babiesAttachment!.GetAllBelow<Accessory>())
        {
            if (baby.m_attachType == Accessory.AttachType.primaryBaby && !m_primaryBaby.Alive())
                m_primarBabyTween = CreateBabySharkTween(m_primaryBaby = baby.Thing, m_primaryBabySharkRotatorBox!);
            else if (baby.m_attachType == Accessory.AttachType.secondaryBaby
                && GetBabySharkOrder(baby.m_shopItemId) is >= 0 and < SquadSlots and var slot && !m_secBaby[slot].Alive())
                m_secBabyTween[slot] = CreateBabySharkTween(m_secBaby[slot] = baby.Thing, m_secBabyRotatorBox[slot]!);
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
        // The squads are kept by the shark's basic index. In a squad of "a" and "b", "b" has place
        // 1; an id that is not in it gives -1, as does a shark outside the array.
        var shark = SharkStats.GetBasicIndex(m_currentShark);
        return InventoryManager.sharkSquadOrder is { } squads && shark >= 0 && shark < squads.Length ? squads[shark].IndexOf(shopItemId) : -1;
    }

    /// <summary>A box in the sea behind a mark on the screen, as far away as the posing shark.</summary>
    private (Thing Box, SharkRotator Rotator) CreateBabySharkPosBox(string name, Area mark)
    {
        // The third number is the depth seen from the camera: a pose at z 5 and a camera at z -10
        // give 15.
        var at = m_sharksCam.ScreenToWorld(new Vector3(mark.OnCanvas.Centre, PosingPosition.Z - m_sharkCamPos.Z));
        var rotator = new Thing(name, null, at).Add<SharkRotator>();
        (rotator.m_minZoom, rotator.On) = (LeastFieldOfView, false);
        return (rotator.Thing, rotator);
    }

    /// <summary>
    /// The baby sets out from where it is now, so this has to run before its glide starts.
    /// </summary>
    private Tween CreateBabySharkTween(Thing baby, Thing box) => AddGlide(baby, baby.Position, box.Position);

    private Tween AddGlide(Thing model, Vector3 from, Vector3 to)
    {
        var glide = model.Add<Tween>();
        glide.m_tweentype = Tween.TweenType.Position;
        glide.m_from = from;
        glide.m_to = to;
        glide.m_tweenDuration = SecondsOfGlide;
        // Noted in local terms while the model still hangs on its own parent. LeaveBox and Removed
        // need this to undo the later change of parent.
        homes[glide] = (model.Parent!, model.LocalPosition, model.LocalRotation);
        return glide;
    }

    /// <summary>
    /// All glides start together and last equally long, so the end of the shark's serves as the
    /// sign for everyone to step into a box.
    /// </summary>
    private void EnterToPhotoState()
    {
        foreach (var (glide, _) in Posers()) glide.Play();
        m_sharkRotator.Reset();
        m_menuSharkTween!.OnFinish = () =>
        {
            foreach (var (glide, rotator) in Posers())
            {
                rotator.On = true;
                // Taken from the shark, each baby turns with its own box alone. Keeping the world
                // pose avoids a jump at the change.
                glide.Thing.SetParent(rotator.Thing, keepWorldPose: true);
            }
        };
    }

    public void ExitPhotoState()
    {
        // A second press must not start the way back again while the glides are still running.
        if (isLeaving) return;
        isLeaving = true;
        foreach (var (glide, rotator) in Posers())
        {
            // The model must be back under its own parent before the glide is played inversely.
            // Without a living glide of the shark, GoBack comes at once.
            LeaveBox(glide, rotator);
            glide.PlayInverse();
        }
        // This takes the place of the step into the boxes, if the glide in has not ended yet.
        if (m_menuSharkTween.Alive()) m_menuSharkTween.OnFinish = GoBack; else GoBack();
    }

    private void LeaveBox(Tween glide, SharkRotator rotator)
    {
        // The box is turned back while the model still hangs in it, so the model turns along.
        // After the change of parent it would keep the player's turn.
        rotator.Thing.Rotation = Quaternion.Identity;
        rotator.Reset();
        rotator.On = false;
        glide.Thing.SetParent(homes[glide].Parent, keepWorldPose: true);
    }

    private void GoBack()
    {
        if (m_lastMenuType == MenuManager.EMenuType.Main) MenuManager.Instance.OpenMainMenu(SharkType.none, false);
        SharksCarouselManager.Instance?.ActivateSharks(m_currentShark, true);
    }

    /// <summary>However the menu ends, nobody is removed with his box.</summary>
    protected override void Removed()
    {
        foreach (var (glide, rotator) in Posers())
        {
            // Nothing is put back while the world is unloading, or when the box or the old parent
            // is gone.
            if (World.IsUnloading || !rotator.Alive() || !homes[glide].Parent.Alive()) continue;
            LeaveBox(glide, rotator);
            (_, glide.Thing.LocalPosition, glide.Thing.LocalRotation) = homes[glide];
            // Only the glide is taken off; the model stays in its old place, with the exact local
            // pose it had before, even if the glide was cut short.
            glide.RemoveNow();
        }
        // The boxes go last, after the models have left them. Some may never have been made, hence
        // the test.
        foreach (var box in (Thing?[])[m_sharkBoxRotator, m_primaryBabySharkRotatorBox, .. m_secBabyRotatorBox]) if (box.Alive()) box.RemoveNow();
    }
}
