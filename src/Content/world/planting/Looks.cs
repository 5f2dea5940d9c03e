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
        setting.IsInCave && !prop.Ends(Props.Lights) && !prop.Begins("hanging-fruits") ? InCave(prop, glow) : Outside(prop, glow, setting.IsAfloat);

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
            .Set("_Color", map.isClosed ? shadeOfLair : prop == "knoll" ? hillInCave : shadeOfCave));

    /// <summary>It is of the rock from which it has grown, and has the light of that.</summary>
    private static Material Dripstone => Bodies.Once("dripstone", static () => Bodies.Stone.OwnCopy()
        .Set("_Stones", new Vector4(2.4f, 2.4f, 0, 0)).Set("_Left", Colour.Hex("40C8D8") * 0.2f).Set("_Right", Colour.Hex("6C68EC") * 0.22f));
}
