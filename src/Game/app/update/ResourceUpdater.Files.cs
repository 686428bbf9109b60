/*
 * Works out which announced files are missing, fetches them and moves them into place. List fills
 * mDownloadList from a server's reply and marks what an earlier run noted; KeepMissing reduces it
 * to files that are not installed with the right digest and sets the totals; startDownloading then
 * fetches and moves the rest. The routines share mDownloadList and the progress counters, so they
 * must run in this order. After KeepMissing, isDownloaded tells whether a file waits in the
 * arrived folder.
 */
using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using Engine;
using static Game.UGUI_UpdateUI;

namespace Game;

// The files themselves: which are missing, and how they come here.
public sealed partial class ResourceUpdater
{
    /// <summary>Fetches all missing files and puts them in their places.</summary>
    public IEnumerator<Wait?> startDownloading()
    {
        Stage = UpdateStage.Downloading;
        mProgress = 0;
        foreach (var file in mDownloadList.Values)
        {
            for (var steps = Fetch(file); steps.MoveNext();)
                yield return steps.Current;
        }

        // Moving starts only when all files have arrived, so a broken download leaves the
        // installed content alone. If moving is cut off, the next KeepMissing finds the moved
        // files in place by their digest.
        foreach (var file in mDownloadList.Values)
        {
            for (var steps = Insist(() => Utils.MoveFile(folders.Arrived + file.filePath, folders.Installed + file.filePath)); steps.MoveNext();)
                yield return steps.Current;
            // Each move counts as one unit: files of 100 and 300 bytes make a total of 402, so
            // progress is 400/402 before the first move.
            Done(1);
            yield return null;
        }
    }

    /// <summary>Marks the files that an earlier run has fetched, as it wrote them down.</summary>
    public void loadDownloadedFiles()
    {
        if (!File.Exists(folders.ArrivedList))
            return;
        try
        {
            foreach (var line in Encoding.UTF8.GetString(Utils.ReadFile(folders.ArrivedList)).Replace("\r", "").Split('\n'))
            {
                // The piece after the last line break is empty and is skipped; two to four fields
                // count as damage.
                if (line.Split('\t') is not { Length: >= 2 } parts)
                    continue;
                if (parts.Length < 5)
                    throw new FormatException($"\"{line}\" is cut short.");
                var version = int.Parse(parts[1], CultureInfo.InvariantCulture);
                // Parsed only so that a damaged size throws.
                _ = int.Parse(parts[4], CultureInfo.InvariantCulture);
                // A file noted at version 7 does not count when the reply lists it at version 8.
                if (mDownloadList.TryGetValue(parts[0], out var file) && version >= file.version)
                    file.isDownloaded = true;
            }
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or FormatException or OverflowException)
        {
            Log.Error($"The list of what was fetched is of no use: {e.Message}");
            // One bad line discredits the whole list, marks already set included.
            foreach (var file in mDownloadList.Values)
                file.isDownloaded = false;
            BusyFiles.Delete(folders.ArrivedList);
        }
    }

    /// <summary>Writes down which files were fetched, so that the next run need not fetch them.</summary>
    public void saveDownloadedFiles()
    {
        var lines = mDownloadList.Values.Where(static f => f.isDownloaded)
            .Select(static f => $"{f.filePath}\t{f.version}\t{f.fileUrl}\t{f.fileMD5}\t{f.fileSize}\r\n");
        Utils.WriteFile(folders.ArrivedList, Encoding.UTF8.GetBytes(string.Concat(lines)));
    }

    /// <summary>Takes over the list of a reply; false when it has none.</summary>
    private bool List(Json reply, int version)
    {
        mDownloadList.Clear();
        if (!reply["UpdateUrls"].IsArray)
        {
            Log.Error($"There is no list of files in this answer: {reply}");
            return false;
        }

        foreach (var entry in reply["UpdateUrls"])
        {
            var file = SDownloadFileInfo.Read(entry, version);
            if (folders.Holds(file.filePath))
                mDownloadList[file.filePath] = file;
            else
                Log.Error($"\"{file.filePath}\" is no place for a file of the content.");
        }

        loadDownloadedFiles();
        return true;
    }

    /// <summary>Leaves only those files in the list that are not in their places.</summary>
    private IEnumerator<Wait?> KeepMissing()
    {
        Stage = UpdateStage.Checking;
        var missing = new OrderedDictionary<string, SDownloadFileInfo>();
        var seen = 0;
        foreach (var file in mDownloadList.Values)
        {
            var isInstalled = ContentFolders.Is(folders.Installed + file.filePath, file.fileMD5);
            yield return Wait.Until(() => isInstalled.IsCompleted);
            if (!IsTrue(isInstalled))
            {
                missing[file.filePath] = file;
                var hasArrived = ContentFolders.Is(folders.Arrived + file.filePath, file.fileMD5);
                yield return Wait.Until(() => hasArrived.IsCompleted);
                // A mark survives only if the arrived file has the right digest; without a mark
                // the file is fetched again even when it is there.
                file.isDownloaded &= IsTrue(hasArrived);
            }

            mProgress = (float)++seen / mDownloadList.Count;
        }

        // Replaced only after the loop, which still enumerates the old list and divides by its
        // count.
        mDownloadList = missing;
        mTotalSize = missing.Values.Sum(static f => f.Units);
        mDownloadedSize = missing.Values.Where(static f => f.isDownloaded).Sum(static f => (long)f.fileSize);
    }

    /// <summary>A file that cannot be read is as good as none.</summary>
    private static bool IsTrue(Task<bool> check)
    {
        if (check.IsFaulted)
            Log.Warning(check.Exception.GetBaseException().Message);
        return check.IsCompletedSuccessfully && check.Result;
    }

    /// <summary>
    /// Repeats without limit until Keep sets isDownloaded; a file already marked makes no request.
    /// </summary>
    private IEnumerator<Wait?> Fetch(SDownloadFileInfo file)
    {
        var pause = new Backoff();
        while (!file.isDownloaded)
        {
            var request = web.Download(file.fileUrl);
            while (!request.IsOver)
            {
                // With 300 bytes done, half of a 200-byte file loaded and a total of 1002, this
                // gives 400/1002, about 0.4.
                mProgress = (request.Progress * file.fileSize + mDownloadedSize) / mTotalSize;
                yield return null;
            }

            if (request.Error == WebError.None && ContentFolders.IsDigest(MD5.HashData(request.Bytes), file.fileMD5))
            {
                for (var steps = Insist(() => Keep(file, request.Bytes)); steps.MoveNext();)
                    yield return steps.Current;
                Trouble = "";
                Done(file.fileSize);
                yield return null;
                continue;
            }

            var reason = request.Error == WebError.None ? "the file is not the one that was announced" : request.ErrorText;
            Log.Error($"Download error: {file.fileUrl} {reason}");
            Trouble = request.Error == WebError.None
                ? "A part arrived damaged. It is fetched again..."
                : "The connection was lost. Trying again...";
            yield return pause.AfterFailure();
        }
    }

    /// <summary>
    /// Writes the file before marking and listing it, so that the list does not name a file that
    /// failed to be written. Insist may run it again from the top.
    /// </summary>
    private void Keep(SDownloadFileInfo file, byte[] content)
    {
        Utils.WriteFile(folders.Arrived + file.filePath, content);
        file.isDownloaded = true;
        saveDownloadedFiles();
    }

    private void Done(long units)
    {
        mDownloadedSize += units;
        mProgress = (float)mDownloadedSize / mTotalSize;
    }
}
