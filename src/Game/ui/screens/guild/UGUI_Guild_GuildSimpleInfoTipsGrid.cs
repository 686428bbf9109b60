/*
 * Shows one guild that the player could join, and sends the request to join it or to take an
 * application back. Attach keeps the guild and words the button by its join type; a press goes by
 * the same kept data. Full guilds and too low a level are stopped here with a notice, before
 * anything is sent.
 */
using ClientCore;
using Engine;
using static ClientCore.GuildSystem;

namespace Game;

/// <summary>A guild that takes members, and the button that asks it for a place.</summary>
public sealed class UGUI_Guild_GuildSimpleInfoTipsGrid : Component
{
    public Image mGuildIconImage = null!;
    public Label mGuildNameLabel = null!;
    public Label mGuildLevelLabel = null!;
    public Label mGuildMemberNumLabel = null!;
    public Label mJoinTypeLabel = null!;
    public Label mLevelLimitLabel = null!;
    public Label mOperationBtnLabel = null!;

    /// <summary>
    /// Null until the first Attach; a press before that does nothing.
    /// </summary>
    public GuildSimpleInfo? MyGuildSimpleInfo { get; private set; }

    public void Attach(GuildSimpleInfo theGuildSimpleInfo)
    {
        MyGuildSimpleInfo = theGuildSimpleInfo;
        // Any join type other than GT_Nomal is shown as one that needs an application.
        var isOpen = theGuildSimpleInfo.GuildType == GuildJoinType.GT_Nomal;
        var limit = $"[Level Required: Lv.{theGuildSimpleInfo.GuildLimitLevel}]";
        mGuildIconImage.ShowHead(theGuildSimpleInfo.GuildHeadID);
        mGuildNameLabel.Text = theGuildSimpleInfo.GuildName;
        mGuildLevelLabel.Text = $"Lv.{theGuildSimpleInfo.GuildLevel}";
        mGuildMemberNumLabel.Text = $"{theGuildSimpleInfo.GuildMemNum}/{theGuildSimpleInfo.GuildMemMaxNum}";
        mJoinTypeLabel.Text = isOpen ? "Open to all" : "Apply to join.";
        // An open guild always says Join, whatever IsApply holds; only the others tell a pending
        // application from a new one.
        mOperationBtnLabel.Text = isOpen ? "Join" : theGuildSimpleInfo.IsApply ? "Cancel Application" : "Apply";
        // Red when the player's level is too low: level 20 against a limit of 30 is red, 30
        // against 30 is not. Without a player the comparison is false and the text stays plain.
        mLevelLimitLabel.Text = Global.player?.Level < theGuildSimpleInfo.GuildLimitLevel ? $"<color=#FF2424>{limit}</color>" : limit;
    }

    public void OnOperationBtnClick()
    {
        if (MyGuildSimpleInfo is not { } guild)
            return;
        var client = GameUpdate.Instance.Client;
        // Comes before the other checks, so an application can be taken back even when the guild
        // is full or the player's level too low. At 30/30 members, a pending application is
        // cancelled, while a new one gets the notice.
        if (guild is { GuildType: GuildJoinType.GT_Apply, IsApply: true })
            client?.cancelGuildApply(guild.GuildUUID);
        else if (guild.GuildMemNum >= guild.GuildMemMaxNum)
            Message.Instance.sendNotice("This organization is full.");
        else if (Global.player?.Level < guild.GuildLimitLevel)
            Message.Instance.sendNotice($"This organization has a level requirement. Your level is lower than Lv.{guild.GuildLimitLevel}; cannot apply.");
        else
            client?.joinGuild(guild.GuildUUID);
    }
}
