/*
 * Folds the frame count and each root that is no template, with its components and children, into
 * one 64-bit FNV-1a hash. Now starts the walk, Mix descends depth first, and FieldsOf names the
 * fields to read, remembered by type. The order of things and components counts as much as their
 * values.
 */
using System.Reflection;
using System.Runtime.InteropServices;

namespace SharkTide.Driver;

/// <summary>One number for all that is in the world: two runs with the same seed and script must agree on it.</summary>
public static class StateHash
{
    private static readonly Dictionary<Type, FieldInfo[]> fields = new();

    public static ulong Now()
    {
        var hash = 14695981039346656037UL;
        Mix(ref hash, Clock.FrameCount);
        foreach (var root in World.Roots) if (!root.IsTemplate) Mix(ref hash, root);
        return hash;
    }

    private static void Mix(ref ulong hash, Thing thing)
    {
        Mix(ref hash, thing.Name);
        Mix(ref hash, thing.Tag);
        // An int instead of the bool keeps padding bytes out of the tuple, whose raw memory is
        // hashed.
        Mix(ref hash, (thing.Layer, thing.IsActive ? 1 : 0));
        Mix(ref hash, thing.LocalPosition);
        Mix(ref hash, thing.LocalRotation);
        Mix(ref hash, thing.LocalScale);
        foreach (var component in thing.Components)
        {
            // The type's name makes a component count even if it has no field to read.
            Mix(ref hash, component.GetType().Name);
            foreach (var field in FieldsOf(component.GetType())) Mix(ref hash, Convert.ToDouble(field.GetValue(component)));
        }
        foreach (var child in thing.Children) Mix(ref hash, child);
    }

    /// <summary>The numbers and switches of a component; references are covered by what they point to.</summary>
    private static FieldInfo[] FieldsOf(Type type)
    {
        if (fields.TryGetValue(type, out var known)) return known;
        var found = new List<FieldInfo>();
        // Private fields of a base class are not given for the derived one, so each level is asked
        // in turn, up to Component.
        for (var t = type; t != null && t != typeof(Component); t = t.BaseType)
        {
            foreach (var field in t.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
            {
                if (field.FieldType.IsPrimitive && field.FieldType != typeof(char) && !field.FieldType.IsPointer
                    && field.FieldType != typeof(nint) && field.FieldType != typeof(nuint)) found.Add(field);
            }
        }
        return fields[type] = [.. found];
    }

    private static void Mix(ref ulong hash, string text) => Mix(ref hash, MemoryMarshal.AsBytes(text.AsSpan()));

    /// <summary>
    /// Views the value's own memory as bytes; "unmanaged" makes sure that no reference is among
    /// them.
    /// </summary>
    private static void Mix<T>(ref ulong hash, T value) where T : unmanaged =>
        Mix(ref hash, MemoryMarshal.AsBytes(MemoryMarshal.CreateReadOnlySpan(ref value, 1)));

    private static void Mix(ref ulong hash, ReadOnlySpan<byte> bytes)
    {
        foreach (var b in bytes) hash = (hash ^ b) * 1099511628211UL;
    }
}
