namespace SharkTide.Engine;

/// <summary>One living particle. Positions are in the world, or relative to the emitter when its preset says so.</summary>
public struct Particle
{
    public Vector3 Position, Velocity;
    public float Age, Life, Size, Angle, Spin;
    internal Colour Tone;
    internal Thing? Goal;
}

/// <summary>
/// Emits and moves the particles of a preset. It runs with the game's clock and without a window, so the game may read
/// <see cref="Particles"/> and let them touch something. Sizes, speeds and numbers follow the object's scale at emission.
/// </summary>
[FrameOrder(-10)]
public sealed class ParticleView : SketchView
{
    /// <summary>Whoever moves further in a frame did not fly there.</summary>
    private const float Leap = 20;

    /// <summary>All particles share it, and so they are drawn in one call.</summary>
    private static readonly Material shared = new Material("particle").Set("_MainTex", ParticlePictures.Atlas);

    [Stored] private ParticlePreset? preset;

    /// <summary>Begins by itself when its object appears.</summary>
    [Stored] public bool PlaysAtOnce = true;

    /// <summary>While false nothing new appears; what lives goes on.</summary>
    [Stored] public bool Emits = true;

    /// <summary>Overrides the preset's numbers; null leaves them.</summary>
    [Stored] public float? Rate, StartSpeed;

    /// <summary>Each new particle is tinted with a colour between these two.</summary>
    [Stored] public (Colour From, Colour To)? StartColours;

    /// <summary>Draws the particles to come to itself, wherever it moves: they are there before their life ends.</summary>
    public Thing? Goal;

    /// <summary>Of the preset, and of those that it plays along with; and its root.</summary>
    [Stored] private float factor = 1, root = 1;

    private float lifeShare = 1;
    private Particle[] particles = [];
    private int count;
    private float owed;
    private uint seed;
    private Vector3 placeBefore;
    private int teleports = -1;
    private Bounds room;

    public ParticlePreset? Preset
    {
        get => preset;
        set
        {
            preset = value;
            if (value == null) return;
            if (value.ColourSteps.Length == 0) value.Prepare();
            SetFactor(value.Scale);
        }
    }

    private void SetFactor(float value) => (factor, root) = (value, MathF.Sqrt(value));

    /// <summary>How long the most lasting of the particles to come will live; the others keep their share of that.</summary>
    public float StartLife
    {
        get => FullLife * lifeShare;
        set => lifeShare = value / FullLife;
    }

    private float FullLife => (preset?.Life.High ?? 1) * root;

    /// <summary>Emitting, or about to.</summary>
    public bool IsPlaying { get; private set; }

    /// <summary>Seconds since it was last played; a stop keeps them.</summary>
    public float Time { get; private set; }

    public int Count => count;

    /// <summary>Those that live now. Valid until the next frame.</summary>
    public ReadOnlySpan<Particle> Particles => particles.AsSpan(0, count);

    /// <summary>Emitting, or with particles left.</summary>
    public bool IsAlive => IsPlaying || count > 0;

    /// <summary>As <see cref="IsAlive"/>, counting all emitters below this object.</summary>
    public bool IsAliveBelow
    {
        get
        {
            foreach (var view in Thing.GetAllBelow<ParticleView>()) if (view.IsAlive) return true;
            return false;
        }
    }

    public override Bounds Bounds => count == 0 ? new Bounds(Thing.Position, Thing.Position) : room;

    /// <summary>
    /// Puts an effect with all presets that belong to it on an object, silent until <see cref="PlayAll"/>. The first view is that of
    /// the preset itself; null when there is no such preset.
    /// </summary>
    public static ParticleView? AddTo(Thing thing, string name) => AddTo(thing, name, 1);

    private static ParticleView? AddTo(Thing thing, string name, float scale)
    {
        if (ParticlePreset.Find(name) is not { } preset)
        {
            Log.Error($"There is no particle preset '{name}'");
            return null;
        }
        var view = thing.Add<ParticleView>();
        view.PlaysAtOnce = false;
        view.Preset = preset;
        view.SetFactor(scale * preset.Scale);
        foreach (var other in preset.With) AddTo(thing, other, view.factor);
        return view;
    }

    /// <summary>Begins anew where the object stands: a burst comes again, and what still lives goes on.</summary>
    public void Play()
    {
        IsPlaying = true;
        Time = 0;
        owed = 0;
        placeBefore = Thing.Position;
        if (preset == null || !Emits) return;
        EmitBurst();
    }

