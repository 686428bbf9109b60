namespace Game;

/// <summary>The buttons of the city that appear as the player gets on.</summary>
public enum MainUIIconHideType
{
    MUIHT_CardDrawBtnHide = 0,
    MUIHT_HeroFormationBtnHide = 1,
    MUIHT_HalidonBtnHide = 2,
    MUIHT_RecycleBtnHide = 3,
    MUIHT_DailyQuestBtnHide = 4,
    MUIHT_ArenaBtnHide = 5,
    MUIHT_EventBtnHide = 6,
    MUIHT_RankBtnHide = 7,
    MUIHT_OrganizationBtnHide = 8,
    MUIHT_FeatBtnHide = 9,
    MUIHT_FriendBtnHide = 10,
    MUIHT_Fame = 11,
    MUIHT_Gem = 12,
    MUIHT_Training = 13,
    MUIHT_SpecialEquip = 14,
}
