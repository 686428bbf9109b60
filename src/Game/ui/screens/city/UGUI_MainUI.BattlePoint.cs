/*
 * Shows the team's strength and lets a change run for a second before the player's eyes.
 * displayBattlePoint either sets the number at once or starts ChangeBattlePointGradually, which
 * enlarges it, counts frame by frame and puts it back. The routine and the direct path share
 * playerBattlePoint, the number now on screen, as the start of the next count.
 */
using System.Numerics;
using Engine;

namespace Game;

// The strength of the player's team, which counts up or down to its new value.
public partial class UGUI_MainUI
{
    private const float CountTime = 1;

    private static readonly Color restingColor = new(71 / 255f, 192 / 255f, 227 / 255f);

    public Label mBattlePoint = null!;
    public Image mBattlePointChangeAnchor = null!;
    public SceneObject[] mBattlePointEffects = [];

    /// <summary>
    /// Stays −1 until a number has been shown, so the first one appears without counting up from
    /// nothing.
    /// </summary>
    private int playerBattlePoint = -1;
    private bool battlePointIsChanging;
    private Routine? counting;

    public void displayBattlePoint()
    {
        if (Global.player is not { } player)
            return;
        // No count when nothing changed, when there is no earlier number to start from, or when
        // the screen is inactive.
        if (player.BattlePoint == playerBattlePoint || playerBattlePoint < 1 || !Object.IsActive)
        {
            SetBattlePointVaule();
            return;
        }

        // A stopped count leaves its last number in playerBattlePoint, so the new one goes on from
        // there without a jump.
        counting?.Stop();
        counting = Run(ChangeBattlePointGradually(CountTime));
    }

    public void SetBattlePointVaule()
    {
        if (Global.player is { } player)
            ShowBattlePoint(player.BattlePoint);
    }

    /// <summary>Whoever has skipped the talks asks here what the word means.</summary>
    public void onClickVemt() =>
        Message.Instance.sendNotice("Vemt is the strength of your team and of all who support it. Levels, equipment and new heroes raise it.");

    /// <summary>Shows the number large, in the middle of its frame.</summary>
    public void RenewBattlePointPosition()
    {
        // When one count replaces another, the number is already large and in place.
        if (battlePointIsChanging)
            return;
        (mBattlePoint.FontSize, mBattlePoint.SmallestFontSize) = (36, 0);
        (mBattlePoint.Alignment, mBattlePoint.Color) = (HorizontalAlignment.Center, Color.White);
        // Measured after the font size is set, since the preferred size depends on it.
        mBattlePointChangeAnchor.Rect.Size = new Vector2(mBattlePoint.PreferredWidth + 30, mBattlePoint.PreferredHeight + 10);
        SetCounting(true);
        mBattlePoint.Object.Position = mBattlePointChangeAnchor.Object.Position;
    }

    /// <summary>Shows the number beside the player's head again.</summary>
    public void RevertBattlePointPosition()
    {
        SetCounting(false);
        (mBattlePoint.FontSize, mBattlePoint.SmallestFontSize) = (22, 16);
        (mBattlePoint.Alignment, mBattlePoint.Color) = (HorizontalAlignment.Left, restingColor);
        mBattlePoint.Object.LocalPosition = new Vector3(88, 13, 0);
    }

    public void ControlBattlePointRevert()
    {
        SetBattlePointVaule();
        RevertBattlePointPosition();
        battlePointIsChanging = false;
    }

    private IEnumerator<Wait?> ChangeBattlePointGradually(float duration)
    {
        RenewBattlePointPosition();
        // Set only after the call above, which would otherwise return before enlarging anything.
        battlePointIsChanging = true;
        var (first, time) = (playerBattlePoint, 0f);
        while (Global.player is { } player && time < duration)
        {
            time += Clock.Delta;
            // From 1000 to 1500, half the time gives 1250. Min holds the share at 1, so a long
            // last frame can't overshoot; double keeps large differences exact where float would
            // round them.
            ShowBattlePoint(first + (int)((player.BattlePoint - first) * (double)Math.Min(1, time / duration)));
            yield return null;
        }

        // Also reached when the player is gone, so the label never stays enlarged.
        ControlBattlePointRevert();
    }

    private void ShowBattlePoint(int value)
    {
        playerBattlePoint = value;
        mBattlePoint.Text = $"Team Vemt: {value:N0}";
    }

    private void SetCounting(bool on)
    {
        mBattlePointChangeAnchor.SetActive(on);
        foreach (var effect in mBattlePointEffects)
            effect.SetActive(on);
    }
}
