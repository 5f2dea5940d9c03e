namespace QZM;

/// <summary>Only marks an object of a template.</summary>
[Unplaced("it only marks an object")]
public sealed class QZMXNumber : Component;
