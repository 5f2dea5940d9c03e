/// <summary>Searches and changes below an object of the scene.</summary>
public static partial class Util
{
    // Empty between two searches, which every new creature makes.
    private static List<MeshView> meshViews = [];
    private static List<SkinnedView> skinnedViews = [];

    private const string CloneSuffix = "(Clone)";

    /// <summary>Depth first, the object itself before its children.</summary>
    public static Thing? FindSubObjectRecursive(Thing trans, string name) => trans.FindBelow(name);

    public static Thing? FindSubObject(Component comp, string name) => comp.Thing.FindBelow(name);
    public static Thing? FindSubObject(Thing? obj, string name) => obj.Alive() ? obj.FindBelow(name) : null;
    public static T? FindSubObject<T>(Thing? obj, string name) where T : class =>
        FindSubObject(obj, name) is { } found ? found.Get<T>() : null;
    public static Thing? FindSubObjectTransform(Component comp, string name) => comp.Thing.FindBelow(name);
    public static Thing? FindSubObjectTransform(Thing obj, string name) => obj.FindBelow(name);
    public static Thing[] GetImmediateChildren(Thing trans) => [.. trans.Children];

    public static T? GetFirstComponentInChildren<T>(Component comp) where T : class => GetFirstComponentInChildren<T>(comp.Thing);

    /// <summary>On the object itself, else on a direct child, else the active one with the fewest steps down.</summary>
    public static T? GetFirstComponentInChildren<T>(Thing obj) where T : class
    {
        if (obj.Get<T>() is { } own) return own;
        foreach (var child in obj.Children) if (child.Get<T>() is { } near) return near;
        T? best = null;
        var fewest = int.MaxValue;
        foreach (var found in obj.GetAllBelow<T>())
        {
            var depth = 0;
            for (var at = (found as Component)!.Thing; at != obj; at = at!.Parent) depth++;
            if (depth < fewest) (best, fewest) = (found, depth);
        }
        return best;
    }

    /// <summary>The nearest object, itself or above, that was made from a template; else the topmost one.</summary>
    public static Thing GetRootPrefab(Thing t) => t.Has<PrefabInstance>() || !t.Parent.Alive() ? t : GetRootPrefab(t.Parent);

    /// <summary>The names from the topmost object down to this one, joined by "/".</summary>
    public static string GetComponentPath(Thing t) => t.Parent.Alive() ? GetComponentPath(t.Parent) + "/" + t.Name : t.Name;

    public static float SetPosX(Thing t, float value) { t.Position = t.Position.WithX(value); return value; }
    public static float SetPosY(Thing t, float value) { t.Position = t.Position.WithY(value); return value; }
    public static float SetPosZ(Thing t, float value) { t.Position = t.Position.WithZ(value); return value; }
    public static float SetLocalScale(Thing t, float s) { t.LocalScale = new Vector3(s); return s; }

    public static float GetGlobalScaleQuick(Thing t) => t.LocalScale.X * (t.Parent.Alive() ? GetGlobalScaleQuick(t.Parent) : 1);

    public static void CopyFrom(Thing t, Thing from, bool includeScale)
    {
        t.Position = from.Position;
        t.Rotation = from.Rotation;
        if (includeScale) t.LocalScale = from.LocalScale;
    }

    public static void SetLayerRecursively(Thing? obj, int newLayer) { if (obj.Alive()) obj.SetLayerBelow(newLayer); }
    public static void SetLayerRecursively(Thing? obj, string newLayer)
    {
        if (GameLayers.Find(newLayer) is var layer and >= 0) SetLayerRecursively(obj, layer);
    }

    /// <summary>
    /// What the body is made of: plain views before those with bones, hidden ones too; none when there is no view at all.
    /// The light around it is left out, because whoever burns, freezes or fades the body would make a solid sheet of it.
    /// </summary>
    public static View[]? GetModelRenderers(Thing obj)
    {
        obj.GetAllBelow(meshViews, withInactive: true);
        meshViews.RemoveAll(static view => view.Material is { IsLight: true });
        obj.GetAllBelow(skinnedViews, withInactive: true);
        var views = new View[meshViews.Count + skinnedViews.Count];
        for (var i = 0; i < views.Length; i++) views[i] = i < meshViews.Count ? meshViews[i] : skinnedViews[i - meshViews.Count];
        meshViews.Clear();
        skinnedViews.Clear();
        return views.Length == 0 ? null : views;
    }

    // Light needs no help from the game: bodies cast and take shadows as their materials say.
    public static void SetModelCastShadows(Thing obj, View[]? rs) { }
    public static void SetModelReceiveShadows(Thing obj, View[]? rs) { }
    public static void SetModelIgnoreShadows(Thing obj, View[]? rs) { }

    /// <summary>The name without the ending that copies of templates carry.</summary>
    public static string RemoveCloneSuffix(string s) =>
        s.EndsWith(CloneSuffix, StringComparison.Ordinal) ? s[..^CloneSuffix.Length] : s;
}
