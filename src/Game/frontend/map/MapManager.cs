/// <summary>Opens the map of the sea over the paused run, and leaves the shark as it found it.</summary>
public sealed class MapManager
{
    public const string BasicMap = "Basic Map";

    private const string Scene = "Map";

    private Thing? m_mapObj;
    private Vector3 m_originalSharkScale = Vector3.One, m_originalVelocity = Vector3.One;
    private Quaternion m_originalSharkRot = Quaternion.Identity;
    private List<SharkInvadersManager.Invader> m_sharkInvaderInvaders = [];
    private List<REZArea>? m_rezAreas;
    private double m_gamePausedAt;
    private bool isLoading, shallClose, hadButton;

    /// <summary>From the press on, also while the map still loads.</summary>
    public bool IsMapOpened { get; private set; }

    private static bool IsCleanUp => REZManager.Instance.mIsREZRun;

    public static bool IsSeaMapped => AreaTransitionManager.Instance is { currentArea: AreaTransitionManager.Area.MainMap };

    public bool CanShowMap() => IsSeaMapped && (HasBoughtMapItem(BasicMap) || IsCleanUp);

    public bool HasBoughtMapItem(string mapItemName) => Deza._Instance._InventoryManager.GetItemQuantity(mapItemName) > 0;

    /// <summary>Shows an object only to players who own a shark that is good enough.</summary>
    public static void ValidateSharkLevel(Thing? targetGo, SharkType minSharkType, int minSharkTypesMinLevel)
    {
        if (!targetGo.Alive()) return;
        var sharks = Deza._Instance._SharkStats;
        var best = sharks.GetHighestOwnedShark();
        targetGo.On = best == minSharkType ? sharks.GetStats(best)!.progress.sizeLevel >= minSharkTypesMinLevel : best > minSharkType;
    }

    /// <summary>Opens or closes it. A map that still loads closes as soon as it is there.</summary>
    public void OnButtonMapClicked()
    {
        if (isLoading) shallClose = true;
        else if (IsMapOpened) Close();
        else Open();
    }

    private void Open()
    {
        (IsMapOpened, m_gamePausedAt) = (true, Clock.SinceStart);
        ShowRun(false);
        StartMap();
    }

    private void Close()
    {
        IsMapOpened = false;
        UnloadMap();
        ShowRun(true);
        var seconds = (int)(Clock.SinceStart - m_gamePausedAt);
        if (seconds >= 1) SharkInvadersManager.Instance.OnGamePlay_GamePlayResumed(seconds);
    }

    /// <summary>On its way through a door the shark has no button, and the map brings none.</summary>
    private void ShowRun(bool shown)
    {
        if (UIHudManager.Instance is not { } hud) return;
        Show(hud.ScreenMessage, shown);
        if (!shown) hadButton = !hud.IsAbilityButtonHidden;
        hud.HideAbilityButton(!shown || !hadButton);
    }

    private static void Listen(bool on) => Enable(GameLogic.gameCamera?.Get<SoundListener>(), on);

    // ---- opening

    public void StartMap()
    {
        (isLoading, shallClose) = (true, false);
        // Nothing may happen to the shark while the map loads.
        App.AddToPauseStack(this);
        Listen(false);
        GUIRoot.Instance.InteractableUI = false;
        Deza._Instance.StartRoutine(LoadMap());
    }

    public IEnumerator LoadMap()
    {
        var scene = Scenes.Add(Scene);
        // Before its first frame, in which camera and labels find their places: the first picture shows them there.
        scene.Done += SetUp;
        yield return scene;
        isLoading = false;
        App.RemoveFromPauseStack(this);
        GUIRoot.Instance.InteractableUI = true;
        if (shallClose || !m_mapObj.Alive()) Close();
    }

    private void SetUp()
    {
        m_mapObj = World.Find("map");
        if (m_mapObj.OrNone() is not { } map)
        {
            ZELK.ZELKLogger.LogError("The map could not be loaded");
            return;
        }
        App.AddToPauseStack(map);
        ShowWhatIsBought();
        if (World.Find("PF_MapCamera") is { } eye && GameLogic.gameCamera is { } camera) eye.Teleport(camera.Thing.Position);
        if (GameLogic.player is { } shark) PinShark(shark.Thing);
        if (IsCleanUp)
        {
            m_rezAreas ??= World.Find("Spawners/REZ_Spawners/ColorAreas")?.GetAllBelow<REZArea>() ?? [];
            foreach (var area in m_rezAreas) area.OnMapOpened();
        }
        if (UIHudManager.Instance is not { } hud) return;
        if (hud.ScreenMessage is { } messages) messages.DesactivateAllTexts();
        hud.ShowMissionsButton(false);
        if (IsCleanUp) hud.ShowREZFade(false);
    }

    private void ShowWhatIsBought()
    {
        if (World.Find("PF_SharkInvaderSpawners") is { } invaders)
        {
            invaders.On = HasBoughtMapItem("Zuzir Uziduriz Map");
            if (invaders.On && m_sharkInvaderInvaders.Count == 0) m_sharkInvaderInvaders = [.. SharkInvadersManager.Instance.SuperSharks];
            if (invaders.On) invaders.Get<UIHudMapSharkInvaders>()?.SetupSharkInvaderIcons(m_sharkInvaderInvaders);
        }
        World.Find("PF_HUD_REZAreas")?.Get<UIHUDMapREZAreas>()?.Setup();
        if (HasBoughtMapItem("Treasure Map")) return;
        foreach (var name in (string[])["CollectableItems", "PF_SharkOfLibertyMapItem", "PF_PumpkinsMapObject"]) Show(World.Find(name), false);
    }

    /// <summary>The shark itself is its marker: level, still, and larger the wider the view is.</summary>
    private void PinShark(Thing shark)
    {
        if (shark.Get<Body>() is { } body) (m_originalVelocity, body.Kinematic) = (body.Velocity, true);
        (m_originalSharkScale, m_originalSharkRot) = (shark.LocalScale, shark.LocalRotation);
        shark.LocalRotation = Quaternion.Identity;
        var sizer = shark.Add<MapObjectResizer>();
        (sizer.m_scaleMaxOrtho, sizer.m_scaleMinOrtho) = (new Vector3(3), Vector3.One);
    }

    // ---- closing

    public void UnloadMap()
    {
        Listen(true);
        App.RemoveFromPauseStack(m_mapObj);
        if (GameLogic.player is { } shark) ReleaseShark(shark.Thing);
        if (App.spawnerManager.Alive()) App.spawnerManager.RemoveMissionShellsFromMap();
        Scenes.Unload(Scene);
        if (IsCleanUp) foreach (var area in m_rezAreas ?? []) area.OnMapClosed();
        if (UIHudManager.Instance is not { } hud) return;
        if (IsCleanUp) hud.ShowREZFade(true);
        hud.ShowMissionsButton(hud.HasMissions);
    }

    private void ReleaseShark(Thing shark)
    {
        if (shark.Get<MapObjectResizer>() is not { } sizer) return;
        sizer.RemoveNow();
        (shark.LocalScale, shark.LocalRotation) = (m_originalSharkScale, m_originalSharkRot);
        shark.MarkTeleported();
        if (shark.Get<Body>() is not { } body) return;
        body.Kinematic = false;
        // A jump goes on; under water the shark starts from rest.
        body.Velocity = shark.Position.Y > 0 ? m_originalVelocity : Vector3.Zero;
    }
}
