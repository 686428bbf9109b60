using Engine;

namespace Game;

/// <summary>Leads to the arena and to the summit arena. Whoever leaves one of them comes back here.</summary>
public sealed partial class UGUI_ArenaSelectUI : UGUI_UIBase
{
    public HubCard[] mModes = null!;

    public override void OpenWindow()
    {
        base.OpenWindow();
        foreach (var mode in mModes)
        {
            mode.Show();
            mode.ShowHint();
        }

        GuideStepBase.TryComplete("GuideStepArena.TryCompleteStep2_2", "GuideFeedingGroundBattle.TryCompleteStep4");
    }

    public void onClickArena() => HubWays.All["ArenaBtn"].Take();

    public void onClickFeedingBattle() => HubWays.All["FeedingGroundBattle"].Take();

    public void onClickExit() => LeadBack();
}
