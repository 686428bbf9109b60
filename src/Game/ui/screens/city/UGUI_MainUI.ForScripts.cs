using ClientCore;
using Engine;

namespace Game;

// What does nothing by itself, or what nobody calls: patch scripts build on it.
public partial class UGUI_MainUI
{
    public Achievement.AchievementIconState normalState = new(true, false, false);
    public Achievement.AchievementIconState dailyState = new(true, false, false);

    public void SetAchievementState(Achievement.MainType mainType, bool none, bool completed, bool uncompleted)
    {
        if (mainType == Achievement.MainType.MT_Normal)
            normalState = new Achievement.AchievementIconState(none, completed, uncompleted);
        else if (mainType == Achievement.MainType.MT_Daily)
            dailyState = new Achievement.AchievementIconState(none, completed, uncompleted);
    }

    /// <summary>Called when the screen opens and whenever boxes or keys change.</summary>
    /// <param name="need">Something can be opened or combined.</param>
    [Hears(nameof(ClientData.BagData.OnNotifyBagLottery))]
    public void setBagNotice(bool need)
    {
    }

    /// <summary>Called when the screen opens.</summary>
    public void HideObjectByLoadUiType()
    {
    }

    /// <summary>Called for the first festival of a run.</summary>
    public void CheckshowFestivalNoticeUI()
    {
    }

    public void SetUIBuildElementClickState(SceneObject element, bool canClick) => element.Get<BuildName>()?.setClickState(canClick);
}
