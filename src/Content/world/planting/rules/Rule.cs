namespace SharkTide.Content.world.planting.rules;

/// <summary>
/// Something that is true of the whole area in the end, and is named for that. What is in its way goes, or moves. Rules take no part in chance, so what they
/// leave stands where it always did.
/// </summary>
internal abstract class Rule(Site site) : Gardener(site)
{
    public abstract void Apply();
}
