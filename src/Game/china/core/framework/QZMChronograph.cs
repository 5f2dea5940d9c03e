namespace QZM;

/// <summary>The edition's stop watch. In players' builds it measures nothing.</summary>
public sealed class QZMChronograph : Component;
