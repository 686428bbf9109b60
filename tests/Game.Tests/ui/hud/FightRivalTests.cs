/*
 * Puts the battle screen into fights on the battle server and checks what it shows of the two
 * sides: icons, heads, life bars, ranks and stages of rewards. The helper Begin marks the battle
 * as online, describes it in a GameInfo and gives it to the errand's battle as an IBattleManager.
 * The tests then place heroes, call the methods by which the screen is told of changes, and read
 * the result by object name. The online flag and the list of roles are static, so a test that
 * begins several battles or lives has to reset them itself.
 */
using System.Numerics;
using ClientCore;
using Engine;
using static ClientCore.BattleGame;

namespace Game.Tests;

/// <summary>How the battle screen shows both sides of a battle on the battle server.</summary>
public sealed class FightRivalTests : IDisposable
{
    /// <summary>
    /// As many as the hero sheets that Begin adds, the three heroes twice over, so each index of a
    /// lane's team has its sheet.
    /// </summary>
    private const int TeamOfLane = 6;

    /// <summary>
    /// The first is the player's own wherever a test places several; the others are friends.
    /// </summary>
    private static readonly int[] heroes = [100021, 100024, 100061];

    private readonly FightStage stage = new();

    public void Dispose() => stage.Dispose();

    [Fact]
    public void ADeathMatchBeginsWithWhoFights()
    {
        var screen = Begin(GameType.GT_DeathMatch);
        // Of five heroes, 0 has fallen and both 0 and 1 are out after a winning streak. Three
        // plain icons come first, for 2, 3 and 4, then two resting ones; hero 0 counts as resting,
        // not as fallen. The sixth icon stays hidden. The other side's only hero is dead, so none
        // of its icons is seen.
        screen.UpdatePVPBattleDeathMatchInfo(new CampInfo_DeathMatch
        {
            Players =
            [
                new() { CurIndex = 2, ActorInfoIndex = [0, 1, 2, 3, 4], DeadActors = [0], WinningStreakOutActors = [0, 1] },
                new() { CampID = 1, ActorInfoIndex = [9], DeadActors = [9] },
            ],
        });
        Assert.Equal([(true, false, false), (true, false, false), (true, false, false), (true, false, true), (true, false, true), (false, false, false)], Row("own"));
        Assert.All(Row("other"), static icon => Assert.False(icon.IsSeen));
        Assert.Equal("<color=#ff9a80>Anna</color>", stage.Words("leftName"));

        (bool IsSeen, bool HasFallen, bool IsResting)[] Row(string side) =>
        [
            .. stage.Find("duel").Children.Where(child => child.Name.StartsWith(side, StringComparison.Ordinal)).Select(static icon => icon.Get<UGUI_FightUIDeathMatchBattleActorIcon>()!)
                .Select(static icon => (icon.Object.IsActive, icon.mDeathStateObj!.IsActive, icon.mWinningStreakObj!.IsActive)),
        ];
    }

    [Fact]
    public void StagesOfRewardsComeFourAtATime()
    {
        // The six stages must be known before the battle begins, as the screen shows the first
        // four of them right away.
        foreach (var points in (int[])[100, 200, 300, 400, 500, 600])
            Global.siegeRewards[points] = [];
        var screen = Begin(GameType.GT_Siege);
        Assert.Equal(("0", "100 200 300 400", 0), Shown());
        screen.SetPvPSiegeInfo(100, 0);
        // The bar spans the stages in sight: 100 of 400 points fill a quarter.
        Assert.Equal(("100", "100 200 300 400", 0.25f), Shown());
        screen.SetPvPSiegeInfo(450, 0);
        // Past 400 the next stages take over, and the bar starts from there: (450 - 400) / (600 -
        // 400) = 0.25.
        Assert.Equal(("450", "500 600", 0.25f), Shown());
        screen.SetPvPSiegeInfo(700, 0);
        // Beyond the last stage there is none left to show, and the bar stays full.
        Assert.Equal(("700", "", 1), Shown());

        (string, string, float) Shown() => (
            stage.Words("earned"),
            string.Join(' ', stage.Find("stages").Children.Where(static stage => stage.IsActive).Select(static stage => stage.Get<UGUI_FightElement>()!.mText.Text)),
            stage.Find("points").GetInChildren<Image>().First(static image => image.Object.Name == "fill").FillAmount);
    }

