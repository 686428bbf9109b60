namespace Game;

public static partial class AIDefine
{
    /// <summary>What a rule does when somebody meets its conditions.</summary>
    public enum AIActionElement
    {
        /// <summary>Goes to the nearest and attacks it.</summary>
        AISE_TOWARD = 0,

        /// <summary>Stays close to the hero that the player steers.</summary>
        AISE_FOLLOW_TARGET = 1,

        /// <summary>Steps back, but not all the time.</summary>
        AISE_KEEP_AWAY_MOVE = 2,
        AISE_CAST_SKILL = 3,

        /// <summary>Does nothing.</summary>
        AISE_SKILL_ID_ERROR = 4,

        /// <summary>Marches on the other side's towers and fights what is in the way.</summary>
        AISE_GO_TO_ENEMY_HOME = 5,
        AISE_BACK_TO_SAFEPOINT = 6,
        AISE_ALONG_THE_ROAD = 7,
        AISE_KEEP_AWAY_MOVE_FROM_TOWER = 8,

        /// <summary>Attacks what is within reach and stays where it is.</summary>
        AISE_STAY_ATTACK = 9,

        /// <summary>Does nothing.</summary>
        AISE_EAT_RUNE = 10,
        AISE_BACK_START_POSITION = 11,

        /// <summary>Casts without ending a flight.</summary>
        AISE_ESCAPE_AND_CAST_SKILL = 12,

        /// <summary>Stands where it is.</summary>
        AISE_STAND = 13,
    }
}
