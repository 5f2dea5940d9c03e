using SharkTide.Content.bodies;
using SharkTide.Content.bodies.props;

namespace SharkTide.Content.world.planting;

/// <summary>The pieces of which towers are made. Their stone takes the colour of its region.</summary>
internal sealed class Masonry(Site site) : Gardener(site)
{
    /// <summary>Light wanders about in ice. Lit from outside alone, a tower of it would be one of grey stone.</summary>
    private const float LightWithinIce = 0.3f;

    /// <summary>How much of the stone is encrusted: more than a third would look like camouflage.</summary>
    private const float Coated = 0.16f;

    /// <summary>The stones of a crag are higher than wide.</summary>
    private static readonly Vector4 highStones = new(1.15f, 0.6f, 0, 0);

    public static bool IsCrag(Skyline line) => Props.Is(line.drums[0], Kind.crag);

    public Rock Add(Skyline line, string prop, in Matrix4x4 pose, bool isAfloat = false)
    {
        var rock = new Rock(prop, pose);
        scenery.Add(new(rock.Mesh, Props.IsStone(prop) ? Stone(line, prop, isAfloat) : Bodies.PropLook(prop, Props.IsIce(prop) ? LightWithinIce : 0), pose),
            new(IsAfloat: isAfloat));
        return rock;
    }

    private Material Stone(Skyline line, string prop, bool isAfloat)
    {
        var tone = land.Map.OnStone(line.tone * line.light);
        // What juts out of them is of the same stone. Terraces lie level, and have sand.
        var isSteep = prop == line.ledge || Array.IndexOf(line.drums, prop) >= 0;
        var name = $"{tone} {line.left} {line.right} {string.Concat(line.coats)} {isSteep} {isAfloat}";
        return IsCrag(line) ? Bodies.Once("crag " + name, () => Toned().Set("_Stones", highStones)) : Bodies.Once("stone " + name, Toned);
        Material Toned()
        {
            var stone = Bodies.Stone.OwnCopy().Set("_Color", tone).Set("_Left", line.left).Set("_Right", line.right)
                .Set("_Afloat", isAfloat ? 1 : 0).Keyword("STEEP", isSteep);
            return line.coats is [var thin, var thick] ? stone.Set("_Coat", thin with { A = Coated }).Set("_Thick", thick) : stone;
        }
    }
}