    [Fact]
    public void WhoHurtsTheBossIsRanked()
    {
        // The ranking finds the player's own line by this name and colours it.
        Global.player = new Player { Name = "Me" };
        var screen = Begin(GameType.GT_Boss);
        screen.setPvPTeamBossShowInfo([("<b>Anna", "1.5M(75.00%)"), ("Me", "500000(25.00%)")]);
        // Only two have done damage, so the third line is two empty texts with a space between,
        // which is why the expected string ends in blanks.
        Assert.Equal("1st 1.5M(75.00%) / <color=#3cff00>2nd</color> <color=#3cff00>500000(25.00%)</color> /  ", string.Join(" / ", new[] { 1, 2, 3 }.Select(Line)));
        // A player's name may contain tags. It has to go through Label.Plain, so that it can't
        // style the ranking.
        Assert.Equal(Label.Plain("<b>Anna"), stage.Find("damage1").Child("nameLabel")!.Get<Label>()!.Text);

        string Line(int place) => $"{stage.Words($"damage{place}")} {stage.Find($"damage{place}").Child("child")!.Get<Label>()!.Text}";
    }

    /// <summary>
    /// Six places hold the battle indices of the heroes, and -1 marks an empty one. A fallen hero
    /// gives his place up, and the next to arrive takes the first that is free: 7 8 becomes -1 8
    /// and then 9 8.
    /// </summary>
    [Fact]
    public void TheNextHeroTakesThePlaceOfAFallenOne()
    {
        // Begin receives this very dictionary, so units added to it later are seen by the battle
        // as well.
        var units = new Dictionary<int, ActorBase>();
        var screen = Begin(GameType.GT_SingleTower, units);
        var (first, second) = (FightStage.Place(heroes[0], ActorType.AT_Self), FightStage.Place(heroes[1], ActorType.AT_Friend));
        (units[7], units[8]) = (first, second);
        screen.SetHPvPBattleHeroActorIcons(first, 7, true);
        screen.SetHPvPBattleHeroActorIcons(second, 8, false);
        Assert.Equal((first, "7 8 -1 -1 -1 -1"), (screen.mMainActor, Row()));
        first.Info.Life = 500;
        screen.UpdateLifeBar(first);
        // A life of 500 fills half the bar, so a placed hero has 1000 when whole.
        Assert.Equal(0.5f, Icons()[0].mLifeImage!.FillAmount);
        first.Info.Life = 0;
        screen.UpdateLifeBar(first);
        Assert.Equal(("-1 8 -1 -1 -1 -1", false), (Row(), Icons()[0].mLifeImage!.Object.IsActive));

        screen.setPvPSingleTowerMainActor(second, 8);
        // Taking over the lead swaps the types too: the new leader becomes AT_Self and the former
        // one a friend.
        Assert.Equal((second, ActorType.AT_Self, ActorType.AT_Friend), (screen.mMainActor, second.mType, first.mType));
        screen.SetHPvPBattleHeroActorIcons(FightStage.Place(heroes[2], ActorType.AT_Friend), 9, false);
        Assert.Equal("9 8 -1 -1 -1 -1", Row());

        UGUI_FightUIHeroesActorIcon_ST[] Icons() =>
            [.. stage.Find("lane").Children.Where(static child => child.Name.StartsWith("own", StringComparison.Ordinal)).Select(static icon => icon.Get<UGUI_FightUIHeroesActorIcon_ST>()!)];

        string Row() => string.Join(' ', Icons().Select(static icon => icon.ActorIndex));
    }

