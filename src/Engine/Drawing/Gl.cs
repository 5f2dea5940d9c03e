/*
 * Binds OpenGL entry points to static function pointers, so that drawing code calls the driver
 * directly with raw numbers and addresses. Load fills the pointers by name, through the lookup
 * that Finder picks for the platform, and then starts a new session; before that they are null,
 * and a call through one crashes. Forget clears the ready flag, so that the next Load fetches
 * everything again and raises Session, by which a holder of ids can tell that they belong to an
 * earlier context. Make and Free handle single objects and keep the count in Made. This state is
 * static and has no locks.
 */
using System.Runtime.InteropServices;

namespace SharkTide.Engine;

/// <summary>
/// The few OpenGL 3.3 functions that drawing needs, called through pointers: hundreds of small calls a picture
/// cost next to nothing this way. Usable once the window is open.
/// </summary>
internal static unsafe class Gl
{
    /// <summary>
    /// The driver gets these numbers unchecked: a wrong one sets an OpenGL error and throws
    /// nothing. The two Bit values are flags and may be joined, ColourBit | DepthBit being 0x4100.
    /// Others overlap, as Lines and One are both 1, so a number has meaning only for the parameter
    /// it is passed to.
    /// </summary>
    public const uint
        DepthTest = 0x0B71, CullFace = 0x0B44, Blend = 0x0BE2, ScissorTest = 0x0C11, Multisample = 0x809D,
        ColourBit = 0x4000, DepthBit = 0x100, Triangles = 4, TriangleStrip = 5, Lines = 1, UnsignedInt = 0x1405,
        UnsignedShort = 0x1403,
        Float = 0x1406, Byte = 0x1400, UnsignedByte = 0x1401, ArrayBuffer = 0x8892, ElementBuffer = 0x8893,
        UniformBuffer = 0x8A11,
        StaticDraw = 0x88E4, StreamDraw = 0x88E0, Texture2D = 0x0DE1, Rgba = 0x1908, Rgba8 = 0x8058,
        Clockwise = 0x0900, Anticlockwise = 0x0901, Front = 0x0404, Back = 0x0405, Less = 0x0201, LessOrEqual = 0x0203,
        Always = 0x0207,
        Zero = 0, One = 1, SourceAlpha = 0x0302, OneMinusSourceAlpha = 0x0303, DestinationColour = 0x0306, OneMinusDestinationColour = 0x0307,
        OneMinusSourceColour = 0x0301,
        FragmentShader = 0x8B30, VertexShader = 0x8B31, CompileStatus = 0x8B81, LinkStatus = 0x8B82, ActiveUniforms = 0x8B86,
        Texture0 = 0x84C0, MinFilter = 0x2801, MagFilter = 0x2800, WrapS = 0x2802, WrapT = 0x2803,
        Nearest = 0x2600, Linear = 0x2601, LinearMipmapNearest = 0x2701, LinearMipmapLinear = 0x2703, Repeat = 0x2901,
        ClampToEdge = 0x812F,
        Framebuffer = 0x8D40, ReadFramebuffer = 0x8CA8, DrawFramebuffer = 0x8CA9, ColourAttachment = 0x8CE0,
        DepthAttachment = 0x8D00, FramebufferComplete = 0x8CD5,
        Renderbuffer = 0x8D41, Depth24 = 0x81A6, Sampler2D = 0x8B5E, FramebufferBinding = 0x8CA6, PackAlignment = 0x0D05,
        UniformOffsetAlignment = 0x8A34, Renderer = 0x1F01, TimeElapsed = 0x88BF, IsAnswered = 0x8867, Answer = 0x8866;

