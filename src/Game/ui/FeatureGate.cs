/*
 * Decides whether the player has come far enough for a feature, and words the refusal if not. A
 * gate joins a text with a function that looks the level up in SystemsOnOff, by feature or by VIP
 * privilege. LetPass checks IsOpen and shows Reason as a notice when the gate is closed. The level
 * is looked up anew at each use, so the shared static gates hold no level of their own.
 */
using static ClientCore.SystemOnOffManager;
using static ClientCore.SystemOnOffManager.ESystemOnOffType;

namespace Game;

/// <summary>The level that something opens at, and what is told to players below it.</summary>
/// <param name="Refusal">Has room for the level.</param>
/// <param name="ReadLevel">The level; 0 where the server named none.</param>
internal sealed record FeatureGate(string Refusal, Func<int> ReadLevel)
{
    /// <summary>
    /// Building a gate only stores the enum value and the text. SystemsOnOff is asked later, so
    /// these fields may be set up before the levels are known.
    /// </summary>
    public static readonly FeatureGate Arena = new(SOFT_Arena, "Arena unlocks at Lv.{0}.");

    /// <summary>Guards the artifacts, whose slots every hero has.</summary>
    public static readonly FeatureGate Artifacts = new(SOFT_Halidom, "Vemt Cell Combine unlocks at Lv.{0}.");
    public static readonly FeatureGate ArtifactRefining = new(SOFT_HalidomRefining, "Vemt cell Refine unlocks at Lv.{0}.");
    public static readonly FeatureGate Awakening = new(SOFT_CardRefining, "Card Awakening unlocks at Lv.{0}.");
    public static readonly FeatureGate Battles = new(SOFT_PVP, "Real-time Battle unlocks at Lv.{0}.");
    public static readonly FeatureGate Challenges = new(SOFT_ChallengeDungeonOpenLevel, "Event Dungeon unlocks at Lv.{0}.");
    public static readonly FeatureGate Crusade = new(SOFT_EndlessTower, "Ostrevand Crusade unlocks at Lv.{0}.");
    public static readonly FeatureGate EquipmentDraw = new(SOFT_EquipCardDraw, "Equipment Draw unlocks at Lv.{0}.");
    /// <summary>
    /// The EVipPrivilege picks the other constructor, so this gate compares the VIP level. It knows
    /// nothing of EquipmentDraw: code that wants both conditions has to ask both gates.
    /// </summary>
    public static readonly FeatureGate EquipmentDrawVip = new(EVipPrivilege.VIP_ItemDraw, "Equipment Draw unlocks at VIP {0}.");
    public static readonly FeatureGate Events = new(SOFT_ActiveDungeon, "Daily Event unlocks at Lv.{0}.");
    public static readonly FeatureGate Expulsion = new(SOFT_HolloksExpulsion, "Holloks Expulsion unlocks at Lv.{0}.");
    public static readonly FeatureGate Fame = new(SOFT_Fame, "Fame unlocks at Lv.{0}.");
    public static readonly FeatureGate Friends = new(SOFT_Friend, "The Friend System unlocks at Lv.{0}.");
    public static readonly FeatureGate GroupFight = new(SOFT_PVP_Siege, "Group Fight unlocks at Lv.{0}.");
    public static readonly FeatureGate Guild = new(SOFT_Guild, "Organization unlocks at Lv.{0}.");
    public static readonly FeatureGate Hunting = new(SOFT_Pillage, "Plunder unlocks at Lv.{0}.");
    public static readonly FeatureGate Jewels = new(SOFT_Jewel, "Gem system unlocks at Lv.{0}.");
    /// <summary>
    /// Shares its feature with GroupFight, so both open at the same level and differ only in their
    /// words.
    /// </summary>
    public static readonly FeatureGate Machines = new(SOFT_PVP_Siege, "Battles against machines open at Lv.{0}.");
    public static readonly FeatureGate Mines = new(SOFT_Mine, "Feeding Ground unlocks at Lv.{0}.");
    public static readonly FeatureGate Quests = new(SOFT_Quest, "Daily quest unlocks at Lv.{0}.");
    public static readonly FeatureGate Refining = new(SOFT_EquipRefining, "Equipment Refine unlocks at Lv.{0}.");
    public static readonly FeatureGate Shop = new(SOFT_Shop, "Mysterious Shop unlocks at Lv.{0}.");
    public static readonly FeatureGate Skills = new(SOFT_Skill, "Skill upgrade unlocks at Lv.{0}.");
    public static readonly FeatureGate SpecialEquipment = new(SOFT_SpecialEquipment, "Special Equip unlocks at Lv.{0}.");
    public static readonly FeatureGate Stars = new(SOFT_EquipRiseStar, "Star Upgrade unlocks at Lv.{0}.");
    public static readonly FeatureGate Summit = new(SOFT_SummitArena, "Vivovuz Iverir Aduvoz unlocks at Lv.{0}.");
    public static readonly FeatureGate Tower = new(SOFT_TimeTravel, "Training Center unlocks at Lv.{0}.");
    public static readonly FeatureGate Training = new(SOFT_Training, "Training System unlocks at Lv.{0}.");

    /// <summary>
    /// Says which of the player's levels is compared. Only the constructor for privileges sets it;
    /// a gate made from a text and a function counts the player's own level.
    /// </summary>
    private readonly bool isForVip;

    public FeatureGate(ESystemOnOffType feature, string refusal = "Unlocks at Lv.{0}.")
        : this(refusal, () => SystemsOnOff.Instance.GetSystemOpenLevel(feature))
    {
    }

    /// <summary>Counts the VIP level in place of the player's.</summary>
    public FeatureGate(EVipPrivilege privilege, string refusal = "Unlocks at VIP {0}")
        : this(refusal, () => SystemsOnOff.Instance.GetVipPrivilegeOpenLevel(privilege)) => isForVip = true;

    /// <summary>
    /// Calls the function on each read. A refusal in LetPass reads it twice, for the check and for
    /// the text.
    /// </summary>
    public int Level => ReadLevel();

    /// <summary>
    /// Without a player the level counts as 0, so only a gate at 0 or below is open then. With a
    /// gate at 12, level 11 is refused and 12 passes.
    /// </summary>
    public bool IsOpen => ((isForVip ? Global.player?.VipLevel : Global.player?.Level) ?? 0) >= Level;

    /// <summary>What players read who have not come so far.</summary>
    public string Reason => string.Format(Refusal, Level);

    /// <summary>Tells a player who may not pass why.</summary>
    public bool LetPass()
    {
        if (IsOpen)
            return true;
        Message.Instance.sendNotice(Reason);
        return false;
    }
}
