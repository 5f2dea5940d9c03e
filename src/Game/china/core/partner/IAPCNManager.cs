/// <summary>The way to the partner's software.</summary>
public static class IAPCNManager
{
    public static INativeImplementation? m_implementation;

    public static INativeImplementation Instance => m_implementation ??= new NativeImplementation_Android();
}
