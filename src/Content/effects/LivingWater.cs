/*
 * Sets up the water's lasting effects when the scene "Effects" is built. Build makes the splash
 * manager, a cloud of motes that keeps near the shark, and a field of specks and bubbles over a
 * fixed stretch of the world. The field's picture is painted here too: ColourAt gives the colour
 * for each point, and Rise its soft edges.
 */
namespace SharkTide.Content.effects;

/// <summary>What moves in the water of a run all the time: specks and bubbles over the reef, foam and splashes.</summary>
internal static class LivingWater
{
    private const int AtlasSize = 128;

    [Scene("Effects")]
    private static void Build()
    {
        new Thing("SplashManager").Add<SplashManager>();
        Motes();
        Reef();
    }

    /// <summary>Soft ones close before the eye, which make the water deep.</summary>
    private static void Motes()
    {
        var cloud = new Thing("Motes");
        ParticleView.AddTo(cloud, "motes")!.PlaysAtOnce = true;
        var controller = cloud.Add<PlanktonController>();
        (controller.m_CheckAgainstWaterHeight, controller.m_PositionOffsetFromShark) = (true, new Vector3(0, 0, -5));
    }

    private static void Reef()
    {
        var field = new Thing("ReefSpecks");
        field.Add<MeshView>();
        var specks = field.Add<ZELKParticles>();
        // Picks which of the counts below applies: 500, 1000 or 2000 specks, and 75, 150 or 300
        // bubbles. A device that is neither low nor medium gets the highest.
        specks._Quality = PlatformUtils.Instance.deviceType switch
        {
            PlatformUtils.DeviceType.low => ZELKParticles.eZELKParticleQualityLevel.eLowQuality,
            PlatformUtils.DeviceType.medium => ZELKParticles.eZELKParticleQualityLevel.eMediumQuality,
            _ => ZELKParticles.eZELKParticleQualityLevel.eHighQuality,
        };
        (specks._AtlasName, specks._Material) = ("effects/specks",
            new Material("plankton", "specks").Set("_MainTex", Picture.Paint(AtlasSize, AtlasSize, ColourAt)));
        specks._LowerWorldX = -215;
        specks._UpperWorldX = 130;
        specks._LowerWorldY = -32;
        specks._UpperWorldY = 0;
        specks._PlanktonCountLowQuiality = 500;
        specks._PlanktonCountMediumQuality = 1000;
        specks._PlanktonCountHighQuality = 2000;
        (specks._PlanktonSizeLowerLimit, specks._PlanktonSizeUpperLimit) = (0.05f, 0.16f);
        (specks._PlanktonLowerZLimit, specks._PlanktonUpperZLimit) = (-4, 14);
        specks._BubblesCountLowQuality = 75;
        specks._BubblesCountMediumQuality = 150;
        specks._BubblesCountHighQuality = 300;
        (specks._BubblesSizeLowerLimit, specks._BubblesSizeUpperLimit) = (0.06f, 0.2f);
        (specks._BubblesLowerZLimit, specks._BubblesUpperZLimit) = (0.5f, 12);
    }

    /// <summary>A soft speck on the left, a bubble with a bright rim and a glint on the right.</summary>
    private static Colour ColourAt(float x, float y)
    {
        // Only the half with y below 0.5 is painted, as two square tiles side by side.
        if (y >= 0.5f) return Colour.Clear;
        var isBubble = x >= 0.5f;
        // Maps either tile to -1 to 1 about its own middle: x = 0.75, y = 0.25 is the centre of
        // the bubble. Both shapes are fully clear before r = 1 or at it, so neither is cut off at
        // its tile's edge.
        var at = new Vector2((isBubble ? x - 0.5f : x) * 4 - 1, y * 4 - 1);
        var r = at.Length();
        if (!isBubble) return new Colour(0.92f, 1, 0.94f, MathF.Pow(Maths.Clamp01(1 - r), 1.6f));
        var rim = Rise(0.5f, 0.85f, r) * (1 - Rise(0.88f, 0.97f, r));
        var glint = 1 - Rise(0.12f, 0.26f, Vector2.Distance(at, new Vector2(-0.35f, -0.38f)));
        // Inside the rim a faint 0.08 remains, so the bubble is not hollow. With the glint that
        // adds up to more than 1, hence the clamp.
        return new Colour(0.93f, 1, 1, Maths.Clamp01(rim * 0.85f + glint + (r < 0.9f ? 0.08f : 0)));
    }

    /// <summary>
    /// The rim and the glint count on this being 0 up to the first bound and 1 from the second,
    /// with a smooth way between.
    /// </summary>
    private static float Rise(float from, float to, float at) => Maths.SmoothStep(0, 1, Maths.Between(from, to, at));
}
