using System.Globalization;
using System.Text;

/// <summary>A checksum of bytes, or of a file path whatever its slashes and letter case.</summary>
public class CRC32
{
    private readonly uint[] m_crcTable = new uint[256];

    public CRC32()
    {
        for (uint i = 0; i < 256; i++)
        {
            var value = i;
            for (var bit = 0; bit < 8; bit++) value = (value & 1) != 0 ? value >> 1 ^ 0xEDB88320 : value >> 1;
            m_crcTable[i] = value;
        }
    }

    public CRC32(byte[] aSource) : this() => Append(aSource);
    public CRC32(string strSource) : this() => Append(strSource);
    public CRC32(uint ui) : this() => CRC = ui;

    public uint CRC { get; private set; }

    /// <summary>Begins anew with every call, and leaves the register as it stands at the end.</summary>
    public void Append(byte[] aSource)
    {
        var register = 0xFFFFFFFF;
        foreach (var b in aSource) register = m_crcTable[(b ^ register) & 0xFF] ^ register >> 8;
        CRC = register;
    }

    public void Append(string strSource) =>
        Append(Encoding.Unicode.GetBytes(strSource.ToLower(CultureInfo.CurrentCulture).Replace('\\', '/')));

    public void Reset() => CRC = 0;

    public static implicit operator uint(CRC32 crc) => crc.CRC;
}
