namespace SharkTide.Engine;

/// <summary>How the player left his window, as the settings of this computer keep it. The size is the one it has when it fills nothing.</summary>
public readonly record struct WindowShape(int Width, int Height, bool IsMaximised = false, bool IsFull = false)
{
    private const string WidthKey = "Window.Width", HeightKey = "Window.Height", MaximisedKey = "Window.IsMaximised", FullKey = "Window.IsFull";

    private const float ShareOfScreen = 0.8f;

    public static WindowShape Usual => new(1280, 720);

    /// <summary>The player has not chosen one.</summary>
    public bool HasUsualSize => (Width, Height) == (Usual.Width, Usual.Height);

    /// <summary>So many times larger, as all else on this screen is, but some of the screen stays free around it.</summary>
    public WindowShape Scaled(float scale, int screenWidth, int screenHeight)
    {
        var room = ShareOfScreen * MathF.Min((float)screenWidth / Width, (float)screenHeight / Height);
        var times = MathF.Max(1, MathF.Min(scale, room));
        return this with { Width = (int)(Width * times), Height = (int)(Height * times) };
    }

    /// <summary>Smaller than a picture in which anything can be read, or larger than any screen: nobody means that.</summary>
    private bool HasSense => Width is >= 320 and <= 7680 && Height is >= 180 and <= 4320;

    public static WindowShape Read()
    {
        var kept = new WindowShape(Preferences.Number(WidthKey), Preferences.Number(HeightKey));
        return (kept.HasSense ? kept : Usual) with { IsMaximised = Preferences.Number(MaximisedKey) == 1, IsFull = Preferences.Number(FullKey) == 1 };
    }

    public void Write()
    {
        Preferences.Set(WidthKey, Width);
        Preferences.Set(HeightKey, Height);
        Preferences.Set(MaximisedKey, IsMaximised ? 1 : 0);
        Preferences.Set(FullKey, IsFull ? 1 : 0);
        Preferences.Flush();
    }
}
