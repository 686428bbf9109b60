/*
 * Draws one boss on the dungeon map with the health he has left, and asks for his details when
 * clicked. Attach may be called again whenever new figures arrive, and sets the bar and the killed
 * state anew each time. The answer to the click is heard by the main page, which opens the battle
 * page.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>A boss on the map of the guild's dungeon.</summary>
public sealed class UGUI_GuildDungeon_DungeonSceneIconTipsGrid : Component
{
    public Image mDungeonIconImage = null!;
    public Label mDungeonNameLabel = null!;
    public Image mDungeonScheduleSlider = null!;
    public Label mDungeonScheduleLabel = null!;
    public SceneObject mDungeonScheduleSliderObj = null!;
    public SceneObject mShowBeKillStateObj = null!;

    /// <summary>Whoever lives has some of the bar left.</summary>
    public float mDungeonScheduleSliderMinValue = 0.07f;

    public GuildDungeon.GuildDungeonPreviewInfo? mGuildDungeonPreviewInfo { get; private set; }

    public void Attach(GuildDungeon.GuildDungeonPreviewInfo dungeon)
    {
        mGuildDungeonPreviewInfo = dungeon;
        if (DungeonSet.Instance.getDungeon(dungeon.DungeonID) is { ID: >= 0 } row)
        {
            mDungeonIconImage.Show($"HeadIcon/{row.DungeonIcon}");
            mDungeonNameLabel.Text = row.Name;
        }

        // Rounded down to hundredths of a percent, so a boss who has lost a little never reads
        // 100%: 0.99996 gives 99.99%.
        var left = Math.Floor((decimal)dungeon.BossHPRedio * 10_000) / 10_000;
        // With 0.02 left the bar is filled to 0.07 while the label says 2.00%. Only a value cut to
        // zero empties the bar.
        mDungeonScheduleSlider.FillAmount = left == 0 ? 0 : Math.Max((float)left, mDungeonScheduleSliderMinValue);
        mDungeonScheduleLabel.Text = FormattableString.Invariant($"{left * 100:0.00}%");
        // Null takes the grey away again when the icon is reused for a living boss.
        mDungeonIconImage.Look = dungeon.IsKilled ? Looks.Grey : null;
        mDungeonScheduleSliderObj.SetActive(!dungeon.IsKilled);
        mShowBeKillStateObj.SetActive(dungeon.IsKilled);
    }

    public void OnGuildDungeonIconClick()
    {
        if (mGuildDungeonPreviewInfo is not { } dungeon)
            return;
        if (dungeon.IsKilled)
            Message.Instance.sendNotice("Enemy has been killed");
        else
            GameUpdate.Instance.Client?.getGuildDungeonInfo(dungeon.DungeonID);
    }
}
