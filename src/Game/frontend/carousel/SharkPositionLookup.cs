/// <summary>One place for each shark; what it means is up to its owner.</summary>
[Record]
public sealed class SharkPositionLookup
{
    public Vector3[] m_sharkPositions = new Vector3[SharkStats.numPlayerSharkTypes];

    public Vector3 GetPosition(SharkType shark) => m_sharkPositions[(int)shark];
    public void SetPosition(SharkType shark, Vector3 position) => m_sharkPositions[(int)shark] = position;
}
