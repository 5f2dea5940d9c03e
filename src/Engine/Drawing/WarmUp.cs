using System.Linq;

namespace SharkTide.Engine;

/// <summary>
/// Draws one triangle with each shader that the game will need, one a picture while the first scenes stand: drivers
/// finish a shader when it is first drawn with, and in the middle of play that would be felt.
/// </summary>
internal static unsafe class WarmUp
{
    private static readonly (string shader, string keywords, Shape shape)[] wanted = WithDepth(
    [
        ("creature", "", Shape.Plain), ("creature", "", Shape.Bones),
        ("creature", "", Shape.Afar), ("creature", "", Shape.Bones | Shape.Afar),
        ("terrain", "", Shape.Plain), ("terrain", "", Shape.Deep), ("depth", "", Shape.Plain), ("rock", "", Shape.Plain),
        ("terrain", "MELT", Shape.Plain), ("terrain", "MELT", Shape.Deep), ("rock", "MELT", Shape.Plain),
        ("terrain", "HALLS", Shape.Plain), ("terrain", "HALLS", Shape.Deep),
        ("terrain", "FROST", Shape.Plain), ("terrain", "FROST", Shape.Deep), ("terrain", "STEEP", Shape.Deep),
        ("rock", "ICE", Shape.Plain), ("ice", "", Shape.Plain), ("coral", "", Shape.Afar), ("scenery", "", Shape.Afar), ("foliage", "", Shape.Afar),
        ("worn", "", Shape.Afar), ("rough", "", Shape.Afar),
        ("particle", "", Shape.Plain), ("line", "", Shape.Plain), ("line", "SOFT", Shape.Plain),
        ("water", "", Shape.Plain), ("water", "TURNING", Shape.Plain), ("picture", "", Shape.Plain),
        ("glow", "", Shape.Plain), ("glow", "BALL", Shape.Plain), ("sunlit", "BALL", Shape.Plain), ("shaft", "", Shape.Plain),
        ("energy", "", Shape.Plain), ("energy", "ROUND BEHIND", Shape.Plain), ("energy", "FLAMES", Shape.Plain),
        ("plankton", "", Shape.Plain), ("vista", "", Shape.Plain), ("shade", "", Shape.Plain), ("shade", "EVEN", Shape.Plain), ("shoal", "", Shape.Plain),
        ("giant", "", Shape.Plain),
        ("creature_Alpha", "", Shape.Plain), ("creature_Alpha", "", Shape.Bones),
        ("creature_Alpha", "", Shape.Afar), ("creature_Alpha", "", Shape.Bones | Shape.Afar),
        ("outline", "", Shape.Bones), ("outline", "", Shape.Bones | Shape.Afar),
        ("creature", "FRESNEL_ON", Shape.Bones), ("creature_Alpha", "FRESNEL_ON", Shape.Bones),
        ("creature", "COLOUR_MASK", Shape.Bones), ("creature", "COLOUR_MASK", Shape.Bones | Shape.Afar), ("creature", "TEXTURED PAINTED_OVER", Shape.Bones),
        ("creature", "TEXTURED PAINTED_OVER BLEND_TEXTURES", Shape.Bones), ("creature", "TEXTURED PAINTED_OVER CLOAKING", Shape.Bones),
        ("creature", "TEXTURED PAINTED_OVER CUT_OUT", Shape.Bones), ("creature", "CUT_OUT", Shape.Bones), ("creature", "CUT_OUT", Shape.Plain),
        ("creature_Alpha", "CLIPPED", Shape.Bones), ("creature_Alpha", "CLIPPED", Shape.Plain),
        ("creature", "CLIPPED SWALLOWED", Shape.Bones), ("creature_Alpha", "CLIPPED SWALLOWED", Shape.Bones),
        ("creature", "CLIPPED SWALLOWED", Shape.Plain), ("creature_Alpha", "CLIPPED SWALLOWED", Shape.Plain),
        ("creature", "CLIPPED SWALLOWED BEHIND", Shape.Bones), ("creature_Alpha", "CLIPPED SWALLOWED BEHIND", Shape.Bones),
        ("creature_Alpha", "CLIPPED SWALLOWED BEHIND", Shape.Plain),
        ("creature", "BEHIND", Shape.Bones), ("creature", "BEHIND", Shape.Bones | Shape.Afar), ("creature", "BEHIND", Shape.Plain),
        ("creature", "BEHIND", Shape.Afar), ("creature_Alpha", "BEHIND", Shape.Plain), ("creature_Alpha", "BEHIND", Shape.Afar),
        ("creature", "ABOARD", Shape.Plain), ("creature", "ABOARD", Shape.Afar),
        ("creature_Alpha", "BUBBLE", Shape.Plain), ("creature_Alpha", "BUBBLE", Shape.Afar),
        ("creature_Alpha", "BUBBLE BEHIND", Shape.Plain), ("creature_Alpha", "BUBBLE BEHIND", Shape.Afar), ("silhouette", "", Shape.Bones),
        ("creature", "TEXTURED BLEND_TEXTURES", Shape.Plain), ("masonry", "", Shape.Plain), ("masonry_Alpha", "", Shape.Plain),
        ("masonry", "ICE", Shape.Plain), ("masonry_Alpha", "ICE", Shape.Plain),
        .. Seas(WholeSea), .. Seas("HILLS"), .. Seas("RIPPLES"), .. Seas(""),
        ("sky", "", Shape.Plain), ("waterline", "", Shape.Plain), ("copy", "", Shape.Plain),
        ("twirl", "", Shape.Plain), ("distortion", "", Shape.Plain), ("blur", "", Shape.Plain),
    ]);

    private const string WholeSea = "HILLS RIPPLES";
    private const int Side = 16, Repeats = 3;

