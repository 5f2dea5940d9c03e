/*
 * Turns a sorted draw list into as few draw calls as its order allows and sends them through
 * OpenGL. Begin comes first in a picture: it uploads the scene and brings the card and the
 * remembered state into step. Paint sorts, gathers items into batches, uploads corners, bones and
 * instances, and then draws; Repeat draws the same batches again without gathering. Use and Bind
 * choose program, numbers and pictures for a material and skip what the card already has. End
 * hands the card over to other drawing, so Begin has to come before the next painting.
 */
using System.Runtime.InteropServices;

namespace SharkTide.Engine;

/// <summary>Sends a sorted list to the graphics card: neighbours that are alike become one call.</summary>
internal static unsafe class Painter
{
    /// <summary>
    /// The seven attributes from 6 to 12 are the seven vectors that Fill writes, in the order of
    /// the indices in DrawSketch.
    /// </summary>
    public const uint FirstInstanceAttribute = 6, InstanceAttributes = 7;

    /// <summary>
    /// One draw call. For a mesh, From and Count are instances, and From is a position in the
    /// sorted list; for a sketch they are indices in the pencil's triangles. Bones is the first
    /// bone row, or -1 for none. Mesh is null for sketches and for screens, which IsScreen tells
    /// apart.
    /// </summary>
    private struct Batch
    {
        public Material Material;
        public Mesh? Mesh;
        public int Part, From, Count, Bones;
        public bool IsMirrored, IsScreen;
        public Shape Shape;
    }

    /// <summary>
    /// Slots follow the sorted order of the list. Those of sketches and screens are not filled.
    /// </summary>
    private static Instance[] instances = new Instance[1024];
    private static Batch[] batches = new Batch[256];
    private static int batchCount;
    private static readonly Pencil pencil = new();
    private static uint instanceBuffer, boneBuffer, sceneBuffer, sketchArray, sketchCorners, sketchTriangles;
    /// <summary>
    /// The Gl session that the buffers belong to; Begin makes new ones when it has changed.
    /// </summary>
    private static int session;

    // What the card was last told, so that it is not told again.
    private static ShaderProgram? program;
    /// <summary>
    /// These mirror the card's state. Whatever changes the card during a picture must change them
    /// too, or a needed call is left out.
    /// </summary>
    private static BoundLook? bound;
    private static Blending blending;
    private static bool writesDepth, bothSides, isClockwise;

    /// <summary>
    /// Kept so that TurnOver can begin again with one value changed.
    /// </summary>
    private static SceneValues last;

    /// <summary>What all bodies of this picture have in common.</summary>
    private static Shape common;

    /// <summary>Triangles and calls of the last picture.</summary>
    public static int TriangleCount, CallCount;

    public static void Begin(in SceneValues scene)
    {
        if (session != Gl.Session) MakeBuffers();
        last = scene;
        common = scene.IsSubmerged ? Shape.Submerged : Shape.Plain;
        Gl.BindBuffer(Gl.UniformBuffer, sceneBuffer);
        fixed (SceneValues* p = &scene) Gl.BufferData(Gl.UniformBuffer, sizeof(SceneValues), p, Gl.StreamDraw);
        Gl.BindBufferRange(Gl.UniformBuffer, ShaderProgram.SceneBlock, sceneBuffer, 0, sizeof(SceneValues));
        Gl.Enable(Gl.DepthTest);
        Gl.DepthFunc(Gl.LessOrEqual);
        Gl.DepthMask(1);
        Gl.Enable(Gl.CullFace);
        Gl.CullMode(Gl.Back);
        Gl.FrontFace(Gl.Anticlockwise);
        // Called directly and not through Use, because the remembered blending may no longer be
        // what the card has. The fields below are then set to just what was sent above.
        Mix(Blending.Solid);
        // With no program and no look remembered, the next Use binds both and sends the numbers
        // again.
        program = null;
        bound = null;
        blending = Blending.Solid;
        writesDepth = true;
        bothSides = isClockwise = false;
    }

