namespace SharkTide.Outside.phone;

/// <summary>What the phone says of itself. Its ids are random for each profile, and nothing in them comes from the hardware.</summary>
[Plugin("android.os.Build"), Plugin("android.os.Build$VERSION")]
public sealed class Device
{
    private readonly StateFile<Dictionary<string, string>> ids = new("device.json");

    public string MANUFACTURER { get; set; } = "Desktop";
    public string MODEL { get; set; } = "Computer";
    public string DEVICE => "Local";
    public string PRODUCT => "shark-tide";
    public string RELEASE => Environment.OSVersion.Version.ToString(2);
    public int SDK_INT { get; set; } = 34;

    /// <summary>32 hexadecimal digits, the same for this purpose from now on.</summary>
    public string IdFor(string purpose)
    {
        if (ids.Value.GetValueOrDefault(purpose) is { Length: 32 } known) return known;
        ids.Value[purpose] = Dice.NewId().ToString("N");
        ids.Save();
        return ids.Value[purpose];
    }
}
