/*
 * Builds a still scene with one camera and one canvas, on which a headline and a button of each
 * skin used here stand side by side. Nothing reacts to a press, so the scene serves for looking at
 * sizes, colours and fonts together.
 */
namespace SharkTide.Content;

/// <summary>Every element of the interface in every state.</summary>
public static class InterfaceShow
{
    [Scene("InterfaceShow")]
    public static void Build()
    {
        var eye = new Thing("Camera") { Tag = "MainCamera" };
        eye.Add<Camera>().Background = Colour.Hex("2FA6C8");
        var canvas = Ui.Canvas("Show");
        Ui.Label(canvas, "鲨潮 界面", 110, style: Texts.Headline).Area.Pin(Side.TopLeft, 40, -24);
        Ui.Button(canvas, "开始", Skin.Go, new Vector2(0, -300), new Vector2(440, 150));
        Ui.Button(canvas, "装备", Skin.Buy, new Vector2(-440, -320), new Vector2(300, 110));
        Ui.Button(canvas, "任务", Skin.Back, new Vector2(440, -320), new Vector2(300, 110));
        Ui.Button(canvas, "删除", Skin.Danger, new Vector2(-760, -320), new Vector2(220, 90));
        // Switching it off after creation shows the disabled state, not just the skin.
        Ui.Button(canvas, "不能", Skin.Cannot, new Vector2(760, -320), new Vector2(220, 90)).IsInteractable = false;
    }
}
