namespace QZM;

/// <summary>What a shark costs and brings in a match.</summary>
public partial class QZMPvpSharkConfig;
