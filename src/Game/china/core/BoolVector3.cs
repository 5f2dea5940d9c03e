namespace QZM;

/// <summary>A question about a place.</summary>
public delegate bool BoolVector3(Vector3 position);
