/*
 * Frames the achievement page, which does the work: opening hooks the page to the scope of the
 * open window and starts it, and closing makes it drop its list before the base class closes.
 */
using Engine;

namespace Game;

/// <summary>The player's achievements: what can be claimed, and what comes next.</summary>
public sealed partial class UGUI_AchievementUI : UGUI_UIBase
{
    public UGUI_Achievement_MainPage mUGUI_Achievement_MainPage = null!;

    public SceneObject? mUpPartResaurce { get; private set; }

    public override void OpenWindow()
    {
        base.OpenWindow();
        mUpPartResaurce = UIManager.Instance.GetUpPartResaurcePanel(Object);
        // Listening starts before InitMainPage asks for the list, so that the answer finds its
        // handler.
        mUGUI_Achievement_MainPage.Listen(WhileOpen);
        mUGUI_Achievement_MainPage.InitMainPage(WhileOpen);
    }

    public override void CloseWindow()
    {
        mUGUI_Achievement_MainPage.CloseMainPage();
        base.CloseWindow();
    }

    public void onClickExit() => LeadBack();
}
