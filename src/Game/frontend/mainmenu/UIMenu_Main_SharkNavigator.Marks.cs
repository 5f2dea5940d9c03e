/// <summary>Locks, marks and the badge of a discount.</summary>
public partial class UIMenu_Main_SharkNavigator
{
    /// <summary>
    /// A glide glows, wanders and glows again: over three places it lasts 0.3 + 3 * 0.4 + 0.3 = 1.8
    /// seconds.
    /// </summary>
    private const float SecondsOfGlow = 0.3f, SecondsAPlace = 0.4f;

    public void SharkUnlocked(SharkType shark)
    {
        if (Row() is not { } row) return;
        var index = row.GetSharkIndex(shark);
        // A pack may bring a shark that did not stand in the row.
        if (index < 0 && row.reloadSharks(null))
        {
            // The places were made for the old row. They are built anew, and the index is asked
            // for again, before a lock is touched.
            recreateSlots();
            index = row.GetSharkIndex(shark);
        }
        if (index >= 0 && index < m_sharkSlots.Length) ShowLock(m_sharkSlots[index], false);
    }

    /// <summary>All places anew: other sharks may stand there.</summary>
    public void RepaintSharks()
    {
        if (Row() is not { } row) return;
        foreach (var slot in m_sharkSlots)
        {
            var shark = row.GetSharkType(slot.m_index);
            if (shark == SharkType.none) continue;
            slot.m_owned.Sprite = IconOf(shark);
            ShowLock(slot, IsLocked(shark));
            // The normal colour is read from the first place of the strip, so places of novelty
            // sharks are not painted with it.
            if (!SharkStats.IsNoveltyShark(shark)) Mark(slot, false);
        }
        // Must follow the loop: ShowLock may have put a lock back on the discounted place, and
        // CheckDiscount takes it off.
        CheckDiscount();
    }

    private void Mark(SharkSlot slot, bool canEvolve)
    {
        if (slot.m_slot.Get<Image>() is { } image) image.Colour = canEvolve ? m_evolvedColor : m_normalColor;
        slot.m_colorFX.brightness = canEvolve ? 1 : 0;
    }

    // ---- sharks that can evolve

    public void CheckEvolution()
    {
        m_evolvedIndexes.Clear();
        if (Row() is not { } row) return;
        foreach (var shark in SharkStats.basicTypes)
        {
            // A basic shark is marked if its notice is on and it can be played, while its evolved
            // form exists and is still locked for play.
            if (m_sharkStats.GetStats(shark) is not { ShowEvolveNotification: true, progress.playLocked: false } stats) continue;
            if (m_sharkStats.GetStats(stats.evolvedSharkType) is not { progress.playLocked: true }) continue;
            var index = row.GetSharkIndex(shark);
            if (index < 0 || index >= m_sharkSlots.Length) continue;
            Mark(m_sharkSlots[index], true);
            m_evolvedIndexes.Add(index);
        }
    }

    public void RemoveEvolvedShark(int index)
    {
        if (Row() is not { } row || index < 0 || index >= m_sharkSlots.Length) return;
        m_sharkSlots[index].m_lock.On = false;
        // Without this the next CheckEvolution would mark the shark again.
        if (m_sharkStats.GetStats(row.GetSharkType(index)) is { } stats) stats.ShowEvolveNotification = false;
        // Remove tells whether the place was in the list, so a place without a mark keeps its
        // colours.
        if (m_evolvedIndexes.Remove(index)) Mark(m_sharkSlots[index], false);
    }

    public IEnumerator PlayEvolveAnimation(int indexBase, int indexEvolved) => Glide(indexBase, indexEvolved);
    public IEnumerator PlayUnevolveAnimation(int indexEvolved, int indexBase) => Glide(indexEvolved, indexBase);

