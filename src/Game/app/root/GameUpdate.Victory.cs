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
        foreach (var monster in dungeon.mMonstersDict.Values.ToArray())
            monster.KillSmallMonsterWhenFinish();
        var heroes = dungeon.mTeamRoles.Values.Where(static hero => hero.mIsAlive).ToList();
        if (dungeon is { mWinCameraPosition: { } view, mWinRolePosition: { Count: > 0 } places })
        {
            dungeon.Rules.ClearStage();
            Pose();
            CameraManager.Instance.mCameraFollow = false;
            if (SceneManager.Instance.mGameCamera is { } camera)
            {
                (camera.Object.Position, camera.Object.Rotation) = (view.Position, view.Rotation);
                camera.Object.Snap();
            }

            // Whoever was about to do something has done it by then.
            yield return null;
            Pose();

            void Pose()
            {
                for (var i = 0; i < heroes.Count; i++)
                    Stop(heroes[i], places.GetValueOrDefault(i));
            }
        }

        foreach (var hero in heroes)
        {
            hero.onCastEnd();
            hero.removeAllState();
            hero.mAnimator?.Play("winIdle");
        }

        yield return Wait.Seconds(1);
        dungeon.checkDungeonFinishCondition();
    }

    private static void Stop(ActorBase hero, SceneObject? place)
    {
        hero.bCheckPositionY = hero.isHitBackState = false;
        hero.clearSelfCircle();
        hero.onCastEnd();
        hero.removeAllState();
        hero.CanMove = hero.CanAttack = false;
        if (place is null)
            return;
        (hero.Object.Position, hero.Object.Rotation) = (place.Position, place.Rotation);
        hero.Object.Snap();
    }
}
