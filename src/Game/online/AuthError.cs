namespace ZELKUsersLib;

/// <summary>Why a sign-in has failed. Reasons are not available yet.</summary>
public partial class AuthError;
