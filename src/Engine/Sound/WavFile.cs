/*
 * Streams 16-bit samples to disk behind a blank header, which can only be filled in at disposal,
 * when the data size is known. Write converts floats and Save converts a finished sound's shorts;
 * both hand their bytes to Append. Append and Dispose share one lock, so a block is never written
 * into a file that is being closed, and data arriving after disposal is dropped.
 */
using System.Buffers.Binary;
using System.IO;
using SharkTide.Engine.Synthesis;

namespace SharkTide.Engine;

/// <summary>A WAV file of 16 bits that grows while sound is written to it; complete once disposed.</summary>
public sealed class WavFile : IDisposable
{
    private const int HeaderBytes = 44;

    private readonly System.Threading.Lock gate = new();
    private readonly FileStream file;
    private readonly int channels, rate;
    /// <summary>
    /// Kept between calls to Write and only ever grown, so it may be longer than the current block.
    /// It is filled outside the lock: one thread at a time may call Write.
    /// </summary>
    private byte[] bytes = [];
    private bool isClosed;

    public WavFile(string path, int channels = 2, int rate = Wave.StandardRate)
    {
        (this.channels, this.rate) = (channels, rate);
        file = File.Create(path);
        // Reserves the header's place, so that samples start at byte 44 and Dispose can overwrite
        // it without moving them.
        file.Write(new byte[HeaderBytes]);
    }

    /// <summary>Saves a finished sound.</summary>
    public static void Save(string path, SampleData sound)
    {
        using var wav = new WavFile(path, sound.Channels, sound.Rate);
        wav.Append(ToBytes(sound.Values));
    }

    public void Write(ReadOnlySpan<float> samples)
    {
        if (bytes.Length < samples.Length * 2) bytes = new byte[samples.Length * 2];
        for (var i = 0; i < samples.Length; i++)
        {
            // Clamping comes first, as louder samples would not fit a short: 1.5 becomes 32767, -1
            // becomes -32767, 0.5 becomes 16383.
            BinaryPrimitives.WriteInt16LittleEndian(bytes.AsSpan(i * 2), (short)(Math.Clamp(samples[i], -1, 1) * short.MaxValue));
        }
        Append(bytes.AsSpan(0, samples.Length * 2));
    }

    public void Dispose()
    {
        lock (gate)
        {
            if (isClosed) return;
            isClosed = true;
            file.Position = 0;
            file.Write(Header((int)(file.Length - HeaderBytes)));
            file.Dispose();
        }
    }

    private void Append(ReadOnlySpan<byte> data)
    {
        lock (gate) if (!isClosed) file.Write(data);
    }

    private static byte[] ToBytes(short[] values)
    {
        var data = new byte[values.Length * 2];
        for (var i = 0; i < values.Length; i++) BinaryPrimitives.WriteInt16LittleEndian(data.AsSpan(i * 2), values[i]);
        return data;
    }

    private byte[] Header(int dataBytes)
    {
        var header = new byte[HeaderBytes];
        "RIFF"u8.CopyTo(header);
        // This size leaves out the first 8 bytes: 1000 bytes of data give 1036.
        BinaryPrimitives.WriteInt32LittleEndian(header.AsSpan(4), dataBytes + HeaderBytes - 8);
        "WAVEfmt "u8.CopyTo(header.AsSpan(8));
        BinaryPrimitives.WriteInt32LittleEndian(header.AsSpan(16), 16);
        BinaryPrimitives.WriteInt16LittleEndian(header.AsSpan(20), 1);
        BinaryPrimitives.WriteInt16LittleEndian(header.AsSpan(22), (short)channels);
        BinaryPrimitives.WriteInt32LittleEndian(header.AsSpan(24), rate);
        // Bytes per second: 44100 frames of two channels take 176400.
        BinaryPrimitives.WriteInt32LittleEndian(header.AsSpan(28), rate * channels * 2);
        BinaryPrimitives.WriteInt16LittleEndian(header.AsSpan(32), (short)(channels * 2));
        BinaryPrimitives.WriteInt16LittleEndian(header.AsSpan(34), 16);
        "data"u8.CopyTo(header.AsSpan(36));
        BinaryPrimitives.WriteInt32LittleEndian(header.AsSpan(40), dataBytes);
        return header;
    }
}
