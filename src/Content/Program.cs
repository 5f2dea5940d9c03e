/*
 * Starts the game from the command line. Main registers all content through Start, reads the
 * options, and only then seeds the dice, opens the window, loads the first scene and runs. Start
 * has to come before the options, because --check builds the registered templates and --scene is
 * compared with the known scenes. Wrong input ends with exit code 2 before a window opens.
 */
using System.Globalization;

namespace SharkTide.Content;

public static class Program
{
    private const string Help = """
        鲨潮  Shark Tide

          --profile DIR   keep settings and saves in this folder
          --seed N        the same seed gives the same sea
          --tier NAME     low, medium, high or ultra (usual): how much the sea holds
          --scene NAME    open this scene instead of the beginning
          --check         build every template, name what is missing, and end
        """;

    public static int Main(string[] args)
    {
        string? scene = null;
        var seed = Environment.TickCount;
        Preferences.UserFolder = Preferences.UsualUserFolder;
        Start();
        for (var i = 0; i < args.Length; i++)
        {
            // Moves i on to the value, so that the loop does not take it for an option. A missing
            // value becomes an empty string.
            string Value() => ++i < args.Length ? args[i] : "";
            switch (args[i])
            {
                case "--help" or "-h": Console.WriteLine(Help); return 0;
                case "--check": return Check.Run();
                case "--scene": scene = Value(); break;
                case "--profile": Preferences.UserFolder = Value(); break;
                case "--tier": Options.Tier = Value(); break;
                // The invariant culture keeps this apart from the Chinese one set in Start. With
                // '--seed abc' the guard fails after i has moved, so the default case asks about
                // 'abc'.
                case "--seed" when int.TryParse(Value(), CultureInfo.InvariantCulture, out seed): break;
                default: Console.Error.WriteLine($"What does '{args[i]}' mean?\n\n{Help}"); return 2;
            }
        }
        if (scene != null && !Scenes.Exists(scene))
        {
            Console.Error.WriteLine($"There is no scene '{scene}'. There are: {string.Join(", ", Scenes.Names)}");
            return 2;
        }
        // Seeded before the land scenes are prepared and a scene is loaded, so that dice thrown
        // there follow the seed.
        Dice.Seed(seed);
        LandScenes.Prepare();
        Window.Open("鲨潮");
        Scenes.LoadNow(scene ?? FirstScene);
        Window.Run();
        return 0;
    }

    /// <summary>Where the game begins.</summary>
    public const string FirstScene = "Splash";

    /// <summary>Makes the game's scenes, templates and statics known to the engine.</summary>
    public static void Start()
    {
        var chinese = CultureInfo.GetCultureInfo("zh-CN");
        CultureInfo.CurrentCulture = CultureInfo.CurrentUICulture = chinese;
        // Threads started later take their culture from these defaults, not from the two lines'
        // worth of settings on this thread.
        CultureInfo.DefaultThreadCurrentCulture = CultureInfo.DefaultThreadCurrentUICulture = chinese;
        FreshStart.Cover(typeof(GameAssembly).Assembly);
        PlainScreens.Register();
        EffectTemplates.Register();
        Managers.Register();
        Scenes.Cover(typeof(Program).Assembly);
        Accessories.Register();
        Lettering.Register();
        SharkPictures.Register();
        ItemPictures.Register();
        FishTemplates.Register();
        PlayerSharks.Register();
        MenuSharks.Register();
    }
}
