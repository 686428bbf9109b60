/*
 * Shows one guild member in a row: head, name, level, today's contribution, last login and
 * position. Attach also keeps the member, so that whoever handles a press can read it from the
 * row. The caller decides whether the row can be pressed.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>A member of the player's guild.</summary>
public sealed class UGUI_Guild_GuildMemberTipsGrid : Component
{
    public Image mMemberHeadIconImage = null!;
    public Label mMemberNameLabel = null!;
    public Label mMemberLevelLabel = null!;
    public Label mMemberDonatedAtTodayLabel = null!;
    public Label mMemberLastLoginTimeLabel = null!;
    public Label mGuildPositionNameLabel = null!;
    public Button mClickButton = null!;

    /// <summary>
    /// Starts as an empty member, so it can be read before Attach without a null check.
    /// </summary>
    public GuildSystem.GuildMember MyGuildMember { get; private set; } = new();

    public void Attach(GuildSystem.GuildMember theGuildMember, bool theClickButtonState)
    {
        MyGuildMember = theGuildMember;
        mMemberHeadIconImage.ShowHead(theGuildMember.HeadID);
        mMemberNameLabel.Text = theGuildMember.Name;
        mMemberLevelLabel.Text = $"Lv.{theGuildMember.Level}";
        mMemberDonatedAtTodayLabel.Text = $"{theGuildMember.TodayContribution:N0}";
        // The last login time is only read for members who are offline.
        mMemberLastLoginTimeLabel.Text = theGuildMember.IsOnline ? "Login: Online" : $"Login: {UIManager.Instance.GetCountDownTime(theGuildMember.LastLoginTime)} ago";
        // A member without a title gets an empty label here.
        mGuildPositionNameLabel.Text = theGuildMember.PostionName ?? "";
        SetClickButtonState(theClickButtonState);
    }

    public void SetClickButtonState(bool theClickButtonState) => mClickButton.IsInteractable = theClickButtonState;
}
