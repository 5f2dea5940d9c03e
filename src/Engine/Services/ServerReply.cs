using System.Text;

namespace SharkTide.Engine;

/// <summary>How a reply reaches its client.</summary>
public enum Delivery { AtOnce, Late, Never, Refused }

/// <summary>What a <see cref="Server"/> answers.</summary>
public sealed record ServerReply(int Status, byte[] Body, string ContentType = "application/octet-stream")
{
    public Dictionary<string, string> Headers { get; init; } = [];
    public Delivery Delivery { get; init; }

    public static ServerReply Text(string text, int status = 200, string contentType = "text/plain") =>
        new(status, Encoding.UTF8.GetBytes(text), contentType + "; charset=utf-8");

    /// <summary>Takes what <see cref="Engine.Json.Write(object?, bool)"/> takes.</summary>
    public static ServerReply Json(object? value, int status = 200) => Text(Engine.Json.Write(value), status, "application/json");
}