    /// <summary>
    /// Goes from an ordinary battle to a lane of six and back. The heads must look at the end as
    /// they did at the beginning, so nothing of the lane's sizes may stay behind.
    /// </summary>
    [Fact]
    public void EveryHeroOfALaneHasAHeadAndTheNextBattleFindsThemAsTheyWere()
    {
        stage.Begin();
        var fresh = Heads();
        var units = new Dictionary<int, ActorBase>();
        var screen = Begin(GameType.GT_SingleTower, units);
        for (var i = 0; i < TeamOfLane; i++)
        {
            units[i] = FightStage.Place(100021 + i, i == 0 ? ActorType.AT_Self : ActorType.AT_Friend);
            screen.SetHPvPBattleHeroActorIcons(units[i], i, i == 0);
        }

        screen.setPvPSingleTowerMainActor(units[5], 5);
        // Only the leader's range is marked. He was the last to be placed, so the mark must have
        // moved from unit 0 to unit 5.
        Assert.Equal([5], units.Where(static unit => unit.Value.mEffectRangeObject is { IsActive: true }).Select(static unit => unit.Key));
        // Six different elements prove that no two heroes share a head.
        Assert.Equal((units[5], TeamOfLane), (screen.mMainActor, screen.mDict.Values.Select(static head => head.element).Distinct().Count()));
        Assert.Equal(["0.82", "0.82", "0.82", "0.82", "0.82", "1"], Heads());
        stage.Runtime.Advance();
        Assert.Single(stage.Texts, "Tab");
        // Begin has raised this static flag. It must be down before the next battle, and Heads
        // asks it as well.
        Global.isPvPBattle = false;
        stage.Begin();
        Assert.Equal(fresh, Heads());

        // Online, it only reads the heads that the lane has filled. In an ordinary battle it first
        // places two heroes and lets the screen show them; clearing the roles before that keeps a
        // second call from adding to the first.
        string[] Heads()
        {
            GameManager.Instance.mRoles.Clear();
            if (!Global.isPvPBattle)
            {
                GameManager.Instance.mRoles.AddRange(new[] { ActorType.AT_Self, ActorType.AT_Friend }.Select(static (side, i) => FightStage.Place(heroes[i], side)));
                stage.Screen.ShowTeam();
            }

            return [.. stage.Find("heads").Children.Where(static head => head.IsActive).Select(static head => $"{head.LocalScale.X}")];
        }
    }

    /// <summary>A look at a friend takes the buttons away, so no key leads there by accident.</summary>
    [Theory]
    [InlineData(GameType.GT_Tower, false)]
    [InlineData(GameType.GT_Siege, false)]
    [InlineData(GameType.GT_SingleTower, true)]
    public void OnlyOwnHeroesAreNext(GameType game, bool areOwn)
    {
        var screen = Begin(game);
        // The same three heroes stand in each game, one own and two friends, so the kind of game
        // alone decides whether the key is offered.
        GameManager.Instance.mRoles.AddRange(heroes.Select(static (id, i) => FightStage.Place(id, i == 0 ? ActorType.AT_Self : ActorType.AT_Friend)));
        screen.ShowTeam();
        stage.Runtime.Advance();
        Assert.Equal(areOwn, stage.Texts.Contains("Tab"));
    }

    /// <summary>
    /// The same hero comes twice, each time as a new actor. On the second round the screen must
    /// hold only the new one, with the lock opened and the countdown gone, although both were set
    /// at the end of the first.
    /// </summary>
    [Fact]
    public void WhoComesBackFightsOn()
    {
        var screen = Begin(GameType.GT_Solo);
        for (var life = 0; life < 2; life++)
        {
            var hero = FightStage.Place(heroes[0], ActorType.AT_Self);
            GameManager.Instance.mRoles.Add(hero);
            screen.ShowComing(hero);
            screen.setPvPMainActor(hero);
            stage.Runtime.Advance(0.1);
            Assert.Equal((hero, hero, false, ""), (screen.mMainActor, screen.mDict.Values.Single().actor, IsLocked(), stage.Words("back")));
            screen.setActorCommonLock(hero.Object.Name, true);
            screen.setActorSkillLock(hero.Object.Name, true);
            Assert.True(IsLocked());

            // Only whole seconds are told, so that he may be back before they are over.
            screen.setActorRelife(hero, 1);
            // The fallen actor leaves the roles here, so that only the new one is found in the
            // next round.
            GameManager.Instance.mRoles.Clear();
        }

        bool IsLocked() => stage.Find("1").Child("lock")!.IsActive;
    }

