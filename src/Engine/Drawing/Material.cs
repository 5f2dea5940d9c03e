namespace SharkTide.Engine;

/// <summary>
/// How a surface looks: a shader by name, and named numbers, colours, pictures and keywords for it. Shared by all who
/// hold it; <see cref="OwnCopy"/> makes one that changes alone. Works without a window.
/// </summary>
public sealed class Material
{
    internal Look Look;
    private bool sharesLook;
    private int? queue;
    private Colour colour = Colour.White, tint = Colour.White;
    private float alpha = 1, tintIntensity, emission;

    // What each drawn body takes from its material, ready to be sent: bodies that differ only here are drawn at once.
    internal Vector4 InstanceColour = Vector4.One, InstanceTint;
    internal float InstanceEmission;

    public Material(string shader, string name = "")
    {
        Look = new Look(Shaders.Find(shader));
        Name = name == "" ? shader : name;
    }

    private Material(Material from)
    {
        Look = from.Look;
        sharesLook = from.sharesLook = true;
        Name = from.Name;
        queue = from.queue;
        colour = from.colour;
        tint = from.tint;
        alpha = from.alpha;
        tintIntensity = from.tintIntensity;
        emission = from.emission;
        Refresh();
    }

    public string Name { get; set; }

    /// <summary>One of <see cref="Shaders.Names"/>. The values stay when it changes.</summary>
    public string Shader
    {
        get => Look.Shader.Name;
        set { if (!Look.Shader.Is(value)) Change().Shader = Shaders.Find(value); }
    }

    /// <summary>
    /// Lower ones are drawn earlier: solid 2000, sea and sky 2500, see-through 3000. The shader's own unless set, and again with -1.
    /// </summary>
    public int Queue
    {
        get => queue ?? Look.Shader.Queue;
        set => queue = value < 0 ? null : value;
    }

    /// <summary>Halos, beams, pictures and water, which hide nothing behind them; a body's look on their sheets would show these.</summary>
    public bool IsLight => !Look.Shader.WritesDepth;

    /// <summary>A material with the same values that changes independently.</summary>
    public Material OwnCopy() => new(this);

    /// <summary>True when the shader knows the name, or a value was given to it.</summary>
    public bool Has(string name) => Look.Shader.Has(name) || Look.Numbers.ContainsKey(name) || Look.Pictures.ContainsKey(name);

    public Material Set(string name, float value)
    {
        switch (name)
        {
            case "_TintIntensity": tintIntensity = value; break;
            case "_Alpha": alpha = value; break;
            case "_EmissionIntensity": emission = value; break;
            default: return Set(name, new Vector4(value, 0, 0, 0));
        }
        return Refresh();
    }

    public Material Set(string name, Colour value)
    {
        switch (name)
        {
            case "_Color" or "_TintColor": colour = value; break;
            case "_Tint": tint = value; break;
            default: return Set(name, value.AsVector);
        }
        return Refresh();
    }

    public Material Set(string name, Vector4 value)
    {
        if (name is "_Color" or "_TintColor" or "_Tint") return Set(name, Colour.From(value));
        if (Look.Numbers.TryGetValue(name, out var old) && old == value) return this;
        var look = Change();
        look.Numbers[name] = value;
        return this;
    }

    public Material Set(string name, Picture? picture)
    {
        if (Look.Pictures.TryGetValue(name, out var old) && old == picture) return this;
        Change().Pictures[name] = picture;
        return this;
    }

    /// <summary>How often the picture fits across, and how far it is shifted.</summary>
    public Material Place(string picture, Vector2 scale, Vector2 offset) =>
        Set(picture + "_ST", new Vector4(scale.X, scale.Y, offset.X, offset.Y));

    /// <summary>Switches a feature of the shader, such as "TINT_ON".</summary>
    public Material Keyword(string keyword, bool on = true)
    {
        if (HasKeyword(keyword) == on) return this;
        var look = Change();
        if (on) look.Keywords.Add(keyword); else look.Keywords.Remove(keyword);
        return Refresh();
    }

    public bool HasKeyword(string keyword) => Look.Keywords.Contains(keyword);

    public float GetNumber(string name) => name switch
    {
        "_TintIntensity" => tintIntensity,
        "_Alpha" => alpha,
        "_EmissionIntensity" => emission,
        _ => GetVector(name).X,
    };

    public Colour GetColour(string name) => name switch
    {
        "_Color" or "_TintColor" => colour,
        "_Tint" => tint,
        _ => Colour.From(GetVector(name)),
    };

    public Vector4 GetVector(string name) => Look.Numbers.GetValueOrDefault(name);

    public Picture? GetPicture(string name) => Look.Pictures.GetValueOrDefault(name);

    public override string ToString() => Name;

    /// <summary>The look, made this material's own and marked as changed.</summary>
    private Look Change()
    {
        if (sharesLook) { Look = Look.Copy(); sharesLook = false; }
        Look.Version++;
        return Look;
    }

    private Material Refresh()
    {
        InstanceColour = colour.AsVector with { W = colour.A * alpha };
        InstanceTint = tint.AsVector with { W = HasKeyword("TINT_ON") ? tintIntensity : 0 };
        InstanceEmission = emission;
        return this;
    }
}
