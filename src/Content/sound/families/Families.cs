using System.Reflection;
using SharkTide.Engine.Synthesis;

namespace SharkTide.Content.sound.families;

/// <summary>
/// The families of sounds. Each is a method that paints one sound from a recipe; the table calls it by its name in
/// small letters. Whoever adds a method adds a family.
/// </summary>
public static partial class Families
{
    public const string Tunes = "music";

    private static readonly Dictionary<string, Func<SoundRecipe, Wave>> families = Find();

    public static Wave Make(SoundRecipe recipe)
    {
        if (families.TryGetValue(recipe.Family, out var make)) return make(recipe);
        throw new KeyNotFoundException($"{recipe.Name}: there is no family of sounds '{recipe.Family}'");
    }

    private static Dictionary<string, Func<SoundRecipe, Wave>> Find()
    {
        var found = new Dictionary<string, Func<SoundRecipe, Wave>>(StringComparer.OrdinalIgnoreCase);
        foreach (var method in typeof(Families).GetMethods(BindingFlags.Static | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
        {
            if (method.ReturnType == typeof(Wave) && method.GetParameters() is [{ ParameterType: var type }]
                && type == typeof(SoundRecipe))
            {
                found[method.Name] = method.CreateDelegate<Func<SoundRecipe, Wave>>();
            }
        }
        return found;
    }
}
