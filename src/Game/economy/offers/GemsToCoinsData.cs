/// <summary>One table of exchange: what each slot of the coin store costs in gems, and how many coins it gives.</summary>
[Record]
public sealed class GemsToCoinsData
{
    /// <summary>The coins for players whose highest shark is this one; the row of "none" serves all others.</summary>
    [Record]
    public sealed class SCoinsDataPerShark
    {
        public SharkType sharkType = SharkType.none;
        public int[] m_coinsValue = [];
    }

    public int[] m_gemsValue = [];
    public SCoinsDataPerShark[] m_coinsValuesPerShark = [];

    public int[]? GetCoinsValues(SharkType sharktype) => Row(sharktype) ?? Row(SharkType.none);

    private int[]? Row(SharkType shark) => Array.Find(m_coinsValuesPerShark, row => row.sharkType == shark)?.m_coinsValue;
}
