/*
 * Checks the camera manager's data largely without its screens: pictures, the bag and its save,
 * bonuses, and the profile kept by the server. Tests change it through calls such as
 * GiveRewardHeadByPub, ReadPersistence and SendRenameRequest, and read it back from the same
 * manager. Kill in between shows what was really kept, and ReadPersistence replaces the whole bag,
 * so an empty dictionary clears it.
 */
using System.Linq;
using QZM;
using static QZM.QZMSharkCameraManager;

namespace SharkTide.GameTests;

/// <summary>The bag of heads, their bonus, and the player's profile.</summary>
public sealed class CameraModelTests : CameraGame
{
    [Fact]
    public void Every_head_has_its_picture_and_a_frame_for_each_level()
    {
        Assert.Equal(AllHeadNameCate_LENGTHNUM, Heads.m_sharkCameraConfig.Count);
        Assert.All(Heads.m_sharkCameraConfig.Values, head =>
        {
            Assert.Contains(head.PictureName, Heads.m_allHeadSpriteDic.Keys);
            Assert.True(head.m_maxLevel <= Heads.m_allHeadFremeSprites.Length && head.m_starNum <= Heads.m_allStarSprites.Length);
            // Building the bitmap proves that the picture can be drawn, not only that its name is
            // known; it is disposed at once because there is one for each head.
            Heads.HeadPicture(head)!.ToBitmap().Dispose();
        });
        Assert.All(Enumerable.Range(1, 14), icon => Assert.Equal($"head{icon}", Sprites.Get($"Atlas/profilesAtlas/head{icon}")!.Name));
    }

    [Fact]
    public void Rewards_that_name_nothing_are_dropped_and_the_others_outlive_the_game()
    {
        // Only the last two names are accepted. The number in nHead_3 is its level and overrules
        // the 1 passed here, while 0, x and 6 name no level, and "Reef" fails by its capital.
        foreach (var sku in (string[])["nHead_0", "nHead_x", "nHead_6", "box", "Reef", "nHead_3", "mako"]) Heads.GiveRewardHeadByPub(sku, 2, 1);
        Kill();
        Assert.Equal("nHead@3×2 mako@1×2", Piles(Heads.HeldHeads()));
        Assert.Equal(1, Heads.HighestLevel(AllHeadNameCate.mako));
    }

    [Fact]
    public void Another_save_replaces_the_bag_and_what_the_album_shows()
    {
        Give("mako@1×2");
        // Levels in these keys count from zero: ice2 = 4 means four copies of ice at level 3. The
        // reef has a highest level but no copy, so the album does not show it.
        Heads.ReadPersistence(new NestedDictionary { [Heads.m_eventId + ".SCamBagice2"] = 4, [Heads.m_eventId + ".SCamBagEveryHeMaxLevreef"] = 5 });
        var shown = Assert.Single(Heads.m_headShowData!.SelectMany(group => group.Values));
        Assert.Equal((AllHeadNameCate.ice, 3), (shown.m_nameId, Assert.Single(shown.m_levels)));
        var saved = Heads.Save();
        // The zero for mako0 shows that the two makos given before the load are gone, and the
        // highest level of ice was worked out from the bag, as the loaded save had none.
        Assert.Equal([4, 0, 3, 5, 0], new[] { "ice2", "mako0", "EveryHeMaxLevice", "EveryHeMaxLevreef", "EveryHeMaxLevmako" }
            .Select(key => saved["SCamBag" + key]));
    }

    [Fact]
    public void Each_property_is_said_and_reaches_its_effect_as_a_whole_number()
    {
        (CameraHeadProperty Property, float Value, string Said, Func<Accessory.GameplayEffects, float> Effect, float Expected)[] cases =
        [
            (CameraHeadProperty.speed, 0.055f, "+5.5%", e => e.m_boostSpeedBonus, 5),
            (CameraHeadProperty.bold, 0.03f, "+3%", e => e.m_healthDrain, -3),
            (CameraHeadProperty.score, 0.01f, "+1%", e => e.m_pointsMultiplier, 1),
            (CameraHeadProperty.reward, 0.15f, "+15%", e => e.m_survivalBonus, 15),
            (CameraHeadProperty.energy, 0.07f, "+7%", e => e.m_boostBonus, 7),
            (CameraHeadProperty.coin, 0.09f, "+9%", e => e.m_gold, 9),
            (CameraHeadProperty.super, 3, "+3秒", e => e.m_goldRushDuration, 3),
            (CameraHeadProperty.food, 0.11f, "+11%", e => e.m_food, 11),
            (CameraHeadProperty.gravity, 0.1f, "-10%", e => e.m_gravityScale, -10),
            (CameraHeadProperty.regain, 0.13f, "+13%", e => e.m_spawnerResetCoolDownModifier, 13),
        ];
        Give("reef@2×1");
        Heads.playerChoosePropertyIndex = (int)AllHeadNameCate.reef;
        foreach (var (property, value, said, effect, expected) in cases)
        {
            // Index 1 holds the bonus of level 2, the level of the reef given above.
            var bonus = Heads.m_sharkCameraConfig["reef"].m_properties[1] = new() { [property] = value };
            Heads.RefreshCameraGamePlayEffects();
            Assert.EndsWith(" " + said, Heads.GetHeadPropertyDesc(bonus, false, true));
            // The effect drops the fraction that the text keeps: 0.055 is said as "+5.5%" but
            // counts as 5. Bold and gravity turn negative, and super is taken as plain seconds.
            Assert.Equal(expected, effect(Heads.cameraGamePlayEffects));
            // Each refresh has to clear the effect of the case before, or two would differ from
            // zero here.
            Assert.Single(cases, other => other.Effect(Heads.cameraGamePlayEffects) != 0);
        }
    }

    [Fact]
    public void A_new_player_is_registered_under_a_random_name_that_the_server_keeps()
    {
        var name = Heads.userName;
        Assert.Matches(@"^\D{4,6}\d{1,5}$", name);
        Assert.True(CAMERA_PLAYER_CHOOSEHEAD);
        Kill();
        Assert.Equal((name, "head0_reef"), (Heads.userName, Heads.userIcon));
    }

    [Fact]
    public void A_refusal_of_the_server_is_told_and_changes_nothing()
    {
        var name = Heads.userName;
        Heads.SendRenameRequest("电脑·小浪", 1);
        // The reply needs 8 frames, so 20 are enough for the refusal to arrive and be shown.
        Frames(20);
        Assert.Equal(name, Heads.userName);
        Assert.Contains(PopupManager.Instance.Notification!.Thing.GetAllBelow<Label>(), label => label.Text == Localization.Get(TextKey.profileError(13)));
    }

    [Fact, LogsFault("sharkCameraConfig.")]
    public void Heads_that_cannot_be_read_are_left_out()
    {
        var data = new NestedDictionary(SharkHomeModelTests.Shipped()) { ["sharkCameraConfig.mako.star"] = 8, ["sharkCameraConfig.7.levels.1.coin"] = 1 };
        // The manager is set up a second time with the altered data, and the bag is then emptied.
        Heads.InitSharkCamera(data, "event");
        Heads.ReadPersistence(new NestedDictionary());
        Give("mako@1×1 ice@1×1");
        Assert.Equal("ice@1×1", Piles(Heads.HeldHeads()));
        // The full album lists 30 heads; the mako, whose entry was spoilt, is the one that is
        // missing.
        Assert.Equal(29, OpenAlbum().m_allItems.Count);
    }
}
