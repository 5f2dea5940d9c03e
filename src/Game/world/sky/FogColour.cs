/// <summary>Marks a place for designers; the game does not read it.</summary>
[Unplaced("a note for designers")]
public sealed class FogColour : Component
{
    [Stored] public Colour _Colour;
}
