/*
 * Plays real runs by script and checks the population of the sea: nothing pops into view, places
 * lie in open water, and numbers and memory stay level. Begin starts a repeatable run, and Swim
 * steers through it while a Lookout records each frame. Other tests only inspect the list of
 * spawners that the run has set up.
 */
using System.Linq;
using SharkTide.Driver;

namespace SharkTide.GameTests;

/// <summary>The sea of a real run, as somebody sees it who swims through it.</summary>
public sealed class SeaTests : FreshGame
{
    private readonly Lookout lookout = new();

    /// <summary>
    /// Scripted input and the fixed seed must be in place before the run starts, or its course
    /// would differ from one test run to the next.
    /// </summary>
    private void Begin(string shark)
    {
        Input.IsScripted = true;
        Dice.Seed(5);
        GameCommands.Run(shark, [], Frames);
        if (App.paused) GameCommands.Close();
        Frames(45);
    }

    /// <summary>
    /// Look has to follow every single frame, so the frames are stepped one at a time; the extra
    /// action runs after it and takes effect in the next frame.
    /// </summary>
    private void Swim(float x, float y, int seconds, Action? also = null)
    {
        SharkGame.Steer(x, y);
        for (var i = 0; i < seconds * 30; i++)
        {
            Frames(1);
            lookout.Look();
            also?.Invoke();
        }
    }

    [Theory]
    [InlineData("reef", false)]
    [InlineData("greatWhite", true)]
    public void Nothing_appears_or_vanishes_before_the_eyes_of_the_player(string shark, bool boosts)
    {
        Begin(shark);
        // Doors and portals move the view in ways of their own.
        foreach (var door in World.FindAll<Portal>()) door.Thing.Remove();
        foreach (var portal in World.FindAll<AreaTransitionPortal>()) portal.Thing.Remove();
        // This first look makes known what is already in view. Its notes are then thrown away, so
        // that only later arrivals count.
        lookout.Look();
        lookout.SeenPopping.Clear();
        Swim(1, -0.15f, 40, () => Race(boosts));
        Swim(-0.7f, 0.7f, 20, () => Race(boosts));
        Assert.True(lookout.SeenPopping.Count == 0, string.Join("\n", lookout.SeenPopping));
    }

    [Fact]
    public void Prey_within_reach_carries_its_coins_and_shapes_in_the_haze_carry_none()
    {
        Begin("reef");
        // Places with _Far in their name must carry 0 coins, all others -1. Offenders are grouped
        // by kind to keep the failure message short.
        var wrong = App.spawnerManager.allSpawners
            .Where(static place => place.m_overrideCoinsForKilling != (place.Thing.Name.Contains("_Far") ? 0 : -1))
            .GroupBy(static place => $"{place.m_spawnObject!.Name} with {place.m_overrideCoinsForKilling}")
            .Select(static kind => $"{kind.Count()} places of {kind.Key}");
        Assert.True(!wrong.Any(), string.Join(", ", wrong));
        // Without a far place in the list, the check above would prove nothing about them.
        Assert.Contains(App.spawnerManager.allSpawners, static place => place.Thing.Name.Contains("_Far"));
    }

    [Fact]
    public void The_sea_stays_as_full_as_it_is_and_costs_no_memory()
    {
        Begin("reef");
        var most = new int[3];
        // Keeps the highest number of creatures for each 20-second leg. Capturing the loop
        // variable is fine here, since Swim runs the action before the loop moves on.
        for (var part = 0; part < 3; part++) Swim(1, -0.15f, 20, () => most[part] = Math.Max(most[part], lookout.Living));
        Assert.True(most[0] > 20 && most[2] < most[0] * 2, string.Join(", ", most));
        SharkGame.Steer(0, 0);
        Frames(60);
        // The bolts of portals take new points at each flash, which is in most frames; creatures that meet cost a little in some.
        foreach (var bolt in World.FindAll<Lightning>()) bolt.On = false;
        Assert.Equal(0, Garbage.Measure(static () => Frames(1), turns: 30));
    }

    [Fact]
    public void Every_place_lies_in_open_water()
    {
        Begin("reef");
        var places = App.spawnerManager.allSpawners;
        Assert.InRange(places.Count, 2000, 4500);
        // A point deep below the floor must count as rock; otherwise a helper that always said no
        // would pass the next check.
        Assert.True(IsInRock(new Vector3(0, -200, 0)));
        var buried = places.FindAll(static place => place.Transform.Position.Z <= 1 && IsInRock(place.Transform.Position));
        Assert.True(buried.Count == 0, string.Join(", ", buried.ConvertAll(static p => $"{p.Thing.Name} at {p.Transform.Position}")));
        Assert.Distinct(places.ConvertAll(static place => place.Thing.Name));
    }

    [Fact]
    public void Parachutists_come_down_beside_the_boats()
    {
        Begin("megalodon");
        var places = App.spawnerManager.allSpawners;
        var hulls = places.FindAll(static place => MathF.Abs(place.Transform.Position.Y) < 1 && place.m_spawnObject!.Layer == GameLayers.SolidEnemy);
        // Makes sure that the hulls found include boats, so that the distance check below has
        // something to measure against.
        Assert.Contains(hulls, static hull => hull.m_spawnObject!.Has<Boat>());
        var jumps = places.FindAll(static place => place.m_spawnObject!.Name == "Skydiver");
        Assert.NotEmpty(jumps);
        // As far as boats are long and jet skis roam.
        Assert.All(jumps, jump => Assert.DoesNotContain(hulls, hull => MathF.Abs(hull.Transform.Position.X - jump.Transform.Position.X) < 20));
    }

    /// <summary>On the way down from the sky more land begins than ends.</summary>
    private static bool IsInRock(Vector3 at) => Surfaces(at.WithY(200), -1, 200 - at.Y) > Surfaces(at, 1, 200 - at.Y);

    /// <summary>How often a way up or down meets land from its outside.</summary>
    private static int Surfaces(Vector3 from, float way, float length)
    {
        // After each hit the ray starts again 0.01 beyond it, or it would find the same surface
        // forever, and the length shrinks to match. Under the sea floor the way down meets one
        // surface and the way up none, so 1 > 0 means rock. Beneath an overhang both ways meet
        // one, which means open water.
        var found = 0;
        while (Physics.Ray(from, new Vector3(0, way, 0), out var hit, length, Layers.Mask(GameLayers.Default), false))
        {
            found++;
            from.Y += way * (hit.Distance + 0.01f);
            length -= hit.Distance + 0.01f;
        }
        return found;
    }

    /// <summary>
    /// Refills the boost each frame, so that it lasts for the whole swim.
    /// </summary>
    private static void Race(bool boosts)
    {
        Input.Set("Action", boosts);
        if (boosts) GameLogic.player!.boostPower = 100;
    }
}
