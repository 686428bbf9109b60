using ClientCore;

namespace World.Tests;

/// <summary>Funds and codes, as a client claims them.</summary>
public sealed class GrowthFundTests : EventTests
{
    private const int Funds = 6;

    [Fact]
    public void AFundPaysEachLevelOnceAndIsGoneWhenAllIsPaid()
    {
        (me.State.Player.Gems, me.State.Player.VipLevel, me.State.Player.Level) = (300, 0, 19);
        Assert.Equal(1, Do("""{"Action":"reward","Stage":0,"Level":12}"""));
        Assert.Equal(1, Do("""{"Action":"buy","Stage":2}"""));
        Assert.Equal(0, Do("""{"Action":"buy","Stage":0}"""));
        Assert.Equal(1, Do("""{"Action":"buy","Stage":0}"""));
        Assert.Equal(0, Do("""{"Action":"reward","Stage":0,"Level":12}"""));
        Assert.Equal(1, Do("""{"Action":"reward","Stage":0,"Level":12}"""));
        Assert.Equal(1, Do("""{"Action":"reward","Stage":0,"Level":20}"""));
        Assert.Equal(80, me.State.Player.Gems);
        Assert.True(IsListed(Funds));

        (me.State.Player.Gems, me.State.Player.VipLevel, me.State.Player.Level) = (980, 2, 100);
        Assert.Equal(0, Do("""{"Action":"buy","Stage":2}"""));
        foreach (var fund in run.World.Content.Get<List<GrowthFund>>("growth-funds"))
        {
            foreach (var level in fund.Levels.Where(level => fund.Stage > 0 || level.At > 12))
                Assert.Equal(0, Do($$"""{"Action":"reward","Stage":{{fund.Stage}},"Level":{{level.At}}}"""));
        }

        Assert.Equal("{}", Look(Funds).GetRawText());
        Assert.False(IsListed(Funds));
    }

    [Fact]
    public void SomeCodesAreForWhoeverComesFirst()
    {
        var other = run.SignIn("other");
        Assert.Equal(ActiveKey.Result.R_KeyInvalid, Use(client, "HARBOR"));
        Assert.Equal(ActiveKey.Result.R_Ok, Use(client, "EARLYBIRD"));
        Assert.Equal(ActiveKey.Result.R_AccountUsed, Use(client, "EARLYBIRD"));
        Assert.Equal(ActiveKey.Result.R_KeyUsed, Use(other, "EARLYBIRD"));
        Assert.Equal(ActiveKey.Result.R_Ok, Use(client, "FERRYMAN"));
        Assert.Contains(me.State.Mails, static letter => letter.Body.Contains("You have read the news", StringComparison.Ordinal) && letter.Rewards.Count == 2);
    }

    private ActiveKey.Result Use(Client who, string code) => run.Ask<S2C_UseActiveKey>(who, () => who.useActiveKey(code)).Result;

    private int Do(string action) => Do(Funds, action).At("Error").Int();
}
