namespace ClientCore;

/// <summary>The draws whose possible yield can be asked for.</summary>
public enum GameSystemType
{
    GST_CardDrawGold = 0,
    GST_CardDrawGems = 1,
    GST_EquipDrawGold = 2,
    GST_EquipDrawGems = 3,
    GST_CardDrawVip = 4,
    GST_CardDrawVipExtra = 5,
}
