/*
 * Walks the world from World.Roots down through components and children, and folds what it finds
 * into one 64-bit FNV-1a hash. Now gives the number; Lines takes the same walk as text, so that
 * two runs which disagree can be compared line by line. Both let FieldsOf choose the plain values
 * and OwnObjects the helper objects worth following, and both depend on the order of roots,
 * components and children. Reflection is slow, so its answers are kept by type in two static
 * dictionaries without a lock: call from one thread.
 */
using System.Reflection;
using System.Runtime.InteropServices;

namespace SharkTide.Driver;

/// <summary>One number for all that is in the world: two runs with the same seed and script must agree on it.</summary>
public static class StateHash
{
    /// <summary>
    /// DeclaredOnly, because FieldsOf climbs the base types itself: otherwise an inherited public
    /// field would be found once more at each level.
    /// </summary>
    private const BindingFlags Own =
        BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly Dictionary<Type, FieldInfo[]> fields = new(), ownObjects = new();

    public static ulong Now()
    {
        // The FNV-1a starting value for 64 bits. The frame count goes in first, so an unchanged
        // world still hashes differently a frame later.
        var hash = 14695981039346656037UL;
        Mix(ref hash, Clock.FrameCount);
        foreach (var root in World.Roots) if (!root.IsTemplate) Mix(ref hash, root);
        return hash;
    }

    /// <summary>All that the hash is made of, one object or component a line: two such texts show where runs part.</summary>
    public static IEnumerable<string> Lines()
    {
        foreach (var root in World.Roots)
        {
            if (root.IsTemplate) continue;
            foreach (var line in Lines(root, "")) yield return line;
        }
    }

    /// <summary>
    /// The path grows on the way down, from "" to "/Reef" to "/Reef/Rock". Values are read only as
    /// the caller enumerates, so the world must stand still until he is done.
    /// </summary>
    private static IEnumerable<string> Lines(Thing thing, string above)
    {
        var path = $"{above}/{thing.Name}";
        yield return $"{path} {thing.Tag} {thing.Layer} {thing.IsActive} "
            + $"{thing.LocalPosition} {thing.LocalRotation} {thing.LocalScale}";
        foreach (var component in thing.Components)
        {
            var name = $"{path}:{component.GetType().Name}";
            yield return $"{name} {Describe(component)}";
            foreach (var kept in OwnObjects(component.GetType()))
            {
                if (kept.GetValue(component) is { } part) yield return $"{name}.{kept.Name} {Describe(part)}";
            }
        }
        foreach (var child in thing.Children) foreach (var line in Lines(child, path)) yield return line;
    }

    private static string Describe(object owner) =>
        string.Join(' ', Array.ConvertAll(FieldsOf(owner.GetType()), field => $"{field.Name}={field.GetValue(owner)}"));

    private static void Mix(ref ulong hash, Thing thing)
    {
        Mix(ref hash, thing.Name);
        Mix(ref hash, thing.Tag);
        // The switch goes in as an int, since a bool in a tuple can leave padding bytes, and the
        // raw memory is hashed.
        Mix(ref hash, (thing.Layer, thing.IsActive ? 1 : 0));
        Mix(ref hash, thing.LocalPosition);
        Mix(ref hash, thing.LocalRotation);
        Mix(ref hash, thing.LocalScale);
        foreach (var component in thing.Components)
        {
            Mix(ref hash, component.GetType().Name);
            MixFields(ref hash, component);
            // Goes one level deep only: what an own object holds in turn is not followed.
            foreach (var kept in OwnObjects(component.GetType())) if (kept.GetValue(component) is { } part) MixFields(ref hash, part);
        }
        foreach (var child in thing.Children) Mix(ref hash, child);
    }

    private static void MixFields(ref ulong hash, object owner)
    {
        foreach (var field in FieldsOf(owner.GetType())) Mix(ref hash, Convert.ToDouble(field.GetValue(owner)));
    }

    /// <summary>The plain objects to which a component leaves part of its state: nobody else holds them.</summary>
    internal static FieldInfo[] OwnObjects(Type type)
    {
        if (ownObjects.TryGetValue(type, out var known)) return known;
        // A field counts if it is readonly and its class is sealed, not public at top level and
        // from the component's own assembly. Fields of base types are not searched.
        return ownObjects[type] = Array.FindAll(type.GetFields(Own), field => field.IsInitOnly && field.FieldType.Assembly == type.Assembly
            && field.FieldType is { IsClass: true, IsSealed: true, IsPublic: false } && !typeof(Living).IsAssignableFrom(field.FieldType));
    }

    /// <summary>The numbers and switches of a component; references are covered by what they point to.</summary>
    private static FieldInfo[] FieldsOf(Type type)
    {
        if (fields.TryGetValue(type, out var known)) return known;
        var found = new List<FieldInfo>();
        for (var t = type; t != null && t != typeof(Component); t = t.BaseType)
        {
            foreach (var field in t.GetFields(Own))
            {
                if (field.FieldType.IsPrimitive && field.FieldType != typeof(char) && !field.FieldType.IsPointer
                    && field.FieldType != typeof(nint) && field.FieldType != typeof(nuint)) found.Add(field);
            }
        }
        return fields[type] = [.. found];
    }

    private static void Mix(ref ulong hash, string text) => Mix(ref hash, MemoryMarshal.AsBytes(text.AsSpan()));

    private static void Mix<T>(ref ulong hash, T value) where T : unmanaged =>
        Mix(ref hash, MemoryMarshal.AsBytes(MemoryMarshal.CreateReadOnlySpan(ref value, 1)));

    private static void Mix(ref ulong hash, ReadOnlySpan<byte> bytes)
    {
        // Xor first, then multiply, which is the FNV-1a order; the product is meant to wrap at 64
        // bits.
        foreach (var b in bytes) hash = (hash ^ b) * 1099511628211UL;
    }
}
