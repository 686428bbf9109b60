/*
 * Plays whole routes through the game against a test world and checks which windows Escape then
 * passes on its way to the city. The routes are rows of text: Try splits each one, Go carries out
 * its steps, End finishes the battle if there is one, and Back presses Escape and returns the
 * windows it saw. The rows share one game and run in turn, so each relies on the former having
 * ended in the city. The constructor must first bring a player with full data into the city and
 * ask for a guild.
 */
using ClientCore;
using Engine;
using World;

namespace Game.Tests;

/// <summary>The ways that lead through the city's windows and into battles, and where Escape leads from their ends.</summary>
public sealed class WaysHomeTests : IDisposable
{
    /// <summary>
    /// The step "jump" goes straight to this stage by its ID, without a click on any cell.
    /// </summary>
    private const int FirstStage = 1001001;

    /// <summary>What was pressed, and the windows that Escape then leads to.</summary>
    private const string Ways = """
        11_Activity_Btn endlessTowerBtn team infoBtn gear > HeroDetailInfoUI FormationMainUI OstrevandCrusadeUI ActionSelectUI MainUI
        11_Activity_Btn endlessTowerBtn tower fight > EndlessTowerUI OstrevandCrusadeUI ActionSelectUI MainUI
        11_Activity_Btn wayoftower path formationBtn > DungeonInfoUI WayOfTower ActionSelectUI MainUI
        11_Activity_Btn mineBtn PlunderBtn > MineMainUI ActionSelectUI MainUI
        11_Activity_Btn PvpBtn ranking > PvPBattleUI ActionSelectUI MainUI
        battleBtn teamBattle > BattleSelectUI MainUI
        btn_Arena ArenaBtn ranking > ArenaUI ArenaSelectUI MainUI
        btn_Arena ArenaBtn setTeam > ArenaUI ArenaSelectUI MainUI
        06_HeroFormation_Btn equip0 pack > ItemDetailUI FormationMainUI MainUI
        06_HeroFormation_Btn equip0 change > ItemDetailUI FormationMainUI MainUI
        06_HeroFormation_Btn formation > FormationMainUI MainUI
        06_HeroFormation_Btn change > FormationMainUI MainUI
        halloffame_btn heroes hero gear artifacts > HeroEquipsUI HeroDetailInfoUI HeroListingUI HallOfFameUI MainUI
        05_Hero_Btn hero jump formationBtn > DungeonInfoUI HeroDetailInfoUI HeroListingUI MainUI
        07_EquipBag_Btn material jump > HeroEquipBagUI MainUI
        06_HeroFormation_Btn infoBtn gear make crusade team > MainUI
        06_HeroFormation_Btn infoBtn evolution all crusade team > MainUI
        06_HeroFormation_Btn infoBtn gear jewels crusade team > MainUI
        equipDrawBtn recycle > ItemDrawUI MainUI
        StoryBtn stage formationBtn > DungeonInfoUI DungeonSceneUI MainUI
        chatBtn speaker team > MainUI
        HeadBoard privilegeBtn > MainUI
        """;

