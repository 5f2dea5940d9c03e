/// <summary>Notes on which tiers of computers its object was meant to exist. Only <see cref="RunTimeWorldSplitter"/> is obeyed.</summary>
[Unplaced("a note for designers")]
public sealed class WorldSplitter : Component
{
    [Stored] public bool low = true, medium = true, high = true, ultra = true;
}
