/*
 * Puts switching components on fresh objects and checks whether these are shown, hidden or
 * removed. Most of them act while a frame runs, so a test sets the rule, lets Frames pass and then
 * looks. Age, country and game state come from the shared managers, and the tests change them
 * between looks to see which decisions are taken anew.
 */
using Controller = DeactivateForController.DeactivateType;
using Rule = DeactivateForX.DeactivateType;

namespace SharkTide.GameTests;

/// <summary>Components that keep things away from players for whom they are not.</summary>
public sealed class SwitchTests : GameWithManagers
{
    /// <summary>
    /// Compares the state before and after one frame. An object already off gives "hidden", one
    /// that goes off during the frame "hidden later". Whether it is alive is asked first, as a
    /// removed object has no state worth reading.
    /// </summary>
    private static string Fate(Thing thing)
    {
        var before = thing.IsActive;
        Frames(1);
        return !thing.Alive() ? "gone" : thing.IsActive ? "shown" : before ? "hidden later" : "hidden";
    }

    [Theory]
    [InlineData(Rule.HideAlways, "hidden")]
    [InlineData(Rule.HideIfCloudSaveDontGoViaFacebook, "hidden")]
    [InlineData(Rule.HideForChildren, "shown")]
    [InlineData(Rule.HideForCloudGaming, "shown")]
    [InlineData(Rule.HideForNonCloudGaming, "hidden")]
    [InlineData(Rule.HideIfSharkIsntRuroru, "gone")]
    [InlineData(Rule.HideIfREZActive, "shown")]
    [InlineData(Rule.HideIfREZNotActive, "gone")]
    public void Objects_are_hidden_or_removed_by_rule(Rule rule, string fate)
    {
        // The object stays off until its rule is set, so that the component does not wake up with
        // the default rule.
        var thing = new Thing("thing") { On = false };
        thing.Add<DeactivateForX>().m_deactivateType = rule;
        thing.On = true;
        Assert.Equal(fate, Fate(thing));
    }

    [Fact]
    public void What_was_hidden_for_a_child_stays_hidden()
    {
        var thing = new Thing("shop") { On = false };
        thing.Add<DeactivateForController>().m_deactivateType = Controller.HideForChildren;
        thing.On = true;
        Assert.Equal("shown", Fate(thing));
        AgeGateManager.Instance.OnAgeSet(8);
        Assert.Equal("hidden later", Fate(thing));
        // Growing up does not bring the object back: it was off before this frame and stays so.
        AgeGateManager.Instance.OnAgeSet(30);
        Assert.Equal("hidden", Fate(thing));
    }

    [Fact]
    public void Blood_depends_on_country_and_age()
    {
        var misc = MiscManager.Instance;
        misc.Init();
        Assert.True(misc.IsCountryWithNoBlood("kr"));
        Assert.Equal((true, true), (misc.IsBloodAllowed(), misc.IsCorpseAllowed()));
        AgeGateManager.Instance.OnAgeSet(8);
        // At the age of 8 blood goes but corpses stay, so the two answers do not hang on the same
        // rule.
        Assert.Equal((false, true), (misc.IsBloodAllowed(), misc.IsCorpseAllowed()));
    }

    [Theory]
    [InlineData(TipDisabler.TipType.General, true)]
    [InlineData(TipDisabler.TipType.Collectable, false)]
    [InlineData(TipDisabler.TipType.REZ, false)]
    [InlineData((TipDisabler.TipType)77, false)]
    [LogsFault("Unknown TipType: 77")]
    public void Tips_show_when_they_apply(TipDisabler.TipType type, bool shows)
    {
        var tip = new Thing("tip").Add<TipDisabler>();
        (tip.m_tipType, tip.m_autoDisable) = (type, true);
        // The tip decides only after its type and m_autoDisable are set, within this frame.
        Frames(1);
        Assert.Equal(shows, tip.Thing.IsActive);
    }

    [Fact]
    public void The_menu_hides_its_objects_again_and_again()
    {
        var sign = new Thing("sign");
        new Thing("hider").Add<DisableObjectsInMenu>().m_objectsToHide = [sign];
        Frames(1);
        Assert.True(sign.IsActive);
        Deza._FlowManager.State = FlowManager.EState.InFrontEnd;
        Frames(1);
        // Somebody turns the sign on again while the menu is open. It must vanish within a frame,
        // so hiding once on entering the menu would not do.
        sign.On = true;
        Frames(1);
        Assert.False(sign.IsActive);
    }
}