    /// <summary>
    /// Functions with the same native signature share a declaration. Nothing compares these types
    /// with the driver's function, so a wrong parameter type compiles and then passes garbage.
    /// </summary>
    public static delegate* unmanaged<uint, void> Enable, Disable, DepthFunc, CullMode, FrontFace, Clear, UseProgram,
        CompileShader, LinkProgram, DeleteShader, ActiveTexture, BindVertexArray, EnableAttribute,
        GenerateMipmap;
    /// <summary>
    /// OpenGL's truth values are single bytes, 0 or 1, hence no bool here. While the mask is 0,
    /// Clear leaves the depth as it is too.
    /// </summary>
    public static delegate* unmanaged<byte, void> DepthMask;
    public static delegate* unmanaged<byte, byte, byte, byte, void> ColourMask;
    /// <summary>
    /// The first number is a target for the Bind functions, a program for the shader pair and an
    /// attribute's index for the divisor.
    /// </summary>
    public static delegate* unmanaged<uint, uint, void> BindBuffer, BindTexture, BindFramebuffer, BindRenderbuffer, AttachShader,
        DetachShader, AttributeDivisor;
    public static delegate* unmanaged<uint, uint, uint, uint, void> BlendFuncSeparate;
    /// <summary>
    /// Both take x, y, width and height, counted from the lower left corner. An enabled scissor
    /// also limits Clear and BlitFramebuffer.
    /// </summary>
    public static delegate* unmanaged<int, int, int, int, void> Viewport, Scissor;
    public static delegate* unmanaged<float, float, float, float, void> ClearColour;
    public static delegate* unmanaged<double, void> ClearDepth;
    /// <summary>
    /// These take a count and the address of that many ids, the shape that Make and Free expect.
    /// </summary>
    public static delegate* unmanaged<int, uint*, void> GenBuffers, DeleteBuffers, GenVertexArrays, DeleteVertexArrays,
        GenTextures, DeleteTextures,
        GenFramebuffers, DeleteFramebuffers, GenRenderbuffers, DeleteRenderbuffers, GenQueries;
    /// <summary>
    /// The size is in bytes. A null address reserves the room without filling it.
    /// </summary>
    public static delegate* unmanaged<uint, nint, void*, uint, void> BufferData;
    /// <summary>
    /// The offset, the fourth parameter, must be a multiple of what Number(UniformOffsetAlignment)
    /// tells, or the call fails.
    /// </summary>
    public static delegate* unmanaged<uint, uint, uint, nint, nint, void> BindBufferRange;
    /// <summary>
    /// The last parameter is a byte offset into the buffer bound to ArrayBuffer, not an address.
    /// The byte before the stride says whether whole numbers are scaled to fractions.
    /// </summary>
    public static delegate* unmanaged<uint, int, uint, byte, int, nint, void> AttributePointer;
    public static delegate* unmanaged<uint, int, uint, int, nint, void> AttributeIntPointer;
    public static delegate* unmanaged<uint, float, float, float, float, void> Attribute4;
    /// <summary>
    /// Counts indices, not triangles, and starts at a byte offset in the bound element buffer: with
    /// UnsignedShort, index 6 lies at offset 12.
    /// </summary>
    public static delegate* unmanaged<uint, int, uint, nint, void> DrawElements;
    public static delegate* unmanaged<uint, int, uint, nint, int, void> DrawElementsInstanced;
    public static delegate* unmanaged<uint, int, int, void> DrawArrays;
    public static delegate* unmanaged<uint, uint> CreateShader, CheckFramebuffer;
    public static delegate* unmanaged<uint> CreateProgram;
    public static delegate* unmanaged<uint, int, byte**, int*, void> ShaderSource;
    public static delegate* unmanaged<uint, uint, int*, void> GetShader, GetProgram;
    public static delegate* unmanaged<uint, int, int*, byte*, void> GetShaderLog, GetProgramLog;
    public static delegate* unmanaged<uint, uint, int, int*, int*, uint*, byte*, void> GetActiveUniform;
    /// <summary>
    /// Gives -1 for a name that the linked program does not use; the Uniform functions silently
    /// ignore that location.
    /// </summary>
    public static delegate* unmanaged<uint, byte*, int> GetUniformLocation;
    /// <summary>
    /// The result is unsigned, so a block that is not found comes back as 0xFFFFFFFF and not as -1.
    /// </summary>
    public static delegate* unmanaged<uint, byte*, uint> GetUniformBlockIndex;
    public static delegate* unmanaged<uint, uint, uint, void> UniformBlockBinding;
    public static delegate* unmanaged<uint, int, float*, void> GetUniform;
    public static delegate* unmanaged<int, int, void> Uniform1Int;
    /// <summary>
    /// The count is in vectors, not floats: Uniform4 with a count of 3 reads 12 floats. The values
    /// go to the program in use.
    /// </summary>
    public static delegate* unmanaged<int, int, float*, void> Uniform1, Uniform2, Uniform3, Uniform4;
    public static delegate* unmanaged<uint, int, int, int, int, int, uint, uint, void*, void> TextureImage;
    /// <summary>
    /// Same types as TextureImage but another meaning: after the level come x, y, width and height,
    /// where TextureImage has format, width, height and border.
    /// </summary>
    public static delegate* unmanaged<uint, int, int, int, int, int, uint, uint, void*, void> TextureSubImage;
    public static delegate* unmanaged<uint, uint, int, void> TextureParameter;
    public static delegate* unmanaged<uint, uint, uint, uint, int, void> FramebufferTexture;
    public static delegate* unmanaged<uint, uint, uint, uint, void> FramebufferRenderbuffer;
    public static delegate* unmanaged<uint, uint, int, int, void> RenderbufferStorage;
    public static delegate* unmanaged<uint, int, uint, int, int, void> RenderbufferStorageMultisample;
    /// <summary>
    /// Both rectangles are given by opposite corners, not by sizes: 100 pixels from x = 10 are 10
    /// and 110. Depth can only be copied with Nearest.
    /// </summary>
    public static delegate* unmanaged<int, int, int, int, int, int, int, int, uint, uint, void> BlitFramebuffer;
    public static delegate* unmanaged<int, int, int, int, uint, uint, void*, void> ReadPixels;
    public static delegate* unmanaged<uint, int*, void> GetInteger;
    /// <summary>
    /// The bytes belong to the driver and end with a zero; they must not be freed.
    /// </summary>
    public static delegate* unmanaged<uint, byte*> GetString;
    public static delegate* unmanaged<void> Finish;
    public static delegate* unmanaged<uint, uint, void> BeginQuery;
    public static delegate* unmanaged<uint, void> EndQuery;
    /// <summary>
    /// Asking for Answer waits until the graphics card is done, asking for IsAnswered does not.
    /// Times are in nanoseconds, so 32 bits hold about 4.29 seconds.
    /// </summary>
    public static delegate* unmanaged<uint, uint, uint*, void> GetQuery;

