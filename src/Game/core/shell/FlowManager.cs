/// <summary>Where the game is on its way from the menu to a run and back.</summary>
public sealed partial class FlowManager
{
    public enum EState { LoadingFrontEnd, InFrontEnd, LoadingGame, InGame, ResultsScreen, UnloadingGame }

    public EState State { get; set; }
}
