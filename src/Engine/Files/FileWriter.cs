using System.Collections.Concurrent;
using System.IO;
using System.Threading;

namespace SharkTide.Engine;

/// <summary>
/// Writes files beside the game, one after the other in the order in which they were asked for. Each is written beside
/// the old one, flushed to the disk and put in its place, so that a crash or a full disk leaves one of the two whole.
/// </summary>
public static class FileWriter
{
    private const string Scratch = ".new";
    private const int SteadyFrames = 3;
    private const int Attempts = 20, MillisecondsBetween = 100;

    private sealed class Job(Action work, Action<Exception?>? done)
    {
        public readonly Action Work = work;
        public readonly Action<Exception?>? Done = done;
        public readonly ManualResetEventSlim Over = new();
        public readonly int Frame = Clock.FrameCount;
        public Exception? Fault;
    }

    private static readonly BlockingCollection<Job> queue = new();
    private static readonly Queue<Job> asked = new();

    /// <summary>What could not be written yet, by its file. Only work in the queue touches it.</summary>
    private static readonly Dictionary<string, byte[]> late = [];

    private static Thread? writer;

    /// <summary>
    /// The bytes must not change any more. The callback comes on the main thread, in a later frame: with null when the
    /// file is safe, or with what went wrong; then the old file is still there.
    /// </summary>
    public static void Write(string file, byte[] bytes, Action<Exception?>? done = null) => Do(() =>
    {
        WriteNow(file, bytes);
        late.Remove(file);
    }, done);

    /// <summary>
    /// For what later files build upon: if it cannot be written, because the disk is full, it is tried again ahead of each of them.
    /// </summary>
    public static void WriteFirst(string file, byte[] bytes, Action<Exception?>? done = null) => Do(() =>
    {
        late[file] = bytes;
        WriteNow(file, bytes);
        late.Remove(file);
    }, done);

    /// <summary>Other work with files that must keep its place in the order, such as a copy of what was just written. It is done again while a file is held.</summary>
    public static void Do(Action work, Action<Exception?>? done = null)
    {
        var job = new Job(work, done);
        asked.Enqueue(job);
        queue.Add(job);
        if (writer != null) return;
        writer = new Thread(Run) { IsBackground = true, Name = "files" };
        writer.Start();
        AppDomain.CurrentDomain.ProcessExit += static (_, _) => WaitForAll();
    }

    /// <summary>Writes within this call, with the same care. A private file can be read by its owner alone.</summary>
    public static void WriteNow(string file, byte[] bytes, bool isPrivate = false)
    {
        if (Path.GetDirectoryName(Path.GetFullPath(file)) is { } folder) Directory.CreateDirectory(folder);
        var scratch = file + Scratch;
        try
        {
            var how = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write, Share = FileShare.None };
            // On Windows the user's own folder is closed to others.
            if (isPrivate && !OperatingSystem.IsWindows()) how.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
            using (var stream = new FileStream(scratch, how))
            {
                stream.Write(bytes);
                stream.Flush(flushToDisk: true);
            }
            File.Move(scratch, file, overwrite: true);
        }
        catch
        {
            try { File.Delete(scratch); } catch (IOException) { } catch (UnauthorizedAccessException) { }
            throw;
        }
    }

    /// <summary>
    /// Does it again while another program holds the file, such as a virus scanner or a backup: that is soon over. On Windows it is enough that
    /// somebody reads a file, and nobody may replace it.
    /// </summary>
    public static void Patiently(Action work)
    {
        for (var attempt = 1; ; attempt++)
        {
            try
            {
                work();
                return;
            }
            catch (Exception e) when (attempt < Attempts && (IsHeld(e) || e is UnauthorizedAccessException && OperatingSystem.IsWindows()))
            {
                Thread.Sleep(MillisecondsBetween);
            }
        }
    }

    /// <summary>What Linux, macOS and Windows answer when somebody else has the file for himself.</summary>
    internal static bool IsHeld(Exception e) => e is IOException { HResult: 11 or 35 or unchecked((int)0x80070020) };

    /// <summary>Waits until everything is on the disk, and calls back. The game does not close before.</summary>
    public static void Finish()
    {
        while (asked.TryDequeue(out var job)) Answer(job);
    }

    /// <summary>Calls back for what is done; a repeatable run hears of it after a fixed number of frames.</summary>
    internal static void Advance()
    {
        while (asked.TryPeek(out var job))
        {
            if (Clock.IsSteady ? Clock.FrameCount < job.Frame + SteadyFrames : !job.Over.IsSet) return;
            asked.Dequeue();
            Answer(job);
        }
    }

    private static void Answer(Job job)
    {
        job.Over.Wait();
        if (job.Fault != null && job.Done == null) Log.Error($"A file was not written: {job.Fault.Message}");
        try { job.Done?.Invoke(job.Fault); }
        catch (Exception e) { Log.Exception(e, null); }
    }

    private static void Run()
    {
        foreach (var job in queue.GetConsumingEnumerable())
        {
            if (late.Count > 0) WriteLate();
            try { Patiently(job.Work); }
            catch (Exception e) { job.Fault = e; }
            job.Over.Set();
        }
    }

    private static void WriteLate()
    {
        foreach (var (file, bytes) in late)
        {
            try
            {
                WriteNow(file, bytes);
                late.Remove(file);
            }
            catch (Exception) { /* It was reported, and its turn comes again. */ }
        }
    }

    /// <summary>Nobody of the old game hears of its files any more, but they are written.</summary>
    internal static void Reset()
    {
        while (asked.TryDequeue(out var job)) job.Over.Wait();
        late.Clear();
    }

    private static void WaitForAll()
    {
        foreach (var job in asked.ToArray()) job.Over.Wait(TimeSpan.FromSeconds(10));
    }
}
