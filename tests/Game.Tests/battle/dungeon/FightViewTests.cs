namespace Game.Tests;

/// <summary>Whoever fights near the hero is in the picture. These are the stages where he was missed most often.</summary>
public sealed class FightViewTests
{
    private const double Most = 8;

    [Theory]
    [InlineData(1006011)]
    [InlineData(1003007)]
    [InlineData(1004005)]
    [InlineData(1008007)]
    public void ThePlayerSeesWhoFightsNearHisHero(int stage) => Assert.InRange(Glances.At(stage).Share, 0, Most);
}
