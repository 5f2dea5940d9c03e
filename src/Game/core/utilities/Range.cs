/*
 * Keeps two bounds and places numbers between them, measures them against the bounds or holds them
 * inside. Set stores the bounds unsorted: with min above max, distance stays positive but Contains
 * is false for any number. The operators return a new range and leave their operand unchanged.
 */
namespace ZELK;

/// <summary>An interval of numbers.</summary>
[Record]
public class Range
{
    public float min, max;

    public Range() : this(0, 1) { }
    public Range(float _min, float _max) => Set(_min, _max);

    public void Set(float _min, float _max) => (min, max) = (_min, _max);

    public float distance => MathF.Abs(max - min);
    public float center => Lerp(0.5f);

    public float Lerp(float _delta) => Maths.Lerp(min, max, _delta);
    public float InverseLerp(float _value) => Maths.Between(min, max, _value);
    public float Clamp(float _value) => _value < min ? min : _value > max ? max : _value;
    public bool Contains(float _value) => min <= _value && _value <= max;
    public float GetRandom() => Dice.Between(min, max);

    public override string ToString() => $"[{min} - {max}]";

    public static Range operator +(Range r, float f) => new(r.min + f, r.max + f);
    public static Range operator *(Range r, float f) => new(r.min * f, r.max * f);
}
