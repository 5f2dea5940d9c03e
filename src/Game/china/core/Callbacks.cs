/*
 * Shapes for callbacks that answer, count, or rewrite two strings in place.
 */
namespace QZM;

public delegate bool BoolVoid();
public delegate bool BoolSharkType(SharkType shark);
public delegate int IntVoid();
public delegate void VoidRefStringRefString(ref string first, ref string second);
