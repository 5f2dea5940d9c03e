namespace SharkTide.Content.spawning;

/// <summary>One record of "data/hazards/blasts.json", which says what each field means.</summary>
public sealed class BlastEntry
{
    public string name = "", colour = "FFB03A";
    public TypeAttributes.TypeID? type;
    public float radius = 5, damage, ice, shake = 0.5f;
    public ParticleManager.ID particles = ParticleManager.ID.mineExplosion;
    public Sfx sound = Sfx.sfx_explosion;
    public string[] hurts = [], kills = [];
}
