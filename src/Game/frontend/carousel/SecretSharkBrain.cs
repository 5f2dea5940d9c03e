/// <summary>Gives a secret shark some life of its own while it is the one in the middle: sparks, jets, a blow with the tail.</summary>
public sealed class SecretSharkBrain : Component
{
    /// <summary>
    /// How long the copy made in PlaySparks lives.
    /// </summary>
    private const float SecondsOfSparks = 3;

    [Stored, Optional("not every secret shark sparks")] public ParticleView? sfx_electricity;

    /// <summary>Seconds until the first time, and the chance in every frame from then on.</summary>
    [Stored] public float sfx_electricity_chance = 0.01f, sfx_electricity_coolDown = 2;
    /// <summary>
    /// Counted down by IsDue itself, so after the first effect it stays at or below 0.
    /// </summary>
    [Stored] public float sfx_robojet_chance = 0.01f, sfx_robojet_coolDown = 2;

    [Stored] public SharkType sharkType;
    [Stored] public Sfx m_soundEffect = Sfx.sfx_ElectroSharkBuzz;

    private Body? rigidBody;
    private ParticleView? m_fireJet1, m_fireJet2;
    private Thing? model;
    /// <summary>
    /// Nothing here clears these two, so the tail is heard once in the life of this component.
    /// </summary>
    private bool m_tailStrikeSoundPlayed, m_rotationAcquired;
    private Quaternion m_rotationWhenFlat;

    protected override void FirstFrame()
    {
        rigidBody = Thing.GetBelow<Body>(withInactive: true);
        model = Thing.FindBelow("SharkModel");
        // For other types both jets stay null, and StopJets does nothing.
        if (sharkType != SharkType.robo) return;
        m_fireJet1 = Thing.FindBelow("FireJet1")?.Get<ParticleView>();
        m_fireJet2 = Thing.FindBelow("FireJet2")?.Get<ParticleView>();
        StopJets();
    }

    protected override void Frame()
    {
        // Own gravity comes first: while it holds, neither effect can start and both countdowns
        // stand still.
        if (rigidBody.Alive() && rigidBody.OwnGravity) { LieOnLand(); return; }
        // The middle is exactly 0 on the parent's X; anywhere else the jets stop and the
        // countdowns wait.
        if (Thing.Parent is { } parent && parent.LocalPosition.X == 0)
        {
            if (sharkType == SharkType.robo && IsDue(ref sfx_robojet_coolDown, sfx_robojet_chance, m_fireJet1)) FireJets();
            if (sfx_electricity.Alive() && IsDue(ref sfx_electricity_coolDown, sfx_electricity_chance, sfx_electricity)) PlaySparks();
        }
        else StopJets();
    }

    private void LieOnLand()
    {
        StopJets();
        if (!model.Alive()) return;
        // The first call records the pose as flat, so the sound has to wait for a later frame in
        // which the model has turned away from it.
        if (!m_rotationAcquired) (m_rotationAcquired, m_rotationWhenFlat) = (true, model.Rotation);
        if (m_tailStrikeSoundPlayed || model.Rotation == m_rotationWhenFlat) return;
        m_tailStrikeSoundPlayed = true;
        Play(sharkType == SharkType.robo ? Sfx.sfx_RoboTailStrike : Sfx.sfx_TailStrike);
    }

    /// <summary>
    /// With 2 seconds left and frames of 0.5, the fourth call reaches 0 and returns true whatever
    /// the chance or the effect. Later calls draw lots, and not while the effect still plays; at
    /// 0.01 that takes about 100 frames on average, so a higher frame rate means more effects a
    /// second.
    /// </summary>
    private static bool IsDue(ref float coolDown, float chance, ParticleView? effect)
    {
        if (coolDown > 0) return (coolDown -= Clock.Delta) <= 0;
        return effect.Alive() && !effect.IsPlaying && Dice.Value < chance;
    }

    private void FireJets()
    {
        if (m_fireJet1.Alive()) m_fireJet1.Play();
        if (m_fireJet2.Alive()) m_fireJet2.Play();
        Play(Sfx.sfx_RoboJetInLab);
    }

    private void StopJets()
    {
        if (m_fireJet1.Alive()) m_fireJet1.Stop();
        if (m_fireJet2.Alive()) m_fireJet2.Stop();
    }

    private void PlaySparks()
    {
        sfx_electricity!.Play();
        if (sfx_electricity.Thing.FindBelow("sparks") is { } sparks)
        {
            // The copy stands upright at the same spot while the one below the effect is switched
            // off. Its scale takes X for all three axes: (2, 1, 1) becomes (2, 2, 2).
            var copy = Templates.Make(sparks, sparks.Position, Quaternion.Identity);
            sparks.On = false;
            copy.On = true;
            copy.LocalScale = new Vector3(sparks.Scale.X);
            copy.Remove(SecondsOfSparks);
        }
        Play(m_soundEffect);
    }

    private void Play(Sfx effect) => Deza._Instance._SoundPlayer.PlaySoundEffectAtPos(effect, Thing.Position);
}
