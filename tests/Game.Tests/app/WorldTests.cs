using World;

namespace Game.Tests;

public sealed class WorldTests
{
    [Fact]
    public void APlayerWalksFromTheFirstSceneIntoTheWorld()
    {
        using var world = new WorldHost(WorldContent.FromFolder(ContentFiles.Folder));
        using var game = new HeadlessGame(world);
        game.AddTestWindows("LoginUI");
        game.Enter("Ann");
        Assert.Equal(("Ann", 5), (Global.player!.Name, Global.player.Level));
        Assert.Equal(5, SystemsOnOff.Instance.PlayerLevelOnEnterGame);
        Assert.Contains(ClientCore.GameFeature.GF_Ranking, Global.features);
    }

    [Fact]
    public async Task HoursOfAWorldThatOthersJoinNameTheirZone()
    {
        using var world = new WorldHost(WorldContent.FromFolder(ContentFiles.Folder));
        Assert.NotEqual("", await world.Ask(static w => w.Clock.ZoneName));
    }
}
