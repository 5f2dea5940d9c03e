/// <summary>The identity of a thing of the sea: its type, and the species that it belongs to.</summary>
public partial class TypeAttributes : Component
{
    public enum Species
    {
        undefined, fish, human, bonus, boss, boat, bird, hazard, shark, machine, sharkcage, projectile, spaceship, submarine,
        jellyfish, crab, cocktail, noSpecies, sharkInvader, rezGarbage,
    }

    /// <summary>Enemy sharks from the most to the least dangerous.</summary>
    public static readonly TypeID[] SharkPriority =
    [
        TypeID.enemySharkDino, TypeID.enemySharkMobyDick, TypeID.alienEnemySharkXeno, TypeID.enemyMosasaurus,
        TypeID.enemySharkAlien, TypeID.enemySharkMegalodon, TypeID.enemySharkPyro, TypeID.enemyRoboShark, TypeID.enemyJetShark,
        TypeID.enemySharkGreatWhite,
        TypeID.enemySharkIce, TypeID.enemySharkHammerhead, TypeID.enemySharkHorror, TypeID.enemySharkReef, TypeID.alienSharkReef,
    ];

    [Stored] public TypeID ID;
    [Stored] public List<Species> m_species = [];

    /// <summary>A place for things to find says which of the fifteen it is.</summary>
    protected override void FirstFrame()
    {
        if (ID != TypeID.collectableItem1 || Get<SpawnedObject>() is not { spawner: { } spawner } || spawner.variant < 0) return;
        ID += spawner.variant;
        if (Get<Edible>() is { } edible) edible.TypeID = ID;
    }

    public bool OwnsToSpecie(Species specieId) => ID != TypeID.unassigned && m_species.Contains(specieId);

    public bool OwnsToSpecies(Species[] species)
    {
        foreach (var one in species) if (OwnsToSpecie(one)) return true;
        return false;
    }

    public static bool IsCollectable(TypeID id) => id is >= TypeID.collectableItem1 and <= TypeID.collectableItem15;

    public static bool IsSpecialShark(TypeID id) =>
        id is TypeID.enemyRoboShark or TypeID.enemySharkHorror or TypeID.enemySharkPyro or TypeID.enemySharkIce;

    /// <summary>0 for the most dangerous shark, 15 for everything that is none.</summary>
    public static int GetTypeDanger(TypeID id) =>
        Array.IndexOf(SharkPriority, id) is var place and >= 0 ? place : SharkPriority.Length;
}