    private static int next, session;
    private static Picture? corner, source;

    /// <summary>Its sides are no powers of two, like those of the cracks in walls.</summary>
    private static readonly Picture cracks = Picture.FromPixels(3, 2, new byte[3 * 2 * 4]);

    public static bool IsOver => session == Gl.Session && next >= wanted.Length * (Gl.IsSoftware ? 2 : 1);

    private static (string, string, Shape)[] Seas(string shown) => Array.ConvertAll(
        ["", " TOWERS", " ABYSS", " TOWERS ABYSS"], (string deep) => ("sea", shown + deep, Shape.Plain));

    /// <summary>Menus and runs begin below the surface, so that comes first; then whatever looks different from above.</summary>
    private static (string, string, Shape)[] WithDepth((string shader, string keywords, Shape shape)[] all) =>
    [
        .. all.Select(static one => one with { shape = one.shape | Shape.Submerged }),
        .. all.Where(static one => Shaders.Find(one.shader) is var kind && kind.Asks("SUBMERGED")
            && (one.keywords == "" || !kind.IsOftenPlain)),
    ];

    /// <summary>Prepares the next one; does nothing once all are ready. Leaves another surface bound.</summary>
    public static void Step(Eye eye, DrawList list)
    {
        if (session != Gl.Session) (session, next) = (Gl.Session, 0);
        while (!IsOver && !Prepare(eye, list)) { }
    }

    /// <summary>False if this computer does not need it.</summary>
    private static bool Prepare(Eye eye, DrawList list)
    {
        var isOnWindow = Gl.IsSoftware && next < wanted.Length;
        var (shader, keywords, shape) = wanted[next++ % wanted.Length];
        if (!Gl.IsSoftware) shape &= ~(Shape.Afar | Shape.Deep);
        if (!IsDrawn(shader, keywords, shape, isOnWindow)) return false;
        if (isOnWindow) Gl.BindFramebuffer(Gl.Framebuffer, 0); else Surfaces.Bind(corner ??= Picture.Surface(Side, Side));
        Gl.Viewport(0, 0, Side, Side);
        Gl.Scissor(0, 0, Side, Side);
        Gl.Enable(Gl.ScissorTest);
        eye.Width = Side;
        eye.Height = Side;
        eye.IsUpsideDown = false;
        eye.LookAhead();
        var scene = SceneValues.For(eye, Stage.Globals, isUpsideDown: false);
        scene.Eye.Y = scene.FogRange.Z + ((shape & Shape.Submerged) != 0 ? -1 : 1);
        Painter.Begin(scene);
        var material = new Material(shader);
        foreach (var keyword in keywords.Split(' ')) material.Keyword(keyword);
        Draw(material, shape, eye, list);
        Painter.WriteDepth();
        Gl.ClearColour(0, 0, 0, 1);
        Gl.Clear(Gl.ColourBit | Gl.DepthBit);
        Gl.Disable(Gl.ScissorTest);
        return true;
    }

    /// <summary>
    /// Far and deep bodies, and bands of the sea, are only told apart without a graphics card, and only there the sea is copied. There
    /// luxuries are left out, sea and sky go to a surface, and a body's shader is finished anew for each kind of paper: portraits are its
    /// second one.
    /// </summary>
    private static bool IsDrawn(string shader, string keywords, Shape shape, bool isOnWindow)
    {
        if (!Gl.IsSoftware) return shader == "sea" ? keywords.StartsWith(WholeSea, StringComparison.Ordinal) : shader != "copy";
        if (shader is "sea" or "sky") return !isOnWindow;
        if (shader is "twirl" or "distortion") return false;
        return isOnWindow || shader is "waterline" or "copy" || shader == "creature" && keywords == "" && (shape & Shape.Submerged) != 0;
    }

    private static void Draw(Material material, Shape shape, Eye eye, DrawList list)
    {
        var shader = material.Look.Shader;
        // Without a graphics card a shader is also finished anew for pictures of another kind.
        if (shader.Is("particle")) material.Set("_MainTex", ParticlePictures.Atlas);
        if (shader.Is("water")) material.Set("_MainTex", CommonPictures.Noise).Set("_NextTex", CommonPictures.Noise);
        if (shader.Is("masonry") || shader.Is("masonry_Alpha")) material.Set("_MainTex", cracks);
        if (shader.Stage == "screen" && shader.Has("_MainTex")) material.Set("_MainTex", source ??= Picture.Surface(Side, Side));
        list.Begin(eye);
        if (shader.Is("twirl") || shader.Is("distortion") || shader.Is("blur")) Painter.Pass(material);
        else if (shader.Stage == "screen") list.AddBackdrop(material);
        else AddPair(material, shape, list);
        Painter.Paint(eye, list);
        for (var i = 0; i < Repeats; i++) Painter.Repeat(eye);
    }

    /// <summary>A new mesh in two calls: drivers read a mesh in another way once it was used at several places of the list.</summary>
    private static void AddPair(Material material, Shape shape, DrawList list)
    {
        var triangle = Triangle();
        foreach (var side in (ReadOnlySpan<float>)[1, -1])
        {
            var bones = (shape & Shape.Bones) != 0 ? list.TakeBones() : -1;
            list.Add(triangle, 0, material, Matrix4x4.CreateScale(side, 1, 1) * Matrix4x4.CreateTranslation(0, 0, 2), default, bones, shape);
        }
    }

    private static Mesh Triangle()
    {
        var maker = new MeshMaker();
        maker.Triangle(maker.Corner(Vector3.Zero, Colour.White), maker.Corner(Vector3.UnitX, Colour.White),
            maker.Corner(Vector3.UnitY, Colour.White));
        maker.Tie(0, static _ => (default, Vector4.UnitX));
        return maker.Build("warm-up");
    }
}
