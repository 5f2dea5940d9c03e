/// <summary>One line of the log as it is shown, with its kind.</summary>
public readonly record struct Line(string text, LogKind type);
