/*
 * Sends a new name to the server and signs the player out once it is accepted. NewName.Send checks
 * the typed text and passes it to the client; OnRename hears the result, and on success closes the
 * window and shows a message whose callback signs out.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>The player takes another name and signs in again under it.</summary>
public sealed partial class UGUI_ChangeNameUI : UGUI_UIBase
{
    public InputField mNameInput = null!;

    public override void OpenWindow()
    {
        base.OpenWindow();
        mNameInput.Text = "";
        mNameInput.Focus();
    }

    public void onClickExit() => CloseSelf();

    public void SubmitName(string name) => onClickRename();

    /// <summary>
    /// Without a client the comparison is false, and the player is told of the failure.
    /// </summary>
    public void onClickRename() => NewName.Send(mNameInput, static name => Client?.rename(name) == true, "The name does not meet the requirement! Failed to change!");

    [Hears]
    private void OnRename(SysError result)
    {
        if (result != SysError.E_Ok)
        {
            Message.Instance.sendNotice("The name does not meet the requirement or has been taken! Failed to change!");
            return;
        }

        CloseSelf();
        Message.Instance.sendMessageBox(new sMessageBoxInfo
        {
            type = eMessageBoxType.MB_OkWithoutSel,
            szContent = "Changed successfully, please log in again.",
            callback = static (_, _) => UGUI_SystemUI.SignOut(),
        });
    }
}
