namespace Game;

public static partial class AIDefine
{
    /// <param name="mParam1">A percentage, a count, seconds or a distance.</param>
    /// <param name="mParam2">Without effect.</param>
    public readonly record struct AIConditionElement(AIConditionElementType mType, int mParam1, int mParam2);
}
