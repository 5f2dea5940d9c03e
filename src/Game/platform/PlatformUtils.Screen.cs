/*
 * Works out how many pixels the game keeps free at the edges for round corners or a cutout. The
 * first question about the margins starts the calculation, since a null mMargins means that it has
 * not run; later ones share the stored result. A new ratio from the remote configuration makes it
 * run again.
 */
using System.Globalization;

public sealed partial class PlatformUtils
{
    private const float RoundCornerShare = 0.023f;

    /// <summary>Round corners or a notch take a part of the screen.</summary>
    public static bool HasMargins
    {
        get
        {
            if (mMargins == null) SetRoundedScreenCornerFlag();
            return mHasMargins;
        }
        set => mHasMargins = value;
    }

    /// <summary>In pixels.</summary>
    public static short[] GetMarginOffsets_LeftRightTopBottom()
    {
        if (mMargins == null) SetRoundedScreenCornerFlag();
        return mMargins!;
    }

    public static void SetRoundedScreenCornerFlag() => SetRoundedScreenCornerFlagZELK();

    public static void SetRoundedScreenCornerFlagZELK()
    {
        var (width, height) = Display.Size;
        // Set before the early return, so a screen without margins has four zeros and not null.
        mMargins = [0, 0, 0, 0];
        mHasMargins = (float)width / height >= MIN_ASPECT_RATIO_TO_SUPPORT_ROUND_CORNERS || ZELKNativeBinding.HasCutout();
        if (!mHasMargins) return;
        mMargins = ZELKNativeBinding.GetCutoutOffsets_LeftRightTopBottom();
        var corner = (short)(Math.Max(width, height) * RoundCornerShare);
        // Both sides get the largest of the three values. At 2400 by 1080 the corner is 55, so
        // cutouts of 80 and 0 make both sides 80.
        mMargins[0] = mMargins[1] = Math.Max(corner, Math.Max(mMargins[0], mMargins[1]));
    }

    public static void LoadRemoteConfiguration(RemoteConfigManager provider)
    {
        var text = provider.GetVariableString("PlatformUtils.MinScreenRatioForRoundCorners", "");
        // A missing or unreadable value leaves the present ratio in force.
        if (!float.TryParse(text, NumberStyles.Any, CultureInfo.InvariantCulture, out var ratio)) return;
        if (ratio == MIN_ASPECT_RATIO_TO_SUPPORT_ROUND_CORNERS) return;
        MIN_ASPECT_RATIO_TO_SUPPORT_ROUND_CORNERS = ratio;
        SetRoundedScreenCornerFlag();
    }
}
