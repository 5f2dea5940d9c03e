namespace SharkTide.Content;

public static class Program
{
    /// <summary>"--scene NAME" starts in another scene than the game's first one.</summary>
    public static void Main(string[] args)
    {
        Start();
        var wanted = Array.IndexOf(args, "--scene");
        Window.Open("鲨潮");
        Scenes.LoadNow(wanted >= 0 && wanted + 1 < args.Length ? args[wanted + 1] : "Splash");
        Window.Run();
    }

    /// <summary>Makes the game's scenes, templates and statics known to the engine.</summary>
    public static void Start()
    {
        FreshStart.Cover(typeof(GameAssembly).Assembly);
        Scenes.Cover(typeof(Program).Assembly);
    }
}
