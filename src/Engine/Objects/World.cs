namespace SharkTide.Engine;

/// <summary>All living objects and components, and the lists by which the frame reaches them.</summary>
public static class World
{
    private static int lastId;
    private static readonly List<Thing> roots = [];
    private static readonly Dictionary<string, List<Thing>> byTag = new();
    private static readonly List<ComponentKind> kinds = [];
    private static readonly Dictionary<Type, List<ComponentKind>> kindsByQuestion = new();
    private static readonly HookList physicsHooks = new(), frameHooks = new(), afterHooks = new();
    private static readonly List<Component> newcomers = [];
    private static readonly List<Component> starting = [];
    private static readonly List<(Living what, double when)> leaving = [];
    private static int building;

    internal static string CurrentScene = "";

    /// <summary>True while a scene or the game ends; removal hooks that would make new objects look at it.</summary>
    public static bool IsUnloading { get; internal set; }

    public static IReadOnlyList<Thing> Roots => roots;
    public static int ThingCount { get; private set; }
    public static int ComponentCount { get; private set; }

    /// <summary>Everything that must exist before anything of it wakes is made inside this call.</summary>
    public static void Build(Action make)
    {
        BeginBuild();
        try { make(); }
        finally { EndBuild(inScene: true); }
    }

    internal static void BeginBuild() => building++;

    internal static void EndBuild(bool inScene = false) { if (--building == 0) WakeWaiting(inScene); }

    /// <summary>True while the builder of a scene or template runs.</summary>
    internal static bool IsPlacing { get; private set; }

    /// <summary>Runs such a builder; a fault in it ends it alone.</summary>
    internal static void Place(Action build)
    {
        var was = IsPlacing;
        IsPlacing = true;
        try { build(); }
        catch (Exception e) { Log.Exception(e, null); }
        finally { IsPlacing = was; }
    }

    private static readonly List<Thing> waiting = [];

    private static void WakeWaiting(bool inScene)
    {
        if (waiting.Count == 0) return;
        if (waiting.Count == 1 && !inScene)
        {
            // The usual case, one copy in the running game.
            var thing = waiting[0];
            waiting.Clear();
            if (!thing.isGone) Activate(thing);
            WakeTree(thing, onlyFirst: false);
            return;
        }
        var list = waiting.ToArray();
        waiting.Clear();
        // Active flags first: a hook may look for objects that have not woken yet.
        foreach (var thing in list) if (!thing.isGone) Activate(thing);
        if (inScene) foreach (var thing in list) WakeTree(thing, onlyFirst: true);
        foreach (var thing in list) WakeTree(thing, onlyFirst: false);
    }

    internal static int NextId() => ++lastId;

    // ---- objects

    internal static void Register(Thing thing)
    {
        ThingCount++;
        thing.scene = thing.parent?.scene ?? CurrentScene;
        if (thing.parent == null) roots.Add(thing);
        if (building > 0) { if (thing.parent == null) waiting.Add(thing); }
        else thing.isActive = thing.parent?.isActive ?? true;
        if (building > 0 && thing.parent is { isActive: true }) waiting.Add(thing);
        Arranging.ChildrenChanged(thing.parent);
    }

    internal static void RootLeft(Thing thing) => roots.Remove(thing);

    internal static void RootCame(Thing thing) => roots.Add(thing);

    internal static void TagChanged(Thing thing, string old, string tag)
    {
        if (old != "" && byTag.TryGetValue(old, out var list)) list.Remove(thing);
        if (tag == "") return;
        if (!byTag.TryGetValue(tag, out list)) byTag[tag] = list = [];
        list.Add(thing);
    }

    /// <summary>An active object with this name, anywhere; or by a path that begins at a root ("GUIRoot/Canvas").</summary>
    public static Thing? Find(string path)
    {
        var cut = path.IndexOf('/');
        var name = cut < 0 ? path : path[..cut];
        foreach (var root in roots)
        {
            if (!root.isActive) continue;
            var found = cut < 0 ? FindActive(root, name) : root.Name == name ? root.Child(path[(cut + 1)..]) : null;
            if (found is { isActive: true }) return found;
        }
        return null;
    }

    private static Thing? FindActive(Thing thing, string name)
    {
        if (thing.Name == name) return thing;
        foreach (var child in thing.children) if (child.isActive && FindActive(child, name) is { } found) return found;
        return null;
    }

    public static Thing? FindByTag(string tag)
    {
        if (byTag.TryGetValue(tag, out var list)) foreach (var thing in list) if (thing.isActive) return thing;
        return null;
    }

    public static List<Thing> FindAllByTag(string tag) =>
        byTag.TryGetValue(tag, out var list) ? list.FindAll(static t => t.isActive) : [];

