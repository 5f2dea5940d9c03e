/*
 * Runs five sharks with three seeds each and appends what happened to a text file for reading;
 * nothing is asserted. A case seeds the dice, starts the run, then steps 450 frames and notes
 * sudden losses of health. The lines gather in a list and are written together at the end, so a
 * case that throws leaves nothing in the file.
 */
using System.Linq;
using SharkTide.Driver;

namespace SharkTide.GameTests;

public sealed class StartTests : FreshGame
{
    [Theory]
    [InlineData("reef", 1), InlineData("hammerhead", 1), InlineData("tiger", 1), InlineData("greatWhite", 1), InlineData("megalodon", 1)]
    [InlineData("reef", 2), InlineData("hammerhead", 2), InlineData("tiger", 2), InlineData("greatWhite", 2), InlineData("megalodon", 2)]
    [InlineData("reef", 3), InlineData("hammerhead", 3), InlineData("tiger", 3), InlineData("greatWhite", 3), InlineData("megalodon", 3)]
    public void Probe(string shark, int seed)
    {
        Input.IsScripted = true;
        Dice.Seed(seed);
        GameCommands.Run(shark, [], Frames);
        if (App.paused) GameCommands.Close();
        if (seed == 3) GameCommands.Day("Evening", Frames);
        var at = GameLogic.player!.position;
        List<string> told = [$"{shark} {seed} at {at}"];
        // X is relative to the player but Y is absolute: a spawner at X 130 with the player at 100
        // reads as 30.
        if (seed == 1)
            told.Add(string.Join(", ", App.spawnerManager.allSpawners
                .Where(place => MathF.Abs(place.Thing.Position.X - at.X) < 45 && place.Thing.Position.Y > -40 && !place.Thing.Name.Contains("_Far"))
                .GroupBy(place => place.m_spawnObject!.Name).Select(kind => kind.Key + " " + string.Join("/", kind.Select(place => $"{place.Thing.Position.X - at.X:0},{place.Thing.Position.Y:0}")))));
        var health = GameLogic.player!.healthPower;
        for (var frame = 0; frame < 450; frame++)
        {
            Frames(1);
            var now = GameLogic.player!.healthPower;
            // The loss is measured against the frame before, so a slow drain below 0.9 a frame
            // goes unnoted, however much it adds up to.
            if (health - now > 0.9f)
            {
                var near = World.FindAll<TypeAttributes>().Where(one => Vector3.Distance(one.Thing.Position, GameLogic.player!.position) < 16).Select(static one => one.Thing.Name).Distinct();
                told.Add($"  frame {frame}: -{health - now:0.0} of {GameLogic.player!.healthPowerMax}; near: {string.Join(" ", near)}");
            }
            health = now;
        }
        System.IO.File.AppendAllText("/tmp/week/starts.txt", string.Join("\n", told) + "\n");
    }
}