    /// <summary>The changing shark wanders along the strip as a blurred shape.</summary>
    private IEnumerator Glide(int from, int to)
    {
        // Blocks clicks and drags until EndEvolveAnimation. Whoever runs this coroutine must call
        // that afterwards, even when it breaks off at a bad index.
        m_IsVaderEdulving = true;
        Show(m_selector, false);
        if (from < 0 || from >= m_sharkSlots.Length) yield break;
        var slot = m_sharkSlots[from];
        // Relies on the children of the blue anchor standing in the order of the slots. The
        // reference is kept because the child's index changes on the way.
        var place = m_blueAnchor!.Children[from];
        var icon = slot.m_owned.Sprite;
        slot.m_glow.Thing.On = true;
        yield return Wait.Seconds(SecondsOfGlow);
        slot.m_owned.Sprite = m_blurredShark ?? icon;
        // From 2 to 5 the place takes the indexes 3, 4 and 5, with a wait after each; from 5 to 2
        // it steps down. Equal indexes skip the loop.
        for (var i = from; i != to;)
        {
            place.SiblingIndex = i += Math.Sign(to - from);
            yield return Wait.Seconds(SecondsAPlace);
        }
        slot.m_owned.Sprite = icon;
        slot.m_glow.Thing.On = false;
        yield return Wait.Seconds(SecondsOfGlow);
        // Brings the children back into the order of m_sharkSlots, on which the next glide relies.
        place.SiblingIndex = from;
        yield return null;
    }

    public void EndEvolveAnimation()
    {
        m_IsVaderEdulving = false;
        Show(m_selector, true);
    }

    // ---- discounts

    public void CheckDiscount()
    {
        // Forgetting comes first, so every early return below leaves no old badge behind.
        ForgetDiscount();
        if (Row() is not { } row || SharkDiscountsManager.Instance.FindSharkWithDiscount(false) is not { } discount) return;
        // An offer for an evolved form is shown at the place of its basic shark.
        var index = row.GetSharkIndex(SharkStats.GetBasicSharkFromEvolved(discount.sharkType));
        if (index < 0 || index >= m_sharkSlots.Length || !m_sharkDiscountView.Alive()) return;
        m_discount = discount;
        m_sharkDiscountStats = m_sharkStats.GetStats(discount.sharkType);
        m_sharkDiscountIndex = index;
        // Copies a position, so the strip must be arranged by now; StartZELK does that before
        // calling here.
        m_sharkDiscountView.Position = m_sharkSlots[index].m_slot.Thing.Position;
        if (m_sharkDiscountImage.Alive()) m_sharkDiscountImage.Sprite = Atlas.GetSharkDiscount(discount.sharkType);
        m_sharkSlots[index].m_lock.On = false;
        // No badge while the frame stands on this place; SetShark shows it when the frame moves
        // on.
        m_sharkDiscountView.On = index != m_currentIndex;
    }

    public void HideSharkDiscount()
    {
        // The lock that CheckDiscount took off returns. This needs the index, which ForgetDiscount
        // then clears.
        if (m_sharkDiscountIndex >= 0 && m_sharkDiscountIndex < m_sharkSlots.Length)
            m_sharkSlots[m_sharkDiscountIndex].m_lock.On = true;
        ForgetDiscount();
    }

    private void ForgetDiscount()
    {
        m_discount = null;
        m_sharkDiscountStats = null;
        m_sharkDiscountIndex = -1;
        Show(m_sharkDiscountView, false);
    }

    /// <summary>
    /// Asked in every frame: once the discounted shark can be played, the offer goes. Unlike
    /// HideSharkDiscount, it puts no lock back.
    /// </summary>
    private void ForgetBoughtDiscount() { if (m_sharkDiscountStats is { progress.playLocked: false }) ForgetDiscount(); }

    private void HideBadgeUnderSelector()
    {
        // Compared again at the end of the glide, since the chosen place or the discount may have
        // changed meanwhile.
        if (m_currentIndex == m_sharkDiscountIndex && m_sharkDiscountView.Alive()) m_sharkDiscountView.On = false;
    }
}
