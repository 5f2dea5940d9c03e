/*
 * Carries out the commands of a script. Do gets a line already split into words, chooses by the
 * first and hands the others on, mostly through Word, Number and Place, which check them. Many
 * commands change the input or the game and then step, so that the game runs on with the change.
 * What must happen some frames later is put into a list by After, and the display setting and the
 * Talk being listened to are kept between commands. A command that cannot be done throws a
 * ScriptException.
 */
using System.Globalization;
using System.IO;
using System.Linq;
using SharkTide.Outside.common;

namespace SharkTide.Driver;

public sealed partial class Session
{
    /// <summary>
    /// How long "press" and "click" hold a button down.
    /// </summary>
    private const int PressFrames = 2;

    /// <summary>
    /// Holds the last choice made with "hud", because Picture has to apply it again.
    /// </summary>
    private bool showsDisplays = true;
    private Talk? talk;

    /// <summary>
    /// Needs at least one word. Cases with a "when" must stand before the plain case of the same
    /// word, or they would never be reached.
    /// </summary>
    private void Do(string[] words)
    {
        var given = words[1..];
        switch (words[0])
        {
            // The words after the number are a command of their own: "at 300 press jump" steps to
            // 300 and then does "press jump".
            case "at": StepTo((int)Number(given, 0)); Do(given[1..]); break;
            case "step": Step((int)Number(given, 0, 1)); break;
            case "until": Until(given); break;
            // The message gives the value found, so a failed expectation shows what was there
            // instead.
            case "expect": if (!Holds(given)) throw new ScriptException($"it is {Values.Read(given[0])}"); break;
            case "print": Say(given.Length == 0 ? string.Join(' ', Values.Names) : Values.Line(given)); break;
            // The release is filed before the step, so it is already waiting while frames go by.
            case "press": Press(Word(given, 0), true); After(PressFrames, () => Press(given[0], false)); Step(); break;
            // Stays down until a "let" with the same name, unlike "press".
            case "hold": Press(Word(given, 0), true); break;
            case "let": Press(Word(given, 0), false); break;
            case "gamepad": Input.SetGamepad(Word(given, 0) == "on"); break;
            case "steer": Input.Set(Stick.LeftX, Number(given, 0)); Input.Set(Stick.LeftY, Number(given, 1)); break;
            // Place turns the height round: "move 200 100" puts the pointer at y 980.
            case "move": Input.SetPointer(Place(given, 0)); break;
            case "click": Click(Place(given, 0)); break;
            case "drag": Drag(Place(given, 0), Place(given, 2)); break;
            case "wheel": Input.TurnWheel(Number(given, 0)); Step(); break;
            case "type": Input.Type(string.Join(' ', given)); Step(); break;
            case "scene": Open(Word(given, 0)); break;
            case "shot": Picture(Word(given, 0)); break;
            case "dump": File.WriteAllLines(Word(given, 0), StateHash.Lines()); break;
            case "record": Sounds.Record(Word(given, 0)); break;
            case "heard": Hearken(); break;
            case "tight": NameTightTexts(); break;
            case "run": GameCommands.Run(Word(given, 0), given[1..], Step); break;
            case "play": PlayOn(Number(given, 0), Pilot.Find(given.Length > 1 ? given[1] : "good")); break;
            // Without a run there is nothing to end.
            case "die": if (GameLogic.player.Alive()) GameLogic.OnPlayerDeath(); Step(); break;
            case "close": GameCommands.Close(); Step(); break;
            case "day": GameCommands.Day(Word(given, 0), Step); break;
            case "window": ChangeWindow(given); break;
            // Counts in seconds, so 86400 moves the start on by a day and a negative number moves
            // it back.
            case "date": ((SteadyTime)Clock.Source).Start = ((SteadyTime)Clock.Source).Start.AddSeconds(Number(given, 0)); break;
            case "outside": SetOutside(string.Join(' ', given)); break;
            // Without this case "off" would be taken for the first of two needed words, and the
            // command would fail.
            case "fault" when given is ["off"]: Engine.Faults.Clear(); break;
            case "fault": Engine.Faults.Inject(Word(given, 0), Word(given, 1), (int)Number(given, 2, 1e9f)); break;
            case "choose": Choose(string.Join(' ', given)); Step(); break;
            // Waits first, as a shark still led by a door or portal would be fetched back; "go"
            // does the same.
            case "area": GameCommands.AwaitShark(Step); GameCommands.Area(Word(given, 0), Step); break;
            case "go": GameCommands.AwaitShark(Step); GameCommands.Go(new Vector3(Number(given, 0), Number(given, 1), 0)); break;
            case "hud": GameCommands.ShowDisplays(showsDisplays = Word(given, 0) == "on"); break;
            case "place": GameCommands.Place(Word(given, 0), new Vector3(Number(given, 1), Number(given, 2), 0)); break;
            // A dot tells a member path from a plain name: "set Player.m_growth 2" goes to
            // Members, "set health 50" to GameCommands.
            case "set" when Word(given, 0).Contains('.'): Members.Write(given[0], Word(given, 1)); break;
            case "set": GameCommands.Set(Word(given, 0), Number(given, 1)); break;
            default: throw new ScriptException("is no command; ./drive --help lists them");
        }
    }