    private void EmitBurst() => Emit((int)MathF.Round(preset!.Burst.At(Random()) * root));

    /// <summary>Plays this one and all emitters below its object.</summary>
    public void PlayAll() { foreach (var view in Thing.GetAllBelow<ParticleView>()) view.Play(); }

    /// <summary>Ends the emission; the particles live on.</summary>
    public void Stop() => IsPlaying = false;

    public void StopAll() { foreach (var view in Thing.GetAllBelow<ParticleView>()) view.Stop(); }

    /// <summary>Removes all particles at once.</summary>
    public void Clear() => count = 0;

    /// <summary>Puts it where a steady stream is that began long ago. Smoke that only began to rise when it came into view would be a ball.</summary>
    public void RunAhead()
    {
        const float step = 0.1f;
        if (preset == null || !IsPlaying) return;
        for (var time = 0f; time < StartLife; time += step)
        {
            Advance(step);
            if (count > 0) Move(step);
        }
    }

    protected internal override void Wake()
    {
        Material ??= shared;
        if (PlaysAtOnce) Play();
    }

    /// <summary>Adds particles now, at the object's place or at another one.</summary>
    public void Emit(int number, Vector3? at = null)
    {
        if (preset == null) return;
        var place = at ?? Thing.Position;
        for (var i = 0; i < number && count < preset.Most; i++) Add(place, Vector3.Zero, 0);
    }

    protected internal override void Frame()
    {
        var delta = Clock.Delta;
        if (preset == null || delta <= 0) return;
        if (IsPlaying) Advance(delta);
        if (count > 0) Move(delta);
    }

    private void Advance(float delta)
    {
        Time += delta;
        if (Time >= preset!.Duration)
        {
            if (preset.Loops) { Time -= preset.Duration; if (Emits) EmitBurst(); }
            else IsPlaying = false;
        }
        var place = Thing.Position;
        // What a blow hurls off in a single frame is gone, and must not draw a line across the picture.
        if (teleports != Thing.TeleportStamp || Vector3.DistanceSquared(place, placeBefore) > Leap * Leap)
            (teleports, placeBefore) = (Thing.TeleportStamp, place);
        var way = place - placeBefore;
        var rate = Rate ?? preset.Rate;
        if (Emits && (rate > 0 || preset.PerMetre > 0))
        {
            owed += rate * delta + preset.PerMetre * way.Length();
            var number = (int)owed;
            owed -= number;
            // Spread over the way of this frame, or fast emitters would leave clumps.
            for (var i = 0; i < number && count < preset.Most; i++)
            {
                var share = (i + Random()) / number;
                Add(placeBefore + way * share, way / delta * preset.Inherit, -delta * share);
            }
        }
        placeBefore = place;
    }

    private void Add(Vector3 place, Vector3 extraVelocity, float age)
    {
        var p = preset!;
        // A steady stream has room at once, however unevenly its particles end.
        if (count == particles.Length) Array.Resize(ref particles, Math.Max(Math.Max(16, count * 2), (int)(1.5f * p.Rate * p.Life.High)));
        var own = Thing.Scale.X;
        var scale = own * factor;
        var out1 = Somewhere();
        var offset = p.Shape switch
        {
            EmitterShape.Ball => out1 * MathF.Cbrt(Random()) * p.Room,
            EmitterShape.Shell => out1 * p.Room,
            EmitterShape.Disc => new Vector3(out1.X, 0, out1.Z).Unit() * MathF.Sqrt(Random()) * p.Room,
            EmitterShape.Box => new Vector3(Random() * 2 - 1, Random() * 2 - 1, Random() * 2 - 1) * p.Room,
            _ => Vector3.Zero,
        } * scale;
        // A shell without a direction of its own flies apart.
        var way = p.Scatter >= 180 ? p.Shape == EmitterShape.Point ? Somewhere() : offset.Unit() : Near(p.Way, p.Scatter);
        var turn = p.Upright ? Quaternion.Identity : Thing.Rotation;
        var speed = (StartSpeed ?? p.Speed.At(Random())) * own * root;
        if (p.InWorld)
        {
            offset = Vector3.Transform(offset, turn) + p.Beside;
            way = Vector3.Transform(way, turn);
        }
        else place = Vector3.Zero;
        ref var made = ref particles[count++];
        made = new Particle
        {
            Position = place + offset, Velocity = way * speed + extraVelocity, Age = age - p.Delay.At(Random()) * root,
            Life = Math.Max(0.01f, p.Life.At(Random()) * root * lifeShare),
            Size = p.Size.At(Random()) * scale, Angle = p.Angle.At(Random()) * Maths.ToRadians,
            Spin = p.Spin.At(Random()) * Maths.ToRadians,
            Tone = p.PaletteSteps.Length == 0 ? Colour.White
            : p.PaletteSteps[(int)(Random() * p.PaletteSteps.Length) % p.PaletteSteps.Length],
            Goal = Goal,
        };
        if (StartColours is var (from, to)) made.Tone *= Colour.Lerp(from, to, Random());
        var grown = Bounds.Around(p.InWorld ? made.Position : Thing.Position, new Vector3(made.Size + 1));
        room = count == 1 ? grown : room.With(grown);
    }

