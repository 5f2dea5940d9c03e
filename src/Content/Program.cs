namespace SharkTide.Content;

public static class Program
{
    public static void Main(string[] args)
    {
        Start();
        Window.Open("鲨潮");
        Scenes.LoadNow("Splash");
        Window.Run();
    }

    /// <summary>Makes the game's scenes, templates and statics known to the engine.</summary>
    public static void Start()
    {
        FreshStart.Cover(typeof(GameAssembly).Assembly);
        Scenes.Cover(typeof(Program).Assembly);
    }
}
