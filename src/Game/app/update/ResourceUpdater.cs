using Engine;
using static Game.UGUI_UpdateUI;

namespace Game;

/// <summary>
/// Brings the downloaded content up to date. It shows nothing: whoever runs one of its routines looks at how far it is.
/// </summary>
public sealed partial class ResourceUpdater
{
    private const int FailuresOfMaintenance = 8;

    private readonly Web web;
    private readonly ContentFolders folders;
    private readonly string documents;
    private OrderedDictionary<string, SDownloadFileInfo> mDownloadList = [];
    private int mNextResVersion = -1;
    private int mPatchVersion = -1;
    private long mDownloadedSize;
    private int mCouldNotConnectTime;
    private bool isAllowed;

    /// <param name="documents">The folder that keeps everything, with a slash at its end.</param>
    public ResourceUpdater(Web web, string documents)
    {
        this.web = web;
        this.documents = documents;
        folders = new ContentFolders(documents);
    }

    public UpdateStage Stage { get; private set; }

    /// <summary>How far the present stage is, from 0 to 1.</summary>
    public float mProgress { get; private set; }

    /// <summary>What is to be done: the bytes of all missing files, and one for each.</summary>
    public long mTotalSize { get; private set; }

    /// <summary>What goes wrong and is tried again by itself; empty while all goes well.</summary>
    public string Trouble { get; private set; } = "";

    /// <summary>Nobody has answered for so long that the servers must be closed.</summary>
    public bool IsMaintained => mCouldNotConnectTime >= FailuresOfMaintenance;

    private string ResVersion => documents + "ResVersion.txt";

    private string PatchVersion => documents + "PatchVersion.txt";

    /// <summary>Installs a newer version of the content, if there is one.</summary>
    public IEnumerator<Wait?> checkUpdate()
    {
        var installed = 0;
        for (var steps = Insist(() => installed = ReadInstalled()); steps.MoveNext();)
            yield return steps.Current;
        mNextResVersion = installed;
        yield return null;
        for (var steps = Ask("updateRes", installed, reply => ReadList(reply, reply["CurVersion"].Int)); steps.MoveNext();)
            yield return steps.Current;
        for (var steps = Install(() => new InstalledVersion(mNextResVersion, Global.version).Write(ResVersion)); steps.MoveNext();)
            yield return steps.Current;
    }

    /// <summary>Installs a level of patches, unless it is there.</summary>
    public IEnumerator<Wait?> checkPatch(int patchVersion)
    {
        var installed = InstalledVersion.Read(PatchVersion) is { } known && known.Client == Global.version ? known.Number : 0;
        yield return null;
        if (installed < patchVersion)
        {
            for (var steps = Ask("updatePatch", patchVersion, reply => ReadPatch(reply, installed, patchVersion)); steps.MoveNext();)
                yield return steps.Current;
        }

        for (var steps = Install(RecordPatch); steps.MoveNext();)
            yield return steps.Current;
    }

    /// <summary>The player's answer to <see cref="UpdateStage.AskingPlayer"/>.</summary>
    public void Allow() => isAllowed = true;

    /// <summary>The installed version, after what an earlier version of the game left behind is gone.</summary>
    private int ReadInstalled()
    {
        if (InstalledVersion.Read(ResVersion) is not { } installed)
            return 0;
        if (installed.Client == Global.version)
            return installed.Number;
        if (Global.startupConfig.UseObb || Global.startupConfig.BigPackage)
        {
            Log.Info("Delete old resources.");
            folders.DeleteAll();
            BusyFiles.Delete(ResVersion);
        }

        Runtime.Current.Single<DataFolder>().Delete(GameUpdate.PatchFile);
        return 0;
    }

    private void ReadList(Json reply, int version)
    {
        if (!reply.Has("CurVersion") || !reply.Has("NeedUpdate"))
        {
            Log.Error($"The answer about the content says too little: {reply}");
            return;
        }

        if (reply["NeedUpdate"].ToString() != "true")
            return;
        if (List(reply, version))
            mNextResVersion = version;
    }

    private void ReadPatch(Json reply, int installed, int patchVersion)
    {
        if (List(reply, installed))
            mPatchVersion = patchVersion;
    }

    /// <summary>A patch that nobody could tell anything of is asked for again the next time.</summary>
    private void RecordPatch()
    {
        if (mPatchVersion >= 0)
            new InstalledVersion(mPatchVersion, Global.version).Write(PatchVersion);
    }

    /// <summary>Asks until somebody answers, or until it is clear that nobody ever will.</summary>
    private IEnumerator<Wait?> Ask(string page, int version, Action<Json> read)
    {
        var pause = new Backoff(0.03);
        while (true)
        {
            var request = web.Get(
                $"{Global.webApiUrl}{page}?ver={Uri.EscapeDataString(Global.version)}&resver={version}&pn={Uri.EscapeDataString(Global.getFinalPackageName())}" +
                $"&t={Runtime.Current.Single<Machine>().Platform}&r={Runtime.Current.Random.NextSingle().ToText()}");
            yield return request;
            if (request.Error == WebError.None)
            {
                read(Json.Parse(request.Text));
                break;
            }

            Log.Error($"{page}: {request.ErrorText}");
            if (request.Error == WebError.NotFound)
                break;
            if (request.Error == WebError.NoConnection)
                mCouldNotConnectTime++;
            Trouble = "No answer from the server. Trying again...";
            yield return pause.AfterFailure();
        }

        Trouble = "";
        mCouldNotConnectTime = 0;
    }

    /// <summary>Fetches what is missing, once the player has nothing against it, and writes down that it is there.</summary>
    private IEnumerator<Wait?> Install(Action record)
    {
        for (var steps = KeepMissing(); steps.MoveNext();)
            yield return steps.Current;
        if (mDownloadList.Count > 0)
        {
            if (!IsFree())
            {
                Stage = UpdateStage.AskingPlayer;
                yield return Wait.Until(() => isAllowed);
            }

            for (var steps = startDownloading(); steps.MoveNext();)
                yield return steps.Current;
        }

        for (var steps = Insist(() =>
        {
            record();
            folders.ForgetArrived();
        }); steps.MoveNext();)
            yield return steps.Current;
        Stage = UpdateStage.Finished;
    }

    /// <summary>Whether a download costs the player nothing, as through a cable.</summary>
    private static bool IsFree() => NtModule.Instance?.networkType().ToLowerInvariant() is null or "" or "lan" or "wifi";

    /// <summary>Does something with files; when the disk does not let it, the player may make room and try again.</summary>
    private static IEnumerator<Wait?> Insist(Action work)
    {
        while (true)
        {
            string reason;
            try
            {
                work();
                yield break;
            }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException)
            {
                reason = e.Message;
            }

            Log.Error($"The update could not be kept: {reason}");
            yield return Message.Instance.Ask("The update could not be saved on this computer. Please make sure that there is room on the disk.", "Try again");
        }
    }
}