    private void Move(float delta)
    {
        var p = preset!;
        var keeps = MathF.Max(0, 1 - p.Drag * delta);
        var middle = Thing.Position + p.Beside;
        Vector3 low = new(float.MaxValue), high = new(float.MinValue);
        float largest = 0;
        for (var i = 0; i < count; i++)
        {
            ref var it = ref particles[i];
            it.Age += delta;
            if (it.Age < 0) { low = Vector3.Min(low, it.Position); high = Vector3.Max(high, it.Position); continue; }
            if (it.Age >= it.Life || IsOutside(p, it.Position))
            {
                if (p.Then != "" && ParticlePreset.Find(p.Then) is { } then) Follow(then, it.Position);
                count--;
                if (p.Layered) particles.AsSpan(i + 1, count - i).CopyTo(particles.AsSpan(i)); else it = particles[count];
                i--;
                continue;
            }
            it.Velocity.Y -= p.Gravity * delta;
            it.Velocity *= keeps;
            if (it.Goal.Alive())
            {
                // There before it fades, however fast the goal moves away, and never hidden by a body on its way.
                var (way, left) = ((it.Goal.Position - it.Position) with { Z = 0 }, MathF.Max((it.Life - it.Age) / 6, delta));
                if (way.LengthSquared() > Leap * Leap) it.Goal = null;
                else it.Velocity = Vector3.Lerp(it.Velocity, way / left, MathF.Sqrt(it.Age / it.Life));
            }
            it.Position += it.Velocity * delta;
            if (p.Wander > 0)
            {
                var t = it.Age * 3 + it.Size * 50 + i;
                it.Position += new Vector3(MathF.Sin(t), MathF.Cos(t * 1.3f) * 0.4f, MathF.Cos(t * 0.7f) * 0.5f) * (p.Wander * delta);
            }
            if (p.Wraps) it.Position = middle + Wrapped(it.Position - middle, p.Room * factor);
            it.Angle += it.Spin * delta;
            low = Vector3.Min(low, it.Position);
            high = Vector3.Max(high, it.Position);
            largest = Math.Max(largest, it.Size);
        }
        if (count == 0) return;
        // A stretched one reaches ahead of its place, and the picture may lie a frame back.
        room = new Bounds(low, high).Grown(largest * 3 + 0.5f);
        if (p.InWorld) return;
        room = BoxOf(Thing.ToWorld, room.Low, room.High);
        room = new Bounds(room.Low + p.Beside, room.High + p.Beside);
    }

    private static Vector3 Wrapped(Vector3 at, Vector3 room)
    {
        static float Back(float x, float half) => half > 0 ? x - MathF.Round(x / (2 * half)) * 2 * half : x;
        return new Vector3(Back(at.X, room.X), Back(at.Y, room.Y), Back(at.Z, room.Z));
    }

    private ParticleView? follower;

    private void Follow(ParticlePreset then, Vector3 at)
    {
        if (!follower.Alive())
        {
            follower = new Thing(then.Name, Thing).Add<ParticleView>();
            follower.PlaysAtOnce = false;
            follower.Preset = then;
        }
        follower.Emit((int)MathF.Round(then.Burst.At(Random())), preset!.InWorld ? at : Thing.PointToWorld(at));
    }

