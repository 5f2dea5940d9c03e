/// <summary>Marks on the map where the invaders of this run come from. After the pins, which move them.</summary>
[FrameOrder(101)]
public sealed class UIHudMapSharkInvaders : Component
{
    /// <summary>Below the mark, above it, and further out.</summary>
    private static readonly float[] heightsOfNames = [-54, 54, -82, 82];

    /// <summary>The sign of its key looks out of a button.</summary>
    private const float AroundDisplays = 20;

    /// <summary>A little less than half its size: its own name touches it.</summary>
    private const float Mark = 36;

    /// <summary>What is left of a mark that lies over the player's own sign.</summary>
    private const float Ghost = 0.2f;

    [Stored] public Thing SharkInvaderIcon = null!;

    /// <summary>Where the player sees his shark with its arrow, and the words above it.</summary>
    public readonly List<Rect> m_ownSign = [];

    private readonly List<Label> names = [];
    private readonly List<Rect> taken = [];

    public void SetupSharkInvaderIcons(List<SharkInvadersManager.Invader> invaders)
    {
        foreach (var invader in invaders)
        {
            if (invader.mSpawner.OrNone() is not { } place || invader.mDef is not { } who) continue;
            var marker = Templates.Make(SharkInvaderIcon, under: Thing);
            marker.Get<MapPin>()!.m_point = place.Thing.Position;
            // The question comes first: it clears the mark of a place whose invader is back.
            var canSpawn = place.CanSpawn();
            var view = marker.Get<UIHudMapSharkInvaderObject>()!;
            view.SetUpSharkInvaderObject(who.avatar, who.GetName(), canSpawn, place.HasBeenKilled);
            names.Add(view.m_name);
        }
    }

    /// <summary>Names make room for the displays of the run, for the player, for each other and for the marks of invaders who live side by side.</summary>
    protected override void AfterFrame()
    {
        taken.Clear();
        UIHudManager.Instance?.ScreenMessage?.AddDisplays(taken, AroundDisplays);
        taken.AddRange(m_ownSign);
        foreach (var name in names)
        {
            if (!name.Alive()) continue;
            var mark = name.Thing.Parent!;
            var area = new Rect(mark.Position.X, mark.Position.Y, 0, 0).Grown(Mark);
            mark.GetOrAdd<Group>().Opacity = area.TouchesAny(m_ownSign) ? Ghost : 1;
            taken.Add(area);
        }
        foreach (var name in names)
        {
            if (!name.Alive()) continue;
            var half = new Vector2(MathF.Min(name.WishWidth, name.Area.Width), name.TextSize * 1.2f) / 2;
            var mark = name.Thing.Parent!.Position.XY();
            Rect At(float height) => Rect.Between(mark + new Vector2(0, height) - half, mark + new Vector2(0, height) + half);
            var free = Array.FindIndex(heightsOfNames, height => !At(height).TouchesAny(taken));
            name.On = free >= 0;
            if (free < 0) continue;
            name.Area.Offset = new Vector2(0, heightsOfNames[free]);
            taken.Add(At(heightsOfNames[free]));
        }
    }
}
