/*
 * Picks one job from the command line and ends with an exit code. Modes named by the first word,
 * such as --bench or --runs, are tried in turn and hand over to other classes; whatever none of
 * them takes is read as options and one script. From these Main fills a Session and gives it the
 * script's lines, from a file or from the input. On that path the code is 0 when Play answers
 * true, 1 when it answers false, and 2 when the command line makes no sense.
 */
using System.Globalization;
using System.IO;
using SharkTide.Desktop;

namespace SharkTide.Driver;

/// <summary>Plays the real game by a script, the same way every time.</summary>
public static class Program
{
    /// <summary>
    /// Printed for --help and when no script is named. In a raw string the indentation of the
    /// closing quotes is cut from each line, so a new line must be indented at least as far or it
    /// does not compile.
    /// </summary>
    private const string Help = """
        ./drive SCRIPT [--profile DIR] [--seed N] [--scene NAME] [--tier NAME] [--date 2026-12-26T20:58] [--outside KEY=VALUE] [--window] [--watched]
        Plays the game by a script: without a window as fast as it can, with --window as a player sees it. "-" plays each line of
        the input as it comes, so that you can look before you go on; there pictures want --hidden. Ends with 1 after an
        exception in the log, an unmet "expect" or an "until" that never came; with --watched also after a broken promise of those that strolls look after.

          at 30 COMMAND            do it in frame 30 (30 frames are a second)
          step 90                  play on for 90 frames
          until InGame             play on until the game is in that state, or the scene of that name stands
          until score > 100        play on until a value is reached (60 seconds at most; "until 300 ..." for more)
          press Action             a short press of a button (Action, Power, Map, Cancel, ...) or key (Space, F1, ...)
          hold Action | let Action keep it pressed | let it go
          gamepad on               plug one in, or "off"; the game notices within seconds. Its keys: GamepadSouth, GamepadUp, ...
          steer 1 -0.5             the stick, right and up positive, until the next steer
          click 960 900            the mouse, in canvas units (1920x1080) from the upper left
          move 10 10 | drag 100 100 500 100 | wheel -3 | type 小鲨
          run SHARK [ITEMS]        start a run with this shark; one that is on ends
          play 180 [good]          the game plays itself for so many seconds, as a "beginner" or a "good" player; new runs follow
          die                      end the run at once
          close                    close the topmost window, as its first button would
          day Evening              Sunrise, Morning, Evening or Night
          window minimise          or restore, leave (for another program), return, close, or 800 600 to resize it
          date -86400              the computer's clock is set on, or back, by so many seconds
          outside partner.age=7    a setting of the outside; at the top of a script it holds before the game starts
          fault edition silence 2  the outside fails there, so many times or until "fault off"; at the top as well
          choose 取消              press a button on a counterpart's sheet
          area Arctic              another part of the world, as if through its portal
          go 700 -200              the shark is there at once, and the camera with it
          hud off                  pictures without the displays of a run, until "hud on"
          place TEMPLATE X Y       put a copy into the sea
          set health 50            health, boost, growth, score ... or any Type.member: set Player.m_icedTime 3
          print score health       one line: names and values, or any Type.member; "print" alone lists the names
          expect health > 0        end with 1 unless it is so
          shot sea.png             a picture of this moment
          record sea.wav           from now on, all that is heard
          heard                    what the sea has said since the last "heard", and how often
          tight                    texts that cannot be read: at less than 80 % of their size, on others, or over the shark's head
          scene NAME               open a scene
          dump FILE                all that "hash" is made of, to see where two runs part
        Lines that begin with # are remarks.

        ./drive --runs reef good 30 [grown] [ITEMS]   30 runs by the good player, side by side, as a table
        ./drive --runs all good 5                     a row for each shark; or name some: reef,mako
        ./drive --runs moby good 3 AlienWorld 5       in another sea, for five minutes at most; "invaded" lets invaders in
        ./drive --runs megalodon good 6 cleanup       a dive to clean up
        ./drive --road good [SHARK [SEED]]            run after run, until the mako or that shark is bought
        """;

