/*
 * Opens a session and gives access to its clients. createSession returns work to poll or wait for.
 */
namespace KelServices;

/// <summary>The door to one session with the services.</summary>
public sealed class Facade() : RootObject(Made("new_Facade"))
{
    public AsyncResult_Empty createSession(PlayerCredentialsBase? credentials, Vector_String? parametersGroupApplication,
        Vector_String? parametersGroupSpace, EventsParams? eventsParams) =>
        new(Made("Facade_createSession", this, credentials, parametersGroupApplication, parametersGroupSpace, eventsParams));

    /// <summary>
    /// The client is a view: disposing it deletes nothing in the library, while disposing the
    /// facade deletes what it points into.
    /// </summary>
    public AuthenticationClient? getAuthenticationClient() =>
        View("Facade_getAuthenticationClient") is { } client ? new AuthenticationClient(client) : null;

    public EventClient? getEventClient() => View("Facade_getEventClient") is { } client ? new EventClient(client) : null;
}
