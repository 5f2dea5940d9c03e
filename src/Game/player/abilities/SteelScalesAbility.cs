/// <summary>Scales that bite. They stay closed so far.</summary>
public sealed class SteelScalesAbility : ZELK.AbilityControl
{
    public bool IsSteelScalesActive { get; private set; }
    public override bool SetAbility(bool turnOn) => false;
}
