/*
 * Shows the player's name, level, wealth and experience. displayUI writes everything from the
 * record in Global, while onNotifyModified updates only what one change touches. Gold and gems
 * also pulse in colour for a moment through showTransform, and CloseWindow calls EndPulses so that
 * no label keeps a half-finished pulse. Without a player both methods do nothing.
 */
using ClientCore;
using Engine;
using static ClientCore.ModifiedAttributeType;

namespace Game;

// The player and their wealth.
public partial class UGUI_MainUI
{
    /// <summary>
    /// Five steps of 0.05 take a label from 1.05 to 1.25 of its size.
    /// </summary>
    private const int PulseSteps = 5;
    private const float PulseStep = 0.05f;

    public Label mNameLabel = null!;
    public Label mVipLabel = null!;
    public Label mLevelLabel = null!;
    public Label mGoldLabel = null!;
    public Label mDiamondLabel = null!;
    public Label mVitalityLabel = null!;
    public Image mHeadIcon = null!;
    public Image mExperience = null!;

    /// <summary>The colour that the numbers come back to after a change.</summary>
    public static Color TextBaseColor => Color.White;

    public void setHeadIcon(int headID) => Global.SetHeadIcon(mHeadIcon, headID, Global.HeroIconResourceDirectoryPrefix);

    /// <summary>Shows the player's record as it is now.</summary>
    public void displayUI()
    {
        if (Global.player is not { } player)
            return;
        // Judges the dots again from the kept flags, since what is locked depends on the player.
        onNotifyWhatCanDo(Global.mWCDType);
        displayBattlePoint();
        mNameLabel.Text = player.Name;
        mVipLabel.Text = $"V{player.VipLevel}";
        mGoldLabel.Text = $"{player.Gold:N0}";
        mDiamondLabel.Text = $"{player.Gems:N0}";
        mVitalityLabel.Text = $"{player.Vitality}/{player.MaxVitality}";
        ShowLevel(player);
    }

    [Hears]
    public void onGetPlayer(Player player)
    {
        // Comes first because displayUI also sets the dots, which depend on the state of their
        // buttons.
        ShowButtons();
        displayUI();
    }

    /// <param name="value">The change.</param>
    /// <param name="absValue">What the player has now.</param>
    [Hears]
    public void onNotifyModified(ModifiedAttributeType attrType, int value, int absValue)
    {
        if (Global.player is not { } player)
            return;
        switch (attrType)
        {
            case MAT_Gold:
                // The label takes absValue, the new total; value only decides the colour of the
                // pulse.
                ShowChange(mGoldLabel, value, absValue);
                break;
            case MAT_Gems:
                ShowChange(mDiamondLabel, value, absValue);
                break;
            case MAT_Vitality:
                mVitalityLabel.Text = $"{absValue}/{player.MaxVitality}";
                // Only a gain asks for the festival goals again; spending, say -5, does not.
                if (value >= 1)
                    GameUpdate.Instance.Client?.getActivityInfo(EventID.FestivalGoals);
                break;
            case MAT_Experience:
                // Neither number of the message is used: level and bar come from the player's
                // record, which must already hold the new values.
                ShowLevel(player);
                break;
            case MAT_Level:
                // A new level can open ways and activities, so the buttons and the list follow the
                // label.
                ShowLevel(player);
                UpdateMainZoneButton();
                UpdateActivitiesList();
                break;
            case MAT_VipLevel:
                mVipLabel.Text = $"V{absValue}";
                break;
            case MAT_BattlePoint:
                // Written into the record before displayBattlePoint is called; the other cases
                // leave the record alone.
                player.BattlePoint = absValue;
                displayBattlePoint();
                break;
        }
    }

    /// <summary>Opens the ways that came with a new level.</summary>
    public void UpdateMainZoneButton() => ShowButtons();

    private void ShowLevel(Player player)
    {
        mLevelLabel.Text = $"Lv {player.Level}";
        // 150 of 600 fills a quarter. The cast avoids whole-number division, which would give 0
        // there; a maximum of 0 leaves the bar empty, and anything beyond the maximum stops at
        // full.
        mExperience.FillAmount = player.MaxExperience > 0 ? Math.Clamp((float)player.Experience / player.MaxExperience, 0, 1) : 0;
    }

    private void ShowChange(Label label, int value, int absValue)
    {
        // A change of 0 counts as a gain and pulses green. The new number appears at once and does
        // not wait for the pulse.
        Run(showTransform(label, value >= 0));
        label.Text = $"{absValue:N0}";
    }

    private IEnumerator<Wait?> showTransform(Label label, bool isUp)
    {
        label.Color = isUp ? new Color(0.5f, 0.91f, 0.42f) : new Color(1, 0.5f, 0.44f);
        for (var i = 1; i <= PulseSteps; i++)
        {
            // Reckoned from 1 and not from the present size, so pulses that overlap do not add up.
            label.Rect.Scale = 1 + i * PulseStep;
            yield return Wait.Seconds(0.02);
        }

        // Holds the full size briefly; the whole pulse takes about 0.2 seconds.
        yield return Wait.Seconds(0.1);
        EndPulse(label);
    }

    private void EndPulses()
    {
        EndPulse(mGoldLabel);
        EndPulse(mDiamondLabel);
        EndPulse(mVitalityLabel);
    }

    /// <summary>
    /// Sets fixed values, so calling it on a label that is not pulsing changes nothing there.
    /// </summary>
    private static void EndPulse(Label label) => (label.Rect.Scale, label.Color) = (1, TextBaseColor);
}
