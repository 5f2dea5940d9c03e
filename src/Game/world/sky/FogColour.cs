/// <summary>Marks a place for designers; the game does not read it.</summary>
public sealed class FogColour : Component
{
    [Stored] public Colour _Colour;
}
