using SharkTide.Content.bodies.fish;
using SharkTide.Content.bodies.sharks;

namespace SharkTide.Content.bodies;

public static partial class Bodies
{
    /// <summary>
    /// A sea creature of the given type ("sardine", "clownFish", "barracuda", "turtle" ...) below an object, on a child "Model".
    /// Small fish bend in the shader, each from its own place of the wave. Those that attack have bones and a clip player with
    /// "swim", "fastSwim", "attack", "shake", "hitReact" and "die".
    /// </summary>
    public static Thing Fish(Thing under, string name)
    {
        if (SharkLooks.Enemy(name) is { } shark) return Shark(under, shark);
        if (Creatures.Get(name) is { } make) return Moving(under, Once("critter " + name.ToLowerInvariant(), make));
        var look = FishLooks.Get(name) ?? throw new ArgumentException($"Nobody drew the fish '{name}'");
        if (look.Mouth != 0) return Moving(under, Once("critter " + look.Name, () => BiterMaker.Make(look)));
        var model = new Thing("Model", under);
        var view = model.Add<MeshView>();
        view.Mesh = Once("fish " + look.Name, () => FishMaker.Make(look));
        view.Material = Skin;
        view.Swim = new Swim(look.Bend * look.Length, look.Beat, Contour.Noise(model.Id) * 6.28f, look.Length);
        return model;
    }

    /// <summary>A body with bones and clips, playing "swim" or whatever comes first.</summary>
    private static Thing Moving(Thing under, Critter critter, string startsWith = "swim")
    {
        var model = new Thing("Model", under);
        var bones = critter.Clips.Rig.MakeBones(model);
        var view = model.Add<SkinnedView>();
        view.Bind(critter.Mesh, bones);
        view.Material = Skin;
        var player = model.Add<ClipPlayer>();
        player.Reach = critter.Reach;
        player.Bind(critter.Clips, bones, startsWith);
        return model;
    }
}
