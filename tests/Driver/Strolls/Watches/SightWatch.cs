using System.Linq;
using Player = ZELK.Player;

namespace SharkTide.Driver;

/// <summary>As long as something lasts it can be seen, and the shark itself always.</summary>
public sealed class SightWatch : Watch
{
    /// <summary>Long enough for whatever fades in, and for a shark that blinks.</summary>
    private const int Patience = 30;

    private View[] body = [];
    private Thing? shield;

    public override void BeginRun() => body = [.. (Util.GetModelRenderers(GameLogic.player!.Thing) ?? []).Where(IsOfTheBody)];

    /// <summary>Not what it wears or carries, and not what only some moments show.</summary>
    private static bool IsOfTheBody(View view) => view is SkinnedView { Visible: true, IsRunning: true } && !view.Thing.GetAbove<Accessory>().Alive();

    public override void Look()
    {
        if (!Moment.IsSwimming || GameLogic.player is not { SharkCanMove: true, cinematicState: default(Player.CinematicState) } shark || PortalController.IsTravelling) return;
        if (body.Length == 0 || !body[0].Alive()) return;
        var sharkNow = App.sharkStats.currentShark;
        Expect("The shark cannot be seen", body.Any(static view => view.Visible && view.IsRunning), Patience, () => $"{sharkNow}");
        var isDyed = body.Any(static view => view.Material!.HasKeyword("TINT_ON"));
        Expect("A frost cannot be seen", !shark.IsIced || isDyed, Patience, () => $"{sharkNow}, {Skin}");
        Expect("A poison cannot be seen", !shark.IsPoisoned || isDyed, Patience, () => $"{sharkNow}, {Skin}");
        Expect("A fire cannot be seen", !shark.IsBurning || shark.m_flames is { Emits: true, IsPlaying: true, IsRunning: true }, Patience, () => $"{sharkNow}");
        Expect("A gold rush cannot be seen", !shark.IsGoldRush || shark.IsGhostShark || Stage.Globals.Mood.A > 0, Patience, () => $"{sharkNow}");
        Expect("A gold rush is seen when there is none", shark.IsGoldRush || Stage.Globals.Mood.A == 0, Patience, () => $"{sharkNow}");
        var isShielded = shark.MoonShieldActive || shark.FireImmunityByTime && shark.m_fireImmunityFromTotem;
        if (isShielded && !shield.Alive()) shield = shark.Thing.FindBelow("Shield(Clone)");
        Expect("A shield cannot be seen", !isShielded || shield.Alive() && shield.IsActive && shield.Get<View>() is { Visible: true } bubble
            && bubble.Material!.GetColour("_Color").A > 0, Patience, () => $"{sharkNow}, {(shield.Alive() ? $"{shield.IsActive} {shield.Get<View>()?.Material!.GetColour("_Color")}" : "none")}");
        Expect("A cloak cannot be seen", !shark.IsCloaking || body.Any(IsGlass), 3 * Patience, () => $"{sharkNow}, {Skin}");
        Expect("A cloak is seen when there is none", shark.IsCloaking || !body.Any(IsGlass), 3 * Patience, () => $"{sharkNow}, {Skin}");
    }

    private static bool IsGlass(View view) => view.Material is { } skin && (skin.Name == "cloaked" || skin.HasKeyword("CLOAKING") && skin.GetNumber("_CloakingIntensity") > 0);

    private string Skin => string.Join(", ", body.Select(static view => $"{view.Material} {view.Material!.Shader} {view.Visible}"));
}
