namespace QZM;

/// <summary>The tabs of the sharks' home. The number is saved.</summary>
public enum SharkHomeType { sharkRadio, sharkPub, sharkCamera }
