/// <summary>What a creature does by itself.</summary>
public partial class AI : Component
{
    /// <summary>It can be bitten through whatever lies before it.</summary>
    public virtual bool eatThroughObstructions => false;

    /// <summary>Its body has bounced off something.</summary>
    public virtual void OnCollReactBounce() { }
}
