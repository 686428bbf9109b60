/*
 * Fetches the news of the current server over the web and lists it as entries that unfold.
 * OpenWindow starts StartGetServerInfo, which hands the parsed answer to OnGetServerInfo; that
 * adds a cell per article, then calls LayOut. OpenOneNode toggles a cell and calls LayOut again,
 * because the positions and the height of the grid are worked out here from the cells that are
 * switched on.
 */
using ClientCore;
using System.Numerics;
using Engine;

namespace Game;

/// <summary>The news of the server that the player is on.</summary>
public sealed partial class UGUI_SystemNoticeUI : UGUI_UIBase
{
    private const float fElementDistance = 235;
    private const float BaseHeight = 600;
    private const float FirstElement = -117;

    public UGUI_DownloadImageFromServer mDownloader = null!;

    private Rect mGrid = null!;
    private SceneObject mTemplete = null!;
    private Label mNothing = null!;

    private IEnumerable<UGUI_SystemNoticeElementUI> Elements =>
        mGrid.Object.Children.Where(static c => c.IsSwitchedOn).Select(static c => c.Get<UGUI_SystemNoticeElementUI>()).OfType<UGUI_SystemNoticeElementUI>();

    public override void OpenWindow()
    {
        base.OpenWindow();
        IsFirstLogin = false;
        Run(StartGetServerInfo());
    }

    /// <summary>For the close button.</summary>
    public void RleaseSelf()
    {
        // Taken first, because the name is still needed after the window is closed and released.
        var name = Object.Name;
        UIManager.Instance.CloseUI(name);
        UIManager.Instance.ReleaseUI(name);
        UIManager.Instance.ClickExcitOneUI(name);
        if (!UGUI_SignUI.IsSignedToday)
            GameUpdate.Instance.OfferPresents();
    }

    public IEnumerator<Wait?> StartGetServerInfo()
    {
        var request = Runtime.Single<Web>().Get($"{Global.webApiUrl}annouce?svrid={Global.curSvrInfo?.mServerBaseID ?? 0}");
        WhileOpen.Add(request);
        yield return request;
        if (request.Error != WebError.None)
        {
            Log.Error($"The news: {request.ErrorText}");
            mNothing.Text = "The news can't be read right now. Please try again later.";
        }

        OnGetServerInfo(Json.Parse(request.Text));
    }

    public void OnGetServerInfo(Json node)
    {
        foreach (var article in node["Articles"])
            UIManager.Instance.AddChildElementByTemplete(mTemplete).Get<UGUI_SystemNoticeElementUI>()!.Attach(this, NoticeInfo.Read(article));
        // Looks at the cells that are switched on, so it has to come after they are added.
        mNothing.SetActive(!Elements.Any());
        LayOut();
    }

    /// <summary>Unfolds an entry, or folds it again.</summary>
    public IEnumerator<Wait?> OpenOneNode(UGUI_SystemNoticeElementUI clickNode)
    {
        yield return null;
        if (clickNode.IsOpen)
            clickNode.Close();
        else
            clickNode.Open();
        LayOut();
    }

    private void LayOut()
    {
        var (count, texts) = (0, 0f);
        foreach (var element in Elements)
        {
            // Each entry sits below the fixed heads and the open texts before it. With a first
            // entry open and its text 100 high, the first stands at -117 and the second at -117 -
            // 235 - 100 = -452.
            element.Object.LocalPosition = new Vector3(0, FirstElement - fElementDistance * count++ - texts, 0);
            if (element.IsOpen)
                texts += element.GetDescTextHeight();
        }

        // Two entries with 100 of text need 570, so the grid keeps its least height of 600.
        mGrid.Height = MathF.Max(BaseHeight, texts + fElementDistance * count);
    }

    [Forwarded]
    private sealed class Memory
    {
        /// <summary>The player has not seen the news since they signed in.</summary>
        public bool IsFirstLogin = true;
    }
}
