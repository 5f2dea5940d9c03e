namespace KelServices;

/// <summary>Signs in without asking the player.</summary>
public sealed class PlayerCredentialsSilent() : PlayerCredentials(Made("new_PlayerCredentialsSilent"));
