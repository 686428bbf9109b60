using ClientCore;

namespace World.Tests;

/// <summary>Funds and codes, as a client claims them.</summary>
public sealed class GrowthFundTests : IDisposable
{
    private readonly WorldRun run = new();

    public void Dispose() => run.Dispose();

    [Fact]
    public void AFundPaysEachLevelOnceAndIsGoneWhenAllIsPaid()
    {
        var client = run.SignIn();
        var me = run.World.ResidentOf("me");
        (me.State.Player.Gems, me.State.Player.VipLevel, me.State.Player.Level) = (300, 0, 19);
        Assert.Equal(1, Do(client, """{"Action":"reward","Stage":0,"Level":12}"""));
        Assert.Equal(1, Do(client, """{"Action":"buy","Stage":2}"""));
        Assert.Equal(0, Do(client, """{"Action":"buy","Stage":0}"""));
        Assert.Equal(1, Do(client, """{"Action":"buy","Stage":0}"""));
        Assert.Equal(0, Do(client, """{"Action":"reward","Stage":0,"Level":12}"""));
        Assert.Equal(1, Do(client, """{"Action":"reward","Stage":0,"Level":12}"""));
        Assert.Equal(1, Do(client, """{"Action":"reward","Stage":0,"Level":20}"""));
        Assert.Equal(80, me.State.Player.Gems);
        Assert.True(IsListed(client));

        (me.State.Player.Gems, me.State.Player.VipLevel, me.State.Player.Level) = (980, 2, 100);
        Assert.Equal(0, Do(client, """{"Action":"buy","Stage":2}"""));
        foreach (var fund in run.World.Content.Get<List<GrowthFund>>("growth-funds"))
        {
            foreach (var level in fund.Levels.Where(level => fund.Stage > 0 || level.At > 12))
                Assert.Equal(0, Do(client, $$"""{"Action":"reward","Stage":{{fund.Stage}},"Level":{{level.At}}}"""));
        }

        Assert.Equal("{}", run.Ask<S2C_GetActivityInfo>(client, () => client.getActivityInfo(6)).JsonString);
        Assert.False(IsListed(client));
    }

    [Fact]
    public void SomeCodesAreForWhoeverComesFirst()
    {
        var (me, other) = (run.SignIn(), run.SignIn("other"));
        Assert.Equal(ActiveKey.Result.R_KeyInvalid, Use(me, "HARBOR"));
        Assert.Equal(ActiveKey.Result.R_Ok, Use(me, "EARLYBIRD"));
        Assert.Equal(ActiveKey.Result.R_AccountUsed, Use(me, "EARLYBIRD"));
        Assert.Equal(ActiveKey.Result.R_KeyUsed, Use(other, "EARLYBIRD"));
    }

    private bool IsListed(Client client) =>
        run.Ask<S2C_GetActivityList>(client, () => client.getActivityList()).Activities.Exists(static activity => activity.ID == 6);

    private ActiveKey.Result Use(Client client, string code) => run.Ask<S2C_UseActiveKey>(client, () => client.useActiveKey(code)).Result;

    private int Do(Client client, string action) =>
        JsonForm.Parse(run.Ask<S2C_DoActivityAction>(client, () => client.doActivityAction(6, action)).JsonString).At("Error").Int();
}
