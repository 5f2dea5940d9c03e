public sealed partial class SoundPlayer
{
    // What the player needs to know of the game around it.
    private static bool GameIsPaused => false;
    private static bool RunIsShown => false;
    private static bool OtherMusicPlays => false;
    private static float CameraDepth => 1;
}
