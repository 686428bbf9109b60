using Engine;

namespace Game;

// The way out of the scripted first battle, which leads to the making of the player.
public partial class UGUI_FightUI
{
    private SceneObject mZeroSkipBtn = null!;

    public void onClickSkipZero()
    {
        AudioManager.Instance.StopPlay();
        AudioManager.Instance.stopGuideAudio();
        Fight?.GuideFight?.CloseFight();
        GuideManager.Instance.SkipGuide();
        Global.isInGuideDungeon = false;
        Global.OpenAI = true;
        UGUI_UpdateUI.OnUpdated -= onUpdated;
        UGUI_UpdateUI.OnUpdated += onUpdated;
        UIManager.Instance.Open(new UGUI_UpdateUI.Arguments { downloadMode = UGUI_UpdateUI.Mode.Patch1 });
    }

    public void onUpdated()
    {
        UGUI_UpdateUI.OnUpdated -= onUpdated;
        SceneManager.Instance.StartLoadMap(SceneManager.Creation, MapType.MT_CreateRole);
    }
}
