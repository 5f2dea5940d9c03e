namespace SharkTide.Content.frontend;

/// <summary>The player's own shark, who comes to look over the edge of a window. Beside a wide one there is no room for him.</summary>
internal sealed class Onlooker : Component
{
    private const float Largest = 600, Smallest = 400, Overlap = 74, Below = 40, SecondsToCome = 0.45f, SecondsOfASway = 5.5f, Sway = 12, Lean = 2.5f;

    [Stored] private Image shark = null!;

    private float age;

    /// <summary>Below the frame of a window, so that its content lies over him.</summary>
    public static void Add(Thing frame)
    {
        var shark = Ui.Image(frame, null, default, default, "Onlooker");
        shark.IsTouchable = false;
        shark.Thing.Add<Onlooker>().shark = shark;
    }

    protected override void Wake()
    {
        shark.Sprite = Deza._Instance.OrNone() is { } game ? Atlas.GetSharkMuseum(Own(game._SharkStats)) : null;
        Swim();
    }

    /// <summary>The current one may be a secret that he only looks at in the menu.</summary>
    private static SharkType Own(SharkStats sharks) => sharks.CurrentStats.IsSecret ? sharks.lastPlayedBasicShark : sharks.currentShark;

    protected override void Frame()
    {
        age = MathF.Min(1, age + Clock.RealDelta / SecondsToCome);
        Swim();
    }

    /// <summary>The room is measured anew: a message becomes wider with what it shows.</summary>
    private void Swim()
    {
        var room = (Interface.Size.X - Thing.Parent!.Get<Area>()!.Width) / 2;
        var size = MathF.Min(Largest, room + Overlap);
        shark.On = size >= Smallest && shark.Sprite != null;
        var away = (1 - age) * (1 - age) * (room + Overlap);
        var (sine, cosine) = MathF.SinCos((float)(Clock.RealNow % SecondsOfASway) * MathF.Tau / SecondsOfASway);
        shark.Area.Size = new Vector2(size);
        shark.Area.Pin(Side.Left, Overlap - size - away, sine * Sway - Below);
        Thing.LocalAngles = new Vector3(0, 0, cosine * Lean);
    }
}
