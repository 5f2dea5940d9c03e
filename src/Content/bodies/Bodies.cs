using System.Collections.Concurrent;

namespace SharkTide.Content.bodies;

/// <summary>
/// Puts finished bodies below objects: views, bones, clips and named points. Templates of creatures and scenes begin here.
/// Bodies face +x; meshes are made once and shared.
/// </summary>
public static partial class Bodies
{
    // Meshes never change once made, so they outlive a fresh start of the game. Seas are planted in the background, while the menu makes its own.
    [Cache] private static readonly ConcurrentDictionary<string, object> made = new();

    /// <summary>Nobody waits for another thread that makes the same, which may give way to all others. Both get what was done first.</summary>
    internal static T Once<T>(string key, Func<T> make) where T : class => (T)(made.TryGetValue(key, out var found) ? found : made.GetOrAdd(key, make()));

    /// <summary>The material of fish, people and machines; shared until somebody asks a view for its own.</summary>
    public static Material Skin => Once("skin", () => new Material("creature", "skin"));

    /// <summary>
    /// Large bodies are wider than the plane of play is deep: in this material they cover nobody who swims beside them.
    /// </summary>
    public static void StandBehind(Thing root, float length)
    {
        var look = SkinBehind(MathF.Round(length * 0.14f, 1) + 0.3f);
        foreach (var view in root.GetAllBelow<View>(withInactive: true)) if (view.Material == Skin) view.Material = look;
    }

    /// <summary>For what reaches so far towards the player from the plane of play.</summary>
    public static Material SkinBehind(float far) =>
        Once(FormattableString.Invariant($"skin behind {far}"), () => LitByNone(Skin.OwnCopy().Keyword("BEHIND").Set("_Behind", far)));

    /// <summary>For boats: their hulls cover who is behind them, but whoever leaps over the deck is seen before the cabin.</summary>
    public static Material Aboard(float glow) => Once(FormattableString.Invariant($"skin aboard {glow}"),
        () => Skin.OwnCopy().Keyword("ABOARD").Set("_EmissionIntensity", glow));

    /// <summary>After the lights of gardens, and before the water's surface.</summary>
    private const int AfterLights = 2895;

    /// <summary>Half of a large body lies behind the play. Without this it would have the colour of each light that it passes.</summary>
    private static Material LitByNone(Material skin)
    {
        skin.Queue = AfterLights;
        return skin;
    }

    /// <summary>The material of what a shark wears: it shows a blue tint as pale as its skin does, and a red one at its edges.</summary>
    public static Material Worn => Once("worn", () => LitByNone(new Material("creature", "skin").Set("_BlueTint", paleBlue).Set("_Flush", 1)));

    private static readonly Colour paleBlue = new(0.35f, 0.8f, 0.4f);

    /// <summary>The same body cast in gold. Its pattern is left as light and shade.</summary>
    public static Mesh Gilded(Mesh living) => Once("gilded " + living.Name, () => new Mesh
    {
        Name = "gilded " + living.Name, Points = living.Points, Normals = living.Normals, Coordinates = living.Coordinates,
        SecondCoordinates = living.SecondCoordinates, Bones = living.Bones, Weights = living.Weights, Triangles = living.Triangles,
        Parts = living.Parts, Low = living.Low, High = living.High, KeepsShape = true,
        Colours = Array.ConvertAll(living.Colours, static corner =>
        {
            var (r, g, b, gloss) = (corner.Colour.R, corner.Colour.G, corner.Colour.B, corner.Colour.A);
            var light = 0.3f * r + 0.59f * g + 0.11f * b;
            // Pupils stay black, or it would be blind.
            CornerColour gold = (light < 0.06f ? corner.Colour : Colour.Lerp(Colour.Hex("A84E06"), Colour.Hex("FFC636"), light)).WithAlpha(gloss);
            return gold;
        }),
    });

    /// <summary>Lets the player find this body at a glance.</summary>
    public static void MakeHero(SkinnedView body) => (body.Material, body.Outline) = (HeroSkin, Outline);

    /// <summary>The skin of the player's shark: it is wetter than others, and the light from above models it.</summary>
    public static Material HeroSkin => Once("hero skin", () => LitByNone(new Material("creature", "skin").Set("_Color", new Colour(1.1f, 1.1f, 1.1f))
        .Set("_Gloss", 0.8f).Set("_Rim", 1.7f).Set("_FromAbove", 0.3f).Set("_BlueTint", paleBlue).Set("_Flush", 1)));

    /// <summary>The edge of light by which the player finds his own shark.</summary>
    public static Material Outline => Once("outline", () => new Material("outline").Set("_Width", 0.0037f));
}
