namespace SharkTide.Outside.phone;

/// <summary>The make-believe applications of this profile, and the store that installs them. At first there are none.</summary>
[Plugin("system.links")]
public sealed class InstalledApps
{
    private readonly StateFile<List<string>> installed = new("apps.json");

    public bool Has(string package) => installed.Value.Contains(package);

    public void Install(string package)
    {
        if (Has(package)) return;
        installed.Value.Add(package);
        installed.Save();
    }

    /// <summary>False when it is not installed.</summary>
    public bool Launch(string package)
    {
        if (Has(package)) Notice.Show("已打开另一款游戏", "它只存在于模拟之中，这里不会启动任何程序。");
        return Has(package);
    }

    /// <summary>Offers to install what a store's link names behind its "="; false for any other address.</summary>
    public bool openStore(string link)
    {
        if (link.Split('=', 2) is not [_, { Length: > 0 } package]) return false;
        Sheet.Show("应用商店", "要安装这款游戏吗？\n这只是模拟，不会下载任何内容。",
            new Choice("模拟安装", () => Install(package)), Choice.WayOut("取消"));
        return true;
    }

    public void showNoPage() => Notice.Show("没有可打开的网页", "这个版本在本机运行，没有设置这个链接。");
}
