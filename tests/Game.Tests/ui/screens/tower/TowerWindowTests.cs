/*
 * Checks what the window of the endless tower says and asks for in different states of a climb.
 * The constructor signs in and opens the window, Tell plays the server's report on the climb, and
 * the tests then press buttons and add further answers. The window is the same throughout a test,
 * so a second report has to update what the first one has shown.
 */
using ClientCore;
using Engine;

namespace Game.Tests;

/// <summary>The window of the endless tower, where the test is the game server.</summary>
public sealed class TowerWindowTests : IDisposable
{
    private readonly SessionStage game = new();

    public TowerWindowTests()
    {
        game.AddTestWindows("DungeonArrayUI");
        game.SignIn();
        Global.player = new Player { Name = "Ann", Level = 20 };
        game.Open<UGUI_EndlessTowerUI>("EndlessTowerUI");
    }

    private static UGUI_EndlessTowerUI Window => UIManager.Instance.getUI<UGUI_EndlessTowerUI>("EndlessTowerUI")!;

    public void Dispose() => game.Dispose();

    [Fact]
    public void WhoHasNoAttemptLeftIsOfferedOne()
    {
        Tell(attempts: 0);
        // The offer comes with the result E_EndlessTowerMsg. Two of three purchases are left, so
        // the question must say that 3 - 2 = 1 is used.
        game.Receive(new S2C_BuyEndlessTowerChallengeNum { Result = SysError.E_EndlessTowerMsg, Price = 80, Num = 2, MaxNum = 3 });
        Assert.Equal(("Reset", "80"), (Window.mFightBtnText.Text, Window.mChallengeBuyCost.Text));
        game.Click("fight");
        Assert.Contains("(Used <color=#af0c00>1/3</color>)", Message.Instance.Shown!.Box.szContent);
        game.Click("okBtn");
        game.UntilAsked<C2S_BuyEndlessTowerChallengeNum>();
        // E_Ok confirms the purchase: the button changes back to "Challenge", and the next press
        // leads on to the choice of the team.
        game.Receive(new S2C_BuyEndlessTowerChallengeNum { Result = SysError.E_Ok, Price = 160, Num = 1, MaxNum = 3 });
        Assert.Equal(("Challenge", "1 Challenge remaining"), (Window.mFightBtnText.Text, Window.mLastChallengeNum.Text));
        game.Click("fight");
        game.UntilOpen("DungeonArrayUI");
    }

    [Fact]
    public void AClimbThatWasLeftGoesOnWhereItStood()
    {
        // The second report raises the record from 30 to 31. The flag at 30 must be gone
        // afterwards, so the list below has just 31 and 90.
        Tell(attempts: 0, floor: 4, highest: 30);
        Tell(attempts: 0, floor: 4, highest: 31);
        // Stage 4 is complete, so the climb goes on at 5, even with no attempts left. Ben at 90 is
        // ahead, while Cleo on the player's own stage doesn't push the rank below 2.
        Assert.Equal(("Your climb goes on at Stage 5.", "Challenge", " No.2"), (Window.mNextStage.Text, Window.mFightBtnText.Text, Window.textSelfRanking.Text));
        Assert.Equal([31, 90], Window.Object.GetInChildren<UGUI_EndlessTowerFloorFlag>().Select(static flag => flag.Floor).Where(static floor => floor > 0));
        game.Receive(new S2C_BuyEndlessTowerChallengeNum { Result = SysError.E_EndlessTowerMsg, Price = 80, Num = 2, MaxNum = 3 });
        game.Click("leave");
        game.UntilText("Today, it costs 80 Diamonds.");
        game.Click("okBtn");
        game.UntilAsked<C2S_LeaveEndlessTower>();
    }

    [Fact]
    public void AFriendsHeadTellsTheNameUntilItIsPressedAgain()
    {
        Tell(attempts: 3, highest: 89);
        Press(90);
        Assert.Contains("Ben", game.Texts);
        // A press on another flag leaves Ben's name open, so the second press on 90 is the one
        // that hides it.
        Press(89);
        Press(90);
        Assert.DoesNotContain("Ben", game.Texts);
        Assert.Contains("You", game.Texts);

        // Finds the flag of a floor and clicks its middle in canvas coordinates, after half a
        // second in which the flags can take their places.
        void Press(int floor)
        {
            game.Runtime.Advance(0.5);
            var flag = Window.Object.GetInChildren<UGUI_EndlessTowerFloorFlag>().Single(flag => flag.Floor == floor).Get<Rect>()!;
            var middle = flag.PointToCanvas(flag.Area.Center);
            game.Click(middle.X, middle.Y);
        }
    }

    [Fact]
    public void HeroesWhoHaveGrownCountWhenTheyAreToldOfAfterTheTeam()
    {
        // The team names card 11 before its BattlePoint is known, so the sum has to be worked out
        // again when the cards arrive.
        game.Receive(new S2C_GetMainTeam { Infos = [new() { SlotIndex = 0, CardIndex = 11 }] });
        game.Receive(new S2C_GetCards { Cards = [new Card { Index = 11, BattlePoint = 1234 }] });
        game.Receive(new S2C_GetCards());
        game.UntilText("Team Vemt: 1,234");
    }

    /// <summary>
    /// A floor above 0 stands for a climb that was begun and whose current stage is complete. Cleo
    /// shares the player's highest stage, while Ben stays at 90.
    /// </summary>
    private void Tell(int attempts, int floor = 0, int highest = 0) => game.Receive(new S2C_GetEndlessTowerInfo
    {
        Info =
        {
            IsStart = floor > 0, CurrentStage = floor, IsCompleteCurStage = floor > 0, HighestStage = highest, MaxStage = 140, DayLastChallengeNum = attempts,
            FriendsFloor = [new() { Floor = 90, Name = "Ben" }, new() { Floor = highest, Name = "Cleo" }],
        },
    });
}
