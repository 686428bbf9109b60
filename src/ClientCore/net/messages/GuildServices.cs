/*
 * Carries the guild's donations, shop, invitations, skills and assistance between client and
 * server. A public method on Client builds a C2S message and gives it to Send; an S2C message
 * fills its fields in Sync, and a private handler then hands them to an event through Tell. In
 * replies whose contents depend on Result, that code is synced first, because it decides what
 * follows. Sizes often come before the contents they describe, so the order of calls in a Sync
 * must be kept.
 */
namespace ClientCore;

public sealed class C2S_Donation : Request
{
    public int DonationIndex;

    /// <summary>
    /// The int is sent as one byte, so an index outside 0 to 255 cannot be carried as it is.
    /// donation does no range check before this.
    /// </summary>
    public override void Sync(Wire w) => w.Byte(ref DonationIndex);
}

public sealed class C2S_GetGuildCommodities : Inquiry;

public sealed class C2S_GetGuildDonationInfo : Inquiry;

public sealed class C2S_ClaimGuildDonationReward : Request
{
    public int Index;

    /// <summary>
    /// One byte on the wire, the same as the index of C2S_Donation.
    /// </summary>
    public override void Sync(Wire w) => w.Byte(ref Index);
}

public sealed class C2S_FriendsInviteJoinGuild : Request
{
    public int Index;

    /// <summary>
    /// A full 32-bit value, unlike the two byte-sized indexes above, so the three messages cannot
    /// share one Sync.
    /// </summary>
    public override void Sync(Wire w) => w.Int32(ref Index);
}

public sealed class C2S_JoinGuildFromInvitation : Request
{
    /// <summary>
    /// S2C_NotifyHasGuildInvitation delivers a GuildUUID too, with an 8-bit length as here, so a
    /// listener can hand the value it was given back through joinGuildFromInvitation.
    /// </summary>
    public string GuildUUID = "";

    public override void Sync(Wire w) => w.Text8(ref GuildUUID);
}

public sealed class C2S_GetGuildSkillInfo : Inquiry;

/// <summary>
/// Takes no skill ID, unlike C2S_UpgrateGuildSkill, so the request does not single out one skill.
/// </summary>
public sealed class C2S_UpgrateGuildSkillUpperLimit : Request;

public sealed class C2S_UpgrateGuildSkill : Request
{
    public int SkillID;

    public override void Sync(Wire w) => w.Int32(ref SkillID);
}

public sealed class C2S_GetGuildAssistanceInfo : Inquiry;

public sealed class C2S_GuildAssistance : Request
{
    public GuildSystem.GuildAssistanceType Type;

    public override void Sync(Wire w) => w.Enum8(ref Type);
}

public sealed class S2C_Donation : Reply
{
    public GuildSystem.Result Result;

    public override void Sync(Wire w) => w.Enum8(ref Result);
}

public sealed class S2C_GetGuildCommodities : Reply
{
    /// <summary>
    /// Created with the message and without a result code beside it, so listeners get an object and
    /// no sign of success or failure.
    /// </summary>
    public GuildShop.Info Info = new();

    public override void Sync(Wire w) => w.Record(ref Info);
}

public sealed class S2C_GetGuildDonationInfo : Reply
{
    public GuildSystem.Result Result;
    /// <summary>
    /// Null unless Result is R_Ok; OnGetGuildDonationInfo passes that null on to its listeners.
    /// </summary>
    public GuildSystem.GuildDonationInfo? Info;

    public override void Sync(Wire w)
    {
        w.Enum8(ref Result);
        w.Record(ref Info, Result == GuildSystem.Result.R_Ok);
    }
}

public sealed class S2C_ClaimGuildDonationReward : Reply
{
    public GuildSystem.Result Result;
    public List<Reward> Rewards = [];

    public override void Sync(Wire w)
    {
        w.Enum8(ref Result);
        // The count is on the wire whatever Result says, so a refusal with nothing to hand out
        // still has a count of 0. Reward.build is given as the method that handles each entry.
        w.List(Rewards, w.Count8(Rewards), Reward.build);
    }
}