    /// <summary>What leads into a battle, the windows that come after it, and those that come when it was given up, where these are others.</summary>
    private const string Battles = """
        StoryBtn stage challengeBtn > DungeonSceneUI MainUI > MainUI
        StoryBtn stage formationBtn fightBtn > DungeonSceneUI MainUI > MainUI
        07_EquipBag_Btn material jump challengeBtn > HeroEquipBagUI MainUI > MainUI
        05_Hero_Btn hero jump challengeBtn > HeroDetailInfoUI HeroListingUI MainUI > MainUI
        11_Activity_Btn wayoftower path challengeBtn > WayOfTower ActionSelectUI MainUI
        11_Activity_Btn activeBtn Act0 Button_0 challengeBtn > ActiveDungeonUI ActionSelectUI MainUI > MainUI
        11_Activity_Btn holloksExpulsion boss fight fightBtn > HolloksExpulsionUI ActionSelectUI MainUI
        11_Activity_Btn holloksExpulsion ground challengeBtn > HolloksExpulsionUI ActionSelectUI MainUI > MainUI
        11_Activity_Btn endlessTowerBtn fight fightBtn > OstrevandCrusadeUI ActionSelectUI MainUI
        btn_Arena ArenaBtn ChoiceChallangeCandidate-Button fightBtn > ArenaUI ArenaSelectUI MainUI
        search search-stage challengeBtn > VesmarSearchUI MainUI
        ChallengeDungeonBtn group dungeon challengeBtn > ChallengeDungeonUI MainUI > MainUI
        12_Guild_Btn dungeon go first fight fightBtn > GuildDungeonSceneUI GuildUI MainUI
        11_Activity_Btn mineBtn PlunderBtn piece1 attack fightBtn > HuntingUI MineMainUI ActionSelectUI MainUI
        btn_Arena FeedingGroundBattle fight waitHero0 saveBtn waitHero1 saveBtn waitHero2 saveBtn > FeedingGroundBattleUI ArenaSelectUI MainUI
        11_Activity_Btn endlessTowerBtn tower fight waitHero0 waitHero1 waitHero2 fightImgBtn > EndlessTowerUI OstrevandCrusadeUI ActionSelectUI MainUI
        11_Activity_Btn PvpBtn duels PvPBGT_SoloBattle go fightImgBtn opponent > PvPBattleUI ActionSelectUI MainUI
        """;

    /// <summary>What comes up by itself, and is no place to come back to.</summary>
    private static readonly string[] passing =
    [
        "GuideUI", "HorseUI", "NoticeUI", "HighNoticeUI", "TipsBoxUI", "MessageBoxUI", "GetRewardPromptBoxUI", "LevelTimeLimitUI", "RecommendCommodityUI", "SignUI",
        "TeamUpgradeUI", "LoadingUI", "WaitingUI", "EndlessTowerTotalRewardUI",
    ];

    /// <summary>For these no window leads into a battle: they choose teams for later, or are begun by others.</summary>
    private static readonly Type[] others =
    [
        typeof(ArenaDefenceErrand), typeof(MineDefenceErrand), typeof(MineErrand), typeof(TournamentErrand), typeof(LobbyErrand), typeof(DeathMatchErrand), typeof(LaneErrand),
        typeof(FirstBattleErrand), typeof(FriendFightErrand), typeof(ActivityErrand),
    ];

    /// <summary>
    /// Starts with the errands that no row can reach, and End adds the type of each battle it
    /// finishes. After the last row every concrete errand that is not nested must be in here.
    /// </summary>
    private readonly HashSet<Type> fought = [.. others];
    private readonly WorldHost world = TestWorld.Begin();
    private readonly HeadlessGame game;

    public WaysHomeTests()
    {
        game = new HeadlessGame(world);
        game.Enter("Ann");
        // The order is given between two entries: the player enters, the state is set, and he logs
        // out and enters the city afresh. The waits below belong to this second entry.
        game.Order("state full");
        GameUpdate.Instance.DealLogout();
        game.Runtime.Advance(1);
        game.EnterCity("Ann");
        Global.GuideStep = -1;
        game.Until(static () => HeadlessGame.HasAllData);
        // The handler has to be attached before createGuild is called, or the answer could come
        // before anybody listens. It joins the player to the guild he has just founded, and the
        // row that starts with 12_Guild_Btn passes through GuildUI.
        GameUpdate.Instance.Client!.OnCreateGuild += static (_, _, guild) => GameUpdate.JoinGuild(guild!.GuildName, guild.GuildUUID);
        GameUpdate.Instance.Client.createGuild(100021, 100021, GuildSystem.GuildJoinType.GT_Apply, "Alone");
    }

