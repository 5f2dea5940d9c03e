/// <summary>Says which of the things to find an object is.</summary>
[Unplaced("a treasure's place says which one it is")]
public sealed class CollectableItemData : Component
{
    public enum CollectableItemID
    {
        Teddy_bear, Dart_board, Clockwork_robot_gibbon, Toy_robot, False_Teeth, Bog_Brush, Old_50s_style_Radio, Framed_picture_of_an_egg,
        Horse_Shoe, Leaning_Tower_Of_Pisa_tat, Lost_ark, Moon_on_Stick_the_return, Jade_Dragon, Electric_guitar, Wakaba,
    }

    [Stored] public CollectableItemID ID;
}
