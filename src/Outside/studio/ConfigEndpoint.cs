using System.Text;

namespace SharkTide.Outside.studio;

/// <summary>Serves the default configuration as one document with its check sum. A fault of its own: "changed-byte".</summary>
[Serves("online.configUrl")]
public sealed class ConfigEndpoint() : Server("config")
{
    private const string Placeholder = "############";
    private const ulong AllBits = 0xFFFFFFFFFFFF, Feedback = 0x5A17C3E94B2D;

    /// <summary>Tests and shows may serve another one.</summary>
    public ValueMap Document { get; set; } = Parties.Get<events.Calendar>().BaseDocument;

    protected override ServerReply Answer(ServerRequest request)
    {
        if (request is not { Method: "GET", Path: "bforgn/production/Config/GooglePlay.json" }) return ServerReply.Text("not found", 404);
        var bytes = Sealed(Document);
        // The last digit of the document, so that it is JSON still.
        if (Faults.Strikes(PlaceOf(request), "changed-byte")) bytes[bytes.AsSpan().LastIndexOfAnyInRange((byte)'0', (byte)'9')] ^= 1;
        return new ServerReply(200, bytes, "application/json");
    }

    /// <summary>The document behind its check member.</summary>
    public static byte[] Sealed(ValueMap document)
    {
        var whole = new ValueMap { ["OrgnCRC"] = Placeholder };
        foreach (var (name, block) in document) whole.TryAdd(name, block);
        var bytes = Encoding.UTF8.GetBytes(Json.Write(whole));
        Encoding.ASCII.GetBytes($"{Sum(bytes):X12}").CopyTo(bytes, bytes.IndexOf((byte)'#'));
        return bytes;
    }

    private static ulong Sum(byte[] bytes)
    {
        var register = AllBits;
        foreach (var value in bytes)
        {
            register ^= (ulong)value << 40;
            for (var bit = 0; bit < 8; bit++) register = (register << 1 ^ (register >> 47) * Feedback) & AllBits;
        }
        return register ^ AllBits;
    }
}
