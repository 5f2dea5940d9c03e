/*
 * Checks that fonts, localised pictures, window titles and references inside texts follow the
 * language that is loaded. The tests start in Chinese, and Speak then loads another language with
 * a tiny text of two keys; Frames lets the components take effect before they are read.
 */
namespace SharkTide.GameTests;

public sealed class LanguageTests : Screens
{
    /// <summary>A localisation that can speak whatever a test wants.</summary>
    private static void Speak(string language) =>
        Localization.instance.Load(new TextAsset(language, "KEY = word\nGREETING = hello"u8.ToArray()));

    [Fact]
    public void Labels_and_pictures_follow_the_language()
    {
        Frames(2);
        var loader = Root.FontLoader!;
        Assert.Equal("FNT_Normal_zh-cn", loader.m_currentFont!.Name);
        var told = 0;
        loader.OnFontChanged += _ => told++;
        // Registered before the first frame of the label, whose "Loud EFIGs (Instance)" must turn
        // into this style.
        UIFonts.Register("Fonts/Loud zh-cn", new TextStyle { Name = "Loud zh-cn", Outline = Colour.White });

        var label = Ui.Label(Root.m_topLayer, "x", 40, style: new TextStyle { Name = "Loud EFIGs (Instance)" });
        label.Thing.Add<UIFontReplacer>();
        var lasting = Ui.Label(Root.m_topLayer, "x", 40, style: new TextStyle { Name = "Plain", IsBold = true });
        lasting.Thing.Add<UIFontReplacer>().m_font = new UIFont("FNT_TAHOMA");
        var logo = Ui.Image(Root.m_topLayer, Icons.Coin);
        UIImageLocalizer.localizeLogo(logo.Thing);
        Frames(2);
        Assert.Equal(("Loud zh-cn", false, "logo"), (label.Style.Name, lasting.IsBold, logo.Sprite!.Name));

        // Loading the same language twice must report one change of font, not two.
        Speak("English");
        Speak("English");
        // There is no English logo: the old one stays.
        Assert.Equal((1, "FNT_Normal_EFIGs", true, "logo"), (told, loader.m_currentFont.Name, lasting.IsBold, logo.Sprite.Name));
        // A label that is gone must not disturb the next change.
        label.Thing.RemoveNow();
        Speak(Localization.Chinese);
        Assert.Equal((2, false), (told, lasting.IsBold));
    }

    [Fact]
    public void The_title_of_a_window_is_set_in_the_letters_of_its_language()
    {
        Frames(2);
        var title = Templates.Make("UIPrefabs/Popups/Popup_Message", under: Root.m_topLayer)!.FindBelow("Title")!.Get<Label>()!;
        Frames(2);
        var chinese = (title.OutlineWidth, title.LetterSpacing);
        Speak("English");
        // Compares the two languages with each other, so the test holds no fixed measures.
        Assert.True(title.OutlineWidth > chinese.OutlineWidth && title.LetterSpacing < chinese.LetterSpacing);
    }

    [Fact]
    public void References_inside_a_text_are_filled_once()
    {
        var label = Ui.Label(Root.m_topLayer, "#{STRING_PAUSED}#!", 40);
        label.Thing.Add<UIPopulateTIDs>();
        Frames(1);
        // The reference goes together with its "#{" and "}#", while the "!" after it stays.
        Assert.Equal("已暂停!", label.Text);
    }
}
