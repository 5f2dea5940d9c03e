using SharkTide.Content.bodies;
using SharkTide.Content.world.planting;

namespace SharkTide.Content.world;

/// <summary>Lamps and glowing gardens behind the play, which wake when it grows dark. By day no light of them is drawn.</summary>
internal sealed class NightLights : Component
{
    /// <summary>Of the daylight: here the first ones can be made out, and there all of them shine.</summary>
    private const float Dusk = 0.75f, Dark = 0.25f;

    /// <summary>They must not outshine the light round the player's shark.</summary>
    private const float Strongest = 0.72f;

    /// <summary>Far behind the play, blue light would make all plants one.</summary>
    private const float PlantsByDay = 0.45f;

    [Stored] public Thing[] Things = [];

    private readonly Material[] looks = Array.ConvertAll(Lights.Tones, static light => Look(light.Light));
    private float shown = -1;

    /// <summary>Of plants in such a light, which shine themselves: nobody would know where it comes from.</summary>
    public static Material Plants => Bodies.Once("night plants", static () => Bodies.PropLook("fan-red").OwnCopy());

    public static Material Look(Colour light) => Bodies.Once("night light " + light, () => Bodies.GlowLook(light).OwnCopy());

    protected override void AfterFrame()
    {
        var strength = Strongest * Maths.Between(Dusk, Dark, Stage.Globals.Daylight);
        if (strength == shown) return;
        shown = strength;
        for (var i = 0; i < looks.Length; i++) looks[i].Set("_Color", Lights.Tones[i].Light * strength);
        Plants.Set("_EmissionIntensity", MathF.Max(strength, PlantsByDay));
        foreach (var thing in Things) thing.On = strength > 0;
    }
}
