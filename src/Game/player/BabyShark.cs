/// <summary>A small shark that swims along.</summary>
public partial class BabyShark : Component;
