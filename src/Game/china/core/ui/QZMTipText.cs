/*
 * Makes a line from a template on the menu layer, moves it up a little in each frame and removes
 * it at the target. From the origin that takes 2 seconds.
 */
namespace QZM;

/// <summary>A line that rises from the middle of the menu and goes. One that follows closely starts below the last.</summary>
public sealed class QZMTipText : Component
{
    private const float Speed = 100;

    private static readonly Vector3 localPositionTarget = new(0, 200, 0), localPositionOrigin = Vector3.Zero,
        localPositionInterval = new(0, -70, 0);

    private static Thing? lastTrans;

    public static void show(string messageKey) =>
        GUIRoot.Instance.instantiateOnMenuLayer(Templates.Get("QZMTipText")!).Get<QZMTipText>()!.startShow(messageKey);

    private void startShow(string message)
    {
        Thing.GetBelow<UILocalizePro>()!.SetKey(message);
        // The bound is 0 + 70. If the last line is at 50, the new one starts at -20; if it is at
        // 90, the new one starts at 0. Equal speed then keeps them at least 70 apart.
        Thing.LocalPosition = lastTrans.Alive() && lastTrans.LocalPosition.Y <= localPositionOrigin.Y - localPositionInterval.Y
            ? lastTrans.LocalPosition + localPositionInterval : localPositionOrigin;
        lastTrans = Thing;
    }

    protected override void Frame()
    {
        var next = Thing.LocalPosition = Maths.MoveTowards(Thing.LocalPosition, localPositionTarget, Speed * Clock.Delta);
        if (next != localPositionTarget) return;
        // Only the newest line clears this; an older one must leave its follower's entry alone.
        if (lastTrans == Thing) lastTrans = null;
        Thing.RemoveNow();
    }
}
