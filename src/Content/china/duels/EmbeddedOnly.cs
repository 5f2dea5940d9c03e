namespace SharkTide.Content.china.duels;

/// <summary>Seen only while the computer plays the edition's server.</summary>
internal sealed class EmbeddedOnly : Component
{
    protected override void Wake() { if (!Web.IsEmbedded("edition.host")) Thing.On = false; }
}
