namespace SharkTide.Outside.partner;

/// <summary>The running application, which hosts the partner's software and knows the screen.</summary>
[Plugin(Plugins.ActivityName)]
public sealed partial class Activity
{
    public bool hasNotchInScreen() => false;
    public int getNotchPixelSize_width() => 0;
    public int getNotchPixelSize_height() => 0;
}
