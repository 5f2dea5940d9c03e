/*
 * Turns a save into the bytes of a file and back: version, then header, then the compressed and
 * encrypted text. Export builds the payload first, because the header carries its length and
 * checksum. Import checks header, length and checksum before it decrypts, and then replaces the
 * tree of values. Both leave their outcome in State.
 */
using System.Buffers;
using System.IO;
using System.Text;

/// <summary>Whole files to and from bytes.</summary>
public sealed partial class PersistenceData
{
    // The text is large and written again and again.
    private readonly ArrayBufferWriter<byte> text = new();

    public string ExportToJSON() => Encoding.UTF8.GetString(WriteText());

    public override string ToString() => ExportToJSON();

    /// <summary>
    /// The span looks into the shared buffer, so it holds good only until the next call, which
    /// writes over it.
    /// </summary>
    private ReadOnlySpan<byte> WriteText()
    {
        text.ResetWrittenCount();
        SaveText.Write(text, Top);
        return text.WrittenSpan;
    }

    /// <summary>The bytes of a file; with fresh metadata it tells this device and this moment.</summary>
    public byte[] ExportToBinay(bool updateMetaData)
    {
        if (updateMetaData)
        {
            DeviceName = Environment.MachineName is "<unknown>" or "" ? ZELKNativeBinding.DeviceModel : Environment.MachineName;
            // Set before the header is built, which carries it; Timestamp keeps the time of the
            // file that was read.
            TimestampOfLastSave = (int)Clock.UnixNow;
        }
        var payload = PersistenceUtils.CompressAndEncrypt(UserID, WriteText());
        var header = PersistenceUtils.SerializeHeader(TimestampOfLastSave, Progress, DeviceName, PersistenceUtils.CalculateMD5Hash(payload), payload.Length);
        State = EState.Valid;
        return [.. PersistenceUtils.SerializeVersion(FormatVersion), .. header, .. payload];
    }

    /// <summary>Fills this save from the bytes of a file. It never throws: damage ends in a state.</summary>
    public EState ImportFromBinay(byte[]? bytes)
    {
        State = EState.Empty;
        if (bytes is not { Length: > 0 }) return State;
        try { State = Import(bytes); }
        catch (Exception e)
        {
            ZELK.ZELKLogger.LogWarn("Exception while importing persistence binary file");
            ZELK.ZELKLogger.LogWarn(e.Message);
            State = EState.Corrupted;
        }
        return State;
    }

    private EState Import(byte[] bytes)
    {
        using var stream = new MemoryStream(bytes);
        var format = PersistenceUtils.DeserializeVersion(stream);
        // The form is judged only after the file proves whole: a damaged one ends as Corrupted
        // whatever its number says, and one with VersionMismatch already has its ContentHash,
        // which Choose compares.
        if (!IsValidFile(stream, out var payload))
        {
            ZELK.ZELKLogger.LogError("PersistenceData :: File Corrupted!");
            return EState.Corrupted;
        }
        if (format != FormatVersion)
        {
            ZELK.ZELKLogger.LogError("PersistenceData :: Version mismatch! No backwards compatibility support yet!");
            return EState.VersionMismatch;
        }
        if (SaveText.Read(Encoding.UTF8.GetString(PersistenceUtils.DecryptAndDecompress(UserID, payload))) is not { } node) return EState.Corrupted;
        mPersistentData.Data = node;
        // Version is read from the tree, so the new node must be in place by now. A save from a
        // newer game is filled too, and only marked.
        var isNewer = ZELK.ZELKUtilities.CompareBundleVersions(Version, ZELKNativeBinding.GetBundleVersion()) > 0;
        return isNewer ? EState.NewerVersion : EState.Valid;
    }

    /// <summary>Reads what follows the version, and tells whether it is whole.</summary>
    public bool IsValidFile(Stream stream, [NotNullWhen(true)] out byte[]? content)
    {
        content = null;
        if (!PersistenceUtils.DeserializeHeader(stream, out _, out var time, out var progress, out var device, out var hash, out var length))
        {
            ZELK.ZELKLogger.LogError("PersistenceData :: Invalid header detected!");
            return false;
        }
        // The header's values stay in this save even if the content fails below.
        Timestamp = TimestampOfLastSave = time;
        (Progress, DeviceName) = (progress, device);
        var left = stream.Length - stream.Position;
        // Too few bytes fail here; bytes beyond the stated length are not looked at.
        if (left < length)
        {
            ZELK.ZELKLogger.LogError($"PersistenceData :: Content length different to expected (Got {left} expected {length})");
            return false;
        }
        var bytes = new byte[length];
        stream.ReadExactly(bytes);
        var expected = PersistenceUtils.CalculateMD5Hash(bytes);
        if (hash != expected)
        {
            ZELK.ZELKLogger.LogError($"PersistenceData :: MD5 Checksum Failed (Got {hash} expected {expected})");
            return false;
        }
        // Set only when the checks have passed, so after a failure it still holds what it held
        // before.
        ContentHash = hash;
        content = bytes;
        return true;
    }
}
