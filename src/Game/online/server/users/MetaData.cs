/// <summary>What a game tells the users service about a player at his login.</summary>
public class MetaData;
