using SharkTide.Content.bodies;

namespace SharkTide.Content.player.accessories;

/// <summary>
/// The bodies of everything a shark can wear, by the item's name. They are made for the plain shark, whose nose is at x = 2 and whose
/// head is 0.85 wide; the places where they are worn carry them over to every other shark.
/// </summary>
public static partial class Wardrobe
{
    private static readonly Dictionary<string, Action<Sculptor>> all = new(StringComparer.OrdinalIgnoreCase)
    {
        ["Party hat"] = PartyHat, ["Carnival Hat"] = CarnivalHat, ["Bicorne"] = Bicorne, ["Jawsome Hat"] = JawsomeHat,
        ["Punk Wig"] = PunkWig, ["Laser"] = Laser, ["Missile Hat"] = MissileHat, ["Baseball Cap"] = BaseballCap,
        ["Straw Hat"] = StrawHat, ["Top Hat"] = TopHat, ["Horned Helmet"] = HornedHelmet, ["Santa Cannon"] = SnowDrift,
        ["Laurel Wreath"] = LaurelWreath,
        ["Venetian Mask"] = VenetianMask, ["Moustache"] = Moustache,
        ["Tie"] = Tie, ["ZELKD Chain"] = Chain, ["Ribbon"] = Ribbon,
        ["Cupid Arrow"] = CupidArrow, ["Shamrock"] = Shamrock, ["Magnet"] = Magnet, ["Gold Fireworks"] = GoldFireworks,
        ["Jet Pack"] = JetPack, ["Fireworks Accessory"] = Fireworks, ["Talisman"] = Talisman, ["Antidote"] = Syringe,
        ["Flak Jacket"] = FlakJacket, ["Spike Mail"] = Mail, ["Cloak"] = Cloak,
        ["Crab Fork"] = CrabFork, ["Vortex250"] = Turbine, ["REZ Vacuum"] = Vacuum,
        ["Belly Pouch"] = BellyPouch, ["Belly Armour"] = BellyArmour, ["Diving Armour"] = DivingArmour, ["Donut Float"] = FullRing, ["Skateboard"] = Skateboard,
    };

    /// <summary>A hat that sits loosely hops on a stranded shark.</summary>
    private const float HopsAt = 1.2f;

    public static IEnumerable<string> Names => all.Keys;

    /// <summary>Gives an accessory its body; false when this item has none.</summary>
    public static bool Dress(Thing root, string item)
    {
        if (!all.TryGetValue(item, out var make)) return false;
        if (make == FullRing) AddSwimRing(root); else if (make == Syringe) AddSyringe(root); else Show(root, item, make);
        if (make == StrawHat) root.Add<HoveringBounce>().m_initialSpeed = HopsAt;
        if (make == JetPack) new Thing("BubblePoint", root, nozzle);
        return true;
    }

    private static void Show(Thing thing, string name, Action<Sculptor> make)
    {
        var view = thing.Add<MeshView>();
        view.Mesh = Bodies.Once("worn " + name, () =>
        {
            var s = new Sculptor();
            make(s);
            return s.Build(name);
        });
        view.Material = Bodies.Skin;
    }

    // ---- shapes that many of them share

    private static Colour Glossy(string hex, float gloss = 0.6f) => Colour.Hex(hex).WithAlpha(gloss);

    /// <summary>Shines by itself.</summary>
    private static Colour Lamp(string hex) => Colour.Hex(hex).WithAlpha(0);

    /// <summary>Stands up along y; the colour is asked for whole fields, with height and angle (0 to 1).</summary>
    private static void Turned(Sculptor s, int around, Func<float, float, Colour> colour,
        params (float radius, float height)[] fromBelow)
    {
        var place = s.Place;
        s.Place = Matrix4x4.CreateRotationZ(MathF.PI / 2) * place;
        Lying(s, around, colour, fromBelow);
        s.Place = place;
    }

    /// <summary>The same along x.</summary>
    private static void Lying(Sculptor s, int around, Func<float, float, Colour> colour, params (float radius, float along)[] fromBehind) =>
        s.Patchwork(Array.ConvertAll(fromBehind, static ring => new Section(ring.along, ring.radius, -ring.radius, ring.radius)), around,
            (p, _) => colour(p.X, MathF.Atan2(p.Z, p.Y) / MathF.Tau + 0.5f));

    private static void At(Sculptor s, Vector3 place, Vector3 degrees, Action make)
    {
        var before = s.Place;
        s.Place = Matrix4x4.CreateFromQuaternion(Maths.FromAngles(degrees)) * Matrix4x4.CreateTranslation(place) * before;
        make();
        s.Place = before;
    }

    /// <summary>Once as told, and once mirrored to the other flank.</summary>
    private static void BothSides(Sculptor s, Action make)
    {
        make();
        var before = s.Place;
        s.Place = Matrix4x4.CreateScale(1, 1, -1) * before;
        make();
        s.Place = before;
    }

    /// <summary>A band round the body, as high and wide as the plain shark is there.</summary>
    private static void Band(Sculptor s, float x, float height, float width, float thickness, float wide,
        Func<float, Colour> colour, float lean = 0)
    {
        const int around = 28;
        s.NewSurface();
        (float out1, float along)[] ring = [(0, -0.5f), (1, -0.42f), (1, 0.42f), (0, 0.5f)];
        s.Sheet(ring.Length, around + 1, (r, c) =>
        {
            var angle = c % around * MathF.Tau / around;
            var (up, side) = (MathF.Cos(angle), MathF.Sin(angle));
            var bulge = ring[r].out1 * thickness;
            return (new Vector3(x + ring[r].along * wide + up * lean, up * (height + bulge), -side * (width + bulge)),
                colour(c % around / (float)around));
        });
    }

    private static float Stripes(float share, int count) => MathF.Floor(share * count) % 2;
}
