/*
 * Gathers what a login sends and turns it into a ValueMap. The constructor fills the properties
 * and the nested credentials; game, metaData and the upgrade are set afterwards. GetAsDictionary
 * reads everything at the moment of the call, so a change made later does not reach a map already
 * built. The same request may be altered and sent again, as Example does when it offers two
 * accounts.
 */
namespace ZELKUsersLib;

/// <summary>A login, perhaps with the wish to tie the account to one of a social network.</summary>
public sealed class AuthRequest(string platform, string version, string authMethod, string? socialID, string? accessToken, int expiry,
    string? apiVersion = null, string? originalZelkID = null, string? lastKnownZelkID = null, string? deviceName = null)
{
    public sealed class AuthCredentials
    {
        public string? socialID, accessToken;
        public int expiry;
        public string? upgradeToSocialID, upgradeToSocialPW;

        public void SetUpgradeAccountDetails(string? upgradeToSocialID, string? upgradeToSocialPW) =>
            (this.upgradeToSocialID, this.upgradeToSocialPW) = (upgradeToSocialID, upgradeToSocialPW);
    }

    public string authMethod { get; set; } = authMethod;
    public string platform { get; set; } = platform;
    public string version { get; set; } = version;
    public string? game { get; set; }
    public string? apiVersion { get; set; } = apiVersion;
    public AuthCredentials credentials { get; set; } = new() { socialID = socialID, accessToken = accessToken, expiry = expiry };
    public MetaData? metaData { get; set; }
    public string? upgradeToSocialNetwork { get; set; }

    /// <summary>When the social account exists already, it takes the place of the automatic one.</summary>
    public bool discardAutomaticUser { get; set; }

    public string? originalZelkID { get; set; } = originalZelkID;
    public string? lastKnownZelkID { get; set; } = lastKnownZelkID;
    public string? deviceName { get; set; } = deviceName;

    /// <summary>
    /// The upgrade is split over two places: the network and the flag stay on the request, while
    /// the ID and password go into credentials and so travel inside its JSON text.
    /// </summary>
    public void SetUpgradeToSocial(string? socialNetwork, string? upgradeToSocialID, string? upgradeToSocialPW, bool discardAutomaticUser)
    {
        (upgradeToSocialNetwork, this.discardAutomaticUser) = (socialNetwork, discardAutomaticUser);
        credentials.SetUpgradeAccountDetails(upgradeToSocialID, upgradeToSocialPW);
    }

    /// <summary>
    /// Empties the network name alone. The ID and password in credentials and the discard flag keep
    /// their values and are still written.
    /// </summary>
    public void ClearUpgradeToSocial() => upgradeToSocialNetwork = "";

    /// <summary>
    /// The keys come from nameof, so renaming a property renames the key that is sent. A null
    /// property stays in the map as null, but a null text within credentials becomes "", because
    /// RecordJson writes it so.
    /// </summary>
    public ValueMap GetAsDictionary()
    {
        var fields = new ValueMap
        {
            [nameof(authMethod)] = authMethod,
            [nameof(platform)] = platform,
            [nameof(version)] = version,
            [nameof(game)] = game,
            [nameof(apiVersion)] = apiVersion,
            [nameof(upgradeToSocialNetwork)] = upgradeToSocialNetwork,
            [nameof(discardAutomaticUser)] = discardAutomaticUser,
            [nameof(originalZelkID)] = originalZelkID,
            [nameof(lastKnownZelkID)] = lastKnownZelkID,
            [nameof(deviceName)] = deviceName,
            [nameof(credentials)] = RecordJson.Write(credentials),
        };
        // Without this test a null would be sent as "", which is what RecordJson.Write gives for
        // it. The record is written by its runtime type, so the fields of a class derived from
        // MetaData are included.
        if (metaData != null) fields[nameof(metaData)] = RecordJson.Write(metaData);
        return fields;
    }
}
