/*
 * Numbers the kinds of star condition; each number from 0 to 33 is also the place of its text in
 * StarCondition.Descriptions.
 */
namespace ClientCore;

public partial class Dungeon
{
    public enum StarConditionType
    {
        SCT_Unknown = -1,
        SCT_FinishDungeon = 0,
        SCT_NoDeath = 1,
        /// <summary>
        /// The player's text for strength, agility and intellect speaks of DPS, MT and SUP heroes,
        /// here and in 6 to 8.
        /// </summary>
        SCT_AtLeastOneStrength = 2,
        SCT_AtLeastOneAgility = 3,
        SCT_AtLeastOneIntellect = 4,
        SCT_TimeLimitation = 5,
        SCT_StrengthOnly = 6,
        SCT_AgilityOnly = 7,
        SCT_IntellectOnly = 8,
        SCT_NoTowerDestroy = 9,
        SCT_TowerLife = 10,
        SCT_DoubleKill = 11,
        SCT_TripleKill = 12,
        SCT_Aced = 13,
        SCT_NoFriendDead = 14,
        SCT_KillBoss = 15,
        SCT_DestroyAllSceneObj = 16,
        SCT_DontDestroySceneObj = 17,
        SCT_GatherAllInfo = 18,
        SCT_AllHeroLifePercent = 19,
        SCT_Camp0Only = 20,
        SCT_Camp1Only = 21,
        SCT_Camp2Only = 22,
        SCT_Camp3Only = 23,
        SCT_Camp4Only = 24,
        SCT_NoCamp0 = 25,
        SCT_NoCamp1 = 26,
        SCT_NoCamp2 = 27,
        SCT_NoCamp3 = 28,
        SCT_NoCamp4 = 29,
        SCT_KillAll = 30,
        SCT_NoHeal = 31,
        SCT_SurviveInSecond = 32,
        SCT_ProtectInSecond = 33,
        /// <summary>
        /// Not a condition but the count of them. A new kind takes 34, moves this to 35 and needs a
        /// text at the end of Descriptions.
        /// </summary>
        SCT_Count = 34,
    }
}
