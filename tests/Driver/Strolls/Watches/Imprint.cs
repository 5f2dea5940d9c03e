using System.Globalization;
using System.Linq;
using System.Reflection;

namespace SharkTide.Driver;

/// <summary>
/// How a body is: which of its parts are there and on, how its skin looks, which sounds go round, and what its template says.
/// Nothing in here knows what a shark is.
/// </summary>
public static class Imprint
{
    private const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    /// <summary>What a skin may show for a while, and the value that says how much of it.</summary>
    private static readonly (string Keyword, string Share)[] features =
        [("TINT_ON", "_TintIntensity"), ("CLOAKING", "_CloakingIntensity"), ("BLEND_TEXTURES", "_BlendValue")];

    private static readonly Dictionary<Type, FieldInfo[]> fields = [], varyingFields = [], helpers = [];

    /// <summary>Parts of the body at hand that may be on or off.</summary>
    private static List<Thing> varying = [];

    /// <summary>Each name says whose it is and what: "PATH" for a part, "PATH Component.member" for what it has.</summary>
    public static void Take(Thing thing, Func<Thing, bool> isForeign, Dictionary<string, string> into, string above = "")
    {
        var path = above + "/" + thing.Name;
        var isOn = thing.On && thing.Get<Emitter>() is not { isPlaying: false };
        into[path] = Say(isOn);
        if (!isOn) return;
        if (above == "") varying = VaryingPartsOf(thing);
        foreach (var component in thing.Components)
        {
            var name = $"{path} {component.GetType().Name}.";
            into[name + "On"] = Say(component.On);
            foreach (var (what, value) in Look(component)) into[name + what] = value;
        }
        foreach (var child in thing.Children) if (!isForeign(child) && !varying.Contains(child)) Take(child, isForeign, into, path);
    }

    /// <summary>Whatever says of itself that it comes and goes.</summary>
    public static List<Thing> VaryingPartsOf(Thing body) => [.. body.GetAllBelow<Component>().SelectMany(static component =>
        HelpersOf(component.GetType()).Select(helper => helper.GetValue(component)).Prepend(component).SelectMany(VaryingPartsOf))];

    private static IEnumerable<(string What, string Value)> Look(Component component) => component switch
    {
        SoundSource sound => [("Loop", sound is { Loops: true, IsPlaying: true } ? sound.Clip?.Name ?? "" : "silent")],
        ParticleView cloud => [("Emits", Say(cloud is { Emits: true, IsPlaying: true, Preset.Loops: true }))],
        View view => view.Materials.SelectMany(Look).Prepend(("Visible", Say(view.Visible))),
        Body body => [("FreezePosition", Say(body.FreezePosition)), ("FreezeRotation", Say(body.FreezeRotation)), ("Kinematic", Say(body.Kinematic))],
        _ => FieldsOf(component.GetType()).Select(field => (field.Name, Say(field.GetValue(component)))),
    };

    private static IEnumerable<(string What, string Value)> Look(Material skin) =>
    [
        ("Material", $"{skin.Name} {skin.Shader} {string.Join(' ', features.Where(one => skin.HasKeyword(one.Keyword) && skin.GetNumber(one.Share) != 0))}"),
        ("Alpha", Say(skin.GetNumber("_Alpha"))), ("Picture", skin.GetPicture("_MainTex") is { } picture ? Say(picture.GetHashCode()) : "none"),
    ];

    private static IEnumerable<Thing> PartsIn(object? value) => value switch
    {
        Thing part => [part],
        Component one => [one.Thing],
        IEnumerable<Thing?> parts => parts.OfType<Thing>(),
        IEnumerable<Component?> more => more.OfType<Component>().Select(static one => one.Thing),
        _ => [],
    };

    private static IEnumerable<Thing> VaryingPartsOf(object? owner) =>
        owner == null ? [] : Varying(owner.GetType()).SelectMany(field => PartsIn(field.GetValue(owner)));

    private static FieldInfo[] FieldsOf(Type type) => Find(fields, type, static field => field.IsDefined(typeof(StoredAttribute))
        && !field.IsDefined(typeof(VariesAttribute)) && (field.FieldType.IsPrimitive || field.FieldType.IsEnum));

    private static FieldInfo[] Varying(Type type) =>
        Find(varyingFields, type, static field => field.IsDefined(typeof(VariesAttribute)) && !field.FieldType.IsValueType);

    /// <summary>A component may leave some of its parts to a plain object.</summary>
    private static FieldInfo[] HelpersOf(Type type) => Find(helpers, type, static field => field.FieldType.IsClass
        && !field.FieldType.IsAssignableTo(typeof(Component)) && Varying(field.FieldType).Length > 0);

    private static FieldInfo[] Find(Dictionary<Type, FieldInfo[]> known, Type type, Predicate<FieldInfo> isMeant)
    {
        if (known.TryGetValue(type, out var found)) return found;
        var all = new List<FieldInfo>();
        for (var t = type; t != null && t.Assembly == typeof(Deza).Assembly; t = t.BaseType) all.AddRange(t.GetFields(Own));
        return known[type] = [.. all.FindAll(isMeant)];
    }

    public static string Say(object? value) => value is float number ? number.ToString("0.00", CultureInfo.InvariantCulture) : value?.ToString() ?? "none";
}
