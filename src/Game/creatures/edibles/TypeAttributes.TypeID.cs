public partial class TypeAttributes
{
    /// <summary>What a thing of the sea is. Saves, missions and the museum go by names and numbers, so new ones come last.</summary>
    public enum TypeID
    {
        /// <summary>
        /// The numbers are implicit, counting up from 0, so removing or moving a name shifts each
        /// one behind it. Edible reads 0 as not set yet and then asks its TypeAttributes.
        /// </summary>
        unassigned, angler, barracuda, fishingBoat, gulper, jellyfish1, jellyfish2, jellyfish3, megaMine,
        megaMineDebris, mine, mineDebris, pelican, playerSharkGreatWhite, playerSharkReef, sailfish, sardine,
        stingray, stingrayCorpse, swimmerFemale, toxicBarrel, tropical, turtle, lionfish, diverKnife, diverSpearGun,
        /// <summary>
        /// The fifteen collectable items must stay side by side and in order, because
        /// EdibleVisualiser subtracts collectableItem1 to get an array index: 33 becomes 0, and
        /// collectableItem15, which is 47, becomes 14.
        /// </summary>
        tuna, swimmerMale, beachFemale, beachMale, volcano, oilJet, oilCloud, collectableItem1, collectableItem2,
        collectableItem3, collectableItem4, collectableItem5, collectableItem6, collectableItem7, collectableItem8,
        collectableItem9, collectableItem10, collectableItem11, collectableItem12, collectableItem13,
        collectableItem14, collectableItem15, sub, enemySharkReef, enemySharkHammerhead, fishermanRegular,
        /// <summary>
        /// The enemyShark names are scattered over the list, so a range check on the numbers cannot
        /// pick them out.
        /// </summary>
        fishermanCaptain, jetSki, pimboBass, blobfish, gemfish, treasureChest, crabSmall, crabNormal, crabGiant,
        /// <summary>
        /// EdibleVisualiser displays missionShell too, though it lies outside the collectable run
        /// and so has no entry in the offset and scale arrays.
        /// </summary>
        tubeMan, enemySharkGreatWhite, torpedo, spear, missionShell, flyingFish, pufferFish, rewardFish, harpoonBoat,
        sharkFinningBoat, harpoonMan, paraglider, easterEgg, pumpkin, rocketSanta, christmasPudding, baubleMine,
        baubleMineDebris, christmasBauble, enemySharkMegalodon, bottle, crate, helicopter, depthCharge, robomissile,
        sharkFinningMan, sharkCageBoat, sharkCageMan, sharkCageSmall, babySeal, sharkCageWoman, sharkCageLarge,
        ultraMine, ultraMineDebris, rareBird, sharkMan, dezaOfSummer, crabGiantBlack, enemySharkAlien, turkeyFish,
        Elf, Penguin, Snowman, XmasDeco, Inuit, IceCream, SharkStatuePiece, bullet, skyMoon, biPlane, enemyRoboShark,
        /// <summary>
        /// The three alienUnused names hold their numbers like any other: without them alienPelican
        /// and all that follows would move down by three.
        /// </summary>
        enemyRoboMissile, weatherBalloon, enemyJetShark, enemyMosasaurus, alienFish, alienSharkReef, alienUnused1,
        alienUnused2, alienUnused3, alienPelican, alienCargo, alienCruiser, alienFighter, alienPlatform,
        alienSatellite, alienDrone, alienMiniSub, alienSub, alienAsteroid, alienEnemySharkXeno, space_mine,
        space_mine_debris, alien_building, xmasPresent, star, envelope, loveHeart, goldPot, pinata, clownFish,
        meteor, scroll, enemySharkHorror, enemySharkPyro, archeryTarget, enemySharkIce, kel30, plungerEdible,
        enemySharkMobyDick, mahimahi, electricEel, cocktailCoco, cocktailCaipirinha, cocktailPineapple, SealMum,
        tikiBar, vudizFemale, vudizMale, surfer, crooner, goldSpell, XmasBellDeco, XmasSharkDeco, XmasStarDeco,
        XmasRedBallDeco, XmasCandyStickDeco, XmasGinermanDeco, ThiefElf, plasticBottle, leprechaun, cod, eyefish,
        titanicBoat, titanicBoatPassenger, titanicShipwreckedMale, titanicShipwreckedFemale, titanicCaptain,
        enemySharkDino, loversBoard, enemySharkZombie, santaBazookaProjectile, SnowmanBody, SnowmanNose, SnowmanHat,
        SnowmanScarf, SnowmanArms, crabby, giftopus, giftopusInk, enemySharkRuroru, main_building,
        /// <summary>
        /// From sharkInvaderReef to sharkInvaderZadirevo the invaders form one unbroken run.
        /// </summary>
        enemySharkVizizader, enemySharkVudivuzed, enemySharkKraken, sharkInvaderReef, sharkInvaderMako,
        sharkInvaderHammerhead, sharkInvaderTiger, sharkInvaderGreatWhite, sharkInvaderMegalodon, sharkInvaderAlien,
        sharkInvaderMosasaur, sharkInvaderXeno, sharkInvaderMoby, sharkInvaderDino, sharkInvaderRuroru,
        sharkInvaderVizizader, sharkInvaderVudivuzed, sharkInvaderKraken, sharkInvaderZadirevo, enemySharkZadirevo,
        /// <summary>
        /// Far outside the collectable run, so EdibleVisualiser gives liveEventCollectable a fixed
        /// scale of 0.5 and spins it about Y instead of Z.
        /// </summary>
        ghostSharkAbility, QZMMooncake, QZMHeartNationalDay, QZMEnemySharkZombie, liveEventCollectable, rez_bottle,
        rez_can, rez_tall_can, rez_cup, rez_bag, rez_garrafa, rez_rings, rez_soda, rez_jellyfish, rez_toxicBarrel,
        /// <summary>
        /// Being last, numIDs equals the count of names before it, unassigned included. A new name
        /// belongs directly in front of it, which raises it by one, so its value is no lasting
        /// number to store.
        /// </summary>
        rez_trashBoss, rez_spillMonster, numIDs,
    }
}
