using SharkTide.Content.missions;

namespace SharkTide.Shows;

/// <summary>The shell that opens a mission, of which none lies in the sea.</summary>
public static class MissionShellShow
{
    [Scene("MissionShellShow")]
    public static void Build()
    {
        SwimLab.Build();
        for (var x = -6; x <= 6; x += 6) Templates.Make(MissionPlaces.Shell, new Vector3(x, -7, 0));
    }
}
