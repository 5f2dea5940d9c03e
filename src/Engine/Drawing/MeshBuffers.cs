/*
 * Uploads a Mesh to OpenGL and hands its buffers back for release. The constructor packs corners,
 * bone pulls and indices through Send and records in one vertex array how they are read.
 * Mesh.Buffers replaces the object once the mesh's Revision or Gl.Session no longer matches the
 * values noted here. Dispose deletes nothing itself; it puts the names into the shared Leftover
 * queue.
 */
using System.Collections.Concurrent;
using System.Runtime.InteropServices;

namespace SharkTide.Engine;

/// <summary>A corner as the graphics card reads it.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 4)]
internal struct Corner
{
    /// <summary>
    /// Sum of the fields: 12 bytes for the point, 4 each for normal and colour, 16 for both
    /// coordinate pairs. Layout repeats these offsets, so a changed field must be changed there
    /// too.
    /// </summary>
    public const int Size = 36;

    public Vector3 Point;
    public uint Normal;
    public uint Colour;
    public Vector4 Coordinates;

    /// <summary>
    /// Components must lie in -1 to 1, as nothing clamps them. (0, 0, -1) gives -127, stored as 129
    /// in the third byte; the fourth stays 0.
    /// </summary>
    public static uint Pack(Vector3 normal) =>
        (byte)(sbyte)(normal.X * 127) | (uint)(byte)(sbyte)(normal.Y * 127) << 8 | (uint)(byte)(sbyte)(normal.Z * 127) << 16;

    public static uint Pack(in Colour c) => Part(c.R) | Part(c.G) << 8 | Part(c.B) << 16 | Part(c.A) << 24;

    /// <summary>
    /// Adding 0.5 before the cast rounds to the nearest step: 0.5 becomes 127.5, then 128.
    /// </summary>
    private static uint Part(float v) => (uint)(Math.Clamp(v, 0, 1) * 255 + 0.5f);
}

/// <summary>A mesh on the graphics card.</summary>
internal sealed unsafe class MeshBuffers : IDisposable
{
    /// <summary>
    /// Names wait here because Dispose may run on the finalizer thread, which has no current OpenGL
    /// context.
    /// </summary>
    public static readonly ConcurrentQueue<(uint array, uint corners, uint bones, uint triangles)> Leftover = new();
    private static int lastId;

    public readonly int Id = ++lastId;
    public readonly uint Array, IndexType;
    public readonly int IndexSize;
    public readonly int Revision, Session = Gl.Session;
    private readonly uint corners, bones, triangles;

    public MeshBuffers(Mesh mesh)
    {
        Revision = mesh.Revision;
        Array = Gl.Make(Gl.GenVertexArrays);
        // Bound first, since the attribute pointers and the element buffer below are recorded in
        // the bound vertex array.
        Gl.BindVertexArray(Array);
        corners = Gl.Make(Gl.GenBuffers);
        Gl.BindBuffer(Gl.ArrayBuffer, corners);
        Send<Corner>(Gl.ArrayBuffer, mesh.Points.Length, mesh, Corners);
        // Attribute pointers take the buffer bound at this moment, so this has to come before the
        // bone buffer is bound.
        Layout();
        if (mesh.Bones.Length > 0)
        {
            bones = Gl.Make(Gl.GenBuffers);
            Gl.BindBuffer(Gl.ArrayBuffer, bones);
            // Two uints for each corner: four bone indices read as integers, then four weights
            // read as fractions of 255.
            Send<uint>(Gl.ArrayBuffer, mesh.Points.Length * 2, mesh, Pulls);
            Gl.EnableAttribute(4);
            Gl.AttributeIntPointer(4, 4, Gl.UnsignedByte, 8, 0);
            Gl.EnableAttribute(5);
            Gl.AttributePointer(5, 4, Gl.UnsignedByte, 1, 8, 4);
        }
        triangles = Gl.Make(Gl.GenBuffers);
        Gl.BindBuffer(Gl.ElementBuffer, triangles);
        // The highest index is one below the corner count: 65535 corners end at 65534, which fits
        // two bytes.
        var small = mesh.Points.Length <= ushort.MaxValue;
        (IndexType, IndexSize) = small ? (Gl.UnsignedShort, 2) : (Gl.UnsignedInt, 4);
        if (small) Send<ushort>(Gl.ElementBuffer, mesh.Triangles.Length, mesh, ShortIndices);
        else fixed (int* p = mesh.Triangles) Gl.BufferData(Gl.ElementBuffer, mesh.Triangles.Length * 4, p, Gl.StaticDraw);
        // A divisor of 1 moves these on once per instance instead of once per corner.
        for (uint i = Painter.FirstInstanceAttribute; i < Painter.FirstInstanceAttribute + Painter.InstanceAttributes; i++)
        {
            Gl.EnableAttribute(i);
            Gl.AttributeDivisor(i, 1);
        }
        Gl.BindVertexArray(0);
    }

