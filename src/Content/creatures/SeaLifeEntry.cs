namespace SharkTide.Content.creatures;

/// <summary>One record of "data/creatures/sea-life.json": a fish with a mind of its kind.</summary>
public sealed class SeaLifeEntry : FishEntry
{
    public enum Mind
    {
        plain, puffer, lionfish, jellyfish, sailfish, flyingFish, penguin, turkey, seal, sealMother, diver, spearDiver, octopus,
        robot, trashBoss, invader,
    }

    public Mind mind;

    /// <summary>Of the model; the length is that after it.</summary>
    public float size = 1;

    public float hitPoints;

    /// <summary>A prop, and the point of a shark's body at which it sits.</summary>
    public string[] wears = [];

    /// <summary>Whoever finds it sees it once more, in gold, close up.</summary>
    public bool trophy;

    /// <summary>A second path under which the game asks for it.</summary>
    public string also = "";
}