    /// <summary>Depth can only be cleared while it may be written.</summary>
    public static void WriteDepth()
    {
        if (!writesDepth) Gl.DepthMask(1);
        writesDepth = true;
    }

    /// <summary>From here on pictures are drawn with their rows from the top, as surfaces keep them.</summary>
    public static void TurnOver()
    {
        // The value travels in the scene block, so the block has to be sent anew, which Begin
        // does.
        last.Across.W = -1;
        Begin(last);
    }

    /// <summary>
    /// The steps build on each other: sorting brings like items together, gathering joins them, and
    /// the buffers must be full before the first call.
    /// </summary>
    public static void Paint(Eye eye, DrawList list)
    {
        list.Sort();
        Gather(eye, list);
        Upload(list);
        Repeat(eye);
    }

    /// <summary>Submits what was painted last once more.</summary>
    public static void Repeat(Eye eye)
    {
        // Instance values are read from whatever buffer is bound here; without one the driver reads at address 0.
        Gl.BindBuffer(Gl.ArrayBuffer, instanceBuffer);
        // Batches and buffers are still those of the last Paint. The eye given here decides the
        // winding alone; sketches keep the form written for the eye of that Paint.
        for (var i = 0; i < batchCount; i++) Draw(ref batches[i], eye);
        Gl.BindVertexArray(0);
    }

    /// <summary>Leaves the card as Raylib's 2D drawing expects it.</summary>
    public static void End()
    {
        Gl.UseProgram(0);
        Gl.ActiveTexture(Gl.Texture0);
        Gl.BindTexture(Gl.Texture2D, 0);
        Gl.BindVertexArray(0);
        Gl.BindBuffer(Gl.ArrayBuffer, 0);
        Gl.Disable(Gl.DepthTest);
        Gl.DepthMask(1);
        Gl.Enable(Gl.CullFace);
        Gl.FrontFace(Gl.Anticlockwise);
        Gl.ColourMask(1, 1, 1, 1);
        Gl.Enable(Gl.Blend);
        Gl.BlendFuncSeparate(Gl.SourceAlpha, Gl.OneMinusSourceAlpha, Gl.SourceAlpha, Gl.OneMinusSourceAlpha);
    }

    /// <summary>
    /// The corner buffer has to be bound when Layout describes it. The index buffer is bound while
    /// the array is, because the array remembers that binding, and DrawSketch relies on it.
    /// </summary>
    private static void MakeBuffers()
    {
        session = Gl.Session;
        instanceBuffer = Gl.Make(Gl.GenBuffers);
        boneBuffer = Gl.Make(Gl.GenBuffers);
        sceneBuffer = Gl.Make(Gl.GenBuffers);
        sketchCorners = Gl.Make(Gl.GenBuffers);
        sketchTriangles = Gl.Make(Gl.GenBuffers);
        sketchArray = Gl.Make(Gl.GenVertexArrays);
        Gl.BindVertexArray(sketchArray);
        Gl.BindBuffer(Gl.ArrayBuffer, sketchCorners);
        Gl.BindBuffer(Gl.ElementBuffer, sketchTriangles);
        MeshBuffers.Layout();
        Gl.BindVertexArray(0);
    }

    // ---- from items to batches

    private static void Gather(Eye eye, DrawList list)
    {
        // Grows to the list's capacity rather than its count, so it grows no more often than the
        // list. The old contents may go, as instances are filled anew.
        if (instances.Length < list.Count) instances = new Instance[list.Items.Length];
        // Forgotten ones would keep their meshes alive.
        Array.Clear(batches, 0, batchCount);
        batchCount = 0;
        pencil.Begin();
        for (var i = 0; i < list.Count; i++)
        {
            // Items stay where they are; Order holds their sorted sequence.
            ref var item = ref list.Items[list.Order[i]];
            if (item.IsScreen) NextBatch() = new Batch { Material = item.Material, Bones = -1, IsScreen = true };
            else if (item.Sketch != null) Sketch(eye, ref item);
            else Place(ref item, i);
        }
    }

