/*
 * Keeps the mail list as the server last sent it. A request sets the loading mark, the answer
 * replaces the whole list and sets the change mark, and the next FixedUpdate turns that into one
 * event, however many answers came in between.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>The player's mail.</summary>
public sealed partial class ClientMailData
{
    private readonly Scope connection = new();
    private List<Mail> mMails = [];
    private bool mLoading;
    private bool mModified;

    public delegate void PMailDataChanged();

    /// <summary>Raised at most once in a physics step.</summary>
    public event PMailDataChanged? OnMailDataChanged;

    public void StartNetwork() => Listen(connection);

    public void StopNetwork() => connection.Dispose();

    public void ClearDataOnLogout() => (mMails, mLoading, mModified) = ([], false, false);

    [Hears(nameof(Client.OnNewMailTip))]
    public void UpdateAllMails()
    {
        mLoading = true;
        GameUpdate.Instance.Client?.getMailList();
    }

    public List<Mail> GetAllMails() => mMails;

    public bool IsAllDataUpdated() => !mLoading;

    internal void FixedUpdate()
    {
        if (!mModified)
            return;
        // Lowered before the event, so a change that a receiver causes is kept for the next step.
        mModified = false;
        OnMailDataChanged?.Invoke();
    }

    [Hears(nameof(Client.OnGetMailList))]
    private void OnGetMails(int unreadNum, List<Mail> mails) => (mMails, mLoading, mModified) = (mails, false, true);
}
