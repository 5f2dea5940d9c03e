/// <summary>The flickering lights on the hull.</summary>
public partial class AISub
{
    private const string LightColour = "_TintColor";
    private const float DimmestLight = 0.1f, FlickerRate = 2;

    private static float AnyBrightness() => Util.RandRange(DimmestLight, 1);

    private void FindLights()
    {
        var lights = new List<MeshView>();
        foreach (var child in Thing.Child("sub")!.Children)
        {
            // Direct children alone are looked at, and those whose material lacks the tint are
            // passed over, since reading and setting it is all that happens to a light.
            if (child.Get<MeshView>() is { Material: { } look } view && look.Has(LightColour)) lights.Add(view);
        }
        // The four arrays share one index, so they must be filled together and keep the same
        // length.
        m_lights = [.. lights];
        m_lightBaseColors = Array.ConvertAll(m_lights, static light => light.Material!.GetColour(LightColour));
        m_lightBrightness = Array.ConvertAll(m_lights, static _ => 1f);
        m_lightDestBrightness = Array.ConvertAll(m_lights, static _ => AnyBrightness());
    }

    private void UpdateLights()
    {
        for (var i = 0; i < m_lights.Length; i++)
        {
            m_lightBrightness[i] = Maths.MoveTowards(m_lightBrightness[i], m_lightDestBrightness[i], FlickerRate * Clock.Delta);
            // The exact comparison counts on MoveTowards landing on its goal. From 0.1 to 1 takes
            // 0.45 seconds at a rate of 2.
            if (m_lightBrightness[i] == m_lightDestBrightness[i]) m_lightDestBrightness[i] = AnyBrightness();
            // Worked out from the stored colour each time; dimming the current one would darken it
            // further with each frame.
            m_lights[i].OwnMaterial.Set(LightColour, m_lightBaseColors[i] * m_lightBrightness[i]);
        }
    }
}