    private static void Place(ref DrawItem item, int at)
    {
        // Done before the batch is sought, because an item that joins a batch needs its instance
        // just as much.
        Fill(ref instances[at], ref item);
        // A body with bones gets a batch of its own, since one range of bone rows is bound for
        // each call.
        if (batchCount > 0 && item.Bones < 0)
        {
            ref var last = ref batches[batchCount - 1];
            // Tint, colour and emission are not compared: they travel with each instance, so
            // materials that differ just there still share a call. Mirrored bodies are kept apart
            // because the winding holds for a whole call.
            if (last.Mesh == item.Mesh && last.Part == item.Part && last.Bones < 0 && last.IsMirrored == item.IsMirrored
                && last.Shape == item.Shape
                && last.Material.Look == item.Material.Look && last.Material.Queue == item.Material.Queue)
            {
                last.Count++;
                return;
            }
        }
        ref var batch = ref NextBatch();
        batch = new Batch
        {
            Material = item.Material, Mesh = item.Mesh, Part = item.Part, From = at, Count = 1, Bones = item.Bones,
            IsMirrored = item.IsMirrored, Shape = item.Shape,
        };
    }

    private static void Fill(ref Instance instance, ref DrawItem item)
    {
        if (item.Bones >= 0)
        {
            // With bones the instance gets the identity, and the item's own pose is not used.
            instance.Row0 = Vector4.UnitX;
            instance.Row1 = Vector4.UnitY;
            instance.Row2 = Vector4.UnitZ;
        }
        else
        {
            ref var m = ref item.Pose;
            // The matrix keeps its translation in the fourth row, so its columns become rows here
            // and the constant fourth column is dropped. A move by 5 along x has M41 = 5 and gives
            // Row0 = (1, 0, 0, 5), whose product with (x, y, z, 1) is x + 5.
            instance.Row0 = new Vector4(m.M11, m.M21, m.M31, m.M41);
            instance.Row1 = new Vector4(m.M12, m.M22, m.M32, m.M42);
            instance.Row2 = new Vector4(m.M13, m.M23, m.M33, m.M43);
        }
        instance.Swim = item.Swim;
        instance.Tint = item.Material.InstanceTint;
        instance.Colour = item.Material.InstanceColour;
        // Packs four single numbers into one attribute: emission first, then the lag.
        instance.Extra = new Vector4(item.Material.InstanceEmission, item.Lag.X, item.Lag.Y, item.Lag.Z);
    }

    private static void Sketch(Eye eye, ref DrawItem item)
    {
        // Despite its name TriangleCount counts indices, three for each triangle. What Write
        // appends is the difference before and after.
        var from = pencil.TriangleCount;
        item.Sketch!.Write(eye, pencil);
        var count = pencil.TriangleCount - from;
        // An empty sketch makes no batch.
        if (count == 0) return;
        if (batchCount > 0)
        {
            ref var last = ref batches[batchCount - 1];
            // The pencil only appends here, so the new indices follow the last ones and a larger
            // count is enough. The whole material is compared, unlike in Place, since its tint and
            // colour are set once for the call.
            if (last.Mesh == null && !last.IsScreen && last.Material == item.Material) { last.Count += count; return; }
        }
        ref var batch = ref NextBatch();
        batch = new Batch { Material = item.Material, From = from, Count = count, Bones = -1 };
    }

    private static ref Batch NextBatch()
    {
        // Resizing makes a new array, so a reference to a batch taken earlier would point into the
        // old one. Do not use such a reference after this call.
        if (batchCount == batches.Length) Array.Resize(ref batches, batchCount * 2);
        return ref batches[batchCount++];
    }

