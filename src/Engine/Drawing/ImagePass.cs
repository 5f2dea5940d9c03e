namespace SharkTide.Engine;

/// <summary>
/// Changes the finished picture of the camera on the same object. Several passes follow one another in the order in which
/// they were added. Shaders for it: "twirl", "distortion", "grade", "blur".
/// </summary>
public class ImagePass : Component
{
    [Stored] private Material? material;

    public Material? Material { get => material; set => material = value; }

    /// <summary>Left out on computers without a graphics card, where every pass over the picture costs as much as the sea.</summary>
    [Stored] public bool IsLuxury;

    /// <summary>Called before the picture is drawn through the material; the place to set its values.</summary>
    protected internal virtual void Prepare(Camera camera) { }
}
