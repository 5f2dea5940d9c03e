/// <summary>A hazard whose shell flies apart when it blows up.</summary>
internal interface IBursting
{
    Thing Thing { get; }
    Burst Burst { get; }
}