/// <summary>
/// Sent by the server unasked: Client has the event but no method that requests it.
/// </summary>
public sealed class S2C_NotifyClaimDonationReward : Reply;

public sealed class S2C_FriendsInviteJoinGuild : Reply
{
    /// <summary>
    /// A Friend.Result, not the GuildSystem.Result that the other results here use, so codes of the
    /// two enums must not be compared or mapped onto each other.
    /// </summary>
    public Friend.Result Result;

    public override void Sync(Wire w) => w.Enum8(ref Result);
}

public sealed class S2C_NotifyHasGuildInvitation : Reply
{
    public string FriendName = "";
    public string GuildName = "";
    public string GuildUUID = "";

    public override void Sync(Wire w)
    {
        // The three lengths stand together ahead of the three texts. Each must be kept until its
        // own text is reached, in the same order: friend, guild, UUID.
        var friendName = w.Length8(FriendName);
        var guildName = w.Length8(GuildName);
        var guildUUID = w.Length8(GuildUUID);
        w.Text(ref FriendName, friendName);
        w.Text(ref GuildName, guildName);
        w.Text(ref GuildUUID, guildUUID);
    }
}

public sealed class S2C_JoinGuildFromInvitation : Reply
{
    public GuildSystem.Result Result;

    /// <summary>Seconds until the player may have a guild again.</summary>
    public int Timediff;
    /// <summary>
    /// Filled only on R_Ok. For other results it stays empty, although its length has been on the
    /// wire.
    /// </summary>
    public string GuildUUID = "";
    public string GuildName = "";

    public override void Sync(Wire w)
    {
        w.Enum8(ref Result);
        // Stands before the branches because this length is present for every result, even where
        // no text follows it.
        var guildUUID = w.Length8(GuildUUID);
        if (Result == GuildSystem.Result.R_Ok)
        {
            // The name's length lies between the UUID's length and the UUID's text, so it has to
            // be taken before either text. The success layout is result, UUID length, name length,
            // UUID, name.
            var guildName = w.Length8(GuildName);
            w.Text(ref GuildUUID, guildUUID);
            w.Text(ref GuildName, guildName);
        }
        else if (Result == GuildSystem.Result.R_JoinTimeLimit)
        {
            // Steps over one byte in the place where the success layout has the name's length.
            // With one byte each for the result, the UUID length and this one, Timediff starts 3
            // bytes into the body; without the skip it would be read one byte too early.
            w.Skip(1);
            // Reached only for R_JoinTimeLimit. With R_Ok, or any other failure, Timediff keeps
            // its initial 0.
            w.Int32(ref Timediff);
        }
    }
}

public sealed class S2C_GetGuildSkillInfo : Reply
{
    public GuildSystem.Result Result;
    public int GuildHonours;
    public int GuildSkillUpHonours;
    public int SkillUpperLimitLevel;
    public int GuildSkillPoint;
    public List<GuildSkill> GuildSkills = [];

    public override void Sync(Wire w)
    {
        w.Enum8(ref Result);
        w.Int32(ref GuildHonours);
        w.Int32(ref GuildSkillUpHonours);
        w.Int32(ref SkillUpperLimitLevel);
        w.Int32(ref GuildSkillPoint);
        // The numbers and the list are synced for any result, so a failed reply must still have
        // this whole layout, and a listener has to look at Result before trusting the values.
        w.List(GuildSkills, w.Count32(GuildSkills));
    }
}

public sealed class S2C_UpgrateGuildSkillUpperLimit : Reply
{
    public GuildSystem.Result Result;

    public override void Sync(Wire w) => w.Enum8(ref Result);
}

public sealed class S2C_UpgrateGuildSkill : Reply
{
    public GuildSystem.Result Result;
    /// <summary>
    /// Holds the one skill that was upgraded, or null when the result is not R_Ok, so test it
    /// before updating a stored list.
    /// </summary>
    public GuildSkill? Skill;

    public override void Sync(Wire w)
    {
        w.Enum8(ref Result);
        w.Record(ref Skill, Result == GuildSystem.Result.R_Ok);
    }
}

