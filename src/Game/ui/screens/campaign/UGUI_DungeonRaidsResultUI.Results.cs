/*
 * Handles the answers to the runs of a sweep, one handler for each kind. A success adds a row, and
 * AddRow reports it to the series so that the next run can follow; an error ends the series
 * through End or EndForGems. Plunder runs also collect their rewards, and after the last one
 * CloseSoon shows the sum and closes the window.
 */
using ClientCore;
using Engine;
using static ClientCore.DungeonRaids.Result;
using static ClientCore.SysError;

namespace Game;

// What the server says to each run.
public partial class UGUI_DungeonRaidsResultUI
{
    /// <summary>
    /// Results not listed here give an empty text.
    /// </summary>
    private static readonly Dictionary<SysError, string> reasons = new()
    {
        [E_NoEnoughPillagePoint] = "Not enough attempts.",
        [E_NoEnoughLevel] = "Level Restriction",
        [E_InvalidCard] = "Card error",
        [E_InvalidTarget] = "Sweep target error",
        [E_ForbiddenTime] = "Plunder time has not started.",
        [E_NotRobot] = "The sweep target is not a robot!",
        [E_Unknown] = "Failed to sweep!",
    };

    [Hears]
    public void onRaidsDungeon(DungeonRaids.Info info)
    {
        switch (info.Result)
        {
            // A success without a settlement goes to the default case and is told as an unknown
            // error.
            case R_Ok when info.Settlement is { } run:
                // Read before AddRow, which raises the count.
                var isFirst = mGetInfoCount == 0;
                // AddRow runs before the count is passed on, so the first row gets number 1.
                AddRow(mInfoTemplate, mInfosGrid).Attach(run, mGetInfoCount);
                ShowHeroes(run.CardExpInfo, isFirst);
                break;
            case R_NoGems:
                EndForGems();
                break;
            default:
                End(info.Result switch
                {
                    R_Not3Star => "Obtain 3 Stars to sweep.",
                    R_NoVitality => "Not enough Stamina.",
                    R_Colddown => "Cooling down…",
                    R_NoChallengeNum => "Not enough attempts.",
                    R_NoItem => "No Sweep Tickets!",
                    _ => "Unknown error",
                });
                break;
        }
    }

    [Hears(nameof(Client.OnQuickPillageRobot))]
    private void onquickpillagerobot(SysError result, List<Reward> rewards)
    {
        if (result == E_NoEnoughGems)
        {
            EndForGems();
            return;
        }

        if (result != E_Ok)
        {
            End(reasons.GetValueOrDefault(result, ""));
            return;
        }

        AddPlunder(rewards);
        plundered.AddRange(rewards);
        var isFound = RobManager.Instance.checkIfResultContainsJewelFarg(rewards);
        if (isFound)
        {
            // Keeps the close button dead until CloseSoon closes the window.
            needLockBackBtnWhenAchiveJewelFarg = true;
            sweeps.End();
            Message.Instance.sendNotice("Obtain Shards");
        }

        if (sweeps.Left > 0)
            return;
        // After a find the hunt itself is told to close; otherwise fresh targets are fetched for
        // it.
        if (!isFound)
            AskForTargets();
        else if (UIManager.Instance.getUI("HuntingUI") is { } hunt)
            hunt.Object.Send("onClickCloseHunting");
        Run(CloseSoon());
    }

    [Hears]
    private void onArenaRaids(SysError result, List<Reward> rewards)
    {
        if (result == E_Ok)
        {
            AddPlunder(rewards);
            return;
        }

        // An arena error also closes the window at once, unlike the other kinds.
        End(result == E_NoEnoughVipLevel ? "VIP Level is not high enough." : $"{result}");
        Leave();
    }

    private void AddPlunder(List<Reward> rewards)
    {
        // Switched on first, since OnFrame scrolls the list of whichever page is on.
        mMineRaidPage.SetActive(true);
        AddRow(mMineRaidsElement, mMineInfoGrid).mineRaidsAttach(rewards, mGetInfoCount);
    }

    /// <summary>The list is gone before anybody has read it, so all that it has brought is told once more.</summary>
    private IEnumerator<Wait?> CloseSoon()
    {
        yield return Wait.Seconds(1);
        if (plundered.Count > 0)
            Message.Instance.SendGetRewardPrompt(Reward.Sum(plundered));
        // Not Leave, which would ask for the targets again.
        CloseSelf();
    }
}
