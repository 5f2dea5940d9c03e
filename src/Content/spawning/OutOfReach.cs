namespace SharkTide.Content.spawning;

/// <summary>Beside a place in the background, whose creatures carry no coins: gold that nobody can reach would only tease.</summary>
internal sealed class OutOfReach : Component
{
    // Only after the place has woken: there it takes the rewards of the first place of its creature, or hands its own to all others.
    protected override void Wake() => Get<Spawner>()!.m_overrideCoinsForKilling = 0;
}
