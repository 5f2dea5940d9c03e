namespace QZM;

/// <summary>
/// A sheet over everything that lists what the player has got. A press closes it, once its rows stand; one that comes a little early is
/// remembered.
/// </summary>
public sealed class QZMTipReward : Component
{
    /// <summary>An inactive row, with the tween by which it appears.</summary>
    [Stored] public QZMTipItemView prefab = null!;

    private Action? onClose;
    private bool noClick, isClosingSoon;
    private double openedAt;
    private Thing? selectedBefore;

    public static void show(QZMTipItemView.TipItem[] items, Action? callback = null)
    {
        var sheet = GUIRoot.Instance.AddToTopLayer(Templates.Get(PrefabPath.tipReward)!).Get<QZMTipReward>()!;
        sheet.onClose = callback;
        sheet.setup(items);
    }

    /// <summary>Goes on when no sheet lies over the screen: a window that opened in the meantime would be hidden.</summary>
    public static IEnumerator WaitUntilRead() { while (GUIRoot.Instance.topLayerChild().Alive()) yield return null; }

    private void setup(QZMTipItemView.TipItem[] items)
    {
        (noClick, openedAt) = (true, Clock.RealNow);
        StartRoutine(WaitForRows());
        foreach (var item in items)
        {
            var row = Templates.Make(prefab.Thing, under: prefab.Thing.Parent);
            row.Get<QZMTipItemView>()!.setup(item);
            row.On = true;
        }
        // Keys must not go on pressing the button that gave the reward.
        (selectedBefore, Interface.Selected) = (Interface.Selected, Thing.GetBelow<Button>()?.Thing);
    }

    /// <summary>A window that closes, or a button that appears, takes the selection under the sheet. That waits until the sheet has gone.</summary>
    protected override void Frame()
    {
        if (UIJoystickLayer.IsBackPressedOnSheet()) { onClicked(); return; }
        var below = Interface.Selected;
        if (below.Alive() && below.GetAbove<UIJoystickLayer>() == null) return;
        if (below.Alive() && below.Get<Control>() is { IsInteractable: true }) selectedBefore = below;
        Interface.Selected = Thing.GetBelow<Button>()?.Thing;
    }

    /// <summary>In real time: rewards are also given while a run stands still.</summary>
    private IEnumerator WaitForRows()
    {
        yield return Wait.RealSeconds(prefab.Thing.GetBelow<Tween>(withInactive: true)!.m_tweenDuration);
        noClick = false;
        if (isClosingSoon) onClicked();
    }

    public void onClicked()
    {
        if (noClick)
        {
            // The second half of a double click on the button that gave the reward is not meant for the sheet.
            isClosingSoon |= Clock.RealNow - openedAt > Interface.SecondsOfDoubleClick;
            return;
        }
        // Removed, it would still get this frame, and take the selection back.
        (noClick, On) = (true, false);
        Thing.Remove();
        Interface.Selected = selectedBefore.OrNone();
        onClose?.Invoke();
    }
}
