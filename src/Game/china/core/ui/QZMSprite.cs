/*
 * Keeps sprites that are assigned in the editor and picks the picture of a pile by its amount,
 * while pictures for live events are looked up by key.
 */
namespace QZM;

/// <summary>Pictures that the edition's screens share.</summary>
public sealed class QZMSprite : QZMMonoSingleton<QZMSprite>
{
    [Stored] public Sprite point = null!, apple = null!, sharkLevelUp = null!;
    [Stored] public Sprite gem1 = null!, gem2 = null!, gem3 = null!, gem4 = null!, gem5 = null!, gem6 = null!;
    [Stored] public Sprite coin1 = null!, coin2 = null!, coin3 = null!, coin4 = null!, coin5 = null!, coin6 = null!;

    /// <summary>The pile that suits so many coins.</summary>
    public Sprite coin(int amount) =>
        amount switch { <= 6000 => coin1, <= 13000 => coin2, <= 30000 => coin3, <= 90000 => coin4, <= 200000 => coin5, _ => coin6 };

    /// <summary>
    /// Upper bounds are inclusive: 60 gems give gem1, 61 give gem2, and anything above 2000 gives
    /// gem6. Zero and less also end at gem1.
    /// </summary>
    public Sprite gem(int amount) =>
        amount switch { <= 60 => gem1, <= 130 => gem2, <= 300 => gem3, <= 900 => gem4, <= 2000 => gem5, _ => gem6 };

    public Sprite? liveEventIcon(string key) => Sprites.Get("liveEventIcon/" + key);
    public Sprite? liveEventTitleBG(string key) => Sprites.Get("Textures/" + key);
}
