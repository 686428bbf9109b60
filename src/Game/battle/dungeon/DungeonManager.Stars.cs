using ClientCore;
using Engine;
using static ClientCore.Dungeon;
using static ClientCore.Dungeon.StarConditionType;

namespace Game;

// What a victory must fulfil for its stars.
public sealed partial class DungeonManager
{
    /// <summary>A hero with less of his life needs help.</summary>
    private const float LifeInNeed = 0.3f;

    /// <summary>In so many seconds, friends bring down whoever is left.</summary>
    private const int LastMoment = 25;

    private static readonly Dictionary<StarConditionType, Card.SubType> jobs = new()
    {
        [SCT_AtLeastOneStrength] = Card.SubType.ST_Attack,
        [SCT_AtLeastOneAgility] = Card.SubType.ST_Defense,
        [SCT_AtLeastOneIntellect] = Card.SubType.ST_Support,
        [SCT_StrengthOnly] = Card.SubType.ST_Attack,
        [SCT_AgilityOnly] = Card.SubType.ST_Defense,
        [SCT_IntellectOnly] = Card.SubType.ST_Support,
    };

    /// <summary>What is left of the weakest hero.</summary>
    private float LowestLife => mTeamRoles.Values.Select(static hero => (float)hero.Info.Life / hero.Info.MaxLife).DefaultIfEmpty(1).Min();

    /// <summary>How much is missing to a condition, where a number tells it; else nothing.</summary>
    public string Missing(StarCondition condition) => condition.Type switch
    {
        SCT_DestroyAllSceneObj when mDungeonSceneObject is { } objects && objects.Points.Count > mDestroyedSceneObject.Count =>
            $" ({objects.Points.Count - mDestroyedSceneObject.Count}\u00a0left)",
        SCT_AllHeroLifePercent when !hasHeroDead && !isConditionFinished(condition) => $" (lowest\u00a0{(int)(LowestLife * 100)}%)",
        _ => "",
    };

    /// <summary>
    /// Something is left that the player came to break, or breaks for a star. Heroes by themselves break half of what he came for, and care
    /// for no star.
    /// </summary>
    internal bool IsBreakingWanted => mDungeonSceneObject is { } objects && mainCharacter.OrNone() is { } leader && (leader.Get<AIOnCharacter>() is null
        ? mDestroyedSceneObject.Count < objects.Points.Count &&
            (Errand.IsAboutWrecks || Global.conditions.Exists(static condition => condition.Type == SCT_DestroyAllSceneObj))
        : Errand.IsAboutWrecks && 2 * mDestroyedSceneObject.Count < objects.Points.Count);

    /// <summary>Whoever breaks anything loses a star.</summary>
    internal bool IsBreakingWrong => mDestroyedSceneObject.Count == 0 && Global.conditions.Exists(static condition => condition.Type == SCT_DontDestroySceneObj);

    /// <summary>Somebody is left whom the heroes let be until enough is broken.</summary>
    internal bool IsEndPutOff => mMonstersDict.Values.Any(IsKeptForTheEnd);

    /// <summary>
    /// Whether an enemy's death would end the battle while whoever leads the heroes still has things to break. When it ends is up to him
    /// then, until somebody is in need or time runs out: friends who let an enemy be don't defend themselves either.
    /// </summary>
    internal bool IsKeptForTheEnd(ActorBase enemy) =>
        IsBreakingWanted && IsScriptOver && !IsMoreToCome &&
        mCurDungeonTime > LastMoment && LowestLife >= LifeInNeed && (enemy.mIsBoss && Errand.EndsWithItsBoss || !IsAnybodyLeftBut(enemy));

    public bool isConditionFinished(StarCondition condition)
    {
        var team = Global.battleData?.Team ?? [];
        return Rules.IsMet(condition) ?? condition.Type switch
        {
            SCT_FinishDungeon => true,
            SCT_NoDeath => !mIsSelfHeroDead,
            SCT_AtLeastOneStrength or SCT_AtLeastOneAgility or SCT_AtLeastOneIntellect => team.Exists(c => c.CardSubType == jobs[condition.Type]),
            SCT_StrengthOnly or SCT_AgilityOnly or SCT_IntellectOnly => team.TrueForAll(c => c.CardSubType == jobs[condition.Type]),
            SCT_TimeLimitation or SCT_SurviveInSecond or SCT_ProtectInSecond => mDungeonTimePassed <= condition.Value,
            SCT_NoFriendDead => true,
            SCT_DestroyAllSceneObj => mDungeonSceneObject is { } objects && mDestroyedSceneObject.Count >= objects.Points.Count,
            SCT_DontDestroySceneObj => mDestroyedSceneObject.Count == 0,
            SCT_GatherAllInfo => mGatherInfoCount == mCurGetGatherInfo,
            SCT_AllHeroLifePercent => !hasHeroDead && LowestLife >= condition.Value / 10000f,
            >= SCT_Camp0Only and <= SCT_Camp4Only => team.TrueForAll(c => c.CardCampType == Card.CampType.CT_0 + (condition.Type - SCT_Camp0Only)),
            >= SCT_NoCamp0 and <= SCT_NoCamp4 => team.TrueForAll(c => c.CardCampType != Card.CampType.CT_0 + (condition.Type - SCT_NoCamp0)),
            SCT_KillAll => !AreEnemiesLeft,
            SCT_NoHeal => !mIsHealed,
            _ => false,
        };
    }

    /// <param name="star">How many conditions are met.</param>
    /// <param name="starFlags">One bit for each condition, in the order of the server.</param>
    public void calStar(out int star, out uint starFlags)
    {
        (star, starFlags) = (0, 0);
        for (var i = 0; i < Global.conditions.Count; i++)
        {
            if (!isConditionFinished(Global.conditions[i]))
                continue;
            star++;
            starFlags |= 1u << i;
        }
    }
}
