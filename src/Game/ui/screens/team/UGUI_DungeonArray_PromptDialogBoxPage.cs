using Engine;

namespace Game;

/// <summary>Tells or asks something within the window where teams are put together. Whoever shows it switches it on first.</summary>
public class UGUI_DungeonArray_PromptDialogBoxPage : UGUI_OpenAndCloseAnimationWindow
{
    public Label? mPromptContentLabel;
    public SceneObject? mAloneOKObj;
    public SceneObject? mOKCancelObj;

    private PButtonClickCallBack? mOnOKButtonClick;
    private PButtonClickCallBack? mOnCancelButtonClick;

    public delegate void PButtonClickCallBack();

    public enum PromptDialogType
    {
        Alone_OK = 0,
        OK_Cancel = 1,
    }

    public void ShowPromptDialogBox(
        string promptContent, PromptDialogType theDialogType, PButtonClickCallBack? theOnOKButtonClick, PButtonClickCallBack? theOnCancelButtonClick)
    {
        Appear();
        mPromptContentLabel.Show(promptContent);
        var isQuestion = theDialogType == PromptDialogType.OK_Cancel;
        mAloneOKObj?.SetActive(!isQuestion);
        mOKCancelObj?.SetActive(isQuestion);
        mOnOKButtonClick += theOnOKButtonClick;
        if (isQuestion)
            mOnCancelButtonClick += theOnCancelButtonClick;
    }

    public void onOKButtonClick() => Answer(mOnOKButtonClick);

    public void onCancelButtonClick() => Answer(mOnCancelButtonClick);

    /// <summary>Takes back what was asked: nobody answers it any more.</summary>
    public void ClearCallBack()
    {
        mOnOKButtonClick = mOnCancelButtonClick = null;
        Object.SetActive(false);
    }

    /// <summary>The box is gone by the time that it is answered, so that the answer may show it anew.</summary>
    private void Answer(PButtonClickCallBack? answer)
    {
        ClearCallBack();
        answer?.Invoke();
    }
}
