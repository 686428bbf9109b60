/*
 * Chooses the window that opens after a battle from the dungeon type that DungeonManager holds,
 * and leaves types without a case to OpenStages. With isAgain it prepares the stage's details
 * where the type has them. Choices are passed through static fields of the window classes, so they
 * are set before the window is opened.
 */
namespace Game;

// The window that leads on from a battle, or into the same one again.
public sealed partial class SceneManager
{
    private static void OpenWindowAfterBattle(bool isAgain)
    {
        switch (DungeonManager.Instance.mDungeonTypeToScene)
        {
            case DungeonTypeToScene.DT_EndlessTower:
                // Written in both cases, so that a true from an earlier battle doesn't remain.
                UGUI_WayOfTower.isOpenDungeonInfo = isAgain;
                if (isAgain)
                    ChooseStage(Global.curDungeonGroupID);
                Open("OstrevandCrusadeUI");
                break;
            case DungeonTypeToScene.DT_CavernsOfTime:
                if (isAgain)
                    ChooseStage(Global.curDungeonGroupID);
                Open("ActiveDungeonUI");
                if (isAgain)
                    Open("DungeonInfoUI");
                break;
            // This type and the next open the same window whether or not isAgain is set.
            case DungeonTypeToScene.DT_HolloksExpulsion:
                Open("HolloksExpulsionUI");
                break;
            case DungeonTypeToScene.DT_VesmarSearch:
                Open("VesmarSearchUI");
                break;
            default:
                OpenStages(isAgain);
                break;
        }
    }

    private static void OpenStages(bool isAgain)
    {
        // A remembered hero window goes before the stages. Its name is cleared only on the way
        // back to it; with isAgain it stays for after the repeated battle.
        var heroWindow = UGUI_HeroUIBase.heroUINameBeforeEnterDungeon;
        if (heroWindow.Length > 0)
        {
            Open(isAgain ? "DungeonInfoUI" : heroWindow);
            if (!isAgain)
                UGUI_HeroUIBase.heroUINameBeforeEnterDungeon = "";
            return;
        }

        GuideManager.Instance.Trigger(GuideDef.EGuideTriggerType.EGT_STRING_TRIGGER, 0, "DungeonSceneTask");
        if (isAgain)
        {
            ChooseStage(Global.CurrentDungeonDetaDataID);
            UGUI_DungeonInfoUI.backToDungeonMain = true;
            UGUI_DungeonInfoUI.mDgnInfoType = DungeonInfoType.T_NormalInfoType;
            Open("DungeonInfoUI");
            return;
        }

        // The page is turned in the callback because the window exists only then.
        UGUI_DungeonSceneUI.mGotoDungeonPageByGroupIDState = true;
        UIManager.Instance.OpenUIAsync("DungeonSceneUI", static (_, window) =>
            (window as UGUI_DungeonSceneUI)?.GotoDungeonPageByGroupID(Global.curDungeonGroupID, false));
    }

    /// <summary>
    /// The id is a group's or a single stage's, depending on the caller.
    /// </summary>
    private static void ChooseStage(int id) => (UGUI_DungeonInfoUI.mDungeonID, UGUI_DungeonInfoUI.UseOldData) = (id, false);

    private static void Open(string window) => UIManager.Instance.OpenUIAsync(window);
}