    /// <summary>
    /// The list patterns look at all the words at once: --save, --buy, --eat and --live must come
    /// first and with the exact number of words. With another number they match nothing here, reach
    /// the option loop and are refused there as unknown words.
    /// </summary>
    public static int Main(string[] args)
    {
        Assembling.Start();
        // Neither this nor the next line returns, so Main would go on to the checks below if the
        // call came back.
        if (args is ["--save", var folder]) SaveChecks.SaveForEver(folder);
        if (args is ["--buy", var profile, var seed]) PurchaseChecks.BuyForEver(profile, int.Parse(seed, CultureInfo.InvariantCulture));
        if (args is ["--eat", var shark]) return MealChecks.Eat(shark);
        if (args is ["--live", var life, var home]) return Stroller.Live(life, home);
        // --eat and --live have returned before this; benches, soaks, many runs and scripts come
        // after it.
        Builders.Discover(typeof(Program).Assembly);
        if (args is ["--bench", .. var what])
        {
            // The tier counts only as the last two words. "--bench a b --tier low" takes "low" as
            // the tier, cuts both words off and leaves "a" and "b" as the first two arguments;
            // what is left out falls back to Bench.Home, null and Options.UsualTier.
            var tier = what is [.., "--tier", var name] ? name : null;
            if (tier != null) what = what[..^2];
            return Bench.Run(what.Length > 0 ? what[0] : Bench.Home, what.Length > 1 ? what[1] : null, 60, tier ?? Options.UsualTier);
        }
        // Soak gets the words after its own name, but ManyRuns gets all of them, because it
        // chooses by the first.
        if (args is ["--soak", ..]) return Soak.Run(args[1..]);
        if (args is ["--run" or "--runs" or "--road", ..]) return ManyRuns.Run(args);
        // The key is the option's own word, so a repeated option replaces the earlier value.
        // Switches hold "" and count by being there. --outside goes into a list instead, as it may
        // come many times and each setting is kept in order.
        var options = new Dictionary<string, string>();
        var outside = new List<string>();
        var start = Session.UsualStart;
        var script = "";
        for (var i = 0; i < args.Length; i++)
        {
            switch (args[i])
            {
                case "--help" or "-h": Console.WriteLine(Help); return 0;
                case "--window" or "--hidden" or "--watched": options[args[i]] = ""; break;
                case "--outside" when i + 1 < args.Length: outside.Add(args[++i]); break;
                // The guard itself moves i on to the value. If that is no date, the switch falls
                // through to the default, which then names the value: "--date soon" complains
                // about 'soon', not about '--date'.
                case "--date" when i + 1 < args.Length && DateTime.TryParse(args[++i], CultureInfo.InvariantCulture, out start): break;
                case "--profile" or "--seed" or "--scene" or "--tier" when i + 1 < args.Length:
                    // The index is evaluated before the increment, so the word at i is the key and
                    // the one after it the value; i then stands on the value and the loop goes on
                    // behind it. An option at the very end has no value, fails the guard and is
                    // refused.
                    options[args[i]] = args[++i];
                    break;
                // Takes one script only. A second one, or a path where no file exists, falls to
                // the default and ends with 2.
                case var name when script == "" && (name == "-" || File.Exists(name)): script = name; break;
                default: Console.Error.WriteLine($"What does '{args[i]}' mean? ./drive --help"); return 2;
            }
        }
        if (script == "") { Console.WriteLine(Help); return 2; }
        // A file is read whole before the session begins, whereas the input is read line by line
        // while it plays.
        var lines = script == "-" ? InputLines() : File.ReadAllLines(script);

        // Without --seed the seed is 1, so plain calls repeat each other. A seed that is no whole
        // number throws here, before anything is played. --window both shows and draws, --hidden
        // only draws.
        var session = new Session
        {
            Profile = options.GetValueOrDefault("--profile"),
            Seed = int.Parse(options.GetValueOrDefault("--seed", "1"), CultureInfo.InvariantCulture),
            Scene = options.GetValueOrDefault("--scene", Assembling.FirstScene),
            Tier = options.GetValueOrDefault("--tier", "ultra"),
            Start = start,
            Outside = outside,
            IsWatched = options.ContainsKey("--watched"),
            Shows = options.ContainsKey("--window"),
            Draws = options.ContainsKey("--window") || options.ContainsKey("--hidden"),
        };
        return session.Play(lines) ? 0 : 1;
    }

    /// <summary>Each is played before the next is asked for, so that somebody can look first.</summary>
    private static IEnumerable<string> InputLines()
    {
        while (Console.In.ReadLine() is { } line) yield return line;
    }
}
