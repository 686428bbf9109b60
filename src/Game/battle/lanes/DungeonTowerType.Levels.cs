/*
 * Turns deaths into experience, kill counts and returns. onKillActor pays the killer's camp, while
 * the two hero methods count the kill for the other side, start the wait for the return and end in
 * TellKill, which refreshes the screen and credits the killer. Kills must be raised before
 * TellKill, or the screen would show the old number.
 */
using System.Numerics;
using ClientCore;

namespace Game;

// What both sides earn by whom they strike down.
public sealed partial class DungeonTowerType
{
    private const int ForFootman = 1;
    private const int ForOthers = 30;

    /// <summary>How near the player's hero must be to gather what a great enemy leaves.</summary>
    private const float GatherRange = 10;

    /// <summary>For the fifth hero and every later one there is the same cheer.</summary>
    private const int Cheers = 5;

    private bool isAced;

    public int SelfKillCount => Friends.Kills;

    public int EnemyKillCount => enemies.Kills;

    public void onKillActor(ActorBase? caster, ActorBase target)
    {
        if (caster is null)
            return;
        var isEnemys = caster.mType is ActorType.AT_Enemy or ActorType.AT_EnemyTower;
        // Towers have side types of their own, so they fall outside this test and pay as much as
        // heroes.
        var isFootman = !target.IsHero && target.mType == (isEnemys ? ActorType.AT_Friend : ActorType.AT_Enemy);
        if (!isEnemys && !isFootman)
            LetGather(target);
        // A level takes 30 experience, so a hero or tower lifts the camp by one level until the
        // top, and a footman by a thirtieth of one. The screen is refreshed only when the player's
        // camp rises.
        if ((isEnemys ? enemies : Friends).Gain(isFootman ? ForFootman : ForOthers) && !isEnemys)
            ShowEarnings();
    }

    public void ShowEarnings()
    {
        Screen?.setLevelLabel(Friends.Level);
        Screen?.setAttackNum(Friends.Growth);
        Screen?.setKillNum(true, Friends.Kills);
        Screen?.setKillNum(false, enemies.Kills);
    }

    public void onSelfHeroDead(ActorBase hero, ActorBase? killer)
    {
        enemies.Kills++;
        Screen?.setActorRelife(hero, ReturnTime);
        // Sheet and effect are kept apart from the actor, which the wait may outlast. The safe
        // point is looked up only when the hero returns.
        var (sheet, effect) = (hero.Info, hero.mHalidomEffectState);
        Battle.Current?.Run(element.ReturnAfter(ReturnTime, () => createFriendHero(sheet, effect, Run.GetSafePoint(ActorType.AT_Self, default))));
        TellKill(hero, killer);
    }

    public void onEnemyHeroDead(ActorBase hero, ActorBase? killer)
    {
        Friends.Kills++;
        // Once true it stays so, even when heroes come back. The fallen hero must already count as
        // dead here, or it would spoil the test itself.
        isAced |= !Run.mMonstersDict.Values.Any(static enemy => enemy is { IsHero: true, mIsAlive: true });
        var (sheet, effect) = (hero.Info, hero.mHalidomEffectState);
        Battle.Current?.Run(element.ReturnAfter(ReturnTime, () => createEnemyHero(sheet, effect, Run.GetSafePoint(ActorType.AT_Enemy, default))));
        TellKill(hero, killer);
    }

    private void TellKill(ActorBase fallen, ActorBase? killer)
    {
        ShowEarnings();
        Screen?.HeroDeadHidePin(fallen.Object.Id);
        held.Remove(fallen.Object.Id);
        if (killer is null)
            return;
        killer.mKillCount++;
        // The first kill gives banner 0, the fifth and all later ones 4.
        if (killer.mType == ActorType.AT_Self)
            Screen?.ShowHonourBanner(Math.Min(killer.mKillCount, Cheers) - 1);
        Screen?.ShowDetailBanner(fallen, killer);
    }

    /// <summary>Lets what a great enemy was worth fly to the player's hero.</summary>
    private void LetGather(ActorBase fallen)
    {
        if (Run.mainCharacter?.Get<ActorBase>() is not { mIsAlive: true } hero ||
            Vector3.Distance(hero.Object.Position, fallen.Object.Position) >= GatherRange)
            return;
        hero.TakeDrop("Drop_Attack", fallen.Object.Position, new SceneObjReward(SceneObjReward.Type.SORT_TowerExp, ForOthers));
    }
}
