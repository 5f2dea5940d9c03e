/// <summary>Into what something bursts: how many pieces, how many of them with bubbles, and how fast they fly and spin.</summary>
internal readonly record struct Burst(Thing Piece, int Number, int WithBubbles, float ExtraScale,
    (float Min, float Max) Speed, (float Min, float Max) Spin);