    private static UIManager Windows => UIManager.Instance;

    /// <summary>The window in front.</summary>
    private static string Here => Windows.MLoadedUI.Values
        .Where(static w => w.Exists() && w.Object.IsActive && !passing.Contains(w.Object.Name)).MaxBy(static w => w.Depth)?.Object.Name ?? "nothing";

    /// <summary>
    /// True while the city's screen still stands in its place although an open window is marked as
    /// hiding it. A MainUI moved 10,000 or more to the side counts as out of sight. Exists is asked
    /// before Object because a loaded entry may already be gone.
    /// </summary>
    private static bool IsCityBelow => Windows.getUI("MainUI") is { Object.LocalPosition.X: < 10_000 } && Windows.MLoadedUI.Values.Any(static window =>
        window.Exists() && window.Object.IsActive && window.Object.Name != "MainUI" && Game.Windows.Find(window.Object.Name)!.Marks.HasFlag(WindowMarks.HidesCity));

    /// <summary>
    /// The game was built on the world, so it has to end first.
    /// </summary>
    public void Dispose()
    {
        game.Dispose();
        world.Dispose();
    }

    [Fact]
    public void EscapeLeadsBackByTheWayThatThePlayerWent() => Try(Ways, static () => { });

    /// <summary>
    /// The three cases are a battle won, lost and given up. Only the last reads the final part of a
    /// row: "StoryBtn stage challengeBtn" ends at "DungeonSceneUI MainUI" when fought out, but at
    /// "MainUI" when given up. A row with only two parts expects the same way in all three cases,
    /// since its last part is also its second.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    [InlineData(null)]
    public void EveryBattleLeadsHomeHoweverItEnds(bool? isWon)
    {
        Try(Battles, () => End(isWon), isWon is null);

        // A new mode needs a row above; exhibits have modes of their own.
        Assert.Empty(typeof(Errand).Assembly.GetTypes().Where(static type => type.IsSubclassOf(typeof(Errand)) && type is { IsAbstract: false, IsNested: false }).Except(fought));
    }

    /// <summary>Goes all ways in turn. Where one ends elsewhere, none of those behind it begins in the city.</summary>
    private void Try(string rows, Action end, bool isGivenUp = false)
    {
        foreach (var row in rows.Split('\n').Select(static row => row.Trim().Split(" > ")))
        {
            // An offer may have come up over the city.
            game.Runtime.Advance(0.5);
            Windows.CloseUI("LevelTimeLimitUI");
            // The failure is caught so that the message can name the row that it belongs to. The
            // assertion below then stops at the first bad row.
            var failure = Record.Exception(() =>
            {
                Go(row[0]);
                end();
                Assert.Equal(isGivenUp ? row[^1] : row[1], Back());
            });
            Assert.True(failure is null, $"{row[0]}: {failure}");
        }
    }

