/// <summary>Its object is only there while this hunt runs.</summary>
public sealed class IsCollectableEnabled : Component
{
    [Stored] public string collectableName = "";

    protected override void FirstFrame()
    {
        if (!Deza._Instance.Alive() || !Deza._Instance._CollectablesManager.IsCollectableActive(collectableName)) Thing.Remove();
    }
}
