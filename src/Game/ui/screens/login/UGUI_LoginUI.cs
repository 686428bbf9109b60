/*
 * Draws the state of a SignIn and passes the player's presses on to it. OpenWindow creates that
 * object, listens to its Changed event and starts it; each change runs displayUI, which hides the
 * pages and shows those of the current mLoginStatus. Button presses arrive by object name in
 * OnGetClickBtnMsg, and OnFrame drives SignIn.Update. Apart from this, Startup requests the
 * announcement, a link and a background picture, whose replies fill their own parts of the screen
 * in whatever order they come.
 */
using System.Globalization;
using System.Numerics;
using Engine;
using static Game.UGUI_LoginUI.LoginStatus;

namespace Game;

/// <summary>The first screen that a player works with: it draws how far <see cref="SignIn"/> is.</summary>
public sealed partial class UGUI_LoginUI : UGUI_UIBase
{
    /// <summary>What is played until the player is in the game.</summary>
    public const string Music = "sign-in";

    private const float AnnouncementWidth = 718;

    private Image mGameBackground = null!;
    private Label mTitle = null!;
    private Label mVersionLabel = null!;

    /// <summary>Why the last press did nothing.</summary>
    private Label mWarningLabel = null!;
    private SceneObject mWaitingObj = null!;
    private SceneObject mAnnouceObject = null!;
    private Label mAnnouceContent = null!;
    private SceneObject mAnnounceBtn = null!;
    private Rect mAnnounceBtnRect = null!;
    private SceneObject mLumivexBtn = null!;

    /// <summary>
    /// Kept after the announcement is closed, so that its button can show it again without another
    /// request.
    /// </summary>
    private string szContent = "";
    private string szLumivexUrl = "";
    private SignIn way = null!;

    public override void OpenWindow()
    {
        base.OpenWindow();
        (SceneManager.Instance.nextNormalDungeonOver, SceneManager.Instance.ResultGotoCitySelectType) = (NextNormalDungeonOver.None, "");
        AudioManager.Instance.playMusic(Music);
        mTitle.Text = Global.productName.ToUpperInvariant();
        mVersionLabel.Text = $"Ver {Global.version}";
        // ShowLogin fills in the saved account only while the name field is empty, so clearing it
        // here lets the saved one appear on each opening.
        mAccountLabel.Text = mPasswordLabel.Text = "";
        // Undoes the shift that OnGetLumivex makes for its own button, which would otherwise
        // remain from an earlier opening.
        mAnnounceBtnRect.Position = new Vector2(-66, -50);

        GuideManager.Instance.InitManager();
        way = new SignIn(this);
        WhileOpen.Add(way);
        // Subscribed before Begin, so that a change raised while it starts is drawn as well.
        way.Changed += displayUI;
        Startup();
        way.Begin();
    }

    /// <summary>Shows the page of the present state and hides all others.</summary>
    public void displayUI()
    {
        // Everything is hidden first because a state may need several pages: the current server
        // uses mServerListObj and mCurServerObj, the choice uses mServerListObj and
        // mServerPageObj. States without a case below, such as LS_Connecting or LS_Finished, leave
        // all of these hidden.
        foreach (var page in (ReadOnlySpan<SceneObject>)
            [mLoginInputObj, mAndroidNormalLoginObj, mRegisterObj, mSumsungLoginObj, mZandoroLoginObj, mServerListObj, mCurServerObj, mServerPageObj, mWaitingObj])
            page.SetActive(false);
        // A warning therefore lasts until the next redraw.
        mWarningLabel.Text = "";
        switch (way.mLoginStatus)
        {
            case LS_ShowCurServer:
                ShowCurServer();
                break;
            case LS_ChooseServer:
                ChooseServer();
                break;
            case LS_ShowLogin:
                ShowLogin();
                break;
            case LS_LoginNtModule:
                mWaitingObj.SetActive(true);
                break;
            case LS_RegisterAccount:
                mRegisterObj.SetActive(true);
                break;
            case LS_ZandoroLogin:
                mZandoroLoginObj.SetActive(true);
                break;
            case LS_SamsungLogin:
                mSumsungLoginObj.SetActive(true);
                break;
        }
    }

