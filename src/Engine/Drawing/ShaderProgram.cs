/*
 * Builds one GL program from a source that holds both stages, told apart by the defines VERTEX and
 * FRAGMENT. The constructor compiles and links them, ties the uniform blocks to fixed binding
 * points and then asks the driver which uniforms are left, filling Values and Slots. Failures to
 * compile or link are logged, not thrown, so an object comes back either way. A GL context must be
 * current throughout.
 */
using System.Text;

namespace SharkTide.Engine;

/// <summary>A compiled shader, and the named values that it takes.</summary>
internal sealed unsafe class ShaderProgram
{
    public const uint SceneBlock = 0, BonesBlock = 1;

    public readonly record struct Value(string Name, int Location, int Parts, Vector4 Default);
    public readonly record struct Slot(string Name, int Unit);

    public readonly uint Id;
    public readonly List<Value> Values = [];
    public readonly List<Slot> Slots = [];

    public ShaderProgram(string name, string defines, string source, string stage)
    {
        // The defines stand in front so that the tests in the common text and in the source see
        // them; the version line goes before even these, as GLSL demands.
        var common = defines + Shaders.Text("common") + source;
        Id = Gl.CreateProgram();
        var vertex = Compile(name, Gl.VertexShader, "#version 330\n#define VERTEX\n" + common + Shaders.Text(stage));
        var fragment = Compile(name, Gl.FragmentShader,
            "#version 330\n#define FRAGMENT\n" + common + (stage == "body" ? Shaders.Text("pixel") : ""));
        Gl.AttachShader(Id, vertex);
        Gl.AttachShader(Id, fragment);
        Gl.LinkProgram(Id);
        int linked;
        Gl.GetProgram(Id, Gl.LinkStatus, &linked);
        if (linked == 0) Log.Error($"Shader '{name}' does not link: {Notes(Gl.GetProgramLog, Id)}");
        // The driver keeps all that it parsed for as long as a stage is attached.
        Gl.DetachShader(Id, vertex);
        Gl.DetachShader(Id, fragment);
        Gl.DeleteShader(vertex);
        Gl.DeleteShader(fragment);
        BindBlock("Scene", SceneBlock);
        BindBlock("Bones", BonesBlock);
        FindValues();
    }

    private static uint Compile(string name, uint stage, string source)
    {
        var id = Gl.CreateShader(stage);
        var text = Encoding.UTF8.GetBytes(source + "\0");
        // With null for the lengths GL reads up to a zero byte, which is why one was appended.
        fixed (byte* p = text) { var start = p; Gl.ShaderSource(id, 1, &start, null); }
        Gl.CompileShader(id);
        int compiled;
        Gl.GetShader(id, Gl.CompileStatus, &compiled);
        if (compiled == 0) Log.Error($"Shader '{name}' does not compile: {Notes(Gl.GetShaderLog, id)}");
        return id;
    }

    private static string Notes(delegate* unmanaged<uint, int, int*, byte*, void> read, uint id)
    {
        var text = new byte[4000];
        int length;
        fixed (byte* p = text) read(id, text.Length, &length, p);
        // Only the bytes that the driver reports as written are decoded; a log beyond the 4000
        // bytes is cut off.
        return Encoding.UTF8.GetString(text, 0, length);
    }

    private void BindBlock(string name, uint binding)
    {
        fixed (byte* p = Encoding.UTF8.GetBytes(name + "\0"))
        {
            var index = Gl.GetUniformBlockIndex(Id, p);
            // GL answers with the largest uint for a block that this program does not use, and
            // that is no index to bind.
            if (index != uint.MaxValue) Gl.UniformBlockBinding(Id, index, binding);
        }
    }

    private void FindValues()
    {
        int count;
        Gl.GetProgram(Id, Gl.ActiveUniforms, &count);
        // Setting a uniform acts on the program in use, so this must come before the samplers get
        // their units.
        Gl.UseProgram(Id);
        var text = stackalloc byte[128];
        for (uint i = 0; i < count; i++)
        {
            int length, size;
            uint type;
            Gl.GetActiveUniform(Id, i, 128, &length, &size, &type, text);
            var location = Gl.GetUniformLocation(Id, text);
            // Members of uniform blocks are listed as active too, but have no location of their
            // own.
            if (location < 0) continue;
            var name = Encoding.UTF8.GetString(text, length);
            if (type == Gl.Sampler2D)
            {
                // Samplers are numbered as they are found: the first reads from unit 0, the second
                // from unit 1.
                Gl.Uniform1Int(location, Slots.Count);
                Slots.Add(new Slot(name, Slots.Count));
                continue;
            }
            // Fresh from linking, a uniform holds the initial value from its source, or zero. A
            // single float fills only X; the rest stays 0.
            var start = Vector4.Zero;
            Gl.GetUniform(Id, location, (float*)&start);
            Values.Add(new Value(name, location, type switch { Gl.Float => 1, 0x8B50 => 2, 0x8B51 => 3, _ => 4 }, start));
        }
        Gl.UseProgram(0);
    }
}
