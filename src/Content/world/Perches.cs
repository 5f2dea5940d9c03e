namespace SharkTide.Content.world;

/// <summary>Where something can hang from the rocks behind the play: below the lips of ledges and the bridges between towers.</summary>
internal sealed class Perches : Component
{
    [Stored] public Vector3[] Places = [];
}
