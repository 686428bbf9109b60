namespace ClientCore;

public partial class Card
{
    /// <summary>What the player can do with a hero now; each lights a dot in the hero windows.</summary>
    [Flags]
    public enum CardCanDo
    {
        CCD_Upgrade = 1,
        CCD_Waken = 2,
        CCD_UpgradeSkill = 4,
        CCD_EquipItem = 8,
        CCD_Refining = 16,
        CCD_UpgradeHallOfFameLevel = 32,
        CCD_EquipJewel = 64,
        CCD_RefiningExists = 128,
    }
}
