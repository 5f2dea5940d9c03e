using System.IO;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace SharkTide.Outside.common;

/// <summary>
/// What a counterpart remembers: a plain class with public fields, as JSON in outside/ of the profile, or in memory when there
/// is none. A damaged file is set aside and the counterpart begins anew.
/// </summary>
public sealed class StateFile<T>(string name) where T : class, new()
{
    private readonly JsonSerializerOptions format = StateFormat.Options;
    private T? state;

    public T Value => state ??= Read();

    /// <summary>
    /// Writes in the background, before any file that is asked for later, also when a full disk has room again: a save of the game builds
    /// upon what it has told its counterparts. The callback comes in a later frame: true when the file is safe. Who asks for it takes back
    /// what is not, so that is not tried again. The fault "unwritable" at "outside/NAME" makes it fail.
    /// </summary>
    public void Save(Action<bool>? done = null)
    {
        var isRefused = Faults.Strikes("outside/" + name, "unwritable");
        if (isRefused || OutsideFolder.File(name) is not { } file)
        {
            if (done != null) Answers.Later(() => done(!isRefused));
            return;
        }
        var bytes = JsonSerializer.SerializeToUtf8Bytes(Value, format);
        void Answer(Exception? fault)
        {
            if (fault != null) Log.Warning($"{file} was not written: {fault.Message}");
            done?.Invoke(fault == null);
        }
        if (done == null) FileWriter.WriteFirst(file, bytes, Answer);
        else FileWriter.Write(file, bytes, Answer);
    }

    private T Read()
    {
        if (OutsideFolder.File(name) is not { } file || !File.Exists(file)) return new T();
        try
        {
            byte[] bytes = [];
            FileWriter.Patiently(() => bytes = File.ReadAllBytes(file));
            return JsonSerializer.Deserialize<T>(bytes, format) ?? new T();
        }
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
