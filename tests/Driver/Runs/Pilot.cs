namespace SharkTide.Driver;

/// <summary>
/// Plays as a person would: it knows only what the picture shows, needs time to react, aims less than perfectly, and steers with the
/// same stick and button as everybody.
/// </summary>
public sealed class Pilot(Pilot.Skill skill, int seed)
{
    /// <param name="Reaction">Seconds between two looks at the sea.</param>
    /// <param name="Aim">Degrees by which it steers wrong, either way.</param>
    /// <param name="Dreams">How often it looks at something else instead of food.</param>
    /// <param name="Caution">From how far it keeps away from what bites.</param>
    /// <param name="Sprint">How often it thinks of boosting when that would help.</param>
    /// <param name="Home">How far from the start it lets itself drift.</param>
    public sealed record Skill(float Reaction, float Aim, float Dreams, float Caution, float Sprint, float Home);

    public static readonly Skill Beginner = new(0.4f, 25, 0.12f, 4, 0.3f, 600), Good = new(0.13f, 6, 0.01f, 9, 0.9f, 150);

    private const float NearEnoughToSprint = 9, BoostToBegin = 40, BoostToEnd = 5, Patience = 3.5f;
    private const float LandAhead = 5, Shallow = -1.5f, Dive = 0.4f;
    private const float MineCaution = 0.5f;
    private const int FramesBetweenPowers = 90;

    /// <summary>Below this the shoals end, and the portal to the other world is near.</summary>
    private const float Deepest = 100;

    private readonly Random random = new(seed);
    private Edible? prey;
    private Vector2 way = Vector2.UnitX, roaming = new(1, -0.2f);
    private double nextLook, gaveUp, dreamsUntil, roamsUntil;
    private bool sprints;
    private float start;
    private AreaTransitionManager.Area? area;

    public static Skill Find(string name) => name switch
    {
        "good" => Good,
        "beginner" => Beginner,
        _ => throw new ScriptException($"plays neither 'good' nor 'beginner' but '{name}'"),
    };

    /// <summary>Before each frame of a run.</summary>
    public void Steer()
    {
        // The treasure chest stops the run until its window is closed.
        PopupManager.Instance.GetCurrentPopup<Popup_DailyReward>()?.OnAcceptClicked();
        if (GameLogic.player is not { isDead: false } shark) { LetGo(); return; }
        if (Clock.Now >= nextLook)
        {
            nextLook = Clock.Now + skill.Reaction * (0.7f + 0.6f * random.NextSingle());
            Look(shark);
        }
        Input.Set(Stick.LeftX, way.X);
        Input.Set(Stick.LeftY, way.Y);
        Input.Set(Key.Space, sprints && shark.boostPower > (shark.isBoosting ? BoostToEnd : BoostToBegin));
        // With prey ahead it tries the shark's power now and then; an empty ring ignores that. A portal would take it out of its waters.
        Input.Set(Key.E, prey.Alive() && shark.SharkType != SharkType.ruroru && Clock.FrameCount % FramesBetweenPowers == 0);
    }

    public static void LetGo()
    {
        Input.Set(Stick.LeftX, 0);
        Input.Set(Stick.LeftY, 0);
        Input.Set(Key.Space, false);
        Input.Set(Key.E, false);
    }

    private void Look(ZELK.Player shark)
    {
        var at = shark.position;
        var here = AreaTransitionManager.Instance?.currentArea ?? AreaTransitionManager.Area.MainMap;
        if (area != here) (area, start) = (here, at.X);
        var error = (random.NextSingle() * 2 - 1) * skill.Aim;
        sprints = false;
        if (FindDanger(shark) is { } danger)
        {
            way = Turned(GoRound(at, (at - danger.Position).XY().Unit()), error);
            sprints = random.NextSingle() < skill.Sprint;
            return;
        }
        if (shark.isBeached) { way = Turned(GoRound(at, new Vector2(roaming.X, -1).Unit()), error * 2); return; }
        if (random.NextSingle() < skill.Dreams) dreamsUntil = Clock.Now + 1 + random.NextSingle() * 2;
        if (Clock.Now < dreamsUntil) prey = null;
        else if (!IsWorthIt(prey, shark) || Clock.Now > gaveUp) Choose(shark);
        if (prey.OrNone() is not { } food) { way = Turned(Roam(at), error); return; }
        var gap = (food.Thing.Position - shark.mouthPoint.Position).XY();
        way = Turned(gap.Length() > 0.01f ? gap.Unit() : way, error);
        sprints = gap.Length() < NearEnoughToSprint && random.NextSingle() < skill.Sprint;
    }

    // ---- food

