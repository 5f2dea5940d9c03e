/// <summary>Makes each of its templates once behind the loading screen, so that the first real one comes without a stutter.</summary>
public sealed class PrefabLoader : Component
{
    private static readonly Vector3 OutOfTheWay = new(100, 0, 0);

    [Stored] public Thing?[] prefabs = [];

    public IEnumerator PreloadCoroutine()
    {
        var made = new List<Thing>();
        foreach (var prefab in prefabs)
        {
            if (!prefab.Alive()) continue;
            var copy = Templates.Make(prefab, OutOfTheWay, Quaternion.Identity);
            Silence(copy);
            made.Add(copy);
        }
        yield return Wait.EndOfFrame;
        foreach (var copy in made) copy.Remove();
        yield return null;
        yield return null;
    }

    /// <summary>It shall be drawn, but neither act nor touch anything.</summary>
    private static void Silence(Thing copy)
    {
        foreach (var component in copy.GetAllBelow<Component>())
        {
            if (component.GetType().Assembly == typeof(PrefabLoader).Assembly) component.On = false;
        }
        if (copy.Get<Collider>() is { } collider) collider.On = false;
    }
}