    private void Go(string way)
    {
        // A step is by default the name of something to click. It has a case of its own where a
        // click by name will not do: for a cell picked from a list, for a call made directly, or
        // where data must have arrived before the click.
        foreach (var step in way.Split(' '))
        {
            switch (step)
            {
                case "hero":
                    Windows.getUI<UGUI_HeroListingUI>("HeroListingUI")!.EnterHeroDetailInfo(First<UGUI_HeroCard>(static cell => cell.CardInfo is not null));
                    break;
                case "material":
                    Windows.Open(new UGUI_ItemMaterialUI.Arguments { mCurrentItem = ItemTemplateSet.Instance.getItemTemplate(Item.Type.T_Material, 30001) });
                    break;
                case "jump":
                    Windows.JumpToDungeonByID(FirstStage);
                    break;
                case "make":
                    Windows.getUI<UGUI_HeroEquipUI>("HeroEquipsUI")!.OpenBest();
                    break;
                case "crusade":
                    UGUI_Utility.GotoDungeonByName("OstrevandCrusadeUI", BulidNameType.none, true);
                    break;
                case "stage":
                    Windows.getUI<UGUI_DungeonSceneUI>("DungeonSceneUI")!.onClickOpenDungeonInfo(First<UGUI_DungeonSceneElement>(static cell => cell.mCanChallenge));
                    break;
                case "path":
                    First<UGUI_WayOfTowerItem>(static cell => cell.mDungeonID > 0).OnClickItem();
                    break;
                case "ground":
                    Windows.getUI<UGUI_HolloksExpulsionUI>("HolloksExpulsionUI")!.onClickDungeon(First<UGUI_HXDungeonElement>(static cell => int.TryParse(cell.Object.Name, out _)));
                    break;
                case "search-stage":
                    Windows.getUI<UGUI_VesmarSearchUI>("VesmarSearchUI")!.onClickDungeon(First<UGUI_VesmarSearchDungeon>(static cell => cell.mCanChallenge));
                    break;
                case "speaker":
                    // The message is made to come from a neighbour who exists in the world, so his
                    // UUID is a real one there. Only the name Ben ties the row that is clicked to
                    // this message.
                    var speaker = game.Ask(static w => w.Neighbours.All.First().UUID);
                    game.Hear($$"""S2C_Chat { "PlayerIndex": 7, "HeadIconID": 100021, "UUID": "{{speaker}}", "Name": "Ben", "Message": "Hello" }""");
                    Windows.getUI<UGUI_ChatUI>("ChatUI")!.onClickItem(First<UGUI_chatMessageElement>(static row => row.mChatInfo?.Name == "Ben"));
                    break;
                case "group":
                    Windows.getUI<UGUI_ChallengeDungeonUI>("ChallengeDungeonUI")!.OnSelectGroup(First<UIElementScript>(static cell => int.TryParse(cell.Object.Name, out _)).Object);
                    break;
                // The word also stands in the guild's row, where ChallengeDungeonUI is not open.
                // The condition then fails, and the default case clicks an object of that name.
                case "dungeon" when Windows.getUI<UGUI_ChallengeDungeonUI>("ChallengeDungeonUI") is { } challenges:
                    // Groups and dungeons are both sought as UIElementScript cells with a number
                    // for a name. Without this wait, First could take a group for a dungeon.
                    game.Until(() => challenges.mDungeonPage.IsActive);
                    challenges.OnClickDungeon(First<UIElementScript>(static cell => int.TryParse(cell.Object.Name, out _)).Object);
                    break;
                case "challengeBtn":
                    // The details come later than the window and may still be missing or belong to
                    // another dungeon. The click waits until their ID is the one that was asked
                    // for.
                    game.Until(static () => UGUI_DungeonInfoUI.mDungeonDetailInfo?.ID == UGUI_DungeonInfoUI.mDungeonID);
                    game.Click(step);
                    break;
                case "fightBtn":
                    // The team is filled in after the window opens, so the fight may begin only
                    // once the first place holds a hero.
                    game.Until(static () => Windows.getUI<UGUI_FormationFightUI>("FormationFightUI")?.mheros[0].MyCard is not null);
                    game.Click(step);
                    break;
                case "opponent":
                    game.Until(static () => LobbyStay.Instance.Where == LobbyStay.Place.Searching);
                    game.Tell("later 60");
                    break;
                default:
                    game.Click(step);
                    break;
            }

            // Where a page fills the screen, nothing of the city's is seen or pressed below it.
            game.Until(() => !IsCityBelow);
        }
    }

    /// <summary>A cell of a list, as soon as it is there.</summary>
    private T First<T>(Func<T, bool> condition) where T : Component
    {
        // The lambda keeps its match in this variable, so the very cell that ended the wait is
        // returned and no second search can find another. The search covers the whole canvas, not
        // just the window in front, so the condition must be narrow enough.
        T? found = null;
        game.Until(() => (found = CanvasRoot.Current.Object.GetInChildren<T>().FirstOrDefault(condition)) is not null);
        return found!;
    }

