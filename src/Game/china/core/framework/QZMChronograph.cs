namespace QZM;

/// <summary>The edition's stop watch. In players' builds it measures nothing.</summary>
[Unplaced("a tool for developers")]
public sealed class QZMChronograph : Component;