    private static void Upload(DrawList list)
    {
        Gl.BindVertexArray(0);
        Send(Gl.ArrayBuffer, sketchCorners, MemoryMarshal.AsBytes(pencil.Corners.AsSpan(0, pencil.CornerCount)));
        // The index buffer binding belongs to the bound array, so the sketch array is bound for
        // this step and let go after it.
        Gl.BindVertexArray(sketchArray);
        Send(Gl.ElementBuffer, sketchTriangles, MemoryMarshal.AsBytes(pencil.Triangles.AsSpan(0, pencil.TriangleCount)));
        Gl.BindVertexArray(0);
        Send(Gl.UniformBuffer, boneBuffer, MemoryMarshal.AsBytes(list.Bones.AsSpan(0, list.BoneRows)));
        Send(Gl.ArrayBuffer, instanceBuffer, MemoryMarshal.AsBytes(instances.AsSpan(0, list.Count)));
    }

    private static void Send(uint kind, uint buffer, ReadOnlySpan<byte> bytes)
    {
        Gl.BindBuffer(kind, buffer);
        // Nothing is sent for an empty span; the buffer then keeps its old contents, and no batch
        // refers to them.
        if (bytes.Length > 0) fixed (byte* p = bytes) Gl.BufferData(kind, bytes.Length, p, Gl.StreamDraw);
    }

    // ---- from batches to the card

    private static void Draw(ref Batch batch, Eye eye)
    {
        Use(batch.Material, batch.Shape);
        // A mirrored pose turns the winding of triangles round, and so does an upside-down eye;
        // both together cancel out.
        var clockwise = batch.IsMirrored != eye.IsUpsideDown;
        if (clockwise != isClockwise)
        {
            isClockwise = clockwise;
            Gl.FrontFace(clockwise ? Gl.Clockwise : Gl.Anticlockwise);
        }
        CallCount++;
        if (batch.IsScreen) { FillScreen(); return; }
        if (batch.Mesh == null) { DrawSketch(ref batch); return; }
        var buffers = batch.Mesh.Buffers;
        Gl.BindVertexArray(buffers.Array);
        // The pointers are stored in the bound array, so the mesh's array is bound first. They
        // also refer to the instance buffer that Repeat has bound.
        Begin(batch.From);
        // A row is 16 bytes and a bone takes three, 48 bytes. Row 32, for example, starts at byte
        // 512. The range has the full size whatever the body uses.
        if (batch.Bones >= 0) Gl.BindBufferRange(Gl.UniformBuffer, ShaderProgram.BonesBlock, boneBuffer, batch.Bones * 16, SkinnedView.MostBones * 48);
        var (from, count) = batch.Mesh.Part(batch.Part);
        TriangleCount += count / 3 * batch.Count;
        if (!batch.Material.Look.Shader.IsWhole)
        {
            Gl.DrawElementsInstanced(Gl.Triangles, count, buffers.IndexType, from * buffers.IndexSize, batch.Count);
            return;
        }
        // Whole bodies are drawn one by one, twice each: first without colour, for depth, then
        // with colour. When the shader writes depth, just the nearest surface passes the second
        // time, so a see-through body does not show its own far parts. That needs the depth test
        // to let equal values through.
        for (var i = 0; i < batch.Count; i++)
        {
            Begin(batch.From + i);
            Gl.ColourMask(0, 0, 0, 0);
            Gl.DrawElementsInstanced(Gl.Triangles, count, buffers.IndexType, from * buffers.IndexSize, 1);
            Gl.ColourMask(1, 1, 1, 1);
            Gl.DrawElementsInstanced(Gl.Triangles, count, buffers.IndexType, from * buffers.IndexSize, 1);
        }
    }