    /// <summary>
    /// With two heroes to a round, the second round begins at index 2, so the enemy's first icon
    /// shows the third hero.
    /// </summary>
    [Fact]
    public void RoundsTakeTwoHeroesEach()
    {
        var screen = Begin(GameType.GT_Herocraft);
        var sheets = heroes.Select(static id => new BattleGame.ActorInfo { ID = id }).ToArray();
        screen.InitPvPBattleHeroActor(sheets, new FighterInfo { ActorInfoIndex = [0, 1, 2] }, 2);
        Assert.Equal(heroes[2], screen.EnemyPvPHeroesCraftIcons[0].CardID);
        Assert.Equal((4, 0), (screen.GetHeroCraftPvPBattleHeroActorConnt_Self(), screen.GetHeroCraftPvPBattleHeroActorConnt_Enemy()));
        // Giving a hero his index in the battle takes one off the count, 4 to 3, and the first
        // icon keeps the 5. Clearing the icons brings the count back to 4.
        screen.SetHeroCraftPvPBattleHeroActorRealIndex(heroes[0], 5);
        Assert.Equal((3, 5), (screen.GetHeroCraftPvPBattleHeroActorConnt_Self(), screen.SelfPvPHeroesCraftIcons[0].PvPIndex));
        screen.ClearHeroActorIcon();
        Assert.Equal(4, screen.GetHeroCraftPvPBattleHeroActorConnt_Self());
        screen.HidePvPHeroesCraftTop();
        Assert.False(stage.IsSeen("craft"));
        screen.ShowPvPHeroesCraftTop();
        Assert.True(stage.IsSeen("craft"));
    }

    [Fact]
    public void AgainstTheComputerBothSidesHaveHeadsAndTheLeaderKeepsHisPlace()
    {
        ActorBase[] own = [], enemies = [];
        // The heroes are placed while the battle is being prepared, so that they are there when
        // the screen builds its heads. Both arrays stay empty until Begin has called this.
        var screen = stage.Begin(new CraftErrand(), prepare: _ =>
        {
            own = [.. heroes.Select(static (id, i) => FightStage.Place(id, i == 0 ? ActorType.AT_Self : ActorType.AT_Friend))];
            enemies = [.. heroes.Select(static id => FightStage.Place(id, ActorType.AT_Enemy))];
            GameManager.Instance.mRoles.AddRange(own);
        });
        Assert.Equal(("lead 1, 1, 1", "1, 1, 1"), (Heads("heads"), Heads("others")));

        // The leader dies and the second enemy loses half his life. After the change the second
        // hero leads from his own place; the row isn't sorted anew.
        DungeonStage.Kill(own[0]);
        enemies[1].Info.Life = 500;
        screen.UpdateLifeBar(enemies[1]);
        Assert.True(screen.HeroesChangeNextHero());
        Assert.Equal(("0, lead 1, 1", "1, 0.5, 1"), (Heads("heads"), Heads("others")));
        // The screen's main actor and the fight's main character are kept apart, so both have to
        // follow the change.
        Assert.Equal((own[1], own[1].Object), (screen.mMainActor, FightStage.Fight.mainCharacter));

        screen.changeHero(own[2].Object.Name);
        Assert.Equal("0, 1, lead 1", Heads("heads"));
        // The mark at the feet of the leader may be active on one hero only, also after a second
        // change.
        Assert.Equal([false, false, true], own.Select(static hero => hero.Object.Children.Any(static mark => mark.IsActive && mark.Name.StartsWith("NotifyPanel", StringComparison.Ordinal))));
        enemies[1].Info.Life = 0;
        screen.updateHeroesEnemyHeadIcon(enemies[1]);
        Assert.True(screen.mHeroesCraftEnemyDict[enemies[1].Object.Name].element!.mDeathImage!.IsActive);

        // Writes each visible head as its share of life, with "lead" before the chosen one: "0,
        // lead 1, 1" is a fallen hero, the leader in full health and another.
        string Heads(string row) => string.Join(", ", stage.Find(row).Children.Where(static head => head.IsActive).Select(static head => head.Get<UGUI_FightUIHeadElement>()!)
            .Select(static head => $"{(head.mSelState.Object.IsActive ? "lead " : "")}{head.mLifeBar.FillAmount}"));
    }

