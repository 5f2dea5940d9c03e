/*
 * Plays what is heard when the shark kills something, at the shark's position. PlayKillSounds asks
 * SoundOf for the victim's own sound, takes sfx_Illegal to mean silence, and adds a bone crunch
 * for the human species.
 */
using TypeID = TypeAttributes.TypeID;

public sealed partial class KillAccumulator
{
    private static void PlayKillSounds(ZELK.Player shark, TypeAttributes victim)
    {
        // Leaving here skips the crunch as well as the victim's own sound.
        if (victim.ID == TypeID.jetSki) return;
        var sound = SoundOf(victim.ID, shark.isRobo);
        if (sound != Sfx.sfx_Illegal) App.soundPlayer.PlaySoundEffectAtPos(sound, shark.position);
        // This test does not depend on SoundOf: a human whose type has no sound of its own still
        // crunches, and one that has a scream gets both.
        if (victim.OwnsToSpecie(TypeAttributes.Species.human))
        {
            App.soundPlayer.PlaySoundEffectAtPos(Sfx.sfx_BoneCrunch1, shark.position);
        }
    }

    /// <summary>
    /// A mine is heard only when a robo shark eats it. Types without an arm of their own fall to
    /// the last one, which sounds for collectables and is silent otherwise.
    /// </summary>
    private static Sfx SoundOf(TypeID type, bool isRobo) => type switch
    {
        TypeID.mine or TypeID.space_mine => isRobo ? Sfx.sfx_RoboEatsMine : Sfx.sfx_Illegal,
        TypeID.pelican => Sfx.sfx_pelican_eatten_1,
        TypeID.swimmerFemale => Sfx.sfx_FemaleScream1,
        TypeID.turtle or TypeID.crabNormal => Sfx.sfx_crabmedium_crunch,
        TypeID.diverKnife or TypeID.diverSpearGun => Sfx.sfx_DiverUnderwaterScream1,
        TypeID.swimmerMale => Sfx.sfx_MaleScream1,
        TypeID.beachFemale => Sfx.sfx_beachbystander_female_aarrgh,
        TypeID.beachMale or TypeID.fishermanRegular or TypeID.fishermanCaptain or TypeID.rocketSanta or TypeID.sharkFinningMan =>
            Sfx.sfx_beachbystander_male_aarrgh,
        TypeID.easterEgg => Sfx.sfx_CollectHiddenObject,
        TypeID.sub => Sfx.sfx_explosion,
        TypeID.crabSmall => Sfx.sfx_crabsmall_crunch2,
        TypeID.tubeMan => Sfx.sfx_boatpop_manscream,
        TypeID.sharkCageMan => Sfx.sfx_UnderwaterMaleScream1,
        TypeID.sharkCageWoman => Sfx.sfx_UnderwaterFemaleScream1,
        TypeID.rareBird => Sfx.sfx_RareBirdDie,
        TypeID.sharkMan => Sfx.sfx_SharkManDie,
        _ => TypeAttributes.IsCollectable(type) ? Sfx.sfx_CollectHiddenObject : Sfx.sfx_Illegal,
    };
}
