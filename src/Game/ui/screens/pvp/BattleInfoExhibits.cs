/*
 * Supplies the gallery with exhibits of the windows around a battle between players, filled with
 * invented data. List pairs a name with an action, and Page wraps both so that the action runs
 * only when the exhibit is shown. Open then sets a sample player, opens the battle window and
 * hands it to the action. Game, Match and Result build matching data: the first fighter is the one
 * who looks, and actors are numbered through from the first side to the second.
 */
using ClientCore;
using Engine;
using static ClientCore.BattleGame;

namespace Game;

/// <summary>What lies over a battle between players, page by page.</summary>
public sealed class BattleInfoExhibits : IExhibits
{
    /// <summary>
    /// Shared by the player, the first fighter and the first record, so that all three are the same
    /// person.
    /// </summary>
    private const string Me = "me";

    /// <summary>
    /// Game takes one for each actor, 2 × players × team in all. The lane exhibit, with six a side,
    /// needs all twelve, so a larger game needs more entries.
    /// </summary>
    private static readonly int[] heroes = [100024, 100061, 100001, 100022, 100011, 100003, 100021, 100071, 100044, 100064, 100066, 100080];

    public IEnumerable<Exhibit> List(GalleryContent content) =>
    [
        Page(" solo", static pages => pages.ShowBattleCountDownPage(Game(GameType.GT_Solo, 1))),
        Page(" towers", static pages => pages.ShowBattleCountDownPage(Game(GameType.GT_Tower, 1, players: 3))),
        Page(" stage", static _ =>
        {
            // The first three become the team and the last three the enemies. Quality runs 1, 2,
            // 3, 4, 5 and starts at 1 again for the sixth.
            Card[] team = [.. heroes.Take(6).Select(static (id, place) => new Card { ID = id, Quality = place % 5 + 1, Level = 20 + place, BattlePoint = 2100 + 130 * place })];
            var enemies = new Dungeon.DAEnemyHero { Monsters = [.. team.Skip(3).Select(static card => new Dungeon.Monster { CardID = card.ID })] };
            Global.battleData = new BattleData { Team = [.. team.Take(3)], Actions = [enemies] };
            // The enemies above carry only a CardID; their cards are entered under it here,
            // together with those of the team.
            foreach (var card in team)
                Global.battleData.Monsters[card.ID] = card;
            // Opens a different window, so the battle window that Open hands over goes unused.
            UIManager.Instance.OpenUIAsync("VSUI", static (_, window) => ((UGUI_VSUI)window!).ShowBattleCountDownPageByTower(static () => { }));
        }),
        Page(" lane", static pages => pages.ShowBattleCountDownPage(Game(GameType.GT_SingleTower, 6))),
        Page(" order", static pages => pages.ShowBattleDeathMatchCountDownPage(Match(5), Game(GameType.GT_DeathMatch, 5))),
        Page(" choice", static pages =>
        {
            pages.mPvPSelectRoleFightPage.InitUI(Game(GameType.GT_DeathMatch, 5));
            pages.SetChooseTurn(3);
            pages.SetChooseState(true, false);
            // In a game of five a side, Game numbers the first side 0 to 4 and the second 5 to 9,
            // so 1, 0 and 7, 5 come from different sides.
            pages.UpdataPvPBattleSelectHeroInfo([1, 0], [7, 5], true);
        }),
        Page(" winner", static pages => pages.ShowChoiceNextBattleActor(-1, 0, Game(GameType.GT_DeathMatch, 5).ActorInfos[1], "Greta Holm")),
        Page(" revival", static pages => pages.showSingleTowerRebirthCDPage(12)),
        Page(" won", static pages => pages.ShowBattleFinishWinPage(Result(true), Game(GameType.GT_DeathMatch, 5), Match(5))),
        Page(" points", static pages => pages.ShowBattleFinishWinPage(Result(true), Game(GameType.GT_Siege, 1, players: 3), null)),
        Page(" lost", static pages => pages.ShowBattleFinishLosePage(Result(false), Game(GameType.GT_Solo, 1), null)),
        Page(" group fight", static pages => ShowHunt(pages.ShowBattleFinishWinPage, isWon: true)),
        Page(" group fight lost", static pages => ShowHunt(pages.ShowBattleFinishLosePage, isWon: false)),
        Page(" data", static pages =>
        {
            pages.ShowBattleFinishWinPage(Result(true, players: 3), Game(GameType.GT_Tower, 1, players: 3), null);
            // The button reads the game and result that showing the page has stored, so the page
            // has to be shown first. Three players a side give the data page six records.
            pages.mUGUI_PvPBattleInfo_BattleFinishWinPage.OnClickDataButton();
        }),
        Page(" season", static pages => pages.mUGUI_RankResultPage.PlayerEffect(Result(true))),
        Page(" season lost", static pages => pages.mUGUI_RankResultPage.PlayerEffect(Result(false))),
    ];

