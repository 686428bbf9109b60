/*
 * Draws the two server pages of the sign-in screen from Global.svrList and the server chosen in
 * SignIn. displayUI calls ShowCurServer or ChooseServer after hiding all pages. ChooseServer
 * rebuilds the tabs and then lets showServerGroup mark one and fill its lists; a click on a tab
 * comes in at the same method. List names each cell after its server's id, and OnGetClickBtnMsg
 * reads that name back to learn which server was pressed.
 */
using System.Globalization;
using ClientCore;
using Engine;

namespace Game;

// The page with the server to enter, and the one with all servers.
public sealed partial class UGUI_LoginUI
{
    private const int Recommended = -1;

    private readonly List<UGUI_LoginElement> mTipElements = [];
    private SceneObject mServerListObj = null!;

    private SceneObject mCurServerObj = null!;
    private Label mCurServerLabel = null!;
    private UGUI_SvrStatus mCurServerStatus = null!;

    private SceneObject mServerPageObj = null!;
    private Rect mTabs = null!;
    public GridLayout mServerTipsGrid = null!;
    private UGUI_LoginElement mCommendTipsElement = null!;
    private UGUI_LoginElement mServerTipsElement = null!;

    /// <summary>The servers of one group.</summary>
    private SceneObject mServerListPage = null!;
    private GridLayout mServerListGrid = null!;
    private SceneObject mServerListElement = null!;

    /// <summary>The last server and those that are recommended.</summary>
    private SceneObject mCommendListPage = null!;
    private GridLayout mLastLoginGrid = null!;
    private SceneObject mLastLoginElement = null!;

    /// <summary>Stands where the last server would.</summary>
    private SceneObject mNoLastLogin = null!;
    private GridLayout mRecommendGrid = null!;
    private SceneObject mRecommendElement = null!;

    /// <summary>
    /// Outlives a single drawing of the page, so a redraw comes back to the same tab. The change
    /// button sets it to Recommended before it asks for the page.
    /// </summary>
    private int nCurSelectGroupID;

    /// <summary>Opens a tab; one that no server belongs to changes nothing.</summary>
    public void showServerGroup(int nGroup)
    {
        // Checked before anything is touched, so a refused group leaves selection, tabs and lists
        // as they were. Recommended is exempt because −1 is a tab of its own and not a group
        // looked up in the list.
        if (nGroup != Recommended && !Global.svrList.Exists(s => SignIn.GroupOf(s) == nGroup))
            return;
        nCurSelectGroupID = nGroup;
        foreach (var tab in mTipElements)
            tab.mSelect.Object.SetActive(tab.mID == nGroup);
        mCommendListPage.SetActive(nGroup == Recommended);
        mServerListPage.SetActive(nGroup != Recommended);
        if (nGroup == Recommended)
            updateRecommendServerGroup();
        else
            List(mServerListGrid, mServerListElement, Global.svrList.Where(s => SignIn.GroupOf(s) == nGroup));
    }

    private void updateRecommendServerGroup()
    {
        // Holds one server or none. If two entries carried the last server's id, the later one
        // would be taken; with none, the placeholder stands in for the list.
        List<ServerInfo> last = [.. Global.svrList.Where(static s => s.mServerID == SignIn.LastServer).TakeLast(1)];
        mNoLastLogin.SetActive(last.Count == 0);
        List(mLastLoginGrid, mLastLoginElement, last);
        List(mRecommendGrid, mRecommendElement, Global.svrList.Where(static s => s.mServerState == (int)UGUI_SvrStatus.Status.S_Commend));
    }

    private void ShowCurServer()
    {
        Analytics.Instance?.AddEvent("Track2", Device.getDeviceDescription());
        mServerListObj.SetActive(true);
        mCurServerObj.SetActive(true);
        mCurServerLabel.Text = SignIn.NameOf(way.Server);
        // Without a chosen server the state falls back to 0, which is S_Maintain and shows the
        // picture for a closed server.
        mCurServerStatus.setStatus(way.Server?.mServerState ?? 0);
    }

    private void ChooseServer()
    {
        mServerListObj.SetActive(true);
        mServerPageObj.SetActive(true);
        mServerTipsElement.Object.SetActive(false);
        // The list is built anew on each showing; without clearing it, tabs of earlier showings
        // would be marked along with the new ones. The recommended tab is a fixed element, so it
        // is added by hand and comes first.
        mTipElements.Clear();
        mTipElements.Add(mCommendTipsElement);
        foreach (var group in Global.svrList.Select(SignIn.GroupOf).Distinct())
        {
            var tab = UIManager.Instance.AddChildElementByTemplete(
                mServerTipsElement.Object, group.ToString(CultureInfo.InvariantCulture), reuse: true).Get<UGUI_LoginElement>()!;
            (tab.mID, tab.mName.Text) = (group, SignIn.NameOfGroup(group));
            mTipElements.Add(tab);
        }

        // Has to follow the loop, because it marks the chosen tab by going through mTipElements.
        showServerGroup(nCurSelectGroupID);
    }

    private static void List(GridLayout grid, SceneObject template, IEnumerable<ServerInfo> servers)
    {
        template.SetActive(false);
        UIManager.Instance.ClearNoActiveChildElment(grid);
        foreach (var server in servers)
        {
            // The cell's name is data: a server with id 12 gets a cell named "12", and a press on
            // its "serverBg" child is parsed back to 12. Both ways use the invariant culture and
            // must change together.
            var cell = UIManager.Instance.AddChildElementByTemplete(template, server.mServerID.ToString(CultureInfo.InvariantCulture));
            cell.Get<UGUI_SvrStatus>()!.setStatus(server.mServerState);
            // The first label found below the cell takes the server's name, so a template needs at
            // least one, and the order of its labels matters.
            cell.GetInChildren<Label>().First().Text = SignIn.NameOf(server);
        }
    }

    private void onClickServerGroup(SceneObject obj) => showServerGroup(obj.Get<UGUI_LoginElement>()!.mID);

    private void onClickCurServer() => way.Show(LoginStatus.LS_ShowCurServer);
}
