/*
 * Builds a small playable sea without the menus. BuildAroundCamera makes the camera, the land and
 * a LabRun; other shows can start from it too. Ground is the one source of the land's height, used
 * for both the visible mesh and the collider. LabRun's Wake provides the root, the shark and the
 * App, FirstFrame puts the game into its running state, and Frame changes the shark by reloading
 * the scene.
 */
namespace SharkTide.Shows;

/// <summary>An empty sea with a beach, a wall and a reef, where a shark can be steered at once. N takes the next one.</summary>
public static class SwimLab
{
    private const float West = -70, East = 90;

    [Scene("SwimLab")]
    public static void Build() => BuildAroundCamera();

    /// <summary>Gives back the camera's object.</summary>
    public static Thing BuildAroundCamera()
    {
        var eye = new Thing("Camera", null, new Vector3(0, -4, -16)) { Tag = "MainCamera" };
        eye.Add<Camera>().FieldOfView = 40;
        eye.Add<SoundListener>();
        Content.world.RunCamera.Follow(eye);
        BuildLand();
        // Added after the land, so the ground exists before LabRun brings in the shark.
        new Thing("Lab").Add<LabRun>();
        return eye;
    }

    /// <summary>Deep in the middle, a cliff in the west, and in the east a beach that rises out of the sea.</summary>
    public static float Ground(float x)
    {
        // The base is -22 with two waves that add at most 1.9 either way.
        var floor = -22 + 1.4f * MathF.Sin(x * 0.21f) + 0.5f * MathF.Sin(x * 0.7f + 1);
        // Two slopes: 16 up between x = 14 and 36, then 8.4 more up to 54, which ends near -22 +
        // 24.4 = 2.4.
        floor += 16 * Maths.SmoothStep(0, 1, (x - 14) / 22) + 8.4f * Maths.SmoothStep(0, 1, (x - 36) / 18);
        // The cliff climbs 30 within 5 units, from x = -44 to -49, and ends near 8.
        floor += 30 * Maths.SmoothStep(0, 1, (-x - 44) / 5);
        // The reef is a bump 9 high at x = -18, down to about a third of that 3.7 units to either
        // side.
        return floor + 9 * MathF.Exp(-(x + 18) * (x + 18) / 14);
    }

    private static void BuildLand()
    {
        // 160 units over 640 columns make a corner every 0.25 units.
        const int columns = 640;
        float[] falls = [0, 0.3f, 1, 2.5f, 6, 14];
        float[] depths = [0, 0.8f, 2, 4, 7, 11, 17, 26, 40];
        var maker = new MeshMaker();
        var outline = new Vector2[columns + 1];
        for (var i = 0; i <= columns; i++)
        {
            var x = float.Lerp(West, East, (float)i / columns);
            outline[i] = new Vector2(x, Ground(x));
            // The cut face towards the camera: corners go down from the ground line, with the
            // depth as texture coordinate.
            foreach (var fall in falls) maker.Corner(new Vector3(x, Ground(x) - fall, -0.2f * MathF.Min(fall, 1)), Colour.White, new Vector2(0, fall));
        }
        Weave(maker, 0, columns, falls.Length, turned: true);
        maker.NextPart();
        // The second part's corners follow those of the first, so its quads have to count from
        // here.
        var start = maker.CornerCount;
        for (var i = 0; i <= columns; i++)
        {
            var x = float.Lerp(West, East, (float)i / columns);
            foreach (var z in depths)
                maker.Corner(new Vector3(x, Ground(x) + z * 0.05f + 0.3f * MathF.Sin(x * 0.8f + z) * Math.Min(1, z / 4), z), Colour.White);
        }
        Weave(maker, start, columns, depths.Length, turned: false);
        var land = new Thing(GameLayers.LandName);
        var view = land.Add<MeshView>();
        (view.Mesh, view.Materials) = (maker.Build("swimland"), [new Material("rock"), new Material("terrain")]);
        // The same points as the mesh's front edge, so the shark touches the ground where it is
        // seen.
        land.Add<LandCollider>().SetOutline(outline);
    }

    /// <summary>
    /// Joins neighbouring columns of corners into quads; it expects columns + 1 of them, each with
    /// row corners. With start 0, row 6, i = 2 and k = 3, the corners are 15, 16, 22 and 21. Turned
    /// reverses that order and with it the side the quad faces.
    /// </summary>
    private static void Weave(MeshMaker maker, int start, int columns, int row, bool turned)
    {
        for (var i = 0; i < columns; i++)
            for (var k = 0; k + 1 < row; k++)
            {
                var a = start + i * row + k;
                if (turned) maker.Quad(a, a + 1, a + row + 1, a + row); else maker.Quad(a, a + row, a + row + 1, a + 1);
            }
    }
}

/// <summary>Stands in for the way through the menus: root, managers, shark, and off it goes.</summary>
internal sealed class LabRun : Component
{
    protected override void Wake()
    {
        // A root that is still alive is kept. A new one is made switched off, so that OpensMenu is
        // set before it starts running.
        if (!Deza._Instance.Alive())
        {
            var root = new Thing("Deza") { On = false };
            root.Add<Deza>().OpensMenu = false;
            root.Add<SoundSwitchedOn>();
            root.On = true;
        }
        var sharks = Deza._Instance._SharkStats;
        // Refreshed first, since the prefab and the scale read below depend on the current shark.
        sharks.RefreshCurrentSharkStats();
        var template = sharks.sharkPrefab!;
        var shark = Templates.Make(template, new Vector3(0, 9, 0), Quaternion.Identity);
        shark.LocalScale = new Vector3(sharks.sharkScale);
        new Thing("App").Add<App>();
    }

    protected override void FirstFrame()
    {
        Deza._FlowManager.State = FlowManager.EState.InGame;
        GameInput.ChooseControlMethod();
        // Without a player there is nothing to switch on, and the lab stays a view of the sea.
        if (GameLogic.player is not { } shark) return;
        shark.Thing.On = true;
        shark.OnLiveEventStart();
    }

    protected override void Frame()
    {
        if (!Input.IsDown(Key.N)) return;
        var sharks = Deza._Instance._SharkStats;
        // After the last player shark the remainder is 0 and the round starts again. The reload
        // then runs Wake, which reads this choice.
        sharks.currentShark = (SharkType)(((int)sharks.currentShark + 1) % SharkStats.numPlayerSharkTypes);
        Scenes.Load(Scenes.Current);
    }
}
