namespace SharkTide.EngineTests;

/// <summary>Tests that touch the world run one after the other, each from a fresh start.</summary>
[CollectionDefinition("world", DisableParallelization = true)]
public sealed class WorldCollection;

[Collection("world")]
public abstract class FreshGame
{
    static FreshGame()
    {
        Physics.LetMeet(0, 0, 8, 18);
        Physics.LetMeet(18, 8, 18);
    }

    protected FreshGame()
    {
        Loop.Reset();
        Preferences.UserFolder = null;
    }

    protected static void Frames(int count) { for (var i = 0; i < count; i++) { Loop.Frame(); Loop.EndFrame(); } }
}
