/*
 * Turns textured, tinted quads into as few draw calls as their order allows, through raylib's
 * low-level layer. Begin sets the view and, where no vertex array exists, makes the buffers and
 * shaders; it must precede Quad, which scales by the view's size. Quad and Free only write corners
 * into a shared array and lengthen or start a run of equal state. Flush uploads the corners, draws
 * run after run and empties both lists. Since Flush uses the view that is set at that moment,
 * pieces must be flushed before Begin sets another one.
 */
using System.Runtime.InteropServices;
using System.Text;
using Raylib_cs;

namespace SharkTide.Engine;

/// <summary>Collects four-cornered pieces in the order in which they are drawn, and draws them with few changes of state.</summary>
internal static unsafe class Batch
{
    /// <summary>
    /// Indices are 16 bits wide: 16000 quads have corners 0 to 63999, which fits below 65536. Above
    /// 16384 quads the casts in Make would wrap round.
    /// </summary>
    private const int MostQuads = 16000;

    /// <summary>
    /// Twenty bytes in this order. The offsets 0, 8 and 16 in Make rely on it, so a changed field
    /// must change them too.
    /// </summary>
    [StructLayout(LayoutKind.Sequential)]
    private struct Corner { public float X, Y, U, V; public uint Colour; }

    private struct Run
    {
        public uint Texture;
        public bool IsStraight;
        public ColourEffect? Effect;
        public Rect Clip;
        /// <summary>
        /// Counted in quads; Flush multiplies by six to get indices.
        /// </summary>
        public int First, Count;
    }

    private static readonly Corner[] corners = new Corner[MostQuads * 4];
    private static readonly List<Run> runs = [];
    private static uint array, buffer, plain, rich;
    private static int modeAt, rampAt, amountsAt, multiplyAt, addAt;
    private static int quads, viewX, viewY, viewWidth, viewHeight;

    /// <summary>Begins a picture on this part of the window, in pixels from its lower left corner.</summary>
    public static void Begin(int x, int y, int width, int height)
    {
        viewX = x;
        viewY = y;
        viewWidth = width;
        viewHeight = height;
        if (array == 0) Make();
    }

    /// <summary>Corners in pixels of the view, y up: lower left, upper left, upper right, lower right. Colours carry their alpha multiplied in.</summary>
    public static void Quad(uint texture, bool isStraight, ColourEffect? effect, Rect clip,
        Vector2 a, Vector2 b, Vector2 c, Vector2 d, Vector4 uv, uint top, uint bottom)
    {
        // A full array is drawn in the middle of a picture, which keeps the order. The last run is
        // looked up only afterwards, because Flush empties the list.
        if (quads == MostQuads) Flush();
        var last = runs.Count - 1;
        // Only the last run is compared: joining an earlier one would draw this piece beneath
        // those that came between. The effect's values are read in Flush, so a change before then
        // shows in the whole run.
        if (last < 0 || runs[last].Texture != texture || runs[last].Clip != clip || runs[last].Effect != effect || runs[last].IsStraight != isStraight)
        {
            runs.Add(new Run { Texture = texture, IsStraight = isStraight, Effect = effect, Clip = clip, First = quads });
            last++;
        }
        // Run is a struct and the list's indexer returns a copy, so the count is raised in place
        // through the span.
        CollectionsMarshal.AsSpan(runs)[last].Count++;
        // From pixels to the range -1 to 1: in a view 800 wide, x = 200 becomes 200 * 2 / 800 - 1
        // = -0.5.
        var (sx, sy) = (2f / viewWidth, 2f / viewHeight);
        var i = quads++ * 4;
        // uv holds left, top, right, bottom, so the lower corners take W and the upper ones Y.
        corners[i] = new Corner { X = a.X * sx - 1, Y = a.Y * sy - 1, U = uv.X, V = uv.W, Colour = bottom };
        corners[i + 1] = new Corner { X = b.X * sx - 1, Y = b.Y * sy - 1, U = uv.X, V = uv.Y, Colour = top };
        corners[i + 2] = new Corner { X = c.X * sx - 1, Y = c.Y * sy - 1, U = uv.Z, V = uv.Y, Colour = top };
        corners[i + 3] = new Corner { X = d.X * sx - 1, Y = d.Y * sy - 1, U = uv.Z, V = uv.W, Colour = bottom };
    }

    /// <summary>A piece whose four colours and texture places differ: the sectors of a round filling.</summary>
    public static void Free(uint texture, bool isStraight, ColourEffect? effect, Rect clip,
        ReadOnlySpan<Vector2> places, ReadOnlySpan<Vector2> uvs, uint colour)
    {
        Quad(texture, isStraight, effect, clip, places[0], places[1], places[2], places[3], default, colour, colour);
        // Reckoned after Quad, which may have flushed and begun again at 0.
        var i = (quads - 1) * 4;
        for (var n = 0; n < 4; n++) (corners[i + n].U, corners[i + n].V) = (uvs[n].X, uvs[n].Y);
    }

