using System.Diagnostics;
using System.IO;
using System.Runtime.InteropServices;

namespace SharkTide.Driver;

/// <summary>A disk that is really full: a small one in memory where one may be mounted, else a limit on what this process may write.</summary>
public static class Disk
{
    private const string Ballast = "ballast";
    private const int Megabytes = 16, Page = 4096, FileSizeLimit = 1, FileTooLargeSignal = 25, Ignored = 1;

    public static bool CanBeFull => !OperatingSystem.IsWindows();

    public static bool Mount(string folder) => OperatingSystem.IsLinux() && Run("mount", "-t", "tmpfs", "-o", $"size={Megabytes}m", "soak", folder);
    public static void Unmount(string folder) => Run("umount", folder);

    /// <summary>
    /// Leaves so many pages, so that some files are written by halves. Whoever stops a stroll takes the small disk from under the player,
    /// who must not fill the large one then.
    /// </summary>
    public static void Fill(string profile, bool isOwn, int pagesLeft)
    {
        if (!isOwn) { Limit((ulong)(pagesLeft * Page)); return; }
        FileWriter.Finish();
        using var file = new FileStream(Path.Combine(profile, Ballast), FileMode.Append, FileAccess.Write, FileShare.None, bufferSize: 0);
        try { for (var page = new byte[Page]; file.Length < Megabytes << 20;) file.Write(page); }
        catch (IOException) { file.SetLength(Math.Max(0, file.Length - pagesLeft * Page)); }
    }

    public static void MakeRoom(string profile, bool isOwn)
    {
        if (isOwn) File.Delete(Path.Combine(profile, Ballast));
        else if (CanBeFull) Limit(ulong.MaxValue);
    }

    private static void Limit(ulong bytes)
    {
        var limits = new ulong[2];
        signal(FileTooLargeSignal, Ignored);
        getrlimit(FileSizeLimit, limits);
        limits[0] = Math.Min(bytes, limits[1]);
        if (setrlimit(FileSizeLimit, limits) != 0) throw new InvalidOperationException("The size of files cannot be limited");
    }

    private static bool Run(string program, params string[] arguments)
    {
        using var process = Process.Start(new ProcessStartInfo(program, arguments) { RedirectStandardError = true })!;
        process.WaitForExit();
        return process.ExitCode == 0;
    }

    [DllImport("libc")] private static extern int getrlimit(int resource, [Out] ulong[] limits);
    [DllImport("libc")] private static extern int setrlimit(int resource, ulong[] limits);
    [DllImport("libc")] private static extern nint signal(int number, nint handler);
}
