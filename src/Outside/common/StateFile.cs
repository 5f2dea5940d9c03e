using System.IO;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace SharkTide.Outside.common;

/// <summary>
/// What a counterpart remembers: a plain class with public fields, as JSON in outside/ of the profile, or in memory when there
/// is none. A damaged file is set aside and the counterpart begins anew. What a full disk refuses is written when there is room again:
/// no counterpart forgets because the player's disk was full for a while.
/// </summary>
public sealed class StateFile<T>(string name) where T : class, new()
{
    private const int FramesUntilAgain = 60;

    private readonly JsonSerializerOptions format = StateFormat.Options;
    private T? state;
    private bool isBehind;

    public T Value => state ??= Read();

    /// <summary>
    /// Writes in the background, before any file that is asked for later. The callback comes in a later frame: true when the
    /// file is safe. The fault "unwritable" at "outside/NAME" makes it fail.
    /// </summary>
    public void Save(Action<bool>? done = null)
    {
        var isRefused = Faults.Strikes("outside/" + name, "unwritable");
        if (isRefused || OutsideFolder.File(name) is not { } file)
        {
            if (done != null) Answers.Later(() => done(!isRefused));
            return;
        }
        FileWriter.Write(file, JsonSerializer.SerializeToUtf8Bytes(Value, format), fault =>
        {
            if (fault != null && !isBehind)
            {
                Log.Warning($"{file} was not written: {fault.Message}");
                Answers.Later(CatchUp, FramesUntilAgain);
            }
            isBehind = fault != null;
            done?.Invoke(fault == null);
        });
    }

    private void CatchUp()
    {
        if (!isBehind) return;
        isBehind = false;
        Save();
    }

    private T Read()
    {
        if (OutsideFolder.File(name) is not { } file || !File.Exists(file)) return new T();
        try { return JsonSerializer.Deserialize<T>(File.ReadAllBytes(file), format) ?? new T(); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or JsonException)
        {
            Log.Error($"{file} is damaged, and its counterpart begins anew: {e.Message}");
            FileWriter.Do(() => File.Move(file, file + ".damaged", overwrite: true));
            return new T();
        }
    }
}

file static class StateFormat
{
    public static readonly JsonSerializerOptions Options = new()
    {
        IncludeFields = true,
        WriteIndented = true,
        RespectNullableAnnotations = true,
        PropertyNamingPolicy = JsonNamingPolicy.CamelCase,
        Encoder = System.Text.Encodings.Web.JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        Converters = { new JsonStringEnumConverter() },
    };
}
