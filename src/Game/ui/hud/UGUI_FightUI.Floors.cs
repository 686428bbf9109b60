/*
 * Answers the tower's buttons for skipping floors and for buffs, each behind a VIP gate whose
 * reason is shown while it is closed. A skip is carried out at once when it is free; otherwise a
 * message box asks first and RealJumpEndlessTower receives the answer.
 */
using static ClientCore.SystemOnOffManager;

namespace Game;

// What a player can buy on a floor of the endless tower.
public partial class UGUI_FightUI
{
    private static readonly FeatureGate jump = new(EVipPrivilege.VIP_EndlesstowerJump, "Reach VIP {0} to skip stages that you have passed before.");
    private static readonly FeatureGate buffs = new(EVipPrivilege.VIP_EndlesstowerBuff, "Reach VIP {0} to buy Endless Tower buffs.");

    /// <summary>Leads past the floors that the player has mastered before.</summary>
    public void OnClickJumpEndlessTower()
    {
        if (Fight?.EndlessTower is not { } tower)
            return;
        // Both are read once, so the checks and the question name the same floor and price. With a
        // top of 10, a player on stage 9 is refused, since 9 + 1 reaches it; one on stage 8 may go
        // on.
        var (top, price) = (tower.GetJumpHighestFloor(), tower.GetJumpCostGem());
        if (!jump.IsOpen)
            Message.Instance.sendNotice(jump.Reason, true);
        else if (tower.CurrentStage + 1 >= top)
            Message.Instance.sendNotice("Only stages that you have passed before can be skipped.", true);
        else if (Global.player?.Gems < price)
            Message.Instance.sendNotice($"Not enough Diamonds, still need {price:N0} Diamonds.", true);
        else if (price == 0)
            tower.JumpToHighestFloor();
        else
            Message.Instance.sendMessageBox(new sMessageBoxInfo
            {
                szContent = $"Do you want to spend {price:N0} Diamonds to skip all stages up to {top}? Chests on the way stay closed.", callback = RealJumpEndlessTower,
            });
    }

    /// <summary>
    /// The tower is looked up again because the battle may have ended while the question was open;
    /// then nothing happens.
    /// </summary>
    public void RealJumpEndlessTower(bool isClickok, bool isSelect)
    {
        if (isClickok)
            Fight?.EndlessTower?.JumpToHighestFloor();
    }

    public void OnClickBuyEndlessTowerBuff()
    {
        if (!buffs.IsOpen)
            Message.Instance.sendNotice(buffs.Reason, true);
    }
}
