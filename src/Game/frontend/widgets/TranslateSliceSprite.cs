/// <summary>Marks a picture whose edges keep their size.</summary>
public sealed class TranslateSliceSprite : Component;
