namespace SharkTide.Content.spawning;

/// <summary>One record of "data/hazards/shots.json", which says what each field means.</summary>
public sealed class ShotEntry
{
    public enum Flight { straight, thrown, sinking, accurate, homing }

    public string name = "", prop = "", ghostOf = "", blast = "", trail = "", jet = "", blinks = "";
    public TypeAttributes.TypeID? type;
    public Projectile.Reaction reaction;
    public Flight flight;
    public bool ofPlayer, pierces, gilds, bubbles = true;
    public float life = 4, radius = 0.1f, jolt = 2, stun, cold, coldTime, glow = 0.15f;

    /// <summary>With any, it can be eaten once it is disarmed.</summary>
    public int points;

    public Sfx sound = Sfx.sfx_torpidolauch;
    public string[] quips = [], hurts = [], kills = [];
}
