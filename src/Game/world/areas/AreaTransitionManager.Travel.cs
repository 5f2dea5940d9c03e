/*
 * Carries the shark between areas as a chain of tweens whose events do the actual work.
 * CreateVortexAreaTransition claims m_currentTransition and joins a vanishing and a growing half;
 * once begun, these call Leave, Arrive, Appear, Release and End in that order. Arrive changes the
 * area while the shark is too small to be seen, and End frees m_currentTransition for the next
 * journey. GoBack uses the same chain for the way home, to the place that Arrive noted on the way
 * out.
 */
using TransitionFramework;

/// <summary>The way itself: the shark shrinks away here and grows again there.</summary>
public sealed partial class AreaTransitionManager
{
    /// <summary>
    /// The plain way lasts 1 + 0.5 = 1.5 seconds, the one with the spiral 2 + 0.5 = 2.5.
    /// </summary>
    private const float Vanished = 0.00001f, ShrinkSeconds = 1, GrowSeconds = 0.5f;
    private const float SpiralWidth = 15, SpiralSeconds = 2, SpiralStep = 45;
    private const int SpiralPoints = 20;
    private const string TitanicPortal = "PF_TitanicPortalEntry";

    /// <summary>Made ready; the caller begins it.</summary>
    public Transition CreateVortexAreaTransition(AreaTransition areaTransition, bool suckIn, Vector3 suckEndPoint, Curve? suckRadiusCurve)
    {
        // Only one journey runs at a time, since all of them share the remembered scale and
        // position. The caller still gets something that it can begin.
        if (m_currentTransition != null)
        {
            ZELK.ZELKLogger.LogError($"Cannot CreateVortexAreaTransition to {areaTransition.area}, another transition "
                + $"(to {m_currentTransition.area}) is already in progress! Returning NullTransition to avoid exception.");
            return new NullTransition();
        }
        if (GameLogic.player is not { } shark) return new NullTransition();
        if (shark.m_touchControls.Alive()) shark.m_touchControls.ReleaseTouch(true);
        // Claimed here and not when the transition begins, and given back only in End. A caller
        // that never begins the result would block every later journey.
        m_currentTransition = areaTransition;
        // Must be read before the shrinking begins, as the exit tween grows the shark back to it.
        m_originalSharkScale = shark.Thing.LocalScale;
        if (shark.Get<ConstantForce>() is { } force) force.On = false;

        var enter = suckIn ? CreateSuckPlayerIntoBackgroundTransition(shark.position, suckEndPoint, suckRadiusCurve)
            : TweenFactory.ScaleTo(shark.Thing, new Vector3(Vanished), duration: ShrinkSeconds, isLocal: true);
        enter.UserData = suckIn;
        enter.Began += (_, _) => Leave(shark, areaTransition, suckIn);
        enter.Finished += (_, _) => Arrive(shark, areaTransition);

        var exit = TweenFactory.ScaleTo(shark.Thing, m_originalSharkScale, duration: GrowSeconds, isLocal: true);
        exit.Began += (_, _) => Appear(shark, areaTransition);
        exit.Finished += (_, _) => Release(shark);

        var whole = new SerialTransition(enter, exit);
        whole.Began += (_, _) => shark.PrepareEnterCinematic();
        whole.Finished += (_, _) => End(shark, areaTransition);
        return whole;
    }

    private static void Leave(ZELK.Player shark, AreaTransition way, bool suckIn)
    {
        // God mode lasts until Release, so nothing can kill the shark while it is tiny or out of
        // control.
        shark.IsGodMode = true;
        shark.SharkCanMove = false;
        if (suckIn) shark.EnablePortalBubbles = true;
        else ParticleManager.EmitBatchedParticle(way.m_particleEffect, shark.position);
        PlayAt(Sfx.sfx_teleportIn, shark);
    }

    private void Arrive(ZELK.Player shark, AreaTransition way)
    {
        // Set before the subject is told below, so that whoever hears of the change already reads
        // the new area from currentArea.
        m_currentArea = way.area;
        shark.EnablePortalBubbles = false;
        // Noted before the teleport, as GoBack returns here. Depth is flattened because the spiral
        // ends at the portal's own depth, while the shark has to come out in the plane of play.
        m_originalPlayerPosition = shark.position.WithZ(0);
        shark.Thing.Teleport(way.targetPos, Quaternion.Identity);
        if (shark.Get<Body>() is { } body) body.Velocity = Vector3.Zero;
        m_timeRestriction = way.m_timeRestriction;
        if (GameLogic.gameCamera is { } camera)
        {
            // The shark already stands at its target, and the override has to go before Snap, or
            // the camera could be held at the old place.
            camera.OverrideDesiredPosition = null;
            camera.Snap();
        }
        CurrentAreaSubject.SetValue(way.area).Begin();
    }

