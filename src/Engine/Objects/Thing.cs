namespace SharkTide.Engine;

/// <summary>An object of a scene: a name, a place among others, a pose, and components that make it do something.</summary>
public sealed partial class Thing : Living
{
    internal readonly List<Component> components = [];
    internal readonly List<Thing> children = [];
    internal Thing? parent;
    /// <summary>The rectangle of this object when it stands on the canvas.</summary>
    internal Area? area;

    /// <summary>Running colliders on this object (a chain), and its body: physics keeps them.</summary>
    internal Collider? colliders;
    internal Body? body;
    internal bool isOn = true, isActive, isDormant, isKept;
    internal string scene = "";
    private string tag = "";
    private int layer;

    /// <summary>A new active object in the current scene. Components added to it wake at once.</summary>
    public Thing(string name, Thing? parent = null, Vector3 at = default)
    {
        Name = name;
        localPosition = at;
        this.parent = parent;
        if (parent != null) { parent.children.Add(this); layer = parent.layer; }
        World.Register(this);
    }

    /// <summary>An object that is like another one, without its components and children.</summary>
    internal Thing(string name, Thing? parent, Thing like)
    {
        Name = name;
        this.parent = parent;
        parent?.children.Add(this);
        layer = like.layer;
        isOn = like.isOn;
        localPosition = like.localPosition;
        localRotation = like.localRotation;
        localScale = like.localScale;
        if (like.tag != "") Tag = like.tag;
        World.Register(this);
    }

    public string Name { get; set; }

    public string Tag
    {
        get => tag;
        set { World.TagChanged(this, tag, value); tag = value; }
    }

    /// <summary>0 to 31; decides what collides, and what a camera sees. See <see cref="Layers"/>.</summary>
    public int Layer
    {
        get => layer;
        set { if (layer == value) return; layer = value; foreach (var c in components) (c as Collider)?.LayerChanged(); }
    }

    /// <summary>Sets the layer of this object and everything below it.</summary>
    public void SetLayerBelow(int value)
    {
        Layer = value;
        foreach (var child in children) child.SetLayerBelow(value);
    }

    /// <summary>The object's own switch.</summary>
    public bool On
    {
        get => isOn;
        set
        {
            if (isOn == value || isGone) return;
            isOn = value;
            World.RefreshActive(this);
        }
    }

    /// <summary>Its own switch and those of all parents are on.</summary>
    public bool IsActive => isActive;

    /// <summary>A stored template (or part of one): never woken, never drawn.</summary>
    public bool IsTemplate => parent != null ? parent.IsTemplate : isDormant;

    public IReadOnlyList<Component> Components => components;
    public IReadOnlyList<Thing> Children => children;

    /// <summary>Survives the loading of another scene, with everything below it.</summary>
    public void Keep() => Root.isKept = true;

    public Thing Root { get { var t = this; while (t.parent != null) t = t.parent; return t; } }

    /// <summary>Removes the object with everything below it at the end of the frame, or after scaled seconds.</summary>
    public void Remove(float afterSeconds = 0) => World.RemoveLater(this, afterSeconds);

    /// <summary>Removes the object with everything below it at once.</summary>
    public void RemoveNow() => World.RemoveNow(this);

    public T Add<T>() where T : Component, new() => (T)Attach(new T());

    public Component Add(Type type) => Attach((Component)Activator.CreateInstance(type)!);

    internal Component Attach(Component component)
    {
        component.Thing = this;
        area ??= component as Area;
        component.kind = ComponentKind.Of(component.GetType());
        components.Add(component);
        World.Register(component);
        return component;
    }

    /// <summary>The first component of that type, base type or interface; the one added first wins.</summary>
    public T? Get<T>() where T : class
    {
        foreach (var c in components) if (c is T found) return found;
        return null;
    }

    public bool Has<T>() where T : class => Get<T>() != null;

    public T GetOrAdd<T>() where T : Component, new() => Get<T>() ?? Add<T>();

    public List<T> GetAll<T>() where T : class
    {
        var found = new List<T>();
        foreach (var c in components) if (c is T t) found.Add(t);
        return found;
    }

    /// <summary>The first one on this object or below it, depth first. Inactive objects count only when asked for.</summary>
    public T? GetBelow<T>(bool withInactive = false) where T : class
    {
        if (Get<T>() is { } own && (withInactive || isActive || IsTemplate)) return own;
        foreach (var child in children)
        {
            if (!withInactive && !child.isOn) continue;
            if (child.GetBelow<T>(withInactive) is { } found) return found;
        }
        return null;
    }

    public List<T> GetAllBelow<T>(bool withInactive = false) where T : class
    {
        var found = new List<T>();
        GetAllBelow(found, withInactive);
        return found;
    }

    public void GetAllBelow<T>(List<T> into, bool withInactive = false) where T : class
    {
        foreach (var c in components) if (c is T t) into.Add(t);
        foreach (var child in children) if (withInactive || child.isOn) child.GetAllBelow(into, withInactive);
    }

    /// <summary>The first one on this object or on a parent of it.</summary>
    public T? GetAbove<T>() where T : class
    {
        for (var t = this; t != null; t = t.parent) if (t.Get<T>() is { } found) return found;
        return null;
    }

    /// <summary>A direct child by name, or a descendant by path ("Model/Head"). Inactive ones are found too.</summary>
    public Thing? Child(string path)
    {
        Thing? at = this;
        for (var from = 0; at != null && from <= path.Length;)
        {
            var to = path.IndexOf('/', from);
            if (to < 0) to = path.Length;
            at = at.ChildNamed(path.AsSpan(from, to - from));
            from = to + 1;
        }
        return at;
    }

    private Thing? ChildNamed(ReadOnlySpan<char> name)
    {
        foreach (var child in children) if (name.SequenceEqual(child.Name)) return child;
        return null;
    }

    /// <summary>The first descendant with exactly this name, depth first; this object itself counts too.</summary>
    public Thing? FindBelow(string name)
    {
        if (Name == name) return this;
        foreach (var child in children) if (child.FindBelow(name) is { } found) return found;
        return null;
    }

    /// <summary>Calls the named method on every component of this object that has it. No receiver is no error.</summary>
    public void Tell(MethodName method, object? argument = null) => Messages.Tell(this, method.Text, argument);

    /// <summary>As <see cref="Tell"/>, on this object and everything below it.</summary>
    public void TellBelow(MethodName method, object? argument = null)
    {
        Messages.Tell(this, method.Text, argument);
        for (var i = 0; i < children.Count; i++) children[i].TellBelow(method, argument);
    }

    /// <summary>As <see cref="Tell"/>, on this object and every parent of it.</summary>
    public void TellAbove(MethodName method, object? argument = null)
    {
        for (var t = this; t != null; t = t.parent) Messages.Tell(t, method.Text, argument);
    }

    public override string ToString() => Name;
}
