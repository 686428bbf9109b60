namespace Content.Tests;

public sealed class BattleFileTests : IDisposable
{
    private readonly ContentFolder content = new();

    public void Dispose() => content.Dispose();

    [Fact]
    public void MistakesInAnimatorsAndEffectsFailTheBuild()
    {
        content["animators/unit.graph"] = """
            graph unit
              state stand
                to run
            """;
        content["animators/Axe.timeline"] = """
            timeline Axe like=unit
            timeline Doom like=Axe
              clip stand
                at end
            """;
        content["effects/fight.txt"] = """
            effect hit
              spark
            effect glow
              glow
            effect glow
              glow
            """;

        Assert.Equal(
            [
                "animators/Axe.timeline(1): error: there is no timeline \"unit\" for this one to stand on",
                "animators/unit.graph(3): error: there is no state \"run\"",
                "effects/fight.txt(2): error: an effect has no part \"spark\"",
                "effects/fight.txt(5): error: there are two effects \"glow\"",
            ],
            content.Build());
    }
}
