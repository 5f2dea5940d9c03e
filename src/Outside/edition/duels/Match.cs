/*
 * Holds one duel as the duel book keeps it, and turns it into what the client is told. Told gives
 * the whole match, with the fields of each side numbered 1 or 2 by the parity of the id, and
 * Scores gives the two scores alone under the same numbers. Until IsOver is set, the player's own
 * score is told as 0 and no winner is named.
 */
using System.Globalization;

namespace SharkTide.Outside.edition.duels;

/// <summary>One duel of a player against the computer.</summary>
public sealed class Match
{
    public sealed class Side
    {
        public string Name = "", Shark = "", Equipment = "";
        public int Icon, Score, AvatarLevel, PropertyIndex, PropertyLevel;
    }

    public int Id, Currency, Points;
    public string Class = "";
    public long PairedAt;
    public bool IsOver, IsClaimed;
    public Side Own = new(), Rival = new();

    /// <summary>
    /// An odd id seats the player at 1, an even one at 2: for id 7 that is 2 - 1 = 1, and the rival
    /// gets 3 - 1 = 2. As the seat follows from the id alone, it is the same in each reply.
    /// </summary>
    private int OwnIndex => 2 - Id % 2;
    private int RivalIndex => 3 - OwnIndex;

    public bool IsDraw() => Own.Score == Rival.Score;

    public ValueMap Told()
    {
        var told = new ValueMap
        {
            ["match_id"] = Id,
            ["class"] = DuelBook.Whole(Class) ?? 0,
            ["mode"] = 1,
            ["status"] = IsOver ? "end" : "waiting",
            ["timestamp"] = PairedAt.ToString(CultureInfo.InvariantCulture),
            ["user_index"] = OwnIndex,
            ["withdraw"] = IsClaimed ? OwnIndex : 0,
        };
        // The winner is a seat and not a score: with id 8, 500 against the rival's 400 gives 2.
        if (IsOver) told["winner"] = IsDraw() ? -1 : Own.Score > Rival.Score ? OwnIndex : RivalIndex;
        Tell(told, Own, OwnIndex);
        Tell(told, Rival, RivalIndex);
        return told;
    }

    public ValueMap Scores() => new() { ["score" + OwnIndex] = Own.Score, ["score" + RivalIndex] = Rival.Score };

    /// <summary>The rival has played before, so that his score is there to be beaten; the player's own comes at the end.</summary>
    private void Tell(ValueMap told, Side side, int index)
    {
        (told["name" + index], told["icon" + index], told["shark" + index]) = (side.Name, side.Icon, side.Shark);
        (told["score" + index], told["currency" + index], told["equipment" + index]) = (IsOver || side == Rival ? side.Score : 0, Currency, side.Equipment);
        told["extra_props" + index] = new ValueMap
        {
            ["avatarLevel"] = side.AvatarLevel,
            ["propertyIndex"] = side.PropertyIndex,
            ["propertyLevel"] = side.PropertyLevel,
        };
    }
}
