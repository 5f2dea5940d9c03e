namespace SharkTide.Content.creatures.people;

/// <summary>One record of "data/creatures/people.json", which says what each field means.</summary>
public sealed class PersonEntry : CreatureEntry
{
    public enum Mind
    {
        bather, bystander, tubeMan, fisherman, finner, butcher, harpooner, caged, cagedGunner, castaway, lovers, loversAfloat,
        thief, skydiver,
        bar, drink,
    }

    public enum Quirk { none, sharkMan, elf, penguin, inuit, vudiz, crooner, surfer }

    public Mind mind;
    public Quirk quirk;
    public AISwimmer.PlayerReaction meets = AISwimmer.PlayerReaction.avoid;
    public float size = 1, range = 12, damage;
    public Vector2 sees = new(4.5f, 3);
    public Vector3 swim = new(1, 2, 4.5f), wade = new(0.8f, 1.4f, 3.5f), walk = new(1.4f, 2.2f, 6);
    public bool staysDry;
    public string shot = "Spear";

    /// <summary>What it says now and then, and what it calls out once when it comes.</summary>
    public Sfx[] chats = [], calls = [];

    public PersonEntry()
    {
        species = [TypeAttributes.Species.human];
        points = 100;
        health = 10;
        boost = 10;
        coins = 20;
    }
}