    private static void Appear(ZELK.Player shark, AreaTransition way)
    {
        PlayAt(Sfx.sfx_teleportOut, shark);
        ParticleManager.EmitBatchedParticle(way.m_particleEffect, shark.position);
        shark.PrepareExitCinematic();
        // Comes after PrepareExitCinematic so that the shark stays held while it grows, whatever
        // that call does; Release lets it go.
        shark.SharkCanMove = false;
        if (way.area is Area.Arctic or Area.VolcanoIsland or Area.Titanic) shark.healthPower = shark.healthPowerMax;
    }

    private static void Release(ZELK.Player shark)
    {
        shark.IsGodMode = false;
        shark.SharkCanMove = true;
        shark.ResetVelocity();
        if (UIHudManager.Instance is { } hud) hud.HideAbilityButton(false);
    }

    private void End(ZELK.Player shark, AreaTransition way)
    {
        // Kept before m_currentTransition is cleared, because Visit and SparesShark rely on it
        // from then on. After the way home it holds the main map with no time limit, so the shark
        // can die again.
        m_lastTransition = new AreaTransition
        {
            area = way.area, m_particleEffect = way.m_particleEffect, m_timeRestriction = way.m_timeRestriction, targetPos = way.targetPos,
        };
        shark.PrepareExitCinematic();
        m_currentTransition = null;
        shark.SharkCanMove = true;
        shark.ResetVelocity();
    }

    private static void PlayAt(Sfx sound, ZELK.Player shark)
    {
        if (App.soundPlayer.Alive()) App.soundPlayer.PlaySoundEffectAtPos(sound, shark.position);
    }

    /// <summary>In a spiral that grows narrower, turning and shrinking, until nothing is left.</summary>
    public Transition CreateSuckPlayerIntoBackgroundTransition(Vector3 startPos, Vector3 endPos, Curve? suckRadiusCurve)
    {
        var shark = GameLogic.player!.Thing;
        var wide = (startPos - endPos).WithZ(0).Unit() * SpiralWidth;
        var points = new Vector3[SpiralPoints + 1];
        points[0] = startPos;
        for (var i = 0; i < SpiralPoints; i++)
        {
            // Runs from 0 to exactly 1 over the 20 points. Without a curve the radius equals the
            // share, so the first point lies on startPos and the last on endPos; a curve must end
            // at 1 to arrive there too.
            var share = i / (SpiralPoints - 1f);
            var radius = suckRadiusCurve?.At(share) ?? share;
            var place = startPos + Vector3.Transform(wide * radius, Maths.About(Vector3.UnitZ, (i + 1) * SpiralStep));
            // Pulling the point towards the end by the same radius narrows the spiral. The
            // sideways offset is 15 * r * (1 - r): 0 at both ends and 3.75 at its widest, where r
            // is 0.5.
            points[i + 1] = Vector3.Lerp(place, endPos, radius);
        }
        var whole = new ParallelTransition(
            TweenFactory.SplineTo(shark, points, duration: SpiralSeconds),
            TweenFactory.EulerAnglesTo(shark, new Vector3(360, 630, 360), duration: SpiralSeconds),
            TweenFactory.ScaleTo(shark, new Vector3(Vanished), duration: SpiralSeconds,
                easer: TweenFactory.GetEaserByName("EaseOut")));
        // The camera dives along for the same two seconds; without a camera the shark goes alone.
        return GameLogic.gameCamera is not { } camera ? whole
            : new ParallelTransition(whole, TweenFactory.ValueTo(shark, 1, new PortalDive(camera, endPos), duration: SpiralSeconds));
    }

    /// <summary>Home, to where the shark left the main map.</summary>
    private void GoBack()
    {
        if (GameLogic.player is not { } shark) return;
        // Comes before the check below, since TryGoBack is called instead of dying and reports
        // success even when a journey is already under way.
        shark.healthPower = shark.healthPowerMax;
        // It is on its way already.
        if (m_currentTransition != null) return;
        // Read now, because Arrive overwrites m_currentArea with the main map.
        var leaves = m_currentArea;
        var home = new AreaTransition
        {
            area = Area.MainMap, targetPos = m_originalPlayerPosition, m_particleEffect = m_lastTransition?.m_particleEffect
                ?? ParticleManager.ID.none,
        };
        // Without the spiral the end point and the curve are not used; they only fill the
        // parameters.
        CreateVortexAreaTransition(home, false, shark.position, null).Begin();
        if (shark.Get<ConstantForce>() is { } force) (force.Force, force.On) = (Vector3.Zero, false);
        // The shark comes out right before that portal.
        if (leaves == Area.Titanic && World.Find(TitanicPortal)?.Get<AreaTransitionPortal>() is { } portal)
        {
            portal.SetWaitingTime();
            if (portal is TimeLockedAreaTransitionPortal locked) locked.RefreshTexture();
        }
        if (UIHudManager.Instance is { } hud) hud.HideAbilityButton(true);
    }
}
