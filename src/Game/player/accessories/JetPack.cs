/*
 * Lights two flames on the model and plays their sounds while the wearer may and does boost.
 * FirstFrame removes the component if there is no wearer; otherwise it takes the sound sources,
 * attaches the jets and leaves them paused. From then on Frame works out whether they should burn
 * and calls EnableJets only when that differs from jetsEnabled.
 */
using ID = ParticleManager.ID;

/// <summary>Two rockets that burn while the shark boosts above the water. The flight itself is the shark's own business.</summary>
public sealed class JetPack : Component
{
    public const int NumJetEmitters = 2;
    private const float HeardEverywhere = 99999;

    [Stored] public bool AdvancedFlightMode, UseJets = true, IsHeroSkin;

    private readonly Emitter?[] m_jets = new Emitter?[NumJetEmitters];
    private SoundSource? m_sfxOnOff, m_sfxLoop;
    private bool m_isBaby;

    public bool jetsEnabled { get; private set; }

    protected override void FirstFrame()
    {
        if (!AttachPointController.Wearer.Alive())
        {
            Remove();
            return;
        }
        m_isBaby = Util.GetRootPrefab(Thing).Tag == "BabyShark";
        // The order on the model counts: the first source is for on and off, the second for the
        // loop. With fewer than two both stay null, and the sound steps are skipped.
        if (Thing.GetAll<SoundSource>() is [var onOff, var loop, ..]) (m_sfxOnOff, m_sfxLoop) = (onOff, loop);
        if (GameLogic.player is { IsPyro: true } && m_sfxOnOff.Alive())
        {
            m_sfxOnOff.Remove();
            m_sfxOnOff = null;
        }
        if (!UseJets) return;
        CreateJet(0, "FirePoint1");
        CreateJet(1, "FirePoint2");
        EnableJets(false, false);
    }

    public void CreateJet(int index, string objectName)
    {
        // If the point is missing, the slot in m_jets stays null and EnableJets passes over it.
        if (Util.GetRootPrefab(Thing).FindBelow(objectName) is not { } point)
        {
            ZELK.ZELKLogger.LogError($"ERROR: JetPack 'attachPoint' {objectName} not found in {Thing.Name}");
            return;
        }
        var shark = Surroundings.ChosenShark;
        // The pyro is asked for first, so its place in the order of SharkType does not matter. For
        // the others that order decides: up to and including tiger the flame is the smaller one.
        var flame = shark == SharkType.pyro ? ID.rocketJetPyro : shark <= SharkType.tiger ? ID.rocketJet : ID.rocketJetLarge;
        if (ParticleManager.SpawnAttached(flame, point, Emitter.InfiniteLife) is not { } jet)
        {
            ZELK.ZELKLogger.LogError($"ERROR: JetPack 'Emitter' {objectName} not found in {Thing.Name} in shark: {shark}");
            return;
        }
        jet.Thing.LocalRotation = Maths.Look(shark == SharkType.pyro ? -Vector3.UnitX : Vector3.UnitX);
        m_jets[index] = jet;
    }

    protected override void Frame()
    {
        if (GameLogic.player is not { } shark) return;
        var fires = CanEnableJets() && (shark.isBoosting || shark.isRobo || m_isBaby);
        if (fires != jetsEnabled) EnableJets(fires, true);
        // Catches a loop that plays while the jets are off, whoever started it.
        if (!jetsEnabled && m_sfxLoop.Alive() && m_sfxLoop.IsPlaying) m_sfxLoop.Stop();
    }

    /// <summary>
    /// A baby needs only its own height: at 0 it burns, at -0.1 it does not. For others all
    /// conditions must hold for the player, and no player means no.
    /// </summary>
    public bool CanEnableJets() => m_isBaby ? Thing.Position.Y >= 0
        : GameLogic.player is { position.Y: >= 0, isBeached: false, isFallingFromSky: false, controllerIsPressedForward: true, boostPower: > 0 };

    public void EnableJets(bool on, bool doSounds)
    {
        // Set even without UseJets, so that readers of jetsEnabled learn of the flight although
        // nothing is shown or heard.
        jetsEnabled = on;
        if (!UseJets) return;
        foreach (var jet in m_jets)
        {
            if (!jet.Alive()) continue;
            if (on) jet.UnPause(); else jet.Pause();
        }
        if (doSounds) Sound(on);
    }

    private void Sound(bool on)
    {
        ForceStopSounds();
        if (m_sfxOnOff.Alive()) Surroundings.Play(on ? Sfx.sfx_JetPackOn : Sfx.sfx_JetPackOff, m_sfxOnOff);
        if (!m_sfxLoop.Alive()) return;
        if (on) Surroundings.Play(Sfx.sfx_JetPackLoop, m_sfxLoop); else m_sfxLoop.MinDistance = HeardEverywhere;
    }

    public void ForceStopSounds()
    {
        if (m_sfxOnOff.Alive()) m_sfxOnOff.Stop();
        if (m_sfxLoop.Alive()) m_sfxLoop.Stop();
    }
}
