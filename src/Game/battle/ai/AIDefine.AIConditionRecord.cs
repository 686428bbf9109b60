namespace Game;

public static partial class AIDefine
{
    /// <summary>One rule: whom to look at, what must hold, and what to do then.</summary>
    public sealed class AIConditionRecord
    {
        public const int ConditionElementCount = 3;

        public AIConditionTeamFlag mTargetType { get; init; }

        /// <summary>How far the rule looks.</summary>
        public int mDistance { get; init; }

        /// <summary>All of them must hold; those that nobody fills hold for anyone.</summary>
        public AIConditionElement[] mAIConditionElement { get; } = new AIConditionElement[ConditionElementCount];

        public AIActionElement mActionElement { get; init; }

        /// <summary>The key of the skill that the action casts, or 0.</summary>
        public int mSkillID { get; init; }
    }
}
