/*
 * Plays one Stroller in a temporary folder, with the seed and the number of presses taken from the
 * arguments, and prints its lines except those with certain beginnings.
 */
using System.IO;
namespace SharkTide.Driver;
public static class Scratch
{
    public static int Run(string[] args)
    {
        var dir = Directory.CreateTempSubdirectory("trace-").FullName;
        var life = new Life { Seed = int.Parse(args[0]), Date = Session.UsualStart, Presses = int.Parse(args[1]), Means = Life.Wealth.Rich };
        // Kept before the redirect, so the chosen lines reach standard output while other console
        // text goes to the error stream.
        var output = Console.Out;
        Console.SetOut(Console.Error);
        Stroller.SeaOnly = true;
        new Stroller(life, dir, line => { if (!line.StartsWith("time") && !line.StartsWith("reached") && !line.StartsWith("count") && !line.StartsWith("sav") && !line.StartsWith("safe")) output.WriteLine(line.Replace("\f", "\n     ")); }).Play();
        Directory.Delete(dir, true);
        return 0;
    }
}
