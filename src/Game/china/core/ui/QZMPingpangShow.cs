namespace QZM;

/// <summary>Two lines behind a window for one: the hidden line gets the next text and slides in.</summary>
public sealed class QZMPingpangShow : Component
{
    [Stored] public UILocalizePro ping = null!, pong = null!;
    [Stored] public float secondsDuration = 0.4f;

    private bool isPing;
    private float offsetPongY;

    protected override void Wake() => offsetPongY = -pong.Thing.LocalPosition.Y;

    public void showNext(string textKey)
    {
        (isPing ? pong : ping).SetKey(textKey);
        isPing = !isPing;
        Tween.Begin(Thing, new Vector3(0, isPing ? 0 : offsetPongY, 0), secondsDuration, Tween.TweenType.LocalPosition,
            Tween.TweenEffect.Decelerate);
    }
}