    private static bool IsOutside(ParticlePreset p, Vector3 at) => p.LivesIn switch
    {
        Element.Water => at.Y > Stage.Globals.SeaSurface,
        Element.Air => at.Y < Stage.Globals.SeaSurface,
        _ => false,
    };

    // Own random numbers: how an effect looks must not change what the dice say to the game.
    private float Random()
    {
        if (seed == 0) seed = (uint)Id * 2654435761u | 1;
        seed ^= seed << 13;
        seed ^= seed >> 17;
        seed ^= seed << 5;
        return (seed >> 8) / 16777216f;
    }

    private Vector3 Somewhere()
    {
        var z = Random() * 2 - 1;
        var (s, c) = MathF.SinCos(Random() * MathF.Tau);
        var r = MathF.Sqrt(1 - z * z);
        return new Vector3(r * c, r * s, z);
    }

    private Vector3 Near(Vector3 way, float degrees)
    {
        if (degrees <= 0) return way;
        var angle = degrees * Maths.ToRadians * MathF.Sqrt(Random());
        var side = Vector3.Cross(way, Somewhere()).Unit();
        return way * MathF.Cos(angle) + side * MathF.Sin(angle);
    }

    internal override bool Remember()
    {
        base.Remember();
        return true;
    }

    internal override Vector4 Sphere => count == 0 ? new Vector4(0, 0, 0, -float.MaxValue)
        : new Vector4(room.Centre, room.Extents.Length() + 0.5f);

    internal override void Write(Eye eye, Pencil pencil)
    {
        if (preset is not { } p || count == 0) return;
        var part = Material == shared ? ParticlePictures.Find(p.Picture) : new Vector4(0, 0, 1, 1);
        // Whatever does not glow is lit like everything else.
        var (sun, shade) = (Stage.Globals.SunColour.AsVector, Stage.Globals.ShadeColour.AsVector);
        var light = Vector4.Min(Vector4.One, Vector4.Lerp(Vector4.One, sun * 0.72f + shade * 0.45f, 1 - MathF.Max(p.Glow, p.Bright)));
        var back = Clock.FrameSeconds * Clock.Scale * (1 - eye.Between);
        var pose = p.InWorld ? Matrix4x4.Identity : PoseAt(eye.Between);
        for (var i = 0; i < count; i++)
        {
            ref var it = ref particles[i];
            // The picture may lie before its first moment.
            if (it.Age < back) continue;
            var share = (it.Age - back) / it.Life;
            var colour = Step(p.ColourSteps, share) * it.Tone;
            if (colour.A <= 0.004f) continue;
            var half = it.Size * 0.5f * Step(p.Growth, share);
            var at = it.Position - it.Velocity * back;
            if (!p.InWorld) at = Vector3.Transform(at, pose) + p.Beside;
            // Multiplied in here, so that covering and glowing particles fit in one call.
            var a = colour.A;
            var packed = Corner.Pack(new Colour(colour.R * a * light.X, colour.G * a * light.Y, colour.B * a * light.Z, a * (1 - p.Glow)));
            Vector3 right, up;
            if (p.Stretch > 0)
            {
                var flight = p.InWorld ? it.Velocity : Vector3.TransformNormal(it.Velocity, pose);
                var way = flight - eye.Forward * Vector3.Dot(flight, eye.Forward);
                up = way.Unit();
                if (up == Vector3.Zero) up = eye.Up;
                right = Vector3.Cross(up, eye.Forward) * half;
                up *= half * (1 + way.Length() * p.Stretch);
            }
            else
            {
                var (s, c) = MathF.SinCos(it.Angle - it.Spin * back);
                right = (eye.Right * c + eye.Up * s) * half;
                up = (eye.Up * c - eye.Right * s) * (half * p.Flatness);
            }
            pencil.Quad(at, right, up, packed, part);
        }
    }

    private static float Step(float[] steps, float share)
    {
        var at = share * (steps.Length - 1);
        var i = (int)at;
        return i + 1 < steps.Length ? steps[i] + (steps[i + 1] - steps[i]) * (at - i) : steps[^1];
    }

    private static Colour Step(Colour[] steps, float share)
    {
        var at = share * (steps.Length - 1);
        var i = (int)at;
        return i + 1 < steps.Length ? Colour.From(Vector4.Lerp(steps[i].AsVector, steps[i + 1].AsVector, at - i)) : steps[^1];
    }
}
