/*
 * Splits the text of a rule into comparison and threshold with Resolve, and applies it to a
 * measurement with Validate. A text whose signs are not one of the six known comparisons still
 * gives a rule, of type Unknown, and Validate passes no value for it.
 */
using System.Globalization;
using Operator = ZELK.Ads.Segmentation.AdSegmentationOperatorType;

namespace ZELK.Ads.Segmentation;

/// <summary>Reads and applies rules such as "!=0".</summary>
public static class AdSegmentationOperator
{
    /// <summary>The signs must come first. A number that cannot be read is 0; no text at all gives none.</summary>
    public static AdSegmentationOperatorInfo? Resolve(string? text)
    {
        if (text == null)
        {
            ZELKLogger.LogError("Cannot create dimension from a rule without a text");
            return null;
        }
        // For ">=12" the signs become ">=", and at the 1 the number becomes the text from position
        // 2 on, "12"; the 2 only sets the same again.
        var (signs, number) = ("", "");
        foreach (var character in text)
        {
            if (character is '!' or '<' or '=' or '>') signs += character;
            else number = text[signs.Length..];
        }
        var value = int.TryParse(number, NumberStyles.Any, CultureInfo.InvariantCulture, out var read) ? read : 0;
        return new AdSegmentationOperatorInfo { type = OperatorTypeFromString(signs), value = value };
    }

    /// <summary>
    /// The whole run of signs must match: "==" and "=&lt;" are Unknown, as is a rule with no sign
    /// such as "5".
    /// </summary>
    public static Operator OperatorTypeFromString(string text) => text switch
    {
        "=" => Operator.Equals,
        "!=" => Operator.NotEqual,
        "<" => Operator.Less,
        ">" => Operator.More,
        "<=" => Operator.LessOrEqual,
        ">=" => Operator.MoreOrEqual,
        _ => Operator.Unknown,
    };

    /// <summary>The player's value against a threshold.</summary>
    public static bool Validate(Operator type, int valueA, int valueB) => type switch
    {
        Operator.Equals => valueA == valueB,
        Operator.NotEqual => valueA != valueB,
        Operator.Less => valueA < valueB,
        Operator.More => valueA > valueB,
        Operator.LessOrEqual => valueA <= valueB,
        Operator.MoreOrEqual => valueA >= valueB,
        _ => false,
    };
}
