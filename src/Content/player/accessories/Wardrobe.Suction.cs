using SharkTide.Content.effects;

namespace SharkTide.Content.player.accessories;

/// <summary>The machines that suck. They sit on the back, and their funnel opens at the mouth.</summary>
public static partial class Wardrobe
{
    private const int CollarLights = 8;

    private static void AddVortex(Thing root)
    {
        Fit(root.Add<Vortex>());
        for (var i = 0; i < CollarLights; i++)
        {
            // The charge begins with the fifth light, which looks at the player, and spreads to both sides.
            var (sin, cos) = MathF.SinCos((i - 4) * MathF.Tau / CollarLights);
            Part(root, $"vortex_collar_additive{i + 1}", new Vector3(0.2f, 0.33f + 0.28f * sin, -0.28f * cos), "collar light",
                static s => s.Ball(Vector3.Zero, new Vector3(0.12f, 0.085f, 0.085f), 5, 8, static _ => Lamp("5CF0FF")));
        }
    }

    private static void AddVacuum(Thing root)
    {
        var vacuum = root.Add<VortexVudivuzed>();
        Fit(vacuum);
        vacuum.m_effectPrefab = Templates.Get(Funnel.Suction)!;
        vacuum.m_alwaysEnabled = true;
        vacuum.m_numLights = 0;
        vacuum.m_vortexSize = Vector3.One;
    }

    private static void Fit(Vortex vortex)
    {
        AddVoices(vortex.Thing, 2);
        Funnel.Fit(vortex);
        vortex.m_vortexParent = Part(vortex.Thing, "SuckPoint");
        vortex.m_vortexParent.Add<AtMouth>();
    }
}
