/*
 * Reads back the telemetry's log, one JSON object to a line, so that tests can compare the names
 * and data of events; each call parses the whole file again.
 */
using System.IO;
using System.Linq;

namespace SharkTide.GameTests;

/// <summary>What the telemetry has written into this test's profile.</summary>
public static class TelemetryFile
{
    public sealed record Told(string Name, ValueMap Data)
    {
        /// <summary>The values of these keys, joined by spaces.</summary>
        public string Of(params string[] keys) => string.Join(' ', keys.Select(key => Data[key]));

        /// <summary>
        /// Single quotes spare the expected texts their escapes, as in first {'n':1}.
        /// </summary>
        public override string ToString() => $"{Name} {Json.Write(Data).Replace('"', '\'')}";
    }

    public static string Path => Preferences.InUserFolder("outside/telemetry.jsonl")!;

    public static List<Told> Events()
    {
        // Pending writes must reach the disk first, or the newest events would be missing.
        FileWriter.Finish();
        return File.Exists(Path)
            ? [.. File.ReadLines(Path).Select(Json.ReadObject).Select(static line => new Told((string)line["name"]!, (ValueMap)line["data"]!))]
            : [];
    }

    public static List<Told> Events(string name) => Events().FindAll(told => told.Name == name);

    public static string Names() => string.Join(' ', Events().Select(static told => told.Name));
}