    /// <summary>True from the moment a window has an OpenGL context.</summary>
    public static bool IsReady { get; private set; }

    /// <summary>Grows with every window; what was uploaded for an earlier one is gone.</summary>
    public static int Session { get; private set; }

    /// <summary>Buffers and textures that were made for this window and not freed.</summary>
    public static int Made { get; private set; }

    /// <summary>True when the processor draws instead of a graphics card.</summary>
    public static bool IsSoftware { get; private set; }

    /// <summary>
    /// Needs a context that is current on the calling thread. If a function is missing, the
    /// exception leaves IsReady false and Session unchanged, so a later call starts again from the
    /// first pointer.
    /// </summary>
    public static void Load()
    {
        // A repeated call must not reach the end, or Session would rise and Made would drop to 0
        // while the objects still live.
        if (IsReady) return;
        var find = Finder();
        // The cast is unchecked here and below: the type must match the field's declaration, and
        // the text must be OpenGL's own spelling, whatever the field is called.
        Enable = (delegate* unmanaged<uint, void>)find("glEnable");
        Disable = (delegate* unmanaged<uint, void>)find("glDisable");
        DepthFunc = (delegate* unmanaged<uint, void>)find("glDepthFunc");
        CullMode = (delegate* unmanaged<uint, void>)find("glCullFace");
        FrontFace = (delegate* unmanaged<uint, void>)find("glFrontFace");
        Clear = (delegate* unmanaged<uint, void>)find("glClear");
        UseProgram = (delegate* unmanaged<uint, void>)find("glUseProgram");
        CompileShader = (delegate* unmanaged<uint, void>)find("glCompileShader");
        LinkProgram = (delegate* unmanaged<uint, void>)find("glLinkProgram");
        DeleteShader = (delegate* unmanaged<uint, void>)find("glDeleteShader");
        ActiveTexture = (delegate* unmanaged<uint, void>)find("glActiveTexture");
        BindVertexArray = (delegate* unmanaged<uint, void>)find("glBindVertexArray");
        EnableAttribute = (delegate* unmanaged<uint, void>)find("glEnableVertexAttribArray");
        GenerateMipmap = (delegate* unmanaged<uint, void>)find("glGenerateMipmap");
        DepthMask = (delegate* unmanaged<byte, void>)find("glDepthMask");
        ColourMask = (delegate* unmanaged<byte, byte, byte, byte, void>)find("glColorMask");
        BindBuffer = (delegate* unmanaged<uint, uint, void>)find("glBindBuffer");
        BindTexture = (delegate* unmanaged<uint, uint, void>)find("glBindTexture");
        BindFramebuffer = (delegate* unmanaged<uint, uint, void>)find("glBindFramebuffer");
        BindRenderbuffer = (delegate* unmanaged<uint, uint, void>)find("glBindRenderbuffer");
        AttachShader = (delegate* unmanaged<uint, uint, void>)find("glAttachShader");
        DetachShader = (delegate* unmanaged<uint, uint, void>)find("glDetachShader");
        AttributeDivisor = (delegate* unmanaged<uint, uint, void>)find("glVertexAttribDivisor");
        BlendFuncSeparate = (delegate* unmanaged<uint, uint, uint, uint, void>)find("glBlendFuncSeparate");
        Viewport = (delegate* unmanaged<int, int, int, int, void>)find("glViewport");
        Scissor = (delegate* unmanaged<int, int, int, int, void>)find("glScissor");
        ClearColour = (delegate* unmanaged<float, float, float, float, void>)find("glClearColor");
        ClearDepth = (delegate* unmanaged<double, void>)find("glClearDepth");
        GenBuffers = (delegate* unmanaged<int, uint*, void>)find("glGenBuffers");
        DeleteBuffers = (delegate* unmanaged<int, uint*, void>)find("glDeleteBuffers");
        GenVertexArrays = (delegate* unmanaged<int, uint*, void>)find("glGenVertexArrays");
        DeleteVertexArrays = (delegate* unmanaged<int, uint*, void>)find("glDeleteVertexArrays");
        GenTextures = (delegate* unmanaged<int, uint*, void>)find("glGenTextures");
        DeleteTextures = (delegate* unmanaged<int, uint*, void>)find("glDeleteTextures");
        GenFramebuffers = (delegate* unmanaged<int, uint*, void>)find("glGenFramebuffers");
        DeleteFramebuffers = (delegate* unmanaged<int, uint*, void>)find("glDeleteFramebuffers");
        GenRenderbuffers = (delegate* unmanaged<int, uint*, void>)find("glGenRenderbuffers");
        DeleteRenderbuffers = (delegate* unmanaged<int, uint*, void>)find("glDeleteRenderbuffers");
        BufferData = (delegate* unmanaged<uint, nint, void*, uint, void>)find("glBufferData");
        BindBufferRange = (delegate* unmanaged<uint, uint, uint, nint, nint, void>)find("glBindBufferRange");
        AttributePointer = (delegate* unmanaged<uint, int, uint, byte, int, nint, void>)find("glVertexAttribPointer");
        AttributeIntPointer = (delegate* unmanaged<uint, int, uint, int, nint, void>)find("glVertexAttribIPointer");
        Attribute4 = (delegate* unmanaged<uint, float, float, float, float, void>)find("glVertexAttrib4f");
        DrawElements = (delegate* unmanaged<uint, int, uint, nint, void>)find("glDrawElements");
        DrawElementsInstanced = (delegate* unmanaged<uint, int, uint, nint, int, void>)find("glDrawElementsInstanced");
        DrawArrays = (delegate* unmanaged<uint, int, int, void>)find("glDrawArrays");
        CreateShader = (delegate* unmanaged<uint, uint>)find("glCreateShader");
        CheckFramebuffer = (delegate* unmanaged<uint, uint>)find("glCheckFramebufferStatus");
        CreateProgram = (delegate* unmanaged<uint>)find("glCreateProgram");
        ShaderSource = (delegate* unmanaged<uint, int, byte**, int*, void>)find("glShaderSource");
        GetShader = (delegate* unmanaged<uint, uint, int*, void>)find("glGetShaderiv");
        GetProgram = (delegate* unmanaged<uint, uint, int*, void>)find("glGetProgramiv");
        GetShaderLog = (delegate* unmanaged<uint, int, int*, byte*, void>)find("glGetShaderInfoLog");
        GetProgramLog = (delegate* unmanaged<uint, int, int*, byte*, void>)find("glGetProgramInfoLog");
        GetActiveUniform = (delegate* unmanaged<uint, uint, int, int*, int*, uint*, byte*, void>)find("glGetActiveUniform");
        GetUniformLocation = (delegate* unmanaged<uint, byte*, int>)find("glGetUniformLocation");
        GetUniformBlockIndex = (delegate* unmanaged<uint, byte*, uint>)find("glGetUniformBlockIndex");
        UniformBlockBinding = (delegate* unmanaged<uint, uint, uint, void>)find("glUniformBlockBinding");
        GetUniform = (delegate* unmanaged<uint, int, float*, void>)find("glGetUniformfv");
        Uniform1Int = (delegate* unmanaged<int, int, void>)find("glUniform1i");
        Uniform1 = (delegate* unmanaged<int, int, float*, void>)find("glUniform1fv");
        Uniform2 = (delegate* unmanaged<int, int, float*, void>)find("glUniform2fv");
        Uniform3 = (delegate* unmanaged<int, int, float*, void>)find("glUniform3fv");
        Uniform4 = (delegate* unmanaged<int, int, float*, void>)find("glUniform4fv");
        TextureImage = (delegate* unmanaged<uint, int, int, int, int, int, uint, uint, void*, void>)find("glTexImage2D");
        TextureSubImage = (delegate* unmanaged<uint, int, int, int, int, int, uint, uint, void*, void>)find("glTexSubImage2D");
        TextureParameter = (delegate* unmanaged<uint, uint, int, void>)find("glTexParameteri");
        FramebufferTexture = (delegate* unmanaged<uint, uint, uint, uint, int, void>)find("glFramebufferTexture2D");
        FramebufferRenderbuffer = (delegate* unmanaged<uint, uint, uint, uint, void>)find("glFramebufferRenderbuffer");
        RenderbufferStorage = (delegate* unmanaged<uint, uint, int, int, void>)find("glRenderbufferStorage");
        RenderbufferStorageMultisample =
            (delegate* unmanaged<uint, int, uint, int, int, void>)find("glRenderbufferStorageMultisample");
        BlitFramebuffer =
            (delegate* unmanaged<int, int, int, int, int, int, int, int, uint, uint, void>)find("glBlitFramebuffer");
        ReadPixels = (delegate* unmanaged<int, int, int, int, uint, uint, void*, void>)find("glReadPixels");
        GetInteger = (delegate* unmanaged<uint, int*, void>)find("glGetIntegerv");
        GetString = (delegate* unmanaged<uint, byte*>)find("glGetString");
        Finish = (delegate* unmanaged<void>)find("glFinish");
        GenQueries = (delegate* unmanaged<int, uint*, void>)find("glGenQueries");
        BeginQuery = (delegate* unmanaged<uint, uint, void>)find("glBeginQuery");
        EndQuery = (delegate* unmanaged<uint, void>)find("glEndQuery");
        GetQuery = (delegate* unmanaged<uint, uint, uint*, void>)find("glGetQueryObjectuiv");
        // Can only be asked once GetString is bound. A null answer becomes an empty text, which
        // counts as a graphics card.
        var renderer = Marshal.PtrToStringUTF8((nint)GetString(Renderer)) ?? "";
        IsSoftware = renderer.Contains("llvmpipe", StringComparison.OrdinalIgnoreCase)
            || renderer.Contains("software", StringComparison.OrdinalIgnoreCase);
        // Raised only after every lookup has succeeded. Made starts again at 0 because the earlier
        // context took its objects with it.
        Session++;
        Made = 0;
        IsReady = true;
    }

