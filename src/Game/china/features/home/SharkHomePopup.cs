using QZM;

/// <summary>A window of radio or pub. It finds the parts of its content by their names.</summary>
public abstract class SharkHomePopup : Popup_Additive_Base_SharkRadio
{
    protected static QZMSharkHomeManager Home => QZMSharkHomeManager.Instance;

    protected Thing Part(string name) => popupGO!.FindBelow(name)!;
    protected Label LabelOf(string name) => Part(name).Get<Label>()!;

    /// <summary>Gives the button a handler, and the selection of keys and gamepad.</summary>
    protected void Offer(Thing button, Action handler)
    {
        button.Get<Button>()!.Clicked += handler;
        if (button.IsActive) Popup.ButtonSelectedForJoystick = button;
    }

    /// <summary>One row a tier, after the header if there is one: its number, and its odds at one level or at two.</summary>
    protected void FillOdds(string table, bool hasHeader, string key, int[] odds, int[]? later = null)
    {
        var rows = Part(table).Child("Root_Center")!.Children;
        for (int row = hasHeader ? 1 : 0, i = 0; row < rows.Count; row++, i++)
        {
            var tier = Math.Min(i, odds.Length - 1);
            rows[row].Children[0].Get<Label>()!.Text = $"{tier + 1}";
            rows[row].Children[2].Get<Label>()!.Text = SharkHomeViews.Step(key, "QZM_HOME_BAR_TASK_TIP22", odds[tier], (later ?? odds)[tier]);
        }
    }

    /// <summary>Turns to one of the two pages of an information.</summary>
    protected void TurnTo(Thing page, Thing other, string title)
    {
        (page.On, other.On) = (true, false);
        Popup.SetTitle(title);
        Popup.ButtonSelectedForJoystick = page;
    }

    /// <summary>Names each choice of a refresh level by its place, and gives it its words and its handler.</summary>
    protected static void FillChoices(Thing choices, string firstKey, string otherKey, Action<string> choose)
    {
        for (var i = 0; i < choices.Children.Count; i++)
        {
            var choice = choices.Children[i];
            choice.Name = $"{i}";
            choice.Children[0].Get<Label>()!.Text = SharkHomeViews.Text(i == 0 ? firstKey : otherKey, i + 1);
            choice.Get<Button>()!.Clicked += () => choose(choice.Name);
        }
    }

    protected void MarkChoice(Thing choices, int level)
    {
        for (var i = 0; i < choices.Children.Count; i++)
        {
            var isChosen = choices.Children[i].Child("Img_Choose")!.On = level == i + 1;
            if (isChosen) Popup.ButtonSelectedForJoystick = choices.Children[i];
        }
    }
}
