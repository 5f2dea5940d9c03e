/*
 * Contract for receiving events of type T; being contravariant, a listener for a base class also
 * serves for its subclasses.
 */
namespace ZELK.EventSystem;

public interface IEventListener<in T>
{
    void EventFired(T e);
}
