/*
 * Adds up volume, centre and inertia over the shapes of a body, each weighted by its volume. Add
 * turns a form into the body's space and treats it as a ball, capsule or box, and AddTensor
 * gathers the result about the origin. Inertia then moves these totals to the wanted point and
 * scales them from volume to mass, so it covers only what has been added before.
 */
using Jitter2.LinearMath;

namespace SharkTide.Engine;

/// <summary>Adds up evenly filled shapes, as seen from a body's own space.</summary>
internal struct Weight(Vector3 origin, Quaternion turn)
{
    private readonly Quaternion back = Quaternion.Conjugate(turn);
    /// <summary>
    /// Totals about the origin: position times volume, the diagonal of the inertia tensor, and its
    /// xy, xz and yz entries with their minus signs included.
    /// </summary>
    private Vector3 sum, straight, mixed;

    public float Volume { get; private set; }
    public readonly Vector3 Centre => Volume > 0 ? sum / Volume : Vector3.Zero;

    public void Add(in Form form)
    {
        var at = Vector3.Transform(form.Middle - origin, back);
        if (form.Kind == FormKind.Round) AddRound(form, at);
        else
        {
            var half = form.Kind == FormKind.Box ? form.B : form.Land!.Count > 0 ? form.Land.Limits.Extents : Vector3.Zero;
            AddBox(half, at, back * form.Turn);
        }
    }

    private void AddRound(in Form form, Vector3 at)
    {
        var core = Vector3.Transform(form.B - form.A, back);
        float r = form.Radius, length = core.Length();
        var volume = MathF.PI * r * r * (length + r * 4 / 3);
        // A capsule counts as a cylinder of equal radius and volume; a ball has no length and
        // takes 0.4 r² about every axis, 0.1 for a radius of 0.5.
        var tall = length + r * 4 / 3;
        var around = length > 0 ? r * r * 0.5f : r * r * 0.4f;
        var over = length > 0 ? r * r * 0.25f + tall * tall / 12 : around;
        AddTensor(volume, at, core.Unit(), around - over, new Vector3(over));
    }

    private void AddBox(Vector3 half, Vector3 at, Quaternion turned)
    {
        var volume = half.X * half.Y * half.Z * 8;
        var squares = half * half / 3;
        // A box is as hard to turn as three plates across its axes.
        AddTensor(volume, at, Vector3.Zero, 0, new Vector3(squares.X + squares.Y + squares.Z));
        // Takes each axis's own share off again: half sides 1, 2, 3 give 14/3 in all, less 1/3
        // about x, which leaves (4 + 9) / 3.
        for (var i = 0; i < 3; i++)
        {
            var axis = Vector3.Zero;
            axis[i] = 1;
            AddOuter(Vector3.Transform(axis, turned), -squares[i] * volume);
        }
    }

    private void AddTensor(float volume, Vector3 at, Vector3 axis, float alongAxis, Vector3 even)
    {
        if (!(volume > 0)) return;
        Volume += volume;
        sum += at * volume;
        straight += (even + new Vector3(at.LengthSquared())) * volume;
        AddOuter(at, -volume);
        AddOuter(axis, alongAxis * volume);
    }

    private void AddOuter(Vector3 v, float times)
    {
        straight += v * v * times;
        mixed += new Vector3(v.X * v.Y, v.X * v.Z, v.Y * v.Z) * times;
    }

    /// <summary>How hard it is to turn about a point, when the whole has this mass.</summary>
    public readonly JSymmetricMatrix Inertia(float mass, Vector3 about)
    {
        if (!(Volume > 0)) return JSymmetricMatrix.CreateScale(mass * 0.1f, mass * 0.1f, mass * 0.1f);
        var whole = this;
        var centre = Centre;
        var away = about - centre;
        // Undoes the shift from centre to origin, then applies the one from centre to the new
        // point; the work is on a copy, so the totals stay.
        whole.straight += new Vector3(away.LengthSquared() - centre.LengthSquared()) * Volume;
        whole.AddOuter(centre, Volume);
        whole.AddOuter(away, -Volume);
        var each = mass / Volume;
        var d = Vector3.Max(whole.straight * each, new Vector3(mass * 1e-4f));
        var m = whole.mixed * each;
        return new JSymmetricMatrix(d.X, m.X, m.Y, d.Y, m.Z, d.Z);
    }
}
