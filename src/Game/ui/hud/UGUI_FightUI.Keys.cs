/*
 * Turns key presses into the calls of the matching buttons, and has to be polled through ReadKeys.
 */
using Engine;

namespace Game;

// Keys that do what buttons do: P for the pause, Enter for the golden one.
public partial class UGUI_FightUI
{
    private void ReadKeys()
    {
        var input = Runtime.Single<Input>();
        // An open message box keeps these keys from also acting on the battle behind it.
        if (UIManager.Instance.getUI("MessageBoxUI") is not null)
            return;
        if (input.WasPressed(Key.P) && (mPausePage.IsActive || mPauseBtn.IsActive))
            onPause(!mPausePage.IsActive);
        else if (input.WasPressed(Key.Enter))
            PressGoldenButton();
    }

    private void PressGoldenButton()
    {
        // Only the first open page in this order reacts, so one press never closes two.
        if (mMonsterGuideObject.IsActive)
            closeMonsterGuide();
        else if (mPausePage.IsActive)
            onPause(false);
        else if (mWinContinueButton.IsActive)
            OnClickContinue();
        else if (mLoseRestartButton.IsActive)
            OnClickCycle();
    }
}
