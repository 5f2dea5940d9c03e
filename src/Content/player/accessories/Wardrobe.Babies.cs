/*
 * Dresses a baby shark by its name: DressBaby asks BabyHat for the method that sculpts its hat and
 * hangs the result on the hat point, while StrapOnJets gives a body point the jet pack's mesh and
 * its working parts.
 */
using SharkTide.Content.bodies;

namespace SharkTide.Content.player.accessories;

/// <summary>What some baby sharks were born with.</summary>
public static partial class Wardrobe
{
    public static void DressBaby(Thing hatPoint, string baby)
    {
        if (BabyHat(baby) is { } hat) Part(hatPoint, "Hat", default, "hat of " + baby, hat);
        if (baby != "Baby Astronaut") return;
        var glass = Part(hatPoint, "Helmet", new Vector3(0.2f, -0.38f, 0), "helmet", static s => s.Ball(Vector3.Zero, 0.78f, 12, Colour.White));
        // Must follow Part, whose call to Show supplies the MeshView that Get looks up.
        glass.Get<MeshView>()!.Material = new Material("creature_Alpha", "helmet").Keyword("BUBBLE").Set("_Color", Colour.Hex("BFF0FF")).Set("_Gloss", 1);
    }

    public static Action<Sculptor>? BabyHat(string baby) => baby switch
    {
        "Baby Pirate" => Bicorne,
        "Baby Bunny" => Ears,
        _ => null,
    };

    /// <summary>Jets for one that flies.</summary>
    public static void StrapOnJets(Thing bodyPoint) => AddJets(Part(bodyPoint, "Jet Pack", default, "Jet Pack", JetPack));

    private static void Ears(Sculptor s)
    {
        foreach (var (z, lean) in (ReadOnlySpan<(float, float)>)[(-0.14f, 32), (0.14f, 4)])
        {
            // The ear is thinnest along Z, so a unit.Z beyond 0.7 either way means a flat face:
            // both are pink and the rim stays white.
            At(s, new Vector3(0, -0.08f, z), new Vector3(0, 0, lean), () => s.Ball(new Vector3(0, 0.42f, 0), new Vector3(0.15f, 0.46f, 0.07f), 8, 12,
                static unit => MathF.Abs(unit.Z) > 0.7f ? Glossy("FF7FB0") : Glossy("FFFFFF")));
        }
    }
}
