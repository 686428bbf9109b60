/*
 * Unlocks the arena's button and leads through its windows to the choice of an opponent, with the
 * same tip throughout.
 */
namespace Game;

/// <summary>The main tutorial ends with a first fight in the arena.</summary>
public sealed class GuideStepArena : GuideStepBase
{
    private const int Fought = 18;

    private string Duel => Words("Tip");

    public void TryCompleteStep1() => Unlock(MainUIIconHideType.MUIHT_ArenaBtnHide, TryCompleteStep2);

    public void TryCompleteStep2() => Light("MainUI", "btn_Arena", 180, Duel);

    public void TryCompleteStep2_2() => Light("ArenaSelectUI", "ArenaBtn", 180, Duel);

    public void TryCompleteStep3() => Light("ArenaUI", "ChoiceChallangeCandidate-Button", 180, Duel);

    public void TryCompleteStep4()
    {
        Save(Fought);
        End();
    }

    /// <summary>
    /// Skipping saves progress as well; the inherited version would only end the tutorial and leave
    /// Global.GuideStep unchanged.
    /// </summary>
    public override void onSkipGuide() => TryCompleteStep4();
}
