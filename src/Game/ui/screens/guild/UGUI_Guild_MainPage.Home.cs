/*
 * Shows members their own guild and leads on to the pages for managing it and its members.
 * OnGetMyGuildInfo is the centre: each answer replaces GuildInfo, the sorted members and
 * GuildMember, redraws the labels and the list, and hands the same data to the manager page. The
 * button handlers only read that state and do nothing while it is null. A refused answer drops the
 * guild and starts the page anew.
 */
using ClientCore;
using Engine;
using static ClientCore.GuildSystem;
using static ClientCore.GuildSystem.GuildPosition;
using static Game.UGUI_Guild_MainPage.GuilaMainPageShowType;

namespace Game;

// The player's own guild.
public partial class UGUI_Guild_MainPage
{
    public Image mGuildIconImage = null!;
    public Label mGuildNameLabel = null!;
    public Label mGuildLevelLabel = null!;
    public Label mGuildMemberNumLabel = null!;
    public Label mGuildNoticeLabel = null!;

    /// <summary>What the player can spend of what was earned by helping the guild.</summary>
    public Label mPersonalDonatedValueLabel = null!;
    public Label mGuildExperienceLabel = null!;
    public Image mGuildExperienceSlider = null!;
    public RecycledList mGuildMemberGroup = null!;
    public Label mGuildManagerButtonLabel = null!;
    public SceneObject mManagerGuildNoticeIconObj = null!;

    private List<GuildMember> members = [];

    /// <summary>
    /// Null until an answer has come, and again after InitMainPage or ClearData.
    /// </summary>
    public GuildInfo? GuildInfo { get; private set; }

    /// <summary>The player among the members.</summary>
    public GuildMember? GuildMember { get; private set; }

    /// <summary>
    /// The order in which members are listed: the leader, those beside him, officials and members who are here, each by their level,
    /// and then whoever is away.
    /// </summary>
    public static List<GuildMember> SortGuildMember(IEnumerable<GuildMember> members)
    {
        // May be null when nobody holds the post; then group 0 stays empty.
        var leader = members.FirstOrDefault(static member => member.Postion == G_Posi_President);
        // OrderBy is stable, and whoever is away gets the same second key 0, so those members keep
        // the order they came in.
        return [.. members.OrderBy(GroupOf).ThenByDescending(member => GroupOf(member) == 4 ? 0 : member.Level)];

        // The first match wins: a vice president stays in group 1 even when away, and an officer
        // of level 30 who is here stands before a plain member of level 50.
        int GroupOf(GuildMember member) => member == leader ? 0
            : member.Postion == G_Posi_VicePresident ? 1
            : !member.IsOnline ? 4
            : member.Postion == G_Posi_Officer ? 2
            : 3;
    }

