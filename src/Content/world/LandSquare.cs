namespace SharkTide.Content.world;

/// <summary>A finished square of land. One that lies wholly inside the rock has only its face.</summary>
internal sealed record LandSquare(Mesh Face, Mesh? Mantle, Mesh? Solid);
