using System.Linq;

namespace SharkTide.Outside.partner;

/// <summary>
/// The partner's way back to the game. Faults at "partner/CALL": "silence", "twice", "not-json", "late:SECONDS", and for a reply
/// that is an object "missing-key".
/// </summary>
internal static class Replies
{
    public const string Receiver = "QZMNorvPlayerReceiver", Gate = "KidsPolicyGameObject";

    public static bool Strikes(string call, string fault) => Faults.Strikes("partner/" + call, fault);

    /// <summary>What stands behind the colon of such a fault; null when it does not strike.</summary>
    public static string? Injected(string call, string fault) => Faults.Take("partner/" + call, fault)?.Split(':') is [_, var value] ? value : null;

    public static void Send(string call, MethodName message, ValueMap reply) =>
        Send(call, message, Json.Write(Strikes(call, "missing-key") ? reply.Skip(1).ToDictionary() : reply));

    public static void Send(string call, MethodName message, string text, string receiver = Receiver)
    {
        if (Strikes(call, "silence")) return;
        if (Strikes(call, "not-json")) text = "<html>";
        var frames = int.TryParse(Injected(call, "late"), out var seconds) ? (int)(seconds / Clock.FrameSeconds) : Answers.StandInFrames;
        Plugins.Send(receiver, message, text, frames);
        if (Strikes(call, "twice")) Plugins.Send(receiver, message, text, frames + 1);
    }
}
