using ClientCore;
using static Game.DungeonArrayType;

namespace Game;

/// <summary>Where the player puts together the team of one kind of battle.</summary>
public sealed partial class UGUI_DungeonArrayUI : UGUI_UIBase
{
    public UGUI_DungeonArray_MainPage mUGUI_DungeonArray_MainPage = null!;

    /// <summary>Heroes of the main team fight, as it stands.</summary>
    private static bool IsDeathMatch => dungeonArrayType is DAT_PvPBattle or DAT_PvPBattleDeathMatch;

    public override void OpenWindow()
    {
        base.OpenWindow();
        var page = mUGUI_DungeonArray_MainPage;
        page.InitMainPage();
        if (dungeonArrayType is DAT_EndlessTower or DAT_EndlessTower_Continue)
        {
            page.onGetCards(EndlessTowerData.Instance.AllCards);
            return;
        }

        page.Listen(WhileOpen);
        ClientData.CardsData.getCards(false);
        if (IsDeathMatch)
            Client?.getMainTeam();
        else if (dungeonArrayType == DAt_MineRobDefense)
            Client?.getPillageDefenseCards();
    }

    public override void CloseWindow()
    {
        base.CloseWindow();
        sActivityDungeonType = ActivityDungeon.Type.T_Normal;
    }

    public void onClickExit() => LeadBack();

    [Hears(nameof(Client.OnGetMainTeam))]
    private void onGetTeam(List<Player.MainTeamSlotInfo> info, int curFormationIndex, int maxFormationNum)
    {
        if (IsDeathMatch)
            mUGUI_DungeonArray_MainPage.updateDeathMatchFormation(info);
    }
}
