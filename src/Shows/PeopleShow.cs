/*
 * Lines up the people from the data file, two divers and a snowman, and plays their clips in turn.
 * Build strips what would move them, places them in blocks and gives the camera a stop for each
 * block; PlayAll then changes the clips together.
 */
using SharkTide.Content.bodies;
using SharkTide.Content.creatures;
using SharkTide.Content.creatures.people;

namespace SharkTide.Shows;

/// <summary>Everybody in two rows, going through all their clips. The digits step along the rows.</summary>
public sealed class PeopleShow : Component
{
    private const float Apart = 2.6f, Pitch = 3.3f, EachClip = 1.5f;
    private const int PerRow = 6;

    [Scene("PeopleRow")]
    public static void Build()
    {
        var eye = new Thing("Camera", null, new Vector3(6.5f, 8.2f, -15)) { Tag = "MainCamera" };
        eye.Add<Camera>().FieldOfView = 34;
        var models = new List<Thing>();
        foreach (var person in DataFile.Records<PersonEntry>(CreatureBuilder.Folder + PersonTemplates.File))
        {
            var one = Templates.Make(CreatureBuilder.Folder + person.name)!;
            // Nothing but PlayAll may drive them, so the body is kinematic and the controls go.
            // Body and Edible must be present, the others may be missing.
            one.Get<Body>()!.Kinematic = true;
            one.Get<AI>()?.RemoveNow();
            one.Get<Floater>()?.RemoveNow();
            one.Get<AnimControl>()?.RemoveNow();
            one.Get<MovementControl>()?.RemoveNow();
            one.Get<Edible>()!.m_chanceOfCoinsFactor = 0;
            models.Add(one);
        }
        foreach (var type in (string[])["diverKnife", "diverSpearGun"]) models.Add(Bodies.Person(new Thing(type), type));
        models.Add(Bodies.Fish(new Thing("Snowman"), "Snowman"));
        for (var i = 0; i < models.Count; i++)
        {
            // Twelve fill a block of two rows, and the next block starts seven columns on, leaving
            // one free. Number 14 gets x = (2 + 7) * 2.6 = 23.4 in the lower row.
            models[i].Teleport(new Vector3((i % PerRow + i / (2 * PerRow) * (PerRow + 1)) * Apart, 6.2f + i / PerRow % 2 * Pitch, 0));
        }
        // Rounds up: 12 models need one place, 13 need two.
        var places = new Vector3[(models.Count - 1) / (2 * PerRow) + 1];
        for (var i = 0; i < places.Length; i++) places[i] = eye.Position + new Vector3(i * (PerRow + 1) * Apart, 0, 0);
        eye.Add<ShowTour>().Places = places;
        eye.Add<PeopleShow>();
    }

    protected override void FirstFrame() => StartRoutine(PlayAll());

    private static IEnumerator PlayAll()
    {
        for (var turn = 0; ; turn++)
        {
            foreach (var player in World.FindAll<ClipPlayer>())
            {
                if (player.Thing.Has<StateAnimator>()) continue;
                var clips = new List<ClipState>(player.States);
                // Players with fewer clips start over sooner: on turn 7, one with three clips
                // plays index 1. Each needs at least one clip.
                player.Play(clips[turn % clips.Count].Name, fromStart: true);
            }
            yield return Wait.Seconds(EachClip);
        }
    }
}
