using System.Numerics;
using Engine;

namespace Game;

/// <summary>A piece of news: its picture, and what it says once it is unfolded.</summary>
public sealed class UGUI_SystemNoticeElementUI : Component
{
    private const float Margin = 15;
    private const float BackgroundMargin = 40;

    /// <summary>News without pictures of their own show one land after the other.</summary>
    private const int Lands = 5;

    public Label mTitle = null!;
    public Label mDate = null!;
    public Label mDesc = null!;
    public Image mImage = null!;
    public SceneObject mBackGround = null!;
    public Rect mBackGroundRectTrans = null!;

    /// <summary>Points down while there is more to read.</summary>
    public SceneObject mArrow = null!;

    private UGUI_SystemNoticeUI? mControlUI;

    public bool IsOpen { get; private set; }

    public void Attach(UGUI_SystemNoticeUI owner, UGUI_SystemNoticeUI.NoticeInfo info)
    {
        mControlUI = owner;
        (mTitle.Text, mDate.Text, mDesc.Text) = (info.Title, info.Date, info.Content);
        owner.mDownloader.DownloadImage(mImage, info.Url, Runtime.Single<Pictures>().Find($"back/chapter_{Object.SiblingIndex % Lands}_view"));
        Close();
    }

    /// <summary>The room that the text takes below the picture.</summary>
    public float GetDescTextHeight() => mDesc.PreferredHeight + Margin;

    public void Open()
    {
        Show(true);
        mBackGroundRectTrans.Size = new Vector2(1048, mDesc.PreferredHeight + BackgroundMargin);
    }

    public void Close() => Show(false);

    /// <summary>Leads to all announcements of the publisher.</summary>
    public void OnClick()
    {
        Global.updateUrl = PublisherPages.Announcements;
        PublisherPages.Open(Global.updateUrl);
    }

    private void onClickTitle() => mControlUI?.Run(mControlUI.OpenOneNode(this));

    private void Show(bool open)
    {
        IsOpen = open;
        mDesc.Object.SetActive(open);
        mBackGround.SetActive(open);
        mArrow.LocalScale = new Vector3(1, open ? -1 : 1, 1);
    }
}
