using ClientCore;
using static Game.DungeonArrayType;

namespace Game;

/// <summary>Where the player puts together the team of one kind of battle.</summary>
public sealed partial class UGUI_DungeonArrayUI : UGUI_UIBase
{
    public UGUI_DungeonArray_MainPage mUGUI_DungeonArray_MainPage = null!;

    private static bool HasMainTeam => dungeonArrayType is DAT_PvPBattle or DAT_PvPBattleDeathMatch;

    private static bool HasOwnHeroes => dungeonArrayType is DAT_EndlessTower or DAT_EndlessTower_Continue;

    public override void OpenWindow()
    {
        base.OpenWindow();
        var page = mUGUI_DungeonArray_MainPage;
        page.InitMainPage();
        if (HasOwnHeroes)
        {
            page.onGetCards(EndlessTowerData.Instance.AllCards);
            return;
        }

        var heroes = ClientData.CardsData;
        WhileOpen.Add(() => heroes.OnGetCards += page.onGetCards, () => heroes.OnGetCards -= page.onGetCards);
        var client = GameUpdate.Instance.Client;
        if (HasMainTeam && client is not null)
            WhileOpen.Add(() => client.OnGetMainTeam += onGetTeam, () => client.OnGetMainTeam -= onGetTeam);
        if (dungeonArrayType == DAT_MineExploit && client is not null)
            WhileOpen.Add(() => client.OnGetMineCards += page.onGetMineCards, () => client.OnGetMineCards -= page.onGetMineCards);
        heroes.getCards(false);
        if (HasMainTeam)
            client?.getMainTeam();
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

    private void onGetTeam(List<Player.MainTeamSlotInfo> info, int curFormationIndex, int maxFormationNum) =>
        mUGUI_DungeonArray_MainPage.updateDeathMatchFormation(info);
}
