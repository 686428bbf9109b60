namespace Game;

public static partial class AIDefine
{
    /// <summary>What a rule asks for. "Self" is the unit that decides, the others ask about whom it looks at or who is around.</summary>
    public enum AIConditionElementType
    {
        AICE_ANYONE = 0,
        AICE_SELF_LESS_THAN_HP = 1,
        AICE_SELF_MORE_THAN_HP = 2,
        AICE_WHEN_CASTING = 3,
        AICE_ISHERO = 4,
        AICE_SELF_BE_ATTACKING_BY_TOWER = 5,
        AICE_LESS_THAN_HP = 6,
        AICE_MORE_THAN_HP = 7,
        AICE_LESS_ENEMY_AROUND = 8,
        AICE_MORE_ENEMY_AROUND = 9,
        AICE_SELF_NO_LOSE_LIFE = 10,
        AICE_SELF_IS_ESCAPING = 11,
        AICE_LESS_ENEMY_HERO_AROUND = 12,
        AICE_MORE_ENEMY_HERO_AROUND = 13,
        AICE_LESS_OR_EQUAL_FRIEND_HERO_AROUND = 14,
        AICE_MORE_OR_EQUAL_FRIEND_HERO_AROUND = 15,
        AICE_SELF_RANGED = 16,
        AICE_SELF_MELEE = 17,
        AICE_SELF_FIGHT_STATE = 18,
        AICE_IS_BUILDING = 19,
        AICE_IS_NOT_SOLDIER = 20,
        AICE_BE_ATTACKING_BY_TOWER = 21,
        AICE_IS_PLAYER = 22,
        AICE_SELF_IS_PLAYER = 23,
        AICE_LESS_HP_FRIEND_HERO_AROUND = 24,
        AICE_IS_SOLDIER = 25,
        AICE_IS_ESCAPING = 26,
        AICE_IS_STUN = 27,

        /// <summary>Holds when a tower of its side stands near, whatever the name says: rule files rely on it.</summary>
        AICE_NO_TOWER_NEAR = 28,
        AICE_MORE_FRIEND_AROUND = 29,
        AICE_LESS_FRIEND_AROUND = 30,
        AICE_SELF_IS_GO_AWAY_FROM_TOWER = 31,
        AICE_RUNE_AROUND = 32,
        AICT_COUNT = 33,
        AICE_IS_BOSS = 34,
    }
}