    /// <summary>The oldest component of that type, base type or interface on an active object.</summary>
    public static T? Find<T>() where T : class
    {
        Component? first = null;
        foreach (var kind in KindsThatAre(typeof(T)))
        {
            foreach (var c in kind.Living)
            {
                if (!c.Thing.isActive) continue;
                if (first == null || c.Id < first.Id) first = c;
                break;
            }
        }
        return (T?)(object?)first;
    }

    private static List<ComponentKind> KindsThatAre(Type asked)
    {
        if (kindsByQuestion.TryGetValue(asked, out var known)) return known;
        return kindsByQuestion[asked] = kinds.FindAll(k => asked.IsAssignableFrom(k.Type));
    }

    public static List<T> FindAll<T>(bool withInactive = false) where T : class
    {
        var found = new List<T>();
        FindAll(found, withInactive);
        return found;
    }

    /// <summary>For whoever asks in each frame and keeps the list.</summary>
    public static void FindAll<T>(List<T> found, bool withInactive = false) where T : class
    {
        found.Clear();
        foreach (var kind in KindsThatAre(typeof(T)))
        {
            foreach (var c in kind.Living) if (withInactive ? !c.Thing.IsTemplate : c.Thing.isActive) found.Add((T)(object)c);
        }
        found.Sort(static (a, b) => ((Component)(object)a).Id.CompareTo(((Component)(object)b).Id));
    }

    // ---- active flags and waking

    internal static void RefreshActive(Thing thing)
    {
        if (thing.isGone) return;
        Arranging.ChildrenChanged(thing.parent);
        var active = thing.isOn && !thing.isDormant && (thing.parent?.isActive ?? true);
        if (active == thing.isActive) return;
        if (building > 0) { if (active) waiting.Add(thing); else Deactivate(thing); return; }
        if (active)
        {
            Activate(thing);
            WakeTree(thing, onlyFirst: false);
        }
        else Deactivate(thing);
    }

    private static void Activate(Thing thing)
    {
        if (!thing.isOn || thing.isDormant || thing.parent is { isActive: false }) return;
        thing.isActive = true;
        foreach (var child in thing.children) Activate(child);
    }

    private static void WakeTree(Thing thing, bool onlyFirst)
    {
        if (!thing.isActive || thing.isGone) return;
        if (!onlyFirst || thing.components.Exists(static c => c.kind!.WakesFirst))
        {
            for (var i = 0; i < thing.components.Count; i++)
            {
                var component = thing.components[i];
                RefreshRunning(component);
                if (HasLeft(thing.components, i, component)) i--;
            }
        }
        for (var i = 0; i < thing.children.Count; i++)
        {
            var child = thing.children[i];
            WakeTree(child, onlyFirst);
            if (HasLeft(thing.children, i, child)) i--;
        }
    }

    /// <summary>True when one that was at this place removed itself, so that the next one took its place.</summary>
    private static bool HasLeft<T>(List<T> list, int at, T one) where T : Living =>
        one.isGone && (at >= list.Count || list[at] != one);

    private static void Deactivate(Thing thing)
    {
        if (!thing.isActive) return;
        thing.isActive = false;
        for (var i = 0; i < thing.components.Count; i++)
        {
            RefreshRunning(thing.components[i]);
            Routines.StopAll(thing.components[i]);
        }
        for (var i = 0; i < thing.children.Count; i++) Deactivate(thing.children[i]);
    }

    // ---- components

    internal static void Register(Component component)
    {
        ComponentCount++;
        var kind = component.kind!;
        if (!kind.IsKnown)
        {
            kind.IsKnown = true;
            kinds.Add(kind);
            kindsByQuestion.Clear();
        }
        kind.Living.Add(component);
        if (building == 0) RefreshRunning(component);
    }

    /// <summary>A component was switched on or off. One that has not woken yet takes note of it when its turn comes.</summary>
    internal static void Switched(Component c) { if (c.hasWoken) RefreshRunning(c); }

    /// <summary>Brings a component in line with its switch and its object's: wakes it, starts or ends its hooks.</summary>
    private static void RefreshRunning(Component c)
    {
        if (building > 0 && !c.hasWoken) return;
        var active = c.Thing.isActive && !c.isGone;
        if (active && !c.hasWoken)
        {
            c.hasWoken = true;
            Guard(c, static x => x.Wake());
            active = c.Thing.isActive && !c.isGone;
        }
        var running = active && c.On;
        if (running == c.isRunning) return;
        c.isRunning = running;
        if (running)
        {
            if (!c.hasHadFirstFrame) newcomers.Add(c);
            else EnterLists(c);
            Guard(c, static x => x.SwitchedOn());
        }
        else Guard(c, static x => x.SwitchedOff());
    }

