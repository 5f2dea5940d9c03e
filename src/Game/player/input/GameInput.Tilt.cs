/// <summary>Steering by tilting a device. On a desktop it always lies flat.</summary>
public sealed partial class GameInput
{
    private const float DeadZone = 0.01f;

    // Matrices count from 1 in rows and columns here: row i, column j of the upper left three.
    private Matrix4x4 m_tiltRaw = Matrix4x4.Identity, m_tiltCalibrated = Matrix4x4.Identity;
    private Matrix4x4 m_tiltInverseCalibrated = Matrix4x4.Identity, m_tiltCorrected = Matrix4x4.Identity;
    private float m_lastAccX, m_lastAccY, m_lastAccZ = -1;

    /// <summary>Where the pull of the earth is read from.</summary>
    public Func<Vector3> Acceleration = static () => Input.Tilt;

    public bool isTiltAvailable { get; set; } = true;
    public bool isUsingGyroscope { get; set; }
    public bool isDodgyCalibratePosition { get; private set; }

    private void UpdateRawTilt()
    {
        var a = Acceleration();
        var s = new Vector3(a.Y, -a.X, a.Z);
        Util.FilterValue(ref s.X, ref m_lastAccX, m_tiltFilter);
        Util.FilterValue(ref s.Y, ref m_lastAccY, m_tiltFilter);
        Util.FilterValue(ref s.Z, ref m_lastAccZ, m_tiltFilter);
        var g = s.Length() > 0 ? s / s.Length() : new Vector3(0, 0, -1);
        isDodgyCalibratePosition = g.Z > 0 || MathF.Abs(g.Z) < m_dodgyCalibratePosition;
        var t = MathF.Sqrt(g.Y * g.Y + g.Z * g.Z);
        // Standing exactly on its edge a device has no direction: the last one stays.
        if (t == 0) return;
        m_tiltRaw.M11 = -g.Z / t;
        m_tiltRaw.M12 = -g.Y / t;
        m_tiltRaw.M13 = 0;
        m_tiltRaw.M21 = g.Y;
        m_tiltRaw.M22 = -g.Z;
        m_tiltRaw.M23 = -g.X;
        m_tiltRaw.M31 = g.X * g.Y / t;
        m_tiltRaw.M32 = -g.X * g.Z / t;
        m_tiltRaw.M33 = t;
    }

    /// <summary>The way the device is held now becomes neutral, unless that way is no use.</summary>
    public void CalibrateTilt()
    {
        UpdateRawTilt();
        if (isDodgyCalibratePosition) return;
        m_tiltCalibrated = m_tiltRaw;
        m_tiltInverseCalibrated = Matrix4x4.Invert(m_tiltCalibrated, out var inverse) ? inverse : Matrix4x4.Identity;
        m_tiltCorrected = Matrix4x4.Identity;
    }

    private void ReadTilt()
    {
        UpdateRawTilt();
        m_tiltCorrected = m_tiltInverseCalibrated * m_tiltRaw;
        var c = m_tiltCorrected;
        var way = new Vector2(Util.FixAnglePlusMinusRadians(MathF.Atan2(-c.M21, c.M22)), Util.FixAnglePlusMinusRadians(MathF.Atan2(-c.M23, c.M22))) / MathF.PI;
        var tilt = way.Length();
        if (tilt < DeadZone) way *= tilt / DeadZone;
        SetWay(way * Maths.Lerp(m_tiltSensitivityScaleMin, m_tiltSensitivityScaleMax, m_tiltSensitivity));
    }
}
