using System.Linq;

namespace SharkTide.Driver;

/// <summary>What a cloak covers it gives back: the skin of the moment, not one of long ago.</summary>
public sealed class CloakWatch : Watch
{
    private const float Alike = 0.1f;

    private static readonly string[] colours = ["_ColorR", "_ColorG", "_ColorB", "_BlendValue", "_Color", "_FresnelColor"];
    private static readonly string[] keywords = ["BLEND_TEXTURES", "COLOUR_MASK", "FRESNEL_ON", "CUT_OUT"];

    private View? skin;
    private (Vector4[] Values, string Words)? before;
    private bool wasCloaked;

    public override void BeginRun() => (skin, before, wasCloaked) = (GameLogic.player!.Thing.GetBelow<SkinnedView>(), null, false);

    public override void Look()
    {
        if (!Moment.IsSwimming || !skin.Alive() || GameLogic.player!.CloakingDev.OrNone() is not { } device) return;
        var isCloaked = device.IsCloaking();
        if (!isCloaked)
        {
            var now = Read(skin.Material!);
            if (wasCloaked && before is { } old)
            {
                Count("cloaks taken off");
                var off = Array.FindIndex(old.Values, value => Vector4.Distance(value, now.Values[Array.IndexOf(old.Values, value)]) > Alike);
                if (off >= 0 || old.Words != now.Words) Complain($"A cloak gives back another skin\n{App.sharkStats.currentShark}: {(off >= 0 ? $"{colours[off]} was {old.Values[off]} and is {now.Values[off]}" : $"{old.Words} and {now.Words}")}");
            }
            before = now;
        }
        wasCloaked = isCloaked;
    }

    private static (Vector4[] Values, string Words) Read(Material skin) =>
        (Array.ConvertAll(colours, skin.GetVector), string.Join(' ', keywords.Where(skin.HasKeyword)) + $" {skin.GetPicture("_MainTex")?.GetHashCode()}");
}
