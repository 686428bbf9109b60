using static Game.GuideDef;

namespace Game;

/// <summary>Says what to do, and waits until something reports that it was done.</summary>
public sealed class GuideSpecificStringWait(SGuideNodeConfig config) : GuideBase(config)
{
    protected override void Show(GuideUI screen)
    {
        if (mConfig.Param1 == 1)
            screen.ClearForNextStepGuide();
        if (mConfig.Param2 == 1)
            screen.CloseMask();
        screen.SetTips(mConfig.TipsPosIsLeft, mConfig.Tips, useGirl: true);
    }
}
