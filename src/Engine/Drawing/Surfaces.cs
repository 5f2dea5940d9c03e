/*
 * Gives a picture its own frame buffer and depth buffer when it is first drawn on or read. Bind
 * and Read both go through FrameOf, which finds the pair again in a weak table, so that table
 * keeps no picture alive. Release or the finaliser only queues the names in Leftover; Stage frees
 * them on the drawing thread.
 */
using System.Collections.Concurrent;
using System.Runtime.CompilerServices;

namespace SharkTide.Engine;

/// <summary>The frame buffers behind pictures that cameras draw on.</summary>
internal static unsafe class Surfaces
{
    public static readonly ConcurrentQueue<(uint buffer, uint depth)> Leftover = new();

    private sealed class Frame : IDisposable
    {
        private readonly int session = Gl.Session;
        public uint Buffer, Depth;

        ~Frame() => Dispose();

        public void Dispose()
        {
            // Names from another session are dropped, since the same numbers may now belong to
            // other objects.
            if (session == Gl.Session) Leftover.Enqueue((Buffer, Depth));
            GC.SuppressFinalize(this);
        }
    }

    private static ConditionalWeakTable<Picture, Frame> frames = new();

    /// <summary>Directs drawing to this picture.</summary>
    public static void Bind(Picture picture) => Gl.BindFramebuffer(Gl.Framebuffer, FrameOf(picture).Buffer);

    /// <summary>
    /// The array must hold four bytes a pixel: 24 for a picture of 3 by 2. The earlier binding is
    /// put back afterwards.
    /// </summary>
    public static void Read(Picture picture, byte[] into)
    {
        var before = (uint)Gl.Number(Gl.FramebufferBinding);
        Bind(picture);
        fixed (byte* p = into) Gl.ReadPixels(0, 0, picture.Width, picture.Height, Gl.Rgba, Gl.UnsignedByte, p);
        Gl.BindFramebuffer(Gl.Framebuffer, before);
    }

    public static void Release(Picture picture)
    {
        if (frames.TryGetValue(picture, out var frame) && frames.Remove(picture)) frame.Dispose();
    }

    /// <summary>After the window was closed its surfaces are gone.</summary>
    public static void Forget() => frames = new ConditionalWeakTable<Picture, Frame>();

    /// <summary>
    /// Colour lands directly in the picture's texture. Making a frame changes the binding, so Read
    /// notes the old one first.
    /// </summary>
    private static Frame FrameOf(Picture picture)
    {
        if (frames.TryGetValue(picture, out var frame)) return frame;
        frame = new Frame { Buffer = Gl.Make(Gl.GenFramebuffers), Depth = Gl.Make(Gl.GenRenderbuffers) };
        var texture = picture.Texture;
        Gl.BindRenderbuffer(Gl.Renderbuffer, frame.Depth);
        Gl.RenderbufferStorage(Gl.Renderbuffer, Gl.Depth24, picture.Width, picture.Height);
        Gl.BindFramebuffer(Gl.Framebuffer, frame.Buffer);
        Gl.FramebufferTexture(Gl.Framebuffer, Gl.ColourAttachment, Gl.Texture2D, texture, 0);
        Gl.FramebufferRenderbuffer(Gl.Framebuffer, Gl.DepthAttachment, Gl.Renderbuffer, frame.Depth);
        frames.Add(picture, frame);
        return frame;
    }
}
