/// <summary>The icons of menus and windows. They stand on one stored template; the others are found by path.</summary>
public sealed class Atlas : Component
{
    private const int LastAvatar = 11;

    /// <summary>
    /// The position of a step is the index of its pile in m_chestsCoins or m_chestsGems, so steps
    /// and sprites must be kept in the same order. NearestStep also needs the steps ascending.
    /// </summary>
    private static readonly int[] coinSteps = [2000, 6000, 13000, 30000, 90000, 120000], gemSteps = [20, 60, 130, 300, 900, 2000];

    private static Atlas? _instance;

    /// <summary>Icons of the sister game.</summary>
    public enum EEWSprite { Logo, Coin, Gem, Dragon, Egg, Pet }

    [Stored] public Sprite? m_spriteGem, m_spriteCoin;

    /// <summary>Piles from small to large.</summary>
    [Stored] public Sprite[] m_chestsGems = [], m_chestsCoins = [];

    [Stored] public Sprite? m_sprite_PresentBox;
    [Stored] public Sprite[] m_bookmarkCategory = [], m_ewSprites = [];

    /// <summary>
    /// Looked up on first use and again once the kept one is no longer alive. It is null when the
    /// template is missing, hence the OrNone in the getters.
    /// </summary>
    public static Atlas? Instance => _instance.Alive() ? _instance : _instance = Templates.Get("GUIPrefabs/Atlas")?.Get<Atlas>();

    /// <summary>
    /// An index outside the list takes the nearest end: 9 in a list of six gives the last sprite.
    /// Null comes only from a missing or empty list, or an empty entry.
    /// </summary>
    private static Sprite? At(Sprite[]? sprites, int index) =>
        sprites is { Length: > 0 } ? sprites[Math.Clamp(index, 0, sprites.Length - 1)] : null;
    private static Sprite? Named(Sprite[]? sprites, string name) =>
        sprites == null ? null : Array.Find(sprites, sprite => sprite.Name == name);

    public static Sprite? GetChestOfCoins(int index) => At(Instance.OrNone()?.m_chestsCoins, index);
    public static Sprite? GetChestOfGems(int index) => At(Instance.OrNone()?.m_chestsGems, index);
    public static Sprite? GetChestOfCoins(string name) => Named(Instance.OrNone()?.m_chestsCoins, name);
    public static Sprite? GetChestOfGems(string name) => Named(Instance.OrNone()?.m_chestsGems, name);
    public static Sprite? GetCurrencySprite(bool isGem) => isGem ? Instance.OrNone()?.m_spriteGem : Instance.OrNone()?.m_spriteCoin;

    /// <summary>The pile that comes nearest to an amount.</summary>
    public static Sprite? GetCurrencyIconByAmount(int amount, CurrencyManager.ECurrencyType type)
    {
        var isGem = type == CurrencyManager.ECurrencyType.Gems;
        var index = NearestStep(isGem ? gemSteps : coinSteps, amount);
        return isGem ? GetChestOfGems(index) : GetChestOfCoins(index);
    }

    private static int NearestStep(int[] steps, int amount)
    {
        // The first step that reaches the amount; only it and the one before it can be nearest.
        var k = Array.FindIndex(steps, step => step >= amount);
        // More than the largest step, such as 500000 coins, gets the largest pile.
        if (k < 0) return steps.Length - 1;
        // For 9000 coins k is 2 (13000); 6000 is 3000 away and 13000 is 4000, so 1 is returned. At
        // 9500 both are 3500 away and the larger pile wins.
        return k > 0 && amount - steps[k - 1] < steps[k] - amount ? k - 1 : k;
    }

    /// <summary>Among the piles of gems, else among those of coins, else -1.</summary>
    public static int GetCurrencyIconIndexBySpriteName(string name)
    {
        if (!Instance.Alive()) return -1;
        var gems = Array.FindIndex(Instance.m_chestsGems, sprite => sprite.Name == name);
        // The index does not tell which list it came from: 2 may be a pile of gems or of coins.
        return gems >= 0 ? gems : Array.FindIndex(Instance.m_chestsCoins, sprite => sprite.Name == name);
    }

    public static Sprite? GetSharkIcon(SharkType shark) =>
        Deza._Instance._SharkStats.GetStats(shark) is { } stats ? Sprites.Get("Textures/SharkIcons/" + stats.iconName) : null;

    /// <summary>
    /// The enum name is part of the path, so renaming a SharkType member also changes which picture
    /// is looked for.
    /// </summary>
    public static Sprite? GetSharkDiscount(SharkType shark) => Sprites.Get("Textures/SharkIcons/SharkDiscount/SD_shark_" + shark);

    public static Sprite? GetSharkMuseum(SharkType shark) =>
        Deza._Instance._SharkStats.GetStats(shark) is { } stats ? GetSharkMuseum(stats.spriteName) : null;

    public static Sprite? GetSharkMuseum(string spriteName) => Sprites.Get("Textures/Museum/" + spriteName);

    public static Sprite? GetShopItem(string shopItemName) =>
        Deza._Instance._ShopManager.GetItemFromName(shopItemName) is { } item ? GetShopItem(item) : null;

    /// <summary>
    /// The ending is added only when the item is bought and has a picture for that state.
    /// </summary>
    public static Sprite? GetShopItem(ShopManager.ShopItem shopItem) =>
        Sprites.Get(shopItem.IconResourcePath + (shopItem is { hasBoughtIcon: true, IsPurchased: true } ? "_Bought" : ""));

    public static Sprite? GetBookmarkCategoryIcon(Category cat) => At(Instance.OrNone()?.m_bookmarkCategory, (int)cat);
    public static Sprite? GetSuperSharkAvatar(int index) =>
        Sprites.Get("Textures/SharkInvadersAvatars/GR_SI-Avatar" + Math.Clamp(index, 0, LastAvatar));
    /// <summary>
    /// The enum's order must match that of m_ewSprites, since its number is the index.
    /// </summary>
    public static Sprite? GetEWSprite(EEWSprite sprite) => At(Instance.OrNone()?.m_ewSprites, (int)sprite);
}
