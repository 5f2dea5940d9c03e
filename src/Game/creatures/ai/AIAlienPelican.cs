/// <summary>A bird of the alien world. It is not available yet.</summary>
public partial class AIAlienPelican : AI
{
    public float MinHeight { get; set; }
    public bool FacingRight { get; set; }

    public void SetStateWander() { }
}