    /// <summary>A look at a friend takes the joystick and the buttons away. Where the joystick was, a finger finds it again.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void WhoeverSteersWhileHeLooksAtAFriendIsWithHisOwnHeroAgain(bool byKeys)
    {
        var screen = Begin(GameType.GT_Tower);
        var (hero, friend) = (FightStage.Place(heroes[0], ActorType.AT_Self), FightStage.Place(heroes[1], ActorType.AT_Friend));
        GameManager.Instance.mRoles.AddRange([hero, friend]);
        // The actors and heads have to be known to the screen before a leader is set, as
        // changeHero later looks for the friend by name.
        screen.ReloadActorDict();
        screen.updateHeadIcon();
        screen.setPvPMainActor(hero);
        FightStage.Fight.mainCharacter = hero.Object;
        screen.changeHero(friend.Object.Name);
        Assert.Equal((friend.Object, false), (FightStage.Fight.mainCharacter, screen.bottomRight!.IsActive));
        var input = stage.Runtime.Single<Input>();
        if (byKeys)
            input.Press(Key.D);
        else
            input.Press(MouseButton.Left, new Vector2(100, 620));
        // The input is only taken up when the clock moves. After that the own hero leads again and
        // the buttons are back.
        stage.Runtime.Advance(0.1);
        Assert.Equal((hero.Object, true), (FightStage.Fight.mainCharacter, screen.bottomRight.IsActive));
    }

    /// <summary>On long lanes one may stand alone. Nobody is told there to let his heroes fight by themselves: they can't.</summary>
    [Fact]
    public void WhoeverIsAloneOnALaneReadsWhereToGo()
    {
        // The way is given here because the hint with the arrow depends on it; the other tests
        // leave it at null.
        Begin(GameType.GT_SingleTower, way: Vector3.UnitZ).setPvPMainActor(FightStage.Place(heroes[0], ActorType.AT_Self));
        Global.OpenAI = true;
        stage.Runtime.Advance(7);
        Assert.Contains("Walk on! The arrow leads to the nearest enemy.", stage.Texts);
        Assert.False(stage.IsSeen("auto"));
    }

    /// <summary>
    /// Begins an online battle of the given kind. Without units the battle knows no actors, and
    /// attacking is allowed throughout. The dictionary is passed on, not copied, so a test can fill
    /// it afterwards.
    /// </summary>
    private UGUI_FightUI Begin(GameType kind, Dictionary<int, ActorBase>? units = null, Vector3? way = null)
    {
        Global.isPvPBattle = true;
        // Anna is the only fighter. She has four heroes in a Herocraft battle and six in the other
        // kinds, numbered from 0 as indices into the sheets added next.
        var game = new GameInfo { GameType = kind, FighterInfos = [new() { Name = "Anna", UUID = "anna", ActorInfoIndex = [.. Enumerable.Range(0, kind == GameType.GT_Herocraft ? 4 : TeamOfLane)] }] };
        game.addActorInfo([.. heroes.Concat(heroes).Select(static id => new BattleGame.ActorInfo { ID = id })]);
        return stage.Begin(new OnlineErrand(), prepare: battle => battle.Online = Witness.Of<IBattleManager>(
            [], (nameof(IBattleManager.battleGameInfo), game), (nameof(IBattleManager.AllActors), units ?? []), (nameof(IBattleManager.MayAttack), true), (nameof(IBattleManager.Way), way)));
    }

    /// <summary>
    /// An arena errand that answers with the map of the craft battle against the computer, which is
    /// what gives both sides their heads.
    /// </summary>
    private sealed class CraftErrand : ArenaErrand
    {
        public override MapType Screen => MapType.MT_HeroesCraft_PVAI;
    }
}
