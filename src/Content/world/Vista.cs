namespace SharkTide.Content.world;

/// <summary>One record of "data/world/vistas.json", which says what each field means.</summary>
public sealed class Vista
{
    public string area = "MainMap";
    public float from, to, every = 50;
    public float[] z = [46, 60], top = [14, 30];
    public float[] storeys = [1, 0];
    public string[] things = [];
}
