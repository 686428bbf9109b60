namespace Game;

/// <summary>How far the tutorials are, and where achievements lead the player.</summary>
public static partial class Global
{
    private sealed partial class RunValues
    {
        public bool OpenGuide = true;
    }

    private sealed partial class PlayerValues
    {
        /// <summary>Begins the names of the tutorial's files.</summary>
        public string GuideKey = "";

        /// <summary>How many parts of the main tutorial are done; −1 before the player's progress is known.</summary>
        public int GuideStep = -1;

        public int OpenStep = -1;

        /// <summary>The player's level when a lesson last began in the city; 0 for none in this visit.</summary>
        public int LessonLevel;

        /// <summary>The scripted first battle runs.</summary>
        public bool isInGuideDungeon;

        public bool IsGuideFight;
        public bool LockBuildClick;
        public bool GuideLockActorMove;
        public bool GuideIgnoreMoveInput;

        /// <summary>Where an achievement's button leads the stage map.</summary>
        public AchieveGuildToDungeon achieveGuildType;

        public int achieveDungeonID = -1;
        public int achieveDungeonGroup;
        public AchieveGuildToGuildSystem mAchieveGuildToGuildSystem;
        public bool isSendFromAchieve;
        public bool showHandBookInfo;
        public bool activeHero;
        public bool GuideAutoFight;
        public bool GuideActivityDungeon;
        public bool GuideHeroDungeon;
        public bool GuideAchieve;
        public bool GuideVemtRefine;
        public bool GuideSupport;
        public bool GuideEquipRefine;
        public bool GuideEndlessTower;
        public bool GuideHunt;
        public bool GuideWayOfTower;
        public bool GuideStarShop;
        public bool GuideAddFriend;
        public bool GuideOrg;
        public bool GuideEquipRecycle;
        public bool GuideHolloksExpulsion;
        public bool GuideUpgradeSkill;
        public bool GuideActivityExp;
        public bool GuideActivityMaterial;
        public bool GuideSign;
        public bool GuideSevenGoal;
        public bool GuideSweep;
        public bool GuideMysteriousShop;
        public bool GuideNewEquipRefine;
        public bool GuideNewEndlessTower;
        public bool GuideEquipUpStar;
        public bool GuideHallOfFame;
        public bool GuidePvP;
        public bool GuideGem;
        public bool GuidePvE;
        public bool GuideVesmarSearch;
        public bool GuideFeedingGroundBattle;
        public bool GuideTraining;
        public bool GuideSpecialEquip;
        public bool GuideChallengeDungeon;
    }
}
