namespace SharkTide.Content.bodies.fish;

/// <summary>The shared parts of a creature with bones that is no shark.</summary>
/// <param name="Reach">Radius of the ball that holds it in every pose.</param>
public sealed record Critter(Mesh Mesh, ClipSet Clips, float Reach);
