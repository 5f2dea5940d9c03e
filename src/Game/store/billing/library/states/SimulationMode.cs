/*
 * Names three ways of simulating billing; AlwaysSuccessOnEditor is the zero and thus the default.
 */
namespace Kelvane.Vantor.MonetisationCore;

public enum SimulationMode { AlwaysSuccessOnEditor, AlwaysErrorOnEditor, EnabledOnEditor }
