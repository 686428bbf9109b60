/*
 * Lists the player's letters, shows the one being read, and claims or deletes them. The server's
 * list is the source: OpenWindow asks for it, onGetMailList sorts it, chooses the letter to read
 * and draws both. Claims and deletions only send a request; once their answers arrive, the list is
 * fetched anew instead of being changed here. tempObj has to be an entry of mCurMailList or null,
 * as Draw marks its row by comparing the two.
 */
using System.Numerics;
using ClientCore;
using Engine;
using static ClientCore.Mail.MailResult;

namespace Game;

/// <summary>The player's letters, and what came with them.</summary>
public sealed partial class UGUI_Mail : UGUI_UIBase
{
    private static readonly Refusals<Mail.MailResult> refusals = new("System error.")
    {
        [MR_Unkown] = "System error, please try again later.",
        [MR_NotEnoughSpace] = "Not enough space!",
    };

    public SceneObject mFirstPg = null!;
    public Label mNoMailNotice = null!;
    public SceneObject mMailPanel = null!;

    public RecycledList mMailScrollRect = null!;
    public UGUI_mElement mItemMail = null!;

    /// <summary>Lies behind the head of the letter that is read.</summary>
    public Picture mMailSelectBg = null!;
    public Button mOneKeyGetBtn = null!;

    public Label mSendTitle = null!;
    public Label mDetailMailDate = null!;
    public Rect mContentBg = null!;
    public Label mContent = null!;
    public GridLayout gridElement = null!;
    public SceneObject mElement = null!;
    public Image mClaimedRewardImage = null!;

    /// <summary>Claims what came with the letter, or deletes a letter that has nothing to give.</summary>
    public Button mAchieve = null!;
    public Label mAchieveText = null!;

    private readonly ClaimedTogether together = new();
    private List<Mail> mCurMailList = [];

    /// <summary>The letter that is read.</summary>
    private Mail? tempObj;

    public override void OpenWindow()
    {
        base.OpenWindow();
        WhileOpen.Add(together.Tell);
        UIManager.Instance.GetUpPartResaurcePanel(Object);
        Client?.getMailList();
    }

    public override void OnGetClickBtnMsg(SceneObject obj)
    {
        base.OnGetClickBtnMsg(obj);
        switch (obj.Name)
        {
            case "CloseBtn":
                LeadBack();
                break;
            case "achieveBtn" when tempObj is { } mail:
                together.Expect(1);
                // The same test names the button in updateCurMailElement, so what the button says
                // is what it does.
                _ = CanBeClaimed(mail) ? Client?.getRewardByMail(mail.UUID) : Client?.removeMail(mail.UUID);
                break;
        }
    }

    public void onClickOneKeyGetReward()
    {
        var mails = mCurMailList.FindAll(CanBeClaimed);
        // The number is announced before the first request goes out, so that together can tell
        // when the last answer is in.
        together.Expect(mails.Count);
        foreach (var mail in mails)
            Client?.getRewardByMail(mail.UUID);
    }

    public void onClickMailElement(UGUI_mElement cell)
    {
        // The letter changes first; refilling the rows then moves the mark to it.
        Read(cell.T);
        mMailScrollRect.Refill();
    }

    [Hears]
    public void onGetMailList(int unreadNum, List<Mail> mails)
    {
        // Looked up in the old list, before it is replaced. If the letter is gone, the one now at
        // its place is read: after deleting the last of five, place 4 is held to 3. With nothing
        // read before, -1 becomes 0, the newest letter; an empty list gives null.
        var place = mCurMailList.FindIndex(m => m.UUID == tempObj?.UUID);
        mCurMailList = [.. mails.OrderByDescending(static m =>
            (m.CreateTimeYear, m.CreateTimeMonth, m.CreateTimeDay, m.CreateTimeHour, m.CreateTimeMinute, m.CreateTimeSecond))];

        // After a deleted letter comes its neighbour.
        Read(mCurMailList.Find(m => m.UUID == tempObj?.UUID) ?? mCurMailList.ElementAtOrDefault(Math.Clamp(place, 0, Math.Max(0, mails.Count - 1))));
        // After Read, because the marked row depends on tempObj.
        Draw();
    }

    [Hears]
    public void onGetRewardByMail(Mail.MailResult result)
    {
        // The answer itself doesn't name the letter, so its UUID is taken from the question it
        // belongs to.
        if (Client is not { Question: C2S_GetRewardByMail { MailUUID: var claimed } } client)
            return;
        var isRefused = refusals.Tell(result);
        // A refused claim still counts, with no rewards, or the number announced to together would
        // not be reached. The rewards come from the list held here, which is why it is fetched
        // anew only when Add says so.
        if (together.Add(isRefused ? [] : mCurMailList.Find(m => m.UUID == claimed)?.Rewards.ConvertAll(ClientData.CardsData.Got) ?? []))
            client.getMailList();
    }

    [Hears]
    public void onRemoveMail(Mail.MailResult result)
    {
        if (!refusals.Tell(result))
            Client?.getMailList();
    }

    /// <summary>Shows the letter that is read.</summary>
    public void updateCurMailElement()
    {
        if (tempObj is not { } mail)
            return;
        mSendTitle.Text = mail.Head;
        mDetailMailDate.Text = $"{mail.CreateTimeMonth:00}/{mail.CreateTimeDay:00}";
        // The text carries its line breaks as a backslash and an n, which become real ones here.
        mContent.Text = mail.Body.Replace("\\n", "\n");
        // Measured after the text is set, since the height follows from it.
        mContentBg.Height = mContent.PreferredHeight;
        mAchieveText.Text = CanBeClaimed(mail) ? "Claim" : "Delete";
        mClaimedRewardImage.SetActive(mail is { Flag: 2, Rewards.Count: > 0 });

        UIManager.Instance.Fill(gridElement, mElement, "item", mail.Rewards, (UGUI_BaseRewardTipsGrid cell, Reward reward) =>
        {
            cell.Attach(reward);
            // Rewards that can't be claimed turn grey. Switched-off images are included, so that
            // they have the right look if they are shown later.
            foreach (var image in cell.Object.GetInChildren<Image>(withInactive: true))
                image.Look = CanBeClaimed(mail) ? null : Looks.Grey;
        });
    }

    /// <summary>
    /// Both parts are needed: a letter with flag 1 but no rewards, like one with flag 0 or 2, is
    /// offered for deletion.
    /// </summary>
    private static bool CanBeClaimed(Mail mail) => mail is { Flag: 1, Rewards.Count: > 0 };

    private void Draw()
    {
        mNoMailNotice.SetActive(mCurMailList.Count == 0);
        mMailPanel.SetActive(mCurMailList.Count > 0);
        mOneKeyGetBtn.IsInteractable = mCurMailList.Exists(CanBeClaimed);
        UIManager.Instance.Fill(mMailScrollRect, mCurMailList, (UGUI_mElement cell, Mail mail) =>
        {
            cell.Show(mail);
            cell.mBacground.OverridePicture = mail == tempObj ? mMailSelectBg : null;
        });
    }

    private void Read(Mail? mail)
    {
        // Another letter is read from its beginning.
        if (mail?.UUID != tempObj?.UUID)
            mContentBg.Position = gridElement.Get<Rect>()!.Position = Vector2.Zero;
        // Set after the comparison above, which needs the former letter, and before the drawing,
        // which reads the new one. The same letter from a fresh list keeps its scroll position.
        tempObj = mail;
        updateCurMailElement();
    }
}
