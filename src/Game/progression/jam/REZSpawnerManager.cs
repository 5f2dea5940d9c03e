/// <summary>Tells every place below it in which zone of the clean-up it lies.</summary>
public sealed class REZSpawnerManager : Component
{
    [Stored] public List<REZArea> m_zones = [];

    public static REZSpawnerManager? Instance { get; private set; }

    protected override void Wake() => Instance = this;

    protected override void FirstFrame() { foreach (var place in Thing.GetAllBelow<Spawner>()) place.SetREZArea(); }
}
