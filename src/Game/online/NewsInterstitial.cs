/// <summary>A page of news. Not available yet, beyond what reports read.</summary>
public partial class NewsInterstitial
{
    public string interstitialKey = "", zone = "";
}
