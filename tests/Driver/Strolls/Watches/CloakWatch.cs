using System.Linq;

namespace SharkTide.Driver;

/// <summary>What a cloak covers it gives back: the skin of the moment, not one of long ago.</summary>
public sealed class CloakWatch : Watch
{
    /// <summary>A colour may be on its way to another one.</summary>
    private const float Alike = 0.25f;

    private static readonly string[] colours = ["_ColorR", "_ColorG", "_ColorB", "_BlendValue", "_Color", "_FresnelColor"];
    private static readonly string[] keywords = ["BLEND_TEXTURES", "COLOUR_MASK", "FRESNEL_ON", "CUT_OUT"];

    private View? skin;
    private (Vector4[] Values, string Words)? before;
    private bool wasCloaked;

    public override void BeginRun() => (skin, before, wasCloaked) = (GameLogic.player!.Thing.GetBelow<SkinnedView>(), null, false);

    public override void Look()
    {
        if (!Moment.IsSwimming || !skin.Alive()) return;
        Expect("A portal hides no half of the shark", !PortalController.IsTravelling || skin.Material!.HasKeyword("CUT_OUT"));
        if (GameLogic.player!.CloakingDev.OrNone() is not { } device) return;
        var isCloaked = device.IsCloaking();
        var now = Read(skin.Material!);
        // Before a portal the skin is made ready to be cut.
        if (wasCloaked && !isCloaked && !PortalController.IsTravelling && before is { } old)
        {
            Count("cloaks taken off");
            var off = old.Values.Zip(now.Values, Vector4.Distance).ToList().FindIndex(static way => way > Alike);
            var change = off >= 0 ? $"{colours[off]} was {old.Values[off]} and is {now.Values[off]}" : $"{old.Words} and {now.Words}";
            if (off >= 0 || old.Words != now.Words) Complain($"A cloak gives back another skin\n{App.sharkStats.currentShark}: {change}");
        }
        before = now;
        wasCloaked = isCloaked;
    }

    private static (Vector4[] Values, string Words) Read(Material skin) =>
        (Array.ConvertAll(colours, skin.GetVector), string.Join(' ', keywords.Where(skin.HasKeyword)) + $" {skin.GetPicture("_MainTex")?.GetHashCode()}");
}
