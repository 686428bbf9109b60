using Engine;
using static ClientCore.Dungeon;

namespace Game;

/// <summary>The buildings that a defence is about, and the pace at which its waves come. It sits on the map's object "Building".</summary>
public sealed class DefenseTypeElement : Component
{
    private const double Preparation = 5;
    private const double WavePause = 15;
    private const double MonsterPause = 0.5;

    public DungeonTower mSelfBase = null!;
    public DungeonTower? mSelfTowerLeft;
    public DungeonTower? mSelfTowerRight;

    private static DungeonManager Fight => DungeonManager.Instance;

    /// <summary>The whole attack, from the first wave to the last.</summary>
    public IEnumerator<Wait?> firstArmyCreate(DungeonDefenseType defence)
    {
        yield return Wait.Seconds(Preparation);
        yield return Wait.Until(static () => Fight.dungeonState != DungeonState.DS_Prepare && !Fight.mDungeonPause);
        while (Fight.dungeonState == DungeonState.DS_Start && defence.MonsterList.Count > 0)
        {
            defence.mIEnumeratorCreateCount++;
            Message.Instance.sendNotice($"Wave {defence.mIEnumeratorCreateCount} of {defence.mTotalMonsterCount}");
            var (second, first) = (defence.GetMonstersAndRemove(1), defence.GetMonstersAndRemove(0));
            Battle.Current?.Run(createOneByOneMonster(defence, second));
            Battle.Current?.Run(createOneByOneMonster(defence, first));
            yield return Wait.Seconds(WavePause);
            yield return Wait.Until(static () => !Fight.mDungeonPause);
        }
    }

    private static IEnumerator<Wait?> createOneByOneMonster(DungeonDefenseType defence, DAMonster? group)
    {
        for (var i = 0; i < group?.Monsters.Count && Fight.dungeonState == DungeonState.DS_Start; i++)
        {
            defence.createOneMonster(group.Monsters[i], group.GroupID, i);
            yield return Wait.Seconds(MonsterPause);
        }
    }
}
