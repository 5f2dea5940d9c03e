/*
 * Builds a board of buttons for listening to sounds. Build makes the camera, the ears and the
 * sound player, then groups the sound table by family and gives each group a button in a grid. A
 * family's button plays through the SoundPlayer, whereas the clips button plays the bare clip from
 * its own source. Both write what they play into one shared label.
 */
using System.Linq;
using SharkTide.Content.sound;

namespace SharkTide.Shows;

/// <summary>
/// A button for each family of effects, and one for the clips: every click plays its next member. The slider takes the ears under water.
/// </summary>
public static class SoundShow
{
    private const int Columns = 10;
    /// <summary>
    /// With the gap, a step is 188 across and 96 down; ten columns from -846 end at 846, so the
    /// grid is centred.
    /// </summary>
    private static readonly Vector2 cell = new(178, 84), gap = new(10, 12);

    [Scene("SoundShow")]
    public static void Build()
    {
        var eye = new Thing("Camera") { Tag = "MainCamera" };
        eye.Add<Camera>().Background = Colour.Hex("1B6E9C");
        eye.Add<SoundListener>();
        var sounds = Templates.Make<SoundPlayer>("Prefabs/Managers/SoundPlayer")!;
        var canvas = Ui.Canvas("Show");
        var name = Ui.Label(canvas, "鲨潮", 44, new Vector2(-560, 480), new Vector2(700, 70), Texts.Headline);
        Ui.Slider(canvas, 0, 1, 0, new Vector2(230, 480), 360, depth => Sounds.Submerged = depth);
        Ui.Button(canvas, "silence", Skin.Danger, new Vector2(700, 480), new Vector2(300, 84), () => Silence());
        AddClips(canvas, new Vector2(-100, 480), name);

        // OfType also drops null entries. Sorting by key keeps the buttons in alphabetical places
        // whatever the table's order.
        var families = SoundTable.Load().OfType<SoundPlayer.SoundInfo>().GroupBy(info => info.Family).OrderBy(family => family.Key).ToList();
        for (var i = 0; i < families.Count; i++)
        {
            // Button 13 is in column 3 of row 1: x = -846 + 3 * 188 = -282, y = 380 - 96 = 284.
            var at = new Vector2(-846 + i % Columns * (cell.X + gap.X), 380 - i / Columns * (cell.Y + gap.Y));
            AddFamily(canvas, sounds, families[i].ToArray(), families[i].Key, at, name);
        }
    }

    private static void AddFamily(Thing canvas, SoundPlayer sounds, SoundPlayer.SoundInfo[] members, string family, Vector2 at, Label name)
    {
        // Captured by the button's lambda, so each family keeps its own count between clicks and
        // starts again after its last member.
        var next = 0;
        // One source for each family: a click cuts off the family's last sound but leaves other
        // families playing.
        var source = new Thing(family).Add<SoundSource>();
        source.IsFlat = true;
        // The first member alone decides the look: a looping one gives the whole family the other
        // skin.
        Ui.Button(canvas, family, members[0].m_loop ? Skin.Buy : Skin.Back, at, cell, () =>
        {
            var info = members[next++ % members.Length];
            name.Text = info.m_audioClip!.Name;
            source.Stop();
            // The clip's name must be spelled exactly like a member of Sfx, or Enum.Parse throws.
            sounds.PlaySoundEffectFromSource(Enum.Parse<Sfx>(info.m_audioClip.Name), source);
        });
    }

    /// <summary>From the end of their file, where the newest stands.</summary>
    private static void AddClips(Thing canvas, Vector2 at, Label name)
    {
        var clips = SoundTable.ClipNames.Reverse().ToArray();
        var next = 0;
        var source = new Thing("clips").Add<SoundSource>();
        source.IsFlat = true;
        Ui.Button(canvas, "clips", Skin.Back, at, cell, () =>
        {
            name.Text = clips[next++ % clips.Length];
            source.Stop();
            // The clip is looked up by name and played directly, so it needs no member of Sfx.
            source.Clip = SoundTable.Clip(name.Text);
            source.Play();
        });
    }

    /// <summary>
    /// Reaches the sources of all buttons, which matters for loops that don't end by themselves.
    /// </summary>
    private static void Silence() { foreach (var source in World.FindAll<SoundSource>()) source.Stop(); }
}
