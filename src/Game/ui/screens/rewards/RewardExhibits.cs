/*
 * Builds gallery entries for the reward prompt and the team upgrade window. The prompt appears
 * with few, many and rare rewards, and the upgrade window with made-up features.
 */
using ClientCore;

namespace Game;

public sealed class RewardExhibits : IExhibits
{
    public IEnumerable<Exhibit> List(GalleryContent content) =>
    [
        LiveWindow.Exhibit("GetRewardPromptBoxUI", () => Give(3)),
        LiveWindow.Exhibit("GetRewardPromptBoxUI many", () => Give(12)),
        LiveWindow.Exhibit("GetRewardPromptBoxUI rare", static () => LiveWindow.WithTables(static () =>
            Message.Instance.SendGetRewardPrompt([.. Reward.ParseList("9,100024;8,0,1001004,1;8,7,1001008,30")]))),
        LiveWindow.Exhibit("TeamUpgradeUI", static () => LiveWindow.WithTables(static () =>
        {
            // Level and earlier grade are set before the window opens, so it finds a team that has
            // just risen from 5 to 6.
            Global.player = new Player { Level = 6 };
            UGUI_TeamUpgradeUI.readGrade = 5;
            UIManager.Instance.OpenUIAsync("TeamUpgradeUI", static (_, window) => (window as UGUI_TeamUpgradeUI)?.ShowFeatures(
                "c_kdsq|Mines|Send heroes who rest into the mines.|6\nc_wjzt|Tower|Climb as high as your team can.|9\nc_zscs|Arena|Measure your team against others.|12"));
        })),
    ];

    private static void Give(int count)
    {
        AttributeType[] kinds = [AttributeType.AT_Gold, AttributeType.AT_Gems, AttributeType.AT_Experience, AttributeType.AT_Vitality];
        // The kinds repeat after four and the values grow by 150: with 12 rewards, the fifth is
        // gold again with 750 and the last is vitality with 1800.
        List<Reward> rewards = [.. Enumerable.Range(0, count).Select(i => new NReward { Type = kinds[i % kinds.Length], Value = 150 * (i + 1) })];
        Message.Instance.SendGetRewardPrompt(rewards);
    }
}
