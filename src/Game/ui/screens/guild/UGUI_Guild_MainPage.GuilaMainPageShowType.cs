/*
 * Numbers the views of the page; tab button indices are cast to it.
 */
namespace Game;

public partial class UGUI_Guild_MainPage
{
    public enum GuilaMainPageShowType
    {
        T_GuildList = 0,
        T_CreateNewGuild = 1,
        T_SearchGuild = 2,
        T_BelongToGuild = 3,
    }
}
