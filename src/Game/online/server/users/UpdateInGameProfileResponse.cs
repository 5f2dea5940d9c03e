namespace ZELKUsersLib;

/// <summary>The whole reply to a change of name.</summary>
public sealed class UpdateInGameProfileResponse : ZELKResponse
{
    public UpdateInGameProfileResponseInternal response = new();

    public UpdateInGameProfileResponse() { }
    public UpdateInGameProfileResponse(ZELKError? error, string alias) => (this.error, response.alias) = (error, alias);
}
