/*
 * Lists gallery exhibits that start a real battle and then bring the battle screen into a chosen
 * state. Most go through Fight, which loads the tables, fills the shared Global fields, starts the
 * dungeon, waits for the screen, runs the exhibit's own action and finally makes sure that a
 * settlement is shown. FightRounds and FightComputer instead build arena data and hand it to the
 * arena managers as a successful answer. Cards and skills are made from the template sets, so
 * Prepare has to run to its end before any of them is built. The battle state is global, so a new
 * exhibit overwrites that of the last.
 */
using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

/// <summary>The battle screen over a battle that is really fought.</summary>
public sealed class BattleExhibits : IExhibits
{
    private const int Stage = 1001005;
    private const int BossStage = 1001012;
    private const int Defence = 1001009;
    private const int WorldBoss = 7001000;
    /// <summary>
    /// Shared by the player, the units from Make and the cards in both settlements, so that they
    /// agree.
    /// </summary>
    private const int Level = 5;

    /// <summary>
    /// At least three are needed: ShowNumbers stops when it finds fewer heroes, and the pair
    /// exhibit names the second one.
    /// </summary>
    private static readonly int[] team = [100024, 100021, 100061];
    private static readonly int[] others = [100001, 100022, 100023, 100025];

    /// <summary>
    /// Building the list starts no battle. Each entry holds a function, and the fight begins when
    /// that is called.
    /// </summary>
    public IEnumerable<Exhibit> List(GalleryContent content) =>
    [
        Screen("FightUI", static _ => { }),
        Screen("FightUI pause", static screen => screen.onPause(true)),
        Screen("FightUI boss", static screen => screen.Run(screen.showBossWarning(null))),
        Screen("FightUI secrets", static screen => screen.Run(screen.showSpecialQuest())),
        Screen("FightUI count", static screen => screen.Run(screen.showReadyCount(3))),
        Screen("FightUI pair", static screen => screen.Run(screen.ShowCoupleCardEffect(team[1]))),
        Screen("FightUI lesson", static screen => screen.showMonsterGuide(2003)),
        Screen("FightUI streak", ShowKill),
        Lanes("FightUI lane", 1003002, 8, static _ => ToTheFront(0)),
        Lanes("FightUI two lanes", 1003003, 9, static _ => ToTheFront(-5)),
        Lanes("FightUI runes", 1003002, 8, ShowRunes),
        new("window", "FightUI defence", static () => GameUpdate.Instance.Run(Fight(static _ => { }, Defence, 7, DefenceScript()))),
        new("window", "FightUI base lost", static () => GameUpdate.Instance.Run(Fight(static _ => LoseBase(), Defence, 7, DefenceScript()))),
        new("window", "FightUI world boss", static () => GameUpdate.Instance.Run(
            Fight(static _ => { }, WorldBoss, 33, [Group(1, 200033)], errand: new WorldBossErrand()))),
        Screen("FightUI worth", static screen => screen.HolloksExpulsionFightEnd(true, 184, 520)),
        Screen("FightUI guild boss", static screen => screen.GuildDungeonFinish(GuildGains())),
        Screen("FightUI defeat", static screen => screen.FightEnd(false, new())),
        new("window", "FightUI lost to a boss", static () => GameUpdate.Instance.Run(Fight(static screen => screen.Run(LoseToBoss(screen)), Stage, 2, [Group(1, 200242)]))),
        Screen("FightUI victory", static screen => screen.FightEnd(true, Gains())),
        new("window", "FightUI first victory", static () => GameUpdate.Instance.Run(Fight(static screen =>
        {
            // Puts an entry with only its ID set into group 1 before the victory is shown. The ID
            // is that of the stage which Fight begins below.
            ClientData.DungeonData.OnGetDungeonsByGroupID(1, [new() { ID = BossStage }]);
            screen.FightEnd(true, Gains());
        }, BossStage, 2, [Group(1, 200242)]))),
        Screen("FightUI missed stars", static screen =>
        {
            (Global.conditions[1].Type, Global.conditions[2].Type) = (Dungeon.StarConditionType.SCT_AllHeroLifePercent, Dungeon.StarConditionType.SCT_IntellectOnly);
            // Fight has set the three conditions before this action runs, so the second and third
            // can be replaced here, ahead of FightEnd. The first, finishing the dungeon, stays.
            Global.conditions[1].Value = 20_000;
            screen.FightEnd(true, Gains());
        }),
        Screen("FightUI statistics", static screen => screen.After(8, () =>
        {
            screen.FightEnd(false, new());
            screen.onClickRecord();
        })),
        Screen("FightFontUI", static screen => screen.Run(ShowNumbers())),
        new("window", "FightUI rounds", static () => GameUpdate.Instance.Run(FightRounds())),
        new("window", "FightUI craft heads", static () => GameUpdate.Instance.Run(FightComputer())),
        Screen("FightUI summit", static screen => screen.showSummitArenaResultPage(true, [true, false, true], 99, 214)),
    ];

