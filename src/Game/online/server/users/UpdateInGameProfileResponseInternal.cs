namespace ZELKUsersLib;

/// <summary>The name as the server has kept it.</summary>
public sealed class UpdateInGameProfileResponseInternal
{
    public string? alias;
}
