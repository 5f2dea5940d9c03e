namespace SharkTide;

/// <summary>Names the assembly of the game's rules to those who load or test it.</summary>
public static class GameAssembly;
