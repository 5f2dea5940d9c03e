/// <summary>The chest on the sea floor that pays the daily reward. It opens once a run at most.</summary>
public sealed class TreasureChest : Component
{
    private const string Opening = "open";
    private const float CameraDistance = 13, SecondsOpenBeforeReward = 0.5f, SecondsBeforeClosing = 0.5f, SecondsToRead = 1.5f, Dullness = 0.6f;

    private static readonly Colour dull = Colour.Hex("3C4A58");

    private bool m_wasOpened;
    private ClipPlayer m_animation = null!;
    private Thing? m_particles;

    /// <summary>The one that started last.</summary>
    public static TreasureChest? m_Instance { get; private set; }

    public bool WasOpened => m_wasOpened;

    /// <summary>It still opens in this run, and pays.</summary>
    public bool IsWaiting => !m_wasOpened && IsRewardDue;

    /// <summary>A duel's clock runs on while the sea stands still: there the chest pays in passing, and neither holds the shark nor opens a window.</summary>
    private static bool IsDuel => QZM.PVPUIManager.isPVP;

    private static bool IsRewardDue => DailyRewardManager.Instance.CalcDailyRewardDaysPassed() >= 1;

    protected override void FirstFrame()
    {
        m_animation = Thing.GetBelow<ClipPlayer>()!;
        m_particles = Thing.Parent!.Child("sparkles");
        Show(m_particles, false);
        m_Instance = this;
        ShowWhetherFull();
    }

    /// <summary>One that has paid today lies dull in the sand.</summary>
    private void ShowWhetherFull() =>
        Thing.GetBelow<SkinnedView>()!.OwnMaterial.Set("_Tint", dull).Set("_TintIntensity", Dullness).Keyword("TINT_ON", !IsWaiting);

    /// <summary>
    /// Asked in every frame while the shark is near. One that has died there opens nothing over its own ending, and one that is led somewhere is
    /// not held.
    /// </summary>
    public void TryOpenChest()
    {
        if (!IsWaiting || PortalController.IsTravelling || GameLogic.player is not { isDead: false, isInCinematic: false } shark) return;
        InitialiseParticles();
        ShowWhetherFull();
        m_wasOpened = true;
        var lid = m_animation.Play(Opening, fromStart: true)!;
        lid.Speed = 1;
        App.soundPlayer.PlaySoundEffectAtPos(Sfx.sfx_TreasureChestOpening, Thing.Position);
        Sparkle(true);
        if (!IsDuel)
        {
            shark.SharkCanMove = false;
            PointCamera(Thing.Position - Vector3.UnitZ * CameraDistance);
        }
        CallLater(nameof(FinishedOpenChest), lid.Length + SecondsOpenBeforeReward);
    }

    public void InitialiseParticles() => Show(m_particles, true);

    /// <summary>Pays, and shows the days while the run stands still. What the run's end has overtaken stays due.</summary>
    public void FinishedOpenChest()
    {
        if (!IsRewardDue || GameLogic.IsGameOver) { CloseChest(); return; }
        var rewards = DailyRewardManager.Instance;
        rewards.GiveRewardAndIncreaseCycle(rewards.CalcDayToReward(), DailyRewardManager.EDailyRewardOrigin.IngameChest, false);
        Deza.SaveGame();
        CountOnDisplay(rewards);
        if (IsDuel)
        {
            TellInPassing(rewards);
            CloseChest();
            return;
        }
        var popup = PopupManager.Instance.GetPopup<Popup_DailyReward>(PopupManager.EPopupType.DailyReward);
        popup.Setup();
        popup.ShowPopup(_ => CloseChest());
        popup.ShowWhatChestPaid();
        // Whoever swims on by tapping would close it unread.
        popup.ComeUnasked(SecondsToRead);
        App.AddToPauseStack(popup.Thing);
    }

    private static void TellInPassing(DailyRewardManager rewards)
    {
        if (GameLogic.Messages.OrNone() is not { } screen) return;
        var key = rewards.RewardTypeGiven == DailyRewardManager.DailyRewardType.Gems ? "IG_CHEST_GEMS" : "IG_CHEST_COINS";
        var (colour, look) = screen.LookOf(false);
        screen.ShowAtOnce(ScreenMessage.EPresetStyle.Info,
            string.Format(Localization.CurrentCultureInfo, Localization.Get(key), rewards.RewardGiven), colour, look);
    }

    /// <summary>The run's counters begin with the purse, and would miss what goes into it meanwhile. Where no coins can fly, the purse tells them.</summary>
    private static void CountOnDisplay(DailyRewardManager rewards)
    {
        if (CurrencyManager.IsSlowDevice || UIHudManager.Instance is not { } hud) return;
        if (rewards.RewardTypeGiven == DailyRewardManager.DailyRewardType.Gems) hud.AddGems(rewards.RewardGiven);
        else hud.AddGold(rewards.RewardGiven);
    }

    public void CloseChest() { if (this.Alive()) StartRoutine(Closing()); }

    private IEnumerator Closing()
    {
        yield return Wait.Seconds(SecondsBeforeClosing);
        if (!IsDuel && GameLogic.player is { } shark)
        {
            shark.SharkCanMove = true;
            shark.ResetVelocity();
            PointCamera(null);
        }
        var lid = m_animation.Play(Opening)!;
        (lid.Speed, lid.Time) = (-1, lid.Length);
        Sparkle(false);
        ShowWhetherFull();
    }

    private static void PointCamera(Vector3? from)
    {
        if (GameLogic.gameCamera is { } camera) camera.OverrideDesiredPosition = from;
    }

    private void Sparkle(bool isOn)
    {
        foreach (var particles in Thing.Parent!.GetAllBelow<ParticleView>())
        {
            particles.Emits = isOn;
            if (isOn) particles.Play(); else particles.Stop();
        }
    }
}