    /// <param name="show">What is done once the heroes stand on the field.</param>
    internal static Exhibit Screen(string name, Action<UGUI_FightUI> show) =>
        new("window", name, () => GameUpdate.Instance.Run(Fight(show, Stage, 2, [Group(1, 200001, 200001, 200002), Group(2, 200003)])));

    /// <summary>
    /// Unlike Screen, lets the caller choose stage and map, and uses the script in which both sides
    /// have a base, a tower and footmen.
    /// </summary>
    private static Exhibit Lanes(string name, int stage, int map, Action<UGUI_FightUI> show) =>
        new("window", name, () => GameUpdate.Instance.Run(Fight(show, stage, map, LaneScript())));

    private static IEnumerator<Wait?> Prepare()
    {
        GameContent.Open(Path.Combine(AppContext.BaseDirectory, "content"));
        // Passes on each step of the inner iterator, so that its waits hold for the caller as
        // well. The player is set only when the tables are through.
        for (var steps = LiveWindow.LoadTables(); steps.MoveNext();)
            yield return steps.Current;
        Global.player = new Player { Level = Level, Name = "Anna" };
    }

    /// <summary>A match of the summit arena in its last round.</summary>
    private static IEnumerator<Wait?> FightRounds()
    {
        // Make and AddSkills read the tables, so the teams can't be built before this loop ends.
        for (var steps = Prepare(); steps.MoveNext();)
            yield return steps.Current;
        // Five attackers, the team and two more, stand against four defenders.
        var pair = new SummitArena.BattleTeamPair { Attacker = [.. team.Append(100026).Append(100031).Select(Make)], Defender = [.. others.Select(Make)] };
        // The first pair is empty, the second has attackers only and the third has both sides. The
        // second uses the attackers of the third, so adding the skills of the third pair covers
        // them all.
        var battle = new SummitArena.BattleData { UUID = "exhibit", TeamPairs = [new(), new() { Attacker = pair.Attacker }, pair] };
        AddSkills(battle.Skills, pair.Attacker.Concat(pair.Defender));
        SummitArenaManager.onSummitArenaAttack(SysError.E_Ok, 0, "", battle);
    }

    /// <summary>Heroes against those of the computer, on the field of the arena.</summary>
    private static IEnumerator<Wait?> FightComputer()
    {
        for (var steps = Prepare(); steps.MoveNext();)
            yield return steps.Current;
        // Three against three: the last of the four opponents is left out.
        var battle = new PVPBattleData { UUID = "exhibit", Attackers = [.. team.Select(Make)], Defenders = [.. others.Take(3).Select(Make)] };
        AddSkills(battle.Skills, battle.Attackers.Concat(battle.Defenders));
        ArenaManager.onArenaAttack(Arena.AttackResult.AR_Ok, 0, "", battle);
        // The errand can only be exchanged on a battle that exists, and the call above doesn't
        // return one.
        yield return Wait.Until(static () => Battle.Current is not null);
        Battle.Current!.Errand = new CraftErrand();
    }