public sealed class S2C_GetGuildAssistanceInfo : Reply
{
    public int TicketNum;
    public int GemCost;
    public List<Reward> TicketRewards = [];
    public List<Reward> GemRewards = [];

    public override void Sync(Wire w)
    {
        w.Int32(ref TicketNum);
        w.Int32(ref GemCost);
        // Both counts come before either list. With two ticket rewards and one gem reward the
        // order is 2, 1, the two ticket entries, then the gem entry; taking the second count after
        // the first list would read reward data as a count.
        var ticketRewards = w.Count8(TicketRewards);
        var gemRewards = w.Count8(GemRewards);
        w.List(TicketRewards, ticketRewards, Reward.build);
        w.List(GemRewards, gemRewards, Reward.build);
    }
}

public sealed class S2C_GuildAssistance : Reply
{
    public GuildSystem.Result Result;
    public List<Reward> Rewards = [];

    public override void Sync(Wire w)
    {
        w.Enum8(ref Result);
        // Not tied to Result, so the count is consumed after a failure too and the list is then
        // whatever was sent, never null.
        w.List(Rewards, w.Count8(Rewards), Reward.build);
    }
}

public partial class Client
{
    public delegate void PDonation(GuildSystem.Result result);
    public delegate void PGetGuildCommodities(GuildShop.Info info);
    public delegate void PGetGuildDonationInfo(GuildSystem.Result result, GuildSystem.GuildDonationInfo? info);
    public delegate void PClaimGuildDonationReward(GuildSystem.Result result, List<Reward> rewards);
    public delegate void PNotifyClaimDonationReward();
    public delegate void PFriendsInviteJoinGuild(Friend.Result result);
    public delegate void PNotifyHasGuildInvitation(string friendName, string guildName, string guildUUID);
    /// <summary>
    /// Which arguments mean something depends on the result: guildUUID and guildName with R_Ok,
    /// timediff with R_JoinTimeLimit. The rest keep their defaults, 0 or an empty string.
    /// </summary>
    public delegate void PJoinGuildFromInvitation(GuildSystem.Result result, int timediff, string guildUUID,
        string guildName);
    public delegate void PGetGuildSkillInfo(GuildSystem.Result result, int guildHonours, int guildSkillUpHonours,
        int skillUpperLimitLevel, int guildSkillPoint, List<GuildSkill> guildSkills);
    public delegate void PUpgrateGuildSkillUpperLimit(GuildSystem.Result result);
    public delegate void PUpgrateGuildSkill(GuildSystem.Result result, GuildSkill? skill);
    /// <summary>
    /// Has no result argument, because the reply has none.
    /// </summary>
    public delegate void PGetAssistanceInfo(int ticketNum, int gemCost, List<Reward> ticketRewards,
        List<Reward> gemRewards);
    public delegate void PGuildAssistance(GuildSystem.Result result, List<Reward> rewards);

    public event PDonation? OnDonation;
    public event PGetGuildCommodities? OnGetGuildCommodities;
    public event PGetGuildDonationInfo? OnGetGuildDonationInfo;
    public event PClaimGuildDonationReward? OnClaimGuildDonationReward;
    public event PNotifyClaimDonationReward? OnNotifyClaimDonationReward;
    public event PFriendsInviteJoinGuild? OnFriendsInviteJoinGuild;
    public event PNotifyHasGuildInvitation? OnNotifyhasGuildInvitation;
    public event PJoinGuildFromInvitation? OnJoinGuildFromInvitation;
    public event PGetGuildSkillInfo? OnGetGuildSkillInfo;
    public event PUpgrateGuildSkillUpperLimit? OnUpgrateGuildSkillUpperLimit;
    public event PUpgrateGuildSkill? OnUpgrateGuildSkill;
    public event PGetAssistanceInfo? OnGetGuildAssistanceInfo;
    public event PGuildAssistance? OnGuildAssistance;

