namespace QZM;

/// <summary>Only marks an object of a template.</summary>
public sealed class QZMXNumber : Component;
