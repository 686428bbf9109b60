/*
 * Lets a headless game and a second, bare client meet in the same world: Ben opens a team, Ann
 * gets his invitation and declines, and Ben hears her answer. Ben's handlers store what arrives in
 * locals, and the local Until turns both clients until a condition holds. The handlers must be
 * attached before he logs in, or an early answer could be missed.
 */
using System.Diagnostics;
using ClientCore;

namespace Game.Tests;

/// <summary>Two players and their world: one calls, the other declines.</summary>
public sealed class FriendsCallTests : WindowTests
{
    private const int Towers = 101;

    [Fact]
    public void WhoeverCallsHearsThatAFriendDeclines()
    {
        game.Ask(static w => Settle(w).State.Player.Level = 40);
        SceneManager.Instance.StartLoadMap(SceneManager.City, MapType.MT_City);
        game.Until(static () => Global.isInCityMap);
        // Takes the second line of the list, split at tabs: field 0 is the server's number for the
        // login, 2 the host and 3 the port.
        var server = game.Fetch("svrlists").Split('\n')[1].Split('\t');
        var code = game.Fetch("loginex?username=Ben&password=secret");
        var ben = new Client(server[2], int.Parse(server[3]));
        var isIn = false;
        var team = 0;
        List<string> heard = [];
        ben.OnLogin += (_, _, _, _) => isIn = true;
        ben.OnFGCreateTeam += (_, index) => team = index;
        ben.OnChat += (_, _, _, _, _, _, _, _, name, _, message) => heard.Add($"{name}: {message}");
        Until(ben.isOk);
        ben.login(code, AuthType.AT_Internal, int.Parse(server[0]), "");
        Until(() => isIn);
        ben.fgCreateTeam(Towers, 0);
        Until(() => team > 0);

        // The invitation is handed straight to Ann's game, with Ben's real team number in it; her
        // refusal travels through the world to Ben.
        game.Hear($$"""S2C_Chat {"Channel":3,"PlayerIndex":42,"Name":"Ben","Message":"1|42:{{Towers}}|{{team}}"}""");
        game.UntilText("Ben invites you to join the Tower Battle.");
        game.Click("cancelBtn");
        Until(() => heard.Contains("Ann: I can't join your team now."));
        ben.close();

        // Both sides must be advanced in turn, or one would wait for the other forever. After 60
        // seconds of real time it fails with what Ben has heard.
        void Until(Func<bool> condition)
        {
            for (var start = Stopwatch.GetTimestamp(); !condition();)
            {
                Assert.True(Stopwatch.GetElapsedTime(start) < TimeSpan.FromSeconds(60), string.Join(" / ", heard));
                ben.update();
                game.Runtime.Advance();
                Thread.Sleep(1);
            }
        }
    }
}
