namespace ZELK;

/// <summary>A special ability that is switched on and off: the shark's own, or one of a creature.</summary>
public abstract class AbilityControl : Component
{
    /// <summary>It belongs to an enemy, and aims at the player's shark.</summary>
    public virtual bool AttacksPlayer { get; set; }

    /// <summary>May be called every frame; asking for the present state changes nothing.</summary>
    public abstract bool SetAbility(bool turnOn);

    /// <summary>Drops what the ability carries when the shark comes back to life.</summary>
    public virtual void Clear() { }
}