    private static Exhibit Page(string name, Action<UGUI_PvPBattleInfoUI> show) =>
        LiveWindow.Exhibit($"PvPBattleInfoUI{name}", () => LiveWindow.WithTables(() => Open(show)));

    private static void Open(Action<UGUI_PvPBattleInfoUI> show)
    {
        // Set before the window opens, with the UUID that Game gives to its first fighter.
        Global.player = new Player { UUID = Me, Name = "Ann", Level = 30 };
        UIManager.Instance.OpenUIAsync("PvPBattleInfoUI", (_, window) => show((UGUI_PvPBattleInfoUI)window!));
    }

    private static void ShowHunt(Action<FightGame.GameResult, GameInfo, CampInfo_DeathMatch?> show, bool isWon)
    {
        CampInfo_Boss damage = new() { AllPlayerInfo = [new() { mName = "Greta Holm", mDamage = 1_520_000, mTotalDamage = 2_000_000 }] };
        // For GT_Boss the finish page reads BestHunter while it is being shown, so the damage has
        // to be raised before show is called.
        BattleManager.Rehearse().Raise(new BattleClient.S2C_NotifyCampInfo { GameType = GameType.GT_Boss, CampInfos = [damage] });
        show(Result(isWon), Game(GameType.GT_Boss, 1, players: 3), null);
    }

    /// <summary>A game of two sides whose first player is the one who looks.</summary>
    private static GameInfo Game(GameType type, int team, int players = 1)
    {
        GameInfo game = new() { GameType = type, MaxFighterPerSide = players, MaxActorPerFighter = team };
        string[] names = ["Ann", "Greta Holm", "Old Tobias", "Mirabel", "The Cooper", "Young Sam"];
        // Each round adds one fighter and the actors that belong to him. With five a side, fighter
        // 1 gets actors 5 to 9. There are six names, so three players a side is the most.
        foreach (var i in Enumerable.Range(0, 2 * players))
        {
            game.addActorInfo([.. Enumerable.Range(i * team, team).Select(static place => new BattleGame.ActorInfo
            {
                ID = heroes[place], Quality = place % 5 + 1, Star = place % 4 + 1, Level = 20 + place, BattlePoint = 2100 + 130 * place,
            })]);
            // The fighter's first actor lends him card, quality and star. This counts on
            // addActorInfo appending in order.
            var leader = game.ActorInfos[i * team];
            game.FighterInfos.Add(new FighterInfo
            {
                UUID = i == 0 ? Me : $"{i}", Name = names[i], Level = 30 + i, CardID = leader.ID, CardQuality = leader.Quality, CardStar = leader.Star,
                BattlePoint = 12_345 + 400 * i, ActorInfoIndex = [.. Enumerable.Range(i * team, team)],
            });
        }

        return game;
    }

    /// <summary>
    /// The second side has lost all its actors, which fits the victory it is shown with. The first
    /// side uses the numbers 0, 1 and 2, so the team must have at least three.
    /// </summary>
    private static CampInfo_DeathMatch Match(int team) => new()
    {
        Players =
        [
            new() { CampID = 0, ActorInfoIndex = [.. Enumerable.Range(0, team)], DeadActors = [0, 2], WinningStreakOutActors = [1] },
            new() { CampID = 1, ActorInfoIndex = [.. Enumerable.Range(team, team)], DeadActors = [.. Enumerable.Range(team, team)] },
        ],
    };

    /// <summary>
    /// The first half of the records goes to camp 0, the second to camp 1. With three players a
    /// side, the camps are 0, 0, 0, 1, 1, 1, the kills 4, 4, 3, 3, 2, 2 and the deaths 1, 1, 2, 2,
    /// 3, 3.
    /// </summary>
    private static FightGame.GameResult Result(bool isWon, int players = 1) => new()
    {
        Win = isWon, CurSeasonPoint = 655, CurSeasonPointChange = isWon ? 15 : -12, CurGroup = 3, PointToNextGroup = 245,
        Rewards = [.. Reward.ParseList(isWon ? "0,15000;5,50;8,5,30005,2" : "0,2000;5,8")],
        PlayerRecords = [.. Enumerable.Range(0, 2 * players).Select(i => new FightGame.PlayerRecord { UUID = i == 0 ? Me : $"{i}", CampID = i / players, Kills = 4 - i / 2, Death = 1 + i / 2 })],
    };
}
