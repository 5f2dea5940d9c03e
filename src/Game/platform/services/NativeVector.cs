/*
 * Wraps a native list so that it can be indexed and enumerated like a .NET collection. Count and
 * the elements are fetched from the library on each use, and a subclass turns each element's
 * handle into its wrapper through Wrap.
 */
namespace KelServices;

/// <summary>A list inside the library. Its elements are views, valid while it lives.</summary>
public abstract class NativeVector<T> : NativeObject, IEnumerable<T> where T : NativeObject
{
    private protected NativeVector() : base(Made("new_Vector")) { }

    public int Count => (int)size();

    /// <summary>
    /// Each access makes a new wrapper, so reading one index twice gives two objects. A pointer of
    /// 0 from the library ends in an InvalidOperationException.
    /// </summary>
    public T this[int index] => Wrap(View("Vector_at", index)!.Value);

    public uint size() => Call<uint>("Vector_size");

    public IEnumerator<T> GetEnumerator() => new Enumerator(this);
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    private protected abstract T Wrap(Handle element);

    /// <summary>Stops as soon as the list's size has changed.</summary>
    private sealed class Enumerator(NativeVector<T> vector) : IEnumerator<T>
    {
        private const string Modified = "Collection modified.";

        private readonly int size = vector.Count;
        private int index = -1;
        private T? current;

        public T Current => index < 0 ? throw new InvalidOperationException("Enumeration not started.")
            : index >= size ? throw new InvalidOperationException("Enumeration finished.")
            : current ?? throw new InvalidOperationException(Modified);

        object IEnumerator.Current => Current;

        public bool MoveNext()
        {
            // With two elements the index goes to 0, then 1, and the third call returns false. A
            // changed size also ends the loop with false, not with an exception.
            current = vector.Count == size && index + 1 < size ? vector[++index] : null;
            return current is not null;
        }

        public void Reset()
        {
            Dispose();
            if (vector.Count != size) throw new InvalidOperationException(Modified);
        }

        public void Dispose() => (index, current) = (-1, null);
    }
}
