/// <summary>What the partner's checkout is told of a product.</summary>
public sealed class PurchaseData(string productID, int productPrice, string productName, string productDesc, string productCode)
{
    private readonly string m_productID = productID, m_productName = productName, m_productDesc = productDesc, m_productCode = productCode;
    private readonly int m_productPrice = productPrice;

    public string productID => m_productID;

    /// <summary>Whole yuan.</summary>
    public int productPrice => m_productPrice;
    public string productName => m_productName;
    public string productDesc => m_productDesc;

    /// <summary>The id under which the partner knows it.</summary>
    public string productCode => m_productCode;
}
