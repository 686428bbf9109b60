/*
 * Unlocks the friends button, lights it, then "request" in the friends window, and ends after a
 * talk.
 */
namespace Game;

/// <summary>Players make friends.</summary>
public sealed class GuideStepFriend : GuideStepBase
{
    private string Reason => Words("Tip");

    public void TryCompleteStep1() => Unlock(MainUIIconHideType.MUIHT_FriendBtnHide, TryCompleteStep2);

    public void TryCompleteStep2() => Light("MainUI", "07_Friend_Btn", 180, Reason);

    public void TryCompleteStep3() => Light("FriendUI", "request", 180, Reason);

    public void TryCompleteStep4()
    {
        // Tracked as the talk begins, not once it is read.
        Track("Track21.1");
        Talk(TryCompleteStep5);
    }

    public void TryCompleteStep5() => End();
}
