namespace QZM;

/// <summary>Tells when its content is let go.</summary>
public sealed class ScrollView : SharkTide.Engine.ScrollView
{
    [field: Stored] public event Action? onEndDrag;

    protected override void LetGo()
    {
        base.LetGo();
        onEndDrag?.Invoke();
    }
}