    private static IEnumerator<Wait?> Fight(
        Action<UGUI_FightUI> show, int stage, int map, List<Dungeon.Action> script, Errand? errand = null)
    {
        for (var steps = Prepare(); steps.MoveNext();)
            yield return steps.Current;
        // Comes after Prepare, as SetUp makes its cards from the tables, and before the dungeon
        // begins.
        Global.battleData = SetUp(map, script);
        Global.conditions =
        [
            new() { Type = Dungeon.StarConditionType.SCT_FinishDungeon },
            new() { Type = Dungeon.StarConditionType.SCT_NoDeath },
            new() { Type = Dungeon.StarConditionType.SCT_TimeLimitation, Value = 150 },
        ];
        // Has to be settled before the next lines, which pass the errand on and read its map. Only
        // the world boss exhibit brings its own.
        errand ??= new StageErrand();
        DungeonManager.Begin(Global.dungeonSet.getDungeon(stage), errand, 180);
        SceneManager.Instance.OnRealStartLoadMap(map, errand.Map);
        // Both parts are needed: the dungeon must have started, and the screen must exist because
        // the next line takes it without a check for null.
        yield return Wait.Until(static () => DungeonManager.Instance.dungeonState == DungeonState.DS_Start && UIManager.Instance.getUI("FightUI") is not null);
        var screen = UIManager.Instance.getUI<UGUI_FightUI>("FightUI")!;
        show(screen);

        // Nobody answers here: the fight goes to its end all the same.
        yield return Wait.Until(static () => Global.isDungeonOver);
        // Leaves six seconds after a win and one after a defeat for a settlement to come by
        // itself.
        yield return Wait.Seconds(DungeonManager.Instance.mCurDungeonResult ? 6 : 1);
        // Fills in only where the screen has no settlement yet, so one that is already there isn't
        // replaced. The same gains are handed over after a defeat too.
        if (screen.mSettlement is null)
            screen.FightEnd(DungeonManager.Instance.mCurDungeonResult, Gains());
    }

    /// <summary>Leads the heroes to where the armies meet.</summary>
    private static void ToTheFront(float lane)
    {
        // Sets the heroes one behind the other and one step apart across the lane, keeping their
        // height. With lane −5 the first three stand at x −3, −4, −5 and z −5, −4, −3.
        foreach (var (i, hero) in DungeonManager.Instance.mTeamRoles.Values.Index())
            hero.Object.Position = new Vector3(-3 - i, hero.Object.Position.Y, lane + i);
    }

    /// <summary>All kinds of runes around the player's hero, who holds one already.</summary>
    private static void ShowRunes(UGUI_FightUI screen)
    {
        var hero = Battle.Current!.mainCharacter!;
        foreach (var (i, kind) in Enum.GetValues<RuneType>().Where(static kind => kind != RuneType.RT_None).Index())
        {
            // If a rune can't be put down, everything ends here, including the notice and the icon
            // after the loop.
            if (RuneTrigger.Put(Battle.Root!) is not { } rune)
                return;
            // Lays the runes out in a zigzag ahead of the hero: the first is 2 away in x and 0 in
            // z, the second 3.6 and 2, the third 5.2 and 0.
            rune.Position = hero.Position + new Vector3(2 + 1.6f * i, 0, i % 2 * 2);
            RuneTrigger.Show(rune, kind);
        }

        screen.ShowRuneRefreshText("Supplies have been refreshed.");
        screen.mMainActor?.mHaveRuneType = RuneType.RT_Speed;
        screen.ShowRebirthIcon(true);
    }

    private static IEnumerator<Wait?> LoseToBoss(UGUI_FightUI screen)
    {
        // Fight waits only for the start of the dungeon. This holds the defeat back until the
        // lesson about the boss is there.
        yield return Wait.Until(static () => DungeonManager.Instance.LessonOfBoss is not null);
        screen.FightEnd(false, new());
    }

