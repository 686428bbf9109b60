using System.Globalization;
using ClientCore;
using Engine;

namespace Game;

/// <summary>Tells that a festival is on, until the player has had enough of it for today.</summary>
public sealed partial class UGUI_FestivalNoticeUI : UGUI_UIBase
{
    private const int Goals = 106;
    private const string SettingFile = "FestivalNotiveSettings.txt";

    /// <summary>Shows a picture from the web, if the festival has one.</summary>
    public Image mImage = null!;
    public UGUI_DownloadImageFromServer mDownloader = null!;

    /// <summary>The tick of the check box.</summary>
    public Image mSelectImg = null!;

    public override void OpenWindow()
    {
        base.OpenWindow();
        mSelectImg.SetActive(false);
        Client?.getActivityList();
        Client?.getActivityInfo(Goals);
    }

    public void onClickSelectDonotShow() => mSelectImg.SetActive(!mSelectImg.Object.IsSwitchedOn);

    public void onClickGoToFestival() => UIManager.Instance.OpenUIAsync("FestivalUI", (_, _) => OnClickClose());

    public void OnClickClose()
    {
        if (mSelectImg.Object.IsSwitchedOn)
            PlayerFile.WriteAt(Utils.GetDocumentPath() + SettingFile, Runtime.Clock.Now.Day.ToString(CultureInfo.InvariantCulture));
        CloseSelf();
    }

    [Hears]
    public void onGetActivityList(List<Activity> activities)
    {
        if (!activities.Exists(static activity => UGUI_FestivalUI.IsFestivalAction(activity.ID)))
            CloseSelf();
    }

    [Hears]
    public void onGetActivityInfo(int actID, string jsonString)
    {
        if (actID == Goals && ActivityAnswer.Read(jsonString) is { } festival)
            mDownloader.DownloadImage(mImage, festival["Path"].Text, mImage.Picture);
    }
}
