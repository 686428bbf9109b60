/*
 * Plays the configured lines and accepts only a press anywhere as their end.
 */
using static Game.GuideDef;

namespace Game;

/// <summary>Somebody talks until the player has read it all.</summary>
public sealed class GuideTalk(SGuideNodeConfig config) : GuideBase(config)
{
    public override void OnCompleteGuide()
    {
        base.OnCompleteGuide();
        // Brings back what PlayTalk hid.
        UIManager.Instance.RecoverFightUIInfo();
    }

    public override bool CanCompelteGuide(EGuideCompleteType cType) => cType == EGuideCompleteType.EGCT_CLICK_ANYWHERE;

    /// <summary>
    /// Without a callback, the press after the last line completes the guide.
    /// </summary>
    protected override void Show(GuideUI screen) => screen.PlayTalk(mConfig.Param1, mConfig.TalksContents, null);
}
