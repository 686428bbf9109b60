/*
 * Carries one news article from JSON to UGUI_SystemNoticeElementUI.Attach, which takes its texts
 * and picture address from here.
 */
using Engine;

namespace Game;

public sealed partial class UGUI_SystemNoticeUI
{
    /// <summary>One piece of news.</summary>
    public sealed class NoticeInfo
    {
        public string Title = "";
        public string Content = "";
        public string Date = "";
        public int Status;

        /// <summary>The address of a picture; empty for none.</summary>
        public string Url = "";

        /// <summary>
        /// The field names double as the JSON keys, so renaming a field also changes which key is
        /// read from the reply.
        /// </summary>
        internal static NoticeInfo Read(Json article) => new()
        {
            Title = article[nameof(Title)].Text,
            Content = article[nameof(Content)].Text,
            Date = article[nameof(Date)].Text,
            Status = article[nameof(Status)].Int,
            Url = article[nameof(Url)].Text,
        };
    }
}