    private static void Begin(int instance)
    {
        // The draw call takes no first instance, so the pointers themselves are moved to it:
        // attribute i begins i * 16 bytes into the instance.
        for (uint i = 0; i < InstanceAttributes; i++)
            Gl.AttributePointer(FirstInstanceAttribute + i, 4, Gl.Float, 0, Instance.Size, instance * Instance.Size + (int)i * 16);
    }

    /// <summary>Draws one picture through a material over everything, on whatever surface is bound.</summary>
    public static void Pass(Material material)
    {
        // Without the depth test the picture covers all that is there, and depth is not written
        // either. Use keeps the remembered state right for what is painted next.
        Gl.Disable(Gl.DepthTest);
        Use(material, Shape.Plain);
        FillScreen();
        Gl.Enable(Gl.DepthTest);
    }

    private static void FillScreen()
    {
        Gl.BindVertexArray(sketchArray);
        // Four corners in a strip make the two triangles counted below.
        Gl.DrawArrays(Gl.TriangleStrip, 0, 4);
        TriangleCount += 2;
    }

    private static void DrawSketch(ref Batch batch)
    {
        Gl.BindVertexArray(sketchArray);
        var material = batch.Material;
        // A sketch has no instance, so the seven values are constants for the call: identity pose,
        // no swim, the material's colours and no lag. Their order must match Fill.
        Constant(0, Vector4.UnitX);
        Constant(1, Vector4.UnitY);
        Constant(2, Vector4.UnitZ);
        Constant(3, default);
        Constant(4, material.InstanceTint);
        Constant(5, material.InstanceColour);
        Constant(6, new Vector4(material.InstanceEmission, 0, 0, 0));
        // From counts indices of 4 bytes each, and the call wants bytes.
        Gl.DrawElements(Gl.Triangles, batch.Count, Gl.UnsignedInt, batch.From * 4);
        TriangleCount += batch.Count / 3;
    }

    private static void Constant(uint attribute, Vector4 v) =>
        Gl.Attribute4(FirstInstanceAttribute + attribute, v.X, v.Y, v.Z, v.W);

    private static void Use(Material material, Shape shape)
    {
        var look = material.Look;
        var shader = look.Shader;
        var values = Bind(look, shape | common);
        if (shader.Blending != blending) Mix(blending = shader.Blending);
        // Must come before the early return below: WriteDepth may have switched writing on since
        // this same look was last used.
        if (shader.WritesDepth != writesDepth) Gl.DepthMask((writesDepth = shader.WritesDepth) ? (byte)1 : (byte)0);
        if (shader.BothSides != bothSides)
        {
            bothSides = shader.BothSides;
            if (bothSides) Gl.Disable(Gl.CullFace); else Gl.Enable(Gl.CullFace);
        }
        // The same look in the same shape came just before, so its program and numbers are still
        // in place.
        if (values == bound) return;
        bound = values;
        // Numbers are set on the program in use, so the switch comes before they are sent.
        if (values.Program != program) Gl.UseProgram((program = values.Program!).Id);
        Send(values);
    }

    /// <summary>Puts a look's values in the order of its program, when something changed since the last time.</summary>
    private static BoundLook Bind(Look look, Shape shape)
    {
        // Kept for each look and shape, as each shape may have a program of its own.
        var values = look.Bound[(int)shape] ??= new BoundLook();
        // A change in the look, in the stage's globals or of the Gl session makes the kept values
        // outdated.
        var version = HashCode.Combine(look.Version, Stage.Globals.Version, Gl.Session);
        if (values.Version == version && values.Program != null) return values;
        values.Version = version;
        values.Program = look.Shader.Program(look, shape);
        if (values.Numbers.Length != values.Program.Values.Count) values.Numbers = new Vector4[values.Program.Values.Count];
        if (values.Pictures.Length != values.Program.Slots.Count) values.Pictures = new Picture?[values.Program.Slots.Count];
        for (var i = 0; i < values.Numbers.Length; i++)
        {
            var wanted = values.Program.Values[i];
            // The look's own number wins, then the stage's global, then the default of the
            // program.
            values.Numbers[i] = look.Numbers.TryGetValue(wanted.Name, out var own) ? own
                : Stage.Globals.TryGet(wanted.Name, out var common) ? common : wanted.Default;
        }
        for (var i = 0; i < values.Pictures.Length; i++)
        {
            var name = values.Program.Slots[i].Name;
            // These four names lead to the common pictures even when the look has one of the same
            // name. Other names missing from the look give null, for which Send takes white.
            values.Pictures[i] = name switch
            {
                "caustics" => CommonPictures.Caustics,
                "noise" => CommonPictures.Noise,
                "stones" => CommonPictures.Stones,
                "heaps" => CommonPictures.Heaps,
                _ => look.Pictures.GetValueOrDefault(name),
            };
        }
        return values;
    }

