/*
 * Loads a scene that shows the main menu with its sample buttons and compares rectangles on the
 * canvas. Each test collects the pairs that collide as sentences and expects none, so a failure
 * names the culprits.
 */
using System.Linq;

namespace SharkTide.GameTests;

public sealed class MenuPlacesTests : FreshGame
{
    [Fact]
    public void With_every_button_shown_none_lies_on_another_or_on_the_shark()
    {
        Scenes.LoadNow("MenuPlacesShow");
        Frames(20);
        var menu = (UIMenu_Main)MenuManager.Instance.GetCurrentMenu!;
        var samples = World.Find("Samples")!.GetAllBelow<Button>().Select(static button => button.Get<Area>()!);
        var own = (Component[])[menu.m_buttonPlay!, menu.m_buttonEquip!, menu.m_sharkProgress!, menu.m_sharkNavigator!];
        // The shark is no part of the interface, so a fixed rectangle stands for it, from 510 to
        // 1410 across and from 450 to 890 in height.
        var rooms = samples.Concat(own.Select(static part => part.Get<Area>()!)).Select(static area => (area.Thing.Name, Room: area.OnCanvas))
            .Append((Name: "the shark", Room: new Rect(510, 450, 900, 440))).ToArray();
        // Two rooms collide only if their common part has width and height; neighbours that share
        // an edge pass.
        Assert.Empty(
            from a in rooms
            from b in rooms
            where a != b && a.Room.And(b.Room) is { Width: > 0, Height: > 0 }
            select $"{a.Name} lies on {b.Name}");
    }

    [Fact]
    public void The_frame_of_the_selected_button_covers_no_word_of_its_neighbours()
    {
        Scenes.LoadNow("MenuPlacesShow");
        Frames(20);
        var buttons = World.Find("Samples")!.GetAllBelow<Button>().FindAll(static button => button.Framed != null);
        Assert.NotEmpty(buttons);
        // The frame is measured from the centre of its own button, so the words of the neighbour
        // are brought into the same measure first. A caption 200 wide whose centre is 300 to the
        // right reaches from 200 to 400. WishWidth is used because the words may be narrower than
        // the area of their label.
        Assert.Empty(
            from button in buttons
            from other in buttons
            where button != other
            let frame = button.Framed!.Value.Grown(18)
            let caption = other.Thing.Child("Caption")!.Get<Label>()!
            let away = caption.Area.OnCanvas.Centre - button.Get<Area>()!.OnCanvas.Centre
            where frame.Touches(new Rect(away.X - caption.WishWidth / 2, away.Y - caption.TextSize / 2, caption.WishWidth, caption.TextSize))
            select $"The frame around {button.Thing.Name} lies on the words of {other.Thing.Name}");
    }
}
