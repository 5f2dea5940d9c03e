namespace QZM;

/// <summary>One match between players.</summary>
public partial class QZMMatchVO;
