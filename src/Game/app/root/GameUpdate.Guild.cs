using ClientCore;
using Engine;

namespace Game;

public sealed partial class GameUpdate
{
    /// <summary>The icon of the player's guild.</summary>
    public int getGuildHead() => Global.GuildHeadID == -1 ? Global.GameDefaultGuildHeadIconID : Global.GuildHeadID;

    [Hears]
    private void OnNotifyClaimDonationReward() => Global.mIsCanClaimDonationReward = true;

    [Hears]
    private void onNotifyUserHaveGuild(string guildName, string guildUUID)
    {
        if (guildName.Length == 0 || guildUUID.Length == 0)
            return;
        JoinGuild(guildName, guildUUID);
        TellAtHome(() => Message.Instance.TellNews($"You have been approved to join the organization {Label.Plain(guildName)}! Check it out!"));
    }

    /// <summary>However the player came into a guild or out of it, from now on it is known.</summary>
    [Hears]
    private static void onGetMyGuildInfo(GuildSystem.Result result, GuildSystem.GuildInfo? guild)
    {
        if (result == GuildSystem.Result.R_Ok && guild is not null)
            JoinGuild(guild.GuildName, guild.GuildUUID);
        else if (result == GuildSystem.Result.R_UserHaveNotGuild)
            LoseGuild();
    }

    /// <summary>The player has a guild, and no use for invitations to others.</summary>
    public static void JoinGuild(string name, string uuid)
    {
        if (Global.player is { } player)
            (player.GuildName, player.GuildUUID) = (name, uuid);
        Instance.guildInvitation?.Dispose();
        Global.mFriendNameAndGuildName.Clear();
    }

    /// <summary>The player has no guild any more, nor anything that waits there.</summary>
    public static void LoseGuild()
    {
        if (Global.player is { } player)
            (player.GuildName, player.GuildUUID) = ("", "");
        (Global.GuildHeadID, Global.mIsCanClaimDonationReward) = (-1, false);
    }

    [Hears]
    private void onNotifyUserGuildKicked()
    {
        var name = Label.Plain(Global.player?.GuildName ?? "");
        LoseGuild();

        // Whoever fights for it fights in vain from now on.
        if (Battle.Current?.GuildDungeon is not null)
            Tell();
        else
            TellAtHome(Tell);

        void Tell() => Message.Instance.TellNews($"You have been removed from the organization {name}.", onClickIdentCloseGuildPage);
    }

    /// <summary>Leaves everything that only members of a guild see.</summary>
    private void onClickIdentCloseGuildPage(bool IsClickOk, bool isSelect)
    {
        if (!IsClickOk)
            return;
        if (Battle.Current?.GuildDungeon is not null)
        {
            DungeonManager.Instance.onLeaveDungeon();
            WayBack.Current.Errand = null;
        }

        var windows = UIManager.Instance;
        if (windows.getUI("GuildDungeonSceneUI") is { } dungeon)
        {
            windows.getUI("DungeonArrayUI")?.Object.Send("onClickExit");
            windows.getUI("FormationFightUI")?.Object.Send("clickExit");
            dungeon.Object.Send("OnClickExitGuildDungeon");
        }

        windows.getUI("GuildUI")?.Object.Send("OnClickExitGuild");
    }
}
