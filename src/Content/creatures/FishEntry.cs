using Rank = AIGenericFish.FoodChainPosition;
using Reaction = AIGenericFish.PlayerReaction;

namespace SharkTide.Content.creatures;

/// <summary>One record of "data/creatures/fish.json", which says what each field means.</summary>
public class FishEntry : CreatureEntry
{
    public float length = 1, thickness = 0.16f;

    public float[] speed = [5, 8], range = [20, 10], sees = [5, 10];
    public float rush = 12, turn = 500, stamina = 2;
    public bool smooth, rolls, bones, feast;
    public float lean, time;
    public Reaction meets = Reaction.avoid;
    public Rank rank;
    public float bite, push;
}
