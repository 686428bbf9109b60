/*
 * Drives the update of the content and shows its progress beside a story that turns its own pages.
 * OpenWindow starts the story, and check runs at once if the terms were accepted before, otherwise
 * from onClickAccept. check creates the ResourceUpdater and starts its coroutine; from then on
 * OnFrame reads its stage each frame and passes every change to Enter. If the player has to agree
 * to the connection, onClickNetworkSelect lets the updater go on or quits. The finished stage
 * leads to finishDownload, which closes the window and raises OnUpdated.
 */
using System.Globalization;
using Engine;

namespace Game;

/// <summary>Shows how the content is brought up to date, with a story to pass the time.</summary>
public sealed partial class UGUI_UpdateUI : UGUI_UIBase
{
    private const double SecondsOfStory = 20;
    private const float TintTime = 0.3f;

    /// <summary>For so long a check says nothing to whoever plays already: it would look as if the game began anew.</summary>
    private const double QuietTime = 2;
    /// <summary>
    /// Only the existence of this file counts: it is written empty when the terms are accepted, and
    /// OpenWindow looks for it.
    /// </summary>
    private const string Accepted = "TermsofService.txt";

    /// <summary>
    /// The index of a text also names its picture, "UpdateImg/0" to "UpdateImg/4", so a new page
    /// needs both.
    /// </summary>
    private static readonly string[] mStoryContents =
    [
        "Long ago the sky over Vesmar broke, and its light fell upon the land in seven pieces.",
        "Whoever held a piece grew strong. Whoever held two was never seen to smile again.",
        "In the frozen north the last free clans swore to guard what was left of the light.",
        "But shadows learned to walk the old roads at night, and the gates closed one by one.",
        "Now the harbour calls for heroes. The light remembers them all, and it is waiting for you.",
    ];

    private SceneObject bottom = null!;
    private Image mProcessBar = null!;
    private Label mProcessText = null!;
    private Label mTips = null!;
    private Image mImage = null!;
    private Label mStoryText = null!;

    /// <summary>Covers all until it is known whether there is anything to wait for.</summary>
    private SceneObject mBlack = null!;
    private Label mBlackText = null!;

    /// <summary>The terms of service.</summary>
    private SceneObject mAnnounce = null!;
    private SceneObject mNoticeSecondUpdate = null!;
    private SceneObject mMaintainPage = null!;

    /// <summary>Asks whether a download may use a connection that costs money.</summary>
    private SceneObject mNoticePage = null!;
    private Label mNoticeText = null!;

    /// <summary>
    /// Null until check runs, so OnFrame has nothing but the story to move while the terms are
    /// open.
    /// </summary>
    private ResourceUpdater? updater;
    /// <summary>
    /// The stage that Enter saw last; comparing with it makes each stage begin once and not on
    /// every frame.
    /// </summary>
    private UpdateStage shown = UpdateStage.Asking;
    private int nCurStoryIndex;
    private double mStoryTime;
    /// <summary>
    /// The moment, in Clock.RealTime, until which the check stays silent. The story runs on
    /// Clock.Time instead.
    /// </summary>
    private double quietEnd;
    private bool canClick = true;

    public delegate void PUpdated();

    /// <summary>Raised once when the content is up to date.</summary>
    public static event PUpdated? OnUpdated
    {
        // The handlers are kept in the Shared object of the current runtime and not in a static
        // field, so adding and removing have to happen under the same runtime.
        add => Now.Updated += value;
        remove => Now.Updated -= value;
    }

    /// <summary>How full the bar is; the last hundredth counts as full.</summary>
    public float downloadProgress => (int)(Progress * 100) >= 99 ? 1 : Progress;

    private static Shared Now => Runtime.Current.Single<Shared>();

    /// <summary>
    /// Before there is an updater the bar counts as empty.
    /// </summary>
    private float Progress => updater?.mProgress ?? 0;

    public override void OpenWindow()
    {
        base.OpenWindow();
        mStoryTime = Clock.Time + SecondsOfStory;
        Run(showStory());
        if (File.Exists(Utils.GetDocumentPath() + Accepted))
        {
            check();
            return;
        }

        mAnnounce.SetActive(true);
        AudioManager.Instance.playMusic(UGUI_LoginUI.Music);
        GameProcess.Current.IsHurried = false;
    }

    /// <summary>Begins to bring up to date what <see cref="downloadMode"/> names.</summary>
    public void check()
    {
        // A patch stays silent for QuietTime. Zero for a full update lies in the past, so its
        // message shows at once.
        quietEnd = downloadMode == Mode.Update ? 0 : Clock.RealTime + QuietTime;
        mBlackText.Text = "";
        mBlackText.Object.SetActive(true);
        updater = new ResourceUpdater(Runtime.Single<Web>(), Utils.GetDocumentPath());
        mNoticeSecondUpdate.SetActive(downloadMode == Mode.Patch1);
        // The number of the mode is handed on as the patch level, so the values of the enum must
        // not be reordered.
        Run(downloadMode == Mode.Update ? updater.checkUpdate() : updater.checkPatch((int)downloadMode));
    }

    /// <summary>Closes the window for good and leads on.</summary>
    public void finishDownload()
    {
        // The window is gone before the handlers run, so they can open the next one. Templates are
        // let go only after a full update that had something to download.
        UIManager.Instance.CloseUI(Object.Name);
        UIManager.Instance.ReleaseUI(Object.Name);
        if (downloadMode == Mode.Update && updater is { mTotalSize: > 0 })
            UIManager.Instance.ReleaseTemplates();
        Now.Updated?.Invoke();
    }