    /// <param name="isWon">None for a battle that is given up.</param>
    private void End(bool? isWon)
    {
        // A battle has begun when FightUI is there and one of three signs holds: it is online, its
        // stored team fight has started, or the DungeonManager reports a start. Each kind of
        // battle shows only some of these, so all three are asked.
        game.Until(static () => Windows.getUI("FightUI") is not null && (Battle.Current is { Online: not null } or { TeamFight: StoredTeamFight { mArenaState: DungeonState.DS_Start } }
            || DungeonManager.Instance.dungeonState == DungeonState.DS_Start));
        var battle = Battle.Current!;
        fought.Add(battle.Errand.GetType());
        if (isWon is null)
        {
            // Leaving an online battle has to be confirmed with a second button, while the others
            // end with the first.
            Windows.getUI<UGUI_FightUI>("FightUI")!.onClickExit();
            if (battle.Online is not null)
                game.Click("okBtn");
        }
        else if (battle.Online is not null)
        {
            // An online battle takes its result from the server, so killing units here would not
            // decide it. The message is handed to the client as if the server had sent it.
            game.Hear($$"""S2C_FG_NotifyGameFinished { "Result": { "Win": {{(isWon.Value ? "true" : "false")}} } }""");
        }
        else
        {
            // Other battles end when one side is dead. The comparison reads as "is an enemy"
            // equals isWon: a victory kills the enemies, a defeat kills all who are none. This
            // repeats until the dungeon is over, since units may appear later, and the array is
            // complete before the first of them dies.
            game.Until(() =>
            {
                Windows.getUI<UGUI_FightUI>("FightUI")?.closeMonsterGuide();
                foreach (var unit in Battle.Root?.GetInChildren<ActorBase>().Where(unit => unit.mIsAlive && unit.mType == ActorType.AT_Enemy == isWon).ToArray() ?? [])
                    DungeonStage.Kill(unit);
                return Global.isDungeonOver;
            });

            // The climb goes on by itself until it is left.
            if (battle.EndlessTower is not null && isWon.Value)
            {
                // After a victory in the tower the next fight follows, so this waits for it and
                // then gives it up. The inner call cannot come here again, because it passes null
                // and takes the first branch.
                game.Until(static () => !Global.isDungeonOver);
                End(null);
            }
        }
    }

    /// <summary>Presses Escape until nothing is left but the city. Whether he returns into a battle that goes on, only a button tells.</summary>
    /// <returns>The windows on the way.</returns>
    private string Back()
    {
        // The list begins with the window where the way ended, which is dropped from the result.
        // For "StoryBtn stage formationBtn" what remains is "DungeonInfoUI DungeonSceneUI MainUI".
        // After 60 presses the loop gives up, and the comparison with the row then shows how far
        // Escape came.
        List<string> seen = [Here];
        for (var presses = 0; presses < 60 && (seen[^1] != "MainUI" || !Global.isInCityMap); presses++)
        {
            if (game.Texts.Any(static text => text.StartsWith("Reconnecting to", StringComparison.Ordinal)))
                game.Click("cancelBtn");
            var input = game.Runtime.Single<Input>();
            // The key is held for a single frame. The ten steps after it make half a second, in
            // which one window can close and the next appear before Here is read again.
            input.Press(Key.Escape);
            game.Runtime.Advance();
            input.Release(Key.Escape);
            for (var i = 0; i < 10; i++)
                game.Runtime.Advance(0.05);
            // Windows outside the city, such as those after a battle, are not part of the way. A
            // press that changes nothing adds nothing, so an Escape that is swallowed does not
            // show up in the result.
            if (Global.isInCityMap && Here != seen[^1])
                seen.Add(Here);
        }

        return string.Join(' ', seen.Skip(1));
    }
}
