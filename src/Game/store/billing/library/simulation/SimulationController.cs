using Kelvane.Vantor.MonetisationCore.Util;

namespace Kelvane.Vantor.MonetisationCore.Simulation;

/// <summary>Opens the tester's boxes. All that are open go when the last one is answered.</summary>
public sealed class SimulationController
{
    private SimulationComponent? simulationComponent;

    public void ShowPopUp<T>(Action<T> callback, string title) where T : struct, Enum
    {
        var host = NorvHelper.RunRoutineWithoutComponent("SimulationController", WaitForUserAction());
        simulationComponent = host.Add<SimulationComponent>();
        simulationComponent.Show<T>(chosen => callback((T)chosen), title);
    }

    /// <summary>It looks only from the next frame on: until then the last box is the one before, which may be done.</summary>
    private IEnumerator WaitForUserAction()
    {
        do yield return null;
        while (!simulationComponent.Alive() || !simulationComponent.IsDone);
    }
}
