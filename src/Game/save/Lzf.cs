/*
 * Packs bytes into one block and unpacks them again, keeping no content between calls. Compress
 * walks the input with a table of the last place noted for each hash of three bytes, and writes
 * the pending plain bytes before each reference, so the output keeps the order of the input.
 * Decompress follows the control bytes and copies references from its own output, up to the
 * caller's limit.
 */
using System.Buffers;
using System.IO;

/// <summary>
/// LZF blocks: runs of up to 32 plain bytes, and references to up to 264 bytes that came at most 8192 bytes earlier.
/// A block does not say how long its content is.
/// </summary>
public static class Lzf
{
    private const int HashBits = 14, MostLiterals = 32, MostBack = 1 << 13, LeastMatch = 3, MostMatch = 264, ShortMatch = 8;

    /// <summary>Bytes that do not repeat grow by one in 32.</summary>
    public static byte[] Compress(ReadOnlySpan<byte> input)
    {
        var places = ArrayPool<int>.Shared.Rent(1 << HashBits);
        // Room for the worst case, all plain: 33 bytes need two control bytes, 35 in all, and 33 +
        // 33 / 32 + 1 is 35.
        var output = ArrayPool<byte>.Shared.Rent(input.Length + input.Length / MostLiterals + 1);
        // A rented array holds old values; -1 marks a hash not yet seen, as 0 is a real place.
        Array.Fill(places, -1);
        try { return output.AsSpan(0, Compress(input, output, places)).ToArray(); }
        finally
        {
            ArrayPool<int>.Shared.Return(places);
            ArrayPool<byte>.Shared.Return(output);
        }
    }

    private static int Compress(ReadOnlySpan<byte> input, byte[] output, int[] places)
    {
        int at = 0, plainFrom = 0, length = 0;
        while (at + LeastMatch <= input.Length)
        {
            ref var place = ref places[Hash(input[at], input[at + 1], input[at + 2])];
            var before = place;
            place = at;
            // Different bytes can share a hash, so the three bytes themselves are compared.
            var isMatch = before >= 0 && at - before <= MostBack && input.Slice(before, LeastMatch).SequenceEqual(input.Slice(at, LeastMatch));
            if (!isMatch) { at++; continue; }
            WritePlain(input[plainFrom..at], output, ref length);
            var longest = Math.Min(MostMatch, input.Length - at);
            var size = LeastMatch + input.Slice(at + LeastMatch, longest - LeastMatch).CommonPrefixLength(input[(before + LeastMatch)..]);
            WriteMatch(size - 2, at - before - 1, output, ref length);
            // Places inside the match are not noted in the table: a later match may be missed, but
            // the block stays correct.
            plainFrom = at += size;
        }
        WritePlain(input[plainFrom..], output, ref length);
        return length;
    }

    private static int Hash(byte a, byte b, byte c) => (int)((uint)(a << 16 | b << 8 | c) * 2654435761u >> (32 - HashBits));

    private static void WritePlain(ReadOnlySpan<byte> bytes, byte[] output, ref int length)
    {
        while (bytes.Length > 0)
        {
            var run = Math.Min(bytes.Length, MostLiterals);
            output[length++] = (byte)(run - 1);
            bytes[..run].CopyTo(output.AsSpan(length));
            length += run;
            bytes = bytes[run..];
        }
    }

    private static void WriteMatch(int size, int back, byte[] output, ref int length)
    {
        // The size arrives less 2 and is at least 1, so the control byte is at least 32 and cannot
        // be taken for a plain run. Five equal bytes become 0, the byte, 64, 0: one plain, then
        // four from one back. A match of 264 arrives as 262 and needs the extra byte, 255.
        output[length++] = (byte)(Math.Min(size, ShortMatch - 1) << 5 | back >> 8);
        if (size >= ShortMatch - 1) output[length++] = (byte)(size - (ShortMatch - 1));
        output[length++] = (byte)back;
    }

    /// <summary>Throws <see cref="InvalidDataException"/> for a damaged block, and for one that grows beyond the limit.</summary>
    public static byte[] Decompress(ReadOnlySpan<byte> input, int most)
    {
        var output = new byte[Math.Min(most, Math.Max(256, input.Length * 4))];
        int at = 0, length = 0;
        byte Next(ReadOnlySpan<byte> bytes) => at < bytes.Length ? bytes[at++] : throw new InvalidDataException("The block ends too early");
        while (at < input.Length)
        {
            var control = input[at++];
            var isPlain = control < MostLiterals;
            var size = isPlain ? control + 1 : control >> 5;
            // The extra length byte stands before the low byte of the distance, so these two reads
            // must keep their order.
            if (size == ShortMatch - 1 && !isPlain) size += Next(input);
            var from = isPlain ? 0 : length - ((control & 31) << 8 | Next(input)) - 1;
            if (!isPlain) size += 2;
            if (from < 0 || isPlain && size > input.Length - at) throw new InvalidDataException("The block refers to what is not there");
            if (length + size > output.Length) Grow(ref output, length + size, most);
            if (isPlain) input.Slice(at, size).CopyTo(output.AsSpan(length));
            // Byte by byte: a reference may reach into what it writes.
            else for (var i = 0; i < size; i++) output[length + i] = output[from + i];
            if (isPlain) at += size;
            length += size;
        }
        return output[..length];
    }

    private static void Grow(ref byte[] output, int least, int most)
    {
        if (least > most) throw new InvalidDataException($"The block holds more than {most} bytes");
        // Doubling spares a copy for each small step, and is done in long so that it cannot
        // overflow.
        Array.Resize(ref output, (int)Math.Min(most, Math.Max(least, output.Length * 2L)));
    }
}
