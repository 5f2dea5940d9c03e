/// <summary>Switches its object off on devices below a tier.</summary>
public sealed class DeviceTypeExclusive : Component
{
    [Stored] public PlatformUtils.DeviceType m_minDeviceType;

    protected override void SwitchedOn() => DisableIfRequired();

    public void DisableIfRequired() { if (PlatformUtils.Instance.deviceType < m_minDeviceType) Thing.On = false; }
}