    public static void Flush()
    {
        if (quads == 0) return;
        // What raylib itself has collected so far is drawn first, and so lies beneath.
        Rlgl.DrawRenderBatchActive();
        Rlgl.Viewport(viewX, viewY, viewWidth, viewHeight);
        Rlgl.DisableDepthTest();
        Rlgl.DisableBackfaceCulling();
        Rlgl.EnableColorBlend();
        // Colours are added as they are and the background is scaled by 1 - alpha, so ink with
        // alpha 0 purely adds light.
        Rlgl.SetBlendMode(BlendMode.AlphaPremultiply);
        Rlgl.EnableVertexArray(array);
        fixed (Corner* p = corners) Rlgl.UpdateVertexBuffer(buffer, p, quads * 4 * sizeof(Corner), 0);
        Rlgl.ActiveTextureSlot(0);
        Rlgl.EnableScissorTest();
        uint shader = 0;
        foreach (ref var run in CollectionsMarshal.AsSpan(runs))
        {
            var wanted = run.IsStraight || run.Effect != null ? rich : plain;
            if (shader != wanted) Rlgl.EnableShader(shader = wanted);
            // Set for each rich run, since uniforms keep the values of the run before.
            if (wanted == rich) SetEffect(run.Effect, run.IsStraight);
            Rlgl.EnableTexture(run.Texture);
            Clip(run.Clip);
            Rlgl.DrawVertexArrayElements(run.First * 6, run.Count * 6, null);
        }
        Rlgl.DisableScissorTest();
        Rlgl.DisableTexture();
        Rlgl.DisableShader();
        Rlgl.DisableVertexArray();
        Rlgl.SetBlendMode(BlendMode.Alpha);
        Rlgl.EnableBackfaceCulling();
        Rlgl.Viewport(0, 0, Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        runs.Clear();
        quads = 0;
    }

    /// <summary>The window was closed, and what it held with it.</summary>
    public static void Forget() => (array, quads) = (0, 0);

    private static void Clip(Rect r)
    {
        // Rounds outward to whole pixels, but forgives a hundredth: a left edge of 10.995 gives
        // 11, one of 10.5 gives 10.
        var (left, bottom) = ((int)MathF.Floor(r.X + 0.01f), (int)MathF.Floor(r.Y + 0.01f));
        var (right, top) = ((int)MathF.Ceiling(r.X + r.Width - 0.01f), (int)MathF.Ceiling(r.Y + r.Height - 0.01f));
        Rlgl.Scissor(viewX + left, viewY + bottom, Math.Max(0, right - left), Math.Max(0, top - bottom));
    }

    private static void SetEffect(ColourEffect? e, bool isStraight)
    {
        var mode = new Vector2(isStraight ? 1 : 0, e?.Ramp != null ? 1 : 0);
        // Zeros, with a multiply of one, change nothing: the shader adds 1 to saturation and
        // contrast, so a saturation of -1 gives grey.
        var amounts = e == null ? new Vector4(0, 0, 0, 0) : new Vector4(e.Saturation, e.Contrast, e.Brightness, e.MultiplyLast ? 1 : 0);
        var multiply = e?.Multiply.AsVector ?? Vector4.One;
        multiply.W *= e?.Alpha ?? 1;
        var add = e?.Add.AsVector ?? Vector4.Zero;
        Rlgl.SetUniform(modeAt, &mode, (int)ShaderUniformDataType.Vec2, 1);
        Rlgl.SetUniform(amountsAt, &amounts, (int)ShaderUniformDataType.Vec4, 1);
        Rlgl.SetUniform(multiplyAt, &multiply, (int)ShaderUniformDataType.Vec4, 1);
        Rlgl.SetUniform(addAt, &add, (int)ShaderUniformDataType.Vec4, 1);
        if (e?.Ramp == null) return;
        // Asked first: a picture that comes to the card now uses the usual slot.
        var (slot, ramp) = (1, e.Ramp.Texture);
        Rlgl.SetUniform(rampAt, &slot, (int)ShaderUniformDataType.Int, 1);
        // Slot 0 must be active again afterwards, because Flush binds the run's own texture next.
        Rlgl.ActiveTextureSlot(1);
        Rlgl.EnableTexture(ramp);
        Rlgl.ActiveTextureSlot(0);
    }

    private static void Make()
    {
        plain = Shader(PlainColours);
        // Its tint is split into hue and strength, the strength being the largest of the four
        // parts. So additive ink with alpha 0 still shows.
        rich = Shader(RichColours);
        modeAt = Place("mode");
        rampAt = Place("ramp");
        amountsAt = Place("amounts");
        multiplyAt = Place("multiply");
        addAt = Place("add");

        // Each quad is two triangles sharing the diagonal from lower left to upper right: 0, 2, 1
        // and 0, 3, 2, then 4, 6, 5 and so on. The pattern never changes, so it is uploaded once.
        var order = new ushort[MostQuads * 6];
        for (var q = 0; q < MostQuads; q++)
        {
            var (i, c) = (q * 6, q * 4);
            (order[i], order[i + 1], order[i + 2]) = ((ushort)c, (ushort)(c + 2), (ushort)(c + 1));
            (order[i + 3], order[i + 4], order[i + 5]) = ((ushort)c, (ushort)(c + 3), (ushort)(c + 2));
        }
        array = Rlgl.LoadVertexArray();
        Rlgl.EnableVertexArray(array);
        buffer = Rlgl.LoadVertexBuffer(null, corners.Length * sizeof(Corner), true);
        // Slots 0, 1 and 3 are those to which raylib ties the names vertexPosition, vertexTexCoord
        // and vertexColor; renaming them in the shader would break this.
        Attribute(0, 2, Rlgl.FLOAT, false, 0);
        Attribute(1, 2, Rlgl.FLOAT, false, 8);
        Attribute(3, 4, Rlgl.UNSIGNED_BYTE, true, 16);
        // Loaded while the vertex array is enabled, which thereby remembers it for drawing.
        fixed (ushort* p = order) Rlgl.LoadVertexBufferElement(p, order.Length * 2, false);
        Rlgl.DisableVertexArray();
    }

    private static void Attribute(uint index, int parts, int type, bool isNormal, int offset)
    {
        Rlgl.SetVertexAttribute(index, parts, type, isNormal, sizeof(Corner), offset);
        Rlgl.EnableVertexAttribute(index);
    }

    private static int Place(string name)
    {
        fixed (byte* p = Encoding.ASCII.GetBytes(name + "\0")) return Rlgl.GetLocationUniform(rich, (sbyte*)p);
    }

    private static uint Shader(string colours)
    {
        fixed (byte* v = Encoding.ASCII.GetBytes(Corners + "\0"), f = Encoding.ASCII.GetBytes(colours + "\0"))
        {
            return Rlgl.LoadShaderCode((sbyte*)v, (sbyte*)f);
        }
    }

    private const string Corners = """
        #version 330
        in vec2 vertexPosition;
        in vec2 vertexTexCoord;
        in vec4 vertexColor;
        out vec2 place;
        out vec4 tint;
        void main() { place = vertexTexCoord; tint = vertexColor; gl_Position = vec4(vertexPosition, 0.0, 1.0); }
        """;

    /// <summary>
    /// Multiplies only, so it suits textures with alpha already multiplied in; straight ones go to
    /// the rich shader.
    /// </summary>
    private const string PlainColours = """
        #version 330
        in vec2 place;
        in vec4 tint;
        out vec4 result;
        uniform sampler2D texture0;
        void main() { result = texture(texture0, place) * tint; }
        """;

    // Works on colours without their alpha, and multiplies it in at the end.
    private const string RichColours = """
        #version 330
        in vec2 place;
        in vec4 tint;
        out vec4 result;
        uniform sampler2D texture0;
        uniform sampler2D ramp;
        uniform vec2 mode;
        uniform vec4 amounts;
        uniform vec4 multiply;
        uniform vec4 add;
        void main()
        {
            vec4 t = texture(texture0, place);
            float alpha = t.a;
            vec3 c = mode.x > 0.5 ? t.rgb : t.rgb / max(t.a, 0.004);
            float seen = max(max(tint.a, max(tint.r, max(tint.g, tint.b))), 0.004);
            c *= tint.rgb / seen;
            if (mode.y > 0.5) c = texture(ramp, vec2(dot(c, vec3(0.299, 0.587, 0.114)), 0.5)).rgb;
            if (amounts.w < 0.5) c *= multiply.rgb;
            float grey = dot(c, vec3(0.299, 0.587, 0.114));
            c = mix(vec3(grey), c, 1.0 + amounts.x);
            c = (c - 0.5) * (1.0 + amounts.y) + 0.5;
            c += amounts.z + add.rgb;
            if (amounts.w >= 0.5) c *= multiply.rgb;
            alpha *= multiply.a;
            result = vec4(clamp(c, 0.0, 1.0) * alpha * seen, alpha * tint.a);
        }
        """;
}