    private static void EnterLists(Component c)
    {
        if (c.kind!.HasPhysicsStep) physicsHooks.Add(c);
        if (c.kind.HasFrame) frameHooks.Add(c);
        if (c.kind.HasAfterFrame) afterHooks.Add(c);
    }

    internal static void Guard(Component c, Action<Component> hook)
    {
        try { hook(c); }
        catch (Exception e) { Log.Exception(e, c); }
    }

    // ---- the frame

    internal static void RunFirstFrames()
    {
        // A first-frame hook may create further objects: they start within the same frame.
        for (var round = 0; round < 8 && newcomers.Count > 0; round++)
        {
            starting.AddRange(newcomers);
            newcomers.Clear();
            foreach (var c in starting)
            {
                if (!c.isRunning || c.hasHadFirstFrame) continue;
                c.hasHadFirstFrame = true;
                if (c.kind!.HasFirstFrame) Guard(c, static x => x.FirstFrame());
                if (!c.isGone) EnterLists(c);
            }
            starting.Clear();
        }
    }

    /// <summary>Something below this object has yet to do what it does in each frame, and may not look as it should.</summary>
    internal static bool IsAnythingNewBelow(Thing top)
    {
        foreach (var c in newcomers)
        {
            if (!c.isRunning || c.kind is not ({ HasFirstFrame: true } or { HasFrame: true } or { HasAfterFrame: true })) continue;
            for (var thing = c.Thing; thing != null; thing = thing.parent) if (thing == top) return true;
        }
        return false;
    }

    internal static void RunPhysicsHooks() => physicsHooks.Run(static c => c.PhysicsStep());
    internal static void RunFrames() => frameHooks.Run(static c => c.Frame());
    internal static void RunAfterFrames() => afterHooks.Run(static c => c.AfterFrame());

    /// <summary>Calls a hook on every component that has woken, in order of creation: window and closing events.</summary>
    internal static void TellAll(Action<Component> hook)
    {
        foreach (var c in FindAll<Component>()) if (c.hasWoken && !c.isGone) Guard(c, hook);
    }

    // ---- removal

    internal static void RemoveLater(Living it, float seconds = 0) => leaving.Add((it, Clock.Now + seconds));

    internal static void RunRemovals()
    {
        for (var i = 0; i < leaving.Count; i++)
        {
            if (leaving[i].when > Clock.Now) continue;
            var it = leaving[i].what;
            leaving[i] = (it, -1);
            if (it is Thing thing) RemoveNow(thing); else RemoveNow((Component)it);
        }
        leaving.RemoveAll(static x => x.when < 0 || x.what.isGone);
    }

    internal static void RemoveNow(Thing thing)
    {
        if (thing.isGone) return;
        Deactivate(thing);
        Bury(thing);
        if (thing.parent != null) thing.parent.children.Remove(thing); else roots.Remove(thing);
        Arranging.ChildrenChanged(thing.parent);
    }

    private static void Bury(Thing thing)
    {
        for (var i = 0; i < thing.components.Count; i++) Bury(thing.components[i]);
        for (var i = 0; i < thing.children.Count; i++) Bury(thing.children[i]);
        if (thing.isGone) return;
        thing.isGone = true;
        ThingCount--;
        TagChanged(thing, thing.Tag, "");
    }

    internal static void RemoveNow(Component c)
    {
        if (c.isGone) return;
        Bury(c);
        c.Thing.components.Remove(c);
    }

    private static void Bury(Component c)
    {
        if (c.isGone) return;
        if (c.isRunning) { c.isRunning = false; Guard(c, static x => x.SwitchedOff()); }
        if (c.hasWoken) Guard(c, static x => x.Removed());
        c.isGone = true;
        ComponentCount--;
        c.kind!.Forget(c);
        Routines.Forget(c);
    }

    /// <summary>Removes the objects of one scene, or of all; kept ones stay.</summary>
    internal static void Clear(string? scene = null, bool withKept = false)
    {
        IsUnloading = true;
        foreach (var root in roots.ToArray())
        {
            if (root.isDormant && !withKept || root.isKept && !withKept || scene != null && root.scene != scene) continue;
            RemoveNow(root);
        }
        // One who asks for a singleton while he is removed makes a new one, which must not live on into the next game.
        if (withKept) foreach (var root in roots.ToArray()) RemoveNow(root);
        IsUnloading = false;
        if (!withKept) return;
        newcomers.Clear();
        waiting.Clear();
        leaving.Clear();
        foreach (var hooks in new[] { physicsHooks, frameHooks, afterHooks }) hooks.Clear();
        byTag.Clear();
        foreach (var kind in kinds) { kind.Living.Clear(); kind.IsKnown = false; }
        kinds.Clear();
        kindsByQuestion.Clear();
        lastId = 0;
        ThingCount = ComponentCount = 0;
        building = 0;
        CurrentScene = "";
    }
}
