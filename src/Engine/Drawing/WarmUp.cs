namespace SharkTide.Engine;

/// <summary>
/// Draws one triangle with each shader that the game will need, one a picture while the first scenes stand: drivers
/// finish a shader when it is first drawn with, and in the middle of play that would be felt.
/// </summary>
internal static unsafe class WarmUp
{
    private static readonly (string shader, string keyword, Shape shape)[] wanted =
    [
        ("creature", "", Shape.Plain), ("creature", "", Shape.Bones),
        ("creature", "", Shape.Afar), ("creature", "", Shape.Bones | Shape.Afar),
        ("terrain", "", Shape.Plain), ("rock", "", Shape.Plain), ("coral", "", Shape.Afar), ("foliage", "", Shape.Afar),
        ("particle", "", Shape.Plain), ("line", "", Shape.Plain), ("water", "", Shape.Plain), ("picture", "", Shape.Plain),
        ("glow", "", Shape.Plain), ("shaft", "", Shape.Plain),
        ("creature_Alpha", "", Shape.Plain), ("creature_Alpha", "", Shape.Bones),
        ("creature_Alpha", "", Shape.Afar), ("creature_Alpha", "", Shape.Bones | Shape.Afar),
        ("outline", "", Shape.Bones), ("outline", "", Shape.Bones | Shape.Afar),
        ("creature", "FRESNEL_ON", Shape.Bones), ("creature", "TEXTURED", Shape.Bones), ("creature", "CLOAKING", Shape.Bones),
        ("creature", "CUT_OUT", Shape.Bones), ("creature", "BLEND_TEXTURES", Shape.Plain),
        ("sea", "", Shape.Plain), ("sky", "", Shape.Plain), ("waterline", "", Shape.Plain), ("copy", "", Shape.Plain),
        ("twirl", "", Shape.Plain), ("distortion", "", Shape.Plain), ("grade", "", Shape.Plain),
    ];

    private static int next, session;
    private static Picture? corner;
    private static Mesh? triangle;

    /// <summary>Prepares the next one; does nothing once all are ready. Leaves another surface bound.</summary>
    public static void Step(Eye eye, DrawList list)
    {
        if (session != Gl.Session) (session, next) = (Gl.Session, 0);
        if (next >= wanted.Length) return;
        var (shader, keyword, shape) = wanted[next++];
        if (!Gl.IsSoftware && (shape & Shape.Afar) != 0) return;
        var material = new Material(shader).Keyword(keyword == "" ? "NONE" : keyword);
        Surfaces.Bind(corner ??= Picture.Surface(16, 16));
        Gl.Viewport(0, 0, 16, 16);
        (eye.Width, eye.Height, eye.IsUpsideDown) = (16, 16, true);
        eye.LookAhead();
        Painter.Begin(SceneValues.For(eye, Stage.Globals, isUpsideDown: true));
        if (material.Look.Shader.Stage == "screen") Painter.Pass(material);
        else
        {
            triangle ??= Triangle();
            list.Begin(eye);
            var bones = (shape & Shape.Bones) != 0 ? list.TakeBones() : -1;
            list.Add(triangle, 0, material, Matrix4x4.CreateTranslation(0, 0, 2), default, bones, shape);
            Painter.Paint(eye, list);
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
