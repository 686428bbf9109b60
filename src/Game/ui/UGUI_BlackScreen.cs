using Engine;

namespace Game;

/// <summary>Covers the screen while the game starts, and tells how far it is.</summary>
public sealed class UGUI_BlackScreen : UGUI_UIBase
{
    public Image mPicture = null!;
    public Label mBlackScreenText = null!;

    /// <summary>Tells that a newer client is needed.</summary>
    public SceneObject mNoticePage = null!;
    public Label mNoticeContent = null!;

    /// <summary>Leads to the newer client.</summary>
    public void onClickOk() => PublisherPages.Open(Global.updateUrl);
}