    /// <summary>A person at the controls: who dies looks at the results, and begins again with the same shark.</summary>
    private void PlayOn(float seconds, Pilot.Skill skill)
    {
        // Done before the end is worked out, so opening the menu takes nothing from the playing
        // time.
        if (GameCommands.State is "" or "LoadingFrontEnd") GameCommands.OpenMenu(Step);
        var pilot = new Pilot(skill, Seed);
        // Reckons with 30 frames a second, so 60 seconds are 1800 frames. Result screens and new
        // starts count towards them.
        var end = Clock.FrameCount + (int)(seconds * 30);
        while (Clock.FrameCount < end && !Window.WantsToClose)
        {
            pilot.Steer();
            // A start steps many frames by itself, so play may run somewhat past the end.
            if (GameCommands.State == "InFrontEnd") GameCommands.Run(Deza._Instance._SharkStats.currentShark.ToString(), [], Step);
            else if (GameLogic.IsGameOver || App.paused) { Step(30); if (GameCommands.HasWindow) GameCommands.Close(); }
            else Step();
        }
        Pilot.LetGo();
    }

    /// <summary>Tells what the sea has said since the last time, the most frequent first; the first time it only begins to listen.</summary>
    private void Hearken()
    {
        // Before the first call talk is null, and the empty list lets the loop pass without a
        // word.
        foreach (var (text, times) in talk?.Heard ?? []) Say($"{times,4} {text}");
        talk = new Talk();
    }

    private void NameTightTexts()
    {
        // A text of several lines is joined with bars, so each finding stays on one line.
        foreach (var (fault, found) in WordsWatch.FaultsNow()) Say($"{fault}: {found.ReplaceLineEndings(" | ")}");
    }

    private static void SetOutside(string assignment)
    {
        if (!OutsideSettings.Set(assignment)) throw new ScriptException($"'{assignment}' cannot be set");
    }

    private static void Choose(string text)
    {
        // An ArgumentException from the sheet is passed on as a script error with the same
        // message.
        try { (Sheet.Current.OrNone() ?? throw new ScriptException("no sheet is open")).Choose(text); }
        catch (ArgumentException e) { throw new ScriptException(e.Message); }
    }

    /// <summary>
    /// Closing, focus and minimising are only told to the game and work without a real window.
    /// Whatever is left is read as a width and a height, and that needs one.
    /// </summary>
    private void ChangeWindow(string[] words)
    {
        var hook = Word(words, 0) switch { "minimise" => "WindowMinimised", "restore" => "WindowRestored", _ => null };
        if (words[0] == "close") { Window.WantsToClose = true; return; }
        if (words[0] is "leave" or "return") { Window.HasFocus = words[0] == "return"; return; }
        // The roots are copied first, because a thing that is told may add or remove others during
        // the loop.
        if (hook != null) { foreach (var thing in World.Roots.ToArray()) if (thing.IsActive) thing.TellBelow(hook); return; }
        if (!Draws) throw new ScriptException("needs a window: --window");
        Raylib_cs.Raylib.SetWindowSize((int)Number(words, 0), (int)Number(words, 1));
        // The new size is heard of after a picture.
        Window.Draw(1);
    }

