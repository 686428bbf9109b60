/*
 * Shows the kind of battle that the main page holds as chosen, and leads on to the choice of
 * heroes, whose result comes back through setFightHero. Buying attempts takes several answers:
 * RefreshPvPPointInfo drops the old offer and asks for a price, onGetBuyPvPPointPointInfo keeps
 * it, the player agrees to it, and onBuyPvPPointResult adds what was bought and refreshes again.
 */
using ClientCore;
using Engine;
using static ClientCore.SysError;

namespace Game;

/// <summary>What a battle is about, what it brings and how often the player may still fight it; heroes are chosen from here.</summary>
public sealed partial class UGUI_PvPBattle_BattleInfoPage : LobbyPage
{
    private static readonly FeatureGate purchases = new(SystemOnOffManager.EVipPrivilege.VIP_PVPByGems, "VIP {0} may buy more battles");

    private static readonly Refusals<SysError> refusals = new()
    {
        [E_NoEnoughNum] = "Today's purchase attempts have been used up. Upgrade your VIP level to receive more purchase attempts. ",
        [E_Unknown] = "Failed to purchase!",
    };

    public Image mPicture = null!;
    public Label mBattleMapNameLabel = null!;
    public Label mBattleDecriptionLabel = null!;
    public Label mRemainTimes = null!;
    public SceneObject mBuy = null!;
    public GridLayout mGrid = null!;
    public UGUI_BaseRewardTipsGrid mItem = null!;

    /// <summary>What more attempts cost; none before the server has told it.</summary>
    private ResShop.Info? offer;

    public void ShowInfoPage()
    {
        mPicture.Show($"mode/{Choice.Kind.Picture}");
        // For a boss the difficulty is read from the game's ID, so CurrentGameInfo must not be
        // null then. Choose makes sure of that before it comes here.
        mBattleMapNameLabel.Text = Choice.Kind.Type == PvPBattleGameType.PvPBGT_TeamAttackBoss
            ? $"{Choice.Kind.Name}, difficulty {new LobbyGame(Choice.CurrentGameInfo!.GameID).Difficulty}"
            : Choice.Kind.Name;
        mBattleDecriptionLabel.Text = Choice.Kind.Description;
        UIManager.Instance.ShowRewards(mGrid, mItem.Object, Choice.CurrentGameInfo?.Rewards ?? []);
        RefreshPvPPointInfo();
        Appear();
    }

    public void OnGotoBattleButtonClick()
    {
        // A missing game counts like one without attempts. Whoever is in a team passes regardless,
        // because the team page uses this method to change heroes.
        if (Choice.CurrentGameInfo is not { PvPPoint: > 0 } && !Lobby.DetectionIsInTeam())
        {
            OnBuyPvPTimesButtonClick();
            return;
        }

        UIManager.Instance.Open(Choice.Kind.Team());
    }

    public void OnBuyPvPTimesButtonClick()
    {
        // T_Count marks a kind whose attempts can't be bought, so the player is only told that he
        // has none.
        if (Choice.Kind.Purchase == ResShop.Type.T_Count)
        {
            Refusals.Lobby.Tell(E_NoEnoughPvPPoint);
            return;
        }

        // Until the price has come there is no offer, and a press does nothing.
        if (!purchases.LetPass() || offer is not { } info)
            return;
        if (info.Num < 1)
        {
            refusals.Tell(E_NoEnoughNum);
            return;
        }

        // Agreeing only sends the request. The attempts grow when onBuyPvPPointResult hears of
        // success.
        Message.Instance.Ask(
            $"Not enough challenge attempts. Do you want to spend <color=#a20000ff>{info.Price:N0}</color> Diamonds to buy <color=#a20000ff>{info.ResNum}</color>?",
            () => Client?.buyRes((int)info.Type, 1));
    }

    public void OnExitClick()
    {
        // Bosses are checked first, since they are also reached through PvEEnter and would
        // otherwise lead back to the wrong choice.
        if (Choice.CurrentPvPBattleGameType == PvPBattleGameType.PvPBGT_TeamAttackBoss)
            Lobby.playerVsRobotTypePage.onTeamBossButtonClick();
        else if (UGUI_PvPBattleUI.mEnterType == UGUI_PvPBattleUI.TypeEnter.PvEEnter)
            Lobby.playerVsRobotTypePage.ShowTypeOptionPage();
        else
            Lobby.mUGUI_PvPBattle_PalyerVsPlayerTypeOptionPage.ShowTypeOptionPage();
    }

    /// <summary>Goes on with these heroes: to the others of the team, to rooms, or straight to the search for opponents.</summary>
    public void setFightHero(List<int> heroesIdxList, List<int> heroesLevelList)
    {
        Stay.HerosIndexList = heroesIdxList;
        LobbyStay.Remember(heroesIdxList);
        // In a team or a search only the heroes are changed; going further down would open a
        // second team.
        if (Stay.Where is LobbyStay.Place.InRoom or LobbyStay.Place.Searching)
        {
            Stay.SetCardInfo();
            UIManager.Instance.CloseUI("DungeonArrayUI");
        }
        else if (Choice.CurrentGameInfo is not { } game)
        {
            Refusals.Lobby.Tell(E_InvalidGame);
        }
        else if (Choice.Kind.HasRooms)
        {
            UIManager.Instance.CloseUI("DungeonArrayUI");
            // Asks for the first rooms, from index 0. The rooms page appears by itself with the
            // answer.
            Client?.fgGetTeams(game.GameID, 0, UGUI_PvPBattleUI.TeamRoomPageCountRoomPerPage);
        }
        else
        {
            // The hero window isn't closed here. The lobby's Draw closes it when the stay changes
            // to searching.
            Stay.Open(game.GameID);
        }
    }

    /// <summary>
    /// The empty list does no harm, as setFightHero doesn't read the levels.
    /// </summary>
    public void SingleLineCreatTeam(List<int> heroesIdxList) => setFightHero(heroesIdxList, []);

    [Hears(nameof(Client.OnGetResShopInfo))]
    public void onGetBuyPvPPointPointInfo(ResShop.Info info)
    {
        // Prices for other goods are passed over, and a negative price never becomes an offer.
        if (info.Type == Choice.Kind.Purchase && info.Price >= 0)
            offer = info;
    }

    [Hears(nameof(Client.OnBuyRes))]
    public void onBuyPvPPointResult(ResShop.Type type, SysError result, long totalValue, int buyCount, int criticalCount)
    {
        if (type != Choice.Kind.Purchase || refusals.Tell(result))
            return;

        // All difficulties share their attempts.
        foreach (var game in Choice.PvPBattleGames?.Where(game => game.GameType == Choice.Kind.Game) ?? [])
            game.PvPPoint += (int)totalValue;
        // Drops the offer just used and, if there are still no attempts, asks for the next price.
        RefreshPvPPointInfo();
        Message.Instance.sendNotice("Purchased!");
    }

    /// <summary>Shows how often the player may still fight.</summary>
    internal void RefreshPvPPointInfo()
    {
        offer = null;
        mRemainTimes.Text = $"Remaining attempts: {Choice.CurrentGameInfo?.PvPPoint}";
        // Without a game the pattern fails, so nothing is offered for sale and no price is asked
        // for.
        var canBuy = Choice.CurrentGameInfo is { PvPPoint: < 1 } && Choice.Kind.Purchase != ResShop.Type.T_Count;
        mBuy.SetActive(canBuy);
        if (canBuy)
            Client?.getResShopInfo((int)Choice.Kind.Purchase);
    }
}
