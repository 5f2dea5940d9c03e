/// <summary>One page of missions.</summary>
public sealed class MissionItem : IUISelectorItem
{
    public bool CanBeSelected() => true;
}
