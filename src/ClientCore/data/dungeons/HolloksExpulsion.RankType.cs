/*
 * Numbers the rankings, two by damage and one by score.
 */
namespace ClientCore;

public static partial class HolloksExpulsion
{
    public enum RankType
    {
        RT_Damage = 0,
        RT_BossDamage = 1,
        RT_Score = 2,
    }
}
