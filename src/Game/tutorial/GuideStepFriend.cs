using Engine;

namespace Game;

/// <summary>Players make friends.</summary>
public sealed class GuideStepFriend : GuideStepBase
{
    private string Reason => Words("Tip");

    public void TryCompleteStep1()
    {
        Global.GuideAddFriend = true;
        Save();
        Unlock(MainUIIconHideType.MUIHT_FriendBtnHide);
        Run(TryCompleteStep2());
    }

    public IEnumerator<Wait?> TryCompleteStep2()
    {
        yield return Wait.Seconds(UnlockTime);
        Light("MainUI", "07_Friend_Btn", 180, Reason);
    }

    public void TryCompleteStep3() => Light("FriendUI", "request", 180, Reason);

    public void TryCompleteStep4()
    {
        Track("Track21.1");
        Talk(TryCompleteStep5);
    }

    public void TryCompleteStep5() => End();
}