    private static void LoseBase()
    {
        // Hits up to two of the player's towers for twice their full life each, so a tower with
        // 500 life gets a hit of 1000.
        foreach (var tower in DungeonDefenseType.Instance!.mSelfTowerDict.Values.Take(2))
            tower.onHit(null, -1, false, tower.Info.MaxLife * 2, false, false, 0, false, true);
    }

    /// <summary>All that rises from units, again and again.</summary>
    private static IEnumerator<Wait?> ShowNumbers()
    {
        // The heroes are read anew in each round, which lasts 1.4 seconds. The loop ends once the
        // number display is gone or fewer than three heroes are left.
        while (GameManager.Instance.mFightFontUI is { } numbers && DungeonManager.Instance.mTeamRoles.Values.Select(static h => h.Object).ToArray() is [var one, var two, var three, ..])
        {
            numbers.setDamage(1284, one, false);
            numbers.setDamage(5120, two, true);
            numbers.setHeal(640, three, false);
            yield return Wait.Seconds(0.7);
            numbers.setMiss(one);
            numbers.setInfo(0, 250, two);
            numbers.setSelfHitDamage(312, three, false);
            yield return Wait.Seconds(0.7);
        }
    }

    private static void ShowKill(UGUI_FightUI screen)
    {
        var heroes = DungeonManager.Instance.mTeamRoles;
        screen.ShowHonourBanner(2);
        // Takes the first and the last hero by their place, 0 and 2 in a team of three. Both come
        // from the player's own team, which must not be empty.
        screen.ShowDetailBanner(heroes.GetAt(0).Value, heroes.GetAt(heroes.Count - 1).Value);
    }

    /// <summary>
    /// The card entries grow with the place in the team: stars and quality run 1, 2, 3 and the
    /// levels gained 0, 1, 2, so the page shows cards with and without a level gained.
    /// </summary>
    private static Dungeon.Settlement Gains() => new()
    {
        Gold = 1250, Experience = 60, CardExperience = 31, PlayerEndExpPercent = 0.6f, GoldBySceneObj = 40, GemsBySceneObj = 2,
        Items = [new(Item.Type.T_Material, 30002, 2, 0, 0, 0, 0, 0, 0, false)],
        Rewards = [new NReward(AttributeType.AT_Gems, 10), new IReward { ItemType = Item.Type.T_Material, ItemID = 30001, ItemNum = 3 }, new NReward(AttributeType.AT_Vitality, 5)],
        CardExpInfo =
        [
            .. team.Select(static (id, i) => new Card.ExperienceInfo
            {
                CardID = id, CardStar = 1 + i, CardQuality = 1 + i, CurLevel = Level, LevelUpNum = i, BeginExpPercent = 0.4f, EndExpPercent = 0.7f,
            }),
        ],
    };

    private static GuildDungeon.GuildDungeonSettlement GuildGains() => new()
    {
        TotalKilledHP = 128450, BossHurtRatio = 0.123456f, BossHPRatio = 0.4f, RewardContribution = 60, Rewards = [.. Reward.ParseList("0,20000;8,5,30002,3")],
        CardSimpleInfo = [.. team.Select(static id => new Card.MetaData { ID = id, Level = Level, Star = 2, Quality = 3 })],
    };

    /// <summary>
    /// After the base and the tower come four groups of 2, 2, 3 and 3 enemies, whose group numbers
    /// alternate between 1 and 2.
    /// </summary>
    private static List<Dungeon.Action> DefenceScript() =>
    [
        new Dungeon.DABase { Towers = Units(200101) }, new Dungeon.DATower { Towers = Units(200103) },
        Group(1, 200015, 200015), Group(2, 200015, 200016), Group(1, 200015, 200015, 200016), Group(2, 200015, 200015, 200015),
    ];

