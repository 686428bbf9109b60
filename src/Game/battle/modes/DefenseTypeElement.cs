/*
 * Paces the attack on the player's buildings, while DungeonDefenseType holds the groups and
 * creates the monsters. After the preparation, firstArmyCreate takes up to two groups a round
 * until MonsterList is empty. Each group runs as its own coroutine, so the pause between waves
 * counts while monsters still appear.
 */
using Engine;
using static ClientCore.Dungeon;

namespace Game;

/// <summary>The buildings that a defence is about, and the pace at which its waves come.</summary>
public sealed class DefenseTypeElement : ArmyElement
{
    private const double Preparation = 5;
    private const double WavePause = 15;
    private const double MonsterPause = 0.5;

    public DungeonTower mSelfBase = null!;
    public DungeonTower? mSelfTowerLeft;
    public DungeonTower? mSelfTowerRight;

    private static DungeonDefenseType Defence => DungeonDefenseType.Instance!;

    /// <summary>The whole attack, from the first wave to the last.</summary>
    public IEnumerator<Wait?> firstArmyCreate()
    {
        yield return FightFor(Preparation);
        while (Defence.MonsterList.Count > 0)
        {
            Defence.createEnemy();
            // Index 1 is taken first, because removing index 0 would move the second group down.
            // With one group left it yields null, and that coroutine ends at once.
            var (second, first) = (Defence.GetMonstersAndRemove(1), Defence.GetMonstersAndRemove(0));
            Battle.Current?.Run(createOneByOneMonster(second));
            Battle.Current?.Run(createOneByOneMonster(first));
            yield return FightFor(WavePause);
        }
    }

    public IEnumerator<Wait?> createOneByOneMonster(DAMonster? monster)
    {
        for (var i = 0; i < monster?.Monsters.Count; i++)
        {
            Defence.createOneMonster(monster.Monsters[i], monster.GroupID, i);
            yield return FightFor(MonsterPause);
        }
    }
}
