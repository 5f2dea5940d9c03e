using SharkTide.Content.sound.music;
using SharkTide.Engine.Synthesis;

namespace SharkTide.Content.sound.families;

public static partial class Families
{
    /// <summary>A score from data/sounds/music, played by the band.</summary>
    private static Wave Music(SoundRecipe r) =>
        new Band(Score.Load(r.Text("tune", "sea")), (int)r.Get("seed", 7)).Play().Level(r.Get("loud", 0.18f));
}
