using World;

namespace Game.Tests;

public sealed class WayInTests
{
    [Fact]
    public void ANewPlayerGetsIntoTheCityWithTheMouseAlone()
    {
        using var world = new WorldHost(WorldContent.FromFolder(ContentFiles.Folder));
        using var game = new HeadlessGame(world.WebAddress, host: static () => new StandInHost(), isFirstStart: true);
        game.UntilText("Welcome to Vesmar");
        game.Click("accept");
        game.UntilText("Play now");
        game.Click("guestLogin");
        game.UntilText("001-Vesmar Harbour");
        game.Click("enterBtn");
        game.Until(static () => Global.isInCityMap);
        Assert.Equal(5, Global.player!.Level);
        Assert.StartsWith("guest", Global.GuideKey);
        Assert.Null(UIManager.Instance.getUI("LoginUI"));
    }
}
