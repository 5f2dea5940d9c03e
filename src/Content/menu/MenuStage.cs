using SharkTide.Content.sound;

namespace SharkTide.Content.menu;

/// <summary>
/// The row of sharks and the sea behind it. Two cameras draw one picture: one sees the reef, which glides by slowly, the other one the
/// sharks, of which each is as near as its size asks for. A third one adds what drifts in front of them.
/// </summary>
internal static class MenuStage
{
    private const float FieldOfView = 28, Height = -6.77f;

    /// <summary>Share of the picture's width that a shark fills, and how much higher than the middle it swims: buttons lie below.</summary>
    private const float Share = 0.43f, Raised = 0.13f;

    /// <summary>The first menu stands nearer to its one shark than the row would.</summary>
    private const float DistanceOfFirstMenu = 5.66f;

    /// <summary>
    /// Screens with sharks of their own switch the row off and put the camera here: well under water, and so far back that even the
    /// largest shark swims before the haze.
    /// </summary>
    private static readonly Vector3 standAt = new(0, Height, -100);

    [Scene("MainMenu", 10)]
    public static void Build()
    {
        var row = new Thing("SharksCarousel");
        var stand = new Thing("SharksCameraStand") { Position = standAt };
        var eye = new Thing("SharksCamera", stand, new Vector3(0, 0, -DistanceOfFirstMenu - standAt.Z)) { Tag = "MainCamera" };
        var camera = eye.Add<Camera>();
        camera.FieldOfView = FieldOfView;
        camera.Far = 500;
        camera.Clearing = Clearing.DepthOnly;
        camera.Depth = 1;
        camera.LayerMask = Layers.All & ~Layers.Mask(MenuSea.Behind) & ~Layers.Mask(MenuSea.InFront);

        var sharks = row.Add<SharksCarouselManager>();
        sharks.m_sharksCam = eye;
        sharks.m_sharksCamTween = Glide(eye);
        sharks.m_buyParticle = Burst(row, "SharkBought", "sharkBought");
        sharks.m_unlockParticle = Burst(row, "SharkUnlocked", "sharkUnlocked");
        for (var shark = SharkType.reef; (int)shark < SharkStats.numPlayerSharkTypes; shark++) Place(sharks, shark);

        MenuSea.Build(sharks);
        Music();
    }

    private static void Place(SharksCarouselManager sharks, SharkType shark)
    {
        var distance = DistanceOf(shark, Share);
        var y = Height + Raised * distance * Width / Camera.ScreenAspect / 2;
        var nearer = MathF.Min(0, distance - DistanceOfFirstMenu);
        sharks.m_mainMenuSharkPos.SetPosition(shark, new Vector3(0, y, nearer));
        sharks.m_mainMenuCameraPos.SetPosition(shark, new Vector3(0, Height, nearer - distance));
    }

    /// <summary>Where a shark fills this share of the picture, straight before its camera; x counts from the camera.</summary>
    public static Vector3 InTheMiddle(SharkType shark, float share)
    {
        var distance = DistanceOf(shark, Share);
        return new Vector3(0, Height, MathF.Min(0, distance - DistanceOfFirstMenu) - distance + DistanceOf(shark, share));
    }

    /// <summary>The tables of duels and trials: a shark swims before the middle of the picture, or of its left or right half.</summary>
    public static (SharkPositionLookup sharks, SharkPositionLookup cameras, SharkPositionLookup left, SharkPositionLookup right) DuelPositions()
    {
        const float ShareAlone = 0.4f, ShareInDuel = 0.3f, Aside = 4;
        SharkPositionLookup sharks = new(), cameras = new(), left = new(), right = new();
        for (var shark = SharkType.reef; (int)shark < SharkStats.numPlayerSharkTypes; shark++)
        {
            var (distance, inDuel) = (DistanceOf(shark, ShareAlone), DistanceOf(shark, ShareInDuel));
            var inwards = new Vector3(Aside - inDuel * Width / 4, 0, inDuel - distance);
            sharks.SetPosition(shark, standAt);
            cameras.SetPosition(shark, new Vector3(0, 0, -distance));
            left.SetPosition(shark, inwards);
            right.SetPosition(shark, inwards with { X = -inwards.X });
        }
        return (sharks, cameras, left, right);
    }

    private static float DistanceOf(SharkType shark, float share) => MenuSharks.LengthOf(shark) * 0.92f / (share * Width);

    /// <summary>Of the picture, one unit before the camera.</summary>
    private static float Width => 2 * MathF.Tan(FieldOfView / 2 * Maths.ToRadians) * Camera.ScreenAspect;

    /// <summary>Back a little on the way, and then straight in front of the next one.</summary>
    private static Tween Glide(Thing eye)
    {
        var tween = eye.Add<Tween>();
        tween.m_tweentype = Tween.TweenType.Position;
        tween.m_tweenEffect = Tween.TweenEffect.ParabolaZ;
        tween.m_tweenDuration = 0.4f;
        tween.m_curve = new Curve(new CurveKey(0, 0), new CurveKey(0.5f, -0.15f), new CurveKey(1, 0));
        return tween;
    }

    private static ParticleView Burst(Thing row, string name, string preset)
    {
        var burst = new Thing(name, row).Add<ParticleView>();
        (burst.Preset, burst.PlaysAtOnce) = (ParticlePreset.Find(preset), false);
        return burst;
    }

    private static void Music()
    {
        var player = new Thing("MenuMusic");
        var source = player.Add<SoundSource>();
        source.Clip = SoundTable.Clip("menu_music");
        source.IsFlat = source.Loops = true;
        source.Priority = 0;
        player.Add<Menu_Main_Sound_Controller>().m_audioSource = source;
    }
}
