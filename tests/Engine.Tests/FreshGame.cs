namespace SharkTide.EngineTests;

/// <summary>Tests that touch the world run one after the other, each from a fresh start.</summary>
[CollectionDefinition("world", DisableParallelization = true)]
public sealed class WorldCollection;

[Collection("world")]
public abstract class FreshGame
{
    protected FreshGame() => Loop.Reset();

    protected static void Frames(int count) { for (var i = 0; i < count; i++) { Loop.Frame(); Loop.EndFrame(); } }
}
