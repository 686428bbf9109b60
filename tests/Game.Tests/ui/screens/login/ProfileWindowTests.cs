/*
 * Checks the VIP progress and the VIP badges in the player's window. Open sets the global player
 * first and then opens the window, as the badges must be right without any answer from a server.
 */
using ClientCore;

namespace Game.Tests;

/// <summary>What the player's own window says of them.</summary>
public sealed class ProfileWindowTests : IDisposable
{
    /// <summary>
    /// Each Experience is the total at which a level ends, and -1 marks the last one. So 59 reads
    /// "59/60", 60 already counts towards 300, and 980 reads "Max".
    /// </summary>
    private static readonly List<VipInfo> levels =
    [
        new() { Experience = 60, NextVipLevel = 1 }, new() { Experience = 300, NextVipLevel = 2 }, new() { Experience = 980, NextVipLevel = -1 },
    ];

    private readonly GameStage stage = new();

    public void Dispose() => stage.Dispose();

    [Theory]
    [InlineData(0, "0/60")]
    [InlineData(59, "59/60")]
    [InlineData(60, "60/300")]
    [InlineData(979, "979/980")]
    [InlineData(980, "Max")]
    public void TheBarLeadsToTheNextVipLevel(int bought, string words)
    {
        Open(new Player { GemsPurchased = bought }).OnGetAllVipInfo(0, levels);
        Assert.Contains(words, stage.Texts);
    }

    [Theory]
    [InlineData(7, "kit/vip-7", "kit/vip-7")]
    [InlineData(12, "kit/vip-1 kit/vip-2", "kit/vip-1 kit/vip-2")]
    public void TheVipLevelIsThereAtOnce(int level, string big, string small)
    {
        var window = Open(new Player { VipLevel = level });
        // Each digit is a picture of its own, so 12 is the picture for 1 followed by that for 2.
        Assert.Equal([big, small], new[] { "digits", "badge" }.Select(badge => string.Join(' ', window.Object.Find(badge)!.GetInChildren<Engine.Image>()
            .Select(static i => i.Picture?.Path).Where(static p => p?.StartsWith("kit/vip-", StringComparison.Ordinal) == true))));
    }

    private UGUI_SystemUI Open(Player player)
    {
        Global.player = player;
        return stage.Open<UGUI_SystemUI>("SystemUI");
    }
}