    /// <summary>Also comes by itself whenever another member has changed something.</summary>
    [Hears]
    public void OnGetMyGuildInfo(Result result, GuildInfo? guildInfo)
    {
        // Whoever looks for a guild knows that already.
        if (result == Result.R_UserHaveNotGuild && mGuilaMainPageShowType != T_BelongToGuild)
            return;
        // LoseGuild goes first, because InitMainPage(true, true) then looks at the player's
        // GuildUUID to choose the view.
        if (UGUI_GuildUI.IsRefused(result))
        {
            GameUpdate.LoseGuild();
            InitMainPage(true, true);
            return;
        }

        if (guildInfo is null)
            return;
        // InitMainPage empties GuildInfo, GuildMember and the labels, so it has to run before they
        // are filled below.
        if (mGuilaMainPageShowType != T_BelongToGuild)
            InitMainPage(false, false);
        (mDungeonResetHour, mDungeonResetMin) = (guildInfo.GuildDungeonResetHour, guildInfo.GuildDungeonResetMinute);
        GuildInfo = guildInfo;
        members = SortGuildMember(guildInfo.Members);
        // If the player isn't among the members, a stand-by entry with the rank of a plain member
        // is used, so the manager button offers only quitting.
        GuildMember = members.Find(static member => member.UUID == Global.player?.UUID) ?? new GuildMember { Postion = G_Posi_Member };

        mGuildIconImage.ShowHead(guildInfo.GuildHeadID);
        mGuildNameLabel.Text = $"Organization: <color=#ffffff>{Label.Plain(guildInfo.GuildName)}</color>";
        mGuildLevelLabel.Text = $"Organization Level: <color=#ffffff>{guildInfo.GuildLevel}</color>";
        mGuildMemberNumLabel.Text = $"Members: <color=#ffffff>{members.Count}/{guildInfo.GuildMemMaxNum}</color>";
        mGuildNoticeLabel.Text = $"Notice: <color=#ffffff>{Label.Plain(guildInfo.GuildNotice)}</color>";
        mPersonalDonatedValueLabel.Text = $"{Global.player?.GuildContribution:N0}";
        mGuildExperienceLabel.Text = $"{guildInfo.GuildExp:N0}/{(guildInfo.GuildMaxExp < 1 ? "MAX" : $"{guildInfo.GuildMaxExp:N0}")}";
        // A maximum below 1 means there is no further level: the bar is full and nothing is
        // divided by zero. The cast keeps the fraction: 250 of 1000 gives 0.25, not 0.
        mGuildExperienceSlider.FillAmount = guildInfo.GuildMaxExp < 1 ? 1 : (float)guildInfo.GuildExp / guildInfo.GuildMaxExp;

        mGuildMemberGroup.Fill = ShowMember;
        mGuildMemberGroup.Count = members.Count;
        mGuildMemberGroup.Refill();
        // Lower values are higher ranks, so "less than member" means anyone with a post.
        mGuildManagerButtonLabel.Text = GuildMember.Postion < G_Posi_Member ? "Manage" : "Quit";
        mManagerGuildNoticeIconObj.SetActive(guildInfo.NeedNotifyApply);
        // The manager page is filled with every answer, whether it is open or not, so it can be
        // shown later without a request.
        Window?.mManagerGuildPage.InitManagerGuilPage(GuildMember, guildInfo, guildInfo.NeedNotifyApply);
        // Has to be last: it may open the dungeon page, which needs GuildMember.
        GoOn();
    }

    public void OnGuildManagerButtonClick()
    {
        if (GuildInfo is null || GuildMember is null || Window?.mManagerGuildPage is not { } page)
            return;
        if (GuildMember.Postion < G_Posi_Member)
            page.ShowMamagerGuilPage();
        else
            page.HandleQuitGuild();
    }

    public void OnGuildMemberButtonClick(UGUI_Guild_GuildMemberTipsGrid theScript)
    {
        if (GuildMember is not null)
            Window?.mGuildMemberDetailInfoPage.ShowDetailInfoPage(theScript.MyGuildMember, GuildMember.Postion);
    }

    [Hears]
    public void OnChangePostion(Result result) => TellChange(result);

    [Hears]
    public void OnAssignPresident(Result result) => TellChange(result);

    [Hears]
    public void OnKickMember(Result result) => TellChange(result);

    /// <summary>The server has shown the change to all members by itself.</summary>
    private static void TellChange(Result result) => Refusals.Guild.Tell(result);

    /// <summary>
    /// The second argument is false only for the player's own row.
    /// </summary>
    private void ShowMember(SceneObject row, int index) =>
        row.Get<UGUI_Guild_GuildMemberTipsGrid>()!.Attach(members[index], members[index].UUID != Global.player?.UUID);

    private void ClearMembers()
    {
        members = [];
        mGuildMemberGroup.Clear();
        foreach (var label in (ReadOnlySpan<Label>)[mGuildNameLabel, mGuildLevelLabel, mGuildMemberNumLabel, mGuildNoticeLabel, mPersonalDonatedValueLabel, mGuildExperienceLabel])
            label.Text = "";
        mGuildExperienceSlider.FillAmount = 0;
    }
}