    /// <summary>
    /// Pointers, Session and Made stay as they are until the next Load; only the flag tells that
    /// they are out of date.
    /// </summary>
    public static void Forget() => IsReady = false;

    /// <summary>
    /// Pass one of the Gen functions. The id is a local on the stack, so its address holds for the
    /// call without pinning.
    /// </summary>
    public static uint Make(delegate* unmanaged<int, uint*, void> generate) { uint id; generate(1, &id); Made++; return id; }

    /// <summary>
    /// Takes an id from Make, once, with the Delete function of its kind. OpenGL ignores an id of
    /// 0, but Made goes down all the same. The caller's own variable keeps the old number.
    /// </summary>
    public static void Free(delegate* unmanaged<int, uint*, void> delete, uint id) { delete(1, &id); Made--; }

    /// <summary>
    /// Only for values that are a single number: a query that answers with several would write past
    /// this local.
    /// </summary>
    public static int Number(uint what) { int value; GetInteger(what, &value); return value; }

    private static Func<string, nint> Finder()
    {
        if (OperatingSystem.IsMacOS())
        {
            // The framework exports its functions directly, so no asking function is needed, and
            // GetExport itself throws for a missing name. The library is never unloaded, which
            // keeps the pointers valid.
            var framework = NativeLibrary.Load("/System/Library/Frameworks/OpenGL.framework/OpenGL");
            return name => NativeLibrary.GetExport(framework, name);
        }
        var windows = OperatingSystem.IsWindows();
        // Any system besides macOS and Windows takes the second name. Load throws if the library
        // is absent.
        var library = NativeLibrary.Load(windows ? "opengl32.dll" : "libGL.so.1");
        var asker = windows ? "wglGetProcAddress" : "glXGetProcAddressARB";
        var get = (delegate* unmanaged<byte*, nint>)NativeLibrary.GetExport(library, asker);
        return name =>
        {
            // The native side wants bytes that end with a zero. The copy is only needed during the
            // call and is freed right after it.
            var text = Marshal.StringToCoTaskMemUTF8(name);
            var found = get((byte*)text);
            Marshal.FreeCoTaskMem(text);
            // On Windows the oldest functions are found in the library alone.
            if (found is 0 or 1 or 2 or 3 or -1) NativeLibrary.TryGetExport(library, name, out found);
            // On Linux a result other than 0 does not prove that the driver has the function,
            // since glXGetProcAddressARB may return an address for unknown names.
            return found != 0 ? found : throw DriverProbe.Refusal($"There is no {name}");
        };
    }
}
