/// <summary>Marks a picture whose edges keep their size.</summary>
[Unplaced("every picture knows its own edges")]
public sealed class TranslateSliceSprite : Component;