    private void Choose(ZELK.Player shark)
    {
        var (last, best) = (prey, float.MaxValue);
        prey = null;
        foreach (var edible in World.FindAll<Edible>())
        {
            if (edible == last || !IsWorthIt(edible, shark) || LeadsAway(edible.Thing.Position, shark.position)) continue;
            var gap = (edible.Thing.Position - shark.mouthPoint.Position).XY();
            // Turning round takes longer than swimming on.
            var cost = gap.Length() * (Vector2.Dot(gap, way) < 0 ? 1.5f : 1);
            if (cost >= best || IsLandBetween(shark.position, edible.Thing.Position)) continue;
            (prey, best) = (edible, cost);
        }
        gaveUp = Clock.Now + Patience;
    }

    /// <summary>Outside its waters it takes only what lies on the way back.</summary>
    private bool LeadsAway(Vector3 food, Vector3 at) =>
        MathF.Abs(food.X - start) > MathF.Max(skill.Home, MathF.Abs(at.X - start)) || food.Y < MathF.Min(Lowest, at.Y);

    private static bool IsWorthIt(Edible? edible, ZELK.Player shark) =>
        edible.Alive() && edible.Thing.IsActive && CanEat(edible, shark) && IsSeen(edible.Thing.Position) && edible.Thing.Position.Y < 2;

    /// <summary>It is in reach of the mouth's plane, and this shark is large enough for it.</summary>
    public static bool CanEat(Edible edible, ZELK.Player shark) => !edible.isDying && edible.Thing.Position.Z < 1 && !BlowsUp(edible.Thing)
        && (shark.IsGoldRush || !edible.useMinSharkType || edible.m_minSharkType <= App.sharkStats.currentGameplaySharkType);

    private static bool IsSeen(Vector3 place) => GameLogic.gameCamera is { } camera && camera.ScreenWorldBounds.Contains(place);

    private static bool IsLandBetween(Vector3 from, Vector3 to)
    {
        var gap = to - from;
        return gap.Length() > 0.1f && Physics.Ray(from, gap.Unit(), out _, gap.Length(), 1 << GameLayers.Default, triggers: false);
    }

    // ---- danger

    /// <summary>A mine that this shark can eat lies among the fish.</summary>
    private static bool BlowsUp(Thing thing) => thing.Layer != GameLayers.Fish && thing.Has<AIMine>();

    private Thing? FindDanger(ZELK.Player shark)
    {
        if (shark.IsGoldRush) return null;
        foreach (var fish in World.FindAll<AIGenericFish>())
        {
            if (fish.m_playerReaction < AIGenericFish.PlayerReaction.attack || fish.m_playerAttackDamage <= 0) continue;
            if (Vector3.Distance(fish.Thing.Position, shark.position) > skill.Caution || !IsSeen(fish.Thing.Position)) continue;
            if (fish.Get<Edible>() is { } edible && CanEat(edible, shark)) continue;
            return fish.Thing;
        }
        foreach (var mine in World.FindAll<AIMine>())
        {
            if (BlowsUp(mine.Thing) && Vector3.Distance(mine.Thing.Position, shark.position) < skill.Caution * MineCaution) return mine.Thing;
        }
        return null;
    }

    // ---- the way

    private static float Lowest => -MathF.Min(App.sharkStats.CurrentStats.healthDrainDepthMin * 0.55f, Deepest);

    /// <summary>With nothing near it swims on, turns at land, and stays where there is most to eat.</summary>
    private Vector2 Roam(Vector3 at)
    {
        if (Clock.Now > roamsUntil)
        {
            roamsUntil = Clock.Now + 4 + random.NextSingle() * 6;
            roaming = new Vector2(MathF.Sign(roaming.X) * (random.Next(8) == 0 ? -1 : 1), random.NextSingle() * 0.8f - 0.4f).Unit();
        }
        if (MathF.Abs(at.X - start) > skill.Home) roaming.X = MathF.CopySign(roaming.X, start - at.X);
        if (at.Y > -4) roaming.Y = -Dive;
        if (at.Y < Lowest) roaming.Y = Dive;
        return roaming = GoRound(at, roaming.Unit());
    }

    /// <summary>The nearest direction to the wanted one that does not end on land or high in the air.</summary>
    private static Vector2 GoRound(Vector3 at, Vector2 wanted)
    {
        for (var turn = 0; turn <= 180; turn += 30)
        {
            if (IsFree(at, Turned(wanted, turn))) return Turned(wanted, turn);
            if (IsFree(at, Turned(wanted, -turn))) return Turned(wanted, -turn);
        }
        return wanted;
    }

    private static bool IsFree(Vector3 at, Vector2 way) =>
        (way.Y <= 0 || at.Y + way.Y * LandAhead < Shallow) && !IsLandBetween(at, at + way.XY0() * LandAhead);

    private static Vector2 Turned(Vector2 way, float degrees)
    {
        var (sine, cosine) = MathF.SinCos(degrees * MathF.PI / 180);
        return new Vector2(way.X * cosine - way.Y * sine, way.X * sine + way.Y * cosine);
    }
}
