/*
 * Checks the rules of biting: which prey a shark may eat, how often it is paid, where the remains
 * go and what a victim's state is worth. Prey places a victim, Bite lets the playing shark bite
 * it, and calling OnBitten directly stands for other killers or none. GameLogic.numEats is a
 * running total, so the tests note it beforehand and compare the difference. States and animations
 * are given frames to take effect before they are read.
 */
using KillStyle = Edible.KillStyle;

namespace SharkTide.GameTests;

/// <summary>Who may eat what, what it pays, and that it pays once.</summary>
public sealed class BiteTests : Lab
{
    /// <summary>
    /// The playing shark's type decides. Instakill doesn't lift the limit for a reef shark, but
    /// instagibs and a gold rush do. A great white can't eat its own kind, a megalodon can.
    /// </summary>
    [Theory]
    // prey, playing shark, gold rush, how -> eaten
    [InlineData("Sardine", SharkType.reef, false, KillStyle.normal, true)]
    [InlineData("Tuna", SharkType.reef, false, KillStyle.normal, false)]
    [InlineData("Tuna", SharkType.reef, false, KillStyle.instakill, false)]
    [InlineData("Tuna", SharkType.reef, false, KillStyle.instagibs, true)]
    [InlineData("Tuna", SharkType.reef, true, KillStyle.normal, true)]
    [InlineData("Tuna", SharkType.mako, false, KillStyle.normal, true)]
    [InlineData("EnemySharkGreatWhite", SharkType.greatWhite, false, KillStyle.normal, false)]
    [InlineData("EnemySharkGreatWhite", SharkType.megalodon, false, KillStyle.normal, true)]
    public void Small_sharks_eat_small_fish(string name, SharkType playing, bool isGoldRush, KillStyle style, bool isEaten)
    {
        App.sharkStats.currentGameplaySharkType = playing;
        shark.IsGoldRush = isGoldRush;
        var prey = Prey(name);
        // Set beforehand so that a refused bite can be seen to leave the cause of death as it was.
        prey.CauseOfDeath = Edible.DeathCause.Stomped;
        var before = GameLogic.numEats;
        Assert.Equal(isEaten, Bite(prey, style));
        Assert.Equal((isEaten, before + (isEaten ? 1 : 0)), (prey.isDying, GameLogic.numEats));
        Frames(2);
        if (isEaten) return;
        // As if nothing had been: it can be bitten again, and dies of whatever comes next.
        Assert.Equal((true, Edible.DeathCause.Stomped), (prey.CanBeBitten(), prey.CauseOfDeath));
    }

    [Fact]
    public void Prey_is_drawn_into_the_mouth_and_gone_and_pays_once()
    {
        var prey = Prey("Cod", shark.position + new Vector3(2.1f, 0.7f, 0));
        var before = GameLogic.numEats;
        Assert.True(Bite(prey));
        // Biting prey that is already dying still returns true, but it mustn't count a second
        // time.
        Assert.True(Bite(prey));
        Assert.Equal(before + 1, GameLogic.numEats);
        Assert.False(prey.Get<Collider>()!.On);
        var way = Vector3.Distance(prey.position, shark.mouthPoint.Position);
        Frames(4);
        // The distance is taken afresh each time, and four frames must close more than 30 percent
        // of it.
        Assert.True(Vector3.Distance(prey.position, shark.mouthPoint.Position) < way * 0.7f);
        Seconds(1.5f);
        Assert.False(prey.Alive());
        Assert.Equal(before + 1, GameLogic.numEats);
    }

    [Fact]
    public void Nobody_is_paid_when_others_kill()
    {
        var before = GameLogic.numEats;
        // No eater at all is allowed: the prey dies and the count stays. The same goes for a kill
        // by another fish.
        Assert.True(Prey("Tuna").OnBitten(null, KillStyle.instakill, null));
        Assert.True(Prey("Sardine").OnBitten(Put("Barracuda", Afar).Get<Eater>(), KillStyle.normal, null));
        Assert.Equal(before, GameLogic.numEats);
    }

    [Theory]
    // how, how far the shark swims in each frame -> the candy follows it
    [InlineData(KillStyle.normal, 0.7f, true)]
    [InlineData(KillStyle.normal, 100, false)]
    [InlineData(KillStyle.instagibs, 0.7f, false)]
    public void A_person_bursts_into_candy_that_is_drawn_into_the_mouth(KillStyle style, float step, bool follows)
    {
        var person = Prey("SwimmerMale", shark.position + new Vector3(-3, 1, 0));
        // The candy's view is there before the bite. The position is noted now because the person
        // is gone by the time it is compared.
        var (candy, at) = (World.FindAll<ParticleView>().Find(static view => view.Preset?.Name == "starCandy")!, person.position);
        Assert.True(Bite(person, style));
        Assert.Equal(0, Vector3.Distance(at, candy.Thing.Position), 3);
        for (var frame = 0; frame < 8; frame++)
        {
            // At 0.7 a frame the shark moves 5.6 in all and the candy keeps up. At 100 a frame it
            // leaves the candy behind, which then stays where the person was.
            shark.Thing.Position += new Vector3(step, 0, 0);
            Frames(1);
        }
        Assert.False(person.Alive());
        var goal = follows ? Mouth.mouthPoint!.Position : at;
        // Without this check the loop below would pass on an empty burst.
        Assert.NotEqual(0, candy.Count);
        foreach (var sweet in candy.Particles) Assert.InRange(Vector2.Distance(sweet.Position.XY(), goal.XY()), 0, 2);
    }

    [Theory]
    [InlineData("", 1)]
    [InlineData("laser", 2)]
    [InlineData("ice", 2)]
    [InlineData("fire", 2)]
    [InlineData("stars", 2)]
    [InlineData("breath", 2)]
    [InlineData("deep", 10)]
    public void What_cannot_defend_itself_pays_double(string state, int factor)
    {
        var prey = Prey("Sardine");
        switch (state)
        {
            case "laser": prey.OnLaserStun(5, true); break;
            case "ice": prey.OnFreeze(5); break;
            case "fire": prey.OnIgnite(5, null); break;
            case "stars": prey.OnStunHitStars(5); break;
            case "breath": prey.CauseOfDeath = Edible.DeathCause.AtomicBreath; break;
            // The laser stun alone would double the pay; together with the hunter depth the factor
            // is 10 in all.
            case "deep": shark.m_nocturnHunterDepth = -5; prey.OnLaserStun(5, true); break;
        }
        Frames(2);
        Assert.Equal(10 * factor, prey.GetPointsForKillingInCurrentState());
        Assert.True(Bite(prey));
        // The bite itself mustn't change the factor, as it is read again afterwards.
        Assert.Equal(factor, prey.GetStatePointsMultiplier());
    }

    [Fact]
    public void Gold_rush_fills_every_purse_and_empties_it_again()
    {
        // Some cod carry cash from the start. One without is needed, so that 0 after the rush
        // shows the purse was put back.
        var poor = Prey("Cod");
        while (poor.cash > 0) poor = Prey("Cod");
        shark.IsGoldRush = true;
        Frames(1);
        Assert.Equal((poor.m_coinsForKilling, true), (poor.cash, poor.IsGolden));
        shark.IsGoldRush = false;
        Frames(1);
        Assert.Equal((0, false), (poor.cash, poor.IsGolden));
    }
}
