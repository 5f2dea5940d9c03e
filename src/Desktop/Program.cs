using System.Globalization;
using SharkTide.Content.core;
using SharkTide.Content.creatures;
using SharkTide.Content.economy;
using SharkTide.Content.effects;
using SharkTide.Content.frontend;
using SharkTide.Content.menu;
using SharkTide.Content.pictures;
using SharkTide.Content.player;
using SharkTide.Content.world;
using SharkTide.Desktop.checking;

namespace SharkTide.Desktop;

public static class Program
{
    private const string Help = """
        鲨潮  Shark Tide

          --profile DIR   keep settings and saves in this folder
          --seed N        the same seed gives the same sea
          --tier NAME     low, medium, high or ultra (usual): how much the sea holds
          --outside K=V   a setting of servers, partner or plug-ins for this start; data/outside/settings lists them
          --scene NAME    open this scene instead of the beginning
          --check         build every template and scene, name what is broken or missing, and end
        """;

    public static int Main(string[] args)
    {
        string? scene = null;
        var outside = new List<string>();
        var seed = Dice.AnySeed();
        Preferences.UserFolder = Preferences.UsualUserFolder;
        for (var i = 0; i < args.Length; i++)
        {
            string Value() => ++i < args.Length ? args[i] : "";
            switch (args[i])
            {
                case "--help" or "-h": Console.WriteLine(Help); return 0;
                case "--check": Preferences.UserFolder = null; return Check.Run();
                case "--scene": scene = Value(); break;
                case "--profile": Preferences.UserFolder = Value(); break;
                case "--outside": outside.Add(Value()); break;
                case "--tier": Options.Tier = Value(); break;
                case "--seed" when int.TryParse(Value(), CultureInfo.InvariantCulture, out seed): break;
                default: Console.Error.WriteLine($"What does '{args[i]}' mean?\n\n{Help}"); return 2;
            }
        }
        Assembling.Start();
        foreach (var setting in outside) OutsideSettings.Set(setting);
        if (scene != null && !Scenes.Exists(scene))
        {
            Console.Error.WriteLine($"There is no scene '{scene}'. There are: {string.Join(", ", Scenes.Names)}");
            return 2;
        }
        Dice.Seed(seed);
        LandScenes.Prepare();
        Window.Open("鲨潮");
        Scenes.LoadNow(scene ?? Assembling.FirstScene);
        Window.Run();
        return 0;
    }
}
