using ClientCore;
using Engine;
using static ClientCore.GuildSystem;
using static Game.UGUI_Guild_MainPage.GuilaMainPageShowType;

namespace Game;

/// <summary>The first page of the guild window. Players without a guild find, found and search one there; members see their own.</summary>
public sealed partial class UGUI_Guild_MainPage : Component
{
    public SceneObject mWithoutBelongToOneGuildWindowsObj = null!;
    public SceneObject mBelongToOneGuildWindowsObj = null!;

    private GuilaMainPageShowType mGuilaMainPageShowType;

    private static Client? Client => GameUpdate.Instance.Client;

    private static UGUI_GuildUI? Window => UIManager.Instance.getUI<UGUI_GuildUI>("GuildUI");

    /// <summary>Begins anew, with the guild or without one.</summary>
    /// <param name="theDetectionPlayerGuildUUID">Looks whether the player has one; otherwise that is known.</param>
    /// <param name="theRequestGuildInfo">Asks the server for it.</param>
    public bool InitMainPage(bool theDetectionPlayerGuildUUID, bool theRequestGuildInfo)
    {
        (GuildInfo, GuildMember) = (null, null);
        mNewGuildNameInputField.Text = "";
        var hasGuild = !theDetectionPlayerGuildUUID || Global.player is { GuildUUID.Length: > 0 };
        mWithoutBelongToOneGuildWindowsObj.SetActive(!hasGuild);
        mBelongToOneGuildWindowsObj.SetActive(hasGuild);
        if (!hasGuild)
        {
            Global.mAchieveGuildToGuildSystem = AchieveGuildToGuildSystem.AGTG_None;
            OnOperationButtonClick((int)T_GuildList);
            return true;
        }

        ClearMembers();
        mGuilaMainPageShowType = T_BelongToGuild;
        if (theRequestGuildInfo)
            Client?.getMyGuildInfo();
        return true;
    }

    public void ClearData()
    {
        (GuildInfo, GuildMember) = (null, null);
        guilds.Clear();
        mGuildListGuildGroup.Clear();
        ClearMembers();
    }
}
