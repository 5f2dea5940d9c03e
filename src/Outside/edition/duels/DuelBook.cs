using System.Globalization;

namespace SharkTide.Outside.edition.duels;

/// <summary>All that the edition's server remembers of duels, and the refusals that its routes share.</summary>
public sealed class DuelBook
{
    public sealed class State
    {
        public int LastTicket, LastMatch;
        public Dictionary<string, Duellist> Users = [];
    }

    public const int BadRequestCode = 20;

    private readonly StateFile<State> file = new("duels.json");

    public static DuelBook Open => Parties.Get<DuelBook>();

    public static ServerReply NoSuchUser => EditionCall.Refusal("no such user", 11);
    public static ServerReply BadRequest => EditionCall.Refusal("bad request", BadRequestCode);
    public static ServerReply NotHis => EditionCall.Refusal("no such ticket or match", 21);

    public State Value => file.Value;

    public Duellist? Find(string user) => Value.Users.GetValueOrDefault(user);

    /// <summary>Keeps what has changed, ahead of whatever the game writes on hearing the reply.</summary>
    public ServerReply Keep(object data)
    {
        file.Save();
        return EditionCall.Success(data);
    }

    /// <summary>Clients send numbers now as numbers and now as texts.</summary>
    public static int? Whole(object? value) =>
        int.TryParse(Convert.ToString(value, CultureInfo.InvariantCulture), CultureInfo.InvariantCulture, out var number) ? number : null;
}
