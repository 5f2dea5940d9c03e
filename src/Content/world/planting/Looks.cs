using SharkTide.Content.bodies;
using SharkTide.Content.bodies.props;

namespace SharkTide.Content.world.planting;

/// <summary>What props are made of in one area: stone is as bright as the ground there, and all is darker in a cave.</summary>
internal sealed class Looks(AreaMap map)
{
    /// <summary>What people lost has hardly any light of its own, or barrels among shining plants would shine as well.</summary>
    private const float LightOfLost = 0.12f;

    private static readonly Colour lampLight = Colour.Hex("FFE0B0") * 2.4f, shimmer = Colour.Hex("6080FF") * 2, shadeOfCave = new(0.5f, 0.5f, 0.68f),
        shadeOfLair = new(0.72f, 0.72f, 0.86f), hillInCave = new(0.9f, 0.9f, 1.05f);

    public Material Of(string prop, float glow, Setting setting) =>
        setting.IsInCave && !prop.Ends(Props.Lights) && !Props.Is(prop, Kind.lamp) ? InCave(prop, glow) : Outside(prop, glow, setting.IsAfloat);

    /// <summary>Where stone floats its weed rises with the surface. A statue keeps its colours.</summary>
    private Material Outside(string prop, float glow, bool isAfloat)
    {
        if (Props.Is(prop, Kind.lost)) glow = MathF.Min(glow, LightOfLost);
        if (Props.MatterOf(prop) != Props.Matter.stone) return Bodies.PropLook(prop, glow);
        // Lamps and all that shines around them light what was built; boulders stay dark.
        if (glow > 0 && !isAfloat && map.light == 1 && !Props.Is(prop, Kind.boulder))
        {
            return Bodies.Once(FormattableString.Invariant($"lit stone {glow}"),
                () => Bodies.Stone.OwnCopy().Set("_Left", lampLight * glow).Set("_Right", shimmer * glow));
        }
        var usual = Bodies.PropLook(prop, glow);
        if (!isAfloat && map.light == 1) return usual;
        var tone = map.OnStone(Colour.White);
        return Bodies.Once(FormattableString.Invariant($"stone {glow} {isAfloat} {tone}"),
            () => usual.OwnCopy().Set("_Afloat", isAfloat ? 1 : 0).Set("_Color", tone));
    }

    public Material InCave(string prop, float glow) => Props.Is(prop, Kind.dripstone) ? Dripstone
        : Bodies.Once(FormattableString.Invariant($"{prop} {glow} in a cave of {map.name}"), () => Outside(prop, glow, isAfloat: false).OwnCopy()
            .Set("_Color", map.isClosed ? shadeOfLair : Props.Is(prop, Kind.hill) ? hillInCave : shadeOfCave));

    /// <summary>It is of the rock from which it has grown, and has the light of that.</summary>
    private static Material Dripstone => Bodies.Once("dripstone", static () => Bodies.Stone.OwnCopy()
        .Set("_Stones", new Vector4(2.4f, 2.4f, 0, 0)).Set("_Left", Colour.Hex("40C8D8") * 0.2f).Set("_Right", Colour.Hex("6C68EC") * 0.22f));

    /// <summary>Light wanders about in ice. Lit from outside alone, a tower of it would be one of grey stone.</summary>
    private const float LightWithinIce = 0.3f;

    /// <summary>How much of the stone of a tower is encrusted: more than a third would look like camouflage.</summary>
    private const float Coated = 0.16f;

    /// <summary>The stones of a crag are higher than wide.</summary>
    private static readonly Vector4 highStones = new(1.15f, 0.6f, 0, 0);

    /// <summary>The pieces of which towers are made. Their stone takes the colour of its region.</summary>
    public Material Of(Skyline line, string prop, bool isAfloat)
    {
        if (!Props.IsStone(prop)) return Bodies.PropLook(prop, Props.IsIce(prop) ? LightWithinIce : 0);
        var tone = map.OnStone(line.tone * line.light);
        // What juts out of them is of the same stone. Terraces lie level, and have sand.
        var isSteep = prop == line.ledge || Array.IndexOf(line.drums, prop) >= 0;
        return Bodies.Once($"tower {line.IsCrag} {tone} {line.left} {line.right} {string.Concat(line.coats)} {isSteep} {isAfloat}", () =>
        {
            var stone = Bodies.Stone.OwnCopy().Set("_Color", tone).Set("_Left", line.left).Set("_Right", line.right)
                .Set("_Afloat", isAfloat ? 1 : 0).Keyword("STEEP", isSteep);
            if (line.IsCrag) stone.Set("_Stones", highStones);
            return line.coats is [var thin, var thick] ? stone.Set("_Coat", thin with { A = Coated }).Set("_Thick", thick) : stone;
        });
    }
}
