/*
 * Edits the guild's notice. The caller hands over the old text and a callback, OK sends the
 * field's text, and the server's answer decides: success runs the callback and closes the page, a
 * refusal leaves it open with the text still there.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>Where the notice is written that all members read.</summary>
public sealed partial class UGUI_Guild_EditorNoticePage : FadingPage
{
    public InputField mNoticeInputField = null!;
    public Label mRemaindWordNumLabel = null!;

    private PSaveOKCallBack? mSaveOKCallBack;

    public delegate void PSaveOKCallBack();

    /// <param name="theSaveOKCallBack">Follows once the notice is saved.</param>
    public void InitPage(string theOldNoticeContent, PSaveOKCallBack theSaveOKCallBack)
    {
        FadeIn();
        mNoticeInputField.Text = theOldNoticeContent;
        // The count is read from the field and not from the argument, so the field must be filled
        // first.
        OnValueChange(theOldNoticeContent);
        mSaveOKCallBack = theSaveOKCallBack;
    }

    /// <summary>
    /// With a limit of 200 and 50 characters written, it says 150.
    /// </summary>
    public void OnValueChange(string theValue) =>
        mRemaindWordNumLabel.Text = $"(You can enter up to {mNoticeInputField.CharacterLimit - mNoticeInputField.Text.Length} characters.)";

    public void OnOkButtonClick() => Client?.changeNotice(mNoticeInputField.Text);

    public void OnExitPageButtonClick()
    {
        Object.SetActive(false);
        mSaveOKCallBack = null;
    }

    [Hears]
    public void OnChangeNotice(GuildSystem.Result result, string newNotice)
    {
        if (UGUI_GuildUI.IsRefused(result))
            return;
        // Runs before the page closes, because closing drops the callback.
        mSaveOKCallBack?.Invoke();
        OnExitPageButtonClick();
    }
}
