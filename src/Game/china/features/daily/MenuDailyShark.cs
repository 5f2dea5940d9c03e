namespace QZM;

/// <summary>The board with a note for each task of the day.</summary>
public sealed class MenuDailyShark : Menu
{
    /// <summary>So long a hand that has not moved since a claim may still mean the reward that was there.</summary>
    private const float SecondsOfTaking = 3;

    [Stored] public Thing spinner = null!;
    [Stored] public DailySharkItemView itemPrefab = null!;

    private readonly List<DailySharkItemView> taskItemViews = [];
    private CardStrip content = null!;
    private float offset;
    private bool hasClaimed;

    public IReadOnlyList<DailySharkItemView> Views => taskItemViews;

    private static DailySharkController Controller => QZMManager.Instance.DailySharkController;

    protected override void Wake()
    {
        base.Wake();
        (content, offset) = (itemPrefab.Thing.Parent!.Get<CardStrip>()!, itemPrefab.Get<Area>()!.Width);
        itemPrefab.Thing.On = false;
    }

    protected override void FirstFrame() => StartRoutine(Open());

    private IEnumerator Open()
    {
        if (Controller.fireCheckToResetTask())
        {
            BFOAPI.isSpinnerRunning = true;
            yield return null;
            Deza.SaveGame(false);
            yield return null;
            BFOAPI.isSpinnerRunning = false;
        }
        for (var i = 0; i < Controller.Tasks.Length; i++)
        {
            var note = Templates.Make(itemPrefab.Thing, under: content.Thing);
            (note.Name, note.On) = (itemPrefab.Thing.Name + i, true);
            taskItemViews.Add(note.Get<DailySharkItemView>()!);
        }
        populateItems();
        content.Get<Area>()!.Offset = Vector2.Zero;
    }

    /// <summary>The notes keep their places; the tasks move between them.</summary>
    public void populateItems()
    {
        Controller.rebuildTasks();
        for (var i = 0; i < taskItemViews.Count; i++) taskItemViews[i].setup(Controller.Tasks[i]);
    }

    protected override void Frame()
    {
        spinner.On = !Controller.isActive;
        base.Frame();
        FollowTasks();
        if (PagedWay is not 0 and var way && !BFOAPI.isPopupShowing) content.Turn(way);
    }

    /// <summary>
    /// The hours of a task may begin, and the day may end, while he looks at the board. And what he buys above it may be what a task asks for.
    /// </summary>
    private void FollowTasks()
    {
        if (taskItemViews.Count == 0 || BFOAPI.isSpinnerRunning) return;
        var isNewDay = Controller.fireCheckToResetTask();
        if (isNewDay || taskItemViews.Exists(static note => note.claim.On != note.taskMode.canClaim)) populateItems();
        if (isNewDay) Deza.SaveGame(false);
    }

    /// <summary>Also without the server's clock, which may never come.</summary>
    public override void OnBackButtonClicked()
    {
        if (IsMenuTouchBlocked() || BFOAPI.isSpinnerRunning || GUIRoot.Instance.topLayerChild() != null) return;
        MenuManager.Instance.backMain(SharkType.none, false);
    }

    /// <summary>The notes are about to come.</summary>
    protected override bool IsBusy => taskItemViews.Count == 0;

    /// <summary>
    /// Without a reward to take, nobody is led to a button that sends him out to sea. He begins beside the first note, and one step leads to
    /// it; who has taken all that there was is done here.
    /// </summary>
    protected override Thing? NextButton =>
        taskItemViews.Exists(static view => view.taskMode.canClaim) ? null : Thing.FindBelow(hasClaimed ? "ButtonBack" : "Left");

    public void onLeft() { if (!IsMenuTouchBlocked()) content.Move(offset); }
    public void onRight() { if (!IsMenuTouchBlocked()) content.Move(-offset); }

    public void onClaim(DailySharkItemView item)
    {
        if (IsMenuTouchBlocked() || BFOAPI.isSpinnerRunning || !item.taskMode.canClaim) return;
        item.claimReward(result =>
        {
            if (result != TaskRewardType.Result.Success) return;
            hasClaimed = true;
            if (this.Alive())
            {
                // While another reward waits in view, nothing moves: the click that is meant for it would meet what has come to its place.
                if (taskItemViews.Exists(view => view.taskMode.canClaim && content.Shows(view.Thing))) item.setup(item.taskMode);
                else
                {
                    // Those that wait out of view come first now.
                    populateItems();
                    content.Open(0, offset);
                }
                StartRoutine(KeepAshore());
            }
            Deza.SaveGame(false);
        });
    }

    /// <summary>The notes have moved up. Under the pointer may lie a button now that sends him out to sea, and he has not seen it there.</summary>
    private IEnumerator KeepAshore()
    {
        yield return QZMTipReward.WaitUntilRead();
        var below = Interface.At(Interface.Pointer.Position)?.Thing;
        if (!PlaysWithButtons && taskItemViews.Exists(view => view.goDoing == below)) Interface.Calm(SecondsOfTaking);
    }

    public void onGoDoing(DailySharkItemView item) { if (!IsMenuTouchBlocked()) item.onGoDoing(); }
}
