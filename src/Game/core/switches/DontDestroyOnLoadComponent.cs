/// <summary>Keeps its object when another scene is loaded.</summary>
public sealed class DontDestroyOnLoadComponent : Component
{
    protected override void Wake() => Thing.Keep();
}