    /// <summary>
    /// Returns what Send returns. Whether the donation was accepted is told later through
    /// OnDonation.
    /// </summary>
    public bool donation(int donationIndex) => Send(new C2S_Donation { DonationIndex = donationIndex });
    public bool getGuildCommodities() => Send(new C2S_GetGuildCommodities());
    public bool getGuildDonationInfo() => Send(new C2S_GetGuildDonationInfo());
    public bool claimGuildDonationReward(int index) => Send(new C2S_ClaimGuildDonationReward { Index = index });
    public bool friendsInviteJoinGuild(int index) => Send(new C2S_FriendsInviteJoinGuild { Index = index });
    public bool joinGuildFromInvitation(string guildUUID) =>
        Send(new C2S_JoinGuildFromInvitation { GuildUUID = guildUUID });
    public bool getGuildSkillInfo() => Send(new C2S_GetGuildSkillInfo());
    public bool upgrateGuildSkillUpperLimit() => Send(new C2S_UpgrateGuildSkillUpperLimit());
    public bool upgrateGuildSkill(int skillID) => Send(new C2S_UpgrateGuildSkill { SkillID = skillID });
    public bool getGuildAssistanceInfo() => Send(new C2S_GetGuildAssistanceInfo());
    public bool guildAssistance(GuildSystem.GuildAssistanceType type) => Send(new C2S_GuildAssistance { Type = type });

    private void onDonation(S2C_Donation m) => Tell(OnDonation, on => on(m.Result));
    private void onGetGuildCommodities(S2C_GetGuildCommodities m) => Tell(OnGetGuildCommodities, on => on(m.Info));
    private void onGetGuildDonationInfo(S2C_GetGuildDonationInfo m) => Tell(OnGetGuildDonationInfo, on => on(m.Result, m.Info));
    private void onClaimGuildDonationReward(S2C_ClaimGuildDonationReward m) =>
        Tell(OnClaimGuildDonationReward, on => on(m.Result, m.Rewards));
    private void onNotifyClaimDonationReward(S2C_NotifyClaimDonationReward m) => Tell(OnNotifyClaimDonationReward, on => on());
    private void onFriendsInviteJoinGuild(S2C_FriendsInviteJoinGuild m) => Tell(OnFriendsInviteJoinGuild, on => on(m.Result));
    private void onNotifyHasGuildInvitation(S2C_NotifyHasGuildInvitation m) =>
        Tell(OnNotifyhasGuildInvitation, on => on(m.FriendName, m.GuildName, m.GuildUUID));
    /// <summary>
    /// Passes all four values on for every result and leaves it to the listener to pick those that
    /// apply.
    /// </summary>
    private void onJoinGuildFromInvitation(S2C_JoinGuildFromInvitation m) =>
        Tell(OnJoinGuildFromInvitation, on => on(m.Result, m.Timediff, m.GuildUUID, m.GuildName));
    private void onGetGuildSkillInfo(S2C_GetGuildSkillInfo m) =>
        Tell(OnGetGuildSkillInfo, on => on(m.Result, m.GuildHonours, m.GuildSkillUpHonours, m.SkillUpperLimitLevel,
            m.GuildSkillPoint, m.GuildSkills));
    private void onUpgrateGuildSkillUpperLimit(S2C_UpgrateGuildSkillUpperLimit m) =>
        Tell(OnUpgrateGuildSkillUpperLimit, on => on(m.Result));
    private void onUpgrateGuildSkill(S2C_UpgrateGuildSkill m) => Tell(OnUpgrateGuildSkill, on => on(m.Result, m.Skill));
    /// <summary>
    /// The two reward lists have the same type, so swapping them here would still compile and show
    /// ticket rewards as gem rewards.
    /// </summary>
    private void onGetGuildAssistanceInfo(S2C_GetGuildAssistanceInfo m) =>
        Tell(OnGetGuildAssistanceInfo, on => on(m.TicketNum, m.GemCost, m.TicketRewards, m.GemRewards));
    private void onGuildAssistance(S2C_GuildAssistance m) => Tell(OnGuildAssistance, on => on(m.Result, m.Rewards));
}
