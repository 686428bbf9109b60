/*
 * Keeps one list of rules for marching and one for fighting, and hands one of them to the base
 * logic at each decision. A notice stamps the time on the unit and its friends around, and the age
 * of that stamp makes the choice.
 */
using static Game.AIDefine;

namespace Game;

/// <summary>Marches on the towers. For a while after the player's side has hit it or one beside it, it fights back.</summary>
public sealed class AIMonsterTowerDefense : AIOnCharacter
{
    public const string MarchRules = "td_only_attack_tower_ai";

    private const double Anger = 3;

    private List<AIConditionRecord>? mAIFightRecordList;
    private List<AIConditionRecord>? mAIAttackTowerRecordList;

    public override void LoadAIConfig()
    {
        LoadAIConfig(MarchRules);
        base.LoadAIConfig();
    }

    public override void OnLoadAIConfig(string path, string name, string txt, string customData)
    {
        var rules = AIConfigsSet.Instance.GetAIRecord(txt);
        LoadConfigPath = path;
        if (customData == MarchRules)
            mAIRecordList = mAIAttackTowerRecordList = rules;
        else
            mAIFightRecordList = rules;

        // A hero's own rules come alone.
        if (mAIRecordList.Count == 0)
            mAIRecordList = rules;
    }

    public override void NoticeAroundBeAttacked(ActorBase AttackTarget, float distance)
    {
        // An AttackTarget that is a building rouses nobody, so the march goes on.
        if (mActor is not { IsPlayerSide: false } actor || AttackTarget.IsSameTeam(actor) || AttackTarget.IsBuilding)
            return;
        mBeNoticeJoinFight = Clock.Time;
        foreach (var friend in FriendsAround(actor, distance))
            friend.mBeNoticeJoinFight = Clock.Time;
    }

    public override void AILogic()
    {
        // At exactly 3 seconds the unit still fights.
        var isCalm = HowLongBeNoticeJoinFight() > Anger;
        if (isCalm)
            mPreAttackTarget = null;
        // A list that was never loaded is null and leaves the current one in force: a unit with
        // fight rules alone follows them even when calm.
        mAIRecordList = (isCalm ? mAIAttackTowerRecordList : mAIFightRecordList) ?? mAIRecordList;
        base.AILogic();
    }
}