    /// <summary>
    /// Files the act under the frame it is due: 2 frames after frame 100 is 102.
    /// </summary>
    private void After(int frames, Action act) => later.Add((Clock.FrameCount + frames, act));

    private static void Press(string name, bool isHeld)
    {
        // A name that is both a key and a button counts as the button.
        if (Enum.TryParse<Key>(name, ignoreCase: true, out var key) && !Input.IsButton(name)) Input.Set(key, isHeld);
        else if (Input.IsButton(name)) Input.Set(name, isHeld);
        else throw new ScriptException($"there is no button or key '{name}'");
    }

    /// <summary>
    /// The pointer gets a frame of its own before the button goes down, so the game can notice what
    /// lies under it. The whole click takes 4 frames.
    /// </summary>
    private void Click(Vector2 at)
    {
        Input.SetPointer(at);
        Step();
        Input.Set(Key.MouseLeft, true);
        Step(PressFrames);
        Input.Set(Key.MouseLeft, false);
        Step();
    }

    private void Drag(Vector2 from, Vector2 to)
    {
        const int frames = 8;
        Input.SetPointer(from);
        Step();
        Input.Set(Key.MouseLeft, true);
        Step();
        // Starts at 1, as the pointer already stands at the beginning, and ends exactly on the
        // target. From x 100 to 180 it moves by 10 a frame, giving the game a path instead of a
        // jump.
        for (var i = 1; i <= frames; i++)
        {
            Input.SetPointer(Vector2.Lerp(from, to, i / (float)frames));
            Step();
        }
        Input.Set(Key.MouseLeft, false);
        Step();
    }

    private void Open(string scene)
    {
        // Checked first, so a wrong name leaves the present scene as it is.
        if (!Scenes.Exists(scene)) throw NoScene(scene);
        Scenes.LoadNow(scene);
        Step();
    }

    private void Picture(string file)
    {
        if (!Draws) throw new ScriptException("needs a window: --window");
        // Another run has another display.
        GameCommands.ShowDisplays(showsDisplays);
        // With smooth edges, as graphics cards draw them, also where there is none.
        Stage.Smoothing = 4;
        Window.Shot(file);
        // Drawn while the smoothing is still set; only then is it taken back.
        Window.Draw(1);
        Stage.Smoothing = null;
    }

    /// <summary>"InGame", "health" (not 0) or "score > 100".</summary>
    private static bool Holds(string[] words)
    {
        if (words.Length == 1) return Values.IsSo(words[0]);
        if (words.Length != 3) throw new ScriptException("should read like: score > 100");
        var (left, right) = (Values.Read(words[0]), words[2]);
        // Compares as numbers only if both sides are numbers, otherwise as text by character
        // codes. So 9 is less than 10, though as text "9" would come after "10".
        var order = float.TryParse(left, CultureInfo.InvariantCulture, out var a)
            && float.TryParse(right, CultureInfo.InvariantCulture, out var b)
            ? a.CompareTo(b) : string.CompareOrdinal(left, right);
        return words[1] switch
        {
            "=" or "==" => order == 0,
            "!=" => order != 0,
            ">" => order > 0,
            "<" => order < 0,
            ">=" => order >= 0,
            "<=" => order <= 0,
            _ => throw new ScriptException($"'{words[1]}' compares nothing"),
        };
    }

    private static string Word(string[] words, int at) =>
        at < words.Length ? words[at] : throw new ScriptException("lacks a word");

    /// <summary>
    /// The fallback serves only a missing word. One that is there but is no number still throws.
    /// </summary>
    private static float Number(string[] words, int at, float? otherwise = null)
    {
        if (at >= words.Length && otherwise is { } usual) return usual;
        return float.TryParse(Word(words, at), CultureInfo.InvariantCulture, out var number)
            ? number : throw new ScriptException($"'{words[at]}' is no number");
    }

    /// <summary>Scripts measure from the upper left, like pictures; the game from the lower left.</summary>
    private static Vector2 Place(string[] words, int at) => new(Number(words, at), 1080 - Number(words, at + 1));
}
