/*
 * Writes one entry of the dungeon ranking into one row of the list. The row keeps no entry of its
 * own and reacts to nothing; it shows what Attach was given last.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>A guild and the dungeons that it has cleared last.</summary>
public sealed class UGUI_GuildDungeon_SchedulePageTipsGrid : Component
{
    public Image mGuildIconImage = null!;
    public Label mGuildNameLabel = null!;
    public Label mGuildLevelLabel = null!;
    public Label mScheduleDungeonGroupNameLabel = null!;
    public Label mGuildPresidentNameLabel = null!;
    public Label mClearanceTimeLabel = null!;

    /// <summary>
    /// Sets the icon and all labels each time, so nothing stays behind when the row gets another
    /// entry.
    /// </summary>
    public void Attach(GuildDungeon.GroupPassInfo guild)
    {
        mGuildIconImage.ShowHead(guild.HeadIcon);
        mGuildNameLabel.Text = guild.GuildName;
        mGuildLevelLabel.Text = $"Lv.{guild.GuildLevel}";
        mScheduleDungeonGroupNameLabel.Text = $"Cleared: {guild.GroupName}";
        mGuildPresidentNameLabel.Text = $"Leader: {guild.PresidentName}";
        mClearanceTimeLabel.Text = $"Clearance Time: {UIManager.Instance.GetTimeUnixTimestamp(guild.PassTime)}";
    }
}
