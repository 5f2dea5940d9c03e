namespace SharkTide.Content;

/// <summary>Every body side by side, swimming. Arrow keys or A and D move the view, W and S bring it nearer.</summary>
public static class CreatureParade
{
    [Scene("CreatureParade")]
    public static void Build()
    {
        var eye = new Thing("Camera", null, new Vector3(0, -6, -8)) { Tag = "MainCamera" };
        eye.Add<Camera>().FieldOfView = 30;
        string[] clips = ["swim", "fastSwim", "attack", "shake", "beached", "die", "idle"];
        for (var i = 0; i < 7; i++)
        {
            var thing = new Thing("reef", null, new Vector3(i % 3 * 2.1f - 2.1f, -4.7f - i / 3 * 1.2f, 0));
            Bodies.Shark(thing, new SharkLook(), clips[i]);
            thing.GetBelow<ClipPlayer>(withInactive: true)![clips[i]]!.Wrap = Wrap.Loop;
        }
    }
}
