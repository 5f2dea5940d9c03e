/// <summary>The picture and the name with which a new account begins.</summary>
public sealed class GenericGamePlayerMetaData(string profileImage, string alias) : MetaData
{
    public string profileImage = profileImage, alias = alias;
}
