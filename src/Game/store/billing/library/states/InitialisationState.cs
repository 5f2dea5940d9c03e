/*
 * Tells how starting the billing ended; Success is the zero, so an unset value reads as success.
 */
namespace Kelvane.Vantor.MonetisationCore;

public enum InitialisationState { Success, ErrorStoreNotAvailable, ErrorUnknown, ErrorTimeOut }
