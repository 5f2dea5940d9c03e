/*
 * Plays the partner's edition through its accounts, logins, word check, photo sharing and
 * promotion of sister games. Tests that need the running game call Start, some with settings as
 * key=value texts, then press buttons or call the platform directly. Answers may come frames
 * later, so time is let pass before they are compared.
 */
using System.IO;
using System.Linq;
using QZM;
using SharkTide.Outside.common;

namespace SharkTide.GameTests;

public sealed class AccountAndSharingTests : PartnerGame
{
    private static (string, string) AccountOf(SocialPlatform platform)
    {
        // The callback has to run before GetCredentials returns, otherwise the empty pair would be
        // handed back.
        var account = ("", "");
        platform.GetCredentials((_, credentials) => account = (credentials!.socialID, credentials.accessToken!), true);
        return account;
    }

    [Fact]
    public void The_account_leaves_the_preferences_and_is_never_emptied()
    {
        Preferences.Set("SocialID", "id");
        Preferences.Set("SocialToken", "old");
        // The missing ID must not overwrite the stored "id", while the new password replaces
        // "old". Another platform object reads the account below, so its answer does not rest on
        // this one's fields.
        new SocialPlatformZELK().KeepAccount(new() { automaticID = null, automaticPW = "new" });
        Assert.Equal(("id", "new"), AccountOf(new SocialPlatformZELK()));
        Assert.False(Preferences.Has("SocialID") || Preferences.Has("SocialToken"));
    }

    [Fact]
    public void Logins_that_overlap_share_one_answer_and_the_splash_hears_even_of_none()
    {
        Start();
        var (platform, answers) = (new SocialPlatformZELK(), new List<bool>());
        for (var i = 0; i < 2; i++) platform.Login(answers.Add, true);
        // The second login arrives while the first is under way, and neither is answered yet.
        Assert.True(platform.isAuthenticating && answers.Count == 0);
        Frames(30);
        Assert.Equal(2, answers.Count);
        SplashLoader.loginDoneOnce = false;
        Faults.Inject("network", "offline");
        // Offline the answer is false and comes within the call itself, as no frame runs before
        // the comparison.
        platform.Login(answers.Add, true);
        Assert.Equal((3, false, true), (answers.Count, answers[2], SplashLoader.loginDoneOnce));
    }

    [Fact]
    public void A_forbidden_word_is_found_here_and_by_the_partner()
    {
        Start();
        Assert.Equal([true, false, false], ((string[])["我是管理员吗", "小白鲨", ""]).Select(QZMTextCheck.Instance.hasSensitiveWord));
        var told = "";
        // Message and alias are joined so that the comparison also fails if a name comes along
        // with the error.
        SocialPlatform.InstanceForFeatures.UpdatePlayerProfile("客服小鲨", "", (error, alias) => told = error!.Message + alias);
        Frames(10);
        Assert.Equal(Localization.Get(TextKey.sensitiveText), told);
    }

    [Fact]
    public void Only_the_first_photo_of_a_start_pays()
    {
        Start();
        var (gems, share) = (Purse.PremiumCurrency, new Thing("Share").Add<WXShare>());
        share.photoFrame = Ui.Area(Interface.Menus, "Frame", default, new Vector2(320, 180));
        for (var i = 0; i < 2; i++)
        {
            share.OnClick();
            // A second click while a photo is being taken does nothing: four clicks leave two
            // files, and only the first of them pays the 5 gems.
            share.OnClick();
            Seconds(1.1f);
        }
        var photo = Picture.Decode(File.ReadAllBytes(WXShare.photoPath))!;
        Assert.Equal((gems + 5, 2, 320, 180), (Purse.PremiumCurrency, Directory.GetFiles(Profile, "shark_*.png").Length, photo.Width, photo.Height));
        // In a PNG the signature takes 8 bytes, the first chunk's length and type 8, width and
        // height 8 and the bit depth 1, which puts the colour type at byte 25. Type 2 is colour
        // without alpha.
        const int ColourTypeAt = 25, WithoutAlpha = 2;
        Assert.Equal(WithoutAlpha, WXShare.photoData![ColourTypeAt]);
    }

    [Theory]
    [InlineData("edition.crossPromotion=off")]
    [InlineData("edition.crossPromotion=later")]
    [InlineData("edition.crossPromotion=on", "partner.channel=2567662358369864")]
    public void Outside_its_window_and_its_channels_nothing_is_promoted(params string[] settings)
    {
        Start(settings);
        Assert.Null(Seen("BtnCrossPromotion"));
    }

    [Fact]
    public void A_sister_game_pays_once_for_being_installed()
    {
        Start("edition.crossPromotion=on");
        var gems = Purse.PremiumCurrency;
        Click("BtnCrossPromotion");
        var menu = (MenuCrossPromotion)MenuManager.Instance.GetCurrentMenu!;
        Assert.Equal((0, false, null), (menu.currentIndex, menu.left.On, Seen("BtnClaim")));
        // The page turns by itself in this time, and On of the right arrow is false because no
        // further page follows.
        Seconds(20);
        Assert.Equal((1, false), (menu.currentIndex, menu.right.On));
        for (var frame = 0; frame < 40 && !Sheet.Current.Alive(); frame++)
        {
            // Enter is held for one frame in ten, since a key that stayed down would count as one
            // press only.
            Input.Set(Key.Enter, frame % 10 == 0);
            Frames(1);
        }
        Input.Set(Key.Enter, false);
        // As long as the wait that turned the page before, yet the menu must still show the second
        // game afterwards.
        Seconds(21);
        Choose("模拟安装");
        Seconds(1);
        Assert.Equal((1, "BtnClaim"), (menu.currentIndex, Interface.Selected.OrNone()?.Name));
        Click("BtnClaim");
        Click("Veil");
        // Claiming again past the button must add nothing to the 30 gems.
        QZMGame.Instance.cross.crossPromotionApps[1].onClaimed();
        Assert.Equal((gems + 30, null), (Purse.PremiumCurrency, Seen("BtnClaim")));
        Click("BtnPlay");
        Assert.NotNull(Notice.Current);

        Interface.DragAt(100, 400, 1900, 400);
        Frames(20);
        Assert.Equal((0, 0), (menu.currentIndex, menu.scrollView.Content!.Offset.X));
        Click("ButtonBack");
        Assert.IsType<UIMenu_Main>(MenuManager.Instance.GetCurrentMenu);
        // The claim has to outlive the game, or the reward could be fetched at each start.
        Restart();
        Assert.Equal([false, true], QZMGame.Instance.cross.crossPromotionApps.Select(app => app.isClaimed));
    }
}
