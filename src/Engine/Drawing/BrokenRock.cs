using static SharkTide.Engine.CommonPictures;

namespace SharkTide.Engine;

/// <summary>Paints rock that has broken into blocks, with chips gone from some of them.</summary>
internal sealed class BrokenRock(int size)
{
    private const int Blocks = 6, Chips = 16;

    /// <summary>So far from its edge a block has its own tone, in widths of a block.</summary>
    private const float Passage = 0.09f;

    /// <summary>A lip of a crack is as high as one of so many rows.</summary>
    private const int Lips = 512;

    private readonly Vector2[] blocks = Scatter(Blocks, 21, 0.95f), chips = Scatter(Chips, 22, 0.95f);
    private readonly float[] grain = Cloudy(24, 3, 9), soft = Cloudy(5, 4, 11), askew = Cloudy(6, 4, 21);
    private readonly float[] closed = new float[size * size];

    /// <summary>A block or chip: how far inside of it a place lies, and where from its middle, in its own size.</summary>
    private readonly record struct Piece(int Which, float Inside, Vector2 Away)
    {
        /// <summary>A number between 0 and 1 that each has for itself.</summary>
        public float Share(float step)
        {
            var share = Which * 0.618034f * step;
            return share - (int)share;
        }

        /// <summary>Each leans its own way, and more or less light falls on it.</summary>
        public float Lean => 0.8f * (Share(2.7f) - 0.5f) + 0.5f * (Share(1.9f) - 0.5f);
    }

    public byte[] Paint()
    {
        var rgba = Picture.Bytes(size, size, Plane, sideBySide: true);
        var lips = size / Lips * size;
        for (var i = 0; i < closed.Length; i++)
        {
            // The lower lip of a crack catches the light, and its upper one lies in the shade.
            var lip = Math.Clamp(1.1f * (closed[i] - closed[(i + closed.Length - lips) % closed.Length]), -0.25f, 0.3f);
            rgba[i * 4] = (byte)(closed[i] * 255);
            rgba[i * 4 + 2] = (byte)Math.Clamp(rgba[i * 4 + 2] + lip * 255, 0, 255);
        }
        return rgba;
    }

    /// <summary>All but the cracks, which need their neighbours.</summary>
    private Colour Plane(float x, float y)
    {
        var (at, rough) = (new Vector2(x, y), Read(soft, x, y));
        var bend = new Vector2(Read(askew, x, y) - 0.5f, Read(askew, x + 0.37f, y + 0.61f) - 0.5f);
        var (block, chip) = (Find(blocks, Blocks, at + bend * 0.12f), Find(chips, Chips, at + bend * 0.06f));
        closed[(int)(y * size) * size + (int)(x * size)] = Closed(block, chip, rough);
        // Seen from near, a sharp edge between two chips would be a row of steps.
        var inside = Rise(0.05f, chip.Inside);
        var chipped = inside * float.Lerp(0.4f, 1, Maths.SmoothStep(0, 1, Maths.Between(0.25f, 0.6f, Read(soft, x + 0.5f, y + 0.3f))));
        var (shine, shade) = Face(at + bend * 0.12f, block);
        var light = 0.5f + shine + (0.44f * chip.Lean - 0.16f * chip.Away.Y) * chipped + 0.22f * (rough - 0.5f);
        var tone = 0.15f + 0.6f * shade + 0.25f * float.Lerp(0.5f, chip.Share(1), inside);
        return new Colour(0, tone, Maths.Clamp01(light), Read(grain, x, y));
    }

    /// <summary>
    /// The light on a block, and its tone. Where no crack parts it from its neighbours it passes into them: cut off there, the two would meet in a
    /// ragged seam.
    /// </summary>
    private (float Light, float Tone) Face(Vector2 at, Piece block)
    {
        // All are a little round. The picture's y points down.
        static Vector3 Of(Piece piece) => new(0.42f * piece.Lean - 0.2f * piece.Away.Y - 0.1f * piece.Away.X, piece.Share(1), 1);
        var sum = Of(block);
        if (block.Inside < Passage)
        {
            var near = block.Away.Length() + Passage;
            for (var i = 0; i < blocks.Length; i++)
            {
                if (i == block.Which) continue;
                // The picture repeats.
                var away = at - blocks[i];
                away = (away - new Vector2(MathF.Round(away.X), MathF.Round(away.Y))) * Blocks;
                var share = (near - away.Length()) / Passage;
                if (share > 0) sum += Of(new Piece(i, 0, away)) * Maths.SmoothStep(0, 1, share);
            }
        }
        return (sum.X / sum.Z, sum.Y / sum.Z);
    }

    /// <summary>Only here and there a crack gapes, and it soon ends: stones with one all around them would be paving.</summary>
    private static float Closed(Piece block, Piece chip, float rough) =>
        MathF.Max(Rise(0.11f, block.Inside), Maths.SmoothStep(0, 1, Maths.Between(0.44f, 0.6f, rough)))
            * (0.7f + 0.3f * Rise(0.1f, chip.Inside + 0.9f * (rough - 0.31f)));

    private static float Rise(float end, float value) => Maths.SmoothStep(0, 1, Maths.Between(0, end, value));

    private static Piece Find(Vector2[] points, int cells, Vector2 at)
    {
        var (first, second, which, middle) = Nearest(points, cells, at);
        return new Piece(which, (second - first) * cells, (at - middle) * cells);
    }
}
