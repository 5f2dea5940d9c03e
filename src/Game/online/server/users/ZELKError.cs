/*
 * Holds a failure as name, code and message, where the name decides: ZELKResponse.HasError takes
 * an error whose name is null for no error.
 */
namespace ZELKUsersLib;

/// <summary>A failure as the users service tells it.</summary>
public class ZELKError
{
    public string? name, message;
    public int code;

    /// <summary>
    /// RecordJson needs a constructor without arguments, since it makes the object first and fills
    /// its fields afterwards.
    /// </summary>
    public ZELKError() { }
    public ZELKError(ZELKError error) : this(error.name, error.code, error.message) { }
    /// <summary>
    /// ValidationError, for example, becomes the name "ValidationError" with code -3.
    /// </summary>
    public ZELKError(ErrorCodes errorCode, string? message = null) : this(errorCode.ToString(), (int)errorCode, message) { }
    public ZELKError(string? name, int code, string? message) => (this.name, this.code, this.message) = (name, code, message);
}
