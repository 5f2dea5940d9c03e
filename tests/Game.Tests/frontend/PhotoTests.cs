/*
 * Exercises the photo menu: how the shark and its baby are posed and brought home, how two fingers
 * zoom the camera, and how pictures are saved, shared or refused by the disk. The tests go in
 * through Enter, which opens the menu and lets the given number of frames pass. Those that take
 * pictures go on through Shoot, which also checks the message that follows. Studio is looked up
 * anew at each use, so it works only while the photo menu is the current one.
 */
using System.IO;
using SharkTide.Outside.common;

namespace SharkTide.GameTests;

public sealed class PhotoTests : ShopGame
{
    private static UIMenu_Photo Studio => (UIMenu_Photo)MenuManager.Instance.GetCurrentMenu!;
    private static Thing Model => Row.GetMenuShark(SharkType.reef)!.Thing;
    private static string Album => Path.Combine(Profile, "photos");

    private static void Enter(int frames)
    {
        MenuManager.Instance.OpenPhotoMenu(MenuManager.EMenuType.Main);
        Frames(frames);
    }

    [Theory]
    [InlineData(3)]
    [InlineData(12)]
    public void Shark_and_baby_pose_and_come_home_whenever_the_player_leaves(int frames)
    {
        Open();
        Buy("Baby Ball");
        var baby = Model.GetBelow<Accessory>()!.Thing;
        var before = (Model.Parent, Model.LocalPosition, baby.Parent, baby.LocalPosition);
        Enter(frames);
        // Three frames are for leaving early, so only the longer stay has its pose checked.
        if (frames > 10)
        {
            Swipe(100, 5);
            Assert.Equal(("SharkBoxRotator", "SecBabySharkRotBox_0"), (Model.Parent!.Name, baby.Parent!.Name));
            Assert.All([Model, baby], static one => Assert.Equal(-50, Maths.DeltaAngle(0, one.Parent!.WorldAngles.Y), 0.1f));
        }
        // Kept in a local because the cast in Studio throws as soon as another menu is current,
        // and Back is pressed twice.
        var studio = Studio;
        studio.OnButton_Back();
        Frames(6);
        studio.OnButton_Back();
        Frames(6);
        Assert.IsType<UIMenu_Main>(MenuManager.Instance.GetCurrentMenu);
        Assert.Equal(before, (Model.Parent, Model.LocalPosition, baby.Parent, baby.LocalPosition));
        Assert.True(Row.GetMenuShark(SharkType.mako)!.Thing.On);
        Assert.Null(World.Find("SharkBoxRotator"));
    }

    [Fact]
    public void Two_fingers_zoom_until_the_menu_is_left_but_not_from_under_a_window()
    {
        Enter(12);
        var camera = Row.m_sharksCam!.Get<Camera>()!;
        foreach (var way in (float[])[100, 150, 900])
        {
            Input.SetFinger(1, true, new Vector2(600, 500));
            Input.SetFinger(2, true, new Vector2(600 + way, 500));
            Frames(1);
            // The division is in whole numbers: 100 apart gives 28, 150 gives 23, and 900 would
            // give -52 but is held at 20.
            Assert.Equal(MathF.Max(20, 38 - way / 10), camera.FieldOfView, 0.01f);
        }
        Studio.OnButton_Options();
        Frames(3);
        Press(Key.Escape);
        Seconds(0.5f);
        // The first Escape closes only the options, so menu and zoom stay; the second leaves the
        // menu and sets the view back to 28.
        Assert.Equal((20, MenuManager.EMenuType.Photo), (camera.FieldOfView, MenuManager.Instance.CurrentMenuType));
        Press(Key.Escape);
        Frames(3);
        Assert.Equal((28, MenuManager.EMenuType.Main), (camera.FieldOfView, MenuManager.Instance.CurrentMenuType));
    }

    private static void Shoot(string told)
    {
        Studio.TakePicture();
        Frames(2);
        // The message depends on how the write ended, so the writer is finished before the frames
        // in which the message may appear.
        FileWriter.Finish();
        Frames(6);
        Assert.Contains(Sheet.Current!.Thing.GetAllBelow<Label>(), label => label.Text == Localization.Get(told));
    }

    [Fact]
    public void Every_picture_is_a_file_of_the_frames_size()
    {
        Enter(12);
        Shoot("CN_POP_SAVE_IMAGE");
        Assert.Equal((true, false, false), (Studio.m_removeButton.On, Studio.m_shareButton.On, Studio.m_photoButton.On));
        Studio.OnButton_Remove();
        Shoot("CN_POP_SAVE_IMAGE");
        var files = Directory.GetFiles(Album, "*.png", SearchOption.AllDirectories);
        // Remove was pressed between the two pictures, so it must leave the first file alone, and
        // the second must get a name of its own.
        Assert.Equal(2, files.Length);
        Assert.True(Picture.Decode(File.ReadAllBytes(files[0])) is { Width: 1300, Height: 800 });
    }

    [Fact]
    public void The_share_button_pays_for_the_first_picture_only()
    {
        Enter(12);
        var (gems, button) = (Purse.Gems, Studio.m_shareBackground.Child("BtnRewardedShare")!);
        Shoot("CN_POP_SAVE_IMAGE");
        Press(Key.Enter);
        Seconds(1);
        // The offer and the reward are answered; the second share brings neither.
        foreach (var windows in (int[])[2, 0])
        {
            Click(button);
            Seconds(1);
            for (var i = 0; i < windows; i++)
            {
                World.Find<Popup_Message>()!.OnAcceptClicked();
                Seconds(1);
            }
            Assert.Equal((gems + 5, false), (Purse.Gems, PopupManager.Instance.IsPopupShowing()));
        }
        // This search doesn't go into subfolders, so the album's pictures aren't counted, only one
        // file for each share.
        Assert.Equal(2, Directory.GetFiles(Profile, "shark_*.png").Length);
        Assert.True(Picture.Decode(File.ReadAllBytes(QZM.WXShare.photoPath)) is { Width: 1300, Height: 800 });
    }

    [Fact]
    [LogsFault("Write Photo Error")]
    public void A_picture_that_cannot_be_written_is_not_called_saved()
    {
        Directory.CreateDirectory(Profile);
        // A plain file at the album's path keeps a folder from being made there; the profile
        // folder must exist before it can be written.
        File.WriteAllText(Album, "in the way");
        Enter(12);
        Shoot("CN_POP_SAVE_IMAGE_FAILED");
    }
}
