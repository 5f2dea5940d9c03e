namespace SharkTide.Content.world;

/// <summary>One record of "data/world/areas.json", which says what each field means.</summary>
public sealed class AreaMap
{
    /// <summary>So many metres deep is the water that has one hue.</summary>
    private const float Storey = 70;

    public string name = "";
    public float from, to, bottom, top, beyond = 60, light = 1;
    public Vector2[] floor = [], ceiling = [];
    public bool isApart, isClosed, isSnowy, isMolten, hasWinter, hasDusk;
    public float? iceUntil;
    public float slides;
    public Vector3 beach = new(0.9f, 0.79f, 0.56f), moss = new(0.36f, 0.6f, 0.44f), patches = new(0.8f, 0.88f, 0.92f);
    public Colour left = Colour.Hex("0D282B"), right = Colour.Hex("181734");
    public List<Island> islands = [];
    public List<Cave> caves = [];
    public List<Current> currents = [];
    public float[] edges = [];
    public List<Start> starts = [];
    public List<Tone> tones = [];

    public sealed class Island
    {
        public string name = "";
        public bool isIce;
        public Vector2[] line = [];
    }

    public sealed class Cave
    {
        public string name = "";
        public Vector2[] line = [];
        public float radius = 8;
        public Colour water = Colour.Clear;
    }

    public sealed class Current
    {
        public Vector2 at, size, push;
    }

    public sealed class Start
    {
        public SharkType shark;
        public Vector2 at;
        public float chest;
    }

    public sealed class Tone
    {
        public float x;
        public Colour sand, rock, water = Colour.Clear, glow = Colour.Clear;
        public Colour[] deeper = [];

        /// <summary>The hue of the water at a height.</summary>
        internal Colour WaterAt(float y)
        {
            var storey = Math.Clamp(-y / Storey - 0.5f, 0, deeper.Length);
            var over = (int)MathF.Min(storey, deeper.Length - 1);
            return deeper.Length == 0 ? water
                : Colour.Lerp(over == 0 ? water : deeper[over - 1], deeper[over], Maths.SmoothStep(0, 1, storey - over));
        }
    }

    // A table that never changes.
    [Cache] private static readonly Lazy<List<AreaMap>> all = new(static () => DataFile.Records<AreaMap>("world/areas.json"));

    public static List<AreaMap> All => all.Value;

    public static AreaMap Of(string area)
    {
        foreach (var map in All) if (map.name == area) return map;
        throw new ArgumentException("There is no area " + area);
    }

    /// <summary>The height of a line that runs from west to east; beyond its ends it goes on level.</summary>
    public static float HeightOf(Vector2[] line, float x)
    {
        var i = 1;
        while (i < line.Length - 1 && x > line[i].X) i++;
        return float.Lerp(line[i - 1].Y, line[i].Y, Maths.Between(line[i - 1].X, line[i].X, x));
    }

    /// <summary>The colour of stone in the light of this area: where only the ground is bright, it would be a black lump.</summary>
    public Colour OnStone(Colour tone) => (tone * float.Lerp(1, light, 0.8f)) with { A = 1 };

    /// <summary>Colours of sand and rock at a place.</summary>
    public (Colour Sand, Colour Rock) ToneAt(float x)
    {
        var i = 1;
        while (i < tones.Count - 1 && x > tones[i].x) i++;
        var (a, b) = (tones[i - 1], tones[i]);
        var share = Maths.Between(a.x, b.x, x);
        return (Colour.Lerp(a.sand, b.sand, share), Colour.Lerp(a.rock, b.rock, share));
    }

    /// <summary>The hue of the water at a place; alpha says how much of it.</summary>
    public Colour WaterAt(float x, float y) => At(x, y, static (tone, y) => tone.WaterAt(y));

    /// <summary>The light of all that shines on the ground of the deep there; alpha says how much of it.</summary>
    public Colour GlowAt(float x) => At(x, 0, static (tone, _) => tone.glow);

    /// <summary>Asked for in every frame: what a part needs is handed to it, because a function that holds on to it would cost memory.</summary>
    private Colour At(float x, float y, Func<Tone, float, Colour> part)
    {
        var i = 1;
        while (i < tones.Count - 1 && x > tones[i].x) i++;
        return Colour.Lerp(part(tones[i - 1], y), part(tones[i], y), Maths.SmoothStep(0, 1, Maths.Between(tones[i - 1].x, tones[i].x, x)));
    }
}