    ~MeshBuffers() => Dispose();

    public void Dispose()
    {
        // Names from an earlier session are dropped, because the same numbers may now belong to
        // other objects.
        if (Session == Gl.Session) Leftover.Enqueue((Array, corners, bones, triangles));
        // Keeps the finalizer from queueing the same names a second time.
        GC.SuppressFinalize(this);
    }

    /// <summary>Tells the bound vertex array where the parts of a <see cref="Corner"/> lie.</summary>
    public static void Layout()
    {
        for (uint i = 0; i < 4; i++) Gl.EnableAttribute(i);
        Gl.AttributePointer(0, 3, Gl.Float, 0, Corner.Size, 0);
        Gl.AttributePointer(1, 4, Gl.Byte, 1, Corner.Size, 12);
        Gl.AttributePointer(2, 4, Gl.UnsignedByte, 1, Corner.Size, 16);
        Gl.AttributePointer(3, 4, Gl.Float, 0, Corner.Size, 20);
    }

    /// <summary>Packs outside the collected heap: land and creatures are first seen in the middle of play.</summary>
    private static void Send<T>(uint buffer, int count, Mesh mesh, Action<Mesh, Span<T>> pack) where T : unmanaged
    {
        // Zeroed, because Pulls writes only as many entries as the mesh has bones. BufferData
        // copies the memory, so it can be freed straight afterwards.
        var data = NativeMemory.AllocZeroed((nuint)count, (nuint)sizeof(T));
        try
        {
            pack(mesh, new Span<T>(data, count));
            Gl.BufferData(buffer, count * sizeof(T), data, Gl.StaticDraw);
        }
        finally { NativeMemory.Free(data); }
    }

    private static void ShortIndices(Mesh mesh, Span<ushort> data)
    {
        for (var i = 0; i < data.Length; i++) data[i] = (ushort)mesh.Triangles[i];
    }

    private static void Corners(Mesh mesh, Span<Corner> data)
    {
        for (var i = 0; i < data.Length; i++)
        {
            // Only Points sets the count. Shorter arrays are filled up: coordinates with 0,
            // normals towards the viewer, colours with opaque white.
            var first = i < mesh.Coordinates.Length ? mesh.Coordinates[i] : default;
            var second = i < mesh.SecondCoordinates.Length ? mesh.SecondCoordinates[i] : default;
            data[i] = new Corner
            {
                Point = mesh.Points[i],
                Normal = i < mesh.Normals.Length ? mesh.Normals[i].Packed : Corner.Pack(-Vector3.UnitZ),
                Colour = i < mesh.Colours.Length ? mesh.Colours[i].Packed : uint.MaxValue,
                Coordinates = new Vector4(first.X, first.Y, second.X, second.Y),
            };
        }
    }

    private static void Pulls(Mesh mesh, Span<uint> data)
    {
        for (var i = 0; i < mesh.Bones.Length; i++)
        {
            var (a, b, c, d) = mesh.Bones[i];
            var w = mesh.Weights[i];
            data[i * 2] = (uint)(a | b << 8 | c << 16 | d << 24);
            data[i * 2 + 1] = PackWeights(w);
        }
    }

    /// <summary>
    /// Bones carry places in the world: if the weights did not sum to exactly 1, the corner would slip towards its origin.
    /// </summary>
    private static uint PackWeights(Vector4 w)
    {
        // The first weight is not read but takes what the others leave of 255: (0.5, 0.25, 0.25,
        // 0) gives 64, 64 and 0, so 127, where rounding 127.5 by itself would give 128 and a sum
        // of 256. Min stops the subtraction from wrapping when the others round up past 255, as
        // two halves do with 128 each.
        var (b, c, d) = ((uint)MathF.Round(w.Y * 255), (uint)MathF.Round(w.Z * 255), (uint)MathF.Round(w.W * 255));
        return (255 - Math.Min(255, b + c + d)) | b << 8 | c << 16 | d << 24;
    }
}
