using SharkTide.Content.bodies.fish;
using Rank = AIGenericFish.FoodChainPosition;
using Reaction = AIGenericFish.PlayerReaction;

namespace SharkTide.Content.creatures;

/// <summary>One record of "data/creatures/fish.json", which says what each field means.</summary>
public class FishEntry : CreatureEntry
{
    private float own;

    /// <summary>That of its look, unless the record says otherwise.</summary>
    public float length { get => own > 0 ? own : FishLooks.Get(BodyName)?.Length ?? 1; set => own = value; }
    public float thickness = 0.16f;

    public float[] speed = [5, 8], range = [20, 10], sees = [5, 10];
    public float rush = 12, turn = 500, stamina = 2;
    public bool smooth, rolls, bones, feast;
    public float lean, time;
    public Reaction meets = Reaction.avoid;
    public Reaction? meetsEater;
    public Rank rank;
    public float bite, push;
}
