/*
 * Checks growth funds, gift codes and invitation codes through the requests that a client sends.
 * The private Do narrows the inherited one to the funds and returns its Error, where 0 means done
 * and 1 refused; Use does the same for gift codes. The steps of a test build on each other, since
 * what was bought, claimed or entered stays so.
 */
using ClientCore;

namespace World.Tests;

/// <summary>Funds and codes, as a client claims them.</summary>
public sealed class GrowthFundTests : EventTests
{
    private const int Funds = 6;
    private const int Inviting = 48;

    [Fact]
    public void AFundPaysEachLevelOnceAndIsGoneWhenAllIsPaid()
    {
        (me.State.Player.Gems, me.State.Player.VipLevel, me.State.Player.Level) = (300, 0, 12);
        // Level 12 is reached, but the fund has not been bought yet.
        Assert.Equal(1, Do("""{"Action":"reward","Stage":0,"Level":12}"""));
        Assert.Equal(1, Do("""{"Action":"buy","Stage":2}"""));
        Assert.Equal(0, Do("""{"Action":"buy","Stage":0}"""));
        Assert.Equal(1, Do("""{"Action":"buy","Stage":0}"""));
        Assert.Equal(0, Do("""{"Action":"reward","Stage":0,"Level":12}"""));
        Assert.Equal(1, Do("""{"Action":"reward","Stage":0,"Level":12}"""));
        Assert.Equal(1, Do("""{"Action":"reward","Stage":0,"Level":20}"""));
        // Buying and the one reward together leave 80 of 300 gems, so the refused tries in between
        // cost and paid nothing.
        Assert.Equal(80, me.State.Player.Gems);
        Assert.True(IsListed(Funds));

        (me.State.Player.Gems, me.State.Player.VipLevel, me.State.Player.Level) = (980, 1, 100);
        // The gems are the same as in the purchase that succeeds below, so it is the VIP level of
        // 1 that stands in the way.
        Assert.Equal(1, Do("""{"Action":"buy","Stage":2}"""));
        me.State.Player.VipLevel = 2;
        Assert.Equal(0, Do("""{"Action":"buy","Stage":2}"""));
        foreach (var fund in run.World.Content.Get<List<GrowthFund>>("growth-funds"))
        {
            // Level 12 of the first fund was paid above and would be refused now. The player is at
            // level 100, so the rest can be claimed.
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
        // The same account is told that it has used the code; another account is told that the
        // code itself is used up.
        Assert.Equal(ActiveKey.Result.R_AccountUsed, Use(client, "EARLYBIRD"));
        Assert.Equal(ActiveKey.Result.R_KeyUsed, Use(other, "EARLYBIRD"));
        Assert.Equal(ActiveKey.Result.R_Ok, Use(client, "FERRYMAN"));
        Assert.Contains(me.State.Mails, static letter => letter.Body.Contains("You have read the news", StringComparison.Ordinal) && letter.Rewards.Count == 2);
    }

    [Fact]
    public void WhoeverWasBroughtHereThanksOneFriendForIt()
    {
        var guest = run.SignIn("guest");
        // The code that a player hands on is made of the last eight characters of the UUID.
        var code = me.State.Player.UUID[^8..].ToLowerInvariant();
        // One's own code is invalid, a friend's is accepted once, and a second entry is refused.
        Assert.Equal([SysError.E_InvalidCode, SysError.E_Ok, SysError.E_Used], new[] { client, guest, guest }.Select(Enter));
        Assert.Single(run.World.ResidentOf("guest").State.Mails, static letter => letter.Head == "Welcome from a friend" && letter.Rewards.Count == 2);
        // One guest has come, so the reward for one is paid, shown by the empty refusal, and that
        // for two is not.
        Assert.Equal(["", "More of your friends have to come for this."], new[] { 1, 2 }.Select(guests => Refusal(Inviting, $$"""{"Num":{{guests}}}""")));

        SysError Enter(Client who) => run.Ask<S2C_UseInviteCode>(who, () => who.Send(new C2S_UseInviteCode { Code = code })).Result;
    }

    private ActiveKey.Result Use(Client who, string code) => run.Ask<S2C_UseActiveKey>(who, () => who.useActiveKey(code)).Result;

    private int Do(string action) => Do(Funds, action).At("Error").Int();
}
