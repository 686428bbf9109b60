/*
 * Invites a friend into the player's guild. Invite checks that it is possible, notes the
 * invitation in the guild, and then either notifies a friend who is a resident or sets a timer for
 * a neighbour, who joins through Follow.
 */
using ClientCore;
using static ClientCore.Friend.Result;

namespace World;

// Friends can be asked into the player's guild.
public partial class Friendships
{
    private S2C_FriendsInviteJoinGuild Invite(C2S_FriendsInviteJoinGuild request)
    {
        var guild = World.Guilds.Of(Me);
        var friend = FindFriend(request.Index);
        // The order matters: later arms use friend and guild without a null check, as the first
        // two have ruled null out. The level must reach the higher of two limits: a guild limit of
        // 20 and a gate of 25 demand 25.
        var result = friend is null ? R_NotFriends
            : guild?.Allows(Me, GuildSystem.GuildPriviType.GPT_Invatation) != true ? R_NoPrivilege
            : World.Guilds.Seen(friend.UUID) is not null ? R_FriendsHasGuild
            : friend.Level < Math.Max(guild.LimitLevel, Gate(SystemOnOffManager.ESystemOnOffType.SOFT_Guild)) ? R_FriendLevelLack
            : World.Guilds.IsFull(guild) ? R_GuildMemberCapacityFull
            : World.AwayOf(friend) > TimeSpan.Zero ? R_FriendsOffLine
            : R_Ok;
        if (result != R_Ok)
            return new S2C_FriendsInviteJoinGuild { Result = result };

        // Noted before anything else happens, because Follow lets in only those who are in
        // Invited.
        guild!.Invited.Add(friend!.UUID);
        if (World.FindPlayer(friend.UUID) is { } player)
            player.Push(new S2C_NotifyHasGuildInvitation { FriendName = State.Player.Name, GuildName = guild.Name, GuildUUID = guild.UUID });
        else
            World.After(TimeSpan.FromSeconds(World.Random.Next(Soonest, Latest)), () => Follow(friend.UUID, guild.UUID));
        return new S2C_FriendsInviteJoinGuild { Result = R_Ok };
    }

    /// <summary>A neighbour does what a friend has asked for, if that is still possible.</summary>
    private void Follow(string uuid, string home)
    {
        // Time has passed since the invitation, so the guild is looked up again by its ID and the
        // conditions that may have changed are checked once more.
        if (World.Guilds.Find(home) is not { } guild || !guild.Invited.Contains(uuid) || World.Guilds.Seen(uuid) is not null || World.Guilds.IsFull(guild))
            return;
        GuildLife.LetIn(World, guild, uuid);
        GuildHall.Show(World, guild);
    }
}
