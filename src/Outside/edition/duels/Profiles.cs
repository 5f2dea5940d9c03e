/*
 * Registers players in the duel book and lets them change their name and head. Registration comes
 * first: the other routes refuse an id that the book does not hold. Each change is checked in full
 * before anything is written, then saved by Keep, and the reply repeats the profile as it now
 * stands. Matches carry their own copy of name and head, so a change here leaves earlier duels as
 * they were.
 */
using System.Linq;

namespace SharkTide.Outside.edition.duels;

/// <summary>The names and heads under which players duel.</summary>
public static class Profiles
{
    /// <summary>
    /// Name lengths count UTF-16 units, not visible signs: an emoji outside the basic plane takes
    /// two of the twelve.
    /// </summary>
    private const int ShortestName = 3, LongestName = 12, Heads = 30;

    private static ServerReply BadName => EditionCall.Refusal("bad name", 13);
    private static ServerReply BadIcon => EditionCall.Refusal("bad icon", 14);

    [Route("GET", "register", arguments: 1)]
    private static ServerReply Query(EditionCall call) =>
        DuelBook.Open.Find(call.Arguments[0]) is { } user ? EditionCall.Success(Told(user)) : DuelBook.NoSuchUser;

    [Route("POST", "register", arguments: 1)]
    private static ServerReply Register(EditionCall call)
    {
        if (call.Arguments[0] == "") return DuelBook.BadRequest;
        if (DuelBook.Open.Find(call.Arguments[0]) != null) return EditionCall.Refusal("already registered", 12);
        // Name and icon are both tested before the player is created, so a refused registration
        // leaves the id free for another try.
        if (NameOf(call) is not { } name) return BadName;
        if (IconOf(call) is not { } icon) return BadIcon;
        var user = new Duellist { Name = name, Icon = icon, Platform = DuelBook.Whole(call.Body.GetValueOrDefault("platform")) ?? 0 };
        DuelBook.Open.Value.Users[call.Arguments[0]] = user;
        return DuelBook.Open.Keep(Told(user));
    }

    [Route("POST", "rename", arguments: 1)]
    private static ServerReply Rename(EditionCall call)
    {
        if (DuelBook.Open.Find(call.Arguments[0]) is not { } user) return DuelBook.NoSuchUser;
        if (NameOf(call) is not { } name) return BadName;
        // A rename must bring a valid icon as well; without one the new name is not taken over
        // either.
        if (IconOf(call) is not { } icon) return BadIcon;
        (user.Name, user.Icon) = (name, icon);
        return DuelBook.Open.Keep(Told(user));
    }

    [Route("POST", "seticon", arguments: 1)]
    private static ServerReply SetIcon(EditionCall call)
    {
        if (DuelBook.Open.Find(call.Arguments[0]) is not { } user) return DuelBook.NoSuchUser;
        if (IconOf(call) is not { } icon) return BadIcon;
        user.Icon = icon;
        return DuelBook.Open.Keep(Told(user));
    }

    private static ValueMap Told(Duellist user) => new() { ["name"] = user.Name, ["icon"] = user.Icon, ["platform"] = user.Platform };

    /// <summary>No name holds markup, and none passes for the computer's.</summary>
    private static string? NameOf(EditionCall call) =>
        call.Body.GetValueOrDefault("name") is string { Length: >= ShortestName and <= LongestName } name
        && !name.StartsWith(Rivals.Mark, StringComparison.Ordinal)
        && !name.Any(static unit => char.IsWhiteSpace(unit) || char.IsControl(unit) || unit is '[' or '<') ? name : null;

    /// <summary>
    /// Takes 7 and "7" alike, since Whole reads both. A missing icon, a text that is no number, 0
    /// and 31 all give null, which the callers turn into the refusal.
    /// </summary>
    private static int? IconOf(EditionCall call) => DuelBook.Whole(call.Body.GetValueOrDefault("icon")) is >= 1 and <= Heads and var icon ? icon : null;
}
