/*
 * Fills a scene with 200 fish that share one mesh and one material but differ in place, heading
 * and swimming, in front of a fixed camera.
 */
namespace SharkTide.Content;

/// <summary>Every shader and effect of the drawing side at once.</summary>
public static class DrawingShow
{
    [Scene("DrawingShow")]
    public static void Build()
    {
        var eye = new Thing("Camera", null, new Vector3(0, -6, -19)) { Tag = "MainCamera" };
        eye.Add<Camera>().FieldOfView = 36;

        var maker = new MeshMaker();
        maker.Loft([new(-0.42f, 0.03f, -0.03f, 0.01f), new(-0.12f, 0.2f, -0.17f, 0.08f), new(0.06f, 0.26f, -0.22f, 0.11f),
            new(0.36f, 0.13f, -0.11f, 0.08f), new(0.47f, 0, -0.01f, 0.005f)], 14,
            static (_, up) => Colour.Lerp(Colour.Hex("59C8FF"), Colour.Hex("2F7BFF"), up * 0.8f + 0.5f));
        // The tail fin lies at negative x, so the fish's nose points to +x.
        maker.Fin(new(-0.33f, 0.05f, 0), new(-0.40f, -0.04f, 0), new(-0.66f, 0.22f, 0), new(-0.60f, 0.02f, 0), new(0, 0, 0.01f), Colour.Hex("2F7BFF"), Colour.Hex("FFE14A"), 4);
        var fish = maker.Build("fish");
        var skin = new Material("creature");
        for (var i = 0; i < 200; i++)
        {
            var thing = new Thing("fish", null, new Vector3(Dice.Between(-10, 10), Dice.Between(-11, -1), Dice.Between(-2, 12)));
            // At most 30 degrees off the x axis, so the camera, which stands back along z, sees
            // the fish from the side.
            thing.LocalAngles = new Vector3(0, Dice.Between(-30, 30), 0);
            var view = thing.Add<MeshView>();
            view.Mesh = fish;
            view.Material = skin;
            view.Swim = new Swim(0.1f, 12, Dice.Between(0, 6), 1);
        }
    }
}
