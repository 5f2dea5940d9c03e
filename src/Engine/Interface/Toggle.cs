namespace SharkTide.Engine;

/// <summary>Is on or off, and changes with every click.</summary>
public sealed class Toggle : Control, IClicked
{
    [Stored] private bool isOn;
    [Stored] private Thing? onLook, offLook;

    /// <summary>Hears the new state, also when code changed it.</summary>
    [field: Stored] public event Action<bool>? Changed;

    public bool IsOn
    {
        get => isOn;
        set
        {
            if (isOn == value) return;
            ShowWithoutEvent(value);
            Handlers.Call(Changed, value, this);
        }
    }

    /// <summary>Objects that are seen only while it is on, or off.</summary>
    public void Looks(Thing? on, Thing? off)
    {
        (onLook, offLook) = (on, off);
        ShowWithoutEvent(isOn);
    }

    /// <summary>Takes a state without telling anybody.</summary>
    public void ShowWithoutEvent(bool value)
    {
        isOn = value;
        if (onLook.Alive()) onLook.On = value;
        if (offLook.Alive()) offLook.On = !value;
    }

    public override void Submit()
    {
        if (CanUse) IsOn = !isOn;
    }

    void IClicked.Clicked(Pointer pointer) => Submit();
}
