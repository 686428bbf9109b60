/*
 * Keeps the choice that the other pages read: the games the server has sent, the chosen kind and,
 * worked out from both, the current game. InitMainPage resets the kind when the lobby opens,
 * onFGGetGames brings the list and the season, and then Choose sets the kind by a press or Follow
 * by the team the player is in. For bosses the difficulty in mPVPteambossLevel belongs to the
 * choice as well.
 */
using ClientCore;
using Engine;
using static ClientCore.SystemOnOffManager.ESystemOnOffType;
using static Game.PvPBattleGameType;

namespace Game;

/// <summary>How the player stands in the season, and the way to the battles. It knows what the other pages choose.</summary>
public sealed partial class UGUI_PvPBattle_MainPage : LobbyPage
{
    /// <summary>
    /// The difficulty is added to this, so difficulty 1 is game 601.
    /// </summary>
    private const int FirstBossGame = 600;
    /// <summary>
    /// In seconds, which makes 1,000 hours. From there on the countdown is written in days.
    /// </summary>
    private const int ManyHours = 3_600_000;
    private const int Hour = 3600;
    private const int Day = 24 * Hour;

    public Label mTitle = null!;

    /// <summary>The season is about the battles against players.</summary>
    public SceneObject mLeftPart = null!;
    public SceneObject mDeathMatch = null!;
    public SceneObject mTeamVsTeam = null!;
    public SceneObject mMachineFogCity = null!;
    public SceneObject mTeamVsBoss = null!;

    /// <summary>The badges of the tiers, the lowest first.</summary>
    public Picture[] ranksSprite = null!;
    public Image ShowRankImage = null!;
    public Image ShowNextRankImage = null!;
    public Label mCurRankName = null!;
    public Label mCurPoint = null!;
    public Image mCurPointProcess = null!;
    public Label mDayLabel = null!;

    /// <summary>
    /// A moment on the scale of Clock.RealTime. It is 0 until the season is known, which shows as
    /// no time left.
    /// </summary>
    private double seasonEnd;

    /// <summary>
    /// Null until the first answer, and until then no kind is offered and there is no current game.
    /// </summary>
    public List<FightGame.GameInfo>? PvPBattleGames { get; private set; }

    public PvPBattleGameType CurrentPvPBattleGameType { get; set; }

    /// <summary>The game of the chosen kind; none where the server has none.</summary>
    public FightGame.GameInfo? CurrentGameInfo => GameOf(CurrentPvPBattleGameType);

    /// <summary>
    /// LobbyKind.All needs an entry for PvPBGT_None too, because the lobby's Draw can read this
    /// before anything is chosen.
    /// </summary>
    internal LobbyKind Kind => LobbyKind.All[CurrentPvPBattleGameType];

    public void InitMainPage()
    {
        Stay.HerosIndexList = null;
        CurrentPvPBattleGameType = PvPBGT_None;
        // Enter_None also leads to the battles against players.
        var isAgainstPlayers = UGUI_PvPBattleUI.mEnterType != UGUI_PvPBattleUI.TypeEnter.PvEEnter;
        mTitle.Text = isAgainstPlayers ? "Real-time Battle" : "Team Challenge";
        mLeftPart.SetActive(isAgainstPlayers);
        mDeathMatch.SetActive(isAgainstPlayers);
        mTeamVsTeam.SetActive(isAgainstPlayers);
        mMachineFogCity.SetActive(!isAgainstPlayers);
        mTeamVsBoss.SetActive(!isAgainstPlayers);
    }

    public void OnPlayerVsPlayerButtonClick() => Lobby.mUGUI_PvPBattle_PalyerVsPlayerTypeOptionPage.ShowTypeOptionPage();

    public void OnPlayerVsElectronSiegeButtonClick()
    {
        if (!FeatureGate.Machines.LetPass())
            return;
        // Must be set before the page is shown, as sieges and bosses share it.
        Lobby.playerVsRobotTypePage.IsForBosses = false;
        Lobby.playerVsRobotTypePage.ShowTypeOptionPage();
    }

    public void OnPlayerVsElectronButtonClick() => Choose(PvPBGT_PlayerVsElectron);

    public void OnTeamVsTeamButtonClick() => Lobby.mUGUI_PvPBattle_PalyerVsPlayerTypeOptionPage.OnTeamVsTeamButtonClick();

    public void onTeamBossButtonClick()
    {
        Lobby.playerVsRobotTypePage.IsForBosses = true;
        Lobby.playerVsRobotTypePage.onTeamBossButtonClick();
    }

    public void OnRuleDescriptionButtonClick() => Lobby.mUGUI_PvPBattle_RuleDescriptionPage.ShowRuleDescriptionPanel(UGUI_PvPBattle_RuleDescriptionPage.SeasonRule);

    public void OnClickOpenShop() => Lobby.mPvPShopUI.OpenWindow();

    public void OnClickOpenRank() => Lobby.LeadTo(new UGUI_rankingUI.Arguments { sOpenRankType = RankSystem.RankType.RT_PvPSeasonPoint });

