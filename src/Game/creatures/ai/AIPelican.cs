/// <summary>A pelican. It is not available yet.</summary>
public partial class AIPelican : AI
{
    public void InitIdle() { }
    public void InitFlying() { }
}