    private static void Send(BoundLook values)
    {
        var wanted = values.Program!.Values;
        for (var i = 0; i < values.Numbers.Length; i++)
        {
            fixed (Vector4* p = &values.Numbers[i])
            {
                var location = wanted[i].Location;
                // Each number is stored as four floats, of which the first ones are sent: with 2
                // parts just X and Y.
                switch (wanted[i].Parts)
                {
                    case 1: Gl.Uniform1(location, 1, (float*)p); break;
                    case 2: Gl.Uniform2(location, 1, (float*)p); break;
                    case 3: Gl.Uniform3(location, 1, (float*)p); break;
                    default: Gl.Uniform4(location, 1, (float*)p); break;
                }
            }
        }
        for (var i = 0; i < values.Pictures.Length; i++)
        {
            // Asking for the texture may upload it, so that comes before the binding.
            var texture = (values.Pictures[i] ?? Picture.White).Texture;
            // The position among the slots is also the number of the texture unit.
            Gl.ActiveTexture(Gl.Texture0 + (uint)i);
            Gl.BindTexture(Gl.Texture2D, texture);
        }
        Gl.ActiveTexture(Gl.Texture0);
    }

    private static void Mix(Blending how)
    {
        var isSeen = how == Blending.Unseen ? (byte)0 : (byte)1;
        // Unseen things write no colour but can still write depth.
        Gl.ColourMask(isSeen, isSeen, isSeen, isSeen);
        if (how is Blending.Solid or Blending.Unseen) { Gl.Disable(Gl.Blend); return; }
        // The result is the source times the first factor plus what is there times the second.
        // Lighten with 0.5 on 0.8 gives 0.5 * 0.2 + 0.8 = 0.9. The last case multiplies: 0.5 on
        // 0.8 gives 0.4, with alpha left alone.
        Gl.Enable(Gl.Blend);
        // The second pair keeps the alpha of a surface right, for pictures that are laid over something later.
        if (how == Blending.Over) Gl.BlendFuncSeparate(Gl.SourceAlpha, Gl.OneMinusSourceAlpha, Gl.One, Gl.OneMinusSourceAlpha);
        else if (how == Blending.Add) Gl.BlendFuncSeparate(Gl.SourceAlpha, Gl.One, Gl.Zero, Gl.One);
        // The brighter it is already, the less is added: light never burns out what it falls on.
        else if (how == Blending.Lighten) Gl.BlendFuncSeparate(Gl.OneMinusDestinationColour, Gl.One, Gl.Zero, Gl.One);
        // Light that falls on a thing shows its forms: dark folds stay dark.
        else if (how == Blending.Brighten) Gl.BlendFuncSeparate(Gl.DestinationColour, Gl.One, Gl.Zero, Gl.One);
        else if (how == Blending.Glaze) Gl.BlendFuncSeparate(Gl.One, Gl.OneMinusSourceAlpha, Gl.One, Gl.OneMinusSourceAlpha);
        else Gl.BlendFuncSeparate(Gl.DestinationColour, Gl.Zero, Gl.Zero, Gl.One);
    }
}
