using System.Linq;
using Player = ZELK.Player;

namespace SharkTide.Driver;

/// <summary>As long as something lasts it can be seen, and the shark itself always.</summary>
public sealed class SightWatch : Watch
{
    /// <summary>Long enough for whatever fades in, and for a shark that blinks.</summary>
    private const int Patience = 30;

    /// <summary>A wolf takes its time to turn.</summary>
    private const int FramesToTurn = 150;

    /// <summary>A copied skin comes out of glass, also when the last cloak is still fading: that makes two fades on end, of two seconds each.</summary>
    private const int FramesToUncloak = 150;

    private View[] body = [];
    private Thing? shield;
    private HashSet<Thing> usual = [], ofTheRush = [];
    private int rushFrames, calmFrames;
    private bool isWolf;

    public override void BeginRun() => FindBody();

    private void FindBody() => (body, isWolf) = ([.. (Util.GetModelRenderers(GameLogic.player!.Thing) ?? []).Where(IsOfTheBody)], GameLogic.player!.IsWolf);

    /// <summary>Not what it wears or carries, and not what only some moments show.</summary>
    private static bool IsOfTheBody(View view) => view is SkinnedView { Visible: true, IsRunning: true } && !view.Thing.GetAbove<Accessory>().Alive();

    public override void Look()
    {
        if (!Moment.IsSwimming || GameLogic.player is not { SharkCanMove: true, cinematicState: default(Player.CinematicState) } shark
            || PortalController.IsTravelling) return;
        if (body.Length == 0 || shark.IsWolf != isWolf) FindBody();
        if (body.Length == 0 || !body[0].Alive()) return;
        var sharkNow = App.sharkStats.currentShark;
        Expect("The shark cannot be seen", body.Any(static view => view.Visible && view.IsRunning), Patience, () => $"{sharkNow}");
        var isDyed = body.Any(static view => view.Material!.HasKeyword("TINT_ON"));
        Expect("A frost cannot be seen", !shark.IsIced || isDyed, Patience, () => $"{sharkNow}, {Skin}");
        Expect("A poison cannot be seen", !shark.IsPoisoned || isDyed, Patience, () => $"{sharkNow}, {Skin}");
        Expect("A fire cannot be seen", !shark.IsBurning || shark.m_flames is { Emits: true, IsPlaying: true, IsRunning: true }, Patience, () => $"{sharkNow}");
        var shines = shark.IsHornBladeActive || shark.Get<RaysOfExtintion>() is { IsActive: true };
        Expect("A power's light cannot be seen", !shines || body[0].Material!.GetNumber("_EmissionIntensity") > 0, Patience, () => $"{sharkNow}");
        Expect("A gold rush cannot be seen", !shark.IsGoldRush || shark.IsGhostShark || Stage.Globals.Mood.A > 0, Patience, () => $"{sharkNow}");
        Expect("A gold rush is seen when there is none", shark.IsGoldRush || Stage.Globals.Mood.A == 0, Patience, () => $"{sharkNow}");
        var isShielded = shark.MoonShieldActive || shark.FireImmunityByTime && shark.m_fireImmunityFromTotem;
        if (isShielded && !shield.Alive()) shield = shark.Thing.FindBelow("Shield(Clone)");
        Expect("A shield cannot be seen", !isShielded
            || shield.Alive() && shield.IsActive && shield.Get<View>() is { Visible: true } bubble && bubble.Material!.GetColour("_Color").A > 0, Patience,
            () => $"{sharkNow}, {(shield.Alive() ? $"{shield.IsActive} {shield.Get<View>()?.Material!.GetColour("_Color")}" : "none")}");
        Expect("A slow motion cannot be seen", !App.gameLogic.m_isInSlowMotion || Clock.Scale < 1, Patience,
            () => $"{sharkNow}, the pace of time is {Clock.Scale}");
        var isNight = NightDatEffect.Instance is { } days
            && days.PhaseIn(AreaTransitionManager.Instance!.currentArea) == NightDatEffect.Environment.DayState.Night;
        Expect("A wolf and the night do not come together", !shark.WeresharkController.Alive() || shark.IsWolf == isNight, FramesToTurn,
            () => $"wolf: {shark.IsWolf}, night: {isNight}");
        FollowRush(shark);
        Expect("A cloak cannot be seen", !shark.IsCloaking || body.Any(IsGlass), 3 * Patience, () => $"{sharkNow}, {Skin}");
        Expect("A cloak is seen when there is none", shark.IsCloaking || !body.Any(IsGlass), FramesToUncloak, () => $"{sharkNow}, {Skin}");
    }

    /// <summary>What comes with a gold rush stays for as long as the rush.</summary>
    private void FollowRush(Player shark)
    {
        const int begun = 45;
        rushFrames = shark.IsGoldRush ? rushFrames + 1 : 0;
        var isSetOff = ZELK.ButtonPower.Of(shark.SharkType)?.IsInUse(shark) == true;
        calmFrames = shark.isBoosting || isSetOff ? 0 : calmFrames + 1;
        if (rushFrames == 0 && Clock.FrameCount % Patience == 0) usual = PartsOf(shark);
        if (rushFrames == begun)
        {
            // What comes with a boost, or is set off by the button, ends when it likes, and takes a moment to go.
            ofTheRush = calmFrames < Patience ? [] : PartsOf(shark);
            ofTheRush.ExceptWith(usual);
        }
        // A kraken that lashes out does not saw.
        if (rushFrames <= begun || rushFrames % Patience != 0 || isSetOff) return;
        var lost = ofTheRush.FirstOrDefault(static part => part.Alive() && !part.IsActive);
        Expect("A power ends before its gold rush", !lost.Alive(), 2,
            () => $"{lost!.Parent?.Name}/{lost.Name} of {App.sharkStats.currentShark}, {shark.animControl!.state}");
    }

    /// <summary>Without effects that come and go, such as a shield, and without what it wears: that works in its own time.</summary>
    private static HashSet<Thing> PartsOf(Player shark)
    {
        var parts = shark.Thing.GetAllBelow<View>().Where(static view => view is not ParticleView and not TrailView
            && !view.Thing.GetAbove<Emitter>().Alive() && !view.Thing.Has<TransitionFramework.ScreenTransitioner>() && !view.Thing.GetAbove<Edible>().Alive()
            && !view.Thing.GetAbove<Accessory>().Alive());
        return [.. parts.Except(Imprint.VaryingPartsOf(shark.Thing).SelectMany(static part => part.GetAllBelow<View>())).Select(static view => view.Thing)];
    }

    private static bool IsGlass(View view) => view.Cover != null
        || view.Material is { } skin && skin.HasKeyword("CLOAKING") && skin.GetNumber("_CloakingIntensity") > 0;

    private string Skin => string.Join(", ", body.Select(static view => $"{view.Material} {view.Material!.Shader} {view.Visible}"));
}
