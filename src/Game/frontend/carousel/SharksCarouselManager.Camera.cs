/// <summary>The way from shark to shark.</summary>
public partial class SharksCarouselManager
{
    private const float ZoomedOut = -35, SecondsOfZoom = 0.1f;

    private Vector3 InFrontOf(int index)
    {
        var shark = GetSharkType(index);
        var at = shark == SharkType.none ? m_sharksCam!.Position : m_mainMenuCameraPos.GetPosition(shark);
        return at with { X = index * SHARKS_OFFSET };
    }

    /// <summary>Shows this shark at once.</summary>
    public void SetShark(SharkType shark)
    {
        ActiveShark = shark;
        ActiveSharkIndex = GetSharkIndex(shark);
        EndGlide();
        if (m_sharksCam.Alive()) m_sharksCam.Teleport(InFrontOf(ActiveSharkIndex));
    }

    /// <summary>It would lead the camera away again. Nobody is told: whoever waited for the other shark has this one now.</summary>
    private void EndGlide()
    {
        if (!m_isScrolling || !m_sharksCamTween.Alive()) return;
        m_sharksCamTween.OnFinish = null;
        m_sharksCamTween.On = m_isScrolling = false;
    }

    /// <summary>Chooses without moving the camera.</summary>
    public void SetShark(int index)
    {
        ActiveShark = GetSharkType(index);
        ActiveSharkIndex = index;
    }

    /// <summary>To the right means that the row moves to the right: the shark before this one comes.</summary>
    public void StartSharkScroll(bool toRight)
    {
        var index = ActiveSharkIndex + (toRight ? -1 : 1);
        if (index < 0 || index >= m_listedSharks.Count) return;
        ActiveSharkIndex = index;
        OnHideMenuButtons?.Invoke();
        ScrollToShark(index);
        OnStartScroll?.Invoke(ActiveSharkIndex);
    }

    /// <summary>A shark that does not stand here is shown in the form that does; without one nothing moves.</summary>
    public void ScrollToShark(SharkType shark)
    {
        var index = GetSharkIndex(shark);
        if (index < 0 && Sharks.GetStats(shark) is { } stats)
        {
            index = GetSharkIndex(stats.isEvolution ? SharkStats.GetBasicSharkFromEvolved(shark) : stats.evolvedSharkType);
        }
        ScrollToShark(index);
    }

    public void ScrollToShark(int index)
    {
        if (index < 0 || index >= m_listedSharks.Count || !m_sharksCam.Alive()) return;
        OnHideMenuButtons?.Invoke();
        SetShark(index);
        m_isScrolling = true;
        Move(InFrontOf(index), m_originalTweenDuration, Tween.TweenEffect.ParabolaZ, () =>
        {
            m_isScrolling = false;
            OnScrollFinished?.Invoke();
        });
    }

    /// <summary>The selector has been let go on its new place.</summary>
    public void RaiseScrollFinished() => OnScrollFinished?.Invoke();

    public void RaiseHideMenuButtons() => OnHideMenuButtons?.Invoke();

    private void Move(Vector3 to, float seconds, Tween.TweenEffect effect, Tween.OnFinishDelegate finished)
    {
        if (!m_sharksCamTween.Alive()) { m_sharksCam!.Position = to; finished(); return; }
        // One way at a time: whoever waited for the last one waits no more.
        m_sharksCamTween.OnFinish = finished;
        m_sharksCamTween.Begin(m_sharksCam!.Position, to, seconds, Tween.TweenType.Position, effect);
    }

    // ---- while the selector is dragged

    public void CameraMoveOut() => Zoom(m_sharksCam.Alive() ? m_sharksCam.Position with { Z = ZoomedOut } : default);

    public void CameraMoveIn(int index) => Zoom(m_sharksCam.Alive() ? InFrontOf(index) : default);

    private void Zoom(Vector3 to)
    {
        if (!m_sharksCam.Alive()) return;
        // The end of a running scroll will never be told.
        (m_camIsZooming, m_isScrolling) = (true, false);
        Move(to, SecondsOfZoom, Tween.TweenEffect.Accelerate, OnFinishZoom);
    }

    public void OnFinishZoom() => m_camIsZooming = false;

    /// <summary>From 0 to 1 along the sharks that grow, or along those of the laboratory.</summary>
    public void DragSharkSelector(float factor, bool isBasicShark)
    {
        if (!m_sharksCam.Alive()) return;
        factor = float.IsFinite(factor) ? Maths.Clamp01(factor) : 0;
        var x = isBasicShark ? factor * (m_basicSharks.Count - 1) * SHARKS_OFFSET
            : (m_basicSharks.Count + factor * (m_labSharks.Count - 1)) * SHARKS_OFFSET;
        m_sharksCam.Position = m_sharksCam.Position with { X = x };
    }
}
