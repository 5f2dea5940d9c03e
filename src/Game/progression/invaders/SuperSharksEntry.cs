using System.Linq;

/// <summary>One row of the season's record.</summary>
public sealed class SuperSharksEntry : Component
{
    [Stored] public Label m_positionLabel = null!, m_nameLabel = null!, m_userLose = null!, m_userWins = null!, m_userTotal = null!;
    [Stored] public Image m_avatarImage = null!, m_bgImage = null!;
    [Stored] public Colour m_myPlayerColor = Colour.White, m_nonPlayerColor = Colour.White;

    /// <summary>With a plus sign where it is 1 or more.</summary>
    public static string Signed(int number) => FormattableString.Invariant($"{number:+0;-0;0}");

    /// <summary>A copy of the template for everybody who was fought, those beaten most often first. The template goes.</summary>
    public static void ListRecord(Thing template, Thing list, Label noEntries)
    {
        var record = SharkInvadersManager.Instance.GetKills();
        Show(noEntries, record.Count == 0);
        var place = 0;
        foreach (var invader in record.OrderByDescending(static one => one.mUserWins))
        {
            var row = Templates.Make(template, under: list);
            row.On = true;
            row.Get<SuperSharksEntry>()!.Fill(++place, invader);
        }
        template.Remove();
    }

    private void Fill(int place, SharkInvadersManager.Invader invader)
    {
        (m_positionLabel.Text, m_bgImage.Colour) = (place.ToString(), m_nonPlayerColor);
        (m_nameLabel.Text, m_avatarImage.Sprite) = (invader.mDef!.GetName(), Atlas.GetSuperSharkAvatar(invader.mDef.avatar));
        (m_userWins.Text, m_userLose.Text) = (Signed(invader.mUserWins), Signed(-invader.mUserLose));
        m_userTotal.Text = Signed(invader.mUserWins - invader.mUserLose);
    }
}
