namespace Game;

/// <summary>How far the tutorials are, and where achievements lead the player.</summary>
public static partial class Global
{
    public static bool OpenGuide { get => OfRun.OpenGuide; set => OfRun.OpenGuide = value; }

    /// <summary>Begins the names of the tutorial's files.</summary>
    public static string GuideKey { get => OfPlayer.GuideKey; set => OfPlayer.GuideKey = value; }

    /// <summary>How many parts of the main tutorial are done; −1 before the player's progress is known.</summary>
    public static int GuideStep { get => OfPlayer.GuideStep; set => OfPlayer.GuideStep = value; }

    public static int OpenStep { get => OfPlayer.OpenStep; set => OfPlayer.OpenStep = value; }

    /// <summary>The scripted first battle runs.</summary>
    public static bool isInGuideDungeon { get => OfPlayer.isInGuideDungeon; set => OfPlayer.isInGuideDungeon = value; }

    public static bool IsGuideFight { get => OfPlayer.IsGuideFight; set => OfPlayer.IsGuideFight = value; }
    public static bool LockBuildClick { get => OfPlayer.LockBuildClick; set => OfPlayer.LockBuildClick = value; }
    public static bool GuideLockActorMove { get => OfPlayer.GuideLockActorMove; set => OfPlayer.GuideLockActorMove = value; }
    public static bool GuideIgnoreMoveInput { get => OfPlayer.GuideIgnoreMoveInput; set => OfPlayer.GuideIgnoreMoveInput = value; }

    /// <summary>Where an achievement's button leads the stage map.</summary>
    public static AchieveGuildToDungeon achieveGuildType { get => OfPlayer.achieveGuildType; set => OfPlayer.achieveGuildType = value; }

    public static int achieveDungeonID { get => OfPlayer.achieveDungeonID; set => OfPlayer.achieveDungeonID = value; }
    public static int achieveDungeonGroup { get => OfPlayer.achieveDungeonGroup; set => OfPlayer.achieveDungeonGroup = value; }
    public static AchieveGuildToGuildSystem mAchieveGuildToGuildSystem { get => OfPlayer.mAchieveGuildToGuildSystem; set => OfPlayer.mAchieveGuildToGuildSystem = value; }
    public static bool isSendFromAchieve { get => OfPlayer.isSendFromAchieve; set => OfPlayer.isSendFromAchieve = value; }
    public static bool showHandBookInfo { get => OfPlayer.showHandBookInfo; set => OfPlayer.showHandBookInfo = value; }
    public static bool activeHero { get => OfPlayer.activeHero; set => OfPlayer.activeHero = value; }

    public static bool GuideAutoFight { get => OfPlayer.GuideAutoFight; set => OfPlayer.GuideAutoFight = value; }
    public static bool GuideActivityDungeon { get => OfPlayer.GuideActivityDungeon; set => OfPlayer.GuideActivityDungeon = value; }
    public static bool GuideHeroDungeon { get => OfPlayer.GuideHeroDungeon; set => OfPlayer.GuideHeroDungeon = value; }
    public static bool GuideAchieve { get => OfPlayer.GuideAchieve; set => OfPlayer.GuideAchieve = value; }
    public static bool GuideVemtRefine { get => OfPlayer.GuideVemtRefine; set => OfPlayer.GuideVemtRefine = value; }
    public static bool GuideSupport { get => OfPlayer.GuideSupport; set => OfPlayer.GuideSupport = value; }
    public static bool GuideEquipRefine { get => OfPlayer.GuideEquipRefine; set => OfPlayer.GuideEquipRefine = value; }
    public static bool GuideEndlessTower { get => OfPlayer.GuideEndlessTower; set => OfPlayer.GuideEndlessTower = value; }
    public static bool GuideHunt { get => OfPlayer.GuideHunt; set => OfPlayer.GuideHunt = value; }
    public static bool GuideWayOfTower { get => OfPlayer.GuideWayOfTower; set => OfPlayer.GuideWayOfTower = value; }
    public static bool GuideStarShop { get => OfPlayer.GuideStarShop; set => OfPlayer.GuideStarShop = value; }
    public static bool GuideAddFriend { get => OfPlayer.GuideAddFriend; set => OfPlayer.GuideAddFriend = value; }
    public static bool GuideOrg { get => OfPlayer.GuideOrg; set => OfPlayer.GuideOrg = value; }
    public static bool GuideEquipRecycle { get => OfPlayer.GuideEquipRecycle; set => OfPlayer.GuideEquipRecycle = value; }
    public static bool GuideHolloksExpulsion { get => OfPlayer.GuideHolloksExpulsion; set => OfPlayer.GuideHolloksExpulsion = value; }
    public static bool GuideUpgradeSkill { get => OfPlayer.GuideUpgradeSkill; set => OfPlayer.GuideUpgradeSkill = value; }
    public static bool GuideActivityExp { get => OfPlayer.GuideActivityExp; set => OfPlayer.GuideActivityExp = value; }
    public static bool GuideActivityMaterial { get => OfPlayer.GuideActivityMaterial; set => OfPlayer.GuideActivityMaterial = value; }
    public static bool GuideSign { get => OfPlayer.GuideSign; set => OfPlayer.GuideSign = value; }
    public static bool GuideSevenGoal { get => OfPlayer.GuideSevenGoal; set => OfPlayer.GuideSevenGoal = value; }
    public static bool GuideSweep { get => OfPlayer.GuideSweep; set => OfPlayer.GuideSweep = value; }
    public static bool GuideMysteriousShop { get => OfPlayer.GuideMysteriousShop; set => OfPlayer.GuideMysteriousShop = value; }
    public static bool GuideNewEquipRefine { get => OfPlayer.GuideNewEquipRefine; set => OfPlayer.GuideNewEquipRefine = value; }
    public static bool GuideNewEndlessTower { get => OfPlayer.GuideNewEndlessTower; set => OfPlayer.GuideNewEndlessTower = value; }
    public static bool GuideEquipUpStar { get => OfPlayer.GuideEquipUpStar; set => OfPlayer.GuideEquipUpStar = value; }
    public static bool GuideHallOfFame { get => OfPlayer.GuideHallOfFame; set => OfPlayer.GuideHallOfFame = value; }
    public static bool GuidePvP { get => OfPlayer.GuidePvP; set => OfPlayer.GuidePvP = value; }
    public static bool GuideGem { get => OfPlayer.GuideGem; set => OfPlayer.GuideGem = value; }
    public static bool GuidePvE { get => OfPlayer.GuidePvE; set => OfPlayer.GuidePvE = value; }
    public static bool GuideVesmarSearch { get => OfPlayer.GuideVesmarSearch; set => OfPlayer.GuideVesmarSearch = value; }
    public static bool GuideFeedingGroundBattle { get => OfPlayer.GuideFeedingGroundBattle; set => OfPlayer.GuideFeedingGroundBattle = value; }
    public static bool GuideTraining { get => OfPlayer.GuideTraining; set => OfPlayer.GuideTraining = value; }
    public static bool GuideSpecialEquip { get => OfPlayer.GuideSpecialEquip; set => OfPlayer.GuideSpecialEquip = value; }
    public static bool GuideChallengeDungeon { get => OfPlayer.GuideChallengeDungeon; set => OfPlayer.GuideChallengeDungeon = value; }

    private sealed partial class RunValues
    {
        public bool OpenGuide = true;
    }

    private sealed partial class PlayerValues
    {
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
