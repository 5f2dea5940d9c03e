/*
 * Runs the setup between choosing a task and sending the shark off. OnButton_OpenTask opens it: it
 * splits the slot's comma-separated wares into two lists, begins dressing and opens the strip.
 * While it is open, Frame calls CountWorn and redraws the numbers when they change.
 * OnButton_StartTask writes the multiplier and duration into the slot, whereas OnButton_LeaveTask
 * leaves the slot as it was. Both end in OnTaskReturn, whose EndSetup ends the dressing and
 * empties the lists, so whatever divides by their counts has to run before it.
 */
using System.Linq;
using QZM;
using static QZM.SharkHomeViews;
using static QZMMenu_SharkHome;
using Slot = QZM.QZMSharkHomeManager.SharkPubTaskReward;

/// <summary>Before a task the shark is dressed: every pet raises its reward, every piece of equipment shortens it.</summary>
public sealed partial class QZMMI_SH_SharkPub
{
    private const float SecondsUntilStripIsReady = 0.1f;

    private static InventoryManager Bag => Deza._Instance._InventoryManager;

    /// <summary>The percents of time that one piece of equipment saves.</summary>
    private int Share => 100 / m_allEquipIds.Count;

    public void OnButton_OpenTask(int index, SharkType sharkType, Slot sharkPubTaskReward)
    {
        (m_useViewIndex, m_equipSharkType) = (index, sharkType);
        MenuManager.Instance.showSharkCarousel = true;
        onSharkPubStartTask?.Invoke();
        SharksCarouselManager.Instance?.SetShark(sharkType);
        m_lab_SharkTaskTitle.Text = Text("QZM_HOME_BAR_TASK_TIP25", QZMTool.sharkStats(sharkType).LocalisedShortName);
        // EndDressing in EndSetup is the counterpart of this call.
        Bag.BeginDressing(sharkType);
        (m_allPetIds, m_allEquipIds) = ([.. sharkPubTaskReward.mPets.Split(',')], [.. sharkPubTaskReward.mEquipments.Split(',')]);
        m_openEquipPanel = true;
        m_SP_SharkEquip.OpenEquipPanel(sharkType, m_allPetIds, m_allEquipIds);
        // The counts have to be fresh here, because SetEquipPetAndEquipment reads them and does
        // not count for itself.
        CountWorn();
        SetEquipPetAndEquipment();
        Interface.Calm();
        // The strip takes the selection to its first ware; but the player has come to set out.
        Deza.Wait(SecondsUntilStripIsReady, () => { if (this.Alive() && m_openEquipPanel) UIJoystickLayer.BeginAt(m_btnSetOut); });
    }

    public void UnequipAll() => QZMMI_SP_SharkEquip.Undress(m_equipSharkType);

    public void OnButton_OnceEquipAll()
    {
        if (IsPressIgnored()) return;
        // This comes before the next test, which a player who owns nothing would also fail, and he
        // would then read that all is worn already.
        if (!OwnsAnyWare) { BFOAPI.showNotification(Localization.Get("QZM_HOME_BAR_OWN_NONE")); return; }
        if (!m_allPetIds.Concat(m_allEquipIds).Any(id => IsOwned(id) && !Bag.IsEquipped(m_equipSharkType, id)))
        {
            BFOAPI.showNotification(Localization.Get("QZM_HOME_BAR_ALL_WORN"));
            return;
        }
        UnequipAll();
        m_SP_SharkEquip.OnButton_OnceEquipAll();
    }

    /// <summary>Tells whether the numbers have changed.</summary>
    private bool CountWorn()
    {
        // Frame asks this in every frame of the setup, and the comparison spares it from writing
        // the labels when nothing was put on or taken off.
        var before = (m_usePetNum, m_useEquipmentNum);
        (m_usePetNum, m_useEquipmentNum) = (Worn(m_allPetIds), Worn(m_allEquipIds));
        return before != (m_usePetNum, m_useEquipmentNum);
    }

    private int Worn(List<string> ids)
    {
        var count = 0;
        foreach (var id in ids) if (Bag.IsEquipped(m_equipSharkType, id)) count++;
        return count;
    }

