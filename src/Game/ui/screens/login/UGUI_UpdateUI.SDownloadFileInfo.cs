using Engine;

namespace Game;

public sealed partial class UGUI_UpdateUI
{
    /// <summary>A file that belongs to the content, as the web interface lists it.</summary>
    public sealed class SDownloadFileInfo
    {
        /// <summary>Of the list that it stands in.</summary>
        public int version;
        public string fileUrl = "";

        /// <summary>Its place among the downloaded files.</summary>
        public string filePath = "";

        /// <summary>The digest of its content, 32 hexadecimal digits.</summary>
        public string fileMD5 = "";
        public int fileSize;

        /// <summary>It was fetched, in this run or an earlier one, and waits to be put in its place.</summary>
        public bool isDownloaded;

        /// <summary>What it counts for on the way: its bytes, and one for being put in its place.</summary>
        internal long Units => (long)fileSize + 1;

        internal static SDownloadFileInfo Read(Json entry, int version) => new()
        {
            version = version,
            fileUrl = entry["Url"].Text,
            filePath = entry["Path"].Text,
            fileMD5 = entry["MD5"].Text,
            fileSize = Math.Max(0, entry["Size"].Int),
        };
    }
}
