/*
 * Draws one tier of galleries: its progress when it is open, or the conditions for opening it when
 * it is locked. Show keeps the tier in mInfo, which the window reads when the cell is clicked. For
 * a locked tier, ConditionsOf joins the lines and Condition greys those not yet met.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>A tier of galleries: how far it is, or what opens it.</summary>
public sealed class UGUI_HallOfFameBookElement : Component
{
    private const string Missing = "#9C9C9C";

    public Image mImage = null!;
    public Label mName = null!;
    public Label mLimitText = null!;
    public Label mDescLabel = null!;
    public SceneObject mProcessObject = null!;
    public Label mProcessLabel = null!;
    public Image mProcessBar = null!;
    public Image mHint = null!;

    /// <summary>
    /// Null until Show has run; a click asks for nothing until then.
    /// </summary>
    public HallOfFame.HandbookTypeInfo? mInfo { get; private set; }

    /// <param name="info">The tier.</param>
    /// <param name="before">The tier that must be advanced first, if there is one.</param>
    public void Show(HallOfFame.HandbookTypeInfo info, HallOfFame.HandbookTypeInfo? before)
    {
        mInfo = info;
        mName.Text = $"{HallOfFame.GetHandbookName((int)info.Type)} Gallery";
        mHint.SetActive(!info.Locked && info.SomeCanActive);
        mProcessObject.SetActive(!info.Locked);
        mImage.Look = info.Locked ? Looks.Grey : null;
        mLimitText.Text = info.Locked ? ConditionsOf(info, before) : "";
        mDescLabel.Text = info.Locked ? "" : $"Galleries Activated: {info.CurActivedNum}";
        mProcessLabel.Text = $"{info.CurActivedNum}/{info.MaxActivedNum}";
        // The cast keeps the fraction, so 4 of 24 fills about 0.17 and not 0. A maximum of 0 gives
        // an empty bar instead of a division by zero.
        mProcessBar.FillAmount = info.MaxActivedNum > 0 ? (float)info.CurActivedNum / info.MaxActivedNum : 0;
    }

    private static string ConditionsOf(HallOfFame.HandbookTypeInfo info, HallOfFame.HandbookTypeInfo? before)
    {
        // Without a player the comparison is false, and the level is shown as not met.
        var level = Condition($"Reach Lv.{info.LevelLimitation}", Global.player?.Level >= info.LevelLimitation);
        // The first tier has none before it and names only the level. For the others the count is
        // taken from the tier before: with 4 active there and 6 needed, the second line is grey.
        return before is null ? level
            : $"{level}\n{Condition($"Activate {info.UnlockPreNum} {HallOfFame.GetHandbookName((int)before.Type)} Galleries", before.CurActivedNum >= info.UnlockPreNum)}";
    }

    private static string Condition(string text, bool isMet) => isMet ? text : $"<color={Missing}>{text}</color>";
}
