using ClientCore;
using static Game.DungeonArrayType;

namespace Game;

/// <summary>Where the player puts together the team of one kind of battle.</summary>
public sealed partial class UGUI_DungeonArrayUI : UGUI_UIBase
{
    public UGUI_DungeonArray_MainPage mUGUI_DungeonArray_MainPage = null!;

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

        var heroes = ClientData.CardsData;
        WhileOpen.Add(() => heroes.OnGetCards += page.onGetCards, () => heroes.OnGetCards -= page.onGetCards);
        heroes.getCards(false);
        if (GameUpdate.Instance.Client is { } client)
            AskForTeam(client, page);
    }

    public override void CloseWindow()
    {
        base.CloseWindow();
        sActivityDungeonType = ActivityDungeon.Type.T_Normal;
    }

    public void onClickExit()
    {
        var windows = UIManager.Instance;
        windows.CloseUI(Object.Name);
        if (backToDungeonInfo)
            windows.OpenUIAsync("DungeonInfoUI");
        if (dungeonArrayType == DAT_FriendFight)
            windows.OpenUIAsync("FriendUI");
    }

    private void AskForTeam(Client client, UGUI_DungeonArray_MainPage page)
    {
        switch (dungeonArrayType)
        {
            case DAT_PvPBattle or DAT_PvPBattleDeathMatch:
                WhileOpen.Add(() => client.OnGetMainTeam += onGetTeam, () => client.OnGetMainTeam -= onGetTeam);
                client.getMainTeam();
                break;
            case DAt_MineRobDefense:
                WhileOpen.Add(
                    () => client.OnGetPillageDefenseCards += page.onGetPillageDefenseCards,
                    () => client.OnGetPillageDefenseCards -= page.onGetPillageDefenseCards);
                client.getPillageDefenseCards();
                break;
            case DAT_MineExploit:
                WhileOpen.Add(() => client.OnGetMineCards += page.onGetMineCards, () => client.OnGetMineCards -= page.onGetMineCards);
                break;
        }
    }

    private void onGetTeam(List<Player.MainTeamSlotInfo> info, int curFormationIndex, int maxFormationNum) =>
        mUGUI_DungeonArray_MainPage.updateDeathMatchFormation(info);
}
