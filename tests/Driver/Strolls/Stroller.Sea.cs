using System.Linq;
using SharkTide.Content.world;
using Area = AreaTransitionManager.Area;

namespace SharkTide.Driver;

/// <summary>In a run. Long ways are cut short: he is put before a portal, but it is the portal that takes him, or does not.</summary>
public sealed partial class Stroller
{
    private const int SecondsHeld = 60;

    private static readonly string[] buttons = ["Action", "Power", "Map", "Cancel", "Missions", "Pause"];

    private int deedsLeft;
    private double wasFree;

    private static ZELK.Player Shark => GameLogic.player!;
    private static bool IsSwimming => GameLogic.player is { isDead: false } && !GameLogic.IsGameOver && !App.paused;
    private static bool IsHeld => Shark.cinematicState != default || !Shark.SharkCanMove;
    private static Area Sea => AreaTransitionManager.Instance!.currentArea;

    private void BeginRun()
    {
        (deedsLeft, wasFree) = (random.Next(2, 14), Clock.Now);
        Count("runs");
        // Days of cleaning are cut short: something shall wait on its road.
        if (REZManager.Instance is { mIsREZRun: true } jam) jam.OnGarbageCollected(null, jam.TotalGarbageToCollect / 4);
        if (life.HasTroubles && QZM.PVPUIManager.isPVP && random.Next(2) == 0) Trouble(isOfDisk: false);
    }

    private IEnumerable<string> Swim()
    {
        CountPress();
        if (!IsHeld) wasFree = Clock.Now;
        else if (Clock.Now - wasFree > SecondsHeld) Note($"The shark is never let go in {Sea}");
        else if (random.Next(4) > 0) return ["step 60"];
        // A duel's score is still to be handed in, and its lobby waits for the servers.
        if (deedsLeft-- <= 0 && life.Means == Life.Wealth.Rich && !HadTrouble && !QZM.PVPUIManager.isPVP && random.Next(3) > 0) return SwimWithAnother();
        if (deedsLeft < 0) return [Do(deedsLeft < -20 ? "die" : "set health -1"), .. Steer(2)];
        return random.Next(9) switch
        {
            0 => [Do("press " + buttons[random.Next(buttons.Length)]), "step 10"],
            1 => Browse(),
            2 => Steer(random.Next(2, 12)),
            3 or 4 or 5 => Befall(),
            _ => Rarest(Trips(), static trip => "trip " + trip.Name).Make(),
        };
    }

    private IEnumerable<string> Steer(int seconds)
    {
        var pilot = new Pilot(Pilot.Good, random.Next());
        for (var frame = 0; frame < seconds * 30 && IsSwimming; frame++)
        {
            pilot.Steer();
            yield return "step 1";
        }
        Pilot.LetGo();
        NotePlaces();
    }

    /// <summary>Where he can go from here with what he has.</summary>
    private IEnumerable<(string Name, Func<IEnumerable<string>> Make)> Trips()
    {
        yield return ($"{App.sharkStats.currentShark} rush", Rush);
        yield return ($"map {SharkInvadersManager.Instance.IsSeasonActiveInCurrentRun} {life.Means}", static () => ["press Map", "step 10"]);
        if (IsHeld || AreaTransitionManager.Instance!.currentTransition != null || Sea == Area.Hyperspace) yield break;
        foreach (var portal in World.FindAll<AreaTransitionPortal>().Where(static portal => IsInThisSea(portal.Thing)))
        {
            yield return ($"{portal.Thing.Name} {portal.IsOpen}", () => Wait(portal.Thing.Position));
        }
        foreach (var door in World.FindAll<Portal>().Where(static door => door.m_area == Sea)) yield return (door.Thing.Name, () => Wait(door.Thing.Position));
        if (Sea == Area.MainMap && TreasureChest.m_Instance.OrNone() is { } chest) yield return ("chest", () => Wait(chest.Thing.Position));
        foreach (var kind in World.FindAll<Spawner>().Where(static spawner => IsInThisSea(spawner.Thing)).GroupBy(KindOf))
        {
            yield return ($"{Sea} {kind.Key}", () => Visit(kind.ElementAt(random.Next(kind.Count())).Thing.Position));
        }
    }

    private static string KindOf(Spawner spawner) => spawner.GetType().Name + " " + spawner.Thing.Parent?.Name;

    private static bool IsInThisSea(Thing thing) => AreaMap.Of(Sea.ToString()) is var map && thing.Position.X > map.from && thing.Position.X < map.to
        && thing.Position.Y > map.bottom && thing.Position.Y < map.top;

    private IEnumerable<string> Wait(Vector3 at)
    {
        var from = Sea;
        yield return Go(at.X, at.Y);
        for (var second = 0; second < 9 && IsSwimming && Sea == from; second++) yield return "step 30";
        if (IsSwimming && Sea != from) deedsLeft += 4;
    }

    /// <summary>Some metres away from it, and as high as the land there wants it: whoever is put into rock is soon put back.</summary>
    private IEnumerable<string> Visit(Vector3 at)
    {
        const int away = 6, room = 2;
        var land = Land.Of(Sea.ToString());
        var place = new Vector2((int)at.X - away, (int)MathF.Min(-2, at.Y));
        while (land.OpenAt(place) < room && place.Y < land.Map.top) place.Y++;
        return Steer(4).Prepend(Go(place.X, place.Y));
    }

    /// <summary>Whoever is on his way through a portal or a door must arrive first: it reckons with where he is.</summary>
    private static string Go(float x, float y) => PortalController.IsTravelling || Sea == Area.Hyperspace || IsHeld ? "step 30" : $"go {(int)x} {(int)y}";

    /// <summary>A gold rush with the shark's power in it, which takes the one with the portals into hyperspace.</summary>
    private IEnumerable<string> Rush()
    {
        for (var points = 1000; points < 5_000_000 && IsSwimming && !Shark.IsGoldRush; points *= 2)
        {
            GameLogic.playerScore += points;
            yield return "step 2";
        }
        if (!IsSwimming) yield break;
        yield return "set charge 100000";
        yield return "step 10";
        yield return "press Power";
        foreach (var line in Steer(4)) yield return line;
    }
}
