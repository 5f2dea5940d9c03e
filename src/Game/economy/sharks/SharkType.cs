/// <summary>
/// The playable sharks. Saves, rewards and settings name them by exactly these names; the number is the place of the
/// shark's record in the catalogue.
/// </summary>
public enum SharkType
{
    none = -1,
    reef, mako, hammerhead, tiger, greatWhite, megalodon,
    horror, ice, robo,
    alien, mosasaur, xeno,
    pyro, box, narwhal,
    moby, ghost, dino, sharkeleon, wereshark, ruroru, vizizader, vudivuzed, kraken, zadirevo,
    hammerheadEvolved, mosasaurEvolved, vizizaderEvolved, tigerEvolved, xenoEvolved, abysvaderEdulved,
}

/// <summary>How a secret shark is shown before it is bought.</summary>
public enum SecretSharkVisibility { invalid, invisible, relic, shark }
