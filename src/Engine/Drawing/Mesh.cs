using System.Threading.Tasks;

namespace SharkTide.Engine;

/// <summary>
/// Triangles with their corners. Built once by code, uploaded when first drawn. Front faces turn anticlockwise for
/// somebody who looks at them, in the game's own space (x right, y up, z away from the camera). <see cref="MeshMaker"/>
/// builds them with smooth normals.
/// </summary>
public sealed class Mesh
{
    private MeshBuffers? buffers;

    public string Name = "";
    public Vector3[] Points = [];
    public CornerNormal[] Normals = [];

    /// <summary>Colour of each corner; alpha is free for the material (gloss of creatures).</summary>
    public CornerColour[] Colours = [];

    /// <summary>
    /// For creatures x is the place along the body for the swim bend (nose positive). For plants y says how far the
    /// corner sways. For pictures both are the place on the picture, y downwards.
    /// </summary>
    public Vector2[] Coordinates = [];

    /// <summary>A second pair for materials that use two pictures; may be empty.</summary>
    public Vector2[] SecondCoordinates = [];

    /// <summary>Up to four bones of each corner and how much they pull; empty for meshes without bones.</summary>
    public (byte A, byte B, byte C, byte D)[] Bones = [];
    public Vector4[] Weights = [];

    public int[] Triangles = [];

    /// <summary>Where in <see cref="Triangles"/> the second and further parts begin; each part takes its own material.</summary>
    public int[] Parts = [];

    /// <summary>The box used to decide whether it is in view; set it larger than the rest pose for bending bodies.</summary>
    public Vector3 Low, High;

    /// <summary>
    /// Drawn instead of this one when it covers less of the picture's height than <see cref="SimplerBelow"/>. It has the same
    /// parts and bones, and may have a simpler one itself. Larger meshes without one get theirs by themselves when first
    /// seen from afar, unless <see cref="KeepsShape"/>.
    /// </summary>
    public Mesh? Simpler;
    public float SimplerBelow = 0.15f;
    public bool KeepsShape;

    /// <summary>Members of a <see cref="CrowdView"/> are left out for an eye that is more than this below them.</summary>
    public float SeenFromBelow = float.MaxValue;

    public int TriangleCount => Triangles.Length / 3;

    /// <summary>Grows with every <see cref="Changed"/>.</summary>
    internal int Revision { get; private set; }

    /// <summary>What lies on the graphics card; only asked for while drawing.</summary>
    internal MeshBuffers Buffers
    {
        get
        {
            if (buffers != null && buffers.Revision == Revision && buffers.Session == Gl.Session) return buffers;
            // A mesh may change in every frame, and the next collection is minutes away.
            buffers?.Dispose();
            buffers = null;
            return buffers = new MeshBuffers(this);
        }
    }

    /// <summary>To be called after points, colours or anything else was changed.</summary>
    public void Changed() => Revision++;

    public void MeasureBounds()
    {
        if (Points.Length == 0) { Low = High = Vector3.Zero; return; }
        Low = new Vector3(float.MaxValue);
        High = new Vector3(float.MinValue);
        foreach (var p in Points) { Low = Vector3.Min(Low, p); High = Vector3.Max(High, p); }
    }

    /// <summary>The next simpler version, if there is one yet; the first question for it starts the work.</summary>
    internal Mesh? NextSimpler
    {
        get
        {
            if (Simpler != null || KeepsShape || isSimplifying || TriangleCount < 150 || TriangleCount > 20000) return Simpler;
            isSimplifying = true;
            Task.Run(Simplify);
            return null;
        }
    }

    private void Simplify()
    {
        var made = MeshSimplifier.Simplify(this, isSimplified ? 0.35f : 0.42f);
        made.isSimplified = true;
        made.KeepsShape = isSimplified;
        made.SimplerBelow = 0.37f * SimplerBelow;
        Simpler = made;
    }

    private bool isSimplifying, isSimplified;

    internal (int from, int count) Part(int index)
    {
        var from = index == 0 ? 0 : Parts[Math.Min(index, Parts.Length) - 1];
        var to = index < Parts.Length ? Parts[index] : Triangles.Length;
        return (from, to - from);
    }
}
