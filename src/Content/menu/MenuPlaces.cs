namespace SharkTide.Content.menu;

/// <summary>
/// Where every button of the main menu stands. The shark has the middle and Play the foot of it; beside Play stand the other ways to
/// play, on the left what there is to do, on the right what there is to buy. "--scene MenuPlacesShow" shows them all at once.
/// </summary>
internal static class MenuPlaces
{
    private const float Actions = -292, FirstRow = 286, SecondRow = 146, ThirdRow = -132;
    private const float Outer = 868, Middle = 732, Inner = 596;

    public static readonly MenuPlace ArrowLeft = At(-Outer, 6, 116, 116), ArrowRight = At(Outer, 6, 116, 116);
    public static readonly MenuPlace Options = At(-888, -470, 92, 92), AgeHint = At(892, -470, 84, 100);

    // ---- for a shark of the player's

    public static readonly MenuPlace Play = At(0, Actions, 480, 172);

    /// <summary>In place of Play while the shark is away. The menu moves a tip's visible part 150 to the left.</summary>
    public static readonly MenuPlace BusyTip = At(150, Actions, 480, 172).In(Play);

    /// <summary>The duels; the group in which they stand also holds the next four.</summary>
    public static readonly MenuPlace Pvp = Tile(-700);

    public static readonly MenuPlace Equip = At(-436, Actions, 290, 124).In(Pvp), PubStop = Equip;
    public static readonly MenuPlace Discovery = Tile(-857).In(Pvp), PubEnter = Round(Outer, ThirdRow).In(Pvp);

    /// <summary>The way to the evolved form, or the switch between the two: never both.</summary>
    public static readonly MenuPlace Evolve = At(436, Actions, 320, 140), EvolvedLook = Evolve;

    /// <summary>The button in the group <see cref="Evolve"/>.</summary>
    public static readonly MenuPlace EvolveEnter = Evolve.In(Evolve) with { Size = Equip.Size };

    public static readonly MenuPlace Mode = Tile(700), Home = Tile(857);

    // ---- for a shark that is for sale

    public static readonly MenuPlace Prices = At(0, Actions, 840, 160), ViaRecharge = At(0, Actions, 560, 150);
    public static readonly MenuPlace PvpPoint = At(0, Actions, 560, 150).In(Prices), GiftShark = At(620, Actions, 320, 140);

    // ---- things to do

    public static readonly MenuPlace Missions = Round(-Outer, FirstRow), LiveEvents = Round(-Inner, FirstRow);

    /// <summary>The corner that holds the daily buttons; the edition hangs it 526 below the upper edge.</summary>
    public static readonly MenuPlace DailyGroup = At(-Outer, 540 - 526, 0, 0);

    public static readonly MenuPlace DailyShark = Round(-Middle, FirstRow).In(DailyGroup);
    public static readonly MenuPlace CrossPromotion = Round(-Outer, SecondRow).In(DailyGroup);
    public static readonly MenuPlace DailyReward = Round(-Middle, ThirdRow).In(DailyGroup);
    public static readonly MenuPlace AutonymReward = Round(-Middle, SecondRow), SuperSharks = Round(-Inner, SecondRow);
    public static readonly MenuPlace XPromo = Round(-Outer, ThirdRow), RezEvent = Round(-Inner, ThirdRow), Photo = Round(-Middle, 6);

    // ---- things to buy

    public static readonly MenuPlace Card = Round(Outer, FirstRow);

    /// <summary>Filled from the first: the recharge pack, then those of the weekend, the holiday and the dinosaur.</summary>
    public static readonly MenuPlace[] Packs =
        [Round(Middle, FirstRow), Round(Inner, FirstRow), Round(Outer, SecondRow), Round(Middle, SecondRow)];

    public static readonly MenuPlace News = Round(Inner, SecondRow), Discount = Round(Middle, 6), GiftBox = Round(Inner - 60, 6);
    public static readonly MenuPlace Bonus = At(712, ThirdRow, 180, 132);

    /// <summary>Below the purse, a grid of one row filled from the right: service, parents, privacy.</summary>
    public static readonly MenuPlace RightGrid = At(670, 394, 510, 48);

    public static readonly Vector2 RightGridCell = new(162, 48);

    private static MenuPlace At(float x, float y, float width, float height) => new(new Vector2(x, y), new Vector2(width, height));
    private static MenuPlace Round(float x, float y) => At(x, y, 128, 132);
    private static MenuPlace Tile(float x) => At(x, Actions, 146, 146);
}