    /// <summary>
    /// Each side gets a base, a tower and five footmen; the enemy also gets two heroes. Entries
    /// that don't set IsEnemy are the player's.
    /// </summary>
    private static List<Dungeon.Action> LaneScript() =>
    [
        new Dungeon.DABase { Towers = Units(200115) }, new Dungeon.DATower { Towers = Units(200117) },
        new Dungeon.DAFootman { Monsters = Units(200111, 200111, 200111, 200112, 200112) },
        new Dungeon.DABase { IsEnemy = true, Towers = Units(200116) }, new Dungeon.DATower { IsEnemy = true, Towers = Units(200118) },
        new Dungeon.DAFootman { IsEnemy = true, Monsters = Units(200113, 200113, 200113, 200114, 200114) },
        new Dungeon.DAEnemyHero { Monsters = Units(100068, 100086) },
    ];

    private static Dungeon.DAMonster Group(int group, params int[] units) => new() { GroupID = group, Monsters = Units(units) };

    private static List<Dungeon.Monster> Units(params int[] units) => [.. units.Select(static id => new Dungeon.Monster { CardID = id })];

    private static BattleData SetUp(int map, List<Dungeon.Action> script)
    {
        var battle = new BattleData { UUID = "exhibit", MapID = map, Team = [.. team.Select(Make)], Actions = script };
        // Makes one card for each kind of unit: three monsters with the same id share one entry.
        // An action that the switch doesn't name adds no units, so a new kind used in a script
        // needs its own arm here.
        foreach (var unit in script.SelectMany(static step => step switch
        {
            Dungeon.DAMonster group => group.Monsters,
            Dungeon.DABase main => main.Towers,
            Dungeon.DATower tower => tower.Towers,
            Dungeon.DAFootman footmen => footmen.Monsters,
            Dungeon.DAEnemyHero heroes => heroes.Monsters,
            _ => [],
        }))
            battle.Monsters[unit.CardID] = Make(unit.CardID);

        // Has to follow the loop, because it also reads the monsters that were added there.
        AddSkills(battle.Skills, battle.Team.Concat(battle.Monsters.Values));
        return battle;
    }

    private static void AddSkills(OrderedDictionary<int, Skill> skills, IEnumerable<Card> units)
    {
        // Ids of 0 or below stand for no skill and are passed over.
        foreach (var id in units.SelectMany(static card => card.Skills).Where(static skill => skill > 0))
        {
            var row = SkillTemplateSet.Instance.getSkillTemplate(id);
            // Writes by key, so a skill that several units share is simply set again, where adding
            // it twice would fail.
            skills[id] = new Skill(id, row.Level, row.Colddown, row.Range)
            {
                Damage = row.Damage, TargetNumber = row.TargetNumber, CastTime = row.CastTime, EffectTime = row.EffectTime,
                EffectRange = row.EffectRange, EffectNumber = row.EffectNumber, EffectDamage = row.EffectDamage, Percent = row.Percent,
                Param = row.Param, Params = [.. row.Params], ChargeTime = row.ChargeTime, CanBreakCharge = row.CanBreak,
            };
        }
    }

    private static Card Make(int id)
    {
        var row = CardTemplateSet.Instance.getCardTemplate(id);
        // The level is the same for every unit, while star and quality come from the unit's own
        // row.
        return new Card(new Card.MetaData { ID = id, Level = Level, Star = row.Star, Quality = row.Quality })
        {
            // Empty places in the row are dropped, so skills of 7, 0, 9 become 7, 9.
            DamageAmplifyEx = 10000, DamageResistEx = 10000, AIPath = row.AIPath, Skills = [.. row.Skills.Where(static skill => skill != 0)],
        };
    }

    /// <summary>
    /// An arena errand that differs only in its screen type. FightComputer puts it in place of the
    /// battle's own errand.
    /// </summary>
    private sealed class CraftErrand : ArenaErrand
    {
        public override MapType Screen => MapType.MT_HeroesCraft_PVAI;
    }
}
