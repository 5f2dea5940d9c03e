/*
 * Registers a template for each particle preset and fills the particle manager's fields with them.
 * Register ties paths to presets; Manager then finds the path for a field from the field's name.
 * Names are therefore the link between the two, and a renamed field or preset must be matched in
 * the other place or in the table of renamed ones.
 */
namespace SharkTide.Content.effects;

/// <summary>Every particle preset as an object of its own: "Effects/Prefabs/PS_splashLarge" and so on.</summary>
internal static class EffectTemplates
{
    private const string Folder = "Effects/Prefabs/PS_";

    /// <summary>Effects whose field has another name than their preset.</summary>
    private static readonly Dictionary<string, string> renamed = new() { ["newGibs"] = "meshGibs" };

    [Registers]
    private static void Register()
    {
        // The lambda keeps its own name from this pass of the loop and adds the particles only
        // when the template is built.
        foreach (var name in ParticlePreset.Names) Templates.Register(Folder + name, root => ParticleView.AddTo(root, name));
        Templates.Register(Folder + "QZMBatBit", static root => ParticleView.AddTo(root, "batSmoke"));
        Templates.Register(Folder + "QZMStarCandy", static root => ParticleView.AddTo(root, "starCandy"));
    }

    [Template("Prefabs/Managers/ParticleManager")]
    private static void Manager(Thing root)
    {
        var manager = root.Add<ParticleManager>();
        // Only public fields of exactly the type Thing are filled. m_splashLarge loses its first
        // two letters and gets PS_splashLarge, while m_newGibs goes through the table and gets
        // PS_meshGibs.
        foreach (var field in typeof(ParticleManager).GetFields())
        {
            if (field.FieldType != typeof(Thing)) continue;
            var name = field.Name["m_".Length..];
            field.SetValue(manager, Templates.Get(Folder + renamed.GetValueOrDefault(name, name)));
        }
        // These come after the loop, so that they have the last word on a field that the loop has
        // filled too.
        manager.m_crateGibs = SplinterTemplates.Of("Crate");
        manager.m_bottleGibs = SplinterTemplates.Of("Bottle");
        manager.m_presentGibs = SplinterTemplates.Of("Present");
        manager.m_easterEggGibs = SplinterTemplates.Of("Egg");
        manager.m_christmasBaubleGibs = SplinterTemplates.Of("Bauble");
        manager.m_christmasPuddingGibs = SplinterTemplates.Of("Pudding");
        manager.m_pumpkinGibs = SplinterTemplates.Of("Pumpkin");
        manager.m_candyGibs = SplinterTemplates.Of("Candy");
        manager.m_chocolateGibs = SplinterTemplates.Of("Chocolate");
        manager.m_starGoldGibs = SplinterTemplates.Of("StarGold");
        manager.m_starSilverGibs = SplinterTemplates.Of("StarSilver");
        manager.m_starRedGibs = SplinterTemplates.Of("StarRed");
    }

    [Template("Prefabs/Singletons/BatchedParticleManager")]
    private static void Bursts(Thing root) => root.Add<BatchedParticleManager>();
}
