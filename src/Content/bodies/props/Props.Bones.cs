/*
 * Registers skeletons, fossils and the pieces of a serpent under their names, each with the
 * delegate that builds it.
 */
using SharkTide.Content.bodies.props.bones;

namespace SharkTide.Content.bodies.props;

public static partial class Props
{
    private static void AddBones()
    {
        Hewn("whale-bones", Skeletons.WhaleBones);
        Hewn("great-bones", Skeletons.GreatBones, stand: new(Sunk: 0.8f));
        Hewn("great-jaws", Skeletons.GreatJaws, Kind.whole);
        Solid("fish-bones", Skeletons.FishBones, Kind.flat);
        Sunk("ammonite", Fossils.Ammonite);
        Sunk("saurian", Fossils.Saurian);
        Sunk("old-fish", Fossils.Fish);
        Sunk("tyrant", Fossils.Tyrant);
        Thin("serpent-head", Fossils.SerpentHead);
        // Rib and spool share one builder, which the flag splits; whoever changes it changes both
        // pieces.
        Thin("serpent-rib", static () => Fossils.Spool(hasRib: true));
        Thin("serpent-spool", static () => Fossils.Spool(hasRib: false));
    }
}
