namespace SharkTide.Content.bodies.props;

/// <summary>
/// All things that do not move by themselves, by name. They are sorted by what they are: each folder beside this file has a list of its own,
/// "Props.Stone.cs" that of "stone" and so on.
/// </summary>
public static partial class Props
{
    /// <summary>Of what a prop is. That says how it is drawn, and how it stands on its ground.</summary>
    public enum Matter
    {
        /// <summary>Painted, closed bodies.</summary>
        solid,

        /// <summary>The same of iron or wood that lies in the sea for long: rust and growth cover it.</summary>
        worn,

        /// <summary>The same with a grain alone: skin, bark or plates of what is as large as a rock.</summary>
        hide,

        /// <summary>Leaves and cloth, drawn from both sides. Their corners may swing with the water.</summary>
        leaf,

        /// <summary>
        /// Leaves on stems so thin that these would be the first to go where fewer triangles are drawn, and what they carry would hang loose.
        /// </summary>
        stem,

        /// <summary>Drawn like leaves, but with the grain of rock: what lies in that, and soft giants.</summary>
        rough,

        /// <summary>Looks like the ground on which it stands.</summary>
        stone,

        /// <summary>Lava rock that stands behind the play.</summary>
        tower,

        /// <summary>Built of stone that has the grain of those towers, or old as they are.</summary>
        hewn,

        /// <summary>Looks hewn, and stands as stone does.</summary>
        carved,

        /// <summary>Ice that floats, or fell from what floats.</summary>
        ice,

        /// <summary>An animal that is only ever seen in the haze.</summary>
        haze
    }

    private sealed record Prop(Func<Sculptor> Make, Matter Matter, Kind Kind, Stand Stand = default);

    [Cache] private static readonly Dictionary<string, Prop> all = new(StringComparer.OrdinalIgnoreCase);

    static Props()
    {
        AddPlants();
        AddStone();
        AddIce();
        AddBones();
        AddWrecks();
        AddBuildings();
        AddBoats();
        AddAnimals();
        AddThings();
        AddWeapons();
        AddFarThings();
    }

    /// <summary>What shines on a stone is a prop of its own, which bears the stone's name and this.</summary>
    public const string Lights = "-lights";

    public static IEnumerable<string> Names => all.Keys;

    public static bool Exists(string name) => all.ContainsKey(name);

    public static bool HasLights(string name) => all.ContainsKey(name + Lights);

    /// <summary>Whether it is of one of these kinds.</summary>
    public static bool Is(string name, Kind kinds) => all.TryGetValue(name, out var prop) && (prop.Kind & kinds) != 0;

    public static Matter MatterOf(string name) => all[name].Matter;

    public static Stand StandOf(string name) => all[name].Stand;

    public static bool IsThin(string name) => MatterOf(name) is Matter.leaf or Matter.stem or Matter.rough;

    public static bool IsStone(string name) => MatterOf(name) is Matter.stone or Matter.carved;

    public static bool IsHewn(string name) => MatterOf(name) is Matter.hewn or Matter.carved;

    public static bool IsTower(string name) => MatterOf(name) == Matter.tower;

    public static bool IsIce(string name) => MatterOf(name) == Matter.ice;

    /// <summary>Splinters of ice that sank to the ground, and stand in it with their height 0.</summary>
    public static bool IsRootedIce(string name) => Is(name, Kind.splinter);

    /// <summary>Whether a mesh of this name is a piece of a tower, a mountain or a boulder.</summary>
    public static bool IsRock(string name) => Exists(name) && (IsStone(name) || IsTower(name));

    /// <summary>Whether it is so solid that one sees where it enters the ground. Leaves have thin stems, which are dark there anyway.</summary>
    public static bool HasFoot(string name) => all.TryGetValue(name, out var prop) && prop.Matter != Matter.haze
        && (!IsThin(name) || prop.Kind == Kind.head);

    internal static Sculptor? Make(string name) => all.GetValueOrDefault(name)?.Make();

    /// <summary>Little light comes where it touches the ground: its corners are darker up to this height.</summary>
    private static Sculptor Rooted(Sculptor s, float high, float left = 0.22f)
    {
        s.Shade((p, c) => Colour.Lerp(c * new Colour(left * 0.8f, left * 0.95f, left * 1.15f), c,
            Maths.SmoothStep(0, 1, Maths.Between(0, high, p.Y))).WithAlpha(c.A));
        return s;
    }

    /// <summary>What lies in the cut rock: it is dark where the stone holds it, and round where it stands out.</summary>
    private static void Sunk(string name, Func<Sculptor> make) => all[name] = new Prop(() =>
    {
        var s = make();
        s.Shade(static (p, c) => Colour.Lerp(c * new Colour(0.25f, 0.25f, 0.34f), c, Maths.SmoothStep(0, 1, Maths.Between(0.02f, -0.14f, p.Z))).WithAlpha(c.A));
        return s;
    }, Matter.rough, Kind.none);

    private static void Grown(string name, Func<Sculptor> make, Kind kind, float high = 0.5f) => Thin(name, () => Rooted(make(), high), kind);

    private static void Solid(string name, Func<Sculptor> make, Kind kind = Kind.none) => all[name] = new Prop(make, Matter.solid, kind);
    private static void Worn(string name, Func<Sculptor> make, Kind kind = Kind.none, Stand stand = default) =>
        all[name] = new Prop(make, Matter.worn, kind, stand);
    private static void Hide(string name, Func<Sculptor> make, Kind kind = Kind.none, Stand stand = default) =>
        all[name] = new Prop(make, Matter.hide, kind, stand);
    private static void Rough(string name, Func<Sculptor> make, Kind kind = Kind.none) => all[name] = new Prop(make, Matter.rough, kind);
    private static void Thin(string name, Func<Sculptor> make, Kind kind = Kind.none) => all[name] = new Prop(make, Matter.leaf, kind);
    private static void Slender(string name, Func<Sculptor> make, Kind kind = Kind.none) => all[name] = new Prop(make, Matter.stem, kind);
    private static void Stone(string name, Func<Sculptor> make, Kind kind = Kind.none) => all[name] = new Prop(make, Matter.stone, kind);
    private static void Tower(string name, Func<Sculptor> make, Kind kind = Kind.none) => all[name] = new Prop(make, Matter.tower, kind);
    private static void Hewn(string name, Func<Sculptor> make, Kind kind = Kind.none, Stand stand = default) =>
        all[name] = new Prop(make, Matter.hewn, kind, stand);
    private static void Carved(string name, Func<Sculptor> make, Kind kind = Kind.none, Stand stand = default) =>
        all[name] = new Prop(make, Matter.carved, kind, stand);
    private static void Ice(string name, Func<Sculptor> make, Kind kind = Kind.none) => all[name] = new Prop(make, Matter.ice, kind);
    private static void Far(string name, Func<Sculptor> make, Kind kind = Kind.none) => all[name] = new Prop(make, Matter.haze, kind);
}
