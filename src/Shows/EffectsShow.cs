using SharkTide.Content.bodies;
using SharkTide.Content.bodies.sharks;
using SharkTide.Content.world;

namespace SharkTide.Shows;

/// <summary>Every particle effect in turn, with its name. Left and right go to the next one; space stays with this one.</summary>
public static class EffectsShow
{
    [Scene("EffectsShow")]
    public static void Build()
    {
        Stage.Globals.HillsAt = -12;
        SmallReef.Build();
        DrawingShow.Surface();
        // As far away as in a run.
        var eye = new Thing("Camera", null, new Vector3(0, -2, -15)) { Tag = "MainCamera" };
        eye.Add<Camera>().FieldOfView = 30;
        var tour = eye.Add<EffectsTour>();
        var canvas = Ui.Canvas("Show");
        tour.Title = Ui.Label(canvas, "", 60, Side.Top.At(0, -70), new Vector2(1400, 90), Texts.Golden);
    }
}

/// <summary>Plays one effect after the other, above or below the surface, as fits it. What follows an object follows a shark.</summary>
public sealed class EffectsTour : Component
{
    private const float SecondsForEach = 2.4f, SurfaceHeight = 0, WaterHeight = -3;

    /// <summary>The name of the effect that scripts want to see next.</summary>
    public static string Wanted = "";

    public Label? Title;

    private readonly List<string> names = [];
    private Thing? shown, shark;
    private int at = -1;
    private float time;

    protected override void FirstFrame()
    {
        foreach (var name in Enum.GetNames<ParticleManager.ID>()) if (ParticlePreset.Find(name) != null) names.Add(name);
        names.AddRange(["starCandy", "levelUp", "plankton"]);
        shark = new Thing("Shark", null, new Vector3(0, WaterHeight, 0));
        Bodies.Shark(shark, SharkLooks.Get("reef"));
    }

    protected override void Frame()
    {
        time += Clock.Delta;
        if (Wanted != "") Show(names.FindIndex(static name => name.Equals(Wanted, StringComparison.OrdinalIgnoreCase)));
        else if (Input.IsDown(Key.Right) || at < 0 || time > SecondsForEach && !Input.IsHeld(Key.Space)) Show(at + 1);
        else if (Input.IsDown(Key.Left)) Show(at - 1);
        Wanted = "";
        Swim();
    }

    private void Show(int index)
    {
        at = (index + names.Count) % names.Count;
        time = 0;
        if (shown.Alive()) { shown.GetBelow<ParticleView>()!.StopAll(); shown.Remove(3); }
        var name = names[at];
        if (Title.Alive()) Title.Text = name;
        var preset = ParticlePreset.Find(name);
        if (preset == null) return;
        var follows = preset.Loops && !name.StartsWith("surface", StringComparison.Ordinal) && name != "plankton";
        shark!.On = follows;
        shown = new Thing(name, follows ? shark : null);
        if (!follows) shown.Position = new Vector3(0, IsAtSurface(name) ? SurfaceHeight : WaterHeight, -1);
        ParticleView.AddTo(shown, name)!.PlayAll();
        Thing.Teleport(IsAtSurface(name) ? new Vector3(0, 0.9f, -12) : new Vector3(0, WaterHeight, -11));
    }

    private static bool IsAtSurface(string name) => name.Contains("splash", StringComparison.OrdinalIgnoreCase)
        || name.StartsWith("surface", StringComparison.Ordinal) || name is "featherPuff" or "mineExplosionNoBubbles" or "beachedDrops";

    /// <summary>To and fro, so that trails show.</summary>
    private void Swim()
    {
        var way = MathF.Sin(time * 2.2f);
        if (shark!.On) shark.Position = new Vector3(way * 2.5f, names[at] is "swimmerSplash" or "beachedDrops" ? SurfaceHeight : WaterHeight, 0);
        else if (names[at].StartsWith("surface", StringComparison.Ordinal)) shown!.Position = new Vector3(-4 + time * 5, SurfaceHeight, -1);
    }
}
