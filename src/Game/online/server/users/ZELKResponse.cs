namespace ZELKUsersLib;

/// <summary>What every reply of the users service may hold.</summary>
public class ZELKResponse
{
    public ZELKError? error;

    public bool HasError() => error?.name != null;
}
