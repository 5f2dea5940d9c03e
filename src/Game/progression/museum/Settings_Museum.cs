/// <summary>The kinds of creatures that the museum counts.</summary>
[Record]
public sealed class Settings_Museum
{
    public MuseumManager.MuseumFish[] mItems = [];

    public static Settings_Museum Load() => new() { mItems = [.. DataFile.Records<MuseumManager.MuseumFish>("missions/museum.json")] };
}
