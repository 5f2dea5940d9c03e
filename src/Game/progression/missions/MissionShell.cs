/// <summary>Opens its mission when the shark swims into it.</summary>
public sealed class MissionShell : Component
{
    public NewMission? MissionToUnlock { get; set; }

    protected override void FirstFrame()
    {
        // The mission comes from the data at the place that spawned the shell. Without a spawner
        // or data, whatever was set before stays.
        if (Get<SpawnedObject>() is { spawner: { } place } && place.Get<MissionShellData>() is { } data) MissionToUnlock = data.missionToUnlock;
    }

    protected override void TriggerEntered(Collider other)
    {
        // A missing or dead shark ends this at once. Otherwise the collider must sit on the
        // shark's own Thing or on one tagged Player.
        if (GameLogic.player is not { isDead: false } shark || other.Thing != shark.Thing && other.Thing.Tag != "Player") return;
        if (App.soundPlayer.Alive()) App.soundPlayer.PlaySoundEffectAtPos(Sfx.sfx_MissionShellTouch, Thing.Position);
        // Only a closed mission is opened, but the shell is used up either way.
        if (MissionToUnlock.OrNone() is { Status: MissionStatus.eUnavailable } mission) Unlock(mission);
        Get<Collider>()!.On = false;
        SpawnerManager.KillObject(Thing, false);
    }

    private void Unlock(NewMission mission)
    {
        // This opens the mission without starting it: it hears no events until SetActive.
        mission.SetAvailable();
        ZELKAnalytics.ReportMissionFound(mission.Thing.Name);
        if (UIHudManager.Instance is { MissionVisualiser: { } flight }) flight.Capture(Thing);
        foreach (var view in Thing.GetAllBelow<View>()) view.Visible = false;
        if (GameLogic.Messages.OrNone() is not { } messages) return;
        messages.ShowAtOnce(ScreenMessage.EPresetStyle.InfoBlink, Localization.Get("IG_TEXTPULSE_MISSION"), messages.m_missionColor,
            messages.m_missionMaterial);
    }
}
