/*
 * Names the answers to the tracking question; NotDetermined, the default, means never asked.
 */
namespace Kelvane.Vantor.AppTrackingTransparency;

public enum AppTrackingTransparencyStatus { NotDetermined, Restricted, Denied, Authorized }
