namespace Game;

/// <summary>How far the tutorials are, and where achievements lead the player.</summary>
public static partial class Global
{
    public static bool OpenGuide { get => Now.OpenGuide; set => Now.OpenGuide = value; }

    /// <summary>Begins the names of the tutorial's files.</summary>
    public static string GuideKey { get => Now.GuideKey; set => Now.GuideKey = value; }

    /// <summary>The step of the main tutorial; −1 when it is over.</summary>
    public static int GuideStep { get => Now.GuideStep; set => Now.GuideStep = value; }

    public static int OpenStep { get => Now.OpenStep; set => Now.OpenStep = value; }

    /// <summary>The scripted first battle runs.</summary>
    public static bool isInGuideDungeon { get => Now.isInGuideDungeon; set => Now.isInGuideDungeon = value; }

    public static bool IsGuideFight { get => Now.IsGuideFight; set => Now.IsGuideFight = value; }
    public static bool LockBuildClick { get => Now.LockBuildClick; set => Now.LockBuildClick = value; }
    public static bool GuideLockActorMove { get => Now.GuideLockActorMove; set => Now.GuideLockActorMove = value; }
    public static bool GuideIgnoreMoveInput { get => Now.GuideIgnoreMoveInput; set => Now.GuideIgnoreMoveInput = value; }

    /// <summary>Where an achievement's button leads the stage map.</summary>
    public static AchieveGuildToDungeon achieveGuildType { get => Now.achieveGuildType; set => Now.achieveGuildType = value; }

    public static int achieveDungeonID { get => Now.achieveDungeonID; set => Now.achieveDungeonID = value; }
    public static int achieveDungeonGroup { get => Now.achieveDungeonGroup; set => Now.achieveDungeonGroup = value; }
    public static AchieveGuildToGuildSystem mAchieveGuildToGuildSystem { get => Now.mAchieveGuildToGuildSystem; set => Now.mAchieveGuildToGuildSystem = value; }
    public static bool isSendFromAchieve { get => Now.isSendFromAchieve; set => Now.isSendFromAchieve = value; }
    public static bool showHandBookInfo { get => Now.showHandBookInfo; set => Now.showHandBookInfo = value; }
    public static bool activeHero { get => Now.activeHero; set => Now.activeHero = value; }

    public static bool GuideAutoFight { get => Now.GuideAutoFight; set => Now.GuideAutoFight = value; }
    public static bool GuideActivityDungeon { get => Now.GuideActivityDungeon; set => Now.GuideActivityDungeon = value; }
    public static bool GuideHeroDungeon { get => Now.GuideHeroDungeon; set => Now.GuideHeroDungeon = value; }
    public static bool GuideAchieve { get => Now.GuideAchieve; set => Now.GuideAchieve = value; }
    public static bool GuideVemtRefine { get => Now.GuideVemtRefine; set => Now.GuideVemtRefine = value; }
    public static bool GuideSupport { get => Now.GuideSupport; set => Now.GuideSupport = value; }
    public static bool GuideEquipRefine { get => Now.GuideEquipRefine; set => Now.GuideEquipRefine = value; }
    public static bool GuideEndlessTower { get => Now.GuideEndlessTower; set => Now.GuideEndlessTower = value; }
    public static bool GuideHunt { get => Now.GuideHunt; set => Now.GuideHunt = value; }
    public static bool GuideWayOfTower { get => Now.GuideWayOfTower; set => Now.GuideWayOfTower = value; }
    public static bool GuideStarShop { get => Now.GuideStarShop; set => Now.GuideStarShop = value; }
    public static bool GuideAddFriend { get => Now.GuideAddFriend; set => Now.GuideAddFriend = value; }
    public static bool GuideOrg { get => Now.GuideOrg; set => Now.GuideOrg = value; }
    public static bool GuideEquipRecycle { get => Now.GuideEquipRecycle; set => Now.GuideEquipRecycle = value; }
    public static bool GuideHolloksExpulsion { get => Now.GuideHolloksExpulsion; set => Now.GuideHolloksExpulsion = value; }
    public static bool GuideUpgradeSkill { get => Now.GuideUpgradeSkill; set => Now.GuideUpgradeSkill = value; }
    public static bool GuideActivityExp { get => Now.GuideActivityExp; set => Now.GuideActivityExp = value; }
    public static bool GuideActivityMaterial { get => Now.GuideActivityMaterial; set => Now.GuideActivityMaterial = value; }
    public static bool GuideSign { get => Now.GuideSign; set => Now.GuideSign = value; }
    public static bool GuideSevenGoal { get => Now.GuideSevenGoal; set => Now.GuideSevenGoal = value; }
    public static bool GuideSweep { get => Now.GuideSweep; set => Now.GuideSweep = value; }
    public static bool GuideMysteriousShop { get => Now.GuideMysteriousShop; set => Now.GuideMysteriousShop = value; }
    public static bool GuideNewEquipRefine { get => Now.GuideNewEquipRefine; set => Now.GuideNewEquipRefine = value; }
    public static bool GuideNewEndlessTower { get => Now.GuideNewEndlessTower; set => Now.GuideNewEndlessTower = value; }
    public static bool GuideEquipUpStar { get => Now.GuideEquipUpStar; set => Now.GuideEquipUpStar = value; }
    public static bool GuideHallOfFame { get => Now.GuideHallOfFame; set => Now.GuideHallOfFame = value; }
    public static bool GuidePvP { get => Now.GuidePvP; set => Now.GuidePvP = value; }
    public static bool GuideGem { get => Now.GuideGem; set => Now.GuideGem = value; }
    public static bool GuidePvE { get => Now.GuidePvE; set => Now.GuidePvE = value; }
    public static bool GuideVesmarSearch { get => Now.GuideVesmarSearch; set => Now.GuideVesmarSearch = value; }
    public static bool GuideFeedingGroundBattle { get => Now.GuideFeedingGroundBattle; set => Now.GuideFeedingGroundBattle = value; }
    public static bool GuideTraining { get => Now.GuideTraining; set => Now.GuideTraining = value; }
    public static bool GuideSpecialEquip { get => Now.GuideSpecialEquip; set => Now.GuideSpecialEquip = value; }
    public static bool GuideChallengeDungeon { get => Now.GuideChallengeDungeon; set => Now.GuideChallengeDungeon = value; }

    private sealed partial class Values
    {
        public bool OpenGuide = true;
        public string GuideKey = "";
        public int GuideStep = -1;
        public int OpenStep = -1;
        public bool isInGuideDungeon;
        public bool IsGuideFight;
        public bool LockBuildClick;
        public bool GuideLockActorMove;
        public bool GuideIgnoreMoveInput;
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
