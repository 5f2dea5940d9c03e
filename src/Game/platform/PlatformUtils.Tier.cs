public sealed partial class PlatformUtils
{
    private const int ProcessorsForHigh = 4, WidthForMedium = 1024, MegabytesOfLow = 512;

    /// <summary>The models of one maker whose tier is known.</summary>
    public sealed class ModelLists
    {
        public string maker = "";
        public List<string> low = [], medium = [], high = [], ultra = [];
    }

    public DeviceType CalculateDeviceType() => CalculateDeviceType(Environment.ProcessorCount,
        GC.GetGCMemoryInfo().TotalAvailableMemoryBytes / MemoryMonitor.BytesPerMegabyte, Display.NativeWidth);

    /// <summary>The tier of this device's maker and model with such hardware.</summary>
    public DeviceType CalculateDeviceType(int processors, long megabytes, int displayWidth)
    {
        // The maker must match exactly, in the capitals that ReadBuild produces. One that is not
        // listed gets empty lists, so the hardware decides.
        var lists = DataFile.Records<ModelLists>("platform/devices.json").Find(static lists => lists.maker == m_manufacturer) ?? new();
        // Has to come before the lists are searched, because it may add this model to one of them.
        if (m_manufacturer == "AMAZON") NoteTelevision(lists);
        if (Holds(lists.ultra)) return DeviceType.ultra;
        // Four processors are enough for high unless the model is listed as medium, which holds it
        // back.
        if (Holds(lists.high) || processors >= ProcessorsForHigh && !Holds(lists.medium)) return DeviceType.high;
        if (Holds(lists.low)) return DeviceType.low;
        // One of the three is enough for medium. A screen 800 wide with exactly 512 megabytes and
        // no listing stays low.
        return displayWidth >= WidthForMedium || Holds(lists.medium) || megabytes > MegabytesOfLow ? DeviceType.medium : DeviceType.low;
    }

    private static bool Holds(List<string> models) => models.Exists(static model => model.Equals(m_model, StringComparison.OrdinalIgnoreCase));

    private void NoteTelevision(ModelLists lists)
    {
        var isTelevision = m_model.Contains("AFT", StringComparison.Ordinal);
        // A name with AFTM also contains AFT, so a stick counts as a television too, but it goes
        // to medium where the others go to high.
        IsAmazonFireStick = m_model.Contains("AFTM", StringComparison.Ordinal);
        if (isTelevision) (IsAmazonFireStick ? lists.medium : lists.high).Add(m_model);
        if (isTelevision || m_model == "BUELLER") IsAmazonConsole = IsConsole = true;
    }
}
