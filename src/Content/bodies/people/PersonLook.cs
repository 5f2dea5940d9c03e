namespace SharkTide.Content.bodies.people;

public enum Hair { None, Short, Long, Bun, Cap, Straw, Captain, Curly }

/// <summary>What a figure does for a living; decides its clips.</summary>
public enum Role
{
    Bather, Diver, SpearDiver, Caged, CagedGunner, Castaway, Fisherman, Sailor, Gunner, Finner, TubeMan, Surfer,
    Lover, Flyer, Singer, Rider, Dangler
}

public enum Holds { Nothing, Knife, SpearGun, Rod }

/// <summary>A toy-like person: 1.8 tall, round head, clear clothes.</summary>
public sealed record PersonLook
{
    public string Name { get; init; } = "";
    public Role Role { get; init; }
    public Colour Skin { get; init; } = Colour.Hex("F2B98A");
    public Hair Hair { get; init; } = Hair.Short;
    public Colour HairColour { get; init; } = Colour.Hex("4A2E1E");

    public Colour HatColour { get; init; } = Colour.Hex("E8402E");

    /// <summary>The colours of breast, hips and legs; the skin's where nothing is worn.</summary>
    public Colour? Top { get; init; }
    public Colour Trunks { get; init; } = Colour.Hex("FF5A3C");
    public Colour? Legs { get; init; }
    public bool HasWaist { get; init; }
    public bool HasBeard { get; init; }
    public bool HasTank { get; init; }
    public Holds Holds { get; init; }
    public float Belly { get; init; } = 1;

    /// <summary>Hats, clothes and whatever else tells who it is; see <see cref="Costumes"/>.</summary>
    public Action<Sculptor>? Costume { get; init; }
}
