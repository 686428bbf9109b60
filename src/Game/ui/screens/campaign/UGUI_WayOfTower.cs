/*
 * Shows the next stage of each of the two tower ways. Opening the window sends one request for
 * each way; each answer fills its item and, if there is a stage, asks for the details, which then
 * complete the item with the same stage number.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>Where the player stands on the two ways of the tower, and what still pays there today.</summary>
public sealed partial class UGUI_WayOfTower : UGUI_UIBase
{
    public UGUI_WayOfTowerItem mOneWayOfTower = null!;
    public UGUI_WayOfTowerItem mTwoWayOfTower = null!;
    public Label mRule = null!;
    public SceneObject mRuleObj = null!;

    private UGUI_WayOfTowerItem[] Ways => [mOneWayOfTower, mTwoWayOfTower];

    public override void OpenWindow()
    {
        base.OpenWindow();
        UIManager.Instance.GetUpPartResaurcePanel(Object);
        UIManager.Instance.setSystemExplain(mRule, SystemExplainType.EP_WayOfTower);
        mRuleObj.SetActive(false);
        Ask();
    }

    [Hears]
    public void onRequestActivityTowerDungeon(int dungeonID)
    {
        // The answer holds only a stage number, so the way is read from the question it belongs
        // to. That number is both the index into Ways and the WayOfTowerType.
        if (Client?.Question is not C2S_RequestActivityTowerDungeon { Type: var way } || way >= Ways.Length)
            return;
        Ways[way].Show(dungeonID, (WayOfTowerType)way);
        // A way without a stage has -1, for which there are no details to ask.
        if (dungeonID != -1)
            Client.getDungeonInfo(dungeonID);
    }

    [Hears(nameof(Client.OnGetDungeonInfo))]
    public void onGetDungeonInfoTower(Dungeon.Detail detail)
    {
        Ways.FirstOrDefault(way => way.mDungeonID == detail.ID)?.Show(detail);
    }

    public void OnBackBtnClick() => LeadBack();

    public void onClickOpenRule() => mRuleObj.SetActive(true);

    public void onClickCloseRule() => mRuleObj.SetActive(false);

    private void Ask()
    {
        for (var way = 0; way < Ways.Length; way++)
            Client?.requestActivityTowerDungeon(way);
    }
}