    public override void OnGetClickBtnMsg(SceneObject obj)
    {
        // Buttons listed in methods are handled here and never reach the switch; a further service
        // of this kind needs only an entry there, keyed by its button's name.
        if (methods.TryGetValue(obj.Name, out var method))
        {
            way.SignInWith(method);
            way.setLastLoginState(method);
            return;
        }

        switch (obj.Name)
        {
            case "guestLogin":
                way.SignInAsGuest();
                way.setLastLoginState("Guest");
                break;
            case "loginBtn":
                onSubmitAccount();
                break;
            case "normalLoginBtn":
                way.SignInAutomatically();
                break;
            case "registerBtn":
                way.Show(LS_RegisterAccount);
                break;
            case "backBtn":
                way.Show(way.mDefaultLoginStatus);
                break;
            case "enterBtn":
                // The text is set after the call, since a redraw during EnterServer would wipe it.
                if (!way.EnterServer())
                    mWarningLabel.Text = "Server selection error.";
                break;
            case "changeBtn":
                (nCurSelectGroupID, mTabs.Position) = (Recommended, Vector2.Zero);
                way.Show(LS_ChooseServer);
                break;
            // The id stands in the name of the parent, the cell that List made. A missing parent
            // or a name that is no whole number fails the guard, and the press does nothing.
            case "serverBg" when int.TryParse(obj.Parent?.Name, CultureInfo.InvariantCulture, out var server):
                way.Choose(server);
                break;
        }
    }

    /// <summary>Keeps the announcement of a reply and shows it; of several the last one counts.</summary>
    public void OnGetAnnouceInfo(Json node)
    {
        // Each article overwrites the one before. An empty list leaves the earlier text in place,
        // which is then shown again.
        foreach (var article in node["Articles"])
            szContent = article["Content"].Text;
        displayAnnouce();
    }

    public void displayAnnouce()
    {
        // Empty text hides the button as well as the panel, so there is no button that opens an
        // empty announcement.
        mAnnounceBtn.SetActive(szContent.Length > 0);
        mAnnouceObject.SetActive(szContent.Length > 0);
        mAnnouceContent.Text = szContent;
        // Comes after the text is set, because the preferred height is that of the text now in the
        // label.
        mAnnouceContent.Rect.Size = new Vector2(AnnouncementWidth, mAnnouceContent.PreferredHeight);
    }

    public void OnGetLumivex(Json node)
    {
        // The link travels in the title of the first article. If it is empty, the button and the
        // announcement button's place stay as they are.
        szLumivexUrl = node["Articles"][0]["Title"].Text;
        if (szLumivexUrl.Length == 0)
            return;
        mLumivexBtn.SetActive(true);
        mAnnounceBtnRect.Position = new Vector2(-167, -60);
    }

    protected override void OnFrame() => way.Update();

    /// <summary>Asks for what stands around the pages. None of it keeps the player waiting.</summary>
    private void Startup()
    {
        var web = Runtime.Single<Web>();
        // The two ids ask the same service for different things: −1 for the announcement, −2 for
        // the link.
        Ask(web.Get($"{Global.webApiUrl}annouce?svrid=-1"), r => OnGetAnnouceInfo(Json.Parse(r.Text)));
        Ask(web.Get($"{Global.webApiUrl}annouce?svrid=-2"), r => OnGetLumivex(Json.Parse(r.Text)));
        Ask(web.Get(Global.getResUrl("gamebackground.png")), r =>
        {
            if (r.Picture is { } picture)
                (mGameBackground.Picture, mGameBackground.IsEnabled) = (picture, true);
        });
    }

    /// <summary>
    /// Runs take only for a request that succeeded, so the handlers need not check for errors.
    /// NotFound is passed over silently as an ordinary answer, for instance when there is no
    /// background picture; other errors are logged and the screen stays as it was.
    /// </summary>
    private void Ask(WebRequest request, Action<WebRequest> take)
    {
        WhileOpen.Add(request);
        request.Then(() =>
        {
            if (request.Error == WebError.None)
                take(request);
            else if (request.Error != WebError.NotFound)
                Log.Error($"{request.Address}: {request.ErrorText}");
        });
    }

    private void onClickAnnounce() => displayAnnouce();

    /// <summary>
    /// Hides only the panel; the button and the kept text remain for onClickAnnounce.
    /// </summary>
    private void clickCloseAnnouce() => mAnnouceObject.SetActive(false);

    private void onClickLumivex() => PublisherPages.Open(szLumivexUrl);
}
