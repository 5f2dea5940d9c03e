namespace SharkTide.Content.creatures;

/// <summary>
/// What every record in "data/creatures" says: who it is, what it pays and what is said about it. "fish.json" explains the fields.
/// A family of creatures extends it by its own numbers.
/// </summary>
public class CreatureEntry
{
    public string name = "", type = "", body = "";
    public List<TypeAttributes.Species> species = [];

    public SharkType minShark = SharkType.reef;
    public int points, health, boost, coins, gems;
    public float growth, coinChance = 0.25f, gemChance = 1;
    public int[] shakes = [1, 1];

    public string[] eaten = [], many = [], shoal = [], bites = [], kills = [];

    /// <summary>Said instead when it is eaten from above, in the air, or from a skateboard.</summary>
    public string[] fromAbove = [], inAir = [], skated = [];

    public string TypeName => type == "" ? name : type;
    public string BodyName => body == "" ? name : body;
}