    public void SetEquipPetAndEquipment()
    {
        var (pets, pieces) = (m_allPetIds.Count, m_allEquipIds.Count);
        // None is tested first, then all, and what remains is a part of the set.
        var key = m_usePetNum == 0 ? "QZM_HOME_BAR_TASK_TIP26" : m_usePetNum == pets ? "QZM_HOME_BAR_TASK_TIP47"
            : "QZM_HOME_BAR_TASK_TIP27";
        // The shark alone counts as 100 percent and each worn pet adds as much: two pets give 300.
        m_lab_EqPets.Text = Text(key, m_usePetNum, pets, m_usePetNum * 100 + 100);
        key = m_useEquipmentNum == 0 ? "QZM_HOME_BAR_TASK_TIP28" : m_useEquipmentNum == pieces ? "QZM_HOME_BAR_TASK_TIP48"
            : "QZM_HOME_BAR_TASK_TIP29";
        // Share is a whole number, so three pieces of 33 percent would add up to 99; the full set
        // is therefore written as 100.
        m_lab_EqEquipments.Text = Text(key, m_useEquipmentNum, pieces,
            m_useEquipmentNum == pieces ? 100 : Share * m_useEquipmentNum);
        TellTime();
        // A press on the grey button tells the reason.
        m_btnEquipAll.LooksDisabled = !OwnsAnyWare;
        // Anything the shark wears counts here, even if the task does not name it.
        m_btnUnequipAll.On = Bag.GetEquippedItems(m_equipSharkType).Length > 0;
    }

    /// <summary>Only what the task names counts.</summary>
    private bool OwnsAnyWare => m_allPetIds.Exists(IsOwned) || m_allEquipIds.Exists(IsOwned);

    private static bool IsOwned(string id) => Bag.GetItemQuantity(id) > 0;

    private void TellTime()
    {
        if (SlotAt(m_useViewIndex) is not { } slot) return;
        m_lab_TaskTime.Text = m_useEquipmentNum == m_allEquipIds.Count ? Localization.Get("QZM_HOME_BAR_TASK_AT_ONCE")
            : Text("QZM_HOME_BAR_TASK_TIME", QZMTool.formatTimeSpan(TimeSpan.FromSeconds(SecondsOf(slot))));
    }

    /// <summary>How long the task takes with what the shark wears.</summary>
    private int SecondsOf(Slot slot) => (int)MathF.Floor((1 + -0.01f * (Share * m_useEquipmentNum)) * Home.m_pubTaskTime[slot.mSelfLevel]);

    public void OnButton_StartTask()
    {
        if (!m_openEquipPanel || IsPressIgnored() || SlotAt(m_useViewIndex) is not { } slot) return;
        if (Home.GetPubRedwardConfig(slot.mName) is not { } task) return;
        // Counted once more, since a change may have come after the last look in Frame. The
        // multiplier is one more than the pets worn, but no higher than maxMul: two pets give 3,
        // or 2 if that is the limit.
        CountWorn();
        (slot.mInProgress, slot.mMulNum) = (true, Math.Min(task.maxMul, m_usePetNum + 1));
        // The old count is compared: the first running task is free, while one started beside
        // another uses up the paid permission, so the next needs a new one.
        if (Home.m_pubInPorgressTaskNum++ > 0) Home.isPubTaskPaid = false;
        // A full set leaves no time to wait, so the task is complete at once.
        if (m_useEquipmentNum == m_allEquipIds.Count) PubTaskComplete(slot);
        else
        {
            // With two pieces named and one worn, Share is 50 and a task of 3600 seconds takes
            // 1800.
            slot.mUseSeconds = SecondsOf(slot);
            slot.mStartTime = ServerTimeManager.Instance.Now;
        }
        // The posters are redrawn first, because OnTaskReturn looks at their buttons to place the
        // selection.
        InitViews();
        OnTaskReturn();
    }

    private void OnButton_LeaveTask()
    {
        if (IsPressIgnored()) return;
        m_SP_SharkEquip.OnButton_CloseEquipPanel();
        OnTaskReturn();
    }

    /// <summary>Sent off or not, the shark wears again what it wore. The screen may also close under the open setup.</summary>
    public void EndSetup()
    {
        // A second call stops here, so the dressing is ended once for each setup.
        if (!m_openEquipPanel) return;
        m_openEquipPanel = false;
        Bag.EndDressing();
        m_SP_SharkEquip.CloseEquipPanel();
        m_allPetIds.Clear();
        m_allEquipIds.Clear();
    }

    public void OnTaskReturn()
    {
        EndSetup();
        onSharkPubTaskReturn?.Invoke();
        // The first poster with a reward to collect gets the selection; without one it returns to
        // the poster whose setup was open.
        var done = Array.Find(m_pubViews, static view => view.m_obj_BtnGetReward.On);
        UIJoystickLayer.BeginAt((done.OrNone() ?? m_pubViews[m_useViewIndex]).ShownButton);
    }
}
