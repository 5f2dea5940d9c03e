/*
 * Checks that the words and pictures shown to the player follow from keys, amounts and types. The
 * text tests first put up a small key=value table, which labels and creatures then consult without
 * being handed it. The picture tests need no table and ask the atlas directly.
 */
using System.Linq;
using System.Text;

namespace SharkTide.GameTests;

public sealed class LabelTests : FreshGame
{
    private static Localization Texts(string table)
    {
        var texts = new Thing("Texts").Add<Localization>();
        texts.languages = [new TextAsset(Localization.Chinese, Encoding.UTF8.GetBytes(table))];
        return texts;
    }

    [Fact]
    [LogsFault("The text of BAD")]
    public void A_label_follows_its_key_and_the_language()
    {
        // BAD lacks its closing brace, so filling it in fails: the fault is logged and the label
        // shows the raw text.
        var texts = Texts("KEY=深海 {0}\nBAD=坏 {0\nMyName=名字");
        var canvas = Ui.Canvas("Canvas");
        var label = Ui.Label(canvas, "KEY", 40);
        var key = label.Thing.Add<UILocalizePro>();
        Assert.Equal("深海 {0}", label.Text);
        key.setParams([7]);
        Assert.Equal("深海 7", label.Text);
        key.SetKey("BAD");
        Assert.Equal("坏 {0", label.Text);
        key.SetKey("KEY", [1]);
        texts.Load(new TextAsset("Other", "KEY=sea {0}"u8.ToArray()));
        Assert.Equal("sea 1", label.Text);
        // With no key set, the component takes the name of its Thing as the key. The first table
        // is loaded again because the other one has no MyName.
        var named = Ui.Label(canvas, "", 40, name: "MyName");
        texts.Load(texts.languages[0]);
        named.Thing.Add<UILocalizePro>();
        Assert.Equal("名字", named.Text);
    }

    [Fact]
    public void Quips_are_said_by_chance_and_repeated_by_the_same_attacker()
    {
        Texts("A=a\nB=b\nC=c\nSOMETIMES=now and then");
        var fish = new Thing("Fish");
        fish.Add<TypeAttributes>().ID = TypeAttributes.TypeID.sardine;
        var quips = fish.Add<ObjectStrings>();
        quips.m_attackedPlayer = ["A", "B", "C"];
        quips.m_singleKills = ["SOMETIMES,30", "A"];
        Frames(1);
        Assert.Single(Enumerable.Range(0, 20).Select(_ => quips.StrAttackedPlayer()).Distinct());
        // The 30 after the comma works as a percentage: 1000 draws should give about 300, and with
        // a standard deviation near 14.5 the range allows roughly four of them either way.
        var said = Enumerable.Range(0, 1000).Count(_ => quips.StrSingleKill(false, false, 0) == "now and then");
        Assert.InRange(said, 240, 360);
        // Index 14 lies beyond the two entries and gives null instead of failing, as does a shoal
        // bonus for which no words were set.
        Assert.Equal(("a", null, null, null),
            (quips.StrSingleKill(false, false, 1), quips.StrSingleKill(false, false, 14), quips.StrShoalBonus(false), quips.StrSingleKill(true, false, -1)));
    }

    [Theory]
    [InlineData(1, 1)]
    [InlineData(3999, 1)]
    [InlineData(4000, 2)]
    [InlineData(4001, 2)]
    [InlineData(500000, 6)]
    public void A_pile_fits_its_amount(int coins, int pile) =>
        Assert.Equal($"coins {pile}", Atlas.GetCurrencyIconByAmount(coins, CurrencyManager.ECurrencyType.Coins)!.Name);

    [Fact]
    public void Everything_in_the_shop_has_its_picture()
    {
        var without = Settings_ShopItems.Load().mShopItems.Where(item => Atlas.GetShopItem(item) == null).Select(item => item.id);
        Assert.Empty(without);
        for (var shark = SharkType.reef; (int)shark < SharkStats.numPlayerSharkTypes; shark++) Assert.NotNull(Atlas.GetSharkDiscount(shark));
        // Indices out of range are clamped: -3 gives what 0 gives, and 40 what 11 gives.
        Assert.Equal((Atlas.GetSuperSharkAvatar(0), Atlas.GetSuperSharkAvatar(11)), (Atlas.GetSuperSharkAvatar(-3), Atlas.GetSuperSharkAvatar(40)));
        Assert.Null(Sprites.Get("Textures/Nowhere"));
    }
}
