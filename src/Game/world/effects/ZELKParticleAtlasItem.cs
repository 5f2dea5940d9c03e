/// <summary>One picture of an atlas: its place in pixels, and the same as coordinates of the texture.</summary>
public sealed class ZELKParticleAtlasItem(string pName, float fX, float fY, float fWidth, float fHeight, float fTextureSizeWH)
{
    public string _Name = pName;
    public float _X = fX, _Y = fY, _Width = fWidth, _Height = fHeight;
    public float _U = fX / fTextureSizeWH, _V = fY / fTextureSizeWH;
    public float _U1 = (fX + fWidth) / fTextureSizeWH, _V1 = (fY + fHeight) / fTextureSizeWH;
}
