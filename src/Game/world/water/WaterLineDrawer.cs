/// <summary>Marks the height of the sea for designers.</summary>
[Unplaced("a note for designers")]
public sealed class WaterLineDrawer : Component
{
    [Stored] public Vector3 origin = new(-100000, 0, 0), dest = new(100000, 0, 0);
}
