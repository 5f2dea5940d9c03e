namespace SharkTide.Engine.Synthesis;

/// <summary>One way in which a solid thing rings: its pitch over the lowest, its loudness and how long it lasts.</summary>
public readonly record struct Mode(float Ratio, float Gain, float Decay);

/// <summary>What a struck thing is made of.</summary>
public sealed class Timbre(params Mode[] modes)
{
    public IReadOnlyList<Mode> Modes { get; } = modes;

    public static readonly Timbre Bar = new(new(1, 1, 1), new(2.756f, 0.6f, 0.6f), new(5.404f, 0.4f, 0.35f), new(8.933f, 0.2f, 0.2f));

    public static readonly Timbre Bell = new(new(0.5f, 0.35f, 1.3f), new(1, 1, 1), new(1.19f, 0.45f, 0.8f), new(1.506f, 0.4f, 0.7f),
        new(2, 0.6f, 0.6f), new(2.514f, 0.3f, 0.45f), new(2.662f, 0.3f, 0.4f), new(3.011f, 0.3f, 0.35f), new(4.166f, 0.25f, 0.25f),
        new(5.433f, 0.15f, 0.2f));

    public static readonly Timbre Sheet = new(new(1, 1, 1), new(1.43f, 0.8f, 0.9f), new(1.72f, 0.7f, 0.9f), new(2.19f, 0.8f, 0.8f),
        new(2.67f, 0.6f, 0.7f), new(3.11f, 0.6f, 0.6f), new(3.56f, 0.5f, 0.6f), new(4.28f, 0.5f, 0.5f), new(5.13f, 0.4f, 0.4f),
        new(6.32f, 0.35f, 0.3f), new(7.87f, 0.3f, 0.25f), new(9.6f, 0.25f, 0.2f), new(12.1f, 0.2f, 0.15f));

    public static readonly Timbre Wood = new(new(1, 1, 1), new(2.572f, 0.6f, 0.6f), new(4.644f, 0.35f, 0.4f), new(6.984f, 0.2f, 0.3f));

    public static readonly Timbre Glass = new(new(1, 1, 1), new(2.32f, 0.7f, 0.8f), new(4.25f, 0.5f, 0.6f), new(6.63f, 0.35f, 0.4f), new(9.38f, 0.2f, 0.3f));

    public static readonly Timbre Coin = new(new(1, 0.8f, 1), new(1.41f, 1, 0.9f), new(2.37f, 0.7f, 0.7f), new(3.09f, 0.5f, 0.5f), new(4.2f, 0.3f, 0.3f));

    public static readonly Timbre Stone = new(new(1, 1, 1), new(1.61f, 0.9f, 0.9f), new(2.31f, 0.8f, 0.8f), new(3.37f, 0.6f, 0.6f),
        new(5.02f, 0.45f, 0.45f), new(7.3f, 0.3f, 0.3f));

    /// <summary>The warm ring of a steel drum: octave and twelfth, slightly apart so that they beat.</summary>
    public static readonly Timbre SteelDrum = new(new(1, 1, 1), new(2.003f, 0.9f, 0.85f), new(3.01f, 0.5f, 0.5f), new(4.02f, 0.42f, 0.36f),
        new(5.05f, 0.2f, 0.24f), new(6.09f, 0.2f, 0.2f), new(7.3f, 0.12f, 0.14f), new(8.72f, 0.1f, 0.1f));
}
