namespace ZELK;

/// <summary>Counts the lives of a recycled object, so that whoever waits on an old one notices.</summary>
public struct TinyState
{
    private const byte Last = 254;

    private byte m_currentState;

    public void ChangeState() => m_currentState = m_currentState == Last ? (byte)0 : (byte)(m_currentState + 1);

    public readonly bool IsInState(TinyState other) => m_currentState == other.m_currentState;
}
