/// <summary>Gathers what one bite or blast kills, and shows it once.</summary>
public sealed partial class KillAccumulator(Vector3 damageSourcePosition, float processTime, bool isBite)
{
    public Vector3 DamageSourcePosition { get; private set; } = damageSourcePosition;
    public float TimeUntilProcessed => processTime - (float)Clock.Now;
    public bool IsBite => isBite;

    /// <summary>True when there was a kill.</summary>
    public bool ProcessKills(bool showObjectStrings) => false;
}
