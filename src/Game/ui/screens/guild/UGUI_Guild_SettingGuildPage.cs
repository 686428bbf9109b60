/*
 * Lets a leading member choose whether a guild is open or takes applications, and from which level
 * on. InitSettingPanel takes over the present values, the arrow handlers change them locally, and
 * only OnOkButtonClick sends them.
 */
using ClientCore;
using Engine;
using static ClientCore.GuildSystem;

namespace Game;

/// <summary>Who may join the guild.</summary>
public sealed class UGUI_Guild_SettingGuildPage : FadingPage
{
    /// <summary>
    /// The order counts: index 1 is read and sent as GT_Apply, index 0 as GT_Nomal.
    /// </summary>
    private static readonly string[] mJoinConditionDescription = ["Open to Public", "Apply Only"];

    public Label mJoinGuildConditionLabel = null!;
    public Label mGuildLevelLimitLabel = null!;

    private int mCurrentShowJoinConditionIndex;
    private int mCurrentShowLevelLimitValue = 10;

    private static int JOINGUILDMINLEVEL => FeatureGate.Guild.Level;

    public void InitSettingPanel(GuildJoinType theGuildJoinType, int theGuildJoinLevelLimitValue)
    {
        FadeIn();
        (mCurrentShowJoinConditionIndex, mCurrentShowLevelLimitValue) = (theGuildJoinType == GuildJoinType.GT_Apply ? 1 : 0, theGuildJoinLevelLimitValue);
        // A step of 0 changes no choice; it writes the label and, for the level, brings the value
        // into range.
        OnJoinGuildConditionButtonClick(0);
        OnGuildLevelLimitButtonClick(0);
    }

    public void OnJoinGuildConditionButtonClick(int theOperationDirection)
    {
        var count = mJoinConditionDescription.Length;
        // Adding count keeps the sum from going below zero: one step back from 0 gives (0 - 1 + 2)
        // % 2 = 1.
        mCurrentShowJoinConditionIndex = (mCurrentShowJoinConditionIndex + theOperationDirection + count) % count;
        mJoinGuildConditionLabel.Text = mJoinConditionDescription[mCurrentShowJoinConditionIndex];
    }

    public void OnGuildLevelLimitButtonClick(int theOperationDirection)
    {
        var wanted = mCurrentShowLevelLimitValue + theOperationDirection;
        // Without a player the wanted level is its own upper bound.
        var highest = Global.player?.MaxLevel ?? wanted;
        if (wanted > highest)
            Message.Instance.sendNotice("Already the highest level.");
        else if (wanted < JOINGUILDMINLEVEL)
            Message.Instance.sendNotice("Already the lowest level.");
        // The upper bound is applied last, so it wins if it lies below the lowest level.
        mCurrentShowLevelLimitValue = Math.Min(Math.Max(wanted, JOINGUILDMINLEVEL), highest);
        mGuildLevelLimitLabel.Text = $"{mCurrentShowLevelLimitValue}";
    }

    public void OnOkButtonClick()
    {
        Client?.guildSetup(mCurrentShowJoinConditionIndex == 1 ? GuildJoinType.GT_Apply : GuildJoinType.GT_Nomal, mCurrentShowLevelLimitValue);
        OnCloseButtonClick();
    }

    public void OnCloseButtonClick() => Object.SetActive(false);
}
