/*
 * Hands a row of the guide table to the guide screen, which lights the button that the row names.
 */
using static Game.GuideDef;

namespace Game;

/// <summary>Shows which button to press.</summary>
public sealed class GuideLightButton(SGuideNodeConfig config) : GuideBase(config)
{
    /// <summary>
    /// The click completes only rows without a SpecialCompleteStr; for the others this answers
    /// false.
    /// </summary>
    public override bool CanCompelteGuide(EGuideCompleteType cType) =>
        cType == EGuideCompleteType.EGCT_CLICK_LIGHT_BUTTON && SpecialCompleteStr.Length == 0;

    protected override void Show(GuideUI screen) => screen.SetLightButton(
        mConfig.TargetUIBaseName, mConfig.TatgetButtonName, mConfig.TipsPosIsLeft, mConfig.Tips, mConfig.ArrowAngle, mConfig.Param1,
        PositionNoChange: mConfig.Param2 == 1, IsNoMask, useGirl: true, canSkip: true);
}
