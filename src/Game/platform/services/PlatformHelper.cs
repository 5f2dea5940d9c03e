namespace KelServices;

/// <summary>Tells the library what happens to the application.</summary>
public static class PlatformHelper
{
    public enum State { Foreground, Background, Suspended, ENUM_END, ENUM_COUNT = ENUM_END }

    public static AsyncResultBatch_Facade_Empty changeState(State toState) =>
        new(new NativeObject.Handle(kelservices.Call<long>("PlatformHelper_changeState", toState)));
}