    /// <summary>Begins a stage with an empty bar.</summary>
    public void startProcessBar(string tip)
    {
        mTips.Text = tip;
        bottom.SetActive(true);
        updateProgress();
    }

    public void updateProgress()
    {
        mProcessBar.FillAmount = downloadProgress;
        // The exact comparison works because downloadProgress returns a plain 1 from the last
        // hundredth on: 0.995 reads "Resolving...", while 0.5 reads "50.00%".
        mProcessText.Text = downloadProgress == 1 ? "Resolving..." : $"{(downloadProgress * 100).ToString("0.00", CultureInfo.InvariantCulture)}%";
    }

    /// <summary>Turns to the present page of the story.</summary>
    public IEnumerator<Wait?> showStory()
    {
        // The page buttons stay dead until the picture brightens again, so that clicks can't start
        // a second turn in the middle of this one.
        canClick = false;
        TweenColor.Begin(mImage.Object, TintTime, Color.Black);
        mStoryText.Text = mStoryContents[nCurStoryIndex];
        mImage.Picture = Runtime.Single<Pictures>().Find($"UpdateImg/{nCurStoryIndex}");
        // Longer than TintTime, so the darkening is over before the brightening begins.
        yield return Wait.Seconds(0.5);
        TweenColor.Begin(mImage.Object, TintTime, Color.White);
        canClick = true;
    }

    /// <summary>Asks whether a download may go through a connection that costs money.</summary>
    public void AskForNetwork(long size)
    {
        // 1572864 bytes give "1.50". The lower bound keeps a tiny download from being announced as
        // nothing.
        var megabytes = Math.Max(0.01, size / 1048576.0).ToString(".00", CultureInfo.InvariantCulture);
        mNoticeText.Text = $"Additional files are available for download ({megabytes}MB). You are not connected to a WiFi network yet, " +
            "download will proceed over your cellular network.";
        mNoticePage.SetActive(true);
    }

    protected override void OnFrame()
    {
        if (Clock.Time > mStoryTime)
        {
            // Set only here and at opening, so a page turned by hand doesn't put off the next turn
            // by the clock.
            mStoryTime = Clock.Time + SecondsOfStory;
            TurnPage(1);
        }

        if (updater is null)
            return;
        mMaintainPage.SetActive(updater.IsMaintained);
        // Trouble comes before all else, then the silence of a patch, then the usual message.
        mBlackText.Text = updater.Trouble.Length > 0 ? updater.Trouble : Clock.RealTime < quietEnd ? "" : "Checking for updates...";
        if (updater.Stage != shown)
            Enter(shown = updater.Stage);
        if (shown is UpdateStage.Checking or UpdateStage.Downloading)
            updateProgress();
        if (shown == UpdateStage.Downloading)
            mTips.Text = updater.Trouble.Length > 0 ? updater.Trouble : "Downloading resources...";
        // Comes last in the frame, because it closes and releases the window.
        if (shown == UpdateStage.Finished)
            finishDownload();
    }

    private void Enter(UpdateStage stage)
    {
        switch (stage)
        {
            case UpdateStage.Checking:
                startProcessBar("Checking resources...");
                break;
            case UpdateStage.AskingPlayer:
                AskForNetwork(updater!.mTotalSize);
                break;
            case UpdateStage.Downloading:
                startProcessBar("Downloading resources...");
                break;
        }

        // Nothing but a wait is worth showing.
        if (stage is UpdateStage.AskingPlayer or UpdateStage.Downloading)
            TweenAlpha.Begin(mBlack, TintTime, 0).Finished += () => mBlack.SetActive(false);
        // Music that already plays isn't begun again.
        if (stage == UpdateStage.Downloading && !AudioManager.Instance.mAudioSource.IsPlaying)
            AudioManager.Instance.playMusic(UGUI_LoginUI.Music);
    }

    private void TurnPage(int pages)
    {
        // The added length keeps the remainder from going negative: back from page 0 gives (0 - 1
        // + 5) % 5 = 4, and on from page 4 gives 0.
        nCurStoryIndex = (nCurStoryIndex + pages + mStoryContents.Length) % mStoryContents.Length;
        Run(showStory());
    }

    private void onClickAccept()
    {
        mAnnounce.SetActive(false);
        // Written before the check begins, so the terms aren't asked for again even if the update
        // is broken off.
        PlayerFile.WriteAt(Utils.GetDocumentPath() + Accepted, "");
        check();
    }

    private void onClickRefuse() => Runtime.Single<GameProcess>().Quit();

    private void onClickTermsOfService() => PublisherPages.Open(PublisherPages.TermsOfService);

    private void onClickPrivacyPolicy() => PublisherPages.Open(PublisherPages.PrivacyPolicy);

    private void onClickPageUp()
    {
        if (canClick)
            TurnPage(-1);
    }

    private void onClickPageDown()
    {
        if (canClick)
            TurnPage(1);
    }

    private void onClickNetworkSelect(bool isOk)
    {
        if (!isOk)
        {
            Runtime.Single<GameProcess>().Quit();
            return;
        }

        mNoticePage.SetActive(false);
        updater?.Allow();
    }

    [Forwarded]
    public sealed class Arguments : WindowArguments
    {
        /// <summary>What is brought up to date.</summary>
        public Mode downloadMode;
    }

    private sealed class Shared
    {
        public PUpdated? Updated;
    }
}
