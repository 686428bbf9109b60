using Engine;

namespace Game;

public sealed partial class GameUpdate
{
    /// <summary>The end of a won battle: the last monsters fall, the heroes pose, and the result goes out.</summary>
    public IEnumerator<Wait?> playDungeonOverAnim()
    {
        var dungeon = DungeonManager.Instance;
        UIManager.Instance.CloseUI("FightFontUI");
        Global.endBattleRecord();
        yield return Wait.Seconds(3);

        AudioManager.Instance.playWinSource();
        var heroes = dungeon.mTeamRoles.Values.Where(static hero => hero.mIsAlive).ToList();
        var pose = new VictoryPose(dungeon.mWinCameraPosition, dungeon.mWinRolePosition);
        foreach (var monster in dungeon.mMonstersDict.Values.Where(static monster => monster.mIsAlive).ToArray())
        {
            monster.KillSmallMonsterWhenFinish();

            // It would fall behind the heroes while they pose.
            if (pose.IsPossible)
                monster.Object.SetActive(false);
        }

        if (pose.IsPossible)
            dungeon.Rules.ClearStage();
        for (var steps = pose.Take(heroes); steps.MoveNext();)
            yield return steps.Current;
        foreach (var hero in heroes)
        {
            hero.onCastEnd();
            hero.removeAllState();
            hero.mAnimator?.Play("winIdle");
        }

        yield return Wait.Seconds(1);
        dungeon.checkDungeonFinishCondition();
    }
}
