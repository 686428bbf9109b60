namespace ClientCore;

/// <summary>Services of the game whose price the server sets.</summary>
public enum SystemPriceType
{
    SPT_MoneyFactor = 0,
    SPT_MonthCardReward = 1,
    SPT_EquipReset = 2,
    SPT_HalidomReset = 3,
    SPT_Count = 4
}
