namespace SharkTide.Engine;

/// <summary>
/// Triangles with their corners. Built once by code, uploaded when first drawn. Front faces turn anticlockwise for
/// somebody who looks at them, in the game's own space (x right, y up, z away from the camera).
/// </summary>
public sealed class Mesh
{
    public string Name = "";
    public Vector3[] Points = [];
    public Vector3[] Normals = [];

    /// <summary>Colour of each corner; alpha is free for the material (gloss of creatures).</summary>
    public Colour[] Colours = [];

    /// <summary>x: place along the body for the swim bend (nose positive), y: free.</summary>
    public Vector2[] Coordinates = [];

    /// <summary>Up to four bones of each corner and how much they pull; empty for meshes without bones.</summary>
    public (byte A, byte B, byte C, byte D)[] Bones = [];
    public Vector4[] Weights = [];

    public int[] Triangles = [];

    /// <summary>The box used to decide whether it is in view; set it larger than the rest pose for bending bodies.</summary>
    public Vector3 Low, High;

    /// <summary>What the drawing side keeps for this mesh.</summary>
    internal object? Uploaded { get; set; }

    public void MeasureBounds()
    {
        Low = new Vector3(float.MaxValue);
        High = new Vector3(float.MinValue);
        foreach (var p in Points) { Low = Vector3.Min(Low, p); High = Vector3.Max(High, p); }
    }
}
