namespace KelServices;

/// <summary>Names the player, from one start to the next.</summary>
public sealed class ProfileId : Guid
{
    internal ProfileId(Handle handle) : base(handle) { }
}