    /// <summary>Shows what a kind of battle is about, unless it isn't open to the player.</summary>
    internal void Choose(PvPBattleGameType kind)
    {
        // A kind without a gate gives null here, which isn't false, and so passes.
        if (LobbyKind.All[kind].Gate?.LetPass() == false)
            return;
        if (!Offers(kind))
        {
            Message.Instance.sendNotice("Not open yet.");
            return;
        }

        // ShowInfoPage reads the kind, so it is set first.
        CurrentPvPBattleGameType = kind;
        Lobby.mUGUI_PvPBattle_BattleInfoPage.ShowInfoPage();
    }

    /// <summary>Whether the server has such games now.</summary>
    internal bool Offers(PvPBattleGameType kind) => GameOf(kind) is not null;

    /// <summary>The group fight of a difficulty, which is counted from 1.</summary>
    internal FightGame.GameInfo? BossGame(int difficulty) => PvPBattleGames?.Find(game => game.GameID == FirstBossGame + difficulty);

    /// <summary>Chooses the game of a team that the player has come into.</summary>
    internal void Follow(LobbyGame game)
    {
        // With the difficulty set too, CurrentGameInfo finds the very game of the team and not
        // just one of its type.
        CurrentPvPBattleGameType = game.Kind;
        if (game.Kind == PvPBGT_TeamAttackBoss)
            mPVPteambossLevel = game.Difficulty;
    }

    [Hears]
    public void onFGGetGames(bool open, FightGame.PersonInfo personInfo, List<FightGame.OpenTime> times, List<FightGame.GameInfo> games)
    {
        // Stored first, because Offers looks into this list a few steps below.
        PvPBattleGames = games;
        ShowSeason(personInfo);
        mMachineFogCity.Get<HubCard>()!.Show(FeatureGate.Machines);
        mTeamVsBoss.Get<HubCard>()!.Show(FeatureGate.GroupFight, isOver: !Offers(PvPBGT_TeamAttackBoss));
        foreach (var game in games.Where(static game => game.GameType == BattleGame.GameType.GT_Siege))
            Client?.fgGetGameRewards(game.GameID);

        // On a new day the player stays where he is, and so does whoever was invited into a team.
        if (Lobby.IsBlank && Stay.Where == LobbyStay.Place.Outside)
            Appear();
        // The new list may bring other attempts, so the number shown and the offer are renewed
        // even if the page stays.
        Lobby.mUGUI_PvPBattle_BattleInfoPage.RefreshPvPPointInfo();
    }

    protected override void OnFrame()
    {
        var left = (int)Math.Max(0, seasonEnd - Clock.RealTime);
        // With 3,700,000 seconds left this gives 42 days and 19:46; below the limit
        // ShowTimeBySecond writes the time.
        mDayLabel.Text = left < ManyHours
            ? $"Settled after {UIManager.Instance.ShowTimeBySecond(left)}"
            : $"Settled after {Texts.Count(left / Day, "day")} {left % Day / Hour:D2}:{left % Hour / 60:D2}";
    }

    /// <summary>
    /// For a boss of difficulty 3 this looks for game 603 and, if that is missing, takes the first
    /// game of the boss type. Offers is therefore true for bosses as soon as one difficulty exists.
    /// </summary>
    private FightGame.GameInfo? GameOf(PvPBattleGameType kind) => kind == PvPBGT_None ? null
        : (kind == PvPBGT_TeamAttackBoss ? BossGame(mPVPteambossLevel) : null)
            ?? PvPBattleGames?.Find(game => game.GameType == LobbyKind.All[kind].Game);

    private void ShowSeason(FightGame.PersonInfo season)
    {
        // The time left becomes an end time, so that OnFrame can count down without asking the
        // server.
        seasonEnd = Clock.RealTime + season.CurSeasonLeftTime;
        var isTop = PVPSeasonConfig.isMaxGroup(season.PvPSeasonTitle);
        // With 1,200 points and 300 to go the goal is 1,500, and the bar is filled to 0.8.
        var goal = season.PvPSeasonPoint + season.PointToNextGroup;
        ShowRankImage.ShowPicture(BadgeOf(season.PvPSeasonTitle));
        ShowNextRankImage.SetActive(!isTop);
        ShowNextRankImage.ShowPicture(BadgeOf(season.PvPSeasonTitle + 1));
        mCurRankName.Text = PVPSeasonConfig.GetGroupName(season.PvPSeasonTitle);
        mCurPoint.Text = isTop ? $"{season.PvPSeasonPoint:N0}/MAX" : $"{season.PvPSeasonPoint:N0}/{goal:N0}";
        // The top tier has a full bar, and so has a goal of 0, which would otherwise be divided
        // by.
        mCurPointProcess.FillAmount = isTop || goal == 0 ? 1 : (float)season.PvPSeasonPoint / goal;
    }

    /// <summary>
    /// Tiers count from 1, so tier 1 takes element 0. A tier beyond either end gets the lowest
    /// badge, which is why ranksSprite must not be empty.
    /// </summary>
    private Picture BadgeOf(int tier) => ranksSprite.ElementAtOrDefault(tier - 1) ?? ranksSprite[0];
}
