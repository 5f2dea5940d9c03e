/*
 * Runs a small script on the shark and the controls before each frame that Feeder plays, so that
 * food is served during a boost, an ailment, a gold rush or a change of day. Feeder passes a frame
 * number that it counts up, and the scripts take their rhythm from it: frame 0 is for what is done
 * once. They hold no state of their own, so LetGo has to release the controls they leave pressed.
 */
namespace SharkTide.Driver;

/// <summary>What goes on with a shark while its food is served: what the player holds, what has befallen it, what time it is.</summary>
/// <param name="Keep">Before every frame, which has the number that is given.</param>
public sealed record Plight(string Name, Action<ZELK.Player, int> Keep)
{
    private const int FramesOfHarm = 60, FramesOfAilment = 170, FramesOfTap = 15;
    private const float FullCharge = 10_000;

    /// <summary>
    /// Feeder.Serve compares with this one, and clears the sea of old shots only when it is served.
    /// </summary>
    public static readonly Plight None = new("nothing", static (_, _) => { });

    public static readonly Plight Boost = new("a boost that lasts", static (shark, _) => { Sprint(true); shark.boostPower = shark.boostPowerMax; });

    /// <summary>
    /// InGear picks from here by index, the first three and the fifth, so a new entry belongs at
    /// the end. Static fields are set from top to bottom: None and Boost must stand above this,
    /// InGear below.
    /// </summary>
    public static readonly Plight[] All =
    [
        None, Boost,
        new("the boost held on an empty tank", static (shark, frame) => { Sprint(true); if (frame == 0) shark.boostPower = 1; }),
        new("a boost that is tapped", static (_, frame) => Sprint(frame % (2 * FramesOfTap) < FramesOfTap)),
        new("its power", static (_, frame) => UsePower(frame)),
        new("its power and a boost", static (shark, frame) => { UsePower(frame); Sprint(true); shark.boostPower = shark.boostPowerMax; }),
        new("a gold rush", static (shark, _) => Rush(shark)),
        new("a gold rush and a boost", static (shark, _) => { Rush(shark); Sprint(true); shark.boostPower = shark.boostPowerMax; }),
        new("fire", static (shark, frame) => { if (frame % FramesOfHarm == 0) shark.TryIgniteForSeconds("Volcano", 1, 3); }),
        new("shocks", static (shark, frame) => { if (frame % FramesOfHarm == 0) shark.TryShockForSeconds("eel", 1, 3); }),
        new("poison", static (shark, frame) => { if (frame % FramesOfAilment == 0) shark.OnPoisonTouch(1, 5, Colour.White, null); }),
        new("frost", static (shark, frame) => { if (frame % FramesOfAilment == 0) shark.OnIceTouch(1, 5, Colour.White, null, true, ""); }),
        new("night", static (_, frame) => { if (frame == 0) Turn(NightDatEffect.Environment.DayState.Night); }),
        new("nightfall",
            static (_, frame) => Turn(frame % 300 < 150 ? NightDatEffect.Environment.DayState.Night : NightDatEffect.Environment.DayState.Morning)),
    ];

    /// <summary>Most that is worn does something in a boost.</summary>
    public static readonly Plight[] InGear = [.. All[..3], All[4]];

    private static void Sprint(bool on) => Input.Set(Key.Space, on);

    /// <summary>
    /// The charge is filled in the frame of the press. E is down in frames 0 and 1 of each 60 and
    /// up in the other 58, so that each round is a new press.
    /// </summary>
    private static void UsePower(int frame)
    {
        if (frame % FramesOfHarm == 0) UIHudManager.Instance!.AbilityAmount = FullCharge;
        Input.Set(Key.E, frame % FramesOfHarm < 2);
    }

    /// <summary>
    /// Feeder sets the score to 0 just before, so one barrier's worth of points is added afresh in
    /// each frame until the rush begins. From then on a timer above 2 is written back to 1.
    /// </summary>
    private static void Rush(ZELK.Player shark)
    {
        if (!shark.IsGoldRush) GameLogic.playerScore += App.sharkStats.CurrentStats.goldRushPointsBarrier;
        else if (shark.GoldRushTimer > 2) Members.Write("Player.m_goldRushTimer", "1");
    }

    private static void Turn(NightDatEffect.Environment.DayState time) => NightDatEffect.Instance!.ChangeStateDay(time);

    public static void LetGo()
    {
        Input.Set(Key.Space, false);
        Input.Set(Key.E, false);
        Input.Set(Stick.LeftX, 0);
        Input.Set(Stick.LeftY, 0);
    }
}
