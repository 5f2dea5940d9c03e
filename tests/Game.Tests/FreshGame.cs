using SharkTide.Content;

namespace SharkTide.GameTests;

/// <summary>Tests that play run one after the other, each from a fresh game.</summary>
[CollectionDefinition("game", DisableParallelization = true)]
public sealed class GameCollection;

[Collection("game")]
public abstract class FreshGame
{
    private static bool isCovered;

    protected FreshGame()
    {
        if (!isCovered) Program.Start();
        isCovered = true;
        Loop.Reset();
    }

    protected static void Frames(int count) { for (var i = 0; i < count; i++) { Loop.Frame(); Loop.EndFrame(); } }
}
