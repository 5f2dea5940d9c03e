/// <summary>Lets birds come and go beside the view.</summary>
public partial class BirdSpawner : Component;
