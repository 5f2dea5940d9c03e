/*
 * Holds a range that JSON gives as a number or a pair, and blends between its ends by a share that
 * the caller draws.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace SharkTide.Engine;

/// <summary>A number that is drawn anew for every particle, from Low to High. In data a number, or [low, high].</summary>
[JsonConverter(typeof(SpreadReader))]
public readonly record struct Spread(float Low, float High)
{
    public static implicit operator Spread(float value) => new(value, value);
    public static implicit operator Spread((float low, float high) v) => new(v.low, v.high);

    /// <summary>
    /// Not clamped: from 2 to 6, a share of 0.25 gives 3, and 1.5 gives 8.
    /// </summary>
    internal float At(float share) => Low + (High - Low) * share;
}

internal sealed class SpreadReader : JsonConverter<Spread>
{
    public override Spread Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
    {
        // The implicit conversion makes 3 into (3, 3), so every finite share yields 3.
        if (reader.TokenType == JsonTokenType.Number) return reader.GetSingle();
        var numbers = JsonSerializer.Deserialize<float[]>(ref reader, options);
        return numbers is { Length: 2 } ? new Spread(numbers[0], numbers[1])
            : throw new JsonException("A number or [low, high] is wanted");
    }

    /// <summary>
    /// A single number comes out as a pair too, [3, 3], which Read takes back as the same value.
    /// </summary>
    public override void Write(Utf8JsonWriter writer, Spread value, JsonSerializerOptions options) =>
        JsonSerializer.Serialize(writer, new[] { value.Low, value.High }, options);
}
