/// <summary>Little signs that burst out of a piece of the interface, fall a little and fade.</summary>
public sealed class Sparks : Component
{
    private const float Gravity = -900, LeastSpeed = 0.45f, SecondsOfGrowing = 0.08f;

    [Stored, Optional("then they are stars")] public Sprite? m_sprite;
    [Stored] public Colour m_colour = Colour.White;
    [Stored] public int m_count = 14;
    [Stored] public float m_size = 44, m_speed = 620, m_seconds = 0.8f;

    /// <summary>Begins anew as long as nobody stops it.</summary>
    [Stored] public bool m_loops;

    /// <summary>
    /// Made by the first Play and used again by later ones, so a count, sprite or size set after
    /// that has no effect on them.
    /// </summary>
    private Image[] images = [];
    private Vector2[] ways = [];
    private float age;

    protected override void Wake()
    {
        // Without a burst there is nothing to move, so it switches itself off; one that is already
        // playing goes on.
        if (!IsPlaying) On = false;
    }

    public bool IsPlaying { get; private set; }

    public void Play()
    {
        if (images.Length == 0) Make();
        for (var i = 0; i < images.Length; i++)
        {
            // Each spark gets its own sector of the circle and a random shift within it, so the
            // burst spreads to all sides. With 14 sparks a sector is about 26 degrees.
            var (sin, cos) = MathF.SinCos((i + Dice.Between(0, 1)) / images.Length * MathF.Tau);
            ways[i] = new Vector2(cos, sin) * Dice.Between(LeastSpeed, 1) * m_speed;
            images[i].Thing.On = true;
        }
        IsPlaying = On = true;
        age = 0;
        // Puts the sparks back to the middle at scale 0 right away, so that none shows where the
        // last burst ended.
        Move();
    }

    /// <summary>What flies finishes its way.</summary>
    public void Stop() => IsPlaying = false;

    private void Make()
    {
        images = new Image[m_count];
        ways = new Vector2[m_count];
        for (var i = 0; i < m_count; i++)
        {
            images[i] = Ui.Image(Thing, m_sprite ?? Icons.Star, default, new Vector2(m_size), "Spark");
            (images[i].Colour, images[i].IsTouchable) = (m_colour, false);
        }
    }

    protected override void Frame()
    {
        // Runs on real time, unlike the components here that use Clock.Delta.
        age += Clock.RealDelta;
        if (age < m_seconds) { Move(); return; }
        // Stop clears only IsPlaying, so the running burst reaches this point and then ends
        // instead of looping.
        if (IsPlaying && m_loops) { Play(); return; }
        foreach (var image in images) image.Thing.On = false;
        IsPlaying = On = false;
    }

    private void Move()
    {
        // Falls from 1 at the start to 0 at the end; slowing, shrinking and fading all follow from
        // it.
        var rest = 1 - age / m_seconds;
        // What hangs from a corner of the screen has its own place there, not in its middle.
        var middle = Get<Area>()?.Local.Centre ?? Vector2.Zero;
        for (var i = 0; i < images.Length; i++)
        {
            var thing = images[i].Thing;
            // The way out slows down while the fall speeds up. With the default values, a spark at
            // full speed has gone 186 units outward after 0.4 seconds (620 * 0.4 * 0.75) and
            // fallen 72.
            thing.LocalPosition = (middle + ways[i] * age * (0.5f + rest / 2) + new Vector2(0, Gravity * age * age / 2)).XY0();
            // Grows to nearly full size within 0.08 seconds, then shrinks towards 0.4.
            thing.LocalScale = new Vector3(MathF.Min(1, age / SecondsOfGrowing) * (0.4f + 0.6f * rest));
            // Sparks that fly left turn the opposite way to those that fly right, and faster ones
            // turn more.
            thing.LocalAngles = new Vector3(0, 0, ways[i].X * age);
            // Keeps the full alpha for the first half, then fades evenly to 0: with a quarter of
            // the time left it is at half.
            images[i].Alpha = m_colour.A * MathF.Min(1, rest * 2);
        }
    }
}
