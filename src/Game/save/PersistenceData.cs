using System.Globalization;

/// <summary>One save in memory: a tree of values, and what the header of its file tells about it.</summary>
public sealed partial class PersistenceData(string userId)
{
    /// <summary>The only form of files that is read and written.</summary>
    public const int FormatVersion = 1;

    public enum EState
    {
        /// <summary>There was no file, or nothing in it.</summary>
        Empty,
        Valid,

        /// <summary>A newer version of the game wrote it.</summary>
        NewerVersion,
        Corrupted,

        /// <summary>Its file has another form.</summary>
        VersionMismatch,
    }

    public enum ELoadedFrom { none, localBase, localTemp, localBackup, cloud }

    private const string VersionKey = "version", SavesCountKey = "LocalSavesCount";

    private readonly NestedDictionary mPersistentData = new();

    public ELoadedFrom mLoadedFrom;

    /// <summary>How the last reading went.</summary>
    public EState State { get; set; }

    /// <summary>The owner. The name of the file and its key follow from this.</summary>
    public string UserID { get; set; } = userId;

    /// <summary>One number for all progress, to compare saves by.</summary>
    public uint Progress { get; set; }

    /// <summary>Unix seconds at which the file was written that this save was read from.</summary>
    public int Timestamp { get; private set; }

    /// <summary>The same, or the time of the last writing since.</summary>
    public int TimestampOfLastSave { get; private set; }

    public string DeviceName { get; private set; } = "";

    /// <summary>The checksum of what was read: two files with the same one hold the same progress.</summary>
    public string ContentHash { get; private set; } = "";

    public DateTime LocalModifiedTime =>
        TimeZoneInfo.ConvertTimeFromUtc(DateTime.UnixEpoch.AddSeconds(TimestampOfLastSave), Clock.Source.Zone);

    public uint LocalSavesCount
    {
        get => GameDataUtils.GetValue(Top, SavesCountKey, 0u);
        set => Top[SavesCountKey] = value;
    }

    /// <summary>The game that wrote it.</summary>
    public string Version
    {
        get => Top.TryGetValue(VersionKey, out object? version) ? Convert.ToString(version, CultureInfo.InvariantCulture) ?? "" : "0.0.0";
        set => Top[VersionKey] = value;
    }

    private ValueMap Top => mPersistentData.Data;

    /// <summary>So many entries cannot be a count of anything in here.</summary>
    public int KeyCount => Top.Count;

    /// <summary>
    /// The value at a path such as "BizLogic.numHighscoreAchieved"; null when it is not there. Writing makes the nodes on the way.
    /// </summary>
    public object? this[string path]
    {
        get => mPersistentData[path];
        set
        {
            try
            {
                if (path == VersionKey) throw new ArgumentException("version is a reserved key! Please use something different!");
                mPersistentData[path] = value;
            }
            catch (Exception e)
            {
                throw new InvalidOperationException($"Exception caught while trying to set key '{path}' - {e.Message}", e);
            }
        }
    }

    public void UpdateUserIdAndKey(string newUserID) => UserID = newUserID;
    public void MarkAsCorrupt() => State = EState.Corrupted;

    /// <summary>Forgets the values, but not what the header told.</summary>
    public void Reset() => mPersistentData.Data = [];

    /// <summary>Nodes are copied, down to the last; all other values are shared.</summary>
    public static ValueMap CloneDictionary(ValueMap dictionary)
    {
        var copy = new ValueMap(dictionary.Count);
        foreach (var (key, value) in dictionary) copy[key] = value is ValueMap node ? CloneDictionary(node) : value;
        return copy;
    }
}
