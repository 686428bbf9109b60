using ClientCore;
using Engine;
using World;

namespace Game.Tests;

/// <summary>The ways that lead through the city's windows and into battles, and where Escape leads from their ends.</summary>
public sealed class WaysHomeTests : IDisposable
{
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
        equipDrawBtn recycle > ItemDrawUI MainUI
        StoryBtn stage formationBtn > DungeonInfoUI DungeonSceneUI MainUI
        """;

    /// <summary>What leads into a battle, the windows that come after it, and those that come when it was given up, where these are others.</summary>
    private const string Battles = """
        StoryBtn stage challengeBtn > DungeonSceneUI MainUI > MainUI
        StoryBtn stage formationBtn fightBtn > DungeonSceneUI MainUI > MainUI
        07_EquipBag_Btn material jump challengeBtn > HeroEquipBagUI MainUI > MainUI
        05_Hero_Btn hero jump challengeBtn > HeroDetailInfoUI HeroListingUI MainUI > MainUI
        11_Activity_Btn wayoftower path challengeBtn > WayOfTower ActionSelectUI MainUI
        11_Activity_Btn activeBtn Act0 Button_0 challengeBtn > ActiveDungeonUI ActionSelectUI MainUI > MainUI
        11_Activity_Btn holloksExpulsion ground challengeBtn > HolloksExpulsionUI ActionSelectUI MainUI > MainUI
        11_Activity_Btn holloksExpulsion boss fight fightBtn > HolloksExpulsionUI ActionSelectUI MainUI
        11_Activity_Btn endlessTowerBtn fight fightBtn > OstrevandCrusadeUI ActionSelectUI MainUI
        btn_Arena ArenaBtn ChoiceChallangeCandidate-Button fightBtn > ArenaUI ArenaSelectUI MainUI
        search search-stage challengeBtn > VesmarSearchUI MainUI
        """;

    /// <summary>What comes up by itself, and is no place to come back to.</summary>
    private static readonly string[] passing =
    [
        "GuideUI", "HorseUI", "NoticeUI", "HighNoticeUI", "TipsBoxUI", "MessageBoxUI", "GetRewardPromptBoxUI", "LevelTimeLimitUI", "RecommendCommodityUI", "SignUI",
        "TeamUpgradeUI", "LoadingUI", "WaitingUI",
    ];

    private readonly WorldHost world = new(WorldContent.FromFolder(ContentFiles.Folder));
    private readonly HeadlessGame game;

    public WaysHomeTests()
    {
        game = new HeadlessGame(world);
        game.Enter("Ann");
        game.Order("state full");
        GameUpdate.Instance.DealLogout();
        game.Runtime.Advance(1);
        game.EnterCity("Ann");
        Global.GuideStep = -1;
        game.Until(static () => HeadlessGame.HasAllData);
    }

    private static UIManager Windows => UIManager.Instance;

    /// <summary>The window in front.</summary>
    private static string Here => Windows.MLoadedUI.Values
        .Where(static w => w.Exists() && w.Object.IsActive && !passing.Contains(w.Object.Name)).MaxBy(static w => w.Depth)?.Object.Name ?? "nothing";

    public void Dispose()
    {
        game.Dispose();
        world.Dispose();
    }

    [Fact]
    public void EscapeLeadsBackByTheWayThatThePlayerWent() => Try(Ways, static () => { });

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    [InlineData(null)]
    public void EveryBattleLeadsHomeHoweverItEnds(bool? isWon) => Try(Battles, () => End(isWon), isWon is null);

    private void Try(string rows, Action end, bool isGivenUp = false) => Assert.All(rows.Split('\n').Select(static row => row.Trim().Split(" > ")), row =>
    {
        // An offer may have come up over the city.
        game.Runtime.Advance(0.5);
        Windows.CloseUI("LevelTimeLimitUI");
        Go(row[0]);
        end();
        Assert.Equal($"{row[0]} > {(isGivenUp ? row[^1] : row[1])}", $"{row[0]} > {Back()}");
    });

    private void Go(string way)
    {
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
                case "challengeBtn":
                    game.Until(static () => UGUI_DungeonInfoUI.mDungeonDetailInfo?.ID == UGUI_DungeonInfoUI.mDungeonID);
                    game.Click(step);
                    break;
                case "fightBtn":
                    game.Until(static () => Windows.getUI<UGUI_FormationFightUI>("FormationFightUI")?.mheros[0].MyCard is not null);
                    game.Click(step);
                    break;
                default:
                    game.Click(step);
                    break;
            }
        }
    }

    /// <summary>A cell of a list, as soon as it is there.</summary>
    private T First<T>(Func<T, bool> condition) where T : Component
    {
        T? found = null;
        game.Until(() => (found = CanvasRoot.Current.Object.GetInChildren<T>().FirstOrDefault(condition)) is not null);
        return found!;
    }

    /// <param name="isWon">None for a battle that is given up.</param>
    private void End(bool? isWon)
    {
        game.Until(static () => DungeonManager.Instance.dungeonState == DungeonState.DS_Start || Battle.Current?.TeamFight is StoredTeamFight { mArenaState: DungeonState.DS_Start });
        if (isWon is null)
        {
            game.Until(static () => Windows.getUI("FightUI") is not null);
            Windows.getUI<UGUI_FightUI>("FightUI")!.onClickExit();
            return;
        }

        game.Until(() =>
        {
            Windows.getUI<UGUI_FightUI>("FightUI")?.closeMonsterGuide();
            foreach (var unit in Battle.Root?.GetInChildren<ActorBase>().Where(unit => unit.mIsAlive && unit.mType == ActorType.AT_Enemy == isWon).ToArray() ?? [])
                DungeonStage.Kill(unit);
            return Global.isDungeonOver;
        });
    }

    /// <summary>Presses Escape until nothing is left but the city.</summary>
    /// <returns>The windows on the way.</returns>
    private string Back()
    {
        List<string> seen = [Here];
        for (var presses = 0; presses < 60 && (seen[^1] != "MainUI" || !Global.isInCityMap); presses++)
        {
            var input = game.Runtime.Single<Input>();
            input.Press(Key.Escape);
            game.Runtime.Advance();
            input.Release(Key.Escape);
            for (var i = 0; i < 10; i++)
                game.Runtime.Advance(0.05);
            if (Global.isInCityMap && Here != seen[^1])
                seen.Add(Here);
        }

        return string.Join(' ', seen.Skip(1));
    }
}
