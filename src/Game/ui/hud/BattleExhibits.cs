using ClientCore;
using Engine;

namespace Game;

/// <summary>The battle screen over a battle that is really fought.</summary>
public sealed class BattleExhibits : IExhibits
{
    private const int Level = 5;

    private static readonly int[] team = [100021, 100024, 100061];

    public IEnumerable<Exhibit> List(GalleryContent content) =>
    [
        Screen("FightUI", 1001005, static () => { }),
    ];

    private static Exhibit Screen(string name, int stage, Action show) => new("window", name, () => GameUpdate.Instance.Run(Fight(stage, show)));

    /// <param name="show">What is done once the heroes stand on the field.</param>
    private static IEnumerator<Wait?> Fight(int stage, Action show)
    {
        GameContent.Open(Path.Combine(AppContext.BaseDirectory, "content"));
        for (var steps = Global.loadSettings(); !Global.settingsLoaded && steps.MoveNext();)
            yield return steps.Current;
        Global.battleData = SetUp([200001, 200001, 200002], [200003]);
        Global.conditions =
        [
            new() { Type = Dungeon.StarConditionType.SCT_FinishDungeon },
            new() { Type = Dungeon.StarConditionType.SCT_NoDeath },
            new() { Type = Dungeon.StarConditionType.SCT_TimeLimitation, Value = 150 },
        ];
        var dungeon = Global.dungeonSet.getDungeon(stage);
        DungeonManager.Begin(dungeon, 180);
        SceneManager.Instance.OnRealStartLoadMap(2, MapType.MT_Dungeon);
        yield return Wait.Until(static () => DungeonManager.Instance.dungeonState == DungeonState.DS_Start);
        show();
    }

    private static BattleData SetUp(params int[][] groups)
    {
        var battle = new BattleData { UUID = "exhibit", MapID = 2, Team = [.. team.Select(Make)] };
        for (var i = 0; i < groups.Length; i++)
        {
            battle.Actions.Add(new Dungeon.DAMonster { GroupID = i + 1, Monsters = [.. groups[i].Select(static id => new Dungeon.Monster { CardID = id })] });
            foreach (var id in groups[i])
                battle.Monsters[id] = Make(id);
        }

        foreach (var id in battle.Team.Concat(battle.Monsters.Values).SelectMany(static card => card.Skills))
        {
            var row = SkillTemplateSet.Instance.getSkillTemplate(id);
            battle.Skills[id] = new Skill(id, row.Level, row.Colddown, row.Range)
            {
                Damage = row.Damage, TargetNumber = row.TargetNumber, CastTime = row.CastTime, EffectTime = row.EffectTime,
                EffectRange = row.EffectRange, EffectNumber = row.EffectNumber, EffectDamage = row.EffectDamage, Percent = row.Percent,
                Param = row.Param, Params = [.. row.Params],
            };
        }

        return battle;
    }

    private static Card Make(int id)
    {
        var row = CardTemplateSet.Instance.getCardTemplate(id);
        return new Card(new Card.MetaData { ID = id, Level = Level, Star = row.Star, Quality = row.Quality })
        {
            AIPath = row.AIPath, Skills = [.. row.Skills.Where(static skill => skill > 0)],
        };
    }
}
